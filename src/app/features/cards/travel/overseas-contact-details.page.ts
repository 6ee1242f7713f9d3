/*
 * Collects an optional second email address and mobile number for a trip, and recommends passkeys
 * to customers who don't log in with one. Both ways forward write to the travel store before the
 * trip summary opens: one stores what the form holds, the other stores nulls. The passkey link
 * leads to another page and leaves the store as it is.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { LoginMethod } from '../../../core/model/login';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { TravelNotificationStore } from '../../../data/travel-notifications/travel-notification.store';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { EmailInputComponent } from '../../../design-system/inputs/contact-inputs/email-input.component';
import { PhoneInputComponent } from './phone-input.component';

/** How the bank reaches the customer during the trip. */
@Component({
  selector: 'page-overseas-contact-details',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ActionPageComponent,
    ButtonComponent,
    EmailInputComponent,
    InfoBoxComponent,
    LinkComponent,
    PhoneInputComponent,
  ],
  template: `
    <zt-action-page
      heading="How can we contact you overseas?"
      [controlGroup]="overseasContactDetailsForm"
      (action)="next()"
    >
      <p>
        We'll use these details to contact you if we detect any unusual activity while you're
        overseas.
      </p>
      <p>This will not replace the email address or mobile number stored on your profile.</p>
      <zt-email-input
        id="alternateEmail"
        label="Alternate email address"
        [required]="false"
        [displayOptional]="true"
        [controlGroup]="overseasContactDetailsForm"
      />
      <zt-phone-input
        id="alternateMobileNumber"
        label="Alternate mobile number"
        [required]="false"
        [displayOptional]="true"
        [additionalErrorMessages]="{
          minlength: 'Mobile number requires at least 7 digits',
          pattern: 'Please enter a valid mobile number',
        }"
        [controlGroup]="overseasContactDetailsForm"
      />
      @if (!isPasskeyUser) {
        <zt-info-box
          type="warning"
          message="We strongly recommend enabling passkeys for secure access to the Moravel app, especially while you're overseas."
        >
          <zt-link [hasIcon]="false" (linkClick)="enablePasskey()">Enable passkeys</zt-link>
        </zt-info-box>
      }
      <zt-button zt-post-action isSecondary (buttonClick)="skip()">Skip</zt-button>
    </zt-action-page>
  `,
  styles: `
    p + p {
      margin-top: var(--zt-space-3);
    }

    zt-email-input,
    zt-phone-input,
    zt-info-box {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class OverseasContactDetailsPage {
  /**
   * Used for both the trip summary and the passkey page; contact details travel through the store,
   * not through the navigation.
   */
  private readonly routingService = inject(RoutingService);
  private readonly travelNotificationStore = inject(TravelNotificationStore);

  /**
   * Both controls exist from the start, with null for nothing entered. Their names match the ids
   * of the inputs in the template and the fields that the store expects, so the form value can be
   * handed over unchanged.
   */
  protected readonly overseasContactDetailsForm = new FormGroup({
    alternateEmail: new FormControl<string | null>(null),
    alternateMobileNumber: new FormControl<string | null>(null),
  });
  /**
   * The signal is read once during construction, which makes this a plain boolean for the
   * template. A log-in method that isn't known also gives false, so the recommendation is shown.
   */
  protected readonly isPasskeyUser =
    inject(Store).selectSignal(
      clientStorageSelectors.selectGetUnsecureClientStorageByKey('loginMethod'),
    )() === LoginMethod.passkey;

  protected next(): void {
    // The raw value contains both fields, even for a disabled control. With only an email address
    // entered and the other field untouched, the store gets that address and null for the mobile
    // number.
    this.travelNotificationStore.updateContactDetails(
      this.overseasContactDetailsForm.getRawValue(),
    );
    this.goOn();
  }

  /**
   * Writes nulls instead of just moving on, so that details stored on an earlier pass through this
   * page don't stay with the trip. Anything typed into the form is ignored.
   */
  protected skip(): void {
    this.travelNotificationStore.updateContactDetails({
      alternateEmail: null,
      alternateMobileNumber: null,
    });
    this.goOn();
  }

  /**
   * Doesn't store what has been typed so far; only next() and skip() write contact details.
   */
  protected enablePasskey(): void {
    void this.routingService.navigateForward(PageKey.PasskeyManagementPage);
  }

  /**
   * The common end of next() and skip(). Both call it after updating the store, so the update is
   * made before the summary is opened.
   */
  private goOn(): void {
    void this.routingService.navigateForward(PageKey.TravelNotificationTripSummary);
  }
}
