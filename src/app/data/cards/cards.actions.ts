/*
 * Names what can happen to cards in the store, from loading and revealing to PINs, locks,
 * replacements and the phones' wallets. Most requests have a success and an error beside them: a
 * screen dispatches the request, an effect does the work and answers with one of the two. Several
 * answers repeat the card's id or the whole request, so that whoever handles them needn't remember
 * what was asked. The reset actions clear away an earlier outcome.
 */
import { createAction, createActionGroup, emptyProps, props } from '@ngrx/store';
import type { TokensState } from '../../core/store/tokens.slice';
import type { PushTokenizeRequest } from '../../device/google-wallet-provisioning';
import type {
  AvailableCard,
  CardControlsRequest,
  CardDetails,
  CardProvisioningStatus,
  CardReplacementRequest,
  CardsReply,
} from './card';
import type { CardNumberCheck, CardPin, CardPinCheck } from './cards-api.service';
import type { GoogleWalletCard } from './google-wallet';

/** What the phone needs to ask the bank for a card by itself. */
export interface ApplePaymentPassPayload extends AvailableCard {
  /**
   * This and the two other nullable fields may be unknown when the payload is put together, so
   * whoever passes them to the phone has to deal with null.
   */
  deviceUuid: string | null;
  hardwareId: string | null;
  /**
   * Just the two tokens that are needed, not the whole token state.
   */
  tokens: Pick<TokensState, 'accessToken' | 'sessionToken'>;
  userId: string | null;
}

/**
 * These four are left uncalled, and each event calls the one it needs. What the text means depends
 * on the event: a card's id in GetCardDetails, four digits in ValidateCardNumber, a message in the
 * errors.
 */
const text = props<{ payload: string }>;
const card = props<{ cardId: string }>;
/**
 * Shared by request and success, so the success still tells which card was replaced and why.
 */
const replacement = props<{ cardId: string; payload: CardReplacementRequest }>;
/**
 * Shared in the same way: the success holds the settings that were saved, which the bank's reply
 * isn't asked for.
 */
const controls = props<{ data: { cardId: string; cardControlsRequest: CardControlsRequest } }>;

/**
 * The group derives the names of its creators from the events, so GetCards is called as getCards
 * and has the type "[Cards] GetCards". The last action is made separately, because its property
 * name and its type text differ in more than the first letter.
 */
export const CardsActions = {
  ...createActionGroup({
    source: 'Cards',
    events: {
      GetCards: emptyProps(),
      GetCardsSuccess: props<{ payload: CardsReply }>(),
      GetCardsError: text(),
      /** Cards and own accounts, while the last ones stay on the screen. */
      RefreshCards: emptyProps(),
      SelectCard: text(),
      ResetSelectedCard: emptyProps(),

      GetCardDetails: text(),
      GetCardDetailsSuccess: props<{ payload: CardDetails }>(),
      GetCardDetailsError: props<{ payload: string | null }>(),
      GetCardDetailsReset: emptyProps(),

      /** The last four digits of the selected card. */
      ValidateCardNumber: text(),
      ValidateCardNumberSuccess: props<{ payload: CardNumberCheck }>(),
      ValidateCardNumberError: text(),
      ResetValidateCardNumber: emptyProps(),
      /** With its new PIN. */
      ActivateCard: props<{ cardId: string; payload: string }>(),
      ActivateCardSuccess: card(),
      ActivateCardError: text(),
      ResetActivateCard: emptyProps(),

      ValidateCardPin: props<{ payload: { pin: string } }>(),
      ValidateCardPinSuccess: props<{ payload: CardPinCheck | null }>(),
      ValidateCardPinError: text(),
      ResetValidateCardPin: emptyProps(),
      ChangeCardPin: props<{ payload: CardPin }>(),
      ChangeCardPinSuccess: emptyProps(),
      ChangeCardPinError: text(),
      ChangeCardPinErrorReset: emptyProps(),

      ToggleCardLock: props<{ payload: { cardId: string; request: { lock: boolean } } }>(),
      ToggleCardLockSuccess: props<{ payload: { cardId: string; locked: boolean } }>(),
      ToggleCardLockError: text(),
      ToggleCardLockReset: emptyProps(),
      ReplaceCard: replacement(),
      ReplaceCardSuccess: replacement(),
      ReplaceCardError: text(),

      GetControlCardUsage: card(),
      GetControlCardUsageSuccess: props<{
        /**
         * The reply doesn't name its card, so the id is added. The controls themselves may be
         * absent.
         */
        data: { cardId: string; cardControlsResponse: Partial<CardControlsRequest> };
      }>(),
      GetControlCardUsageError: props<{ error: string }>(),
      SetControlCardUsage: controls(),
      SetControlCardUsageSuccess: controls(),
      SetControlCardUsageError: props<{
        /**
         * Holds the refused request next to the message, so it is known which settings did not go
         * through.
         */
        data: { cardId: string; cardControlsRequest: CardControlsRequest; error: string };
      }>(),

      CheckCardInAppleWallet: props<{ payload: { cardId: string; panReferenceId: string } }>(),
      CheckCardInAppleWalletComplete: props<{
        /**
         * This check has no error action, so a failed one has to be expressed through this flag or
         * not at all.
         */
        payload: { cardId: string; canBeAddedToAppleWallet: boolean };
      }>(),
      InitiateAddApplePaymentPass: emptyProps(),
      AddApplePaymentPass: props<{ payload: ApplePaymentPassPayload }>(),
      AddApplePaymentPassSuccess: text(),
      AddApplePaymentPassError: text(),
      AddApplePaymentPassReset: emptyProps(),

      RefreshGoogleWallet: emptyProps(),
      CheckCardProvisioningTokens: props<{ payload: { cardId: string } }>(),
      CheckCardProvisioningTokensComplete: props<{
        payload: { cardId: string; cardProvisioningStatuses: CardProvisioningStatus[] };
      }>(),
      CheckCardProvisioningTokensError: card(),
      CheckCardInGoogleWallet: props<{ payload: { cardId: string; googleTokens: string[] } }>(),
      CheckCardInGoogleWalletComplete: props<{
        /**
         * The flag and the token's id arrive together, so the two can't describe different
         * moments.
         */
        payload: { cardId: string; canBeAddedToGoogleWallet: boolean; tokenReferenceId: string };
      }>(),
      CheckCardInGoogleWalletError: emptyProps(),
      InitCheckAllCardsInGoogleWallet: emptyProps(),
      CheckAllCardsInGoogleWalletComplete: emptyProps(),
      // Written as a function so that the argument can be left out. Null means that no particular
      // card was named.
      CreateGoogleWallet: (cardIdToProvision: string | null = null) => ({ cardIdToProvision }),
      // Takes the id over from the request, so the next step still knows which card was meant.
      CreateGoogleWalletSuccess: (cardIdToProvision: string | null = null) => ({
        cardIdToProvision,
      }),
      CreateGoogleWalletCancelled: emptyProps(),
      CreateGoogleWalletError: emptyProps(),
      StartGoogleWalletProvisioning: card(),
      StartGoogleWalletProvisioningInsufficientFunds: card(),
      InitiateAddCardToGoogleWallet: props<{ payload: GoogleWalletCard }>(),
      InitiateAddCardToGoogleWalletError: text(),
      AddCardToGoogleWallet: props<{ payload: PushTokenizeRequest }>(),
      AddCardToGoogleWalletSuccess: card(),
      AddCardToGoogleWalletError: text(),
      AddCardToGoogleWalletReset: emptyProps(),
    },
  }),
  resetCardsState: createAction('[Cards] ResetCardState'),
};
