/*
 * Shows a fixed notice that asks customers to call if they did not expect the code, with a button
 * for the call and a cancel button to leave. It takes no input and reads no state; the one thing
 * its class does is to close the modal.
 */
import { Component, inject } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CallUsButtonComponent } from '../../settings/public-widgets';

/** For customers who got a code without having called the bank: a sign that somebody else did. */
@Component({
  selector: 'page-unexpected-one-time-password',
  imports: [ActionPageComponent, CallUsButtonComponent],
  template: `
    <zt-action-page hideBackButton showCancelButton actionText="" (cancelEvent)="close()">
      <h1>Didn't request this code?</h1>
      <p zt-automation-id="description">
        We sent you this code to verify your identity before discussing your accounts over the phone
      </p>
      <p zt-automation-id="description">
        Please call us straight away if you weren't expecting this code.
      </p>
      <zt-call-us-button zt-pre-action color="secondary" />
    </zt-action-page>
  `,
  styles: `
    p {
      margin-top: var(--zt-space-3);
    }
  `,
})
export class UnexpectedOneTimePasscodePage {
  static readonly modalName = PageKey.UnexpectedOneTimePasscodePage;

  private readonly modalService = inject(ModalService);

  /**
   * Runs on the cancel event of the action page. The promise is not awaited, because nothing here
   * follows the dismissal.
   */
  protected close(): void {
    void this.modalService.dismiss();
  }
}
