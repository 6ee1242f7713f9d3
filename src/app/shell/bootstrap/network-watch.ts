import { inject, Injector } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { concatMap, debounceTime, distinctUntilChanged, filter, switchMap, timer } from 'rxjs';
import { DialogService } from '../../core/overlays/dialog.service';
import { GENERIC_DIALOG } from '../../core/overlays/overlay-components';
import { HealthActions, healthCheckSlice } from '../../core/store/health-check.slice';
import { NetworkService } from '../../device/network.service';

/** Says so when the phone loses its network; the message goes when the network is back. */
export async function watchNetwork(): Promise<void> {
  const dialogService = inject(DialogService);
  const networkService = inject(NetworkService);
  const online$ = toObservable(networkService.online, { injector: inject(Injector) });
  // Once the network has gone, a browser could not load it any more.
  await inject(GENERIC_DIALOG)();
  let dialog: HTMLIonPopoverElement | undefined;

  online$
    .pipe(
      debounceTime(500), // phones change from one network to the next
      distinctUntilChanged(),
      concatMap(async (online) => {
        if (online) {
          await dialog?.dismiss();
          dialog = undefined;
          return;
        }
        dialog = await dialogService.create({
          type: 'error',
          title: 'You’re offline',
          message: 'Check your connection. You can go on as soon as it’s back.',
        });
        await dialog.present();
      }),
    )
    .subscribe();
  await networkService.watch();
}

/** Milliseconds until the bank is asked again whether it is there. */
const healthCheckPause = 5000;

/** Log-in and sign-up wait for the first health check that succeeds, so there has to be one. */
export function repeatHealthCheck(): void {
  const store = inject(Store);
  store
    .select(healthCheckSlice.selectHealthGetError)
    .pipe(
      filter(Boolean),
      switchMap(() => timer(healthCheckPause)),
    )
    .subscribe(() => store.dispatch(HealthActions.getHealth()));
}
