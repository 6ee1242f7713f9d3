import { Component, computed, input, ViewEncapsulation } from '@angular/core';
import { ErrorTexts, formHelpers } from '../../../core/helpers/form-helpers';
import { IconComponent } from '../../foundation/icon/icon.component';

/** The line under a field that says what is wrong: the first error only. */
@Component({
  selector: 'zt-error-message',
  imports: [IconComponent],
  encapsulation: ViewEncapsulation.None,
  template: `
    @if (text(); as text) {
      <label class="zt-invalid-msg" [attr.for]="forInput() || null">
        <zt-icon class="zt-invalid-msg__icon-container" iconName="error-filled" />
        <span class="zt-invalid-msg__item">{{ text }}</span>
      </label>
    }
  `,
  styles: `
    .zt-invalid-msg {
      display: flex;
      gap: 6px;
      margin-top: var(--zt-space-2);
      font: 500 0.875rem/1.4 var(--zt-font-family);
      color: var(--zt-error);
    }
    .zt-invalid-msg__icon-container {
      display: flex;
      align-items: center;
      height: 1.25rem;
      font-size: 1.125rem;
    }
  `,
})
export class ErrorMessageComponent {
  /** The id of the field that the text belongs to. */
  readonly forInput = input<string>();
  readonly errorMessages = input<ErrorTexts>({});
  /** Keys into `errorMessages`. */
  readonly errors = input<string[]>([]);
  /** A text to show as it is, while there are no `errors`. */
  readonly errorMessage = input<string>();

  protected readonly text = computed(() => {
    const [first] = this.errors();
    return first === undefined ? this.errorMessage() : sentence(this.getErrorMessage(first));
  });

  getErrorMessage(key: string): string {
    return formHelpers.getErrorMessage(this.errorMessages(), key);
  }
}

function sentence(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1) + (/[.?!]$/.test(text) ? '' : '.');
}
