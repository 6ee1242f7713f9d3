/*
 * Draws a layer with spinner and message over a part of the page, but only while `loading` is
 * true. The layer is absolute and fills its positioned ancestor; without one it would spread over
 * a larger area. Its content sticks near the middle of the screen while a tall part scrolls. In a
 * screen 800px high it sticks at 340px, and in a layer lower than 480px it does not stick at all.
 */
import { booleanAttribute, Component, computed, input } from '@angular/core';
import { LoadingColor } from '../../../core/model/widgets';
import { LoadingSpinnerComponent } from '../animation/loading-spinner.component';
import { loaderColour, loaderTextColour } from './loader-colour';

/** Covers its nearest positioned ancestor while something in it loads; the rest of the page stays usable. */
@Component({
  selector: 'zt-in-module-loader',
  imports: [LoadingSpinnerComponent],
  template: `
    @if (loading()) {
      <div
        class="zt-in-module-loader"
        [attr.app-theme]="background()?.theme"
        [class.zt-in-module-loader--is-transparent]="isTransparent()"
        [class.zt-in-module-loader--fade-in]="fadeIn()"
        [class.zt-in-module-loader--rounded]="roundedCorner()"
      >
        <div
          class="zt-in-module-loader__background"
          [style.background]="background()?.ground"
        ></div>
        <div class="zt-in-module-loader__content">
          <zt-loading-spinner [loadingColor]="loadingColor()" />
          <p role="status" class="zt-in-module-loader__message" [style.color]="messageColour()">
            {{ loadingText() }}
          </p>
        </div>
      </div>
    }
  `,
  styles: `
    @use 'loader';
    @include loader.loader('zt-in-module-loader', 0.85);

    .zt-in-module-loader {
      position: absolute;
      inset: 0;
      z-index: 900;
      container-type: size;
    }

    .zt-in-module-loader--rounded {
      border-radius: var(--zt-radius-control);
      // Clips the layer without becoming the box that the content sticks to.
      overflow: clip;
    }

    // In view also when the covered part is taller than the screen.
    .zt-in-module-loader__content {
      position: sticky;
      top: calc(50vh - 60px);
      margin-block: auto;
    }

    @container (height < 60vh) {
      .zt-in-module-loader__content {
        position: static;
      }
    }
  `,
})
export class InModuleLoaderComponent {
  /**
   * Decides whether the layer exists at all, unlike the input of the same name in the full-screen
   * loader, which only reaches the spinner. The bare attribute counts as true.
   */
  readonly loading = input(false, { transform: booleanAttribute });
  /**
   * The message enters the page together with the layer and leaves with it.
   */
  readonly loadingText = input<string>();
  /** Names of loader-colour.ts; others give no colour. */
  readonly backgroundColor = input<string>();
  /**
   * Independent of `backgroundColor`: whoever sets one has to see that the two can be read
   * together.
   */
  readonly textColor = input<string>();
  readonly isTransparent = input(false, { transform: booleanAttribute });
  readonly fadeIn = input(false, { transform: booleanAttribute });
  readonly loadingColor = input<LoadingColor>('default');
  /**
   * On unless switched off, so a covered part with square corners needs `[roundedCorner]="false"`.
   */
  readonly roundedCorner = input(true, { transform: booleanAttribute });

  /**
   * An unknown name gives undefined, and the template then sets neither a theme nor an inline
   * ground.
   */
  protected readonly background = computed(() => loaderColour(this.backgroundColor()));
  protected readonly messageColour = computed(() => loaderTextColour(this.textColor()));
}
