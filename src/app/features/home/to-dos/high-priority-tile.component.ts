/*
 * Draws a to-do as a prominent box with up to two texts, a button and a cross. Without a message
 * nothing is drawn, whatever the other inputs hold; the other parts each depend on their own
 * input. Both texts are bound as HTML, so that entities such as the non-breaking spaces from
 * fundAccount work as spaces and are not shown as letters. The component keeps no state: the
 * button emits action, the cross emits remove, and the parent does the rest.
 */
import { booleanAttribute, Component, input, output } from '@angular/core';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** A to-do that comes before all others: the account can't be used without it. */
@Component({
  selector: 'zt-high-priority-tile',
  imports: [ButtonComponent, IconComponent],
  template: `
    @if (message()) {
      <div class="tile" [class.zt-envelope--featured]="isFeatured()">
        <p zt-automation-id="high-priority-tile-message" [innerHTML]="message()"></p>
        @if (messageTwo()) {
          <p
            class="font-secondary amount"
            zt-automation-id="high-priority-tile-message-two"
            [innerHTML]="messageTwo()"
          ></p>
        }
        @if (buttonText()) {
          <zt-button
            isSecondary
            isSmall
            zt-automation-id="high-priority-tile-action"
            [isBlock]="false"
            (buttonClick)="action.emit()"
          >
            {{ buttonText() }}
          </zt-button>
        }
        @if (hasRemove()) {
          <zt-button
            class="remove"
            isTransparent
            isCircle
            noPadding
            ariaLabel="Hide this message"
            zt-automation-id="high-priority-tile-remove"
            [isBlock]="false"
            (buttonClick)="remove.emit()"
          >
            <zt-icon iconName="x" />
          </zt-button>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .tile {
      position: relative;
      display: grid;
      justify-items: start;
      padding: var(--zt-space-4);
      padding-inline-end: 48px;
    }

    zt-button:not(.remove) {
      margin-top: var(--zt-space-3);
    }

    .remove {
      position: absolute;
      top: 4px;
      right: 4px;
      color: var(--zt-text-secondary);
    }
  `,
})
export class HighPriorityTileComponent {
  /** May hold mark-up, as the second message. */
  readonly message = input<string>();
  /**
   * Left out together with its paragraph when undefined or empty.
   */
  readonly messageTwo = input<string>();
  /**
   * Also decides whether there is a button at all. Without it the tile can't emit action, as the
   * box itself has no click handler.
   */
  readonly buttonText = input<string>();
  /**
   * The transform lets a bare attribute count as true: isFeatured without a value arrives as an
   * empty string, which a plain boolean input would not accept.
   */
  readonly isFeatured = input(false, { transform: booleanAttribute });
  /**
   * Off by default, so a parent that doesn't handle remove shows no cross.
   */
  readonly hasRemove = input(false, { transform: booleanAttribute });

  readonly action = output<void>();
  /**
   * Only tells of the tap. The tile stays until the parent takes it away.
   */
  readonly remove = output<void>();
}
