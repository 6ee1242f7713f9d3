/*
 * Fills an action sheet that suggests connecting accounts at other banks so their bills can be
 * spotted. Its two buttons lead to connect and postpone, which share one closing step that tracks
 * the answer and dismisses the sheet. Only connecting goes on to another page.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ActionSheetHeaderType } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { BillsAnalyticsDetails, BillsAnalyticsName } from '../bills-analytics';

/** A sheet that offers to look for bills on accounts at other banks, too. */
@Component({
  selector: 'page-spotted-bills-action',
  imports: [ActionSheetComponent],
  template: `
    <zt-action-sheet-v2
      gradientType="purple-white"
      image="telescope"
      imageAltText="spot your bills across banks"
      title="Spot your bills across banks"
      submitTitle="Connect accounts"
      secondaryButtonText="I'll do it later"
      [headerType]="headerType"
      [subTitles]="subTitles"
      (apply)="connect()"
      (secondaryAction)="postpone()"
    />
  `,
})
export class SpottedBillsActionPage {
  static readonly modalName = 'SpottedBillsActionPage';

  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  protected readonly subTitles = [
    "Connect your other accounts and we'll scan bills to track in your planner.",
  ];
  /**
   * Held in a field because the template can't refer to the imported enum directly.
   */
  protected readonly headerType = ActionSheetHeaderType.GRADIENT_HEADER;

  /**
   * The sheet is told to close before navigation starts, so that it doesn't stay on top of the
   * onboarding page. Neither step is awaited, so the two may overlap.
   */
  protected connect(): void {
    this.close(BillsAnalyticsName.ConnectAccountsButton);
    void this.routingService.navigateForward(PageKey.ExternalBankOnboardingPage);
  }

  protected postpone(): void {
    this.close(BillsAnalyticsName.WillDoLaterButton);
  }

  /**
   * Both buttons pass through here, and the name tells the answers apart. The detail is the same
   * for both, as it stands for the dialog.
   */
  private close(name: BillsAnalyticsName): void {
    this.trackingService.trackButton(name, BillsAnalyticsDetails.SpottedBillsAcrossBanksDialog);
    void this.actionSheetService.dismiss();
  }
}
