/*
 * Shows an animated icon above an optional title, subtitle and description. The display mode picks
 * the animation and the type sizes; a text that is null, undefined or empty gets no element. The
 * styles are not encapsulated, so they apply to the whole page and are held to this tile by their
 * class names alone.
 */
import { Component, input, ViewEncapsulation } from '@angular/core';
import { AnimationComponent } from '../../foundation/animation/animation.component';

/** Says at the top of a page that it is done, or that it is on its way. */
@Component({
  selector: 'zt-confirmation-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [AnimationComponent],
  template: `
    <div
      class="zt-confirmation-tile"
      [class.zt-confirmation-tile--notification]="displayMode() === 'notification'"
    >
      @if (displayMode() === 'pending') {
        <zt-animation class="zt-confirmation-tile__icon" file="pending" startOn="didEnter" />
      } @else {
        <zt-animation class="zt-confirmation-tile__icon" file="tick" startOn="didEnter" />
      }
      @if (title()) {
        <h1 class="zt-confirmation-tile__title" [innerHTML]="title()"></h1>
      }
      @if (subtitle()) {
        <p class="zt-confirmation-tile__subtitle">{{ subtitle() }}</p>
      }
      @if (description()) {
        <p class="zt-confirmation-tile__description" [innerHTML]="description()"></p>
      }
    </div>
  `,
  styles: `
    .zt-confirmation-tile {
      text-align: center;
    }

    .zt-confirmation-tile__icon {
      width: 64px;
      height: 64px;
      margin-bottom: var(--zt-space-4);
    }

    .zt-confirmation-tile__title {
      font: var(--zt-font-h4);
      font-weight: 500;
    }

    .zt-confirmation-tile__subtitle {
      margin-top: var(--zt-space-1);
      font: var(--zt-font-h2);
    }

    .zt-confirmation-tile__description {
      margin-top: var(--zt-space-2);
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
    }

    .zt-confirmation-tile--notification {
      .zt-confirmation-tile__title {
        font: var(--zt-font-h2);
      }

      .zt-confirmation-tile__subtitle {
        font: var(--zt-font-h4);
      }

      .zt-confirmation-tile__description {
        color: var(--zt-text-primary);
        font: var(--zt-font-h4);
        font-weight: 400;
      }
    }
  `,
})
export class ConfirmationTileComponent {
  /**
   * Pending swaps the tick for the pending animation. Notification keeps the tick but trades the
   * fonts of title and subtitle, so that the title becomes the h2 and the subtitle the h4, in
   * looks only: the elements stay the same.
   */
  readonly displayMode = input<'default' | 'notification' | 'pending'>('default');
  /** Mark-up, as `description`. */
  readonly title = input<string | null>();
  /**
   * Plain text by interpolation: a tag in it would be shown as written.
   */
  readonly subtitle = input<string | null>();
  /**
   * Set as inner HTML after Angular's sanitising, so a literal "<" or "&" has to come escaped.
   */
  readonly description = input<string | null>();
}
