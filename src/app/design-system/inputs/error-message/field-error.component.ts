import { Component, input } from '@angular/core';
import type { BaseFormControl } from '../base-form-control/base-form-control';
import { ErrorMessageComponent } from './error-message.component';

/** The error line of a field that has no text field to belong to. Its id is the field's, with "-error". */
@Component({
  selector: 'zt-field-error',
  imports: [ErrorMessageComponent],
  template: `
    @let f = field();
    <div aria-live="polite" [id]="f.hashId + '-error'">
      @if (f.isInvalid()) {
        <zt-error-message
          [class.sr-only]="f.isThemeV2()"
          [errorMessages]="f.errorMessages()"
          [errors]="f.inputErrors()"
        />
      }
    </div>
  `,
})
export class FieldErrorComponent {
  readonly field = input.required<BaseFormControl>();
}
