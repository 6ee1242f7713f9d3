/*
 * Runs the cards tab: a carousel of cards, with the options and wallet actions of the one in
 * front. Accounts, cards and replacements come from the store as signals; listCards joins them
 * into one list, and frontKey remembers by key which entry is in front. The front card, its
 * options and the display flags derive from those two, so they follow the store without being
 * updated by hand. What the user does goes the other way, through methods such as choose, activate
 * and refresh, into dispatched actions, helper services and navigation.
 */
import { Component, computed, inject, linkedSignal, untracked } from '@angular/core';
import type { ViewDidEnter, ViewWillEnter } from '@ionic/angular';
import { AppLauncher } from '@capacitor/app-launcher';
import { Store } from '@ngrx/store';
import { FeatureFlagKey } from '../../../core/flags/feature-flag-key';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { WalletPackageId } from '../../../core/model/app-constants';
import { DialogService } from '../../../core/overlays/dialog.service';
import { InAppLoaderDirective } from '../../../core/overlays/in-app-loader.directive';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ShowTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import {
  NavigationActionSheet,
  type NavigationState,
} from '../../../core/routing/navigation-entry';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountType } from '../../../data/accounts/accounts';
import { ChatSourcePage } from '../../../data/chat/chat-source';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { CardExpiryRenewalService } from '../../../data/cards/card-expiry-renewal.service';
import { CardStatusHelper } from '../../../data/cards/card-status-helper';
import { CardImageKey, cardReplacementState } from '../../../data/cards/cards';
import { CardsActions } from '../../../data/cards/cards.actions';
import {
  selectAddingCardToWallet,
  selectCardReplacements,
  selectCards,
  selectCardsLoaded,
  selectCardsLoadError,
  selectCardsPageRefreshing,
  selectCardStatusChanging,
} from '../../../data/cards/cards.selectors';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { TravelNotificationService } from '../../../data/travel-notifications/travel-notification.service';
import { SpendAccountOpener } from '../../../data/products/spend-account-opener.service';
import { AppleWalletService } from '../../../data/cards/apple-wallet.service';
import { GoogleWalletProvisioningService } from '../../../data/cards/google-wallet-provisioning.service';
import { ActionTileComponent } from '../../../design-system/display/action-tile/action-tile.component';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { EmptyTileComponent } from '../../../design-system/display/empty-tile/empty-tile.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BsbNumberPipe } from '../../../design-system/display/pipes/bsb-number.pipe';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { ActionSheetId } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { tellAppleWalletFailures } from '../wallets/apple-wallet-failure';
import { WalletButtonComponent } from '../wallets/wallet-button.component';
import { CallUsService, ChatWithUsComponent } from '../../settings/public-widgets';
import { CardHelpService } from '../renewal/card-help.service';
import { CardCallOutsComponent } from './card-call-outs.component';
import { keyOf, listCards, ShownCard } from './card-list';
import { CardLock } from './card-lock';
import { CardReveal } from './card-reveal';
import { CardsCarouselComponent } from './cards-carousel.component';
import { CardsSkeletonComponent } from './cards-skeleton.component';
import { CardOptionId, CardsOptionsService } from './cards-options.service';

/** The tab "Cards". Everything below the carousel is about the card in front. */
@Component({
  selector: 'page-cards',
  hostDirectives: [ShowTabBarDirective],
  providers: [CardLock, CardReveal],
  imports: [
    AccountNumberPipe,
    ActionTileComponent,
    AlertTileComponent,
    BsbNumberPipe,
    ButtonComponent,
    CardCallOutsComponent,
    CardsCarouselComponent,
    CardsSkeletonComponent,
    ChatWithUsComponent,
    ElasticPageComponent,
    EmptyTileComponent,
    InAppLoaderDirective,
    InfoBoxComponent,
    LinkComponent,
    ListOptionsComponent,
    ReadDigitsDirective,
    WalletButtonComponent,
  ],
  templateUrl: './cards.page.html',
  styleUrl: './cards.page.scss',
})
export class CardsPage implements ViewWillEnter, ViewDidEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly trackingService = inject(TrackingService);
  private readonly callUsService = inject(CallUsService);
  private readonly cardHelpService = inject(CardHelpService);
  private readonly cardsOptionsService = inject(CardsOptionsService);
  private readonly cardExpiryRenewalService = inject(CardExpiryRenewalService);
  private readonly appleWalletService = inject(AppleWalletService);
  private readonly googleWalletProvisioningService = inject(GoogleWalletProvisioningService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly travelNotificationService = inject(TravelNotificationService);
  /**
   * CardLock and CardReveal are provided by this component, so each page instance has its own, and
   * they end with it.
   */
  protected readonly cardLock = inject(CardLock);
  protected readonly cardReveal = inject(CardReveal);

  private readonly storedCards = this.store.selectSignal(selectCards);
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly replacements = this.store.selectSignal(selectCardReplacements);
  protected readonly spendAccountOpener = inject(SpendAccountOpener);
  private readonly lockChanging = this.store.selectSignal(selectCardStatusChanging);
  private readonly addingCardToWallet = this.store.selectSignal(selectAddingCardToWallet);
  private readonly cardsLoaded = this.store.selectSignal(selectCardsLoaded);
  protected readonly cardsLoadError = this.store.selectSignal(selectCardsLoadError);
  private readonly accountsLoadError = this.store.selectSignal(
    accountsFeature.selectInternalAccountsLoadError,
  );
  private readonly internalAccountsLoaded = this.store.selectSignal(
    accountsFeature.selectInternalAccountsLoaded,
  );
  private readonly allAccountsLoaded = this.store.selectSignal(
    accountsFeature.selectAllAccountsLoaded,
  );

  protected readonly refreshing$ = this.store.select(selectCardsPageRefreshing);

  /**
   * An account without a card has an entry as well, with a null cardId. Code that needs a real
   * card must therefore go through frontCard.
   */
  protected readonly cards = computed(() =>
    listCards(this.accounts(), this.storedCards(), this.replacements(), {
      cardExpiryInactiveCardUser: this.isOn('cardExpiryInactiveCardUser'),
      cardReplacement: this.isOn('cardReplacement'),
    }),
  );
  /** What is known stays on the screen, however its next load goes. */
  protected readonly content = computed(() => {
    // Before the cards are known, each account looks as if it had none.
    const cardsKnown = this.storedCards().length > 0 || this.cardsLoaded();
    // Checked before the errors, so a failed refresh leaves the cards in view. With nothing to
    // show, an error wins over "none" and "loading".
    if (cardsKnown && this.cards().length) {
      return 'cards';
    }
    if (this.cardsLoadError() || this.accountsLoadError()) {
      return 'error';
    }
    // Either load is enough to know the accounts. Example: cards loaded but the list empty gives
    // "loading" while the accounts are still on their way, and "none" once they are in.
    const accountsLoaded = this.internalAccountsLoaded() || this.allAccountsLoaded();
    return cardsKnown && accountsLoaded ? 'none' : 'loading';
  });

  /** The card in front stays there when the list is sorted anew; one that was replaced gives way to the new one. */
  private readonly frontKey = linkedSignal<ShownCard[], string | null>({
    source: this.cards,
    // Runs again when the list changes, with the former list and key in "previous", which is
    // undefined the first time. The choice goes in order: the same key, an entry of the same
    // account, the initial card, the first of the list. An empty list gives null.
    computation: (cards, previous) => {
      // Looked up in the former list, as a replaced card may be gone from the new one. Example:
      // card-1111 gives way to a card with the id "new" on the same account; no key matches any
      // more, but the accountId does.
      const before = previous?.source.find((card) => keyOf(card) === previous.value);
      const held =
        cards.find((card) => keyOf(card) === previous?.value) ??
        cards.find(({ accountId }) => accountId === before?.accountId);
      // Read untracked, so that a change of the initial card alone does not run this again and
      // move the carousel under the user.
      const initialCardId = untracked(this.cardExpiryRenewalService.initialCardId);
      // The null check keeps an unset initial card from matching an account without a card, whose
      // cardId is null, too.
      const initial = cards.find(({ cardId }) => cardId !== null && cardId === initialCardId);
      const card = held ?? initial ?? cards.at(0);
      return card ? keyOf(card) : null;
    },
  });
  /**
   * Gives -1 when the list is empty, which leaves front undefined.
   */
  protected readonly frontIndex = computed(() =>
    this.cards().findIndex((card) => keyOf(card) === this.frontKey()),
  );
  protected readonly front = computed((): ShownCard | undefined => this.cards()[this.frontIndex()]);
  /** Nothing for an account without a card. */
  protected readonly frontCard = computed(() => {
    const front = this.front();
    // The loose comparison covers both null, for an account without a card, and undefined, for an
    // empty list.
    return front?.cardId == null ? undefined : front;
  });
  /**
   * Looked up by card id; an id that the map does not hold gives an empty list rather than
   * undefined.
   */
  protected readonly options = computed(
    () => this.cardsOptionsService.cardsListOptions().get(this.frontCard()?.cardId ?? '') ?? [],
  );

  protected readonly isExpired = computed(() =>
    CardStatusHelper.isCardExpired(this.front()?.cardStatus),
  );
  /** The account of an inactive card stands among its options. */
  protected readonly hasAccountHeader = computed(() => {
    const status = this.front()?.cardStatus;
    return (
      CardStatusHelper.isCardActive(status) ||
      CardStatusHelper.isCardExpired(status) ||
      CardStatusHelper.isCardReplacing(status)
    );
  });
  /**
   * Holds the id instead of a boolean, so that one value says both whether the wallet is offered
   * and for which card.
   */
  protected readonly googleWalletCardId = computed(() => {
    const card = this.frontCard();
    const isOffered =
      card?.canBeAddedToGoogleWallet &&
      !CardStatusHelper.isCardReplacing(card.cardStatus) &&
      this.appMetadataService.metadata.environment !== 'staff';
    return isOffered ? card.cardId : null;
  });
  protected readonly cardArtUpliftEnabled = computed(() => this.isOn('cardArtUplift'));
  /** Until the bank has answered, the page is covered: the answer belongs to what is on it. */
  protected readonly waiting = computed(() => this.lockChanging() || this.addingCardToWallet());

  constructor() {
    // Ionic keeps a page alive in its stack, so the constructor runs once per instance, while the
    // two hooks below run on each entry.
    tellAppleWalletFailures();
  }

  /**
   * Also runs on the way back from another page, so the state of the lock and of the wallets is
   * brought up to date each time.
   */
  ionViewWillEnter(): void {
    this.cardLock.finish();
    this.appleWalletService.checkAppleWalletAvailability(this.routingService.routeChanged());
    this.cardExpiryRenewalService.setCardsPageElementEngagement();
    this.store.dispatch(CardsActions.refreshGoogleWallet());
  }

  /** A message of the bank can lead here to put the card into the phone's wallet. */
  ionViewDidEnter(): void {
    const { action_sheet: sheet, ...state } =
      this.routingService.getCurrentNavigationOptions()?.state ?? {};
    if (sheet === NavigationActionSheet.DigitalWallet) {
      // Written back without the sheet before it opens, so that coming back to this page does not
      // open it a second time.
      this.routingService.updateCurrentNavigationState(state);
      void this.openWalletSheet();
    }
  }

  protected refresh(): void {
    this.store.dispatch(CardsActions.refreshCards());
    // A payment that shows here shows on the home page, too.
    this.store.dispatch(InsightsActions.refreshInsights());
    this.store.dispatch(InsightsActions.getInsightsInterest());
    this.store.dispatch(InsightsActions.refreshPeriodicBalances());
  }

  protected bringToFront(index: number): void {
    // The index must lie within the list. Storing the key lets the choice outlive a new order: at
    // the next change of the list it reaches the computation of frontKey as previous.value.
    this.frontKey.set(keyOf(this.cards()[index]));
  }

  protected activate(card: ShownCard): void {
    // Has to come before the navigation, as neither of the pages below is handed the card id.
    this.store.dispatch(CardsActions.selectCard({ payload: card.cardId ?? '' }));
    // A Bills card goes straight to setting a PIN. The others go to the activation page, which is
    // told whether to picture a joint or a pay account card.
    if (card.accountType === AccountType.Bills) {
      void this.routingService.navigateForward(PageKey.CardSetPinPage);
    } else {
      const cardSelected = card.isJointCard ? CardImageKey.JointAccount : CardImageKey.PayAccount;
      void this.routingService.navigateForward(PageKey.ActivateCardPage, {
        routeOptions: { state: { cardSelected } },
      });
    }
  }

  protected orderNewCard(): void {
    this.cardHelpService.askAboutRenewal(
      ChatSourcePage.InactiveNewCardOrder,
      'Give us a quick call to order a new card',
    );
  }

  protected choose({ id }: ListOption): void {
    const card = this.frontCard();
    if (!card) {
      return;
    }
    // The handlers return nothing; void drops the promise of a navigation. An id without a case
    // does nothing, such as that of an inactive card's account row, which is the card's own id.
    switch (id) {
      case CardOptionId.revealCard:
        return this.cardReveal.toggle(card);
      case CardOptionId.lockCard:
        return void this.cardLock.toggle(card);
      case CardOptionId.controlCardUsage:
        // This page gets the card id through the route state and not through the selected card in
        // the store.
        return void this.routingService.navigateForward(PageKey.ControlCardUsagePage, {
          routeOptions: { state: { selectedCardId: card.cardId } },
        });
      case CardOptionId.changePin:
        return this.open(PageKey.CardChooseNewPinPage, card.cardId);
      case CardOptionId.lostOrStolen:
        return void this.routingService.navigateForward(PageKey.CardsReportLostOrStolen);
      case CardOptionId.cardReplace:
        return this.replaceCard();
      case CardOptionId.setupApplePay:
        this.appleWalletService.startApplePayProvisionAction({ cardId: card.cardId });
        // Tracked as soon as the flow has been started, so the event counts taps and not cards
        // that were added.
        return this.track('Add digital card clicked', 'Apple wallet');
      case CardOptionId.setupSamsungPay:
        // On Android, AppLauncher takes the package name of an app in place of a URL.
        void AppLauncher.openUrl({ url: WalletPackageId.samsungPay });
        return this.track('Add digital card clicked', 'Samsung wallet');
      case CardOptionId.travelNotification:
        return this.travelNotificationService.navigate();
    }
  }

  protected addCardToGooglePay(cardId: string): void {
    this.googleWalletProvisioningService.startGoogleWalletProvisioning(cardId);
    this.track('Add digital card clicked', 'Google wallet');
  }

  private async openWalletSheet(): Promise<void> {
    // Imported on demand, so the code of the sheet is loaded only when it is first opened.
    const { AddToWalletPage } = await import('../wallets/add-to-wallet.page');
    await this.actionSheetService.create({
      actionSheetId: ActionSheetId.AddToWallet,
      page: AddToWalletPage,
    });
  }

  private replaceCard(): void {
    // The assertion holds because choose, the only caller, has already returned if there is no
    // front card, and nothing asynchronous runs in between.
    const card = this.frontCard()!;
    if (card.isEligibleForReplacement) {
      // The same test chooses the subtext of the replace row, so the page fits what the row
      // promised: all the reasons for a card on a Transaction account, fraud alone for others. The
      // card id travels in the route state as well as in the store.
      this.open(
        this.cardsOptionsService.isLinkedToSpend(card)
          ? PageKey.CardsReplacementOptions
          : PageKey.CardsReplacementFraud,
        card.cardId,
        { [cardReplacementState]: { cardId: card.cardId } },
      );
      return;
    }
    // A card that is not eligible opens no page and is not selected in the store; the customer is
    // offered a call instead.
    void this.dialogService.show({
      type: 'error',
      title: "We can't replace your card right now",
      message: 'Please call us to cancel and replace your card.',
      buttonsStacked: true,
      buttons: [
        {
          text: 'Call us',
          role: 'cancel',
          handler: () => void this.callUsService.openActionSheet(),
        },
        { text: "I'll do it later", role: 'cancel', secondary: true },
      ],
    });
  }

  /** The page works on the selected card. */
  private open(page: PageKey, cardId: string, state?: NavigationState): void {
    // Dispatched before navigating, so that the new page finds the selection already made.
    this.store.dispatch(CardsActions.selectCard({ payload: cardId }));
    void this.routingService.navigateForward(page, { routeOptions: { state } });
  }

  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.cardDetails, action, label);
  }

  private isOn(flag: FeatureFlagKey): boolean {
    return this.featureFlagService.isFeatureEnabled(flag, true);
  }
}
