/*
 * Shows a name as a heading and, when editing is allowed, wraps it in a button that reports the
 * tap. The component changes nothing itself; what happens on `linkClick` is up to the parent.
 */
import { booleanAttribute, Component, input, output } from '@angular/core';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** A payee's name as the heading, which a tap can change. */
@Component({
  selector: 'zt-payment-edit-inline-link',
  imports: [IconComponent],
  template: `
    <h2>
      @if (enableEditing()) {
        <button type="button" zt-tap-state (click)="linkClick.emit()">
          {{ billerName() }}
          <zt-icon iconName="edit" iconLabel="Rename" />
        </button>
      } @else {
        {{ billerName() }}
      }
    </h2>
  `,
  styles: `
    h2 {
      font: var(--zt-font-h2);
      text-align: center;
      overflow-wrap: anywhere;
    }
    button {
      min-height: 44px;
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
    }
    zt-icon {
      color: var(--zt-link);
    }
  `,
})
export class PaymentEditInlineLinkComponent {
  readonly billerName = input('');
  /**
   * On unless switched off, the opposite of `editable` in the confirmation page, which binds its
   * own value here explicitly.
   */
  readonly enableEditing = input(true, { transform: booleanAttribute });

  readonly linkClick = output<void>();
}
