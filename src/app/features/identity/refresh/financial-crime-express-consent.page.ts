/*
 * Asks for consent before the questions start. Pressing the button accepts the checks described in
 * the text, while the checkbox about credit bureau data is a separate, optional choice. `onNext()`
 * stores that choice and opens the progress page; the links open modals and leave the form as it
 * is. The page has its own form and doesn't extend the base page of the questions.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { FinancialCrimeActions } from '../../../data/financial-crime/financial-crime.actions';
import { selectFinancialCrimeCustomer } from '../../../data/financial-crime/financial-crime.slice';
import { CheckboxComponent } from '../../../design-system/display/checkbox/checkbox.component';
import { creditBureauFaqs } from '../../../design-system/display/faq/credit-bureau-faqs';
import { FaqPage } from '../../../design-system/display/faq/faq.page';
import { TermsAndConditionsPage } from '../../../design-system/display/terms/terms-and-conditions.page';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';

/** Where the refresh begins: how the bank may check the answers. */
@Component({
  selector: 'page-financial-crime-express-consent',
  imports: [ActionPageComponent, CheckboxComponent, LinkComponent],
  template: `
    <zt-action-page
      heading="Before you continue"
      actionText="I agree, continue"
      [controlGroup]="form"
      (action)="onNext()"
    >
      <p zt-automation-id="disclaimer">
        By continuing you agree to us verifying your details (name, dob, address) using Equifax and
        their data sources. Also you agree to our
        <zt-link [hasIcon]="false" (linkClick)="showTerms($event)">
          terms, fees, and privacy policy
        </zt-link>
      </p>
      <zt-checkbox
        id="creditBureauConsent"
        label="To increase my chances of getting an identity match, please verify my identity using my details with credit bureau data sources."
        [required]="false"
        [controlGroup]="form"
      />
      <p class="more">
        Learn more on
        <zt-link [hasIcon]="false" (linkClick)="showFaqs($event)">
          how we verify identity
          <span class="sr-only">about my credit file at Equifax</span>
        </zt-link>
      </p>
    </zt-action-page>
  `,
  styles: `
    zt-checkbox {
      display: block;
      margin-top: var(--zt-space-6);
    }
    .more {
      margin: var(--zt-space-2) 0 0 38px;
    }
  `,
})
export class FinancialCrimeExpressConsentPage {
  private readonly store = inject(Store);
  private readonly modalService = inject(ModalService);
  private readonly routingService = inject(RoutingService);

  private readonly answers = this.store.selectSignal(selectFinancialCrimeCustomer);
  /**
   * Filled from the stored answer when the page is created, not on every entry as on the question
   * pages. The order of the fields matters: `answers` needs `store`, and this form needs
   * `answers`. The control name must equal the id of the checkbox.
   */
  protected readonly form = new FormGroup({
    creditBureauConsent: new FormControl(this.answers().creditBureauConsent),
  });

  protected onNext(): void {
    // A control can hold null, for instance before the customer has chosen. The double negation
    // makes that false, so silence isn't stored as consent.
    const payload = !!this.form.value.creditBureauConsent;
    this.store.dispatch(FinancialCrimeActions.setFinancialCrimeCreditBureauConsent({ payload }));
    // Follows whether or not the box is ticked, since that consent isn't a condition for going on.
    void this.routingService.navigateForward(PageKey.FinancialCrimeProgressPage);
  }

  /**
   * The click event goes along to the modal service; the returned promise isn't waited for.
   */
  protected showTerms(event: MouseEvent): void {
    void this.modalService.show({ modalComponent: TermsAndConditionsPage, event });
  }

  protected showFaqs(event: MouseEvent): void {
    // The FAQ page is generic: its heading and questions come in through `data`.
    void this.modalService.show({
      modalComponent: FaqPage,
      event,
      data: { heading: 'About verifying your identity', faqs: creditBureauFaqs },
      options: { cssClass: 'full-height-modal', showBackdrop: true },
    });
  }
}
