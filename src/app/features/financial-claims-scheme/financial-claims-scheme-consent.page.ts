/*
 * Collects the customer's consent and submits the alternate account that the details page put into
 * the navigation state. Submitting hands the request to a loading page, which gets one follow-up
 * for success and one for failure. Success leads to the success page. Failure shows an error
 * dialog, resets the scheme's state and leads back to the details page, so the customer enters the
 * account again.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { DialogService } from '../../core/overlays/dialog.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { injectSuccess } from '../../core/store/outcome';
import type { AlternateBankingDetails } from '../../data/financial-claims-scheme/alternate-banking-details';
import { FinancialClaimsSchemeActions } from '../../data/financial-claims-scheme/financial-claims-scheme.slice';
import { CheckboxComponent } from '../../design-system/display/checkbox/checkbox.component';
import { ActionPageComponent } from '../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';

/** Warns that nobody can check the account, and sends it with the customer's consent. */
@Component({
  selector: 'page-financial-claims-scheme-consent',
  imports: [ActionPageComponent, ButtonComponent, CheckboxComponent],
  template: `
    <zt-action-page
      hideBackButton
      heading="Consent"
      actionText="Submit"
      [controlGroup]="form"
      (action)="submit()"
    >
      <div class="text" zt-automation-id="consent-description">
        <p>
          <strong>Warning:</strong>
          It is important to provide accurate details. The details provided cannot be checked by
          Moravel, APRA, or the RBA. An incorrect BSB or account number will result in your money
          being paid to the wrong accounts and may result in the loss of your funds.
        </p>
        <p>
          <strong>Consent to share details:</strong>
          So that Moravel may provide your alternative banking details to APRA or the RBA, prior to
          submitting this form, consent to share your details is required.
        </p>
        <p>
          To consent to share alternative banking details with APRA or the RBA please click on the
          checkbox.
        </p>
      </div>
      <zt-checkbox
        id="alternateDetailsConsent"
        label="I consent"
        zt-automation-id="customer-consent-checkbox"
        [controlGroup]="form"
      />
      <zt-button
        zt-pre-action-inline
        isSecondary
        zt-automation-id="go-back-button"
        (buttonClick)="goBack()"
      >
        Previous
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    .text {
      display: grid;
      gap: var(--zt-space-4);
      margin-bottom: var(--zt-space-5);
    }
  `,
})
export class FinancialClaimsSchemeConsentPage {
  private readonly store = inject(Store);
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);

  /**
   * Shared by the action page and the checkbox. Its value is not part of the request, which
   * carries only the details from the navigation state.
   */
  protected readonly form = new FormGroup({});

  protected submit(): void {
    // Read here, before navigateToLoading, because the state belongs to the current navigation and
    // the next line of the flow starts another one. The key must match the one the details page
    // writes.
    const payload =
      this.routingService.getCurrentNavigationStateValue<AlternateBankingDetails>('details');
    // Without details there is nothing to submit: no request is made and the customer stays on the
    // page.
    if (!payload) {
      return;
    }
    void this.routingService.navigateToLoading({
      loadingText: 'Setting your alternate banking details...',
      // A function and not a running request, so the loading page can start it. It names the
      // action to send and the two actions that can end it, success first and error second.
      load: () =>
        this.successOf(
          FinancialClaimsSchemeActions.setAlternateBankingDetails({ payload }),
          FinancialClaimsSchemeActions.setAlternateBankingDetailsSuccess,
          FinancialClaimsSchemeActions.setAlternateBankingDetailsError,
        ),
      // Opened as root so that the filled-in form and this consent don't lie behind the success
      // page, where going back could lead to a second submission.
      loadedAction: () =>
        this.routingService.navigateForward(PageKey.FinancialClaimsSchemeSuccessPage, {
          routeAsRoot: true,
        }),
      errorAction: () => {
        void this.dialogService.show(DefaultErrorDialog);
        // Does two jobs: it resets the scheme's state, and it is the signal on which a details
        // page that still exists empties its form. It goes out before the navigation, so the old
        // entries are gone when that page appears.
        this.store.dispatch(FinancialClaimsSchemeActions.resetFinancialClaimsSchemeState());
        // As root the details page has nothing behind it, so its Previous button takes its other
        // way, to the context page.
        return this.routingService.navigateForward(PageKey.FinancialClaimsSchemeDetailsPage, {
          routeAsRoot: true,
        });
      },
    });
  }

  protected goBack(): void {
    void this.routingService.navigateBackward();
  }
}
