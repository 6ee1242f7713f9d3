/*
 * Builds a function that opens the passkey information modal and loads its page on the first call.
 */
import { inject } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';

/** For the information buttons of the security pages. */
export function passkeyInfoOpener(): () => Promise<void> {
  // Injected up front, because the returned function runs outside an injection context.
  const modalService = inject(ModalService);
  return async () => {
    const { PasskeyAndBiometricsInfoPage } = await import('./passkey-and-biometrics-info.page');
    await modalService.show({ modalComponent: PasskeyAndBiometricsInfoPage });
  };
}
