/*
 * Puts a picture box beside a column of badge, title, description and button, each drawn only if
 * its input has a value. Image and animation are tested separately, so giving both yields two
 * boxes. Content marked `cta` is projected whatever the inputs are. The tile does not navigate or
 * act itself: presses on the button and on the animation leave through separate outputs for the
 * owner to handle.
 */
import { Component, input, output, ViewEncapsulation } from '@angular/core';
import { BadgeTheme, CallOutTheme } from '../../../core/model/widgets';
import { AnimationComponent } from '../../foundation/animation/animation.component';
import { AssetImage } from '../../foundation/assets/asset-image';
import { LottieAnimationFile } from '../../foundation/assets/lottie-animation-file';
import { BadgeComponent } from '../../foundation/badge/badge.component';
import { ButtonComponent } from '../../foundation/button/button.component';
import { ImgComponent } from '../../foundation/theme/img.component';

/** Draws attention to an offer or a tip. Content marked `cta` stands below its button. */
@Component({
  selector: 'zt-call-out-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [AnimationComponent, BadgeComponent, ButtonComponent, ImgComponent],
  template: `
    <div
      class="zt-call-out-tile"
      zt-automation-id="zt-call-out-tile"
      [class]="'zt-call-out-tile--' + theme()"
    >
      @if (image()) {
        <div
          class="zt-call-out-tile__img-box"
          zt-automation-id="zt-call-out-tile-img-box"
          [class]="'zt-call-out-tile__img-box--' + theme()"
          [class.zt-call-out-tile__img-box--padding]="imagePadding()"
        >
          <zt-img zt-automation-id="zt-call-out-tile-img" [image]="image()" />
        </div>
      }
      @if (animation()) {
        <div class="zt-call-out-tile__img-box" [class]="'zt-call-out-tile__img-box--' + theme()">
          <zt-animation
            clickAnimationToReplay
            zt-automation-id="zt-call-out-tile-animation"
            [file]="animation()"
            [autoplay]="animationAutoplay()"
            [allowDarkTheme]="animationAllowDarkTheme()"
            (animationClick)="animationClick.emit()"
          />
        </div>
      }
      <div class="zt-call-out-tile__content" zt-automation-id="zt-call-out-tile-content-container">
        @if (badgeText()) {
          <zt-badge
            zt-automation-id="zt-call-out-tile-content-badge"
            [label]="badgeText()"
            [theme]="badgeTheme"
            [isCapitalized]="false"
          />
        }
        @if (title()) {
          <h2 class="h4" zt-automation-id="zt-call-out-tile-content-title">{{ title() }}</h2>
        }
        @if (description()) {
          <p
            class="font-secondary"
            zt-automation-id="zt-call-out-tile-content-description"
            [innerHTML]="description()"
          ></p>
        }
        @if (buttonText()) {
          <zt-button
            isLink
            isSmall
            zt-automation-id="zt-call-out-tile__content-button"
            [isBlock]="false"
            (buttonClick)="buttonClick.emit()"
          >
            {{ buttonText() }}
          </zt-button>
        }
        <ng-content select="[cta]" />
      </div>
    </div>
  `,
  styles: `
    zt-call-out-tile {
      display: block;
    }
    .zt-call-out-tile {
      display: flex;
      gap: 14px;
      align-items: flex-start;
      padding: var(--zt-space-4);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-accent-soft);
      overflow-wrap: anywhere;
    }
    .zt-call-out-tile--blue {
      background: var(--zt-info-background);
    }
    .zt-call-out-tile__img-box {
      flex: none;
      width: 64px;
      height: 64px;
      overflow: hidden;
      border-radius: var(--zt-radius-control);
      background: var(--zt-foreground);
      zt-img,
      img {
        display: block;
        width: 100%;
        height: 100%;
      }
    }
    .zt-call-out-tile__img-box--padding {
      padding: 8px;
    }
    .zt-call-out-tile__content {
      flex: 1;
      min-width: 0;
      .font-secondary {
        color: inherit;
      }
    }
  `,
})
export class CallOutTileComponent {
  /**
   * An `h2` for the page's outline that wears the class `h4` for its looks, so the level can't be
   * read off the size.
   */
  readonly title = input<string>();
  /** Mark-up. */
  readonly description = input<string>();
  /**
   * Becomes the end of a modifier class on the tile and on its picture boxes. In the styles above
   * only `blue` has a rule of its own; another value keeps the accent background unless a rule is
   * added.
   */
  readonly theme = input<CallOutTheme>(CallOutTheme.DEFAULT);
  /**
   * Fills its box of 64 by 64 pixels, less the padding if that is on.
   */
  readonly image = input<AssetImage>();
  /**
   * Puts 8px around the image; the box of the animation never gets it. There is no
   * `booleanAttribute` here or on the animation flags, so they are switched off with a binding
   * such as `[imagePadding]="false"`.
   */
  readonly imagePadding = input(true);
  /**
   * Its box is drawn with `clickAnimationToReplay` set on the widget, besides the `animationClick`
   * that the owner hears.
   */
  readonly animation = input<LottieAnimationFile>();
  /**
   * Like `animationAutoplay` this is only handed to the widget, so it means nothing without an
   * `animation`.
   */
  readonly animationAllowDarkTheme = input(true);
  readonly animationAutoplay = input(true);
  /**
   * Shown in the letters given, since the template turns the badge's capitalizing off.
   */
  readonly badgeText = input<string>();
  /**
   * Without a text there is no button and `buttonClick` can't be emitted; a tile with a different
   * control uses the `cta` slot instead.
   */
  readonly buttonText = input<string>();

  /**
   * Carries no event, so a handler can't stop or inspect the click through it.
   */
  readonly buttonClick = output<void>();
  readonly animationClick = output<void>();

  /**
   * Held as a member because the template can't reach the imported constant. The badge keeps this
   * colour whatever `theme` is.
   */
  protected readonly badgeTheme = BadgeTheme.orange;
}
