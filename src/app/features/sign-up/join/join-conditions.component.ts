/*
 * Asks for agreement to the conditions and turns it into a single boolean for the parent. If the
 * form already holds consent, next sends it straight out through accepted; otherwise it opens a
 * dialog whose two answers both lead through setConsent to the same output. A refusal is therefore
 * an answer too and doesn't stop the person. Storing the consent and navigating are left to the
 * parent page.
 */
import { Component, inject, output } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { minimumOnboardingAge } from '../../../data/onboarding/onboarding-codes';
import { CheckboxComponent } from '../../../design-system/display/checkbox/checkbox.component';
import { TermsAndConditionsPage } from '../../../design-system/display/terms/terms-and-conditions.page';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { CreditBureauDialogComponent } from './credit-bureau-dialog.component';
import { IdentityFaqs } from './identity-faqs.service';

/** Who can join, and what they agree to by it. */
@Component({
  selector: 'mb-join-conditions',
  imports: [ActionPageComponent, CheckboxComponent, LinkComponent],
  templateUrl: './join-conditions.component.html',
  styleUrl: './join-conditions.component.scss',
})
export class JoinConditionsComponent {
  private readonly dialogService = inject(DialogService);
  private readonly modalService = inject(ModalService);
  protected readonly faqs = inject(IdentityFaqs);

  /** The person goes on; the value says whether a credit bureau may help to check who they are. */
  readonly accepted = output<boolean>();

  protected readonly minimumAge = minimumOnboardingAge;
  /**
   * Starts as false, so consent isn't assumed: unless the value has been changed, next asks in the
   * dialog.
   */
  protected readonly expressConsentForm = new FormGroup({
    creditBureauConsent: new FormControl(false),
  });

  protected next(): void {
    if (this.expressConsentForm.value.creditBureauConsent) {
      this.accepted.emit(true);
      return;
    }
    const answer = (text: string, consent: boolean) => ({
      text,
      role: 'cancel',
      secondary: !consent,
      handler: () => this.setConsent(consent),
    });
    // Nothing is emitted at this point: next returns, and accepted waits until a handler runs.
    void this.dialogService.show({
      dialogComponent: CreditBureauDialogComponent,
      buttons: [answer('Yes, I consent', true), answer('No, thanks', false)],
    });
  }

  protected openTerms(event: Event): void {
    void this.modalService.show({ modalComponent: TermsAndConditionsPage, event });
  }

  private setConsent(creditBureauConsent: boolean): void {
    // The form is set before the output fires, so it agrees with the answer. After a yes, another
    // call of next finds true and emits without asking; after a no, it asks again.
    this.expressConsentForm.setValue({ creditBureauConsent });
    this.accepted.emit(creditBureauConsent);
  }
}
