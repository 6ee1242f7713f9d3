/*
 * Re-exports part of the selectors that the cards slice generates and builds memoized ones on top,
 * joining the cards with the internal accounts of the accounts feature. A result is computed again
 * only when an input changes by reference. The selected card is held as an id alone and looked up
 * in the current list.
 */
import { createSelector } from '@ngrx/store';
import { accountsFeature } from '../accounts/accounts.slice';
import { cardHelper } from './card-helper';
import { CardStatus } from './cards';
import { cardsSlice } from './cards.slice';

export const {
  selectCards,
  selectCardReplacements,
  selectSelectedCardId,
  selectCardsLoading,
  selectCardsLoaded,
  selectCardsLoadError,
  selectCardsRefreshing,
  selectCardDetails,
  selectCardDetailsLoading,
  selectCardActivated,
  selectCardActivationError,
  selectCardPinValidating,
  selectCardStatusChanging,
  selectCardNumberValidationError,
  selectAddCardToGoogleWalletInitiated,
  selectApplePaymentPassInitiated,
} = cardsSlice;

const { selectInternalAccounts, selectInternalAccountsRefreshing } = accountsFeature;

/** A phone's wallet is being given a card. */
export const selectAddingCardToWallet = createSelector(
  cardsSlice.selectApplePaymentPassInitiated,
  cardsSlice.selectAddCardToGoogleWalletInitiated,
  (apple, google) => apple || google,
);

/**
 * Undefined while no id is selected or when the list has no such card.
 */
export const selectSelectedCard = createSelector(
  selectCards,
  selectSelectedCardId,
  (cards, selectedId) => cards.find(({ cardId }) => cardId === selectedId),
);

/**
 * The first account, in the order of the accounts, that the card names; without a selected card
 * none matches.
 */
export const selectSelectedCardAccount = createSelector(
  selectInternalAccounts,
  selectSelectedCard,
  (accounts, card) => accounts.find(({ id }) => card?.accountIds.includes(id)),
);

/** The cards that a phone's wallet can take, each with its account. */
export const selectAvailableCards = createSelector(
  selectInternalAccounts,
  selectCards,
  (accounts, cards) => [
    ...cardHelper.findCardsByStatus(CardStatus.normal, accounts, cards),
    ...cardHelper.findCardsByStatus(CardStatus.inactive, accounts, cards),
  ],
);

/**
 * Gives one unchecked card at a time: once checkCardInAppleWalletComplete has set the flag, the
 * next card follows, and at the end undefined.
 */
export const selectCardToCheckInAppleWallet = createSelector(selectAvailableCards, (cards) =>
  cards.find((card) => card.panReferenceId && !card.canBeAddedToAppleWalletChecked),
);

export const selectCardsPageRefreshing = createSelector(
  selectCardsRefreshing,
  selectInternalAccountsRefreshing,
  (cards, accounts) => cards || accounts,
);
