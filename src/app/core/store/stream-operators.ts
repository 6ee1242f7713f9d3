import {
  defer,
  filter,
  finalize,
  map,
  MonoTypeOperatorFunction,
  Observable,
  OperatorFunction,
  repeat,
  retry,
  switchMap,
  take,
  throwError,
  timer,
} from 'rxjs';
import { httpErrorHelpers } from '../errors/http-error-helpers';

interface PollError extends Error {
  maxAttemptsReached: true;
}

/**
 * Sends a request again until its reply fulfils the predicate; only that reply is emitted. The reply
 * to the last repeat is not looked at: it fails the stream with `maxAttemptsReached`.
 */
export function pollUntil<T>(
  predicate: (value: T) => boolean = Boolean,
  attempts = 3,
  delay = 1000,
): MonoTypeOperatorFunction<T> {
  return (source$) =>
    source$.pipe(
      repeat({ count: attempts + 1, delay }),
      map((value, index) => {
        if (attempts > 0 && index === attempts) {
          const error = new Error('Max Attempts Reached') as PollError;
          error.maxAttemptsReached = true;
          throw error;
        }
        return value;
      }),
      filter((value) => predicate(value)),
      take(1),
    );
}

/** Tries at most `maximum` times, with longer and longer pauses. Excluded error codes fail at once. */
export function retryWithBackoff<T>(
  maximum = 3,
  delay = 1000,
  excludedErrorCodes: string[] = [],
): MonoTypeOperatorFunction<T> {
  return retry({
    delay: (error, failures) => {
      const final =
        failures >= maximum ||
        excludedErrorCodes.includes(httpErrorHelpers.getErrorCode(error)) ||
        (error as Partial<PollError> | null)?.maxAttemptsReached;
      return final ? throwError(() => error) : timer(failures * delay);
    },
  });
}

/** Like `switchMap`, but the same request again, while its answer is on its way, changes nothing. */
export function switchMapOnce<Request, Result>(
  carryOut: (request: Request) => Observable<Result>,
): OperatorFunction<Request, Result> {
  return (requests$) =>
    defer(() => {
      let running: string | null = null;
      return requests$.pipe(
        filter((request) => JSON.stringify(request) !== running),
        switchMap((request) => {
          running = JSON.stringify(request);
          return carryOut(request).pipe(finalize(() => (running = null)));
        }),
      );
    });
}
