/*
 * Shows a label and a switch in one row and passes the switch's toggle on to the owner. The row
 * never changes `checked` itself: the value flows down, the request flows up, and the position
 * follows when the owner sets the input. The native `label` element makes the text part of the
 * control's click area.
 */
import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';
import { RippleComponent } from '../../foundation/ripples/ripple.component';
import { SwitchButtonComponent } from '../switch-button/switch-button.component';

/** A settings row with a switch; a tap anywhere on it counts. Its owner sets `checked` once the change is accepted. */
@Component({
  selector: 'zt-list-switch',
  encapsulation: ViewEncapsulation.None,
  imports: [RippleComponent, SwitchButtonComponent],
  template: `
    <label class="zt-list-switch" [attr.disabled]="disabled() ? '' : null">
      <span class="zt-list-switch__text">{{ label() }}</span>
      <zt-switch-button
        [checked]="checked()"
        [label]="label()"
        [loading]="loading()"
        [disabled]="disabled()"
        (toggledSwitch)="buttonClick.emit()"
      />
      <zt-ripple [showRipple]="showRipple() && !disabled()" />
    </label>
  `,
  styles: `
    .zt-list-switch {
      display: flex;
      align-items: center;
      gap: var(--zt-space-3);
      min-height: 58px;
      padding: var(--zt-space-3) var(--zt-space-4);
      font: 500 1rem/1.35 var(--zt-font-family);
      &[disabled] {
        color: var(--zt-text-disabled);
        pointer-events: none;
      }
    }
    .zt-list-switch__text {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class ListSwitchComponent {
  readonly checked = input(false, { transform: booleanAttribute });
  /**
   * A `label` has no native disabled state, so the attribute is there for the style sheet, which
   * greys the text and stops pointer events. Null removes the attribute; an empty string would
   * still match the selector.
   */
  readonly disabled = input(false, { transform: booleanAttribute });
  /**
   * Used twice: as the visible text and as the label of the switch.
   */
  readonly label = input<string>();
  /**
   * Goes to the switch alone; the row keeps its colours and its ripple meanwhile.
   */
  readonly loading = input(false, { transform: booleanAttribute });
  readonly showRipple = input(true);

  /**
   * Carries no state, so the owner derives the wanted value from the `checked` it passed in.
   */
  readonly buttonClick = output<void>();
}
