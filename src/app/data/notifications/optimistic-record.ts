import { computed, inject, type Signal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import {
  catchError,
  concatMap,
  defer,
  EMPTY,
  filter,
  finalize,
  merge,
  Observable,
  Subject,
  switchMap,
  take,
  takeUntil,
  tap,
  timer,
} from 'rxjs';
import { AppActions } from '../../core/store/app.actions';
import { AuthActions } from '../../core/store/auth.actions';

export interface OptimisticRecord<Choices> {
  /** As the customer sees them. */
  current: Signal<Choices>;
  /** The bank has this record. */
  confirm: (record: Choices) => void;
  /** Shows at once. Changes of one second, or until the page is left, are saved together, one save after the other. */
  change: (changes: Partial<Choices>) => void;
}

/** Milliseconds without a change before a save. */
const quietTime = 1000;

/**
 * Choices of the customer's that show at once and are saved behind, as switches want it. `save` gives the
 * record that the bank then has. Where it fails, the choices that it carried go back; later ones stay.
 * A log-out empties the record.
 */
export function optimisticRecord<Choices extends object>(
  initial: Choices,
  save: (record: Choices, changes: Partial<Choices>) => Observable<Choices>,
): OptimisticRecord<Choices> {
  const confirmed = signal(initial);
  const sending = signal<Partial<Choices>>({});
  const waiting = signal<Partial<Choices>>({});
  const changed = new Subject<void>();
  const reset$ = inject(Actions).pipe(
    ofType(AppActions.resetState, AppActions.fullResetState, AuthActions.logout),
  );

  /** Whoever leaves the page may log out next. */
  const isLeft$ = inject(Router).events.pipe(filter((event) => event instanceof NavigationStart));

  const sendWaiting = defer(() => {
    const changes = waiting();
    if (Object.keys(changes).length === 0) {
      return EMPTY;
    }
    sending.set(changes);
    waiting.set({});
    return save({ ...confirmed(), ...changes }, changes).pipe(
      tap((record) => confirmed.set(record)),
      catchError(() => EMPTY),
      takeUntil(reset$),
      finalize(() => sending.set({})),
    );
  });
  changed
    .pipe(
      switchMap(() => merge(timer(quietTime), isLeft$).pipe(take(1), takeUntil(reset$))),
      concatMap(() => sendWaiting),
      takeUntilDestroyed(),
    )
    .subscribe();
  reset$.pipe(takeUntilDestroyed()).subscribe(() => {
    confirmed.set(initial);
    waiting.set({});
  });

  return {
    current: computed(() => ({ ...confirmed(), ...sending(), ...waiting() })),
    confirm: (record) => confirmed.set(record),
    change: (changes) => {
      waiting.update((earlier) => ({ ...earlier, ...changes }));
      changed.next();
    },
  };
}
