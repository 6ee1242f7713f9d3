/*
 * Shows customers the name and birthday the bank holds, for them to confirm rather than edit. The
 * details come from the store as a signal, `rows` turns them into labelled lists of values, and
 * the template prints a row without values as N/A. Nothing is saved on the way out; `next()` just
 * opens the address question.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { format, parseISO } from 'date-fns';
import { AusLongDateFormat } from '../../../core/model/dates';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { selectCustomerDetails } from '../../../data/customer/customer-details.selectors';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ConfirmationLineComponent } from './confirmation-line.component';

/** The customer's name can only be changed by phone. */
@Component({
  selector: 'page-financial-crime-about-you',
  imports: [ActionPageComponent, ConfirmationLineComponent, InfoBoxComponent],
  template: `
    <zt-action-page heading="All about you" (action)="next()">
      <zt-info-box
        type="warning"
        title="Give us a call if you need to update your name"
        message="We'll remind you at the end of the form"
      />
      <dl>
        @for (row of rows(); track row.label) {
          <div>
            <dt>{{ row.label }}</dt>
            @for (value of row.values; track value) {
              <dd [attr.zt-automation-id]="row.id">{{ value }}</dd>
            } @empty {
              <dd [attr.zt-automation-id]="row.id">N/A</dd>
            }
          </div>
        }
      </dl>
      <mb-confirmation-line
        zt-pre-action
        zt-automation-id="mb-financial-crime-about-you__disclaimer"
      />
    </zt-action-page>
  `,
  styles: `
    dl {
      margin: var(--zt-space-6) 0 0;
      padding-inline-start: var(--zt-space-4);
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      box-shadow: var(--zt-shadow-tile);
    }
    div {
      padding: var(--zt-space-3) var(--zt-space-4) var(--zt-space-3) 0;
    }
    div + div {
      border-top: 1px solid var(--zt-line);
    }
    dt {
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
    }
    dd {
      margin: 0;
      font-weight: 500;
      overflow-wrap: anywhere;
    }
  `,
})
export class FinancialCrimeAboutYouPage {
  private readonly routingService = inject(RoutingService);
  private readonly customer = inject(Store).selectSignal(selectCustomerDetails);

  /**
   * Values are lists because a customer can have several other names, while the remaining rows
   * hold one value at most. The labels serve as track keys in the template and must stay distinct.
   */
  protected readonly rows = computed(() => {
    const { firstName, middleName, additionalNames, lastName, dateOfBirth } = this.customer();
    // The final filter drops null, undefined and empty values: a missing middle name goes from
    // [null] to [] and ends up as N/A. The check on `dateOfBirth` keeps a missing date away from
    // parseISO. That function reads a date without a time as local midnight, so the day doesn't
    // shift with the time zone.
    return [
      { id: 'customer-first-name', label: 'First name', values: [firstName] },
      { id: 'customer-middle-name', label: 'Middle name', values: [middleName] },
      { id: 'customer-other-names', label: 'Other name(s)', values: additionalNames ?? [] },
      { id: 'customer-last-name', label: 'Last name', values: [lastName] },
      {
        id: 'customer-dob',
        label: 'Birthday',
        values: [dateOfBirth && format(parseISO(dateOfBirth), AusLongDateFormat)],
      },
    ].map((row) => ({ ...row, values: row.values.filter(Boolean) }));
  });

  protected next(): void {
    void this.routingService.navigateForward(PageKey.FinancialCrimeYourAddressPage);
  }
}
