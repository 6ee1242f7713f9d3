/*
 * Collects the target amount and then the date, and hands both to the store before moving on. The
 * form action opens the date picker, and picking a date triggers the dispatch and the navigation,
 * so closing the picker without a date stores nothing. When a target is edited, both values start
 * from what the store already holds. The page that follows depends on the transfer feature flag,
 * on the edit flag and on the stored transfer id.
 */
import { Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { format, parseISO } from 'date-fns';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { ApiDateFormat } from '../../../core/model/dates';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { DatepickerService } from '../../../design-system/display/date-picker/datepicker.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { AmountInputComponent } from '../../../design-system/inputs/payment-inputs/amount-input.component';
import { shownAmount } from '../figures/shown-amount';

/** How much the account is to hold, and by when. */
@Component({
  selector: 'page-account-savings-goal-amount-date',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, AmountInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      [heading]="isEditGoal ? 'Edit your target' : 'Set your target'"
      [controlGroup]="form"
      (action)="chooseDate()"
    >
      <zt-amount-input
        #field
        theme="v2"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
        [minAmount]="minimum()"
        [maxAmount]="5000000"
        [additionalErrorMessages]="errors()"
      />
    </zt-action-page>
  `,
})
export class AccountSavingsGoalAmountDatePage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly datepickerService = inject(DatepickerService);
  private readonly hasTransfers = inject(FeatureFlagService).isFeatureEnabled(
    'savingsGoalsScheduledTransfers',
  );

  protected readonly isEditGoal = this.routingService.getCurrentNavigationStateValue(
    'isEditGoal',
    false,
  );
  private readonly account = this.store.selectSignal(selectSelectedInternalAccount);
  private readonly transferId = this.store.selectSignal(
    accountsFeature.selectSavingsGoalTransferId,
  );
  /**
   * The trailing call reads the signal once, so this is a snapshot from when the page is created.
   * The dispatch in next() therefore doesn't change the prefilled values.
   */
  private readonly entered = this.store.selectSignal(accountsFeature.selectAccountsState)();
  private readonly known = this.isEditGoal
    ? { amount: this.entered.savingsGoalAmount, date: this.entered.savingsGoalDateToAchieve }
    : { amount: null, date: null };
  private readonly amount = new FormControl(
    this.known.amount ? currencyHelpers.setAmountDecimalValue(this.known.amount) : '',
    { nonNullable: true },
  );
  protected readonly form = new FormGroup({ amount: this.amount });
  /** None for an empty account. */
  protected readonly minimum = computed(() => {
    // One above the available balance: 200 gives a minimum of 201. An unknown balance counts as 0,
    // and zero or less gives null instead of a number.
    const available = this.account()?.balance?.available ?? 0;
    return available > 0 ? available + 1 : null;
  });
  protected readonly errors = computed(() => {
    const account = this.account();
    const balance = account && shownAmount(account.balance?.available ?? 0, account);
    return {
      maxAmount: 'Please enter an amount smaller than $5 million',
      minAmount: `The amount must be more than your balance of ${balance}`,
    };
  });

  protected chooseDate(): void {
    // The disabled range ends at the current moment. A new target has no known date, so the picker
    // gets null and cancelDefaultSingleDate is true; an edited one passes its stored date, parsed
    // from text.
    void this.datepickerService.show({
      title: 'Reach target by...',
      hasBackButton: true,
      disableFromTo: { toDate: new Date() },
      datepickerDate: this.known.date ? parseISO(this.known.date) : null,
      cancelDefaultSingleDate: !this.known.date,
      onDateSelected: (date) => this.next(format(date, ApiDateFormat)),
    });
  }

  private next(dateToAchieve: string): void {
    // The control holds text, so 250.50 becomes the number 250.5 here.
    const payload = { amount: parseFloat(this.amount.value), dateToAchieve };
    // Goes before the navigation because the frequency page works out its deposits from the amount
    // and date in the store.
    this.store.dispatch(AccountsActions.setSavingsGoalAmountAndDate({ payload }));
    // Editing with a stored transfer id leads to the update question; editing without one, or a
    // new target, leads to the set-up offer. With the feature off neither is asked and the
    // frequency page follows directly.
    const transferPage =
      this.isEditGoal && this.transferId()
        ? PageKey.AccountSavingsGoalEditTransferPage
        : PageKey.AccountSavingsGoalSetupTransferPage;
    void this.routingService.navigateForward(
      this.hasTransfers ? transferPage : PageKey.AccountSavingsGoalCreatePage,
      { routeOptions: { state: { isEditGoal: this.isEditGoal } } },
    );
  }
}
