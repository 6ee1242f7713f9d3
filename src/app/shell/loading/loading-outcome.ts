import { catchError, delay, delayWhen, from, map, Observable, of } from 'rxjs';
import type { LoadingRequest } from '../../core/routing/loading-manager.service';

type Ending = () => Promise<unknown> | undefined;

/** Gives the callback that leads on from a loading page. `ready$` holds back that of a success. */
export function loadingOutcome(
  {
    promise = new Promise(() => undefined),
    loadedAction,
    errorAction,
    delayLoading = 0,
    errorDelay = 1000, // so that the loading page does not just flash by
    animated = true,
  }: LoadingRequest,
  ready$: Observable<unknown> = of(true),
): Observable<Ending> {
  return from(promise).pipe(
    delayWhen(() => ready$),
    delay(delayLoading),
    map((loaded) => () => loadedAction?.(loaded)),
    catchError((error: unknown) =>
      of(() => errorAction?.(error)).pipe(delay(animated ? errorDelay : 0)),
    ),
  );
}
