/*
 * Runs the wallet flows as chains of actions, where one effect dispatches what the next one
 * listens for. A Google check leads from the bank's tokens for a card to a lookup in the wallet,
 * and a closing action follows when the available cards are all checked. Adding a card leads from
 * the wallet's creation, if needed, through the funds check and the bank's encryption to the
 * wallet's own step, and ends in a reset. The effects share the list of available cards and
 * isStillHere, which is set before the bank is asked and read once it has answered.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  catchError,
  concatMap,
  defer,
  exhaustMap,
  filter,
  forkJoin,
  from,
  map,
  mergeMap,
  of,
  switchMap,
  tap,
} from 'rxjs';
import { CmsContentVersion, CmsDataService } from '../../core/content/cms-data.service';
import { DialogService } from '../../core/overlays/dialog.service';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { MoEngageEventName, MoEngageService } from '../../device/mo-engage.service';
import { TrackingContentId, TrackingEventName } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { AppleWalletService } from './apple-wallet.service';
import { CardsActions } from './cards.actions';
import { CardsApiService } from './cards-api.service';
import { selectAvailableCards } from './cards.selectors';
import { googleWallet } from './google-wallet';
import { GoogleWalletProvisioningService } from './google-wallet-provisioning.service';
import { MbCardsService } from './mb-cards.service';
import {
  applePayReadyDialog,
  appleWalletErrorText,
  googlePayErrorDialog,
  googlePayInsufficientFundsDialog,
  googlePayInsufficientFundsDialogV1,
  googlePayReadyDialog,
  googleWalletErrorText,
} from './wallet-texts';

/**
 * Puts cards into the phone's wallet, and finds out which ones are there. The home page's requests to do so
 * end by themselves: its effects listen to these actions.
 */
@Service()
export class WalletEffects {
  private readonly actions$ = inject(Actions);
  private readonly cardsApiService = inject(CardsApiService);
  private readonly mbCardsService = inject(MbCardsService);
  private readonly appleWalletService = inject(AppleWalletService);
  private readonly googleWalletProvisioningService = inject(GoogleWalletProvisioningService);
  private readonly dialogService = inject(DialogService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly trackingService = inject(TrackingService);
  private readonly moEngageService = inject(MoEngageService);
  private readonly cmsDataService = inject(CmsDataService);
  /**
   * A signal, so the effects read the cards as they stand at that moment and not as they were when
   * a flow began.
   */
  private readonly availableCards = inject(Store).selectSignal(selectAvailableCards);

  /** Since the bank was asked to put a card into the Google wallet, which covers the app. */
  private isStillHere = () => true;

  // Apple

  readonly checkCardInAppleWallet$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CardsActions.checkCardInAppleWallet),
      mergeMap(({ payload: { cardId, panReferenceId } }) =>
        this.appleWalletService.checkCardInAppleWallet(panReferenceId).pipe(
          map(() => true),
          catchError(() => of(false)),
          map((canBeAddedToAppleWallet) =>
            CardsActions.checkCardInAppleWalletComplete({
              payload: { cardId, canBeAddedToAppleWallet },
            }),
          ),
        ),
      ),
    ),
  );

  /**
   * What the wallet service emits is not used: the card id for the success action comes from the
   * request.
   */
  readonly addApplePaymentPass$ = callEffect(
    CardsActions.addApplePaymentPass,
    ignoreRepeats,
    ({ payload }) => this.appleWalletService.addPaymentPass(payload),
    {
      success: (_, { payload }) =>
        CardsActions.addApplePaymentPassSuccess({ payload: payload.cardId }),
      failure: () => CardsActions.addApplePaymentPassError({ payload: appleWalletErrorText }),
    },
  );

  /**
   * Shows the dialog and tracks first, then dispatches two actions in this order: the reset, which
   * ends the flow, and the reload of the cards.
   */
  readonly addApplePaymentPassSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CardsActions.addApplePaymentPassSuccess),
      tap(({ payload: cardId }) => {
        void this.dialogService.show(applePayReadyDialog);
        this.trackDigitalWallet(cardId, 'Apple wallet');
      }),
      mergeMap(() => [CardsActions.addApplePaymentPassReset(), CardsActions.refreshCards()]),
    ),
  );

  // Google: which cards are there

  readonly refreshGoogleWallet$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CardsActions.refreshGoogleWallet),
        switchMap(() => this.googleWalletProvisioningService.refreshAll()),
      ),
    { dispatch: false },
  );

  /**
   * refreshAll() can dispatch this for many cards in a row. mergeMap lets the requests run side by
   * side; switchMap would drop all but the last.
   */
  readonly checkCardProvisioning$ = callEffect(
    CardsActions.checkCardProvisioningTokens,
    mergeMap,
    ({ payload: { cardId } }) => this.mbCardsService.getCardProvisioningTokens(cardId),
    {
      success: (cardProvisioningStatuses, { payload: { cardId } }) =>
        CardsActions.checkCardProvisioningTokensComplete({
          payload: { cardId, cardProvisioningStatuses },
        }),
      // The card id goes along, so that the next effect can still close the check for this card.
      failure: (_, { payload: { cardId } }) =>
        CardsActions.checkCardProvisioningTokensError({ cardId }),
    },
  );

  /**
   * A failed request to the bank ends like a card without tokens: it counts as checked and can be
   * added. Otherwise one failure would keep the check of all cards from ending.
   */
  readonly checkCardProvisioningTokensError$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CardsActions.checkCardProvisioningTokensError),
      map(({ cardId }) => checked(cardId)),
    ),
  );

  readonly checkCardProvisioningTokensComplete$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CardsActions.checkCardProvisioningTokensComplete),
      map(({ payload: { cardId, cardProvisioningStatuses } }) => {
        const googleTokens = googleWallet.getTokens(cardProvisioningStatuses);
        // Without tokens the lookup must be skipped: forkJoin completes on an empty list without
        // emitting, and no result for the card would follow.
        return googleTokens.length
          ? CardsActions.checkCardInGoogleWallet({ payload: { cardId, googleTokens } })
          : checked(cardId);
      }),
    ),
  );

  /**
   * Looks up all tokens of the card at the same time. A single failing lookup fails the whole
   * check, as forkJoin passes on the first error.
   */
  readonly checkCardInGoogleWallet$ = callEffect(
    CardsActions.checkCardInGoogleWallet,
    mergeMap,
    ({ payload: { googleTokens } }) =>
      forkJoin(
        googleTokens.map((token) => this.googleWalletProvisioningService.checkCardInWallet(token)),
      ),
    {
      // The results keep the order of the tokens, so the position of the first true finds the
      // token: [false, true] picks the second. With no true, indexOf gives -1 and the token is
      // undefined, so checked() reports the card as one that can be added.
      success: (isInWallet, { payload: { cardId, googleTokens } }) =>
        checked(cardId, googleTokens[isInWallet.indexOf(true)]),
      failure: () => CardsActions.checkCardInGoogleWalletError(),
    },
  );

  /**
   * Looks at all cards after each result and lets only the one that completes the list through.
   * Reducers run before effects, so the list already contains the result that has just come in.
   */
  readonly checkAllCardsInGoogleWallet$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CardsActions.checkCardInGoogleWalletComplete),
      filter(() =>
        this.availableCards().every((card) => card.canBeAddedToGoogleWalletChecked === true),
      ),
      map(() => CardsActions.checkAllCardsInGoogleWalletComplete()),
    ),
  );

  // Google: adding one

  readonly createGoogleWallet$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CardsActions.createGoogleWallet),
      exhaustMap(({ cardIdToProvision: cardId }) =>
        !cardId || !this.hasFunds(cardId)
          ? of(
              CardsActions.startGoogleWalletProvisioningInsufficientFunds({ cardId: cardId ?? '' }),
            )
          : from(this.googleWalletProvisioningService.createWallet()).pipe(
              map((wallet) =>
                wallet
                  ? CardsActions.createGoogleWalletSuccess(cardId)
                  : CardsActions.createGoogleWalletCancelled(),
              ),
              catchError(() => of(CardsActions.createGoogleWalletError())),
            ),
      ),
    ),
  );

  /**
   * Takes up the request that had to wait for the wallet. The card id has travelled through the
   * actions; without one the flow stops here.
   */
  readonly createGoogleWalletSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CardsActions.createGoogleWalletSuccess),
      mergeMap(({ cardIdToProvision: cardId }) =>
        cardId ? [CardsActions.startGoogleWalletProvisioning({ cardId })] : [],
      ),
    ),
  );

  /**
   * The funds are checked here too, because a customer who already has a wallet starts at this
   * action. provisionCardToWallet() throws directly, and defer turns that into an error of the
   * inner stream; caught there, it leaves the effect alive for the next card.
   */
  readonly startGoogleWalletProvisioning$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CardsActions.startGoogleWalletProvisioning),
      concatMap(({ cardId }) =>
        this.hasFunds(cardId)
          ? defer(() =>
              of(this.googleWalletProvisioningService.provisionCardToWallet(cardId)),
            ).pipe(
              map((payload) => CardsActions.initiateAddCardToGoogleWallet({ payload })),
              catchError(() => of(notInitiated())),
            )
          : of(CardsActions.startGoogleWalletProvisioningInsufficientFunds({ cardId })),
      ),
    ),
  );

  readonly startGoogleWalletProvisioningInsufficientFunds$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CardsActions.startGoogleWalletProvisioningInsufficientFunds),
        tap(
          () =>
            void this.dialogService.show(
              this.cmsDataService.version === CmsContentVersion.version1
                ? googlePayInsufficientFundsDialogV1
                : googlePayInsufficientFundsDialog,
            ),
        ),
      ),
    { dispatch: false },
  );

  /**
   * Asks the bank to encrypt the card. The card itself stays in the action, as the success handler
   * needs it again to build the wallet's request.
   */
  readonly initiateAddCardToGoogleWallet$ = callEffect(
    CardsActions.initiateAddCardToGoogleWallet,
    ignoreRepeats,
    ({ payload }) => {
      // Must be noted before the request goes out, since the reply is judged against this moment.
      this.isStillHere = this.whereabouts.note();
      return this.cardsApiService.provisionGooglePay(
        googleWallet.buildProvisioningRequest(payload),
      );
    },
    {
      success: (reply, { payload: card }) => {
        // When the check says no, the flow ends quietly: neither the wallet nor an error dialog
        // comes up.
        if (!this.isStillHere()) {
          return CardsActions.addCardToGoogleWalletReset();
        }
        // Null when the reply has no cipher text; that is treated like a failed request.
        const payload = googleWallet.buildPushTokenizeRequest(card, reply);
        return payload ? CardsActions.addCardToGoogleWallet({ payload }) : notInitiated();
      },
      failure: () =>
        this.isStillHere() ? notInitiated() : CardsActions.addCardToGoogleWalletReset(),
    },
  );

  /**
   * Hands the encrypted card to the wallet. defer makes an observable of the promise, and the call
   * starts only on subscription.
   */
  readonly addCardToGoogleWallet$ = callEffect(
    CardsActions.addCardToGoogleWallet,
    ignoreRepeats,
    ({ payload }) => defer(() => this.googleWalletProvisioningService.provisionCard(payload)),
    {
      // Three outcomes: a cancelled answer resets without a dialog, null counts as a refusal and
      // leads to the error dialog, and any other answer is a success.
      success: (answer, { payload: { cardId } }) => {
        if (answer?.cancelled) {
          return CardsActions.addCardToGoogleWalletReset();
        }
        return answer ? CardsActions.addCardToGoogleWalletSuccess({ cardId }) : notAdded();
      },
      failure: () => notAdded(),
    },
  );

  /**
   * As with Apple, the dialog and tracking come before the reset and the reload of the cards.
   */
  readonly addCardToGoogleWalletSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CardsActions.addCardToGoogleWalletSuccess),
      tap(({ cardId }) => {
        void this.dialogService.show(googlePayReadyDialog);
        this.trackDigitalWallet(cardId, 'Google wallet');
      }),
      mergeMap(() => [CardsActions.addCardToGoogleWalletReset(), CardsActions.refreshCards()]),
    ),
  );

  /**
   * Both stages, the bank's and the wallet's, end in the same dialog. The reset afterwards clears
   * the error from the state, so that the customer can try again.
   */
  readonly addCardToGoogleWalletError$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        CardsActions.initiateAddCardToGoogleWalletError,
        CardsActions.addCardToGoogleWalletError,
      ),
      tap(() => void this.dialogService.show(googlePayErrorDialog)),
      map(() => CardsActions.addCardToGoogleWalletReset()),
    ),
  );

  /** Not the $2 that the dialog names: an account in the black will do. */
  private hasFunds(cardId: string): boolean {
    const card = this.availableCards().find((available) => available.cardId === cardId);
    // A card that isn't in the list has no funds, whereas one without a known balance counts as
    // zero and passes. So 0 is enough and -0.01 is not.
    return card !== undefined && (card.balance ?? 0) >= 0;
  }

  /**
   * Neither call is awaited, so tracking can't hold up the flow. If the card is no longer in the
   * list, the event still goes out, without number and account type.
   */
  private trackDigitalWallet(cardId: string, wallet: 'Apple wallet' | 'Google wallet'): void {
    void this.trackingService.trackEvent(TrackingEventName.DigitalWallet, {
      contentId: TrackingContentId.Onboarding,
    });
    const card = this.availableCards().find((available) => available.cardId === cardId);
    void this.moEngageService.trackEvent(MoEngageEventName.ADDED_TO_WALLET, {
      account_number_lst4: card?.cardNumber,
      account_type: card?.accountType,
      wallet_type: wallet,
    });
  }
}

/** A card with a token is in the wallet, and can't be added again. */
const checked = (cardId: string, tokenReferenceId = '') =>
  CardsActions.checkCardInGoogleWalletComplete({
    payload: { cardId, canBeAddedToGoogleWallet: !tokenReferenceId, tokenReferenceId },
  });

/**
 * For a failure before the wallet was asked: the ids were incomplete, or the bank sent no
 * encrypted card.
 */
const notInitiated = () =>
  CardsActions.initiateAddCardToGoogleWalletError({
    payload: googleWalletErrorText.CardCannotBeAdded,
  });

/**
 * For a failure in the wallet's own step. The text is the same, but the separate action tells the
 * state which stage failed.
 */
const notAdded = () =>
  CardsActions.addCardToGoogleWalletError({ payload: googleWalletErrorText.CardCannotBeAdded });
