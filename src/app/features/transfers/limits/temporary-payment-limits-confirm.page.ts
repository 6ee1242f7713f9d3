/*
 * Makes the customer pause over a warning before a temporary limit is requested. The page for the
 * temporary limit opens this sheet with the chosen amount, the type and the source, and nothing
 * has been sent up to then. Next closes the sheet and starts the update; closing it in another way
 * sends nothing and leaves the limit as it was.
 */
import { Component, inject, input } from '@angular/core';
import { ExternalLink } from '../../../core/content/external-link';
import { PageKey } from '../../../core/routing/page-key';
import { PaymentLimitType } from '../../../data/payment-limits/payment-limits';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import {
  PaymentLimitChange,
  PaymentLimitSource,
  PaymentLimitUpdateService,
} from './payment-limit-update.service';

/** The warning of scams before a limit is raised. */
@Component({
  selector: 'page-temporary-payment-limits-confirm',
  imports: [ActionSheetComponent, LinkExternalComponent],
  template: `
    <zt-action-sheet-v2
      fullPage
      close
      headerType="ICON_HEADER"
      headerIconName="info-filled"
      headerIconColor="info"
      title="Pause and check"
      submitTitle="Next"
      (apply)="submit()"
    >
      <p>With an increase in scams:</p>
      <ul>
        <li>Take a breather before increasing your limit</li>
        <li>Double check the account details to make sure your transaction is legitimate</li>
        <li>We may not be able to recover money once it is sent</li>
      </ul>
      <zt-link-external [hasIcon]="false" [linkHref]="securityPage">
        More info on spotting a scam
      </zt-link-external>
    </zt-action-sheet-v2>
  `,
  styles: `
    ul {
      display: grid;
      gap: var(--zt-space-2);
      margin: var(--zt-space-3) 0 var(--zt-space-5);
      padding-inline-start: var(--zt-space-5);
    }
  `,
})
export class TemporaryPaymentLimitsConfirmPage {
  static readonly modalName = PageKey.TemporaryPaymentLimitsConfirmPage;

  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly updateService = inject(PaymentLimitUpdateService);

  /**
   * This and the two inputs below are filled from the object that the opening page passes to
   * create, so its keys have to carry the same names. All three are required.
   */
  readonly amount = input.required<number>();
  readonly source = input.required<PaymentLimitSource>();
  readonly type = input.required<PaymentLimitType>();

  protected readonly securityPage = ExternalLink.moravelSecurity;

  protected async submit(): Promise<void> {
    // Read before the sheet is dismissed, so that the update doesn't depend on the inputs of a
    // component that is already closed.
    const [type, amount, source] = [this.type(), this.amount(), this.source()];
    // Awaited so that the sheet is gone before update navigates to the loading page.
    await this.actionSheetService.dismiss();
    // The temporary kind is what sets this request apart: the service adds it as the type, while a
    // lasting change goes out with the amount alone.
    this.updateService.update(type, PaymentLimitChange.temporary, amount, source);
  }
}
