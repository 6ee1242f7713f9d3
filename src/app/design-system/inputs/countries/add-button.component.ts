/*
 * Draws a button with a placeholder text and a prompt, and hands its click to the parent through
 * `add`. It keeps no state: the parent supplies texts, ids and validity, and opens whatever
 * follows.
 */
import { booleanAttribute, Component, input, output, ViewEncapsulation } from '@angular/core';

/** The box that starts a choice on a page of its own: "Country  Add". */
@Component({
  selector: 'zt-add-button',
  encapsulation: ViewEncapsulation.None,
  template: `
    <button
      type="button"
      class="zt-select__toggle"
      [class.zt-select__toggle--is-invalid]="invalid()"
      [attr.aria-describedby]="describedBy()"
      [attr.zt-automation-id]="automationId()"
      [attr.zt-error-summary-item]="invalid() ? nameInErrors() : null"
      (click)="add.emit($event)"
    >
      <span class="zt-select__placeholder">{{ text() }}</span>
      <span class="zt-select__cta">{{ promptText() }}</span>
    </button>
  `,
  styleUrl: '../select/select-view.component.scss',
})
export class AddButtonComponent {
  readonly text = input('');
  readonly promptText = input('Add');
  /**
   * While this is false, `zt-error-summary-item` is bound to null, which takes the attribute off
   * the button.
   */
  readonly invalid = input(false, { transform: booleanAttribute });
  readonly describedBy = input<string>();
  readonly automationId = input<string>();
  /** What the list of errors calls it. */
  readonly nameInErrors = input<string>();

  /**
   * Carries the mouse event itself, because the country field passes it on to the modal service.
   */
  readonly add = output<MouseEvent>();
}
