/*
 * Opens the full-screen animation as a modal and passes the modal's result to a callback once it
 * has closed. Customers who want less motion get the callback at once, and no modal.
 */
import { inject, Service } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import type { FullScreenAnimationComponent } from './full-screen-animation.component';

/**
 * Derived from the component's input through a type-only import, which keeps the two in step
 * without loading the component early.
 */
type Animation = Exclude<ReturnType<FullScreenAnimationComponent['animation']>, null | undefined>;

/** Plays an animation once over the whole screen; a tap ends it. */
@Service()
export class FullScreenAnimationService {
  private readonly modalService = inject(ModalService);

  async show(animation: Animation, onDismiss: (result: object) => void = () => undefined) {
    // It would be over before it stands, and then stay.
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) {
      onDismiss({});
      return;
    }
    const { FullScreenAnimationComponent } = await import('./full-screen-animation.component');
    await this.modalService.show<object>({
      modalComponent: FullScreenAnimationComponent,
      data: { animation, dissmisable: true },
      options: {
        animated: false,
        backdropDismiss: true,
        handle: true,
        showBackdrop: false,
        cssClass: 'zt-full-screen-animation-modal',
      },
      // A modal closed without a result still gives the callback an object.
      didDismiss: (result) => onDismiss(result ?? {}),
    });
  }
}
