/*
 * Lets the customer enter a tax file number or claim an exemption with a reason. The two exclude
 * each other through resets: ticking the box clears the number, and so does picking a reason. The
 * tick itself is also kept in the form, as `taxExemption`.
 */
import { Component, input, OnInit } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, type FormGroup } from '@angular/forms';
import { pensionOptions } from '../../../core/model/question-options';
import { CheckboxComponent } from '../../display/checkbox/checkbox.component';
import { RadioTileGroupComponent } from '../../display/radio-tile-group/radio-tile-group.component';
import { IntoViewDirective } from '../../foundation/layout-helpers/into-view.directive';
import { TfnInputComponent } from '../identity-inputs/tfn-input.component';

/** Adds `taxNumber` and `taxExemptionReason` to the form: one of the two, or neither. */
@Component({
  selector: 'mb-tax-number-question',
  imports: [CheckboxComponent, IntoViewDirective, RadioTileGroupComponent, TfnInputComponent],
  template: `
    <zt-tfn-input id="taxNumber" [required]="false" [controlGroup]="controlGroup()" />
    <zt-checkbox
      id="taxExemption"
      label="I'd like to claim a TFN exemption"
      [required]="false"
      [controlGroup]="controlGroup()"
    />
    @if (exempt()) {
      <zt-radio-tile-group
        zt-into-view
        id="exemptionGroup"
        controlName="taxExemptionReason"
        label="Please select a reason"
        labelForError="an option to claim a TFN exemption"
        [options]="reasons"
        [selectDefaultValue]="false"
        [controlGroup]="controlGroup()"
        (change)="taxNumber.reset()"
      />
    }
  `,
  styles: `
    zt-radio-tile-group {
      display: block;
      margin: var(--zt-space-4) 0 0 var(--zt-space-8);
    }
  `,
})
export class TaxNumberQuestionComponent implements OnInit {
  readonly controlGroup = input.required<FormGroup>();

  protected readonly reasons = pensionOptions;
  /**
   * Held as a field because both the subscription and the template's `(change)` handler reset it.
   */
  protected readonly taxNumber = new FormControl<string | null>(null);
  private readonly taxExemption = new FormControl(false);
  /**
   * `valueChanges` doesn't emit the present value, hence the initial false that keeps the reasons
   * hidden at first.
   */
  protected readonly exempt = toSignal(this.taxExemption.valueChanges, { initialValue: false });

  /**
   * Runs before the child fields are created, so the group already has these controls when the
   * fields receive it.
   */
  ngOnInit(): void {
    this.controlGroup().addControl('taxNumber', this.taxNumber);
    this.controlGroup().addControl('taxExemption', this.taxExemption);
    // Only ticking clears the number. A number typed after that stays until a reason is picked.
    this.taxExemption.valueChanges.subscribe((exempt) => exempt && this.taxNumber.reset());
  }
}
