/*
 * Tries the PIN component with the real store, slices and effects, while the services around them
 * are replaced. A row of the table gives the entries, which are typed by pressing the keys on
 * screen, and the expected end: a refusal with a matching text, or the PIN emitted once. The fake
 * check answers or throws according to the row, so its outcome reaches the component through the
 * actions.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore } from '@ngrx/store';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { map, timer } from 'rxjs';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountService } from '../../../data/accounts/account.service';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { CardsEffects } from '../../../data/cards/cards.effects';
import { cardsSlice } from '../../../data/cards/cards.slice';
import { MbCardsService } from '../../../data/cards/mb-cards.service';
import { SetPinComponent } from './set-pin.component';

// After the name come the status of a failed check, the first entry, the second entry and the
// expected refusal. An empty second entry means that the first is already refused. The row with
// '4321' has no status: the fake check would accept it, so its refusal must come from the rules in
// the app.
it.each<[string, number | null, string, string, string | RegExp | null]>([
  ['right twice', null, '2580', '2580', null],
  ['another one the second time', null, '2580', '2581', "Those PINs don't match"],
  ['the birth date', 422, '1704', '', /date of birth/],
  ['one that the bank could not check', 503, '2580', '', /gone wrong/],
  ['a row', null, '4321', '', /simple combinations/],
])('a PIN: %s', async (_, status, first, second, refusal) => {
  const show = vi.fn();
  const completed = vi.fn();
  await render(SetPinComponent, {
    inputs: { setPinLabel: 'Choose', confirmPinLabel: 'Confirm' },
    on: { completed },
    providers: [
      provideStore(),
      provideState(cardsSlice),
      provideState(accountsFeature),
      provideEffects(CardsEffects),
      { provide: AccountService, useValue: {} },
      { provide: TrackingService, useValue: {} },
      { provide: CriticalErrorService, useValue: { show } },
      {
        provide: MbCardsService,
        useValue: {
          // The delay makes the answer arrive later than the call, as a real one would.
          validatePin: () =>
            timer(1).pipe(
              map(() => {
                // Thrown inside `map`, it becomes an error of the observable, like that of a
                // failed HTTP call.
                if (status) {
                  throw new HttpErrorResponse({
                    status,
                    error: { stackError: { code: 'CARD-PIN' } },
                  });
                }
                return { isDob: false };
              }),
            ),
        },
      },
    ],
  });
  const type = async (pin: string) => {
    for (const digit of pin) {
      // Anchored only at the start, so a key whose name goes on after the digit is found too.
      await userEvent.click(screen.getByRole('button', { name: new RegExp(`^${digit}`) }));
    }
  };
  await type(first);
  if (second) {
    // The second keypad appears only after the check has passed. Without this wait the digits
    // would go to the first one.
    await screen.findAllByRole('heading', { name: 'Confirm' });
    await type(second);
  }
  if (refusal) {
    await vi.waitFor(() => expect(show).toHaveBeenCalled());
    // A string need only be part of the text, so "Those PINs don't match" fits the longer message.
    expect(show.mock.calls[0][0].error).toMatch(refusal);
    expect(completed).not.toHaveBeenCalled();
  } else {
    await vi.waitFor(() => expect(completed).toHaveBeenCalledExactlyOnceWith(first));
  }
});
