import { DOCUMENT, inject, Injector, runInInjectionContext, Service } from '@angular/core';
import type { ModalController } from '@ionic/angular/modal-controller';
import type { PopoverController } from '@ionic/angular/popover-controller';

/** Ionic's overlays. They weigh as much as several features, so they load with the first one shown. */
@Service()
export class OverlayControllers {
  private readonly injector = inject(Injector);
  private modalController?: Promise<ModalController>;
  private popoverController?: Promise<PopoverController>;

  constructor() {
    // When two overlays close at the same time, Ionic leaves the page hidden from screen readers.
    const document = inject(DOCUMENT);
    const release = () => {
      if (!document.querySelector(':is(ion-modal, ion-popover):not(.overlay-hidden)')) {
        document.querySelector('ion-router-outlet')?.removeAttribute('aria-hidden');
        document.body.classList.remove('backdrop-no-scroll');
      }
    };
    for (const closed of ['ionModalDidDismiss', 'ionPopoverDidDismiss']) {
      document.addEventListener(closed, () => setTimeout(release));
    }
  }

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
