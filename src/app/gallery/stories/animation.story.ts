/*
 * Draws the spinner variants and a grid of animations, plus a button that plays one over the whole
 * screen. The grid is built from the values of LottieAnimationFile, so a new entry there appears
 * without a change here. The full-screen one takes a separate path, through ModalService.
 */
import { Component, inject } from '@angular/core';
import { ModalService } from '../../core/overlays/modal.service';
import { AnimationComponent } from '../../design-system/foundation/animation/animation.component';
import { FullScreenAnimationComponent } from '../../design-system/foundation/animation/full-screen-animation.component';
import { LoadingSpinnerComponent } from '../../design-system/foundation/animation/loading-spinner.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { LottieAnimationFile } from '../../design-system/foundation/assets/lottie-animation-file';

/** The spinners, and every animation of the app under its name; a tap plays one again. */
@Component({
  selector: 'story-animation',
  imports: [AnimationComponent, ButtonComponent, LoadingSpinnerComponent],
  template: `
    <zt-button class="whole-row" isSecondary (buttonClick)="celebrate()">
      Over the whole screen
    </zt-button>
    <zt-loading-spinner caption="Loading" />
    <zt-loading-spinner small loadingColor="grey" />
    <zt-loading-spinner extraSmall loadingColor="orange" />
    @for (file of files; track file) {
      <zt-animation clickAnimationToReplay [file]="file" [caption]="file" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(100px, 1fr));
      gap: var(--zt-space-4);
      align-items: end;
      overflow-wrap: anywhere;
    }
    .whole-row {
      grid-column: 1 / -1;
    }
  `,
})
export class AnimationStory {
  private readonly modalService = inject(ModalService);
  /**
   * Each value serves as the file, the caption and the tracking key of its tile, so the values
   * should be distinct.
   */
  protected readonly files = Object.values(LottieAnimationFile);

  protected celebrate(): void {
    // The animation component is created by the modal service rather than in this template, so its
    // input travels in data. It names one file for light and one for dark.
    void this.modalService.show({
      modalComponent: FullScreenAnimationComponent,
      data: { animation: { light: 'purple-rain-light', dark: 'purple-rain-dark' } },
      options: { cssClass: 'zt-full-screen-animation-modal' },
    });
  }
}
