/*
 * Opens one FAQ modal with one of three lists of questions. explainDocuments hands over the fixed
 * list below, explainVerification picks one of two imported lists by a feature flag, and both end
 * in show, which builds the modal from the heading and the entries. The flag is asked afresh at
 * every call of explainVerification, so a change to it shows the next time.
 */
import { inject, Service } from '@angular/core';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { ModalService } from '../../../core/overlays/modal.service';
import {
  creditBureauFaqs,
  creditBureauFaqsWithDaon,
} from '../../../design-system/display/faq/credit-bureau-faqs';
import type { FaqEntry } from '../../../design-system/display/faq/faq.component';
import { FaqPage } from '../../../design-system/display/faq/faq.page';

/**
 * The content strings carry HTML markup, so an edit to the wording must leave the list tags
 * paired.
 */
const idRequirementTexts: FaqEntry[] = [
  {
    title: 'If you are over 18',
    content: `You'll need an eligible;
      <ul>
        <li>Passport</li>
        <li>Australian driver's licence</li>
        <li>In certain situations, you may also use a Medicare card.</li>
      </ul>`,
  },
  {
    title: 'If you are under 18',
    content: `You'll need 2 eligible valid forms of ID which can include;
      <ul>
        <li>Passport</li>
        <li>Australian driver's licence</li>
        <li>Australian birth certificate</li>
        <li>In certain situations, you may also use a Medicare card.</li>
      </ul>`,
  },
];

/** What people want to know before they show who they are. */
@Service()
export class IdentityFaqs {
  private readonly modalService = inject(ModalService);
  private readonly featureFlagService = inject(FeatureFlagService);

  explainDocuments(event: Event): void {
    this.show(event, 'What forms of ID can I use to sign up?', idRequirementTexts);
  }

  explainVerification(event: Event): void {
    const withDaon = this.featureFlagService.isFeatureEnabled(
      'shouldDaonBeReferencedInOnboardingTerms',
    );
    // Both lists come under the same heading; the flag changes the entries and nothing else.
    const faqs = withDaon ? creditBureauFaqsWithDaon : creditBureauFaqs;
    this.show(event, 'About verifying your identity', faqs);
  }

  private show(event: Event, heading: string, faqs: FaqEntry[]): void {
    // The promise is dropped on purpose with void: callers don't wait for the modal and get no
    // result from it.
    void this.modalService.show({
      modalComponent: FaqPage,
      data: { heading, faqs },
      event,
      options: { cssClass: 'full-height-modal', showBackdrop: true },
    });
  }
}
