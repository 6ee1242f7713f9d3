/*
 * Shows one value in a pill and animates its replacement. The loop runs over an array of one,
 * tracked by the value itself: when 3 becomes 4 the key changes, so Angular removes the old span
 * and creates a new one instead of editing the text. That is what triggers the leave and enter
 * classes. Both spans share one grid cell, so they overlap while the old one drops out, and the
 * pill clips them.
 */
import { booleanAttribute, Component, input, ViewEncapsulation } from '@angular/core';

/** A small count. A new value drops in from above while the old one drops out. */
@Component({
  selector: 'zt-notification-badge',
  encapsulation: ViewEncapsulation.None,
  template: `
    <span class="zt-notification-badge">
      @for (value of [label()]; track value) {
        <span
          class="zt-notification-badge__content"
          [animate.enter]="disableAnimation() ? '' : 'drops-in'"
          [animate.leave]="disableAnimation() ? '' : 'drops-out'"
        >
          {{ value }}
        </span>
      }
    </span>
  `,
  styles: `
    zt-notification-badge {
      display: inline-flex;
    }
    .zt-notification-badge {
      display: inline-grid;
      place-items: center;
      min-width: 1.375rem;
      min-height: 1.375rem;
      padding: 0 0.4375rem;
      overflow: hidden;
      border-radius: var(--zt-radius-pill);
      background: var(--zt-text-primary);
      color: var(--zt-background);
      font: 700 0.75rem/1 var(--zt-font-family);
      font-variant-numeric: tabular-nums;
      text-transform: uppercase;
    }
    .zt-notification-badge__content {
      grid-area: 1 / 1;
    }
    .zt-notification-badge .drops-in {
      animation: zt-notification-drop-in 150ms var(--zt-ease-standard);
    }
    .zt-notification-badge .drops-out {
      animation: zt-notification-drop-out 150ms var(--zt-ease-standard) forwards;
    }
    @keyframes zt-notification-drop-in {
      from {
        transform: translateY(-150%);
      }
    }
    @keyframes zt-notification-drop-out {
      to {
        transform: translateY(150%);
      }
    }
    @media (prefers-reduced-motion: reduce) {
      .zt-notification-badge .drops-in,
      .zt-notification-badge .drops-out {
        animation: none;
      }
    }
  `,
})
export class NotificationBadgeComponent {
  /**
   * There is no test for emptiness here: 0 is shown as "0", and an undefined label still draws an
   * empty pill, so callers leave the component out when there is nothing to count. Going from 3 to
   * `'3'` counts as a new value and animates.
   */
  readonly label = input<number | string>();
  /**
   * Puts an empty class name in place of both animation classes, so the values swap at once. A
   * reader's reduced-motion setting has the same effect through the style sheet, without this
   * input.
   */
  readonly disableAnimation = input(false, { transform: booleanAttribute });
}
