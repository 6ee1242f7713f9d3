/*
 * Lets the tax details page open while the store holds no tax file number. Otherwise it refuses
 * the navigation, goes to the root page and explains why in a dialog.
 */
import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { selectIsTfnSupplied } from '../../../data/tax-file-number/profile.slice';

/** Nobody has to tell the bank their number twice. */
export const provideTaxDetailsGuard: CanActivateFn = async () => {
  const routingService = inject(RoutingService);
  const dialogService = inject(DialogService);
  if (!inject(Store).selectSignal(selectIsTfnSupplied)()) {
    return true;
  }
  // The guard does not wait for this chain: it refuses at once, and the dialog follows when the
  // root page is reached.
  void routingService.navigateToRoot().then(() =>
    dialogService.show({
      title: "You're all set",
      message: 'We already have your tax file number.',
    }),
  );
  return false;
};
