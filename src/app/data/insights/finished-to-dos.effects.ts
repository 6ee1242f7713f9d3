import { inject, Service } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { type ActionMatch, matchesAction } from '../../core/store/action-match';
import { mergeMap } from 'rxjs';
import { CardsActions } from '../cards/cards.actions';
import { PayIdActions } from '../pay-id/pay-id.slice';
import { InsightsActions } from './insights.actions';

interface Finished extends ActionMatch {
  todo: string;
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
          .filter((entry) => matchesAction(entry, action))
          .map(({ todo: payload }) => InsightsActions.removeTodo({ payload })),
      ),
    ),
  );
}
