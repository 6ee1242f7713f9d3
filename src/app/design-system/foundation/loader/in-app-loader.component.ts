/*
 * Lays a fixed layer over the viewport with a ground, a spinner and a message. The colour names
 * are looked up in the loader's table: the ground's entry also sets the theme attribute for the
 * layer, while the message takes its colour separately. Everything else is handed on to the
 * spinner or becomes a class. The component has no state of its own.
 */
import { booleanAttribute, Component, computed, input } from '@angular/core';
import { LoadingColor } from '../../../core/model/widgets';
import { LottieAnimationFile } from '../assets/lottie-animation-file';
import { PlaySegmentOption } from '../animation/animation-playback';
import { LoadingSpinnerComponent } from '../animation/loading-spinner.component';
import { loaderColour, loaderTextColour } from './loader-colour';

/** A waiting layer over the whole screen. It shows what it is given; others decide when it goes. */
@Component({
  selector: 'zt-in-app-loader',
  imports: [LoadingSpinnerComponent],
  template: `
    <div
      class="zt-in-app-loader"
      [attr.app-theme]="background()?.theme"
      [class.zt-in-app-loader--is-transparent]="isTransparent()"
      [class.zt-in-app-loader--fade-in]="fadeIn()"
    >
      <div class="zt-in-app-loader__background" [style.background]="background()?.ground"></div>
      <zt-loading-spinner
        [loading]="loading()"
        [loadingColor]="loadingColor()"
        [loadingAnimation]="loadingAnimation()"
        [playSegmentOptions]="playSegmentOptions()"
      />
      <p role="status" class="zt-in-app-loader__message" [style.color]="messageColour()">
        {{ loadingText() }}
      </p>
    </div>
  `,
  styles: `
    @use 'loader';
    @include loader.loader('zt-in-app-loader', 0.7);

    .zt-in-app-loader {
      position: fixed;
      inset: 0;
      z-index: 1000;
      justify-content: center;
    }

    .zt-in-app-loader__message {
      margin-top: 20px;
      padding-inline: var(--zt-gutter);
    }
  `,
})
export class InAppLoaderComponent {
  /**
   * Without a text the status paragraph stays in place, empty, so a text that comes later changes
   * a live region that is already there.
   */
  readonly loadingText = input<string>();
  /** Names of loader-colour.ts; others give no colour. */
  readonly backgroundColor = input<string>();
  /**
   * The name of the gradient sets no colour here, as a gradient can't be used for text.
   */
  readonly textColor = input<string>();
  /**
   * Goes to the spinner only. The layer is drawn whatever the value, so false does not take it
   * away.
   */
  readonly loading = input<boolean | null>(null);
  readonly isTransparent = input(false, { transform: booleanAttribute });
  readonly fadeIn = input(false, { transform: booleanAttribute });
  readonly playSegmentOptions = input<PlaySegmentOption[]>();
  readonly loadingColor = input<LoadingColor>('default');
  readonly loadingAnimation = input<LottieAnimationFile>('loading-spinner');

  /**
   * 'color-neutral-9' gives its ground and the theme 'dark'. 'background' has no theme, so the
   * attribute is left out and the layer keeps the theme around it.
   */
  protected readonly background = computed(() => loaderColour(this.backgroundColor()));
  /**
   * Uses the table's ground as the text colour: 'color-orange' becomes `var(--zt-color-orange)`.
   */
  protected readonly messageColour = computed(() => loaderTextColour(this.textColor()));
}
