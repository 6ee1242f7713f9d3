/*
 * Lets the customer check and change the payment, then sends it. The store holds the payment: the
 * sentence and the box show it, a tap leads through change to the page or sheet for that part, and
 * submit checks it before handing it to the service behind a loading page. A failed attempt leaves
 * its code and message in the store, and these are turned into a dialog the next time the page is
 * entered. Each entry also brings a new request id.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { PaymentErrorCode } from '../../../core/errors/error-codes';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalPagesService } from '../../../core/overlays/modal-pages';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { PaymentDialog } from '../../../data/payments/payment-dialogs';
import { scheduledPaymentRequestBuilders } from '../../../data/scheduled-payments/scheduled-payment-request-builders';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { SendMoneyMatchOutcomeService } from '../new-contact/send-money-match-outcome.service';
import { SendMoneyScheduleRecurringButtonsComponent } from '../schedule/schedule-recurring-buttons.component';
import { initialOperationStatuses, SendMoneyStage } from '../state/send-money-state';
import { SendMoneyService } from '../state/send-money.service';
import { SendMoneyStore } from '../state/send-money.store';
import { ReviewBoxComponent, unpayableAccount } from './review-box.component';
import { PaymentSentenceComponent, ReviewProperty } from './payment-sentence.component';

/**
 * The type admits null because the code from the store may be null, and includes would not accept
 * it otherwise.
 */
const insufficientFunds: (string | null)[] = [
  'OBP-20022',
  PaymentErrorCode.matrixInsufficientFunds,
];

/** The last look before the money leaves. */
@Component({
  selector: 'zt-send-money-review-page',
  imports: [
    ActionPageComponent,
    ButtonComponent,
    IconComponent,
    ReviewBoxComponent,
    PaymentSentenceComponent,
    SendMoneyScheduleRecurringButtonsComponent,
  ],
  templateUrl: './send-money-review.page.html',
  styleUrl: './send-money-review.page.scss',
})
export class SendMoneyReviewPage implements ViewWillEnter {
  protected readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly sendMoneyService = inject(SendMoneyService);
  private readonly matchOutcomeService = inject(SendMoneyMatchOutcomeService);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly modalPages = inject(ModalPagesService);
  private readonly trackingService = inject(TrackingService);

  /**
   * Undefined while the buttons are not rendered, so the call through it is optional.
   */
  private readonly scheduleButtons = viewChild(SendMoneyScheduleRecurringButtonsComponent);

  /** Of the next attempt: by it the bank knows a payment that it has seen already. */
  private requestId = crypto.randomUUID();

  /**
   * An internal payment is worded as a transfer and an external one as a payment. Scheduling
   * changes the button and the loading text, but not the verb that opens the sentence.
   */
  protected readonly texts = computed(() => {
    const isScheduled = this.sendMoneyStore.isScheduled();
    return this.sendMoneyStore.isInternalTransfer()
      ? {
          action: isScheduled ? 'Schedule transfer' : 'Transfer money',
          loading: isScheduled ? 'Scheduling transfer...' : 'Transferring money...',
          sending: 'Transferring',
        }
      : {
          action: isScheduled ? 'Schedule payment' : 'Send money',
          loading: isScheduled ? 'Scheduling payment...' : 'Sending money...',
          sending: 'Sending',
        };
  });
  /** Direct entry has room for one text that the payee reads: the reference. */
  protected readonly textButton = computed(() => {
    // The property goes with the text, so that the button opens the page its label speaks of. With
    // direct entry and no reference yet, it reads 'Add reference' and leads to the reference page.
    const { description, isDE, reference } = this.sendMoneyStore;
    return isDE()
      ? { text: `${reference() ? 'Edit' : 'Add'} reference`, property: ReviewProperty.Reference }
      : {
          text: `${description() ? 'Edit' : 'Add'} description`,
          property: ReviewProperty.Description,
        };
  });
  protected readonly copMatchOutcome = computed(() =>
    this.matchOutcomeService.getCoPMatchOutcome(
      this.sendMoneyStore.internalOrExternal(),
      this.sendMoneyStore.lookupBsbDetails(),
      this.sendMoneyStore.lookupBsbResponse(),
      this.sendMoneyStore.toExternalContact(),
    ),
  );

  ionViewWillEnter(): void {
    // Ionic calls this on every entry, including a return to a page that was kept alive, where a
    // constructor would not run again. The id therefore stays the same within one visit, so
    // repeated submits share it, and a later visit counts as a new attempt.
    this.requestId = crypto.randomUUID();
    this.reportFailedAttempt();
    // A look-up that failed while nobody was told.
    const payee = this.sendMoneyStore.toExternalContact();
    // Runs without being awaited, so the page opens at once and the outcome of the name check
    // follows when the store has the answer.
    if (payee && !this.sendMoneyStore.hasLookedUpContact()) {
      void this.sendMoneyService.lookupContact(payee);
    }
  }

  protected change(property: ReviewProperty): void {
    switch (property) {
      case ReviewProperty.FromAccount:
        void this.openSelector(SendMoneyStage.From, SendMoneyAnalyticsLabel.reviewFromModal);
        break;
      case ReviewProperty.ToAccount:
        void this.openSelector(SendMoneyStage.To, SendMoneyAnalyticsLabel.reviewToModal);
        break;
      case ReviewProperty.Amount:
        this.trackingService.trackButton(SendMoneyAnalyticsLabel.reviewAmount);
        // If the amount page lies directly beneath this one, going back to it avoids stacking a
        // second copy; otherwise it is opened anew.
        if (this.routingService.getPreviousPage()?.url === PageKey.SendMoneyAmountPage) {
          void this.routingService.navigateBackward();
        } else {
          void this.routingService.navigateForward(PageKey.SendMoneyAmountPage);
        }
        break;
      case ReviewProperty.Description:
        this.trackingService.trackButton(SendMoneyAnalyticsLabel.reviewDescription);
        void this.routingService.navigateForward(PageKey.SendMoneyEditDescriptionPage);
        break;
      case ReviewProperty.Reference:
        this.trackingService.trackButton(SendMoneyAnalyticsLabel.reviewReference);
        void this.routingService.navigateForward(PageKey.SendMoneyEditReferencePage);
        break;
    }
  }

  protected submit(): void {
    const store = this.sendMoneyStore;
    this.trackingService.trackButton(
      store.isScheduled()
        ? SendMoneyAnalyticsLabel.reviewSubmitScheduled
        : SendMoneyAnalyticsLabel.reviewSubmitTransfer,
    );
    // The checks run in a fixed order: missing parts, then the date, then whether the account can
    // be paid. The first that fails ends the submit, so the customer deals with one thing at a
    // time.
    const missing = this.missing();
    if (missing) {
      // Acts as if the customer had tapped the missing part, so a payment without a payee opens
      // the payee selector. The tap is tracked as well, after the submit itself.
      this.change(missing);
      return;
    }
    const hasDayPassed = scheduledPaymentRequestBuilders.hasDayPassed(store.scheduledOptions());
    // A scheduled payment needs a date that has not gone by in the meantime. A payment that goes
    // out now skips this check.
    if (store.isScheduled() && (!store.scheduledTransferDate() || hasDayPassed)) {
      void this.askForDate(hasDayPassed);
      return;
    }
    if (store.isUnpayable()) {
      void this.dialogService.show({ message: unpayableAccount, type: 'error' });
      return;
    }
    void this.routingService.navigateToLoading({
      load: () => {
        // Here, since a second tap begins nothing: it would wipe what became of the first.
        store.patchSendMoneyDetails({ ...initialOperationStatuses, otp: null });
        // The details are read after the patch and only when loading begins, so they carry the
        // cleared statuses and not those of an earlier attempt. The request id is added last and
        // wins over one of the same name in the details.
        return this.sendMoneyService.sendMoney({
          ...store.sendMoneyDetails(),
          sendMoneyRequestId: this.requestId,
        });
      },
      loadingText: this.texts().loading,
      loadedAction: () => this.sendMoneyService.handleProcessSendMoneySuccess(),
      errorAction: (error) => this.sendMoneyService.handleProcessSendMoneyError(error),
    });
  }

  /** What the payment lacks: the customer has left the page that asks for it, or the payee is deleted. */
  private missing(): ReviewProperty | null {
    const store = this.sendMoneyStore;
    // The accounts come first, then the amount, then the number of the bill. When neither side is
    // missing, no case matches and the checks go on below.
    switch (store.missingSide()) {
      case 'from':
        return ReviewProperty.FromAccount;
      case 'to':
        return ReviewProperty.ToAccount;
    }
    // Zero counts as missing, just as null does.
    if (!store.amount()) {
      return ReviewProperty.Amount;
    }
    return store.lacksBillNumber() ? ReviewProperty.Reference : null;
  }

  private async askForDate(hasDayPassed: boolean): Promise<void> {
    // The dialog is awaited first, so that the customer learns why the date is asked for again
    // before the chooser opens. When no date was set at all, the chooser opens directly.
    if (hasDayPassed) {
      await this.dialogService.query(PaymentDialog.datePassedDialog);
    }
    await this.scheduleButtons()?.onSelectTransferStart();
  }

  /** Once: what has been told is forgotten. */
  private reportFailedAttempt(): void {
    const store = this.sendMoneyStore;
    // Both are read into constants up front, because the patch at the end clears the statuses they
    // come from.
    const code = store.processSendMoneyErrorCode();
    const message = store.processSendMoneyErrorMessage();
    if (!code && !message) {
      return;
    }
    // Needs both the code and a payee with BSB details, since direct entry is the fallback on
    // offer. The same code without those details gets the general message further down.
    if (
      code === PaymentErrorCode.specifiedNPPOverlayNotSupportedByRecipient &&
      store.externalContactBsbDetails()
    ) {
      // The payment goes by direct entry from now on, if at all.
      store.patchSendMoneyDetails({ lookupBsbErrorCode: code, reference: null });
      void this.dialogService.show(
        store.isUnpayable()
          ? { message: unpayableAccount, type: 'error' }
          : {
              title: "Couldn't make instant payment",
              message:
                'We can still send it, but it will take 1-2 business days to be received.<br><br>Review your description as it may have been shortened. Your reference has also been removed.',
              type: 'info',
              buttons: [{ text: 'OK' }],
            },
      );
    } else if (insufficientFunds.includes(code)) {
      // The message below is HTML, as its line breaks show, so the plain label is converted before
      // it is put in.
      const account = plainTextToHtml(store.fromInternalAccount()?.label ?? '');
      void this.dialogService.show({
        title: 'Insufficient funds',
        message: `You don't have enough money in your account to make this payment.<br><br>Try sending a smaller amount or transfer more money into your ${account}.`,
        type: 'error',
        buttonsStacked: true,
        buttons: [
          {
            text: 'Retry',
            role: 'retry',
            handler: async () => {
              // The dialog has to be gone before submit runs, since submit may open another one or
              // a loading page. Submit goes through all its checks again, so a date that has
              // passed meanwhile is still caught.
              await this.dialogService.dismiss();
              this.submit();
            },
          },
          { text: 'OK', role: 'cancel', secondary: true },
        ],
      });
    } else {
      // The message is either plain text or an object with two parts, which are joined by a space:
      // header 'Not sent' and message 'Try later' give 'Not sent Try later'. If there is only a
      // code, the text is empty and the general sentence stands in.
      const text =
        typeof message === 'string' || !message ? message : `${message.header} ${message.message}`;
      void this.dialogService.show({
        message: text || 'Something went wrong',
        type: 'error',
        buttons: [{ text: 'OK' }],
      });
    }
    // Runs without waiting for the dialogs, whose texts have been built by now. Without it, the
    // same failure would be reported again on the next entry.
    store.patchSendMoneyDetails(initialOperationStatuses);
  }

  private async openSelector(stage: 'from' | 'to', label: SendMoneyAnalyticsLabel): Promise<void> {
    this.trackingService.trackButton(label);
    // The selector is loaded first and the sheet is created with it afterwards. The stage tells
    // the one selector which side of the payment to fill.
    await this.actionSheetService.create(
      { page: await this.modalPages.load('SendMoneyContactSelector'), isModal: true, stage },
      { card: true },
    );
  }
}
