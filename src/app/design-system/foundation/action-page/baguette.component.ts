/*
 * Shows one message in a bar fixed near the foot of the screen, and draws no bar while the text is
 * empty or null. The element with the alert role stays in the page either way, so a text that
 * arrives later changes an existing live region, which is what screen readers announce.
 */
import { booleanAttribute, Component, input } from '@angular/core';

/** The bar at the foot of a form that says what is wrong first. */
@Component({
  selector: 'zt-baguette',
  template: `
    <div role="alert">
      @if (text()) {
        <div class="zt-baguette" [class.zt-baguette--floating]="isFloating()">
          <div class="zt-baguette__inner">{{ text() }}</div>
        </div>
      }
    </div>
  `,
  styles: `
    .zt-baguette {
      position: fixed;
      z-index: 960;
      right: 40px;
      bottom: calc(108px + var(--ion-safe-area-bottom, 0px));
      left: 40px;
      max-width: var(--zt-content-max-width);
      margin: 0 auto;
      padding: 14px 20px;
      border-radius: var(--zt-radius-control);
      background: var(--zt-text-primary);
      color: var(--zt-background);
      box-shadow: var(--zt-shadow-floating);
      font: 500 0.9375rem/1.4 var(--zt-font-family);
      text-align: center;
      animation: zt-baguette-in 1s var(--zt-ease-out);
    }
    .zt-baguette--floating {
      bottom: 68px;
      animation: none;
    }
    @media (prefers-reduced-motion: reduce) {
      .zt-baguette {
        animation: none;
      }
    }
    @keyframes zt-baguette-in {
      from {
        opacity: 0;
        transform: translateY(68px);
      }
    }
  `,
})
export class BaguetteComponent {
  readonly text = input<string | null>('');
  /**
   * Lowers the bar from 108px plus the safe area to 68px above the bottom and drops its one-second
   * entrance.
   */
  readonly isFloating = input(false, { transform: booleanAttribute });
}
