/*
 * Keeps a list of countries in a form control and shows it as rows, those that are not prefilled
 * with a way to remove them. New ones are chosen in `CountryListPage`, opened as a modal with a
 * copy of the list and a form group of its own. The field's control therefore stays as it is while
 * the user ticks, and changes only when the modal closes with a list that is not empty.
 */
import { Component, computed, inject, input, OnInit, ViewEncapsulation } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Country } from '../../../core/content/country-table';
import { ModalRequest, ModalService } from '../../../core/overlays/modal.service';
import { choose } from '../../display/control-state';
import { BaseFormControl } from '../base-form-control/base-form-control';
import { FieldErrorComponent } from '../error-message/field-error.component';
import { AddButtonComponent } from './add-button.component';
import { CountryListPage } from './country-list.page';

/** Several countries, in the order in which they were chosen. The value is a list of `{ code, name }`. */
@Component({
  selector: 'zt-country-multi-select',
  encapsulation: ViewEncapsulation.None,
  imports: [AddButtonComponent, FieldErrorComponent],
  template: `
    <div class="zt-select zt-country-multi-select" [id]="elementId()">
      <div class="zt-select__label" [class.sr-only]="srOnlyLabel()">
        <span [id]="hashId + '-label'">{{ label() }}</span>
        &ngsp;
        @if (!required() && displayOptional()) {
          <span class="zt-select__hint">(optional)</span>
        }
        @if (subLabel()) {
          <div class="zt-select__sub-label" [innerHTML]="subLabel()"></div>
        }
      </div>
      <zt-add-button
        text="Country"
        [invalid]="isInvalid()"
        [nameInErrors]="nameInErrors()"
        [describedBy]="hashId + '-label ' + hashId + '-error'"
        [automationId]="elementId() + '-toggle'"
        (add)="openCountryListModal($event)"
      />
      <zt-field-error [field]="this" />
      @if (countries().length) {
        <ul class="zt-select__multiple-value-wrapper">
          @for (country of countries(); track country.code; let i = $index) {
            <li>
              @if (preFilledNotEditableCodes().includes(country.code)) {
                <div class="zt-select__value-wrapper">
                  {{ country.name }}
                  <span class="zt-select__hint">Provided</span>
                </div>
              } @else {
                <button
                  type="button"
                  class="zt-select__value-wrapper"
                  (click)="removeSelectedOption(i)"
                >
                  {{ country.name }}
                  <span class="zt-select__cta">Remove</span>
                </button>
              }
            </li>
          }
        </ul>
      }
    </div>
  `,
  styleUrl: '../select/select-view.component.scss',
})
export class CountryMultiSelectComponent extends BaseFormControl implements OnInit {
  private readonly modalService = inject(ModalService);

  /** Inputs of the country list page that are to differ from those of this field. */
  readonly options = input<object>({});
  readonly modalOptions = input<ModalRequest['options']>();
  /** Countries that the bank knows: they stay. */
  readonly preFilledNotEditableCodes = input<readonly string[]>([]);
  readonly minLength = input<number>();

  /**
   * A control without a value counts as an empty list, so the template and the methods need no
   * null check.
   */
  protected readonly countries = computed<readonly Country[]>(() => this.value() ?? []);
  protected readonly elementId = computed(() => `country-multi-select-${this.id()}`);

  /**
   * The base class goes first, because the control must exist before the default is written. A
   * default replaces whatever value the control held.
   */
  override ngOnInit(): void {
    super.ngOnInit();
    if (this.defaultValue()) {
      this.control()!.setValue(this.defaultValue());
    }
  }

  /**
   * Current countries are mapped to the `label` and `value` form that the page expects. `options`
   * is spread last in `data`, so it can override each setting before it.
   */
  openCountryListModal(event: MouseEvent): void {
    if (!this.minLength()) {
      this.requireAtLeast(1);
    }
    // Both rules are needed, because `Validators.minLength` lets an empty list pass. With a
    // `minLength` of 2, no country gives "Select a country.", one gives the text of `tooFew`, and
    // two are accepted.
    const rules = [Validators.required, Validators.minLength(this.minLength() ?? 1)];
    void this.modalService.show<Country[] | object>({
      modalComponent: CountryListPage,
      event,
      options: this.modalOptions(),
      data: {
        errorMessages: { required: 'Select a country.', minlength: tooFew },
        formGroup: new FormGroup({ countries: new FormControl<Country[]>([], rules) }),
        multiSelect: true,
        preFilledNotEditableCodes: this.preFilledNotEditableCodes(),
        selectedCountriesArr: this.countries().map(({ code, name }) => ({
          label: name,
          value: code,
        })),
        ...this.options(),
      },
      // Cancelling brings no array, and an empty list is ignored too, so closing the modal can
      // replace the countries but never clear them.
      willDismiss: (chosen) => {
        if (Array.isArray(chosen) && chosen.length) {
          this.updateControlValue(chosen);
        }
      },
    });
  }

  /**
   * `toSpliced` returns a new list and leaves the one in the control untouched: index 1 of AUS,
   * JPN gives AUS. The index must not be that of a prefilled country; the template draws no button
   * for those.
   */
  removeSelectedOption(index: number): void {
    this.updateControlValue(this.countries().toSpliced(index, 1));
  }

  /**
   * The one path for changes by the user, from the modal as well as from "Remove".
   */
  updateControlValue(countries: readonly Country[]): void {
    choose(this.control(), countries);
  }

  /**
   * Adds the rule when `minLength` gets a value other than zero; every change still goes to the
   * base class first.
   */
  protected override settingChanged(name: string): void {
    super.settingChanged(name);
    const least = this.minLength();
    if (name === 'minLength' && least) {
      this.requireAtLeast(least);
    }
  }

  private requireAtLeast(least: number): void {
    // The key is spelled in lower case because that is the name under which `Validators.minLength`
    // reports its error.
    this.addValidator('minlength', Validators.minLength(least), tooFew);
  }
}

/**
 * Read only inside methods, which run after the module has loaded, so it may stand below the
 * class.
 */
const tooFew = 'Not enough countries selected';
