/*
 * Shows a fixed notice that a feature is out of service, with a link to the status page. Text and
 * sign are set in the template; the class adds the one button and what the link does.
 */
import { Component, inject } from '@angular/core';
import { ExternalLink } from '../../../core/content/external-link';
import type { DialogButton } from '../../../core/overlays/dialog-data';
import { OPEN_WEB_PAGE } from '../../../core/overlays/open-web-page';
import { LinkComponent } from '../links/link.component';
import { DialogComponent } from './dialog.component';

/** `showFeatureUnavailable` opens it. */
@Component({
  selector: 'zt-dialog-feature-unavailable',
  imports: [DialogComponent, LinkComponent],
  template: `
    <zt-dialog
      title="Feature temporarily unavailable"
      iconName="info"
      iconClass="zt-dialog__icon--info"
      [iconWithoutOutline]="true"
      [buttons]="buttons"
    >
      <p>
        We're busy rolling out some improvements for this feature. So hang tight - it'll be back up
        and running very soon!
      </p>
      <p>
        For the latest updates, check out our
        <zt-link [hasIcon]="false" (linkClick)="openStatusPage()">status page</zt-link>
      </p>
    </zt-dialog>
  `,
  styles: `
    p {
      margin: 0 0 var(--zt-space-4);
      color: var(--zt-text-secondary);
      text-align: center;
    }
  `,
})
export class DialogFeatureUnavailableComponent {
  private readonly openWebPage = inject(OPEN_WEB_PAGE);

  /**
   * The role "cancel" is what makes the card close the dialog; no handler is needed.
   */
  protected readonly buttons: DialogButton[] = [{ text: 'Done', role: 'cancel' }];

  protected openStatusPage(): void {
    // The result is not awaited, and nothing here closes the dialog: that is left to "Done".
    void this.openWebPage(ExternalLink.servicesStatus);
  }
}
