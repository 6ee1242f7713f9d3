import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { switchMap } from 'rxjs';
import { ApiClient } from '../api/api-client';
import { toCallError } from '../errors/http-error-helpers';
import { HealthActions } from './health-check.slice';

@Service()
export class HealthCheckEffects {
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ApiClient);

  readonly getHealth$ = createEffect(() =>
    this.actions$.pipe(
      ofType(HealthActions.getHealth),
      switchMap(() =>
        this.api.get('health', {}, { mayBeEmpty: true }).pipe(
          mapResponse({
            next: () => HealthActions.getHealthSuccess(),
            error: (error) => HealthActions.getHealthError({ payload: toCallError(error) }),
          }),
        ),
      ),
    ),
  );
}
