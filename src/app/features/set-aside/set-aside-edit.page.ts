/*
 * Lets the customer divide a pay into dollars or percentages for each account and passes the
 * result to the confirmation page. Each mode has its own form group, whose value changes become
 * signals that feed the totals, the amount left and the error. The modes are limited differently:
 * too many dollars raise an error that stops next(), while percentages are pulled back to 100 as
 * the sliders move. Going on reads the form of the selected tab, so entries on the other tab are
 * not passed along.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { merge, pairwise, startWith } from 'rxjs';
import { currencyHelpers } from '../../core/helpers/currency-helpers';
import { calculateDifference, calculateTotal } from '../../core/helpers/exact-arithmetic';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { HideTabBarDirective } from '../../core/store/hide-tab-bar.directive';
import { TrackingService } from '../../device/telemetry/tracking.service';
import type { Account } from '../../data/accounts/account';
import { AccountType } from '../../data/accounts/accounts';
import { AccountsActions } from '../../data/accounts/accounts.actions';
import { selectAccountsLoadError } from '../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../data/accounts/accounts.slice';
import {
  balanceLabel,
  getAmount,
  getFixedAllocatedPercentage,
  isRecognisedPay,
  percentageText,
  type Shares,
  sortAccounts,
  totalOf,
} from '../../data/set-aside/income-shares';
import { MoneySystemPreferencesStore } from '../../data/set-aside/money-system-preferences.store';
import { type SetAsideAllocation, SetAsideAllocationType } from '../../data/set-aside/set-aside';
import type { Transaction } from '../../data/transactions/transaction';
import { AlertTileComponent } from '../../design-system/display/alert-tile/alert-tile.component';
import { InfoBoxComponent } from '../../design-system/display/info-box/info-box.component';
import { ToggleButtonComponent } from '../../design-system/display/toggle-button/toggle-button.component';
import { TransactionGroupComponent } from '../../design-system/display/transaction-group/transaction-group.component';
import { ActionPageComponent } from '../../design-system/foundation/action-page/action-page.component';
import { SliderComponent } from '../../design-system/foundation/slider/slider.component';
import { ToggleTileComponent } from '../../design-system/foundation/toggle-tile/toggle-tile.component';
import { AmountInputComponent } from '../../design-system/inputs/payment-inputs/amount-input.component';
import { AllocationCardComponent } from './allocation-card.component';

const { Fixed, Percentage } = SetAsideAllocationType;
const allocationOptions = [
  { label: 'Fixed amount', value: Fixed },
  { label: 'Percentage', value: Percentage },
];

/** Shares a pay out among the customer's own accounts, in dollars or in percent. */
@Component({
  selector: 'mb-set-aside-edit',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ActionPageComponent,
    AlertTileComponent,
    AllocationCardComponent,
    AmountInputComponent,
    InfoBoxComponent,
    SliderComponent,
    ToggleButtonComponent,
    ToggleTileComponent,
    TransactionGroupComponent,
  ],
  templateUrl: './set-aside-edit.page.html',
  styleUrl: './set-aside-edit.page.scss',
})
export class SetAsideEditPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  /**
   * Taken once on opening. It picks the first tab and supplies the earlier shares through
   * savedShare.
   */
  private readonly saved = inject(MoneySystemPreferencesStore).moneySystemPreferences()[0];

  /**
   * Without a pay in the navigation state this is an empty object, and the budget becomes 0.
   */
  protected readonly transaction = this.routingService.getCurrentNavigationStateValue(
    'transaction',
    {} as Transaction,
  );
  protected readonly budget = Number(this.transaction.value?.amount ?? 0);

  private readonly internalAccounts = this.store.selectSignal(
    accountsFeature.selectInternalAccounts,
  );
  protected readonly accountsError = this.store.selectSignal(selectAccountsLoadError);
  protected readonly sourceAccount = computed(() =>
    this.internalAccounts().find(({ id }) => id === this.transaction.accountId),
  );
  /**
   * The account the pay landed in is no target, since its share would be a transfer to itself.
   * Loan accounts are left out as well.
   */
  protected readonly accounts = computed(() =>
    sortAccounts(
      this.internalAccounts().filter(
        ({ id, type }) => id !== this.transaction.accountId && type !== AccountType.Loan,
      ),
    ),
  );

  protected readonly allocationOptions = allocationOptions;
  protected readonly selectedTab = signal<SetAsideAllocationType>(this.saved?.selected ?? Fixed);
  /**
   * Gets only its starting value from selectedTab. The error and the allocation read the signal
   * and not this control, so a change of tab has to go through selectTab.
   */
  protected readonly tabControl = new FormControl<SetAsideAllocationType>(this.selectedTab());

  // A field for each account, under its id.
  protected readonly fixedForm = new FormGroup({});
  protected readonly percentageForm = new FormGroup({});
  /**
   * valueChanges emits nothing on subscription, so the empty object keeps the totals at 0 until
   * the first change.
   */
  private readonly fixedValues = toSignal(this.fixedForm.valueChanges, { initialValue: {} });
  private readonly percentageValues = toSignal(this.percentageForm.valueChanges, {
    initialValue: {},
  });
  protected readonly fixed = computed(() => toShares(this.fixedValues()));
  protected readonly percentages = computed(() => toShares(this.percentageValues()));

  protected readonly fixedTotal = computed(() => totalOf(this.fixed()));
  /**
   * calculateDifference takes away its first argument from its second: 300 shared out of 1000
   * leaves 700. Sharing out too much shows 0 here, and the excess is reported by error instead.
   */
  protected readonly fixedLeft = computed(() =>
    Math.max(0, calculateDifference(this.fixedTotal(), this.budget)),
  );
  protected readonly fixedLeftText = computed(() => money(this.fixedLeft()));
  protected readonly percentageLeft = computed(() => 100 - totalOf(this.percentages()));
  /**
   * Each percentage is turned into dollars by itself before adding, so this equals the sum of what
   * amountOf gives for the single accounts.
   */
  protected readonly amountOfPercentages = computed(() =>
    calculateTotal(
      Object.values(this.percentages()).map((percentage) => getAmount(percentage, this.budget)),
    ),
  );

  protected readonly rememberSplit = signal(false);
  /**
   * Set by next() when nothing has been entered and cleared by an edit or a change of tab, so the
   * message does not appear before the customer tries to go on.
   */
  private readonly isMissing = signal(false);
  protected readonly error = computed(() => {
    // The arguments are the other way round from fixedLeft, so a positive result means too much: a
    // pay of 1000 with 1200 shared out gives 200 to take off. It matters on the fixed tab only and
    // goes before the message about missing amounts.
    const excess = calculateDifference(this.budget, this.fixedTotal());
    if (this.selectedTab() === Fixed && excess > 0) {
      return `You've allocated more money than your pay. Reduce amount by at least ${money(excess)}`;
    }
    return this.isMissing() ? 'Enter amount into at least one of your accounts.' : null;
  });

  constructor() {
    // takeUntilDestroyed() without an argument needs an injection context, which is why both
    // subscriptions are made in the constructor.
    merge(this.fixedForm.valueChanges, this.percentageForm.valueChanges)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.isMissing.set(false));
    // pairwise emits nothing until it has two values. The empty object serves as the first one, so
    // that the very first change is checked against 100 too.
    this.percentageForm.valueChanges
      .pipe(startWith({}), pairwise(), takeUntilDestroyed())
      .subscribe(([before, now]) => this.keepWithinPay(toShares(before), toShares(now)));
  }

  /** What the customer gave this account the last time, if the bank knows who paid. */
  protected savedShare({ id }: Account) {
    // For a pay that is not recognised no earlier share is offered, though the saved mode still
    // decides which tab is open.
    return isRecognisedPay(this.transaction)
      ? this.saved?.allocations.find(({ accountId }) => accountId === id)
      : undefined;
  }

  protected fixedText({ id }: Account): string {
    return percentageText(getFixedAllocatedPercentage(this.fixed()[id] ?? 0, this.budget));
  }

  protected percentageShareText(amount: number, percentage: number): string {
    return `${money(amount)} • ${percentage}%`;
  }

  protected balanceText({ balance }: Account, change: number): string {
    return balanceLabel(balance?.available ?? 0, change);
  }

  /**
   * The default covers an account that has no percentage yet.
   */
  protected readonly amountOf = (percentage = 0) => getAmount(percentage, this.budget);
  protected readonly shareLeft = computed(() =>
    percentageText(getFixedAllocatedPercentage(this.fixedLeft(), this.budget)),
  );

  protected selectTab(tab: string): void {
    this.selectedTab.set(tab as SetAsideAllocationType);
    // The message was about the fields of the tab being left.
    this.isMissing.set(false);
  }

  protected getAccounts(): void {
    this.store.dispatch(AccountsActions.getAllAccounts());
  }

  protected async next(): Promise<void> {
    const setAsideAllocation = this.getSetAsideAllocation();
    // Has to come before error() is read, since error is computed from this signal.
    this.isMissing.set(setAsideAllocation.allocations.length === 0);
    if (this.error()) {
      return;
    }
    await this.routingService.navigateForward(PageKey.SetAsideConfirmationPage, {
      routeOptions: {
        state: {
          isModal: false,
          showAllocationError: false,
          rememberSplit: this.rememberSplit(),
          setAsideAllocation,
          sourceTransaction: this.transaction,
        },
      },
    });
    this.trackingService.trackButton(
      'Set aside edit page successful allocation',
      this.selectedTab(),
    );
  }

  /** Of the fields as they are now. */
  private getSetAsideAllocation(): SetAsideAllocation {
    const selected = this.selectedTab();
    // Only the chosen mode's form is read, and its raw values are turned into numbers first.
    const shares = toShares((selected === Fixed ? this.fixedForm : this.percentageForm).value);
    // Accounts with a share of 0 are dropped, so an untouched form gives an empty list, which
    // next() reports as missing. Each allocation carries dollars or a percentage, not both;
    // splitRows works out the other one. With 200 for A and 0 for B on the fixed tab, the list
    // holds A alone, with an allocatedAmount of 200.
    return {
      allocations: this.accounts()
        .filter(({ id }) => shares[id])
        .map(({ id }) => ({
          accountId: id,
          ...(selected === Fixed
            ? { allocatedAmount: shares[id] }
            : { allocatedPercentage: shares[id] }),
        })),
      selected,
      sourceAccountId: this.transaction.accountId,
      totalAmount: this.budget,
    };
  }

  /** The slider that was moved goes no further than the others leave. */
  private keepWithinPay(before: Shares, now: Shares): void {
    // With A at 60 and B moved from 30 to 50, the total is 110, the excess 10, and B is set back
    // to 40. That setValue emits again and calls this method once more, but the total is now 100,
    // so it ends there.
    const excess = totalOf(now) - 100;
    // A field without an earlier value counts as 0 before, so one that was just added with 0 is
    // not taken for the moved slider.
    const moved = Object.keys(now).find((id) => now[id] !== (before[id] ?? 0));
    if (excess > 0 && moved) {
      this.percentageForm.get([moved])?.setValue(now[moved] - excess);
    }
  }
}

/**
 * Declared after the class, which works because the class uses it only once an instance exists,
 * when the whole module has been evaluated.
 */
const money = (amount: number) => currencyHelpers.formatToCurrency(amount);

/**
 * Values that do not read as a number count as 0. A single NaN would otherwise carry over into
 * each total.
 */
const toShares = (values: Readonly<Record<string, unknown>>): Shares =>
  Object.fromEntries(Object.entries(values).map(([id, value]) => [id, Number(value) || 0]));
