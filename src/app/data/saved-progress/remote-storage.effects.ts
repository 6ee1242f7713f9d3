/*
 * Loads and saves a sign-up's progress through RemoteStorageService. What was loaded goes out in
 * AppActions.resumeState, while this feature's own slice learns only how the request went.
 */
import { inject, Service } from '@angular/core';
import { catchError, concatMap, of, switchMap, throwError } from 'rxjs';
import { AppActions } from '../../core/store/app.actions';
import { callEffect } from '../../core/store/call-effect';
import { RemoteStorageService } from './remote-storage.service';
import { RemoteStorageActions } from './remote-storage.slice';

@Service()
export class RemoteStorageEffects {
  private readonly remoteStorageService = inject(RemoteStorageService);

  readonly load$ = callEffect(
    RemoteStorageActions.loadRemoteStorage,
    switchMap,
    ({ payload }) =>
      this.remoteStorageService.get(payload).pipe(
        // Nothing was saved from this device yet.
        catchError((error: { status?: number }) =>
          error.status === 404 ? of(null) : throwError(() => error),
        ),
      ),
    {
      // Merges the parts into one flat object: { a: { x: 1 }, b: { x: 2, y: 3 } } becomes { x: 2,
      // y: 3 }. resumeState comes before the success action, so the state is handed over before
      // the load counts as done. Without a saved store only the success is sent.
      success: (saved) => [
        ...(saved?.store
          ? [AppActions.resumeState({ payload: Object.assign({}, ...Object.values(saved.store)) })]
          : []),
        RemoteStorageActions.loadRemoteStorageSuccess(),
      ],
      failure: ({ message }) => RemoteStorageActions.loadRemoteStorageError({ payload: message }),
    },
  );

  /** One after the other: the last document must be the last to arrive. */
  readonly save$ = callEffect(
    RemoteStorageActions.saveRemoteStorage,
    concatMap,
    ({ payload: { deviceUuid, data } }) => this.remoteStorageService.set(deviceUuid, data),
    {
      success: () => RemoteStorageActions.saveRemoteStorageSuccess(),
      failure: ({ message }) => RemoteStorageActions.saveRemoteStorageError({ payload: message }),
    },
  );
}
