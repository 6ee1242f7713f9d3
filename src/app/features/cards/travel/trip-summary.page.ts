/*
 * Shows the trip collected in the store and hands over to the travel service when the customer
 * submits it. The details are turned into rows of HTML for the review table, and rows without
 * content are left out. Below them the customer can copy the international support number, which
 * is shown formatted but copied as configured.
 */
import { Component, computed, inject } from '@angular/core';
import { format, parseISO } from 'date-fns';
import { InternationalCustomerSupportPhoneNumber } from '../../../core/config/support-numbers';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { ClipboardService } from '../../../core/overlays/clipboard.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { TravelNotificationService } from '../../../data/travel-notifications/travel-notification.service';
import { TravelNotificationStore } from '../../../data/travel-notifications/travel-notification.store';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { InternationalAusPhoneNumberPipe } from '../../../design-system/display/pipes/international-aus-phone-number.pipe';
import {
  ReviewSection,
  ReviewTableComponent,
} from '../../../design-system/display/review-table/review-table.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';

/** A last look at the trip before the bank hears of it. */
@Component({
  selector: 'page-trip-summary',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ListOptionsComponent, ReviewTableComponent],
  template: `
    <zt-action-page heading="Trip summary" actionText="Submit trip" (action)="submit()">
      <zt-review-table [reviewSections]="[travelDetailsSection()]" [showAction]="false" />
      <zt-list-options [listOptions]="[supportNumberOption]" (optionSelected)="copyToClipboard()" />
    </zt-action-page>
  `,
  styles: `
    zt-list-options {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class TripSummaryPage {
  private readonly clipboardService = inject(ClipboardService);
  private readonly travelNotificationService = inject(TravelNotificationService);
  /**
   * This is the signal itself, not its value, so the section below follows later changes in the
   * store.
   */
  private readonly travelDetails = inject(TravelNotificationStore).travelDetails;

  /**
   * The pipe is created by hand because the text is built in the class and not in the template.
   */
  protected readonly supportNumberOption = {
    id: 'support-number',
    text: `Copy and save our international number ${new InternationalAusPhoneNumberPipe().transform(InternationalCustomerSupportPhoneNumber)}`,
    iconRight: 'copy',
  };
  protected readonly travelDetailsSection = computed((): ReviewSection => {
    const { countries, departureDate, returnDate, email, phoneNumber } = this.travelDetails();
    // A missing date leaves an empty entry, which paragraphs() turns into nothing. With no return
    // date only "Departure: 01/04/2026" is shown.
    const dates = [
      departureDate && `Departure: ${toDay(departureDate)}`,
      returnDate && `Return: ${toDay(returnDate)}`,
    ];
    // Each display is markup, so names and contact details go through plainTextToHtml before they
    // are put between tags. A new row with text from outside must do the same.
    const rows = [
      {
        id: 'countries',
        label: countries.length > 1 ? 'Countries' : 'Country',
        display: `<ul>${countries.map(({ name }) => `<li>${plainTextToHtml(name)}</li>`).join('')}</ul>`,
      },
      { id: 'travel-dates', label: 'Travel dates', display: paragraphs(dates) },
      {
        id: 'contact-details',
        label: 'Alternative contact information',
        display: paragraphs([email, phoneNumber]),
      },
    ];
    // An empty display drops the row: without email and phone number the contact row vanishes. The
    // countries row stays even for an empty list, since its display still holds the ul tags.
    return {
      reviewItems: rows.filter(({ display }) => display).map((row) => ({ ...row, isHtml: true })),
    };
  });

  /**
   * Passes no data, as the trip was already stored by the earlier steps.
   */
  protected submit(): void {
    this.travelNotificationService.submit();
  }

  protected copyToClipboard(): void {
    void this.clipboardService.copyToClipboard(InternationalCustomerSupportPhoneNumber);
  }
}

/**
 * Turns '2026-04-01' into '01/04/2026'. format throws on an invalid date, so callers check for a
 * missing one first.
 */
const toDay = (date: string) => format(parseISO(date), 'dd/MM/yyyy');

/**
 * Wraps each text in its own paragraph and skips null and empty ones; if none is left the result
 * is an empty string, which the row filter relies on.
 */
const paragraphs = (texts: (string | null)[]) =>
  texts.map((text) => (text ? `<p>${plainTextToHtml(text)}</p>` : '')).join('');
