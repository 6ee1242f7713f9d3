/*
 * Shows the request for consent to a check against credit bureau data, with a link that explains
 * the verification. It does not deal with the answer itself: the buttons come from whoever opens
 * the dialog and are handed straight to the inner dialog component.
 */
import { Component, inject, input } from '@angular/core';
import type { DialogButton } from '../../../core/overlays/dialog-data';
import { DialogComponent } from '../../../design-system/foundation/dialog/dialog.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { IdentityFaqs } from './identity-faqs.service';

/** Asks once more: with a credit bureau's data more people pass the identity check. */
@Component({
  selector: 'zt-dialog-dialog-credit-bureau',
  imports: [DialogComponent, LinkComponent],
  template: `
    <zt-dialog
      title="Get the best chance at passing your ID"
      message="I consent to my ID being verified with credit bureau data sources to give me the best chance at passing."
      iconName="id-card"
      iconWithoutOutline
      buttonsStacked
      [buttons]="buttons()"
    >
      <p>
        <zt-link
          zt-automation-id="dialog-credit-bureau-link"
          [hasIcon]="false"
          (linkClick)="faqs.explainVerification($event)"
        >
          How we verify your identity
        </zt-link>
      </p>
    </zt-dialog>
  `,
  styles: `
    p {
      margin: 0 0 var(--zt-space-4);
      text-align: center;
    }
  `,
})
export class CreditBureauDialogComponent {
  /**
   * Protected and not private, because the template calls explainVerification on it.
   */
  protected readonly faqs = inject(IdentityFaqs);

  /**
   * The default is an empty list, so the dialog can be created before its buttons are set, and it
   * shows none until then.
   */
  readonly buttons = input<DialogButton[]>([]);
}
