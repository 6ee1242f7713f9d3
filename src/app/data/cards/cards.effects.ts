/*
 * Carries out the card actions: each effect waits for an action, calls the bank through
 * MbCardsService and answers with a success or an error. A change that fails isn't taken at its
 * word where the outcome can be read back: orAsk fetches the list or the controls and looks
 * whether the change is there after all. The operator handed to callEffect decides about
 * overlapping requests: reads use switchMap, so a newer one replaces the older, while PIN and lock
 * changes queue up. After many changes and failures the list is loaded again, and each loaded list
 * in turn sets off the check of the Google wallet.
 */
import { DOCUMENT, inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  concatMap,
  forkJoin,
  fromEvent,
  map,
  mergeMap,
  of,
  startWith,
  switchMap,
  take,
  takeUntil,
  tap,
  timer,
} from 'rxjs';
import {
  CardOrderNotConfirmedMessage,
  PinNotConfirmedMessage,
} from '../../core/errors/default-texts';
import { hasNoAnswer } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { AccountService } from '../accounts/account.service';
import { AccountsType } from '../accounts/accounts';
import { AccountsActions } from '../accounts/accounts.actions';
import { accountChanges } from '../accounts/accounts.effects';
import type { Card, CardReplacement } from './card';
import { CardStatusHelper } from './card-status-helper';
import { CardReplacementReason, CardReplacementStatus } from './cards';
import { CardsActions } from './cards.actions';
import { selectCardReplacements, selectCards, selectSelectedCardId } from './cards.selectors';
import { MbCardsService } from './mb-cards.service';

/** Milliseconds for which a card's number and code are shown. */
const revealTime = 120_000;

/** After these a list that is still on its way may be old. */
const cardChanges = [
  CardsActions.activateCardSuccess,
  CardsActions.toggleCardLockSuccess,
  CardsActions.setControlCardUsageSuccess,
  CardsActions.replaceCardSuccess,
];

@Service()
export class CardsEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly document = inject(DOCUMENT);
  private readonly accountService = inject(AccountService);
  private readonly mbCardsService = inject(MbCardsService);
  private readonly trackingService = inject(TrackingService);

  /**
   * Signals, so that an effect can read the state at the moment its action arrives, without a
   * subscription of its own.
   */
  private readonly selectedCardId = this.store.selectSignal(selectSelectedCardId);
  private readonly cards = this.store.selectSignal(selectCards);
  private readonly replacements = this.store.selectSignal(selectCardReplacements);

  readonly getCards$ = callEffect(
    CardsActions.getCards,
    switchMap,
    () => this.mbCardsService.getCards(),
    {
      success: (payload) => CardsActions.getCardsSuccess({ payload }),
      failure: ({ message }) => CardsActions.getCardsError({ payload: message }),
      outdatedBy: cardChanges,
    },
  );

  /** A card comes and goes with its account. */
  readonly followAccounts$ = createEffect(() =>
    this.actions$.pipe(
      ofType(AccountsActions.createAccountSuccess, AccountsActions.closeAccountSuccess),
      map(() => CardsActions.getCards()),
    ),
  );

  /**
   * What was found out about the wallet goes with each load, so it has to be looked up again. The
   * list that refreshCards brings passes through here, too.
   */
  readonly getCardsSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CardsActions.getCardsSuccess),
      map(() => CardsActions.refreshGoogleWallet()),
    ),
  );

  /**
   * Accounts and cards are taken over together or not at all: forkJoin gives nothing until both
   * have come, and fails as soon as one does. The screen thus never pairs new balances from this
   * request with its old cards.
   */
  readonly refreshCards$ = callEffect(
    CardsActions.refreshCards,
    switchMap,
    () =>
      forkJoin({
        accounts: this.accountService.getAccounts({ refresh: false, type: AccountsType.internal }),
        cards: this.mbCardsService.getCards(),
      }),
    {
      success: ({ accounts, cards }) => [
        AccountsActions.getInternalAccountsSuccess({ payload: accounts.internalAccounts }),
        CardsActions.getCardsSuccess({ payload: cards }),
      ],
      // Stands for a failure of the accounts as well, since both were asked for in one go.
      failure: ({ message }) => CardsActions.getCardsError({ payload: message }),
      // A payment has the balances asked for again.
      outdatedBy: [...cardChanges, ...accountChanges, AccountsActions.getInternalAccounts],
    },
  );

  /**
   * The key has to come first, as the details are requested with it. Hiding the details or
   * toggling the lock ends a request that is under way, so that a late reply doesn't bring the
   * number back to the screen.
   */
  readonly getCardDetails$ = callEffect(
    CardsActions.getCardDetails,
    switchMap,
    ({ payload: cardId }) =>
      this.mbCardsService
        .getCardPublicKey()
        .pipe(switchMap((key) => this.mbCardsService.fetchCardDetails(cardId, key))),
    {
      success: (payload) => CardsActions.getCardDetailsSuccess({ payload }),
      failure: ({ message }) => CardsActions.getCardDetailsError({ payload: message }),
      reload: () => CardsActions.getCards(),
      endedBy: [CardsActions.toggleCardLock, CardsActions.getCardDetailsReset],
    },
  );

  /** By the clock: phones halt timers in the background. */
  readonly hideCardDetails$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CardsActions.getCardDetailsSuccess),
      switchMap(() => {
        // Fixed once, when the details arrive, so that going to the background and back doesn't
        // extend the time.
        const until = Date.now() + revealTime;
        // Each change of visibility sets the timer anew for what is left. With details shown at
        // 12:00:00, a return at 12:01:30 leaves 30 seconds; a return at 12:03:00 gives a negative
        // rest, which is raised to 0, and the details go at once. A new request or an earlier
        // reset stops the waiting, so it can't hide details that are revealed later.
        return fromEvent(this.document, 'visibilitychange').pipe(
          startWith(null),
          switchMap(() => timer(Math.max(0, until - Date.now()))),
          take(1),
          takeUntil(
            this.actions$.pipe(
              ofType(CardsActions.getCardDetails, CardsActions.getCardDetailsReset),
            ),
          ),
          map(() => CardsActions.getCardDetailsReset()),
        );
      }),
    ),
  );

  /**
   * The action brings only the digits. The card is the one selected when the request is built, so
   * the selection has to be made before.
   */
  readonly validateCardNumber$ = callEffect(
    CardsActions.validateCardNumber,
    switchMap,
    ({ payload: cardLastFourDigits }) =>
      this.mbCardsService.validateCardNumber({
        cardId: this.selectedCardId() ?? '',
        cardLastFourDigits,
      }),
    {
      // A number that doesn't match may arrive here as well: the result says "valid" or why not,
      // and has to be read.
      success: (payload) => CardsActions.validateCardNumberSuccess({ payload }),
      failure: ({ message }) => CardsActions.validateCardNumberError({ payload: message }),
    },
  );

  /**
   * Must end with the card active and with the PIN that was just chosen, whoever activated it. If
   * the bank answers, the PIN went along and nothing is left to do. If the call fails but the list
   * shows the card as active, it is unknown which PIN it has, so the PIN is set once more. If the
   * card isn't active either, the failure is reported.
   */
  readonly activateCard$ = callEffect(
    CardsActions.activateCard,
    concatMap,
    ({ cardId, payload: pin }) => {
      // Used twice, on the stored cards before the call and on the freshly loaded ones after a
      // failure.
      const isActive = (cards: readonly Card[]) =>
        cards.some(
          (card) => card.cardId === cardId && CardStatusHelper.isCardActive(card.cardStatus),
        );
      // An earlier try or another phone may have made it active, with another PIN.
      const changePin$ = this.mbCardsService.changePin({ cardId, pin });
      if (isActive(this.cards())) {
        return changePin$;
      }
      return this.mbCardsService.activateCard({ cardId, pin }).pipe(
        map(() => 'answered' as const),
        orAsk(this.mbCardsService.getCards(), ({ cards }) => isActive(cards)),
        switchMap((found) => (found === 'answered' ? of(null) : changePin$)),
      );
    },
    {
      success: (_, { cardId }) => CardsActions.activateCardSuccess({ cardId }),
      // The list is loaded again because the card may be active even though setting the PIN
      // failed.
      failure: ({ message }) => [
        CardsActions.activateCardError({ payload: message }),
        CardsActions.getCards(),
      ],
    },
  );

  readonly validateCardPin$ = callEffect(
    CardsActions.validateCardPin,
    switchMap,
    ({ payload }) => this.mbCardsService.validatePin(payload),
    {
      // The payload can be null, when the bank accepts the PIN without saying more.
      success: (payload) => CardsActions.validateCardPinSuccess({ payload }),
      // A refusal is the answer: the PIN is the customer's date of birth.
      failure: ({ message }, _, failed) =>
        hasNoAnswer(failed)
          ? CardsActions.validateCardPinError({ payload: message })
          : CardsActions.validateCardPinSuccess({ payload: { isDob: true } }),
    },
  );

  /**
   * Has no check by orAsk, as the list of cards doesn't tell a PIN. Without an answer the outcome
   * stays open, and the message says so instead of reporting a refusal.
   */
  readonly changeCardPin$ = callEffect(
    CardsActions.changeCardPin,
    concatMap,
    ({ payload }) => this.mbCardsService.changePin(payload),
    {
      success: () => CardsActions.changeCardPinSuccess(),
      failure: ({ message }, _, failed) =>
        CardsActions.changeCardPinError({
          payload: hasNoAnswer(failed) ? PinNotConfirmedMessage : message,
        }),
      reload: () => CardsActions.getCards(),
    },
  );

  /**
   * The requests queue up, so locking and then unlocking quickly reaches the bank in that order.
   * In the check a missing locked flag counts as unlocked: after a request with lock false, a card
   * without the flag confirms it, provided that the card is active.
   */
  readonly toggleCardLock$ = callEffect(
    CardsActions.toggleCardLock,
    concatMap,
    ({ payload: { cardId, request } }) =>
      this.mbCardsService.toggleCardLock(cardId, request).pipe(
        orAsk(
          this.mbCardsService.getCards(),
          ({ cards }) =>
            cards.some(
              (card) =>
                card.cardId === cardId &&
                !!card.locked === request.lock &&
                CardStatusHelper.isCardActive(card.cardStatus), // one that was cancelled is unlocked, too
            ),
          { evenIfRefused: true }, // an earlier try or another phone may have done it
        ),
      ),
    {
      // Takes the state from the request, as the reply isn't typed and the fallback gives a list
      // instead.
      success: (_, { payload: { cardId, request } }) =>
        CardsActions.toggleCardLockSuccess({ payload: { cardId, locked: request.lock } }),
      failure: ({ message }) => [
        CardsActions.toggleCardLockError({ payload: message }),
        CardsActions.getCards(),
      ],
    },
  );

  readonly replaceCard$ = callEffect(
    CardsActions.replaceCard,
    ignoreRepeats,
    ({ cardId, payload }) => {
      // Splits the orders into two kinds, damaged and the rest, so an order for a lost card and
      // one for a stolen card are counted together.
      const isDamaged = payload.reason === CardReplacementReason.damaged;
      // A damaged card is used on: its order says nothing about one that was to cancel the card.
      const countOrders = (replacements: readonly CardReplacement[] = []) =>
        replacements.filter(
          ({ prevCardId, reason, status }) =>
            prevCardId === cardId &&
            status !== CardReplacementStatus.FAILED &&
            (reason === CardReplacementReason.damaged) === isDamaged,
        ).length;
      // Counted before the request goes out, to compare with afterwards. With one such order in
      // the store and two in the list fetched after a failure, 2 > 1 shows that the order was
      // placed. If it is still one, the failure stands. Failed orders aren't counted, and a reply
      // without any orders counts as 0.
      const orders = countOrders(this.replacements());
      return this.mbCardsService.replaceCard(cardId, payload).pipe(
        orAsk(
          this.mbCardsService.getCards(),
          ({ cardReplacements }) => countOrders(cardReplacements) > orders,
          { evenIfRefused: true }, // another device may have ordered it
        ),
      );
    },
    {
      // The order matters: replaceCardSuccess is among the cardChanges and makes a list that is on
      // its way outdated. The new list must be asked for after that, or it would be dropped as
      // well.
      success: (_, { cardId, payload }) => [
        CardsActions.replaceCardSuccess({ cardId, payload }),
        CardsActions.getCards(),
      ],
      // Without an answer the card may still have been ordered, so the message doesn't claim that
      // it failed, and the list is loaded to show what the bank has.
      failure: ({ message }, _, failed) => [
        CardsActions.replaceCardError({
          payload: hasNoAnswer(failed) ? CardOrderNotConfirmedMessage : message,
        }),
        CardsActions.getCards(),
      ],
    },
  );

  /**
   * Controls that were read before a change was saved could put the old settings back on the
   * screen, so the card changes make a pending reply outdated.
   */
  readonly getControlCardUsage$ = callEffect(
    CardsActions.getControlCardUsage,
    switchMap,
    ({ cardId }) => this.mbCardsService.getCardControls(cardId),
    {
      success: (cardControlsResponse, { cardId }) =>
        CardsActions.getControlCardUsageSuccess({ data: { cardControlsResponse, cardId } }),
      failure: ({ message }) => CardsActions.getControlCardUsageError({ error: message }),
      outdatedBy: cardChanges,
    },
  );

  /**
   * Changes run side by side, so a quick second switch neither waits for the first nor cancels it.
   * After a failure the controls are read back, and each wanted one must be there with the same
   * value: if two were sent and just one is found as wanted, the change counts as failed. Controls
   * that weren't part of the request don't matter, and a reply without controls confirms none.
   */
  readonly setControlCardUsage$ = callEffect(
    CardsActions.setControlCardUsage,
    mergeMap,
    ({ data: { cardId, cardControlsRequest } }) =>
      this.mbCardsService
        .setCardControls(cardId, cardControlsRequest)
        .pipe(
          orAsk(this.mbCardsService.getCardControls(cardId), ({ controls }) =>
            cardControlsRequest.controls.every((wanted) =>
              controls?.some(({ id, enabled }) => id === wanted.id && enabled === wanted.enabled),
            ),
          ),
        ),
    {
      success: (_, { data }) => CardsActions.setControlCardUsageSuccess({ data }),
      // Gives the request back with the message, so that the right card and settings can be told
      // apart while several changes are under way.
      failure: ({ message }, { data }) =>
        CardsActions.setControlCardUsageError({ data: { ...data, error: message } }),
    },
  );

  /**
   * Reports each saved control by its id. ON means that this kind of use is now blocked. It must
   * not dispatch: the stream passes on the very action it listens to, which would set it off again
   * without end.
   */
  readonly setControlCardUsageSuccess$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(CardsActions.setControlCardUsageSuccess),
        tap(({ data }) =>
          data.cardControlsRequest.controls.forEach(({ id, enabled }) =>
            this.trackingService.trackButton(id, `Card control toggled ${enabled ? 'ON' : 'OFF'}`),
          ),
        ),
      ),
    { dispatch: false },
  );
}
