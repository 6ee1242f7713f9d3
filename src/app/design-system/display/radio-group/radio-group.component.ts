/*
 * Renders a list of options as radios inside a shared option group. The component passes itself to
 * the group as its field, and gives the radios one control and one `hashId` as their name, so the
 * browser treats them as a single set. A choice goes from the radio straight to the control,
 * without an event back through here.
 */
import { Component, input, OnInit } from '@angular/core';
import { BaseFormControl } from '../../inputs/base-form-control/base-form-control';
import { OptionGroupComponent } from '../option-group/option-group.component';
import { RadioComponent } from './radio.component';

export interface RadioOption {
  label?: string;
  /** Shown when there is no label. */
  name?: string;
  /**
   * Compared with `===` in the radio, so options need distinct values, and objects match by
   * reference.
   */
  value: unknown;
}

/** One choice out of a few lines. For options with a picture or a second line take `zt-radio-tile-group`. */
@Component({
  selector: 'zt-radio-group',
  imports: [OptionGroupComponent, RadioComponent],
  template: `
    <zt-option-group
      groupClass="zt-radio-group"
      [field]="this"
      [groupId]="'radio-group-' + id()"
      [showLabel]="showLabel()"
      [invalid]="isInvalid()"
    >
      @for (option of options(); track $index) {
        <zt-radio
          [control]="control()"
          [id]="id()"
          [groupId]="hashId"
          [label]="option.label || option.name"
          [value]="option.value"
        />
      }
    </zt-option-group>
  `,
})
export class RadioGroupComponent extends BaseFormControl implements OnInit {
  readonly options = input<readonly RadioOption[]>([]);
  readonly showLabel = input(true);

  constructor() {
    super();
    this.preset({ id: 'radioGroup' });
  }

  override ngOnInit(): void {
    // A label "Account Type" gives "Select account type", while `labelForError` goes in as
    // written.
    this.requiredErrorLabel = `Select ${this.labelForError() || this.label()?.toLowerCase()}`;
    super.ngOnInit();
  }
}
