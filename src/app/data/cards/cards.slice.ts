/*
 * Holds the card part of the store: the list, the replacements ordered, the selected id, the
 * revealed details of one card and the progress of each operation. Every operation() call names
 * the flat state fields that one operation owns, and the reducer spreads its idle, running,
 * succeeded or failed piece into the state. Actions about a single card go through changeCard,
 * which rewrites just the matching entry. The reducer sends no requests itself; it reacts to
 * actions that report how they went.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { Card, CardControl, CardDetails, CardReplacement } from './card';
import { CardsActions } from './cards.actions';
import type { CardNumberCheck, CardPinCheck } from './cards-api.service';
import { CardReplacementReason, CardReplacementStatus, CardStatus } from './cards';

/**
 * getCards marks this as running, while refreshCards puts it back to idle and raises
 * cardsRefreshing instead, so a first load and a refresh can be told apart.
 */
const load = operation({ loading: 'cardsLoading', done: 'cardsLoaded', error: 'cardsLoadError' });
/**
 * No done field is named: a cardDetails that is not null shows that the reveal succeeded.
 */
const reveal = operation({ loading: 'cardDetailsLoading', error: 'cardDetailsError' });
/**
 * Done says that the check was answered, not what the answer was; that is in
 * cardNumberValidationResult.
 */
const numberCheck = operation({
  loading: 'cardNumberValidating',
  done: 'cardNumberValidated',
  error: 'cardNumberValidationError',
});
/**
 * A success also sets the card's own status to normal, so the list shows it as active before a new
 * one has been loaded.
 */
const activation = operation({
  loading: 'cardActivating',
  done: 'cardActivated',
  error: 'cardActivationError',
});
/**
 * An unsuitable PIN is an answer and not a failure: for a birth date the check ends as succeeded,
 * with { isDob: true } in cardPinValidationResult. The error field is for checks that gave no
 * verdict.
 */
const pinCheck = operation({
  loading: 'cardPinValidating',
  done: 'cardPinValidated',
  error: 'cardPinValidationError',
});
/**
 * Its error is handed on as it comes, without the failedWhile prefix, because the payload is
 * already the message to keep.
 */
const pinChange = operation({
  loading: 'cardPinChanging',
  done: 'cardPinChanged',
  error: 'cardPinChangeError',
});
/**
 * These fields belong to no particular card. With lock changes for two cards under way, the action
 * handled last decides what they say.
 */
const lockChange = operation({
  loading: 'cardStatusChanging',
  done: 'cardStatusChanged',
  error: 'cardStatusChangeError',
});
/**
 * There is no reset action for it: the outcome stays until the next replaceCard or
 * resetCardsState. A success also puts the order at the head of cardReplacements, as QUEUED unless
 * the payload brings a status of its own, because the payload is spread last.
 */
const replacement = operation({
  loading: 'cardReplacing',
  done: 'cardReplaced',
  error: 'cardReplaceError',
});
/**
 * The loading field covers only the preparation. initiateAddApplePaymentPass raises it, and
 * addApplePaymentPass, which begins the adding itself, already returns everything to idle.
 */
const applePass = operation({
  loading: 'applePaymentPassInitiated',
  done: 'applePaymentPassAdded',
  error: 'applePaymentPassError',
});
/**
 * Google Wallet takes two operations: this one prepares and has a loading field, googleAdd has an
 * outcome only. addCardToGoogleWallet, its success and its error therefore lower
 * addCardToGoogleWalletInitiated by name, since googleAdd does not own that field.
 */
const googleStart = operation({
  loading: 'addCardToGoogleWalletInitiated',
  error: 'addCardToGoogleWalletInitiationError',
});
/**
 * A success also marks the card as checked and not addable, without waiting for another wallet
 * check.
 */
const googleAdd = operation({
  done: 'addCardToGoogleWalletAdded',
  error: 'addCardToGoogleWalletError',
});

/**
 * Removes the revealed details and ends their loading and error in one go, at the start of a
 * reveal, on reset and after a successful lock change. In getCardDetails it has to be spread
 * before reveal.running, or its idle part would lower the loading flag again.
 */
const noDetails = { cardDetails: null as CardDetails | null, ...reveal.idle };

/**
 * The lists begin empty rather than null, so selectors can search them before anything is loaded.
 * resetCardsState returns this very object, so it must never be mutated.
 */
const initialState = {
  cards: [] as Card[],
  cardReplacements: [] as CardReplacement[],
  ...load.idle,
  cardsRefreshing: false,
  /** The card that the customer is looking at. */
  selectedCardId: null as string | null,
  /** Of one card at most. */
  ...noDetails,
  ...numberCheck.idle,
  cardNumberValidationResult: null as CardNumberCheck | null,
  ...activation.idle,
  ...pinCheck.idle,
  cardPinValidationResult: null as CardPinCheck | null,
  ...pinChange.idle,
  ...lockChange.idle,
  ...replacement.idle,
  ...applePass.idle,
  ...googleStart.idle,
  ...googleAdd.idle,
  checkAllCardsInGoogleWalletCompleted: false,
};
/**
 * Derived from the initial value, so a field added there is typed at once. The casts on null and
 * [] are needed, as those values alone would not tell what the field can hold later.
 */
export type CardsState = typeof initialState;

/** A reducer that sets the same fields each time. */
const set =
  (fields: Partial<CardsState>) =>
  (state: CardsState): CardsState => ({ ...state, ...fields });

/** The failure of an operation whose message begins with what was tried. */
const failedWhile = (doing: string, message: string) =>
  `Error encountered while ${doing}: \n${message}`;

/**
 * changeCard returns a whole state, so it is spread first and the outcome laid over it; the other
 * way round, the old flags would win. getCardsSuccess replaces the list entirely, so statuses set
 * here after an activation or a replacement last only until then, and a response without
 * cardReplacements empties that list. getCardsError keeps the cards already held. A replaced card
 * becomes lost for LOST and STOLEN alike, while a DAMAGED one keeps its status.
 */
export const cardsSlice = createFeature({
  name: StoreFeatureKey.cards,
  reducer: createReducer(
    initialState,

    on(CardsActions.getCards, set({ ...load.running, cardsRefreshing: false })),
    on(CardsActions.refreshCards, set({ ...load.idle, cardsRefreshing: true })),
    on(CardsActions.getCardsSuccess, (state, { payload }): CardsState => ({
      ...state,
      ...load.succeeded,
      cardsRefreshing: false,
      cards: payload.cards,
      cardReplacements: payload.cardReplacements ?? [],
    })),
    on(CardsActions.getCardsError, (state, { payload }): CardsState => ({
      ...state,
      ...load.failed(failedWhile('listing cards', payload)),
      cardsRefreshing: false,
    })),
    on(CardsActions.selectCard, (state, { payload: selectedCardId }): CardsState => ({
      ...state,
      selectedCardId,
    })),
    on(CardsActions.resetSelectedCard, set({ selectedCardId: null })),

    on(CardsActions.getCardDetails, set({ ...noDetails, ...reveal.running })),
    on(CardsActions.getCardDetailsSuccess, (state, { payload: cardDetails }): CardsState => ({
      ...state,
      ...reveal.succeeded,
      cardDetails,
    })),
    on(CardsActions.getCardDetailsError, (state, { payload }): CardsState => ({
      ...state,
      cardDetailsLoading: false,
      cardDetailsError: payload,
    })),
    on(CardsActions.getCardDetailsReset, set(noDetails)),

    on(CardsActions.validateCardNumber, set(numberCheck.running)),
    on(CardsActions.validateCardNumberSuccess, (state, { payload }): CardsState => ({
      ...state,
      ...numberCheck.succeeded,
      cardNumberValidationResult: payload,
    })),
    on(CardsActions.validateCardNumberError, (state, { payload }): CardsState => ({
      ...state,
      ...numberCheck.failed(failedWhile('validating card number', payload)),
    })),
    on(CardsActions.resetValidateCardNumber, set(numberCheck.idle)),
    on(CardsActions.activateCard, set(activation.running)),
    on(CardsActions.activateCardSuccess, (state, { cardId }): CardsState => ({
      ...changeCard(state, cardId, (card) => ({ ...card, cardStatus: CardStatus.normal })),
      ...activation.succeeded,
    })),
    on(CardsActions.activateCardError, (state, { payload }): CardsState => ({
      ...state,
      ...activation.failed(failedWhile('activating card', payload)),
    })),
    on(CardsActions.resetActivateCard, set(activation.idle)),

    on(CardsActions.validateCardPin, set(pinCheck.running)),
    on(CardsActions.validateCardPinSuccess, (state, { payload }): CardsState => ({
      ...state,
      ...pinCheck.succeeded,
      cardPinValidationResult: payload,
    })),
    on(CardsActions.validateCardPinError, (state, { payload }): CardsState => ({
      ...state,
      ...pinCheck.failed(failedWhile('validating date of birth', payload)),
    })),
    on(CardsActions.resetValidateCardPin, set(pinCheck.idle)),
    on(CardsActions.changeCardPin, set(pinChange.running)),
    on(CardsActions.changeCardPinSuccess, set(pinChange.succeeded)),
    on(CardsActions.changeCardPinError, (state, { payload }): CardsState => ({
      ...state,
      ...pinChange.failed(payload),
    })),
    on(CardsActions.changeCardPinErrorReset, set(pinChange.idle)),

    // It also ends a reveal that is on its way.
    on(CardsActions.toggleCardLock, set({ ...lockChange.running, cardDetailsLoading: false })),
    on(CardsActions.toggleCardLockSuccess, (state, { payload }): CardsState => ({
      ...changeCard(state, payload.cardId, (card) => withLock(card, payload.locked)),
      ...lockChange.succeeded,
      ...noDetails,
    })),
    on(CardsActions.toggleCardLockError, (state, { payload }): CardsState => ({
      ...state,
      ...lockChange.failed(payload),
    })),
    on(CardsActions.toggleCardLockReset, set(lockChange.idle)),
    on(CardsActions.replaceCard, set(replacement.running)),
    // Until the list is here again, it must not look usable.
    on(CardsActions.replaceCardSuccess, (state, { cardId, payload }): CardsState => ({
      ...changeCard(state, cardId, (card) =>
        payload.reason === CardReplacementReason.damaged
          ? card
          : { ...card, cardStatus: CardStatus.lost },
      ),
      ...replacement.succeeded,
      cardReplacements: [
        { prevCardId: cardId, status: CardReplacementStatus.QUEUED, ...payload },
        ...state.cardReplacements,
      ],
    })),
    on(CardsActions.replaceCardError, (state, { payload }): CardsState => ({
      ...state,
      ...replacement.failed(payload),
    })),

    on(CardsActions.getControlCardUsageSuccess, (state, { data }): CardsState =>
      changeCard(state, data.cardId, (card) =>
        withControls(card, data.cardControlsResponse.controls ?? []),
      ),
    ),
    on(CardsActions.setControlCardUsageSuccess, (state, { data }): CardsState =>
      changeCard(state, data.cardId, (card) =>
        withControls(card, data.cardControlsRequest.controls),
      ),
    ),

    on(CardsActions.checkCardInAppleWalletComplete, (state, { payload }): CardsState =>
      changeCard(state, payload.cardId, (card) => ({
        ...card,
        canBeAddedToAppleWallet: payload.canBeAddedToAppleWallet,
        canBeAddedToAppleWalletChecked: true,
      })),
    ),
    on(CardsActions.initiateAddApplePaymentPass, set({ applePaymentPassInitiated: true })),
    on(CardsActions.addApplePaymentPass, set(applePass.idle)),
    on(CardsActions.addApplePaymentPassSuccess, set(applePass.succeeded)),
    on(CardsActions.addApplePaymentPassError, (state, { payload }): CardsState => ({
      ...state,
      applePaymentPassError: payload,
      applePaymentPassInitiated: false,
    })),
    on(CardsActions.addApplePaymentPassReset, set(applePass.idle)),

    on(
      CardsActions.initCheckAllCardsInGoogleWallet,
      set({ checkAllCardsInGoogleWalletCompleted: false }),
    ),
    on(
      CardsActions.checkAllCardsInGoogleWalletComplete,
      set({ checkAllCardsInGoogleWalletCompleted: true }),
    ),
    on(CardsActions.checkCardInGoogleWalletComplete, (state, { payload }): CardsState =>
      changeCard(state, payload.cardId, (card) => ({
        ...card,
        canBeAddedToGoogleWallet: payload.canBeAddedToGoogleWallet,
        canBeAddedToGoogleWalletChecked: true,
        tokenReferenceId: payload.tokenReferenceId,
      })),
    ),
    on(CardsActions.initiateAddCardToGoogleWallet, set(googleStart.running)),
    on(CardsActions.initiateAddCardToGoogleWalletError, (state, { payload }): CardsState => ({
      ...state,
      ...googleStart.failed(payload),
    })),
    on(
      CardsActions.addCardToGoogleWallet,
      set({ ...googleAdd.idle, addCardToGoogleWalletInitiated: false }),
    ),
    on(CardsActions.addCardToGoogleWalletSuccess, (state, { cardId }): CardsState => ({
      ...changeCard(state, cardId, (card) => ({
        ...card,
        canBeAddedToGoogleWallet: false,
        canBeAddedToGoogleWalletChecked: true,
      })),
      ...googleAdd.succeeded,
      addCardToGoogleWalletInitiated: false,
    })),
    on(CardsActions.addCardToGoogleWalletError, (state, { payload }): CardsState => ({
      ...state,
      addCardToGoogleWalletError: payload,
      addCardToGoogleWalletInitiated: false,
    })),
    on(CardsActions.addCardToGoogleWalletReset, set({ ...googleAdd.idle, ...googleStart.idle })),

    on(CardsActions.resetCardsState, (): CardsState => initialState),
  ),
});

/**
 * Puts the result of change in place of the card with this id; the other cards keep their
 * identity. An unknown id alters no card but still creates a new array, so selectors on the list
 * run again. The callback must return a new card and not mutate the one it gets.
 */
function changeCard(state: CardsState, cardId: string, change: (card: Card) => Card): CardsState {
  return {
    ...state,
    cards: state.cards.map((card) => (card.cardId === cardId ? change(card) : card)),
  };
}

/** A locked card has every use blocked, an unlocked one none. */
function withLock(card: Card, locked: boolean): Card {
  // Only controls that the card already has are switched, and a card without any gets an empty
  // list. Locking turns ONLINE false and ATM true into true for both, and unlocking then gives
  // false for both, so the earlier choice is not restored.
  const cardControls = (card.cardControls ?? []).map(({ id }) => ({ id, enabled: locked }));
  return { ...card, locked, cardControls };
}

/** A list as long as the card's own one replaces it; a shorter one changes the controls that it names. */
function withControls(card: Card, controls: CardControl[]): Card {
  // Copies id and enabled alone, so that anything else in a response stays out of the state.
  const changed = controls.map(({ id, enabled }) => ({ id, enabled }));
  // Without a list of its own the card has nothing to merge into and is returned unchanged; an
  // empty list does not count as missing.
  if (!card.cardControls) {
    return card;
  }
  // With ONLINE and ATM held, a change that names only ATM has length 1 against 2, so ONLINE stays
  // and ATM takes the new value. Two controls replace the list outright, without their ids being
  // compared. When merging, a control that the card does not hold is ignored.
  return {
    ...card,
    cardControls:
      changed.length === card.cardControls.length
        ? changed
        : card.cardControls.map((held) => changed.find(({ id }) => id === held.id) ?? held),
  };
}
