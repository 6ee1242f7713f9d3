import type { DialogService } from '../../../core/overlays/dialog.service';

/** For what the bank has switched off, or this version does not have. */
export async function showFeatureUnavailable(dialogService: DialogService): Promise<void> {
  const { DialogFeatureUnavailableComponent } =
    await import('./dialog-feature-unavailable.component');
  await dialogService.show({ dialogComponent: DialogFeatureUnavailableComponent });
}
