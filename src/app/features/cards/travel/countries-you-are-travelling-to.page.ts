/*
 * Lets the customer pick the countries of a trip and puts them into the travel store. Two forms
 * are involved: one inside the select's options holds the selection with its rules, and the page's
 * own form supplies the result under the id destinations. The action button stores the list and
 * goes on to the travel dates.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Country } from '../../../core/content/country-table';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { TravelNotificationStore } from '../../../data/travel-notifications/travel-notification.store';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CountryMultiSelectComponent } from '../../../design-system/inputs/countries/country-multi-select.component';

/**
 * Feeds the validator and both texts, so the limit and its wording change together.
 */
const MAX_COUNTRIES = 20;

/** Where the card will be used. */
@Component({
  selector: 'page-countries-you-are-travelling-to',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, CountryMultiSelectComponent, InfoBoxComponent],
  template: `
    <zt-action-page
      heading="What countries are you travelling to?"
      [controlGroup]="travelNotificationForm"
      (action)="next()"
    >
      <zt-info-box message="If your plans change, add a new trip notification" />
      <zt-country-multi-select
        id="destinations"
        label="Add every country you're planning to visit including any stopovers"
        [additionalErrorMessages]="{ required: 'Add a country to continue' }"
        [options]="countrySelectOption"
        [modalOptions]="countrySelectModalOption"
        [controlGroup]="travelNotificationForm"
      />
    </zt-action-page>
  `,
  styles: `
    zt-info-box {
      display: block;
      margin-bottom: var(--zt-space-6);
    }
  `,
})
export class CountriesYouAreTravellingToPage {
  private readonly routingService = inject(RoutingService);
  private readonly travelNotificationStore = inject(TravelNotificationStore);

  /**
   * Starts empty. next() relies on the select to add its value under destinations, the id given in
   * the template.
   */
  protected readonly travelNotificationForm = new FormGroup({});
  /**
   * The rules accept 1 to 20 countries: an empty array fails required, and a list of 21 fails the
   * length check. The message keys have to match Angular's error names, hence maxlength in lower
   * case although the validator is called maxLength. Excluded countries are given as three-letter
   * codes, and Australia is left out by a flag of its own.
   */
  protected readonly countrySelectOption = {
    title: 'Select every country you plan to visit',
    subTitle: `You can add up to ${MAX_COUNTRIES} countries to your trip`,
    errorMessages: {
      required: 'Select a country.',
      maxlength: `Add a new trip if you're travelling to more than ${MAX_COUNTRIES} countries.`,
    },
    formGroup: new FormGroup({
      countries: new FormControl<Country[]>(
        [],
        [Validators.required, Validators.maxLength(MAX_COUNTRIES)],
      ),
    }),
    // The bank's cards don't work there.
    excludedCountries: ['CUB', 'IRN', 'PRK', 'SYR'],
    removeAustralia: true,
    showSingleList: true,
    hasCancel: false,
    hasSeparator: true,
  };
  /** A sheet: dragged away it leaves everything as it was. */
  protected readonly countrySelectModalOption = {
    backdropDismiss: true,
    showBackdrop: true,
    breakpoints: [0, 1],
    initialBreakpoint: 1,
  };

  /**
   * Updates the store before the navigation starts, because the destinations aren't handed over in
   * the navigation state.
   */
  protected next(): void {
    // The form is declared without controls, so the cast supplies the type of the field that the
    // select adds.
    const { destinations } = this.travelNotificationForm.value as { destinations: Country[] };
    this.travelNotificationStore.updateTravelDestinations(destinations);
    void this.routingService.navigateForward(PageKey.TravelNotificationTravelDatesPage);
  }
}
