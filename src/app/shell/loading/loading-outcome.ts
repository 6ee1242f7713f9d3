import {
  catchError,
  debounceTime,
  delayWhen,
  EMPTY,
  filter,
  from,
  ignoreElements,
  map,
  merge,
  Observable,
  of,
  take,
  timer,
} from 'rxjs';
import type { LoadingRequest } from '../../core/routing/loading-manager.service';

/**
 * How a loading request ends: gives its callback, once, when `loaded$` or `error$` reports.
 * Subscribe before the work begins: what the streams hold on entry is left out.
 */
export function loadingOutcome(
  {
    loadedAction,
    errorAction,
    delayLoading = 0,
    errorDelay = 1000, // so that the loading page does not just flash by
    animated = true,
    ...request
  }: LoadingRequest,
  isReady: (loaded$: Observable<unknown>) => Observable<unknown> = (loaded$) => loaded$,
): Observable<() => void> {
  const { loaded$, error$ } = request.promise ? streamsOf(request.promise) : request;
  return merge(
    isReady(changes(loaded$)).pipe(
      filter(Boolean),
      map((value) => ({ wait: delayLoading, run: () => loadedAction?.(value) })),
    ),
    changes(error$).pipe(
      filter(Boolean),
      map((error) => ({ wait: animated ? errorDelay : 0, run: () => errorAction?.(error) })),
    ),
  ).pipe(
    take(1),
    delayWhen(({ wait }) => timer(wait)),
    map(({ run }) => run),
  );
}

function streamsOf(promise: Promise<unknown>): Pick<LoadingRequest, 'loaded$' | 'error$'> {
  return {
    loaded$: from(promise).pipe(
      map((value) => value || true),
      catchError(() => EMPTY),
    ),
    error$: from(promise).pipe(
      ignoreElements(),
      catchError((error) => of(error || true)),
    ),
  };
}

/** What a stream gives after it was subscribed to; of values given together the last one counts. */
function changes(source$: Observable<unknown> = EMPTY): Observable<unknown> {
  return new Observable((subscriber) => {
    let entering = true;
    subscriber.add(
      source$
        .pipe(
          filter(() => !entering),
          debounceTime(0),
        )
        .subscribe(subscriber),
    );
    entering = false;
  });
}
