import {
  catchError,
  debounceTime,
  defer,
  delayWhen,
  EMPTY,
  exhaustMap,
  filter,
  from,
  fromEvent,
  ignoreElements,
  map,
  merge,
  Observable,
  of,
  startWith,
  take,
  timer,
  zip,
} from 'rxjs';
import type { LoadingRequest } from '../../core/routing/loading-manager.service';

type Ending = () => void;

/** Milliseconds that a page has to go on by itself although something has thrown. */
const patience = 2000;

/**
 * How a loading request ends: begins its work and gives its callback, once, when `loaded$` or `error$` reports.
 * What the streams hold on entry is left out. Where one of them fails itself, the callback throws.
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
): Observable<Ending> {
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
    defer(() => {
      request.loadingAction?.();
      return EMPTY;
    }),
  ).pipe(
    take(1),
    delayWhen(({ wait }) => timer(wait)),
    map(({ run }) => run),
    catchError((error: unknown) =>
      of(() => {
        throw error;
      }),
    ),
  );
}

/**
 * Runs the first ending, and the next one each time that something throws, at once or after an await: nobody waits
 * for what a callback does, and the loading page would stay. Unsubscribe when the page is left.
 */
export function endWith(endings: Ending[]): Observable<void> {
  const mistakes$ = fromEvent(window, 'unhandledrejection').pipe(
    exhaustMap(() => timer(patience)),
    startWith(0),
  );
  // As a promise's, an exception reaches the window, and the global handler too.
  return zip(endings, mistakes$).pipe(map(([end]) => void Promise.resolve().then(end)));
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
