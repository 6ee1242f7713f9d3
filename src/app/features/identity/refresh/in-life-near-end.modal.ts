/*
 * Shows a full-page warning that account access depends on answering within the remaining days.
 * The number is derived from the customer's financial crime details in the store and goes through
 * a pipe into the heading. The customer can go to the consent page or cancel, and either way the
 * modal is dismissed.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { selectCustomerFinancialCrime } from '../../../data/customer/customer-details.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { PluralisePipe } from '../../../design-system/foundation/pipes/pluralise.pipe';
import { AccessAtRiskComponent } from './access-at-risk.component';

/** The last days before customers must answer to use their accounts. */
@Component({
  selector: 'mb-modal-in-life-near-end',
  imports: [AccessAtRiskComponent, ActionPageComponent, IconComponent, PluralisePipe],
  template: `
    <zt-action-page
      hideBackButton
      showCancelButton
      actionText="Answer now"
      (action)="next()"
      (cancelEvent)="cancel()"
    >
      <zt-icon class="sign" iconName="alert" />
      <h1 zt-automation-id="mb-modal-in-life-halfway-heading">
        Answer a checkup within {{ 'day' | pluralise: days() : true }} for account access
      </h1>
      <p>
        For compliance, we need to ask questions about how you use your accounts. It'll just take a
        few mins.
      </p>
      <mb-access-at-risk />
    </zt-action-page>
  `,
  styleUrl: './notice.scss',
})
export class MBFinancialCrimeInLifeNearEndModal {
  static readonly modalName = PageKey.MBFinancialCrimeInLifeNearEndModal;

  private readonly modalService = inject(ModalService);
  private readonly routingService = inject(RoutingService);
  private readonly refresh = inject(Store).selectSignal(selectCustomerFinancialCrime);

  /**
   * Falls back to 0 when the number of days is null or undefined, so the heading's pipe gets a
   * number in either case.
   */
  protected readonly days = computed(() => this.refresh().refreshRemainingDays ?? 0);

  protected async next(): Promise<void> {
    // Here the navigation is awaited first and the modal stays open over it, the reverse of the
    // halfway modal. If the navigation rejects, the dismissal below is not reached and the warning
    // remains on screen.
    await this.routingService.navigateForward(PageKey.FinancialCrimeExpressConsentPage);
    await this.modalService.dismiss();
  }

  /**
   * Closes the warning without navigating, so the customer is left on the page beneath it. The
   * promise is dropped on purpose with void, as nothing has to follow the dismissal.
   */
  protected cancel(): void {
    void this.modalService.dismiss();
  }
}
