/*
 * Ties an Ionic loading overlay to the life of the element that carries the directive: made and
 * shown on init, dismissed on destroy.
 */
import { DestroyRef, Directive, inject, input, OnInit } from '@angular/core';
import { LoadingController } from '@ionic/angular/loading-controller';

/** Blocks the screen with a spinner and a message for as long as its element exists. */
@Directive({ selector: '[zt-loading-indicator]' })
export class LoadingIndicatorDirective implements OnInit {
  private readonly loadingController = inject(LoadingController);
  private readonly destroyRef = inject(DestroyRef);

  readonly loadingText = input('Loading');

  /**
   * Reads the text once, so a later change does not reach the overlay.
   */
  async ngOnInit(): Promise<void> {
    const indicator = await this.loadingController.create({
      cssClass: 'zt-loading-indicator-wrapper',
      message: this.loadingText(),
    });
    await indicator.present();
    // The element can be gone before the two awaits end; the overlay is then dismissed at once, as
    // no later destroy would do it.
    if (this.destroyRef.destroyed) {
      void indicator.dismiss();
    } else {
      this.destroyRef.onDestroy(() => void indicator.dismiss());
    }
  }
}
