/*
 * Frames a looping animation in a chosen colour and size and hands the remaining inputs on to it.
 * Its own logic is a single effect that turns the end of loading into an event; the animation
 * keeps turning until the owner removes the spinner.
 */
import {
  booleanAttribute,
  Component,
  effect,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import type { LoadingColor } from '../../../core/model/widgets';
import type { LottieAnimationFile } from '../assets/lottie-animation-file';
import { PlaySegmentOption } from './animation-playback';
import { AnimationComponent } from './animation.component';

/** The turning mark for waits of unknown shape; where the shape is known, show a skeleton instead. */
@Component({
  selector: 'zt-loading-spinner',
  imports: [AnimationComponent],
  encapsulation: ViewEncapsulation.None,
  template: `
    <span
      class="loading-spinner loading-spinner--{{ loadingColor() }}"
      [class.loading-spinner--small]="small()"
      [class.loading-spinner--extra-small]="extraSmall()"
    >
      <zt-animation
        class="loading-spinner__animation"
        loop
        srOnlyCaption
        [file]="loadingAnimation()"
        [caption]="caption()"
        [playSegmentOptions]="playSegmentOptions()"
      />
    </span>
  `,
  styleUrl: './loading-spinner.component.scss',
})
export class LoadingSpinnerComponent {
  readonly loadingColor = input<LoadingColor>('default');
  readonly small = input(false, { transform: booleanAttribute });
  readonly extraSmall = input(false, { transform: booleanAttribute });
  /** For screen readers. */
  readonly caption = input<string | null>();
  readonly playSegmentOptions = input<PlaySegmentOption[] | null>();
  /**
   * The animation inside reads its file once, on init, so a later change does not swap the
   * picture.
   */
  readonly loadingAnimation = input<LottieAnimationFile>('loading-spinner');
  /** Only tells `loaded` when it ends; whoever holds the spinner takes it away. */
  readonly loading = input<boolean | null>(true);

  readonly loaded = output<void>();

  constructor() {
    effect(() => {
      const loading = this.loading();
      // Only false counts as the end; null, which an async pipe gives before its first value, does
      // not. The effect also runs at the beginning, so a spinner created with false emits straight
      // away.
      if (loading !== null && !loading) {
        this.loaded.emit();
      }
    });
  }
}
