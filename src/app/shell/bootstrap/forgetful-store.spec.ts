import { TestBed } from '@angular/core/testing';
import { createFeature, createReducer, createSelector, on, provideStore, Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { AuthActions } from '../../core/store/auth.actions';
import { ForgetfulStore } from './forgetful-store';

const payees = createFeature({
  name: 'payees',
  reducer: createReducer(
    { number: '55120934' },
    on(AuthActions.logout, (): { number: string } => ({ number: '' })),
  ),
});

it('has selectors that nobody reads any more forget the customer who logs out', async () => {
  const seen: string[] = [];
  const selectLast = (way: string) =>
    createSelector(payees.selectNumber, (number) => {
      seen.push(`${way} ${number}`);
      return number;
    });
  const selectObserved = selectLast('observed');
  const selectSignalled = selectLast('signalled');
  TestBed.configureTestingModule({
    providers: [
      provideStore({ payees: payees.reducer }),
      { provide: Store, useClass: ForgetfulStore },
    ],
  });
  const store = TestBed.inject(Store);
  const before = await firstValueFrom(store);
  const read = async () => [
    await firstValueFrom(store.select(selectObserved)),
    store.selectSignal(selectSignalled)(),
  ];
  expect(await read()).toEqual(['55120934', '55120934']);
  store.dispatch(AuthActions.logout());
  await new Promise((resolve) => setTimeout(resolve, 5));

  // Whoever still held the last state would not ask again.
  seen.length = 0;
  expect([selectObserved(before), selectSignalled(before)]).toEqual(['55120934', '55120934']);
  expect(seen).toEqual(['observed 55120934', 'signalled 55120934']);
});
