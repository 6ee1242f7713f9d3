/*
 * Logs out while one selector points at a slice that does not exist, and checks that another is
 * still released.
 */
import { TestBed } from '@angular/core/testing';
import { createSelector, provideStore, Store } from '@ngrx/store';
import { AuthActions } from '../../core/store/auth.actions';
import { ForgetfulStore } from './forgetful-store';

it('forgets an applicant, too, for whom the topics of customers were never loaded', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideStore({ applicant: (state = 'Kim') => state }),
      { provide: Store, useClass: ForgetfulStore },
    ],
  });
  const store = TestBed.inject(Store);
  const selectName = createSelector(
    ({ applicant }: { applicant: string }) => applicant,
    (applicant) => applicant,
  );
  const release = vi.spyOn(selectName, 'release');
  // Creating the signal computes nothing. It throws only when the store reads it at the logout, as
  // cards is undefined.
  store.selectSignal((state) => (state as { cards: string[] }).cards.length);
  store.selectSignal(selectName);

  store.dispatch(AuthActions.logout());
  // The release comes after a timer, hence the wait.
  await vi.waitFor(() => expect(release).toHaveBeenCalled());
});
