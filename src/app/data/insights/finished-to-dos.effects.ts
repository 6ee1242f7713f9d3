/*
 * Takes a to-do off the home page once the customer has done what it asks, or can't do it on this
 * phone. `finish$` looks each action up in a table, while `finishGooglePay$` judges all cards
 * together and also records an achievement. Both end in `InsightsActions.removeTodo`.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, map, mergeMap, tap } from 'rxjs';
import { type ActionMatch, matchesAction } from '../../core/store/action-match';
import { AchievementActionService } from '../achievements/achievement-action.service';
import { AchievementCategoryIds, ToDoTileId } from '../achievements/achievements';
import { CardsActions } from '../cards/cards.actions';
import { selectAvailableCards } from '../cards/cards.selectors';
import { PayIdActions } from '../pay-id/pay-id.slice';
import { InsightsActions } from './insights.actions';

interface Finished extends ActionMatch {
  /**
   * The id of the to-do, spelled as in `builtInToDoRecords`.
   */
  todo: string;
}

/** What ends the app's own to-dos, wherever in the app it happens. */
const finished: Finished[] = [
  { by: PayIdActions.createPayIdSuccess, todo: 'PayID' },
  { by: CardsActions.addApplePaymentPassSuccess, todo: 'AppleWallet' },
  {
    by: CardsActions.checkCardInAppleWalletComplete,
    todo: 'AppleWallet',
    // A card that can still be added keeps the to-do; `canBeAddedToAppleWallet: false` removes it.
    when: ({ canBeAddedToAppleWallet }: { canBeAddedToAppleWallet: boolean }) =>
      !canBeAddedToAppleWallet,
  },
  { by: CardsActions.addCardToGoogleWalletSuccess, todo: 'GooglePay' },
  // The phone's wallet is of no use.
  { by: CardsActions.checkCardInGoogleWalletError, todo: 'GooglePay' },
  { by: CardsActions.createGoogleWalletError, todo: 'GooglePay' },
];

@Service()
export class FinishedToDosEffects {
  private readonly achievementActionService = inject(AchievementActionService);
  /**
   * Read when the check of all cards completes, so it gives the cards of that moment. An empty
   * list has to be ruled out there, because `every` is true of it and would complete the
   * achievement for a customer without cards.
   */
  private readonly cards = inject(Store).selectSignal(selectAvailableCards);

  /**
   * Each matching entry gives one removal, and an action without a match gives none. The removals
   * pass through the same stream, but the table has no entry for them, so they start no loop.
   */
  readonly finish$ = createEffect(() =>
    inject(Actions).pipe(
      mergeMap((action) =>
        finished
          .filter((entry) => matchesAction(entry, action))
          .map(({ todo: payload }) => InsightsActions.removeTodo({ payload })),
      ),
    ),
  );

  /** All cards are in the wallet; the customer may have put them there outside the app. */
  readonly finishGooglePay$ = createEffect(() =>
    inject(Actions).pipe(
      ofType(CardsActions.checkAllCardsInGoogleWalletComplete),
      map(() => this.cards()),
      filter((cards) => cards.length > 0 && cards.every((card) => !card.canBeAddedToGoogleWallet)),
      tap(() =>
        this.achievementActionService.completeAchievement(
          ToDoTileId.setUpDigitalWallet,
          AchievementCategoryIds.essentials,
        ),
      ),
      map(() => InsightsActions.removeTodo({ payload: 'GooglePay' })),
    ),
  );
}
