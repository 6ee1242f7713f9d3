/*
 * Shows a looping animation or a themed picture, with CSS classes built from size, extra class and
 * season. The season passes through one computed value, which is null unless `enableEasterEgg` is
 * on, and both the animation file and the classes depend on it. For the picture a season changes
 * only the class, never the image. The styles are not encapsulated, so they also reach the
 * `.zt-img` element inside `zt-img`.
 */
import { booleanAttribute, Component, computed, input, ViewEncapsulation } from '@angular/core';
import { EasterEgg, getCurrentEasterEgg } from '../../../core/helpers/easter-eggs';
import { AnimationComponent } from '../animation/animation.component';
import type { AssetImage } from '../assets/asset-image';
import { LottieAnimationFile } from '../assets/lottie-animation-file';
import { ImgComponent } from './img.component';

/** The brand's logo, as a picture or moving, dressed up for the season where that is allowed. */
@Component({
  selector: 'zt-logo',
  imports: [AnimationComponent, ImgComponent],
  encapsulation: ViewEncapsulation.None,
  template: `
    @if (isAnimated()) {
      <zt-animation
        loop
        srOnlyCaption
        zt-tap-state
        caption="moravel"
        [class]="classes('animation')"
        [file]="animationFile()"
      />
    } @else {
      <zt-img
        imageAltText="moravel"
        [class]="classes('image')"
        [image]="logo() || logoFallback"
        [imageFallback]="logoFallback"
      />
    }
  `,
  styles: `
    .zt-logo {
      width: 220px;

      .zt-img {
        width: 100%;
      }
    }
    .zt-logo--medium {
      width: 170px;
    }
    .zt-logo--small {
      width: 76px;
    }
    .zt-logo--xsmall {
      width: 60px;
    }
    .zt-logo.zt-logo__animation--newYear {
      width: 220px;
    }
  `,
})
export class LogoComponent {
  readonly logo = input<AssetImage | null>();
  readonly logoClass = input<string | null>('');
  readonly isAnimated = input(false, { transform: booleanAttribute });
  readonly enableEasterEgg = input(false, { transform: booleanAttribute });
  readonly logoSize = input<'large' | 'medium' | 'small' | 'xsmall'>('large');

  /**
   * Used when there is no `logo` and also when the given one fails to load. In the first case
   * image and fallback are the same key, and `zt-img` does not try it twice.
   */
  protected readonly logoFallback: AssetImage = 'moravelLogo';
  /**
   * Read once per component, so a logo that stays on screen keeps the season it was created in.
   */
  private readonly currentEasterEgg = getCurrentEasterEgg();

  private readonly season = computed(() => (this.enableEasterEgg() ? this.currentEasterEgg : null));
  protected readonly animationFile = computed(() =>
    this.season() === EasterEgg.newYear
      ? LottieAnimationFile.TessalyNewYear
      : LottieAnimationFile.Tessaly,
  );

  protected classes(kind: 'animation' | 'image'): string {
    // The class ends in the enum's value, which the selector `.zt-logo__animation--newYear` has to
    // match.
    const season = this.season() ? `zt-logo__${kind}--${this.season()}` : '';
    // A small picture with the extra class "wide" and no season gets `zt-logo zt-logo--small
    // wide`; spare blanks do no harm in a class list. Null becomes empty text, or it would appear
    // as a class called "null".
    return `zt-logo zt-logo--${this.logoSize()} ${this.logoClass() ?? ''} ${season}`;
  }
}
