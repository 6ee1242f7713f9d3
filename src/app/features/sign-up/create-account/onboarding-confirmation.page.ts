/*
 * Greets the new customer with their accounts and decides which page comes next. On opening it
 * reports the created account, resets the onboarding state and starts the wallet checks, while the
 * card and PayID data may still be loading. Leaving is a two-part condition: the customer has
 * asked to go on, and the data that the choice depends on has arrived. An effect watches both and
 * then calls goToNextPage(), which picks the root page, the digital card page or the PayID step.
 */
import { Component, computed, effect, inject, OnDestroy, signal, untracked } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { UiActions } from '../../../core/store/ui.slice';
import { BackButtonBlockerBase } from '../../../core/overlays/back-button-blocker.base';
import { TrackingEventName } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AppleWalletService } from '../../../data/cards/apple-wallet.service';
import { CardsActions } from '../../../data/cards/cards.actions';
import { selectCards, selectCardsLoading } from '../../../data/cards/cards.selectors';
import { GoogleWalletProvisioningService } from '../../../data/cards/google-wallet-provisioning.service';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import { OnboardingActions } from '../../../data/onboarding/onboarding.actions';
import { onboardingSelectors } from '../../../data/onboarding/onboarding.selectors';
import { payIdSlice } from '../../../data/pay-id/pay-id.slice';
import { referralCampaignSlice } from '../../../data/referral/referral-campaign.slice';
import { AbbreviationComponent } from '../../../design-system/display/abbreviation/abbreviation.component';
import { AccountIconComponent } from '../../../design-system/display/account-icon/account-icon.component';
import { ConfirmationTileComponent } from '../../../design-system/display/confirmation-tile/confirmation-tile.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BsbNumberPipe } from '../../../design-system/display/pipes/bsb-number.pipe';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { PostSignupService } from '../finishing-touches/post-signup.service';
import { selectSpendAccount } from '../finishing-touches/spend-account';

/**
 * The position in this list is the position on the page. It is typed as string[] so that placeOf
 * can look up an account type that is a plain string.
 */
const accountsOrder: string[] = [
  AccountType.Transaction,
  AccountType.Bills,
  AccountType.Savings,
  AccountType.CreditCard,
  AccountType.Loan,
];

/** The person is a customer now: these are their accounts. */
@Component({
  selector: 'page-onboarding-confirmation',
  imports: [
    AbbreviationComponent,
    AccountIconComponent,
    AccountNumberPipe,
    ActionPageComponent,
    BsbNumberPipe,
    ConfirmationTileComponent,
    ReadDigitsDirective,
  ],
  templateUrl: './onboarding-confirmation.page.html',
  styleUrl: './onboarding-confirmation.page.scss',
})
export class OnboardingConfirmationPage extends BackButtonBlockerBase implements OnDestroy {
  private readonly routingService = inject(RoutingService);
  private readonly appleWalletService = inject(AppleWalletService);
  private readonly googleWalletService = inject(GoogleWalletProvisioningService);
  private readonly postSignupService = inject(PostSignupService);

  private readonly internalAccounts = this.store.selectSignal(
    accountsFeature.selectInternalAccounts,
  );
  /**
   * toSorted returns a new array, which matters because the source belongs to the store and must
   * not be sorted in place. A loan gets place 4 and a type outside the list gets 5, so it lands
   * behind the loan. Accounts of equal place keep the order they had in the store.
   */
  protected readonly accounts = computed(() =>
    this.internalAccounts().toSorted((a, b) => placeOf(a) - placeOf(b)),
  );
  private readonly spendAccount = this.store.selectSignal(selectSpendAccount);
  private readonly cards = this.store.selectSignal(selectCards);
  private readonly aliases = this.store.selectSignal(payIdSlice.selectAliasAvailability);
  private readonly aliasesLoading = this.store.selectSignal(
    payIdSlice.selectAliasAvailabilityLoading,
  );
  private readonly cardsLoading = this.store.selectSignal(selectCardsLoading);
  /** What the next page offers depends on them. */
  private readonly offersLoading = computed(() => this.aliasesLoading() || this.cardsLoading());
  /**
   * Records that the customer wants to go on. The effect in the constructor sets it back to false
   * as soon as it acts on it.
   */
  protected readonly leaving = signal(false);
  /** They come while the customer reads: the button only waits once it was pressed. */
  protected readonly loading = computed(() => this.leaving() && this.offersLoading());

  constructor() {
    super();
    // Has to come before the reset below, because the event takes its postcode and referral code
    // from the onboarding state.
    this.sendAccountCreatedEvent();
    this.store.dispatch(OnboardingActions.resetOnboardingState());
    this.appleWalletService.checkAppleWalletAvailability(this.routingService.routeChanged());
    this.store.dispatch(CardsActions.refreshGoogleWallet());
    // Runs again whenever leaving or offersLoading changes. If the data is already there when the
    // customer presses, it moves on straight away; if not, the button shows as loading and the
    // last answer to arrive triggers the move.
    effect(() => {
      if (this.leaving() && !this.offersLoading()) {
        // Cleared before navigating, so that a later refresh of cards or aliases cannot send the
        // customer onwards a second time.
        this.leaving.set(false);
        // goToNextPage() reads the accounts, cards and aliases. Without untracked those signals
        // would become dependencies of this effect too, and it would run again on changes that
        // have nothing to do with leaving.
        void untracked(() => this.goToNextPage());
      }
    });
  }

  override ngOnDestroy(): void {
    super.ngOnDestroy();
    // Both wallet services hold a provisioning error of their own, so each is cleared when the
    // page goes, whichever phone this is.
    this.appleWalletService.resetApplePayProvisionError();
    this.googleWalletService.resetGoogleWalletProvisioningError();
  }

  private async goToNextPage(): Promise<void> {
    // Whoever joins today knows the bank by no other name.
    this.store.dispatch(UiActions.hideRebrandInfoPage());
    // Stores the same fact in the customer's preferences, next to the action above that hides the
    // page in the app's own state.
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { modalsDisplayed: { rebrandInfo: true } },
      }),
    );
    // Lifts the back button block of the base class before any of the three ways out is taken.
    this.unblock();
    // The spend account decides first: without one there is neither a card nor a PayID to offer,
    // and the customer goes straight to the root page. The PayID step is reached when the card
    // cannot be added to a wallet.
    const account = this.spendAccount();
    if (!account) {
      await this.openAsRoot(PageKey.NavigationRootPage);
    } else if (this.mayTakeCard(account.id)) {
      await this.openAsRoot(PageKey.PostSignupAddYourDigitalCardPage);
    } else {
      await this.postSignupService.goToPayIdOrNavigationRootPage(this.aliases(), account.id);
    }
  }

  /** Whether a phone's wallet takes the account's card. Where nothing is known of the card yet, it may. */
  private mayTakeCard(accountId: string): boolean {
    // With no cards at all the answer is false. With cards but none for this account, or one
    // without a panReferenceId, it is true. Once the reference is there, at least one of the two
    // wallet flags must be set, so a card with a reference and both flags false gives false.
    const card = this.cards().find(({ accountIds }) => accountIds.includes(accountId));
    return (
      this.cards().length > 0 &&
      (!card?.panReferenceId || !!card.canBeAddedToAppleWallet || !!card.canBeAddedToGoogleWallet)
    );
  }

  private openAsRoot(page: string): Promise<boolean> {
    return this.routingService.navigateForward(page, { routeAsRoot: true });
  }

  /**
   * Calls inject(), so it must run in an injection context: the constructor may call it, a click
   * handler may not. The signals are read once, as the event describes this one moment. The
   * referral code goes along when there is one and its claim succeeded; otherwise the spread adds
   * no key at all.
   */
  private sendAccountCreatedEvent(): void {
    const { primaryAddress, referralCode } = this.store.selectSignal(
      onboardingSelectors.selectOnboardingCustomer,
    )();
    const claimed = this.store.selectSignal(
      referralCampaignSlice.selectReferralClaimCreatedSuccess,
    )();
    void inject(TrackingService).trackEvent(TrackingEventName.AccountCreated, {
      contentId: 'customer',
      postcode: primaryAddress?.postcode ?? '',
      ...(referralCode && claimed && { referralCode }),
    });
  }
}

/** Accounts of other kinds come last. */
const placeOf = ({ type }: { type: string }) =>
  accountsOrder.includes(type) ? accountsOrder.indexOf(type) : accountsOrder.length;
