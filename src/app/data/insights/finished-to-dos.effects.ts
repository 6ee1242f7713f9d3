import { inject, Service } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import type { Action, ActionCreator } from '@ngrx/store';
import { mergeMap } from 'rxjs';
import { CardsActions } from '../cards/cards.actions';
import { PayIdActions } from '../pay-id/pay-id.slice';
import { InsightsActions } from './insights.actions';

interface Finished {
  by: ActionCreator;
  todo: string;
  /** Whether this very action counts; without it, each does. */
  when?: (payload: never) => boolean;
}

/** What ends the app's own to-dos, wherever in the app it happens. */
const finished: Finished[] = [
  { by: PayIdActions.createPayIdSuccess, todo: 'PayID' },
  { by: CardsActions.addApplePaymentPass, todo: 'AppleWallet' },
  {
    by: CardsActions.checkCardInAppleWalletComplete,
    todo: 'AppleWallet',
    when: ({ canBeAddedToAppleWallet }: { canBeAddedToAppleWallet: boolean }) =>
      !canBeAddedToAppleWallet,
  },
  { by: CardsActions.addCardToGoogleWalletSuccess, todo: 'GooglePay' },
];

@Service()
export class FinishedToDosEffects {
  readonly finish$ = createEffect(() =>
    inject(Actions).pipe(
      mergeMap((action) =>
        finished
          .filter(({ by, when }) => by.type === action.type && (!when || when(payloadOf(action))))
          .map(({ todo: payload }) => InsightsActions.removeTodo({ payload })),
      ),
    ),
  );
}

const payloadOf = (action: Action) => (action as unknown as { payload: never }).payload;
