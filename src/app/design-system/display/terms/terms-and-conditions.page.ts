/*
 * Lists three external links, for general terms, for fees and limits, and for the privacy policy,
 * in a page frame with a cancel button and no back button. The addresses come from the shared
 * ExternalLink constants and reach the link components through their linkHref inputs. Cancelling
 * the page is the one event handled here: it runs close, which asks the modal service to dismiss
 * the modal.
 */
import { Component, inject } from '@angular/core';
import { ExternalLink } from '../../../core/content/external-link';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { LinkExternalComponent } from '../../foundation/links/link-external.component';
import { PageComponent } from '../../foundation/page/page.component';

/** A modal with the links to the bank's legal documents. */
@Component({
  selector: 'page-terms-and-conditions',
  imports: [LinkExternalComponent, PageComponent],
  template: `
    <zt-page hideBackButton largePadding showCancelButton (cancelEvent)="close()">
      <h1>Our terms, fees and privacy policy</h1>
      <ul>
        <li>
          <zt-link-external
            zt-automation-id="pay-and-save-account-terms"
            [linkHref]="links.generalTerms"
          >
            General terms
          </zt-link-external>
        </li>
        <li>
          <zt-link-external zt-automation-id="fee-limits" [linkHref]="links.feesAndLimits">
            Fees and limits
          </zt-link-external>
        </li>
        <li>
          <zt-link-external zt-automation-id="privacy-policy" [linkHref]="links.privacyPolicy">
            Privacy policy
          </zt-link-external>
        </li>
      </ul>
    </zt-page>
  `,
  styles: `
    ul {
      margin: var(--zt-space-4) 0 0;
      padding: 0;
      list-style: none;
    }
    li {
      padding: var(--zt-space-3) 0;
    }
  `,
})
export class TermsAndConditionsPage {
  static readonly modalName = PageKey.TermsAndConditionsPage;

  private readonly modalService = inject(ModalService);

  /**
   * A template can read only members of its class, so the imported constant is exposed through
   * this field.
   */
  protected readonly links = ExternalLink;

  protected close(): void {
    // The result of dismiss is dropped on purpose with void, so close returns without waiting for
    // it.
    void this.modalService.dismiss();
  }
}
