import { Component } from '@angular/core';
import { AnimationComponent } from '../../design-system/foundation/animation/animation.component';
import { LoadingSpinnerComponent } from '../../design-system/foundation/animation/loading-spinner.component';
import { LottieAnimationFile } from '../../design-system/foundation/assets/lottie-animation-file';

/** The spinners, and every animation of the app under its name; a tap plays one again. */
@Component({
  selector: 'story-animation',
  imports: [AnimationComponent, LoadingSpinnerComponent],
  template: `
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
  `,
})
export class AnimationStory {
  protected readonly files = Object.values(LottieAnimationFile);
}
