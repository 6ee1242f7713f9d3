import { catchError, map, type Observable, throwError } from 'rxjs';
import { hasNoAnswer } from './http-error-helpers';

/**
 * For a call that changes something. Where no answer came, the bank may have done it all the same: what it
 * holds now shows whether it has. `resultIn` finds the outcome there; without one the call has failed.
 */
export function orAsk<Held, Found>(
  held$: Observable<Held>,
  resultIn: (held: Held) => Found | undefined,
): <Reply>(call$: Observable<Reply>) => Observable<Reply | Found> {
  return (call$) =>
    call$.pipe(
      catchError((failed: unknown) =>
        hasNoAnswer(failed)
          ? held$.pipe(
              map((held) => {
                const result = resultIn(held);
                if (!result) {
                  throw failed;
                }
                return result;
              }),
            )
          : throwError(() => failed),
      ),
    );
}
