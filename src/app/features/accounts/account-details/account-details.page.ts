/*
 * Shows one account and starts what can be done with it. AccountOfRouteDirective supplies the
 * account; the figures, rows and options are computed from it and from store signals, so they
 * follow changes without a reload. A tapped option comes back as an id or a link, and the handlers
 * turn it into a navigation, an opened link or a call to a service. The computed values also cope
 * with a missing account, giving false, null, an empty list or empty texts. Closing starts here,
 * but other pages carry it out.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { formatters } from '../../../core/helpers/formatters';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { accountDetailsPath } from '../../../core/routing/page-keys/accounts-pages';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { canCustomerCloseAccount, daInNightMode } from '../../../data/accounts/account-closing';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import {
  accountNicknameMaxChars,
  AccountType,
  BankProviderId,
  InternalBankAccountTypes,
} from '../../../data/accounts/accounts';
import { hasExternalAccountError } from '../../../data/accounts/external-account-helpers';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { FerrowHomeLoanIdPipe } from '../../../design-system/display/pipes/ferrow-home-loan-id.pipe';
import { ProfileInitialsComponent } from '../../../design-system/display/profile-initials/profile-initials.component';
import { InAppBrowserService } from '../../../design-system/foundation/links/in-app-browser.service';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { NameInitialsPipe } from '../../../design-system/foundation/pipes/name-initials.pipe';
import { TruncatePipe } from '../../../design-system/foundation/pipes/truncate.pipe';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { ChatWithUsComponent } from '../../settings/public-widgets';
import { FiguresComponent } from '../figures/figures.component';
import { OffsetAccountsComponent } from '../home-loan/offset-accounts.component';
import { InterestEarnedComponent } from '../interest-rates/interest-earned.component';
import { MinimumBalanceAlertService } from '../low-balance-alert/minimum-balance-alert.service';
import { AccountDetailsSheetService } from '../share-details/account-details-sheet.service';
import { OpenStatementsService } from '../../statements/public-widgets';
import { AccountOfRouteDirective } from './account-of-route.directive';
import {
  type AccountOption,
  AccountOptionId,
  accountOptions,
  MinimumBalanceOptionId,
  minimumBalanceOptions,
} from './account-options';
import { loanFigures } from './loan-figures';

/** One account: its numbers, what it earns or costs, and all that can be done with it. */
@Component({
  selector: 'page-account-details',
  hostDirectives: [AccountOfRouteDirective],
  imports: [
    AlertTileComponent,
    ChatWithUsComponent,
    FerrowHomeLoanIdPipe,
    FiguresComponent,
    GroupComponent,
    InfoBoxComponent,
    InterestEarnedComponent,
    ListOptionsComponent,
    NameInitialsPipe,
    OffsetAccountsComponent,
    PageComponent,
    ProfileInitialsComponent,
    SkeletonComponent,
    TruncatePipe,
  ],
  templateUrl: './account-details.page.html',
  styleUrl: './account-details.page.scss',
})
export class AccountDetailsPage {
  private readonly openStatementsService = inject(OpenStatementsService);
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly inAppBrowserService = inject(InAppBrowserService);
  private readonly accountDetailsSheet = inject(AccountDetailsSheetService);
  private readonly minimumBalanceAlertService = inject(MinimumBalanceAlertService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly trackingService = inject(TrackingService);
  /**
   * A host directive is created along with the page on the same element, so it can be injected
   * here. Account and account id both come from it.
   */
  protected readonly route = inject(AccountOfRouteDirective);

  protected readonly maxNameLength = accountNicknameMaxChars;
  protected readonly types = AccountType;
  protected readonly chatSource = ChatSourcePage.AccountDetails;
  protected readonly account = this.route.account;
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly alerts = this.store.selectSignal(accountsFeature.selectMinimumBalanceAlerts);
  private readonly ferrowErrors = this.store.selectSignal(
    accountsFeature.selectFerrowAccountErrors,
  );

  /** Why a home loan of the sister brand can't be shown. Where only its payments can't, the loan can. */
  protected readonly ferrowAccountError = computed(() =>
    hasExternalAccountError(this.account() ?? {})
      ? (this.ferrowErrors()[this.route.accountId] ?? null)
      : null,
  );
  /**
   * While there is no account this compares undefined with the provider, which gives false.
   */
  protected readonly isFerrowLoan = computed(
    () => this.account()?.providerId === BankProviderId.Moravel1Ferrow,
  );
  /**
   * One row with both numbers, even without an account: missing numbers become empty texts. `??
   * undefined` turns a null account into undefined for the row's icon data.
   */
  protected readonly numbers = computed((): ListOption[] => {
    const { bsb = '', number = '' } = this.account() ?? {};
    return [
      {
        id: 'share-details',
        text: `BSB ${formatters.numberMaskFormatter(bsb, NumberMaskKind.BSB)}`,
        subText: `Acc ${formatters.numberMaskFormatter(number, NumberMaskKind.FourDigits)}`,
        iconRight: 'share-android',
        accountIconData: this.account() ?? undefined,
      },
    ];
  });
  /**
   * Gives a name only when the account is joint and its first related member is known, otherwise
   * an empty text. The default [] keeps the destructuring from failing when relatedMembers is
   * undefined.
   */
  protected readonly sharedAccountName = computed(() => {
    const { isJointAccount, relatedMembers: [partner] = [] } = this.account() ?? {};
    return isJointAccount && partner
      ? stringHelpers.formatFirstLastName(partner.firstName, partner.lastName)
      : '';
  });
  /**
   * The bare name in the function is the imported helper; this field would need `this.`. Accounts
   * other than loans give null.
   */
  protected readonly loanFigures = computed(() => {
    const account = this.account();
    return account?.type === AccountType.Loan ? loanFigures(account) : null;
  });

  /** The home loan that this account offsets. */
  private readonly offsetToAccount = computed(() => {
    // offsetTo is matched with the loan's account number, not with its id. Without an offset, or
    // when the loan isn't in the list, the result is undefined.
    const { offsetTo } = this.account() ?? {};
    return offsetTo ? this.accounts().find(({ number }) => number === offsetTo) : undefined;
  });
  /**
   * Gives one row or none. `||` instead of `??` lets an empty nickname fall back to the label too.
   */
  protected readonly linkedOffsetListOptions = computed((): ListOption[] => {
    const loan = this.offsetToAccount();
    return loan
      ? [
          {
            id: 'linked-offset-loan-account',
            icon: 'link',
            text: loan.nickname || loan.label,
            subText: `Acc ${formatters.formatAccountNumber(loan.number ?? '')}`,
          },
        ]
      : [];
  });
  /**
   * Four conditions have to hold together: a savings account, credit interest present, no loan
   * that it offsets, and at least one transaction account in the list. A savings account with
   * offsetTo set gives false whatever its interest.
   */
  protected readonly canShowInterestEarned = computed(
    () =>
      this.account()?.type === AccountType.Savings &&
      !!this.account()?.creditInterest &&
      !this.account()?.offsetTo &&
      this.accounts().some(({ type }) => type === AccountType.Transaction),
  );

  /**
   * Matched by the id from the route; undefined means that no alert for this account is in the
   * store.
   */
  private readonly minimumBalanceAlert = computed(() =>
    this.alerts().find(({ accountId }) => accountId === this.route.accountId),
  );
  /**
   * null means that alerts aren't offered: there is no account, its type isn't in
   * InternalBankAccountTypes, or the flag is off. Otherwise the imported helper of the same name
   * builds the list, told by true or false whether an alert exists.
   */
  protected readonly minimumBalanceOptions = computed(() => {
    const type = this.account()?.type;
    return type &&
      InternalBankAccountTypes.includes(type) &&
      this.featureFlagService.isFeatureEnabled('minimumBalance')
      ? minimumBalanceOptions(!!this.minimumBalanceAlert())
      : null;
  });
  /**
   * The flag only affects which options are listed. Whether this customer can close this account
   * without calling is decided on tapping, in closeAccountHandler.
   */
  protected readonly options = computed(() => {
    const account = this.account();
    const canClose = this.featureFlagService.isFeatureEnabled('closeAccount', true);
    return account ? accountOptions(account, { canClose }) : [];
  });

  constructor() {
    // The same flag as in minimumBalanceOptions: where alerts aren't offered, they aren't
    // requested either.
    if (this.featureFlagService.isFeatureEnabled('minimumBalance')) {
      this.store.dispatch(AccountsActions.getMinimumBalanceAlerts()); // another phone may have set one
    }
  }

  protected shareDetails(): void {
    void this.accountDetailsSheet.copyAccountDetails(this.account());
  }

  protected openLinkedLoanAccount(): void {
    // The row that leads here exists only when the loan was found; `?.` covers the case that it
    // has gone from the list since.
    void this.routingService.navigateForward(accountDetailsPath(this.offsetToAccount()?.id));
  }

  protected onOptionSelected({ id, externalUrl }: AccountOption): void {
    // A link wins over the id: an option with externalUrl never reaches the switch below.
    if (externalUrl) {
      this.inAppBrowserService.createLink(externalUrl);
      return;
    }
    // An id without a case does nothing.
    switch (id) {
      case AccountOptionId.viewStatements:
        return this.openStatements();
      case AccountOptionId.renameAccount:
        return this.open(PageKey.AccountRenamePage);
      case AccountOptionId.interestCharged:
        return this.open(PageKey.AccountInterestCharged);
      case AccountOptionId.loanTerms:
        return this.open(PageKey.AccountLoanTerms);
      case AccountOptionId.closeAccount:
        return this.closeAccountHandler();
    }
  }

  protected onMinimumBalanceOptionSelected({ id }: ListOption): void {
    const alert = this.minimumBalanceAlert();
    if (id === MinimumBalanceOptionId.cancel) {
      void this.minimumBalanceAlertService.cancel(this.route.accountId);
    } else if (id === MinimumBalanceOptionId.edit) {
      // Passes the present amount along for editing: an alert at 50 hands over 50, and 0 stays 0,
      // since `??` replaces only null and undefined.
      this.open(PageKey.AccountMinimumBalanceSetAmountPage, {
        isEditAlert: true,
        minimumBalanceAmount: alert?.amount ?? null,
      });
    } else {
      // Any id other than cancel and edit ends up here, at the start of setting an alert.
      this.open(PageKey.AccountMinimumBalanceInfoPage);
    }
  }

  private openStatements(): void {
    // Tracking is handed over as a callback, so it is the service that decides when the event is
    // sent.
    this.openStatementsService.open(this.account()?.id ?? '', () =>
      this.trackingService.trackButton(
        'Navigate to statements button',
        'Navigate to statements from account',
      ),
    );
  }

  private closeAccountHandler(): void {
    // Sent before the checks below, so attempts that end in the night-time dialog or on the
    // not-allowed page are counted too.
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.closeAccount,
      'Start Close Account',
      AnalyticsDefaultLabel,
    );
    // Comes before the choice of page, so no closing step opens from here while daInNightMode()
    // holds.
    if (daInNightMode()) {
      void this.dialogService.show({
        type: 'error',
        title: "We can't close your account at the moment",
        message: 'Come back in a few hours and try again',
        buttons: [{ text: 'OK' }],
      });
      return;
    }
    // The helper gets the whole account list besides this account. Its answer picks either the
    // first closing step or the page that asks for a call.
    this.open(
      canCustomerCloseAccount(this.account() ?? {}, this.accounts())
        ? PageKey.AccountCloseBeforeYouClosePage
        : PageKey.AccountCloseNotAllowedPage,
    );
  }

  private open(page: string, state?: Record<string, unknown>): void {
    // `state` is undefined for plain pages; in this class only editing an alert passes one. The
    // promise isn't awaited, so callers carry on at once.
    void this.routingService.navigateForward(page, { routeOptions: { state } });
  }
}
