import { catchError, map, type Observable, of, throwError, TimeoutError } from 'rxjs';
import { hasNoAnswer } from './http-error-helpers';

interface AskOptions {
  /**
   * For what can be done only once, such as closing an account: after a lost answer the next try is refused because
   * the first was carried out.
   */
  evenIfRefused?: boolean;
}

/**
 * For a call that changes something. Where no answer came, the bank may have done it all the same: what it
 * holds now shows whether it has. `resultIn` finds the outcome there. Without one, or if nobody answers the
 * question either, the call fails as it first did.
 *
 *     api.renamePlant(id, name).pipe(orAsk(api.getPlants(), (plants) => plants.find((plant) => plant.name === name)))
 */
export function orAsk<Held, Found>(
  held$: Observable<Held>,
  resultIn: (held: Held) => Found | undefined,
  { evenIfRefused = false }: AskOptions = {},
): <Reply>(call$: Observable<Reply>) => Observable<Reply | Found> {
  return (call$) =>
    call$.pipe(
      catchError((failed: unknown) =>
        evenIfRefused || hasNoAnswer(failed)
          ? held$.pipe(
              map(resultIn),
              catchError(() => of(undefined)),
              map((result) => {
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

/** Where somebody waits: a time limit is how long they are to, and after it nothing is sent again. */
export const isLostInTime = (failed: unknown): boolean =>
  hasNoAnswer(failed) && !(failed instanceof TimeoutError);

/** For a question, or a change that may be made twice: where no answer came, it is sent once more. */
export const onceMore = <T>(call$: Observable<T>, isLost = hasNoAnswer): Observable<T> =>
  call$.pipe(catchError((failed: unknown) => (isLost(failed) ? call$ : throwError(() => failed))));
