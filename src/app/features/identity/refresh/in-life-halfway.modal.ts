/*
 * Shows an action sheet that asks the customer to answer the bank's questions and says how many
 * days are left. The days come from the customer's financial crime details in the store, and the
 * title follows them. Accepting closes the sheet and opens the consent page; putting it off or
 * cancelling just closes it.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { selectCustomerFinancialCrime } from '../../../data/customer/customer-details.selectors';
import { ActionSheetHeaderType } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';

/** Reminds customers of the bank's questions while there is time. */
@Component({
  selector: 'mb-modal-in-life-halfway',
  imports: [ActionSheetComponent],
  template: `
    <zt-action-sheet
      headerIconName="alert"
      headerIconColor="info"
      submitTitle="Answer now"
      secondaryButtonText="I'll do it later"
      [headerType]="headerType"
      [title]="title()"
      [subTitles]="reasons"
      (apply)="navigateToFinancialCrimeRefresh()"
      (secondaryAction)="cancel()"
      (cancelEvent)="cancel()"
    />
  `,
})
export class MBFinancialCrimeInLifeHalfwayModal {
  static readonly modalName = PageKey.MBFinancialCrimeInLifeHalfwayModal;

  private readonly modalService = inject(ModalService);
  private readonly routingService = inject(RoutingService);
  private readonly refresh = inject(Store).selectSignal(selectCustomerFinancialCrime);

  protected readonly reasons = [
    "For compliance, we need to ask questions about how you use your accounts. It'll just take a few mins.",
  ];
  protected readonly headerType = ActionSheetHeaderType.ICON_HEADER;
  protected readonly title = computed(() => {
    // A missing number of days counts as 0, so the title still has a number. The same value goes
    // to the plural helper, which keeps the word in step with the figure: 5 is used for both, or 0
    // for both.
    const days = this.refresh().refreshRemainingDays ?? 0;
    return `Answer a quick checkup within ${days} ${stringHelpers.makePlural('day', days)}`;
  });

  protected async navigateToFinancialCrimeRefresh(): Promise<void> {
    // The sheet is closed before the navigation starts. If closing fails, the rejection ends the
    // method here and the consent page is not opened.
    await this.modalService.dismiss();
    await this.routingService.navigateForward(PageKey.FinancialCrimeExpressConsentPage);
  }

  /**
   * Serves both the secondary button and the sheet's own cancel event, and stores nothing about
   * the choice.
   */
  protected cancel(): void {
    void this.modalService.dismiss();
  }
}
