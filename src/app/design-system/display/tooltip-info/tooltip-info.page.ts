/*
 * Shows an optional heading and an optional text in a modal page that closes by its cancel button.
 * Whoever opens it supplies both texts as inputs, and an empty or missing one leaves out its
 * element. Cancelling runs closeModal, which passes the request to the modal service.
 */
import { Component, inject, input } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { PageComponent } from '../../foundation/page/page.component';

/** A modal that explains one term. */
@Component({
  selector: 'page-tooltip-info',
  imports: [PageComponent],
  host: { 'app-theme': 'light' },
  template: `
    <zt-page hideBackButton largePadding showCancelButton (cancelEvent)="closeModal()">
      @if (heading()) {
        <h1 zt-automation-id="tooltip-info-heading">{{ heading() }}</h1>
      }
      @if (text()) {
        <p zt-automation-id="tooltip-info-text">{{ text() }}</p>
      }
    </zt-page>
  `,
  styles: `
    :host {
      background: var(--zt-background);
      color: var(--zt-text-primary);
    }

    p {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class TooltipInfoPage {
  static readonly modalName = PageKey.TooltipInfoPage;

  private readonly modalService = inject(ModalService);

  readonly heading = input<string>();
  /**
   * Interpolated into one paragraph, so mark-up isn't interpreted and line breaks collapse like
   * other white space.
   */
  readonly text = input<string>();

  protected closeModal(): void {
    void this.modalService.dismiss();
  }
}
