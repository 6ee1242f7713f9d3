import { inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  catchError,
  concatMap,
  from,
  mergeMap,
  type Observable,
  of,
  type OperatorFunction,
} from 'rxjs';
import { toCallError } from '../../core/errors/http-error-helpers';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { ClientStorageService } from '../../core/storage/client-storage.service';

/**
 * An effect that keeps the ids of dismissed tiles on the device. One write comes after the other, so that
 * each adds to the list that the last one left. A tile whose id can't be written goes all the same.
 */
export function dismissalEffect(
  key: 'dismissedAnnouncementTiles' | 'dismissedToDoTiles',
  toIds: OperatorFunction<Action, string>,
  dismissed: (id: string) => Action,
): Observable<Action> {
  const actions$ = inject(Actions);
  const storage = inject(ClientStorageService);
  const stored = inject(Store).selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey(key),
  );
  const remember = (id: string): Observable<Action> => {
    const ids = stored() ?? [];
    return ids.includes(id)
      ? of(dismissed(id))
      : from(storage.setItems({ [key]: [...ids, id] })).pipe(
          mergeMap((payload) => [
            ClientStorageActions.setClientStorageItemsSuccess({ payload }),
            dismissed(id),
          ]),
          catchError((error: unknown) => [
            ClientStorageActions.setClientStorageItemsError({ payload: toCallError(error) }),
            dismissed(id),
          ]),
        );
  };
  return createEffect(() => actions$.pipe(toIds, concatMap(remember)));
}
