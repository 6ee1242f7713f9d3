/*
 * Collects the name, BSB and account number of the alternate account and passes them on to the
 * consent page in the navigation state. Nothing is sent from here; the consent page does that.
 * When its request fails it dispatches a reset, on which this page clears its form, and then opens
 * this page again as root.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { Actions, ofType } from '@ngrx/effects';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { FinancialClaimsSchemeActions } from '../../data/financial-claims-scheme/financial-claims-scheme.slice';
import { ActionPageComponent } from '../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { AccountNameInputComponent } from '../../design-system/inputs/payment-inputs/account-name-input.component';
import { AccountNumberInputComponent } from '../../design-system/inputs/payment-inputs/account-number-input.component';
import { BsbInputComponent } from '../../design-system/inputs/payment-inputs/bsb-input.component';

/** Asks where the money shall go. */
@Component({
  selector: 'page-financial-claims-scheme-details',
  imports: [
    AccountNameInputComponent,
    AccountNumberInputComponent,
    ActionPageComponent,
    BsbInputComponent,
    ButtonComponent,
  ],
  template: `
    <zt-action-page
      hideBackButton
      heading="Alternative Banking Details"
      actionText="Submit"
      [controlGroup]="form"
      (action)="submit()"
    >
      <p zt-automation-id="alternate-details-description">
        Please enter your alternative banking details in the fields provided below.
      </p>
      <zt-account-name-input
        label="Account holder name (in full)"
        zt-automation-id="alternate-account-name-input"
        [controlGroup]="form"
      />
      <zt-bsb-input zt-automation-id="alternate-bsb-input" [controlGroup]="form" />
      <zt-account-number-input
        zt-automation-id="alternate-account-number-input"
        [controlGroup]="form"
      />
      <zt-button
        zt-pre-action-inline
        isSecondary
        zt-automation-id="fcs-details-go-back-button"
        (buttonClick)="goBack()"
      >
        Previous
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    p {
      margin-bottom: var(--zt-space-4);
    }
  `,
})
export class FinancialClaimsSchemeDetailsPage {
  private readonly routingService = inject(RoutingService);

  /**
   * Starts without controls. The three inputs and the action page all receive this one group, so
   * what the inputs put into it is what submit reads.
   */
  protected readonly form = new FormGroup({});

  /**
   * The subscription has to be made in the constructor, since both inject and takeUntilDestroyed
   * without an argument need an injection context. It ends with the page.
   */
  constructor() {
    // After a failure this page opens again, and Ionic may take the one that is there.
    inject(Actions)
      .pipe(
        ofType(FinancialClaimsSchemeActions.resetFinancialClaimsSchemeState),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.form.reset());
  }

  /**
   * The key 'details' is a contract with two other places: the consent page reads it on
   * submitting, and the consent route names it in its guard. Rename it in all three together.
   */
  protected submit(): void {
    void this.routingService.navigateForward(PageKey.FinancialClaimsSchemeConsentPage, {
      routeOptions: { state: { details: this.form.value } },
    });
  }

  /** After a failure the form begins anew, with nothing before it. */
  protected async goBack(): Promise<void> {
    // The result tells whether there was a page to go back to. Coming from the context page there
    // is one and the method ends here; after a failed request this page is the root, so the
    // context page is opened as the new root instead.
    if (!(await this.routingService.navigateBackward())) {
      await this.routingService.navigateForward(PageKey.FinancialClaimsSchemeContextPage, {
        routeAsRoot: true,
      });
    }
  }
}
