import { DOCUMENT, inject, Service } from '@angular/core';
import {
  fromEvent,
  map,
  merge,
  startWith,
  Subject,
  Subscription,
  switchMap,
  take,
  throttleTime,
  timer,
} from 'rxjs';

const limit = 300_000;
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

  stop(): void {
    this.watching?.unsubscribe();
  }
}
