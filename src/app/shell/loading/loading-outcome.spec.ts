/*
 * Drives loadingOutcome with fake time and checks which callback runs, and when. The requests
 * share two subjects and one log, `calls`; open() subscribes and runs each callback that comes
 * out. As subjects and log outlive a test, the hooks reset them and end the subscription.
 */
import { BehaviorSubject, Subject, Subscription, switchMap, throwError } from 'rxjs';
import type { LoadingRequest } from '../../core/routing/loading-manager.service';
import { endWith, loadingOutcome } from './loading-outcome';

const calls: string[] = [];
const loaded$ = new BehaviorSubject<unknown>(null);
const error$ = new BehaviorSubject<unknown>(null);
const request = {
  loaded$,
  error$,
  loadedAction: (value: unknown) => calls.push(`loaded ${value}`),
  errorAction: (error: unknown) => calls.push(`error ${error}`),
};

/**
 * Starts out empty, so that afterEach can unsubscribe even if a test failed before it subscribed.
 */
let watch = new Subscription();

function open(changed: LoadingRequest = {}): void {
  watch = loadingOutcome({ ...request, ...changed }).subscribe((run) => run());
}

beforeEach(() => {
  vi.useFakeTimers();
  // Emptied in place, because the callbacks in `request` write to this very array.
  calls.length = 0;
  // A BehaviorSubject replays its last value, which would otherwise come from the test before.
  loaded$.next(null);
  error$.next(null);
});
afterEach(() => {
  watch.unsubscribe();
  vi.useRealTimers();
});

it('leaves out what the streams hold on entry', () => {
  loaded$.next('before');
  error$.next('before');
  open();
  // Twice the error delay of a second, so the silence cannot be a callback that is merely still
  // waiting.
  vi.advanceTimersByTime(2000);
  expect(calls).toEqual([]);

  loaded$.next(false);
  loaded$.next('now');
  vi.advanceTimersByTime(1);
  expect(calls).toEqual(['loaded now']);
});

it('takes the last of the values that come together', () => {
  open();
  // Both values come in one synchronous run, before any timer can fire; the expected result is
  // that `false` counts and `true` is dropped.
  loaded$.next(true);
  loaded$.next(false);
  vi.advanceTimersByTime(2000);
  expect(calls).toEqual([]);
});

it('answers a failure after a second, and nothing that follows', () => {
  open();
  error$.next('no money');
  // The success arrives halfway through the second that the failure waits. At 1000 ms the failure
  // is expected, and the further 5000 ms show that the success gets no answer later.
  vi.advanceTimersByTime(500);
  loaded$.next(true);
  expect(calls).toEqual([]);
  vi.advanceTimersByTime(500);
  expect(calls).toEqual(['error no money']);
  vi.advanceTimersByTime(5000);
  expect(calls).toEqual(['error no money']);
});

it('answers a failure at once where nothing is animated', () => {
  open({ animated: false });
  error$.next('no money');
  vi.advanceTimersByTime(1);
  expect(calls).toEqual(['error no money']);
});

it.each([
  ['loaded true', () => Promise.resolve()],
  ['error refused', () => Promise.reject('refused')],
])('follows a promise: %s', async (call, promise) => {
  // The promise is made here and not in the table, so that a rejection has its handler at once.
  // The 1001 ms outlast the error delay.
  open({ loaded$: new Subject(), promise: promise() });
  await vi.advanceTimersByTimeAsync(1001);
  expect(calls).toEqual([call]);
});

/** What a browser does with an exception that nobody catches. */
const forgotten = () => window.dispatchEvent(new Event('unhandledrejection'));

it.each<[string, LoadingRequest]>([
  ['the work', { loadingAction: fail }],
  ['a stream', { loaded$: throwError(() => new Error()) }],
  ['the outcome', { loadedAction: fail, loadingAction: () => loaded$.next(true) }],
])('ends as a failure when %s throws', async (_, changed) => {
  const outcome$ = loadingOutcome({ ...request, ...changed });
  watch = outcome$
    .pipe(
      switchMap((run) =>
        endWith([
          () => {
            expect(run).toThrow();
            forgotten();
          },
          () => calls.push('error'),
          () => calls.push('default error'),
        ]),
      ),
    )
    .subscribe();
  // Expected order: nothing within the first second, then the first ending. That one dispatches
  // the rejection event itself, which brings on 'error'; 'default error' has to wait for the event
  // sent further down.
  await vi.advanceTimersByTimeAsync(1000);
  expect(calls).toEqual([]);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(calls).toEqual(['error']);
  forgotten();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(calls).toEqual(['error', 'default error']);
});

/**
 * The return type `never` fits wherever a callback is expected, whatever it should return.
 */
function fail(): never {
  throw new Error();
}
