/*
 * Lays out the inputs for a person's names, gender and date of birth on a form group that the
 * parent owns and hands in. The group goes on to each child input, so the answers live there and
 * not in this component. Ticking the no-middle-name box, read back as a signal, clears the middle
 * name. On submit the parent calls aboutYouAnswer with the same group to get tidy values.
 */
import { Component, effect, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { CheckboxComponent } from '../../../design-system/display/checkbox/checkbox.component';
import { DobInputComponent } from '../../../design-system/inputs/date-inputs/dob-input.component';
import { FirstNameInputComponent } from '../../../design-system/inputs/name-inputs/first-name-input.component';
import { LastNameInputComponent } from '../../../design-system/inputs/name-inputs/last-name-input.component';
import { MiddleNameInputComponent } from '../../../design-system/inputs/name-inputs/middle-name-input.component';
import { RepeatingTextInputComponent } from '../../../design-system/inputs/repeating-text-input/repeating-text-input.component';
import { GenderSelectComponent } from '../../../design-system/inputs/select/gender-select.component';
import { controlValue } from '../documents/control-value';

export interface AboutYouAnswers {
  firstName: string;
  middleName: string | null;
  isMiddleNameOptional: boolean | null;
  lastName: string;
  additionalNames: string[];
  gender: string;
  dateOfBirth: string;
}

/** Names, gender and date of birth, as they stand on the documents. What stands between the tags follows the last name. */
@Component({
  selector: 'mb-about-you-fields',
  imports: [
    CheckboxComponent,
    DobInputComponent,
    FirstNameInputComponent,
    GenderSelectComponent,
    LastNameInputComponent,
    MiddleNameInputComponent,
    RepeatingTextInputComponent,
  ],
  template: `
    <zt-first-name-input [hintText]="nameHint()" [controlGroup]="controlGroup()" />
    <zt-middle-name-input
      [required]="!hasNoMiddleName()"
      [disabled]="!!hasNoMiddleName()"
      [controlGroup]="controlGroup()"
    />
    <zt-checkbox
      id="isMiddleNameOptional"
      [label]="noMiddleNameLabel()"
      [required]="false"
      [controlGroup]="controlGroup()"
    />
    <zt-last-name-input [hintText]="nameHint()" [controlGroup]="controlGroup()" />
    <ng-content />
    <zt-repeating-text-input
      controlName="additionalNames"
      label="Other name"
      subLabel="This is any other name you are known by"
      zt-automation-id="mb-about-you-additional-names"
      [maxLength]="40"
      [defaultValues]="additionalNames()"
      [controlGroup]="controlGroup()"
    />
    <zt-gender-select [controlGroup]="controlGroup()" />
    <zt-dob-input [controlGroup]="controlGroup()" />
  `,
  styles: `
    zt-checkbox {
      display: block;
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class AboutYouFieldsComponent {
  readonly controlGroup = input.required<FormGroup>();
  readonly nameHint = input('(as shown on your ID)');
  readonly noMiddleNameLabel = input("I don't have a middle name");
  /** Names that were told before. */
  readonly additionalNames = input<string[]>([]);

  /**
   * The input signal itself is handed over, not its value: a required input can't be read yet
   * while the fields are being initialised, and doing so would throw.
   */
  protected readonly hasNoMiddleName = controlValue<boolean>(
    this.controlGroup,
    'isMiddleNameOptional',
  );

  /**
   * The effect runs when the box is ticked, and again if the group is swapped while it is.
   * Unticking leaves the middle name null; the old text does not come back.
   */
  constructor() {
    effect(() => {
      if (this.hasNoMiddleName()) {
        this.controlGroup().patchValue({ middleName: null });
      }
    });
  }
}

/** The answers without what was left empty. */
export function aboutYouAnswer(form: FormGroup): AboutYouAnswers {
  // getRawValue also gives the values of disabled controls, which form.value leaves out. Other
  // controls in the group, such as nameOnCard, pass through the spread although the type doesn't
  // name them. A ticked box turns a leftover 'Lee' into null, and ['Ann', '', 'Bea'] becomes
  // ['Ann', 'Bea'].
  const answers = form.getRawValue() as AboutYouAnswers;
  return {
    ...answers,
    middleName: (!answers.isMiddleNameOptional && answers.middleName) || null,
    additionalNames: answers.additionalNames.filter(Boolean),
  };
}
