/*
 * Turns requests to read, write or delete stored entries into calls of ClientStorageService, and
 * their outcome into a success or error action. The errors are mapped inside the inner stream, so
 * one failed call does not end the effect and later requests are still served.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { from, mergeMap, switchMap } from 'rxjs';
import { toCallError } from '../errors/http-error-helpers';
import { ClientStorageActions } from './client-storage.actions';
import { ClientStorageService } from './client-storage.service';

/** The service puts the writes in order, so that none waits here. */
@Service()
export class ClientStorageEffects {
  private readonly actions$ = inject(Actions);
  private readonly clientStorageService = inject(ClientStorageService);

  /**
   * A newer read replaces an earlier one: switchMap drops the answer of the earlier call, though
   * its promise still runs to the end.
   */
  readonly getItems$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClientStorageActions.getClientStorage),
      switchMap(() =>
        from(this.clientStorageService.getItems()).pipe(
          mapResponse({
            next: (payload) => ClientStorageActions.getClientStorageSuccess({ payload }),
            error: (error) =>
              ClientStorageActions.getClientStorageError({ payload: toCallError(error) }),
          }),
        ),
      ),
    ),
  );

  /**
   * With mergeMap each write gets its own answer. Under switchMap a second write would swallow the
   * success action of the first, although its entries had reached the device.
   */
  readonly setItems$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClientStorageActions.setClientStorageItems),
      mergeMap(({ payload }) =>
        from(this.clientStorageService.setItems(payload)).pipe(
          mapResponse({
            next: (items) => ClientStorageActions.setClientStorageItemsSuccess({ payload: items }),
            // Entries ahead of the failing one may already be stored, since the service writes
            // them one by one.
            error: (error) =>
              ClientStorageActions.setClientStorageItemsError({ payload: toCallError(error) }),
          }),
        ),
      ),
    ),
  );

  readonly deleteItems$ = createEffect(() =>
    this.actions$.pipe(
      ofType(ClientStorageActions.deleteClientStorageItems),
      mergeMap(({ payload }) =>
        from(this.clientStorageService.deleteItems(payload)).pipe(
          mapResponse({
            next: () => ClientStorageActions.deleteClientStorageItemsSuccess({ payload }),
            error: (error) =>
              ClientStorageActions.deleteClientStorageItemsError({ payload: toCallError(error) }),
          }),
        ),
      ),
    ),
  );
}
