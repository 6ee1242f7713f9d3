/*
 * Sends three actions through a store built with combineSlices, the second of which makes one
 * slice throw. The other slice counts actions, and so shows that it still receives them all.
 */
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { createAction, props, provideState, provideStore, Store } from '@ngrx/store';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { combineSlices } from './combine-slices';

const loaded = createAction('[Payees] Loaded', props<{ names: string[] }>());

it('goes on after a slice has failed, and says where, but nothing of the customer’s', async () => {
  const reportError = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideStore({}, { reducerFactory: combineSlices }),
      // As those of a lazy area, which join the others later.
      provideState('payees', (state = 0, { names }: Partial<ReturnType<typeof loaded>>) =>
        names ? names.map((name) => name.trim()).length : state,
      ),
      provideState('actions', (state = 0) => state + 1),
      { provide: ErrorHandler, useValue: { handleError: vi.fn() } },
      { provide: ClientLogErrorsService, useValue: { reportError } },
    ],
  });
  const store = TestBed.inject(Store);
  const state = store.selectSignal((slices) => slices as { payees: number; actions: number });
  store.dispatch(loaded({ names: ['Wren'] }));
  // The store also sends actions of its own, so the count so far serves as the baseline instead of
  // a fixed number.
  const { actions } = state();

  // The object has no trim(), so payees throws and stays at 1, while actions goes up by one.
  store.dispatch(loaded({ names: ['Wren', { secret: 'Alex' } as never] }));
  expect(state()).toEqual({ payees: 1, actions: actions + 1 });
  store.dispatch(loaded({ names: ['Wren', 'Gym'] }));
  expect(state()).toEqual({ payees: 2, actions: actions + 2 });

  // The report waits in a microtask queued during the dispatch; this lets it run first.
  await Promise.resolve();
  expect(reportError).toHaveBeenCalledExactlyOnceWith({
    code: 'APP-128',
    message: 'payees: [Payees] Loaded',
  });
});
