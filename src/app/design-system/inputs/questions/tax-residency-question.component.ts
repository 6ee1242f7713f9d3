/*
 * Asks whether the customer pays taxes elsewhere and, if so, in which countries. The rows live in
 * one form array that this class owns, and the array is put into the page's form or taken out of
 * it as the answer changes. Its presence there is what `taxResidencyAnswer()` later reads as yes
 * or no. Countries that are known from the start skip the question and put the array in at once.
 */
import { Component, computed, input, OnInit } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { YesNoAnswer, yesNoOptions } from '../../../core/model/question-options';
import { InfoBoxComponent } from '../../display/info-box/info-box.component';
import { RadioTileGroupComponent } from '../../display/radio-tile-group/radio-tile-group.component';
import type { NamedTaxCountry } from '../tax-residency/tax-country';
import { TaxCountriesInputComponent } from '../tax-residency/tax-countries-input.component';

export interface TaxResidencyAnswer {
  /** "Yes" means that there are taxes elsewhere. */
  fatcaNotApplicable: YesNoAnswer;
  /**
   * Empty when there are no taxes elsewhere.
   */
  taxCountries: NamedTaxCountry[];
}

/**
 * Where else the customer pays taxes. With `mandatoryCountries` it is known that there is such a country,
 * and only the list is shown. `taxResidencyAnswer()` reads the form.
 */
@Component({
  selector: 'mb-tax-residency-question',
  imports: [InfoBoxComponent, RadioTileGroupComponent, TaxCountriesInputComponent],
  template: `
    <zt-info-box title="Cheat sheet" [message]="hint()" />
    @if (!mandatoryCountries().length) {
      <zt-radio-tile-group
        theme="v2"
        direction="horizontal"
        id="fatcaNotApplicable"
        label="Are you a tax resident of a country other than Australia?"
        labelForError="your tax residency status"
        [options]="options"
        [selectDefaultValue]="false"
        [controlGroup]="controlGroup()"
      />
    }
    <div [hidden]="!elsewhere()">
      <mb-tax-countries-input
        [taxForm]="countriesForm"
        [taxCountries]="taxCountries()"
        [mandatoryCountries]="mandatoryCodes()"
      />
    </div>
  `,
  styleUrl: './question.scss',
})
export class TaxResidencyQuestionComponent implements OnInit {
  readonly controlGroup = input.required<FormGroup>();
  readonly mandatoryCountries = input<readonly NamedTaxCountry[]>([]);
  /** The countries told before. */
  readonly savedCountries = input<readonly NamedTaxCountry[]>([]);

  protected readonly options = yesNoOptions;
  private readonly answer = new FormControl<YesNoAnswer | null>(null);
  /**
   * On an array `Validators.required` rejects length 0, so "Yes" without a country keeps the form
   * invalid.
   */
  private readonly countries = new FormArray<FormGroup>([], Validators.required);
  /** Keeps the rows while the answer is "No": the page's form then goes without them. */
  protected readonly countriesForm = new FormGroup({ taxCountries: this.countries });

  /**
   * Undefined until the first answer, so the countries stay hidden at first.
   */
  private readonly answered = toSignal(this.answer.valueChanges);
  protected readonly elsewhere = computed(
    () => this.mandatoryCountries().length > 0 || this.answered() === YesNoAnswer.Yes,
  );
  protected readonly mandatoryCodes = computed(() =>
    this.mandatoryCountries().map(({ country }) => country),
  );
  /**
   * Mandatory countries come first and win over saved ones with the same code: USA mandatory with
   * USA and DEU saved gives USA, DEU.
   */
  protected readonly taxCountries = computed(() => [
    ...this.mandatoryCountries(),
    ...this.savedCountries().filter(({ country }) => !this.mandatoryCodes().includes(country)),
  ]);
  protected readonly hint = computed(() =>
    this.mandatoryCountries().length
      ? 'Tax residency status may apply if you have dual residency in multiple countries.'
      : "If you're only a resident in Australia, the answer is most likely no. But, this may apply if you have dual residency in multiple countries.",
  );

  ngOnInit(): void {
    const form = this.controlGroup();
    if (this.mandatoryCountries().length) {
      // `setControl` replaces a control that is there under this name, where `addControl` would
      // keep it and leave these rows unconnected. `fatcaNotApplicable` is not added, since nobody
      // is asked.
      form.setControl('taxCountries', this.countries);
      return;
    }
    form.setControl('fatcaNotApplicable', this.answer);
    // "No" and a cleared answer both remove the array, so half-filled rows can't block the form.
    // `setControl` also makes the page's form the parent of the array, so later changes in the
    // rows update its validity.
    this.answer.valueChanges.subscribe((answer) =>
      answer === YesNoAnswer.Yes
        ? form.setControl('taxCountries', this.countries)
        : form.removeControl('taxCountries'),
    );
  }
}

/**
 * Meant for a valid form: one without any answer has no `taxCountries` either and would read as
 * "No".
 */
export function taxResidencyAnswer(form: FormGroup): TaxResidencyAnswer {
  // `getRawValue` includes disabled controls, which `value` would leave out.
  const { taxCountries = [] } = form.getRawValue() as Partial<TaxResidencyAnswer>;
  // Looks for the control and not for the stored answer, because with mandatory countries there is
  // no such answer.
  const elsewhere = 'taxCountries' in form.controls;
  return { fatcaNotApplicable: elsewhere ? YesNoAnswer.Yes : YesNoAnswer.No, taxCountries };
}
