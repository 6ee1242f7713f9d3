/*
 * Asks for the details of a birth certificate, one step opening the next. The chosen state selects
 * a rule, the rule offers the document fields and their length limits, and the chosen document
 * field decides which single input is shown. All inputs write into the one form group handed in by
 * the parent, and the signals here read their values back out of it. A change of state empties
 * everything that depended on the old one.
 */
import { Component, computed, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { AustralianState } from '../../../data/addresses/addresses';
import { birthCertificateRules } from '../../../data/identity-documents/birth-certificates';
import { BirthCertificateDocumentField } from '../../../data/identity-documents/identity-document';
import { StateSelectComponent } from '../../../design-system/inputs/address/state-select.component';
import { DateInputComponent } from '../../../design-system/inputs/date-inputs/date-input.component';
import { InputComponent } from '../../../design-system/inputs/input/input.component';
import { SelectComponent } from '../../../design-system/inputs/select/select.component';
import { controlValue } from './control-value';

/** An Australian birth certificate: the state decides by what it can be found. */
@Component({
  selector: 'zt-birth-certificate',
  imports: [DateInputComponent, InputComponent, SelectComponent, StateSelectComponent],
  template: `
    <zt-state-select
      id="registrationState"
      zt-automation-id="birth-certificate-state"
      [controlGroup]="controlGroup()"
      (ztChange)="clearDocument()"
    />
    @if (rule(); as rule) {
      <!-- Where there is only one way, it is answered already. -->
      <zt-select
        id="birthCertificateDocumentField"
        label="Choose document field"
        zt-automation-id="birth-certificate-document-field"
        [hidden]="rule.documentFields.length === 1"
        [options]="rule.documentFields"
        [defaultValue]="rule.documentFields[0]"
        [controlGroup]="controlGroup()"
      />
      @switch (field()) {
        @case (fields.registrationNumber) {
          <zt-input
            id="registrationNumber"
            label="Registration Number"
            placeholder="Enter your Registration Number"
            zt-automation-id="birth-certificate-registration-number"
            [minLength]="rule.registrationNumber[0]"
            [maxLength]="rule.registrationNumber[1]"
            [controlGroup]="controlGroup()"
          />
        }
        @case (fields.certificateNumber) {
          <zt-input
            id="certificateNumber"
            label="Certificate Number"
            placeholder="Enter your Certificate Number"
            zt-automation-id="birth-certificate-certificate-number"
            [minLength]="rule.certificateNumber[0]"
            [maxLength]="rule.certificateNumber[1]"
            [controlGroup]="controlGroup()"
          />
        }
        @case (fields.registrationDate) {
          <zt-date-input
            id="registrationDate"
            label="Registration Date"
            hintText="(DD/MM/YYYY)"
            zt-automation-id="birth-certificate-registration-date"
            [controlGroup]="controlGroup()"
          />
        }
      }
    }
  `,
})
export class BirthCertificateComponent {
  readonly controlGroup = input.required<FormGroup>();

  protected readonly fields = BirthCertificateDocumentField;
  /**
   * `controlValue` turns an observable into a signal and needs an injection context, so these
   * calls belong in field initialisers. The value is null until the form has been read.
   */
  protected readonly field = controlValue<BirthCertificateDocumentField>(
    this.controlGroup,
    'birthCertificateDocumentField',
  );
  /**
   * Without a state this is null and the template stops after the state select. With 'NSW' it is
   * the NSW entry, whose number limits are pairs: index 0 is the shortest length and index 1 the
   * longest.
   */
  protected readonly rule = computed(() => {
    const state = this.state();
    return state && birthCertificateRules[state];
  });
  /**
   * Declared after `rule` without harm, since a computed runs only when it is first read, and that
   * happens after the fields are set.
   */
  private readonly state = controlValue<AustralianState>(this.controlGroup, 'registrationState');

  /** A number of one state means nothing in another. */
  protected clearDocument(): void {
    // One patch covers all the dependent fields, and `patchValue` skips names that have no control
    // at the moment. The state itself is left out, as it has just been chosen.
    this.controlGroup().patchValue({
      birthCertificateDocumentField: null,
      certificateNumber: null,
      registrationNumber: null,
      registrationDate: null,
    });
  }
}
