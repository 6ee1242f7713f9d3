/*
 * Presents the new way of sending money and lets the customer try it or put it off. Both answers
 * run through `close`, which stores that the intro was answered and dismisses the sheet; "Give it
 * a try" then starts a payment as well. A sheet that goes away by another route gets no such mark
 * from this page.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import {
  ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import { SEND_MONEY } from '../../../data/payments/send-money-start';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import {
  ActionSheetHeaderType,
  ActionSheetTheme,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { AssetImage } from '../../../design-system/foundation/assets/asset-image';

/** Once, before the first payment: comes again until the customer has answered it. */
@Component({
  selector: 'page-send-money-feature-intro',
  imports: [ActionSheetComponent],
  template: `
    <zt-action-sheet-v2
      title="Sending money just got easier"
      submitTitle="Give it a try"
      secondaryButtonText="Not now"
      [subTitles]="subTitles"
      [headerType]="HeaderType.GRADIENT_HEADER"
      [gradientType]="Theme.SOLID_AQUA_LIGHT"
      [image]="image"
      (apply)="start()"
      (secondaryAction)="close()"
    />
  `,
})
export class SendMoneyFeatureIntroPage {
  static readonly modalName = PageKey.SendMoneyFeatureIntroPage;

  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly elementEngagementService = inject(ElementEngagementService);
  /**
   * Injected by token, so this page depends on what `SEND_MONEY` offers and not on the class
   * behind it.
   */
  private readonly sendMoney = inject(SEND_MONEY);

  /**
   * The template can read only members of the class, so the two enums are exposed as fields.
   */
  protected readonly HeaderType = ActionSheetHeaderType;
  protected readonly Theme = ActionSheetTheme;
  protected readonly image = AssetImage.phoneWithPulloutAndCoins;
  protected readonly subTitles = [
    'We heard your feedback and made it easier, smoother and more intuitive to send money in the app.',
  ];

  protected start(): void {
    // Comes first, so that the answer is stored and this sheet told to leave before the payment's
    // own pages are asked for.
    this.close();
    void this.sendMoney.startSendMoney();
  }

  protected close(): void {
    // Written for either answer, "Not now" included, and before the dismissal, so the mark doesn't
    // depend on how the closing goes.
    this.elementEngagementService.setElementEngagementValue(
      ElementEngagementKey.SEND_MONEY_FEATURE_INTRO,
      false,
    );
    void this.actionSheetService.dismiss();
  }
}
