import { EnvironmentProviders, inject, makeEnvironmentProviders } from '@angular/core';
import { Actions, createEffect, ofType, provideEffects } from '@ngrx/effects';
import { mergeMap } from 'rxjs';
import { AuthActions } from '../../core/store/auth.actions';
import { provideTopics, resets } from './logged-in-topics';

const resetStoreData = createEffect(
  (actions$ = inject(Actions)) =>
    actions$.pipe(
      ofType(AuthActions.logout),
      mergeMap(() => resets),
    ),
  { functional: true },
);

/**
 * The slices and effects of the logged-in area: a topic that many pages read is listed in
 * `logged-in-topics.ts`, one that a single area reads is provided by that area's routes. The log-in pages lie
 * under /home too, so nothing here may count on a session when it is registered.
 */
export function provideLoggedInState(): EnvironmentProviders {
  return makeEnvironmentProviders([...provideTopics(), provideEffects({ resetStoreData })]);
}
