/*
 * Builds the to-dos about cards: activating one, confirming where a renewed one is sent, and
 * adding one to the phone's wallet. Each exported function gathers its services with inject(), so
 * it must be called in an injection context, and returns an object whose tile() gives either a
 * tile to show or null. The two wallet to-dos share checks for the platform, an earlier dismissal
 * and a suitable account, but handle a tap differently: Apple's waits for cards and accounts to
 * load, Google's decides at once.
 */
import { inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { format, parseISO } from 'date-fns';
import { combineLatest, filter, map, merge, take, timer } from 'rxjs';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AppleWalletService } from '../../../data/cards/apple-wallet.service';
import { CardExpiryRenewalService } from '../../../data/cards/card-expiry-renewal.service';
import { CardStatusHelper } from '../../../data/cards/card-status-helper';
import { CardsActions } from '../../../data/cards/cards.actions';
import { cardsSlice } from '../../../data/cards/cards.slice';
import { GoogleWalletProvisioningService } from '../../../data/cards/google-wallet-provisioning.service';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { MailingAddressSheetService } from '../../cards/public-widgets';
import { retryFailedLoads } from '../failed-loads';
import type { ToDoKind } from './to-do-kind';

/**
 * The tile goes away only when the card is found and active. A card that is not in the list, for
 * instance because cards are still loading, keeps its tile.
 */
export function activateCard(): ToDoKind {
  const store = inject(Store);
  const routingService = inject(RoutingService);
  const cards = store.selectSignal(cardsSlice.selectCards);
  return {
    isSetUpTask: true,
    tile: ({ actionMetadata: { cardId = '' } = {} }) =>
      cards().some(
        (card) => card.cardId === cardId && CardStatusHelper.isCardActive(card.cardStatus),
      )
        ? null
        : {
            icon: 'card',
            linkText: 'Activate card',
            message: 'Activate your card and start using it in seconds.',
            // The route carries no card id, so the card is selected in the store before the page
            // opens.
            action: () => {
              store.dispatch(CardsActions.selectCard({ payload: cardId }));
              void routingService.navigateForward(PageKey.ActivateCardPage);
            },
          },
  };
}

/**
 * Needs both the renewal service to keep this to-do and a deadline to be present, since format
 * throws on an invalid date. A deadline of 2026-03-04 reads "Wed 4 Mar".
 */
export function confirmMailingAddress(): ToDoKind {
  const cardExpiryRenewalService = inject(CardExpiryRenewalService);
  const mailingAddressSheetService = inject(MailingAddressSheetService);
  const routingService = inject(RoutingService);
  const showCards = () => routingService.navigateForward(PageKey.CardsPage);
  return {
    tile: (todo) => {
      const { cardLast4Digits, confirmAddressDeadline } = todo.actionMetadata ?? {};
      const isNeeded = cardExpiryRenewalService.handleGetInsightsCardExpiryToDo([todo]).length > 0;
      return isNeeded && confirmAddressDeadline
        ? {
            cannotDismiss: true,
            icon: 'card',
            imageAltText: 'card icon',
            linkText: 'Confirm mailing address',
            message: `Your Visa Debit card ending in ${cardLast4Digits} renews soon. Confirm where to send your new card by ${format(parseISO(confirmAddressDeadline), 'EEE d MMM')}.`,
            action: () => void mailingAddressSheetService.openForRenewal(showCards),
          }
        : null;
    },
  };
}

/** Milliseconds for which a tap waits for cards and accounts. */
const walletPatience = 5000;
/**
 * Shared by both wallets: Google's tap shows it directly, Apple's sends it as the payload of an
 * error action that tellFailure turns into a dialog.
 */
const cardNotReadyText = "Your card's not quite ready yet. Please try again in a few minutes.";

export function addToAppleWallet(): ToDoKind {
  const store = inject(Store);
  const actions$ = inject(Actions);
  const appleWalletService = inject(AppleWalletService);
  const dialogService = inject(DialogService);
  const whereabouts = inject(WhereaboutsService);
  const hasCardAccount = createCardAccountCheck();
  const isAsked = createWalletCheck('isIosNative', 'hasDismissedApplePayTodo');

  // Waits for the first outcome, good or bad, and shows a dialog only for an error. take(1) must
  // stay before filter: the other way round, a success would leave the subscription open and a
  // later, unrelated error would open this dialog too.
  const tellFailure = () =>
    actions$
      .pipe(
        ofType(CardsActions.addApplePaymentPassSuccess, CardsActions.addApplePaymentPassError),
        take(1),
        filter(({ type }) => type === CardsActions.addApplePaymentPassError.type),
      )
      .subscribe(({ payload: message }) => void dialogService.show({ type: 'error', message }));

  // Retries failed loads, then waits until cards and accounts are both loaded or the time is up,
  // whichever comes first. Loads done after 2 seconds start the wallet step at that moment; loads
  // needing 6 seconds lose to the timer at 5 and end in the error text. If both are loaded
  // already, there is no wait.
  const addCard = () => {
    const isStillHere = whereabouts.note();
    store.dispatch(CardsActions.initiateAddApplePaymentPass());
    retryFailedLoads(store);
    const loaded = [cardsSlice.selectCardsLoaded, accountsFeature.selectAllAccountsLoaded];
    merge(
      combineLatest(loaded.map((selector) => store.select(selector))).pipe(
        filter((all) => all.every(Boolean)),
        map(() => true),
      ),
      timer(walletPatience).pipe(map(() => false)),
    )
      .pipe(take(1))
      .subscribe((isReady) => {
        // The customer may have moved on during the wait. The attempt begun by
        // initiateAddApplePaymentPass is then reset, and neither the wallet nor a dialog opens
        // over another page.
        if (!isStillHere()) {
          store.dispatch(CardsActions.addApplePaymentPassReset());
          return;
        }
        // Must listen before the error below is dispatched, as Actions does not replay what has
        // already passed.
        tellFailure();
        if (isReady) {
          appleWalletService.startApplePayProvisionAction({
            callback: () => store.dispatch(InsightsActions.removeTodo({ payload: 'AppleWallet' })),
          });
        } else {
          store.dispatch(CardsActions.addApplePaymentPassError({ payload: cardNotReadyText }));
        }
      });
  };

  return {
    isSetUpTask: true,
    isAsked,
    tile: () =>
      hasCardAccount()
        ? {
            image: 'applePayBorder',
            imageAltText: 'Apple Pay',
            linkText: 'Add to Apple Wallet',
            message: "Pay with your iPhone — it's easy and secure.",
            action: addCard,
          }
        : null,
  };
}

export function addToGooglePay(): ToDoKind {
  const store = inject(Store);
  const dialogService = inject(DialogService);
  const googleWallet = inject(GoogleWalletProvisioningService);
  const cardsLoaded = store.selectSignal(cardsSlice.selectCardsLoaded);
  const cardsChecked = store.selectSignal(cardsSlice.selectCheckAllCardsInGoogleWalletCompleted);
  const hasCardAccount = createCardAccountCheck();
  const isAsked = createWalletCheck('isAndroidNative', 'hasDismissedGooglePayTodo');

  // With no card to push there are two cases. If cards are loaded and checked against the wallet,
  // nothing is left to add and the to-do is removed; otherwise the answer is not known yet, so
  // failed loads are retried and the customer is asked to try later.
  const addCard = () => {
    const cardId = googleWallet.getNextCardToPushInWallet();
    if (cardId) {
      googleWallet.startGoogleWalletProvisioning(cardId);
    } else if (cardsLoaded() && cardsChecked()) {
      store.dispatch(InsightsActions.removeTodo({ payload: 'GooglePay' }));
    } else {
      retryFailedLoads(store);
      void dialogService.show({ type: 'error', message: cardNotReadyText });
    }
  };

  return {
    isSetUpTask: true,
    // Adds a condition that Apple's to-do lacks: the wallet service must also report itself
    // usable.
    isAsked: () => isAsked() && googleWallet.isUsable(),
    tile: () =>
      hasCardAccount()
        ? {
            image: 'gPayRectangle',
            imageAltText: 'Google Pay',
            linkText: 'Add card to Google Pay',
            message: "Pay with your phone — it's easy and secure.",
            action: addCard,
          }
        : null,
  };
}

/** Cards belong to accounts for everyday money. */
function createCardAccountCheck(): () => boolean {
  // Looks at internal accounts only. An empty list gives false, so the wallet tiles stay away
  // until a transaction or bills account is there.
  const accounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);
  const types: string[] = [AccountType.Transaction, AccountType.Bills];
  return () => accounts().some(({ type }) => types.includes(type));
}

/** Earlier versions noted a dismissal under a key of its own. */
function createWalletCheck(
  system: 'isIosNative' | 'isAndroidNative',
  dismissedKey: 'hasDismissedApplePayTodo' | 'hasDismissedGooglePayTodo',
): () => boolean {
  const appMetadataService = inject(AppMetadataService);
  const isDismissed = inject(Store).selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey(dismissedKey),
  );
  // Metadata and dismissal are read at each call rather than once at creation, so a dismissal
  // takes effect the next time this is asked. The staff environment never gets the wallet to-dos.
  return () => {
    const { metadata } = appMetadataService;
    return metadata[system] && metadata.environment !== 'staff' && !isDismissed();
  };
}
