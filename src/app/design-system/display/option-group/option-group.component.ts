import { Component, input, ViewEncapsulation } from '@angular/core';
import type { BaseFormControl } from '../../inputs/base-form-control/base-form-control';
import { ErrorMessageComponent } from '../../inputs/error-message/error-message.component';

/** The frame of a group of options: its label above them, and below them what is wrong with the choice. */
@Component({
  selector: 'zt-option-group',
  encapsulation: ViewEncapsulation.None,
  imports: [ErrorMessageComponent],
  template: `
    @let f = field();
    <fieldset
      class="zt-option-group"
      [class]="groupClass()"
      [class.zt-invalid]="invalid()"
      [attr.aria-labelledby]="groupId() + '-label ' + groupId() + '-error'"
    >
      <legend
        class="zt-option-group__legend"
        tabindex="-1"
        [id]="groupId() + '-label'"
        [class.sr-only]="!showLabel()"
        [attr.zt-error-summary-item]="invalid() ? f.nameInErrors() : null"
      >
        {{ f.label() }}{{ f.required() && !showLabel() ? ' required' : '' }}
      </legend>
      @if (f.subLabel()) {
        <span class="zt-option-group__sub-label" [innerHTML]="f.subLabel()"></span>
      }
      <ng-content />
    </fieldset>
    @if (invalid()) {
      <zt-error-message
        [id]="groupId() + '-error'"
        [errorMessages]="f.errorMessages()"
        [errors]="f.inputErrors()"
      />
    }
  `,
  styleUrl: './option-group.component.scss',
})
export class OptionGroupComponent {
  readonly field = input.required<BaseFormControl>();
  /** The base of the ids of label and error. */
  readonly groupId = input.required<string>();
  readonly groupClass = input('');
  readonly showLabel = input(true);
  readonly invalid = input(false);
}
