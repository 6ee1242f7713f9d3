import { inject, Injector, runInInjectionContext, Service } from '@angular/core';
import type { ModalController } from '@ionic/angular/modal-controller';
import type { PopoverController } from '@ionic/angular/popover-controller';

/** Ionic's overlays. They weigh as much as several features, so they load with the first one shown. */
@Service()
export class OverlayControllers {
  private readonly injector = inject(Injector);
  private modalController?: Promise<ModalController>;
  private popoverController?: Promise<PopoverController>;

  modals(): Promise<ModalController> {
    return (this.modalController ??= import('@ionic/angular/modal-controller').then((m) =>
      runInInjectionContext(this.injector, () => new m.ModalController()),
    ));
  }

  popovers(): Promise<PopoverController> {
    return (this.popoverController ??= import('@ionic/angular/popover-controller').then((m) =>
      runInInjectionContext(this.injector, () => new m.PopoverController()),
    ));
  }
}
