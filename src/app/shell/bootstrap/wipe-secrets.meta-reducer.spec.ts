/*
 * Keeps what the selectors returned at two moments and looks into those old results after the
 * secrets have been cleared. This works because the results are references to the records in the
 * store, and the wipe changes those very objects.
 */
import { TestBed } from '@angular/core/testing';
import { provideState, provideStore, Store } from '@ngrx/store';
import { coreReducers } from '../../core/store/core-state';
import { selectTokensState, TokensActions } from '../../core/store/tokens.slice';
import { CardsActions } from '../../data/cards/cards.actions';
import { cardsSlice } from '../../data/cards/cards.slice';
import { selectCardDetails } from '../../data/cards/cards.selectors';
import { wipeSecrets } from './wipe-secrets.meta-reducer';

it('leaves no secret in the records that a forgotten selector still holds', () => {
  TestBed.configureTestingModule({
    providers: [
      provideStore(coreReducers, {
        metaReducers: [wipeSecrets],
        runtimeChecks: { strictStateImmutability: false, strictActionImmutability: false }, // as in production
      }),
      provideState(cardsSlice),
    ],
  });
  const store = TestBed.inject(Store);
  // The array is new on each call, the records in it are not, so a later wipe shows in results
  // taken earlier.
  const held = () => [
    store.selectSignal(selectTokensState)(),
    store.selectSignal(selectCardDetails)(),
  ];
  const before = held();

  store.dispatch(TokensActions.setTokens({ payload: { accessToken: 'first secret' } }));
  store.dispatch(
    CardsActions.getCardDetailsSuccess({ payload: { cardNumber: 'secret' } as never }),
  );
  const first = held();
  store.dispatch(TokensActions.setTokens({ payload: { sessionToken: 'second secret' } }));
  const second = held();
  // Wiping the replaced token record must not reach its successor: both tokens and the card number
  // are still readable in the current state.
  expect(JSON.stringify(second)).toMatch(/first secret.*second secret.*"secret"/);

  store.dispatch(TokensActions.clearTokens());
  store.dispatch(CardsActions.getCardDetailsReset());
  // The tokens in `first` went with the second `setTokens`, those in `second` with the clearing;
  // the card record is the same object in both.
  expect(JSON.stringify([first, second])).not.toContain('secret');
  expect(held()).toEqual(before);
});
