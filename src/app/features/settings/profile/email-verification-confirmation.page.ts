/*
 * Tells the customer that a verification email is on its way and names the address it went to. It
 * sends nothing itself: the address is read from the store, and OK and cancel both lead back to
 * the page before. The advice about the link and the junk folder is fixed text.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { selectCustomerEmail } from '../../../data/customer/customer-details.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** The bank has sent the email that proves the customer's address. */
@Component({
  selector: 'page-email-verification-confirmation',
  imports: [ActionPageComponent, ImgComponent],
  template: `
    <zt-action-page
      actionText="OK"
      hideBackButton
      showCancelButton
      contentVerticallyCentered
      (cancelEvent)="routingService.navigateBackward()"
      (action)="routingService.navigateBackward()"
    >
      <h1>We've sent you an email</h1>
      <p>
        To make sure you get important info about your accounts, click on the link we sent to
        <strong>{{ email() }}</strong>
      </p>
      <zt-img image="verifiedEmail" imageAltText="Email Icon" />
      <section class="zt-envelope--featured">
        <h2 class="h4">Things to remember:</h2>
        <ul>
          <li>The link will expire after 24 hrs</li>
          <li>Check your junk folder if you can't find the email.</li>
        </ul>
      </section>
    </zt-action-page>
  `,
  styles: `
    h1,
    p {
      text-align: center;
      overflow-wrap: anywhere;
    }

    p {
      margin-top: var(--zt-space-3);
    }

    strong {
      font-weight: 500;
    }

    zt-img {
      width: 120px;
      margin: var(--zt-space-6) auto;
    }

    section {
      padding: var(--zt-space-4);
    }

    ul {
      margin: var(--zt-space-2) 0 0;
      padding-inline-start: 1.25em;
    }
  `,
})
export class EmailVerificationConfirmationPage {
  /**
   * Protected because the template calls it directly for both events, so there is no handler
   * method in the class to look for.
   */
  protected readonly routingService = inject(RoutingService);
  /**
   * A signal, so the address in the text follows the store while the page is open. The store is
   * needed for nothing else here and gets no field of its own.
   */
  protected readonly email = inject(Store).selectSignal(selectCustomerEmail);
}
