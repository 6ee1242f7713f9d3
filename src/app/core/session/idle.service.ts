import { DOCUMENT, inject, Service } from '@angular/core';
import {
  filter,
  fromEvent,
  map,
  merge,
  Observable,
  startWith,
  Subject,
  Subscription,
  switchMap,
  take,
  throttleTime,
  timer,
} from 'rxjs';

const limit = 300_000;
/** Nobody can see whether the customer is still busy elsewhere, or has left the phone. */
const longestPause = 1_800_000;
const signsOfLife = ['touchstart', 'keydown', 'mousemove', 'resize'];

/** Watches for customers who have left the app alone for five minutes. */
@Service()
export class IdleService {
  private readonly document = inject(DOCUMENT);
  private readonly timedOut = new Subject<void>();
  private watching?: Subscription;

  /** Emits once for each `start`, unless `stop` comes first. */
  readonly timedOut$ = this.timedOut.asObservable();

  start(): void {
    this.stop();
    let lastSeen = Date.now();
    const active$ = merge(
      ...signsOfLife.map((name) =>
        fromEvent(this.document.defaultView!, name, { capture: true, passive: true }),
      ),
    ).pipe(
      throttleTime(500),
      map(() => {
        // Timers rest in the background: the touch that wakes the app may come before them.
        if (Date.now() - lastSeen < limit) {
          lastSeen = Date.now();
        }
      }),
    );
    this.watching = merge(active$, fromEvent(this.document, 'visibilitychange'))
      .pipe(
        startWith(undefined),
        switchMap(() => timer(Math.max(0, lastSeen + limit - Date.now()))),
        take(1),
      )
      .subscribe(() => this.timedOut.next());
  }

  /**
   * For what takes the customer's touches away from the app, such as the chat: the watch starts anew when it
   * has ended. Whoever was in the background for longer than the limit is not waited for.
   */
  pause(ended$: Observable<unknown>): void {
    this.stop();
    let hiddenSince = Infinity;
    const backTooLate$ = fromEvent(this.document, 'visibilitychange').pipe(
      map(() => {
        const away = Date.now() - hiddenSince;
        hiddenSince = this.document.hidden ? Date.now() : Infinity;
        return away >= limit;
      }),
      filter(Boolean),
    );
    this.watching = merge(
      merge(backTooLate$, timer(longestPause)).pipe(map(() => () => this.timedOut.next())),
      ended$.pipe(map(() => () => this.start())),
    )
      .pipe(take(1))
      .subscribe((goOn) => goOn());
  }

  stop(): void {
    this.watching?.unsubscribe();
  }
}
