/*
 * Ends the flow with the receipt, a warning that fits the kind of payment, and the ways on from
 * here. The payment is taken from the store once, while the page is being built, and everything
 * shown is worked out from that. An NPP payment with a result gets Share as its main button and a
 * separate button for starting again; otherwise the main button starts again. Both ways out reset
 * the send money state, yet decide by the payment held here, so the reset cannot change their
 * choice.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ShareService } from '../../../device/share.service';
import { InternalOrExternal } from '../../../data/payments/payments';
import { openScheduledPayments } from '../../../data/scheduled-payments/open-scheduled-payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { SendMoneyNavigationService } from '../state/send-money-navigation.service';
import { SendMoneyStore } from '../state/send-money.store';
import { PaymentReceiptService } from './payment-receipt.service';
import { ReceiptComponent } from './receipt.component';

/** The end of send money. */
@Component({
  selector: 'zt-send-money-payment-receipt-page',
  imports: [ActionPageComponent, ButtonComponent, ReceiptComponent],
  template: `
    <zt-action-page
      theme="v2"
      hideBackButton
      showCancelButton
      [actionText]="showShareButton ? 'Share' : actionText"
      [actionButtonSecondary]="showShareButton"
      (action)="showShareButton ? share() : restart()"
      (cancelEvent)="close()"
    >
      @if (receiptData) {
        <zt-receipt [receiptData]="receiptData" />
      }
      @if (disclaimer) {
        <p class="font-secondary disclaimer">{{ disclaimer }}</p>
      }
      @if (showShareButton) {
        <zt-button zt-pre-action-inline (buttonClick)="restart()">{{ actionText }}</zt-button>
      }
    </zt-action-page>
  `,
  styles: `
    .disclaimer {
      margin-top: var(--zt-space-4);
    }

    // Above the other one.
    zt-button {
      flex-basis: 100%;
    }
  `,
})
export class SendMoneyPaymentReceiptPage {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly navigation = inject(SendMoneyNavigationService);
  private readonly paymentReceiptService = inject(PaymentReceiptService);
  private readonly routingService = inject(RoutingService);
  private readonly shareService = inject(ShareService);

  /**
   * Has to stay above the fields below: the receipt, the share button, the action text and the
   * disclaimer are all worked out from it while the class is being built. It is a plain value and
   * not a signal, so a reset of the store does not replace it here.
   */
  private readonly payment = this.sendMoneyStore.getValidatedReceiptData();
  private readonly paymentResult = this.sendMoneyStore.paymentReceipt();

  /** As it was when the page opened: the time of the payment does not move. */
  protected readonly receiptData =
    this.payment && this.paymentReceiptService.getReceiptData(this.payment);
  protected readonly showShareButton = !!this.payment?.isNppPayment && !!this.paymentResult;
  protected readonly actionText = this.payment?.isInternalTransfer
    ? 'Transfer more money'
    : 'Send more money';
  protected readonly disclaimer = this.getDisclaimer();

  constructor() {
    // Without a payment the template leaves the receipt out, and the customer is taken to the
    // account list as a new root, with no way back to this page.
    if (!this.payment) {
      void this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
    }
  }

  protected share(): void {
    // Without receipt data the message is undefined, which the fallback below turns into an empty
    // text.
    const message =
      this.receiptData &&
      this.paymentReceiptService.constructShareMessage(this.receiptData, this.paymentResult);
    void this.shareService.share({ message: message ?? '' });
  }

  protected async restart(): Promise<void> {
    const internalOrExternal = this.payment?.isInternalTransfer
      ? InternalOrExternal.INTERNAL
      : InternalOrExternal.EXTERNAL;
    // The state is wiped before the new flow begins, so that the old payment is not carried into
    // it. The stack is then cut down to the navigation root, and this is awaited so that the new
    // flow starts from there.
    this.sendMoneyStore.resetAllSendMoneyState();
    await this.routingService.setNavigationStackAndNavigate([
      {
        url: PageKey.NavigationRootPage,
        isRoot: true,
        navigationOptions: { animated: true, animationDirection: 'forward' },
      },
    ]);
    await this.navigation.startSendMoney({ internalOrExternal });
  }

  protected async close(): Promise<void> {
    // A scheduled payment leads to the list of scheduled ones, any other to the accounts. The
    // state is reset only after the navigation has finished.
    if (this.payment?.isScheduled) {
      await openScheduledPayments(this.routingService);
    } else {
      await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
    }
    this.sendMoneyStore.resetAllSendMoneyState();
  }

  private getDisclaimer(): string {
    if (!this.payment || this.payment.isInternalTransfer) {
      return '';
    }
    // Only payments to an external payee get this far. BPAY is asked before PayID, and whatever is
    // left is taken to go to a BSB and account number.
    if (this.payment.isBpay) {
      return 'Please check the BPAY Biller Code and ref number are correct, as we may not be able to recover money once it is sent.';
    }
    return this.payment.isPayId
      ? 'Please check this PayID is correct, as we may not be able to recover money once it is sent.'
      : "Account names aren't used to send payments, so please check the BSB and account number are correct. We may not be able to recover money sent to the wrong account.";
  }
}
