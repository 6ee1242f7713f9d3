import { Component, input, OnInit, ViewEncapsulation } from '@angular/core';
import { BaseFormControl } from '../../inputs/base-form-control/base-form-control';
import { ErrorMessageComponent } from '../../inputs/error-message/error-message.component';
import { RadioComponent } from './radio.component';

export interface RadioOption {
  label?: string;
  /** Shown when there is no label. */
  name?: string;
  value: unknown;
}

/** One choice out of a few lines. For options with a picture or a second line take `zt-radio-tile-group`. */
@Component({
  selector: 'zt-radio-group',
  encapsulation: ViewEncapsulation.None,
  imports: [ErrorMessageComponent, RadioComponent],
  template: `
    <fieldset
      class="zt-radio-group zt-option-group"
      [class.zt-invalid]="isInvalid()"
      [attr.aria-labelledby]="groupId + '-label ' + errorId"
    >
      <legend
        class="zt-option-group__legend"
        tabindex="-1"
        [id]="groupId + '-label'"
        [class.sr-only]="!showLabel()"
        [attr.zt-error-summary-item]="isInvalid() ? nameInErrors() : null"
      >
        {{ label() }}{{ required() && !showLabel() ? ' required' : '' }}
      </legend>
      @for (option of options(); track $index) {
        <zt-radio
          [control]="control()"
          [id]="id()"
          [groupId]="hashId"
          [label]="option.label || option.name"
          [value]="option.value"
        />
      }
    </fieldset>
    @if (isInvalid()) {
      <zt-error-message [id]="errorId" [errorMessages]="errorMessages()" [errors]="inputErrors()" />
    }
  `,
  styleUrl: './option-group.scss',
})
export class RadioGroupComponent extends BaseFormControl implements OnInit {
  readonly options = input<readonly RadioOption[]>([]);
  readonly showLabel = input(true);

  protected groupId = '';
  protected errorId = '';

  constructor() {
    super();
    this.preset({ id: 'radioGroup' });
  }

  override ngOnInit(): void {
    this.requiredErrorLabel = `Select ${this.labelForError() || this.label()?.toLowerCase()}`;
    super.ngOnInit();
    this.groupId = `radio-group-${this.id()}`;
    this.errorId = `${this.groupId}-error`;
  }
}
