/*
 * Shows an action sheet explaining that bills can be planned per pay cycle or by month. It offers
 * nothing to choose: the submit button and cancelling both end in `close`. `PayCycleManagePage`
 * opens it after a first pay cycle is added on the way from the bill planner.
 */
import { Component, inject } from '@angular/core';
import { ActionSheetHeaderType } from '../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../design-system/foundation/action-sheet/action-sheet.component';
import { ActionSheetService } from '../../design-system/foundation/action-sheet/action-sheet.service';

/** Tells, on the bill planner, what the new pay cycle is good for there. */
@Component({
  selector: 'page-pay-cycle-confirmation',
  imports: [ActionSheetComponent],
  template: `
    <zt-action-sheet
      image="payCycleConfirmation"
      imageAltText="switch to see pay cycle"
      title="Switch to see how much to set aside for bills per pay cycle"
      submitTitle="OK, got it"
      [headerType]="headerType"
      [subTitles]="['You can plan between paydays or swap back to monthly view.']"
      (apply)="close()"
      (cancelEvent)="close()"
    />
  `,
})
export class PayCycleConfirmationPage {
  static readonly modalName = 'PayCycleConfirmationPage';

  private readonly actionSheetService = inject(ActionSheetService);
  protected readonly headerType = ActionSheetHeaderType.GRADIENT_HEADER;

  /**
   * Shared by both events, so confirming and cancelling have the same effect and nothing is
   * stored.
   */
  protected close(): void {
    this.actionSheetService.dismiss();
  }
}
