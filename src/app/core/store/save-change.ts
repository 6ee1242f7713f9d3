import { map, Observable, of, switchMap } from 'rxjs';
import { orAsk } from '../errors/or-ask';
import { isSameJson } from '../helpers/with-changes';

interface Change<T> {
  change: (held: T) => T;
  save: (changed: T) => Observable<unknown>;
  /** In all that the app changes, if the bank may write the same in another way. */
  isSame?: (held: T, changed: T) => boolean;
}

/**
 * For a record that the bank replaces whole. The copy on the phone may be old: so the change is made to what the bank
 * holds now, and what another device has changed stays. After a lost answer the bank is asked whether it has the
 * change. Gives the record as the bank then has it.
 *
 *     saveChange(api.getPlant(id), {
 *       change: (held) => ({ ...held, name }),
 *       save: (plant) => api.updatePlant(plant),
 *     });
 */
export function saveChange<T>(
  held$: Observable<T>,
  { change, save, isSame = isSameJson }: Change<T>,
): Observable<T> {
  return held$.pipe(
    switchMap((held) => {
      const changed = change(held);
      return isSame(held, changed)
        ? of(held)
        : save(changed).pipe(
            map(() => changed),
            orAsk(held$, (now) => (isSame(now, changed) ? changed : undefined)),
          );
    }),
  );
}
