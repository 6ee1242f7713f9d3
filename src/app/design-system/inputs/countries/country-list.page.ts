/*
 * Shows the countries of the store in a searchable list and closes the modal with what was chosen.
 * `items` filters and ticks the countries, `groups` arranges them, and a tap goes to `choose`. A
 * single choice closes at once; with `multiSelect` the taps collect in `chosen` until `save` finds
 * no error. The optional form group mirrors `chosen` and serves only to check it.
 */
import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  OnInit,
  signal,
} from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { CountriesActions, selectCountries } from '../../../core/content/countries.slice';
import type { Country } from '../../../core/content/country-table';
import { ErrorTexts, formHelpers } from '../../../core/helpers/form-helpers';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { SearchFilterComponent } from '../../display/search-filter/search-filter.component';
import { SearchResultComponent } from '../../display/search-result/search-result.component';
import { BaguetteComponent } from '../../foundation/action-page/baguette.component';

/**
 * The shape that the store and the search lists share. `toCountry` turns it into a `Country`,
 * where `value` becomes `code` and `label` becomes `name`.
 */
interface CountryItem {
  label: string;
  /** Three-letter code. */
  value: string;
  selected?: boolean;
}

/**
 * The order here is the order on the page.
 */
const popular = ['AUS', 'GBR', 'USA', 'DEU', 'FRA', 'JPN'];

/** Territories that issue no papers of their own. */
export const excludedCountryCodes: readonly string[] = (
  'ALA ASM ATA BES BLM CCK CUW CXR FLK GLP GUM KOS MAF MNP ' +
  'MTQ NCL NFK PCN PYF REU SHP SJM SPM SXM TA UMI VAT'
).split(' ');

/**
 * Finds a country by its name and closes with it, `{ code, name }`. With `multiSelect` a tap ticks, and
 * "Save" closes with the list of all that are ticked, as soon as the rules of `formGroup` allow it.
 */
@Component({
  selector: 'page-country-list',
  imports: [BaguetteComponent, SearchFilterComponent, SearchResultComponent],
  template: `
    <zt-search-filter
      [list]="{ items: items() }"
      [title]="title()"
      [subTitle]="multiSelect() ? subTitle() : undefined"
      [searchLabel]="searchLabel()"
      [hasCancel]="hasCancel()"
      [hasSeparator]="hasSeparator()"
      [multiSelect]="multiSelect()"
      [removeSelected]="removeSelected()"
      [submitTitle]="multiSelect() ? 'Save' : undefined"
      [showInitialContent]="!showSingleList()"
      noResultsText="No country has that name."
      (selected)="choose($event)"
      (apply)="save()"
      (cancelled)="cancel()"
    >
      @for (group of groups(); track group.label) {
        <zt-search-result
          [list]="group"
          [multiSelect]="multiSelect()"
          [removeSelected]="removeSelected()"
          (selected)="choose($event)"
        />
      }
    </zt-search-filter>
    <zt-baguette [text]="error()" />
  `,
})
export class CountryListPage implements OnInit {
  static readonly modalName = PageKey.CountryListPage;

  private readonly store = inject(Store);
  private readonly modalService = inject(ModalService);

  readonly title = input<string>();
  readonly subTitle = input('Select multiple if it applies to you');
  readonly searchLabel = input('Search for country');
  readonly hasCancel = input(true);
  readonly hasSeparator = input(false, { transform: booleanAttribute });
  /** Without the group of popular countries. */
  readonly showSingleList = input(false, { transform: booleanAttribute });
  readonly multiSelect = input(false, { transform: booleanAttribute });
  /**
   * Read once in `ngOnInit`; a later change does not alter the ticks.
   */
  readonly selectedCountriesArr = input<readonly CountryItem[]>([]);
  /** The countries chosen already are not offered, in place of being ticked. */
  readonly removeSelected = input(false, { transform: booleanAttribute });
  readonly removeAustralia = input(false, { transform: booleanAttribute });
  readonly excludedCountries = input(excludedCountryCodes);
  /** Chosen for good: not offered, but part of the result. */
  readonly preFilledNotEditableCodes = input<readonly string[]>([]);
  /** Has one control, `countries`, whose rules "Save" obeys. */
  readonly formGroup = input<FormGroup>();
  readonly errorMessages = input<ErrorTexts>({});

  private readonly countries = this.store.selectSignal(selectCountries);
  /**
   * In the order of choosing. Write it through `take` only, or the control in `formGroup` falls
   * out of step.
   */
  private readonly chosen = signal<readonly Country[]>([]);
  protected readonly error = signal('');

  protected readonly items = computed<CountryItem[]>(() => {
    // A set, as the three sources may overlap: AUS can be both prefilled and removed by
    // `removeAustralia`.
    const left = new Set([
      ...this.excludedCountries(),
      ...this.preFilledNotEditableCodes(),
      ...(this.removeAustralia() ? ['AUS'] : []),
    ]);
    const chosen = new Set(this.chosen().map(({ code }) => code));
    return this.countries()
      .filter(({ value }) => !left.has(value))
      .map((country) => ({ ...country, selected: chosen.has(country.value) }));
  });
  /**
   * Popular countries stay in the full list as well. Both groups hold the same item objects, so a
   * tick shows in both places.
   */
  protected readonly groups = computed(() => {
    const items = this.items();
    // A code without an item adds nothing: with `removeAustralia` and the default exclusions, at
    // most five of the six are left. The first group vanishes when none is.
    const popularItems = popular.flatMap((code) => items.find(({ value }) => value === code) ?? []);
    return [
      { label: 'Popular countries', items: popularItems },
      { label: 'Countries', items },
    ].filter((group) => group.items.length > 0);
  });

  ngOnInit(): void {
    this.store.dispatch(CountriesActions.getCountries());
    // Prefilled countries have to be among these to reach the result. `items` does not offer them,
    // so no tap can take them out again.
    this.take(this.selectedCountriesArr().map(toCountry));
  }

  /**
   * With `multiSelect` a tap toggles: from JPN, FRA a tap on JPN leaves FRA, and a second tap
   * gives FRA, JPN, because a country is added at the end.
   */
  protected choose(item: CountryItem): void {
    const country = toCountry(item);
    if (!this.multiSelect()) {
      void this.modalService.dismiss(country);
      return;
    }
    const others = this.chosen().filter(({ code }) => code !== country.code);
    // A shorter list means that the country was in it, so this tap removes it.
    this.take(others.length < this.chosen().length ? others : [...others, country]);
  }

  /**
   * Without a form group, or without a `countries` control in it, there is no rule to obey and the
   * page closes with the list as it is. Otherwise the first error is shown and the page stays
   * open.
   */
  protected save(): void {
    const control = this.formGroup()?.get('countries');
    control?.markAsDirty();
    const [error] = control ? formHelpers.inputErrors(control) : [];
    if (error) {
      this.error.set(formHelpers.getErrorMessage(this.errorMessages(), error));
    } else {
      void this.modalService.dismiss(this.chosen());
    }
  }

  /**
   * Closes without a value, which the caller must tell apart from a list.
   */
  protected cancel(): void {
    void this.modalService.dismiss();
  }

  /**
   * Clears the old message, since it spoke of the previous choice. `setValue` runs the control's
   * rules again, so `save` finds errors that fit the current list.
   */
  private take(chosen: readonly Country[]): void {
    this.chosen.set(chosen);
    this.error.set('');
    this.formGroup()?.get('countries')?.setValue(chosen);
  }
}

function toCountry({ label, value }: CountryItem): Country {
  return { code: value, name: label };
}
