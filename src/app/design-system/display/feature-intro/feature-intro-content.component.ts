/*
 * Shows one slide, with its picture or animation fitted to the space above the sentence. Shortly
 * after the first render the top area is measured into `room`; only then does `media` get a value,
 * choose the files for that shape and let the template create the picture or the player. An effect
 * starts the player while the slide is in front and stops it otherwise.
 */
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  input,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { AnimationComponent } from '../../foundation/animation/animation.component';
import type { AssetImage } from '../../foundation/assets/asset-image';
import type { LottieAnimationFile } from '../../foundation/assets/lottie-animation-file';
import { ImgComponent } from '../../foundation/theme/img.component';
import { SlideShowItemComponent } from '../slide-show/slide-show-item.component';

/** One of the two is enough; the other shape then shows it, too. */
interface Variants<T> {
  /**
   * Preferred when the measured area is taller than wide, square, or has no height.
   */
  portrait?: T;
  /**
   * Preferred when the area is wider than it is tall.
   */
  landscape?: T;
}

/**
 * With an image and no animation file only the picture is created. Without an image the player
 * element is created, even if it gets no file.
 */
export interface FeatureIntroSlide {
  /** For the page; not shown. */
  id?: string;
  /**
   * Appears together with the media, so not before the area has been measured.
   */
  title?: string;
  /**
   * The large sentence. It is the slide's h1 and doesn't wait for the measuring.
   */
  description?: string;
  image?: Variants<AssetImage> & { imageAltText?: string; positionEnd?: boolean };
  /** `positionEnd`: it stands on the lower edge instead of in the middle. */
  animation?: Variants<LottieAnimationFile> & {
    caption?: string;
    /**
     * Left out, the animation plays without repeating.
     */
    loop?: boolean;
    positionEnd?: boolean;
  };
  /** Leaves room for the button of the slide show. */
  withButton?: boolean;
}

/**
 * Time from the first render to the measuring; until it has passed the top area stays empty.
 */
const measureDelayMs = 50;

/** A slide that introduces a feature: a picture or an animation above one large sentence. */
@Component({
  selector: 'zt-feature-intro-content',
  encapsulation: ViewEncapsulation.None,
  imports: [AnimationComponent, ImgComponent],
  template: `
    @if (data(); as data) {
      <div
        class="zt-feature-intro-content {{ className() ?? '' }}"
        zt-automation-id="zt-feature-intro-content"
        [class.zt-feature-intro-content--with-button]="data.withButton"
        [class.zt-feature-intro-content--media-end-alignment]="
          data.animation?.positionEnd || data.image?.positionEnd
        "
      >
        <div
          #top
          class="zt-feature-intro-content__top"
          zt-automation-id="zt-feature-intro-content-top"
        >
          @if (media(); as media) {
            @if (data.title) {
              <h2 class="zt-feature-intro-content__title h4">{{ data.title }}</h2>
            }
            @if (data.image) {
              <zt-img
                class="zt-feature-intro-content__top-image"
                zt-automation-id="zt-feature-intro-content-image"
                [style.height]="media.height"
                [image]="media.image"
                [imageAltText]="data.image.imageAltText"
              />
            }
            @if (media.animation || !data.image) {
              <zt-animation
                class="zt-feature-intro-content__top-animation"
                zt-automation-id="zt-feature-intro-content-animation"
                [style.height]="media.height"
                [style.max-height]="media.height"
                [file]="media.animation"
                [caption]="data.animation?.caption"
                [loop]="data.animation?.loop ?? false"
                [autoplay]="false"
              />
            }
          }
        </div>
        <div
          class="zt-feature-intro-content__bottom"
          zt-automation-id="zt-feature-intro-content-description"
        >
          <h1 class="zt-feature-intro-content__bottom-heading h2-alt">{{ data.description }}</h1>
        </div>
      </div>
    }
  `,
  styleUrl: './feature-intro-content.component.scss',
})
export class FeatureIntroContentComponent {
  /**
   * Null when the component is used outside a slide show; it then counts as in front.
   */
  private readonly slide = inject(SlideShowItemComponent, { optional: true });

  readonly data = input<FeatureIntroSlide>();
  readonly className = input<string>();

  private readonly top = viewChild<ElementRef<HTMLElement>>('top');
  /**
   * Undefined until `media` has a value. Being a signal, it makes the effect in the constructor
   * run again once the player exists.
   */
  private readonly animation = viewChild(AnimationComponent);

  /** Measured once: turning the phone leaves the choice as it is. */
  private readonly room = signal<{ width: number; height: number } | null>(null);

  /**
   * Null until `room` is set. An area of 360 by 300 then gives the landscape files and "300px",
   * one of 300 by 400 the portrait files and "400px". Without a height, as in 360 by 0, it is
   * portrait and "100%".
   */
  protected readonly media = computed(() => {
    const room = this.room();
    const { image, animation } = this.data() ?? {};
    const isLandscape = room && room.width > room.height && room.height > 0;
    // Takes the other shape if the wanted one is missing, and gives undefined if there is neither.
    const choose = <T>(variants: Variants<T> | undefined): T | undefined =>
      isLandscape
        ? (variants?.landscape ?? variants?.portrait)
        : (variants?.portrait ?? variants?.landscape);
    return (
      room && {
        height: room.height > 0 ? `${room.height}px` : '100%',
        image: choose(image),
        animation: choose(animation),
      }
    );
  });

  constructor() {
    // Still undefined if the component goes before its first render; `clearTimeout` then does
    // nothing.
    let timer: ReturnType<typeof setTimeout>;
    afterNextRender(() => {
      // The element is looked up when the timer fires, not when it is set, so the measuring sees
      // the layout of that moment.
      timer = setTimeout(() => this.room.set(measure(this.top()?.nativeElement)), measureDelayMs);
    });
    // Keeps a pending timer from measuring and setting `room` after the component is gone.
    inject(DestroyRef).onDestroy(() => clearTimeout(timer));

    // The template turns autoplay off, so this is what sets the animation going. It runs again
    // when the player appears, which is how a slide that is already in front gets started.
    effect(() => {
      const player = this.animation();
      if (this.slide?.inFront() ?? true) {
        player?.startAnimation();
      } else {
        // Both steps are optional, since a slide in the background may have no player yet, or a
        // player without an animation.
        player?.animation?.stop();
      }
    });
  }
}

/** The room within the paddings; the area has none at its lower edge. */
function measure(area: HTMLElement | undefined): { width: number; height: number } {
  // Zeros lead to the portrait files at a height of "100%".
  if (!area) {
    return { width: 0, height: 0 };
  }
  // Computed paddings are strings such as "16px", which `parseFloat` turns into 16; `|| 0` covers
  // a value that isn't a number.
  const { paddingLeft, paddingTop } = getComputedStyle(area);
  // The left padding counts twice, so the right one has to be equal. With 16px at the left and the
  // top, an area of 392 by 316 leaves 360 by 300.
  return {
    width: area.offsetWidth - 2 * (parseFloat(paddingLeft) || 0),
    height: area.offsetHeight - (parseFloat(paddingTop) || 0),
  };
}
