/*
 * Tells the customer to call about a payment they did not make, and shows that payment above the
 * advice. The transaction comes from the navigation state and the contact hours from the CMS; the
 * page changes nothing itself and only leads back or to the call button.
 */
import { Component, inject } from '@angular/core';
import { CmsDataService } from '../../../core/content/cms-data.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import type { TransactionMeta } from '../../../data/transactions/transaction-meta';
import { UnrecognisedTransactionTileComponent } from '../../../design-system/display/unrecognised-transaction-tile/unrecognised-transaction-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CallUsButtonComponent } from '../../settings/public-widgets';

/** What to do about a payment that the customer did not make. */
@Component({
  selector: 'page-account-unrecognised-transaction',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, CallUsButtonComponent, UnrecognisedTransactionTileComponent],
  template: `
    <zt-action-page
      heading="I didn't make this transaction"
      actionText=""
      hideBackButton
      showCancelButton
      (cancelEvent)="onClose()"
    >
      @if (transaction) {
        <zt-unrecognised-transaction-tile [transaction]="transaction" />
      }
      <p>
        Please call us straight away — 24 hours a day, 7 days a week — and we'll put your card on
        hold.
      </p>
      <p>If you have a question about the transaction, please call us between:</p>
      <p [innerHTML]="cmsDataService.cmsData.contactHours"></p>
      <zt-call-us-button zt-pre-action />
    </zt-action-page>
  `,
  styles: `
    p {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class AccountUnrecognisedTransactionPage {
  private readonly routingService = inject(RoutingService);
  /**
   * Protected rather than private because the template reads it. The contact hours are bound as
   * HTML, so markup in that text is rendered, within what Angular's sanitiser lets through.
   */
  protected readonly cmsDataService = inject(CmsDataService);

  /**
   * Expects the meta data that the details page puts under this key, not a plain Transaction.
   * Without it the tile is left out, while the advice and the call button remain.
   */
  protected readonly transaction =
    this.routingService.getCurrentNavigationStateValue<TransactionMeta>('transaction');

  protected onClose(): void {
    void this.routingService.navigateBackward();
  }
}
