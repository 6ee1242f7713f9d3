import { Service } from '@angular/core';
import { BehaviorSubject, filter, Observable, take } from 'rxjs';

/** Closed while the session's tokens are being renewed: requests that carry them wait here. */
@Service()
export class TokenRefreshGate {
  private readonly opened$ = new BehaviorSubject(true);

  open(): void {
    this.opened$.next(true);
  }

  close(): void {
    this.opened$.next(false);
  }

  /** Emits once, as soon as the gate is open. */
  passed(): Observable<boolean> {
    return this.opened$.pipe(filter(Boolean), take(1));
  }
}
