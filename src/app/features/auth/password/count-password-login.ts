import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { UiActions } from '../../../core/store/ui.slice';

/** Counts the log-ins by password, after which the home page offers a passkey. Call it as a page is made. */
export function countPasswordLogin(): () => void {
  const store = inject(Store);
  const storage = store.selectSignal(clientStorageSelectors.selectClientStorage);
  return () => {
    const payload = (storage().passwordLogInCounter ?? 0) + 1;
    store.dispatch(UiActions.passwordLogInCounter({ payload }));
  };
}
