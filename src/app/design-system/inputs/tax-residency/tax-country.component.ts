import {
  booleanAttribute,
  Component,
  DestroyRef,
  inject,
  input,
  OnInit,
  output,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormArray, FormControl, FormGroup } from '@angular/forms';
import { map } from 'rxjs';
import { CheckboxComponent } from '../../display/checkbox/checkbox.component';
import { RadioTileGroupComponent } from '../../display/radio-tile-group/radio-tile-group.component';
import { ButtonComponent } from '../../foundation/button/button.component';
import { IntoViewDirective } from '../../foundation/layout-helpers/into-view.directive';
import { TinInputComponent } from '../identity-inputs/tin-input.component';
import { NamedTaxCountry, taxExemptionReasons } from './tax-country';

/** One country: its tax number, or why there is none. It puts a group of its own into the page's array. */
@Component({
  selector: 'mb-tax-country',
  host: { '[class.mandatory]': 'isMandatory()' },
  imports: [
    ButtonComponent,
    CheckboxComponent,
    IntoViewDirective,
    RadioTileGroupComponent,
    TinInputComponent,
  ],
  template: `
    @let code = taxCountry().country;
    @let exempt = exemption();
    <header>
      <h3>{{ taxCountry().name }}</h3>
      @if (!isMandatory()) {
        <zt-button
          isTertiary
          noPadding
          [isBlock]="false"
          [ariaLabel]="'Remove ' + taxCountry().name"
          (buttonClick)="deleted.emit()"
        >
          Remove
        </zt-button>
      }
    </header>
    <zt-tin-input
      controlName="identifier"
      [id]="'identifier-' + code"
      [country]="code"
      [controlGroup]="form"
      [required]="!exempt"
      [disabled]="exempt"
    />
    @if (!isMandatory()) {
      <zt-checkbox
        controlName="taxExemption"
        label="I don't have a TIN"
        [id]="'taxExemption-' + code"
        [controlGroup]="form"
        [required]="false"
      />
      @if (exempt) {
        <zt-radio-tile-group
          zt-into-view
          label="Please select a reason:"
          labelForError="an option for your TIN"
          controlName="taxExemptionReason"
          [id]="'taxExemptionReason-' + code"
          [controlGroup]="form"
          [options]="reasons"
          [selectDefaultValue]="false"
        />
      }
    }
  `,
  styleUrl: './tax-country.component.scss',
})
export class TaxCountryComponent implements OnInit {
  private readonly destroyRef = inject(DestroyRef);

  readonly formArray = input(new FormArray<FormGroup>([]));
  readonly taxCountry = input.required<NamedTaxCountry>();
  /** The country always issues a number, and cannot be taken off the list. */
  readonly isMandatory = input(false, { transform: booleanAttribute });

  readonly deleted = output<void>();

  protected readonly reasons = taxExemptionReasons.map((reason) => ({
    label: reason,
    value: reason,
  }));
  private readonly taxExemption = new FormControl<boolean | null>(null);
  protected readonly form = new FormGroup({
    country: new FormControl(''),
    name: new FormControl(''),
    identifier: new FormControl<string | null>(null),
    taxExemption: this.taxExemption,
    taxExemptionReason: new FormControl<string | null>(null),
  });
  protected readonly exemption = toSignal(this.taxExemption.valueChanges.pipe(map(Boolean)), {
    initialValue: false,
  });

  ngOnInit(): void {
    this.form.patchValue(this.taxCountry());
    if (this.isMandatory()) {
      this.taxExemption.disable();
    }
    this.taxExemption.valueChanges
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((exempt) => exempt && this.form.controls.identifier.reset());
    this.formArray().push(this.form);
  }
}
