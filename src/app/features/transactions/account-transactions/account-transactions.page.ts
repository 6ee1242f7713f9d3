/*
 * Shows one internal account or loan, with its balance, its actions and its activity. The selected
 * account comes from the store into a local signal, which the derived signals and the activity
 * object read, so they all speak of the same account even when the store has moved on. Entering
 * the page takes over the current selection and then starts the activity; leaving it for good
 * clears the selection. Presses are passed on to services for sending money, savings targets,
 * account details and routing.
 */
import { Component, computed, inject, linkedSignal, OnDestroy, signal } from '@angular/core';
import type { ViewDidEnter, ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { accountDetailsPath } from '../../../core/routing/page-keys/accounts-pages';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { AmountSign } from '../../../core/model/money';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { selectNavigationBarHidden, UiActions } from '../../../core/store/ui.slice';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { SEND_MONEY } from '../../../data/payments/send-money-start';
import type { InternalOrExternal } from '../../../data/payments/payments';
import { savingsGoalHelper } from '../../../data/savings-goals/savings-goal-helper';
import {
  accountNicknameMaxChars,
  AccountType,
  InternalBankAccountTypes,
  Moravel1FerrowBankId,
} from '../../../data/accounts/accounts';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import {
  selectFerrowAccountError,
  selectSelectedAccount,
  selectSelectedSavingsGoal,
} from '../../../data/accounts/accounts.selectors';
import { CallOutTileComponent } from '../../../design-system/display/call-out-tile/call-out-tile.component';
import { money } from '../../../design-system/display/money';
import { BalanceFormattedPipe } from '../../../design-system/display/pipes/balance-formatted.pipe';
import { FerrowHomeLoanIdPipe } from '../../../design-system/display/pipes/ferrow-home-loan-id.pipe';
import { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { TruncatePipe } from '../../../design-system/foundation/pipes/truncate.pipe';
import {
  AccountDetailsSheetService,
  BonusInterestTileComponent,
  SavingsTargetComponent,
  SavingsTargetService,
} from '../../accounts/public-widgets';
import { AccountTransactionsHeaderButtonsComponent } from './account-transactions-header-buttons.component';
import { AccountActivity } from './account-activity';
import { AccountActivityComponent } from './account-activity.component';

/** One account: its balance, and what happened on it. */
@Component({
  selector: 'page-account-transactions',
  imports: [
    AccountActivityComponent,
    AccountTransactionsHeaderButtonsComponent,
    BalanceFormattedPipe,
    BonusInterestTileComponent,
    ButtonComponent,
    CallOutTileComponent,
    ElasticPageComponent,
    FerrowHomeLoanIdPipe,
    IconComponent,
    SavingsTargetComponent,
    TruncatePipe,
  ],
  templateUrl: './account-transactions.page.html',
  styleUrl: './account-transactions.page.scss',
})
export class AccountTransactionsPage implements ViewWillEnter, ViewDidEnter, OnDestroy {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly accountDetailsSheet = inject(AccountDetailsSheetService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly trackingService = inject(TrackingService);
  private readonly sendMoney = inject(SEND_MONEY);
  private readonly savingsTarget = inject(SavingsTargetService);

  protected readonly accountNicknameMaxChars = accountNicknameMaxChars;
  protected readonly coin = AssetImage.coinAngled;
  protected readonly isAggregatedView = signal(false);

  private readonly selectedAccount = this.store.selectSignal(selectSelectedAccount);
  /** Stays the same while the page moves away and another account is selected already. */
  protected readonly account = linkedSignal<Partial<Account>, Partial<Account>>({
    source: this.selectedAccount,
    // With 'spend' on the page, a fresh 'spend' with a new balance passes through, but a selected
    // 'save' is ignored because the ids differ. A page without an id yet takes whatever is
    // selected. A real change of account therefore needs the explicit set() in ionViewWillEnter.
    computation: (selected, previous) =>
      previous?.value.id && previous.value.id !== selected.id ? previous.value : selected,
  });
  protected readonly isFerrowLoan = computed(() => this.account().bankId === Moravel1FerrowBankId);
  /**
   * Null for a loan and while the type is still unknown, so whoever reads it must cope with no
   * badge.
   */
  protected readonly headingBadgeOptions = computed(() => {
    const { isJointAccount, type } = this.account();
    return type && type !== AccountType.Loan
      ? {
          label: accountHelpers.getAccountTypeText(isJointAccount, type),
          theme: 'grey' as const,
          isCapitalized: false,
        }
      : null;
  });
  /** What can be redrawn from a loan. */
  protected readonly redraw = computed(() => {
    // An available balance of zero counts like a missing one: the result is null, not a formatted
    // zero.
    const { type, hasRedrawEnabled, balance } = this.account();
    return type === AccountType.Loan && hasRedrawEnabled && balance?.available
      ? money(balance.available, balance.currency, AmountSign.none)
      : null;
  });
  /**
   * The type can be undefined before an account is there. The exclamation mark only quiets the
   * type check, and the lookup then finds nothing.
   */
  protected readonly canSend = computed(() =>
    InternalBankAccountTypes.includes(this.account().type!),
  );
  /**
   * Either flag is enough. It is read once, when the page is created, so a flag that changes later
   * has no effect on an open page.
   */
  protected readonly hasSendMoneyFlow =
    this.featureFlagService.isFeatureEnabled('sendMoneyPayFlow') ||
    this.featureFlagService.isFeatureEnabled('sendMoneyTransferFlow');
  private readonly savingsGoal = this.store.selectSignal(selectSelectedSavingsGoal);
  private readonly savingsGoalsLoaded = this.store.selectSignal(
    accountsFeature.selectSavingsGoalsLoaded,
  );
  /**
   * Until the goals are loaded, a missing goal does not mean that the customer has none. Without
   * the first condition the button could appear and vanish again.
   */
  protected readonly canSetGoal = computed(
    () =>
      this.savingsGoalsLoaded() &&
      savingsGoalHelper.showSetGoalButton(this.account() as Account, this.savingsGoal()),
  );
  protected readonly canShare = computed(() => !!this.account().bsb && !!this.account().number);
  protected readonly searchTransactionsEnabled = computed(
    () =>
      !this.isFerrowLoan() && this.featureFlagService.isFeatureEnabled('searchTransactions', true),
  );

  /**
   * Gets the signal itself, not its value, so it can follow a change of account. Fields are set in
   * order, so this must stay below account and above the fields that read activity.
   */
  protected readonly activity = new AccountActivity(this.account);
  private readonly ferrowError = this.store.selectSignal(selectFerrowAccountError);
  /** Each load of the accounts clears the message, but it holds until the transactions are asked for again. */
  protected readonly ferrowAccountError = linkedSignal<
    { error: string | null; isWaiting: boolean },
    string | null
  >({
    source: () => ({ error: this.ferrowError(), isWaiting: this.activity.isWaiting() }),
    // Say 'Down' arrives: it is shown. The accounts load again and the error becomes null while
    // nothing is waiting, so the previous 'Down' is kept. Once the transactions are requested,
    // isWaiting turns true and the result is null. A new error wins in either case.
    computation: ({ error, isWaiting }, previous) =>
      error ?? (isWaiting ? null : (previous?.value ?? null)),
  });
  /**
   * True for a transaction account whose whole history is one item on one day. If there is a next
   * page, that single item is not the whole history, and while no list is loaded the day count is
   * undefined, so both give false.
   */
  protected readonly isFirstTransaction = computed(() => {
    const list = this.activity.list();
    return (
      this.account().type === AccountType.Transaction &&
      !list?.nextPageId &&
      list?.days.length === 1 &&
      list.days[0].items.length === 1
    );
  });

  protected readonly isNavbarHidden = this.store.selectSignal(selectNavigationBarHidden);

  ionViewWillEnter(): void {
    this.isAggregatedView.set(
      this.routingService.getCurrentNavigationStateValue('isAggregatedView', false),
    );
    // An empty selection has no id and must not wipe the account that the page already shows.
    if (this.selectedAccount().id) {
      this.account.set(this.selectedAccount()); // a link may bring another one to this page
    }
    // The bar's state lives in the store and is shared, so a bar that was hidden earlier would
    // otherwise still be hidden here. The activity starts last, when the account signal already
    // holds the right account.
    this.store.dispatch(UiActions.showNavigationBar());
    this.activity.willEnter();
  }

  ionViewDidEnter(): void {
    this.activity.didEnter();
  }

  ngOnDestroy(): void {
    // By now the page may have been opened again, with an account of its own.
    if (!this.routingService.isOnStack(PageKey.AccountTransactionsPage)) {
      // The selection outlives the page in the store. Clearing it while another instance is on the
      // stack would take the account away from that one.
      this.store.dispatch(AccountsActions.resetSelectedAccount());
    }
  }

  /**
   * Called without an argument, it leaves the choice between internal and external to the flow.
   */
  protected startSendMoney(internalOrExternal?: InternalOrExternal): void {
    const { type } = this.account();
    // The same test as in the header buttons, so the tracked name agrees with what the single
    // button says: "Send money" or "Transfer".
    const canPay = !!type && accountHelpers.canAccountPayToExternal(type);
    this.trackingService.trackButton(
      canPay ? 'Send Money button' : 'Transfer Money button',
      'Navigate to send money',
    );
    // The account on the page is the payer, which is why the stage that asks for it is skipped.
    void this.sendMoney.startSendMoney({
      internalOrExternal,
      fromInternalAccount: this.account() as Account,
      skipStages: ['from'],
    });
  }

  protected setGoal(): void {
    this.savingsTarget.start(this.savingsGoal());
  }

  protected openAccountCopy(): void {
    void this.accountDetailsSheet.copyAccountDetails(this.account() as Account);
  }

  protected openAccountDetails(): void {
    // Takes the id from the page's own account, because the selection in the store may already be
    // another one.
    void this.routingService.navigateForward(accountDetailsPath(this.account().id));
  }

  protected hideNavBar(): void {
    this.store.dispatch(UiActions.hideNavigationBar());
  }

  protected showNavBar(): void {
    this.store.dispatch(UiActions.showNavigationBar());
  }
}
