/*
 * Shows the finished payment for a last check and sends it. What is shown is computed from two
 * parts of the store, the payment and the schedule options; whether the payment counts as
 * scheduled decides the button text, the reference, the description and the closing dialog.
 * Submitting hands the work to a loading page, which calls back into succeed() or fail(). A
 * success, or a failure that has a dialog, goes through finish(), which leaves the flow before it
 * shows the outcome; other failures lead back.
 */
import { Component, computed, effect, inject, viewChild } from '@angular/core';
import { Store } from '@ngrx/store';
import { PaymentLoadingDelay } from '../../../core/model/app-constants';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  AnalyticsEventType,
  TrackingContentId,
  TrackingEventName,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { ContactsActions } from '../../../data/contacts/contacts.slice';
import { OtpValidatePaymentService } from '../../../data/earlier-payment/otp-validate-payment.service';
import { createNewContact } from '../../../data/earlier-payment/payee-contact';
import { descriptionToSend } from '../../../data/earlier-payment/payment-request';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import type { PaymentState } from '../../../data/earlier-payment/payment.slice';
import { leaveReview } from '../../../data/payments/leave-review';
import { PaymentDialog } from '../../../data/payments/payment-dialogs';
import { dialogIfMade, failureOf } from '../../../data/payments/payment-failure';
import { PaymentType, SettlementSystem } from '../../../data/payments/payments';
import { openScheduledPayments } from '../../../data/scheduled-payments/open-scheduled-payments';
import { scheduledPaymentRequestBuilders } from '../../../data/scheduled-payments/scheduled-payment-request-builders';
import { ScheduledPaymentsActions } from '../../../data/scheduled-payments/scheduled-payments.actions';
import { scheduledPaymentsSlice } from '../../../data/scheduled-payments/scheduled-payments.slice';
import type { ScheduledRecurringOptions } from '../../../data/scheduled-payments/scheduled-transfer';
import { AbbreviationComponent } from '../../../design-system/display/abbreviation/abbreviation.component';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BsbNumberPipe } from '../../../design-system/display/pipes/bsb-number.pipe';
import { ReviewPaymentComponent } from '../../../design-system/display/review-payment/review-payment.component';
import { ScheduleRecurringButtonsComponent } from '../../../design-system/display/schedule/schedule-recurring-buttons.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { PaymentAnalyticsLabel } from '../earlier-payment-analytics';
import { OskoPaymentLogoComponent } from './osko-payment-logo.component';
import { PaymentFlowService } from './payment-flow.service';

/** The last look at a payment before it goes out, now or on a date. */
@Component({
  selector: 'page-payment-review',
  imports: [
    AbbreviationComponent,
    AccountNumberPipe,
    ActionPageComponent,
    BsbNumberPipe,
    ButtonComponent,
    IconComponent,
    ImgComponent,
    OskoPaymentLogoComponent,
    ReadDigitsDirective,
    ReviewPaymentComponent,
    ScheduleRecurringButtonsComponent,
  ],
  templateUrl: './payment-review.page.html',
  styleUrl: './payment-review.page.scss',
})
export class PaymentReviewPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly trackingService = inject(TrackingService);
  private readonly processingService = inject(OtpValidatePaymentService);
  protected readonly flow = inject(PaymentFlowService);

  /**
   * Undefined while the view holds no schedule buttons, hence the optional call in chooseDate().
   */
  private readonly scheduleButtons = viewChild(ScheduleRecurringButtonsComponent);

  protected readonly payee = computed(() => this.flow.payment().selectedPayee);
  protected readonly payer = computed(() => this.flow.payment().selectedPayer);
  protected readonly isBpay = computed(() => this.flow.payment().paymentType === PaymentType.BPay);
  /**
   * True for a BSB payment that doesn't settle through NPP. It stays false while the BSB is being
   * looked up, so a settlement system that may still change isn't taken for direct entry too
   * early.
   */
  protected readonly isDirectEntry = computed(() => {
    const { bsbLooking, paymentType, settlementSystem } = this.flow.payment();
    return (
      paymentType === PaymentType.BSB && !bsbLooking && settlementSystem !== SettlementSystem.NPP
    );
  });
  /** Each bill has a reference of its own: it can't be paid again and again with this one. */
  protected readonly variableCrn = computed(() => {
    const payee = this.payee();
    // A flag on the payee wins, even when it is false. Without one, a biller code with no CRN
    // means variable: a payee with only a code gives true, one with a code and a CRN false, and
    // one without a code false.
    return payee?.variableCrn ?? (!!payee?.bpayBillerCode && !payee.bpayCrn);
  });

  protected readonly options = this.store.selectSignal(
    scheduledPaymentsSlice.selectScheduledRecurringOptions,
  );
  protected readonly scheduled = computed(() =>
    scheduledPaymentRequestBuilders.isScheduledPayment(this.options()),
  );
  /**
   * A PayID payment can't be scheduled. For the others a missing payer type counts as allowed, so
   * scheduling is offered before an account is chosen; after that the type of the account decides.
   */
  protected readonly canSchedule = computed(() => {
    const type = this.payer()?.type;
    const isPayId = this.flow.payment().paymentType === PaymentType.PayId;
    return !isPayId && (!type || accountHelpers.canAccountPayToExternal(type));
  });
  protected readonly description = computed(() =>
    descriptionToSend(this.flow.payment(), this.scheduled()),
  );
  /** Direct entry carries no reference, unless it is scheduled. */
  protected readonly endToEndId = computed(() =>
    this.isDirectEntry() && !this.scheduled() ? null : this.flow.payment().endToEndId,
  );
  protected readonly actionText = computed(
    () => PaymentDialog.PaymentActionText[this.scheduled() ? 'schedulePayment' : 'singlePayment'],
  );

  constructor() {
    // Runs again when the payment or the schedule changes, for example when a date is chosen for a
    // payment that has both a description and an end-to-end ID. Clearing the description makes the
    // condition false, so the message isn't repeated in a loop.
    effect(() => {
      const { description, endToEndId } = this.flow.payment();
      if (this.scheduled() && description && endToEndId) {
        this.store.dispatch(EarlierPaymentActions.setPaymentDescription({ payload: null }));
        void this.dialogService.show({
          type: 'info',
          message:
            "We've removed your description since you can only send 1 reference with scheduled payments",
        });
      }
    });
  }

  protected cancel(): void {
    void leaveReview(this.routingService, this.flow.payment().repeatPayment);
  }

  protected editDescription(): void {
    void this.routingService.navigateForward(PageKey.PaymentDescriptionPage);
  }

  /**
   * With no schedule yet there is nothing to reset, and the buttons' own click handler is called
   * straight away.
   */
  protected chooseDate(): void {
    const options = this.options();
    if (options) {
      // The way through the calendar also asks again how the payment repeats.
      this.schedule({ ...options, isFrequencySelected: false });
    }
    void this.scheduleButtons()?.scheduleClicked();
  }

  protected schedule(payload: ScheduledRecurringOptions): void {
    this.store.dispatch(ScheduledPaymentsActions.setScheduledRecurringOptions({ payload }));
  }

  protected submit(): void {
    // Read once, so that the loading text, the request and the closing dialog agree even if the
    // options in the store change while the request runs.
    const scheduled = this.scheduled();
    // The page can stay open past the chosen day. Such a schedule is stopped here with a dialog,
    // before anything is sent.
    if (scheduled && scheduledPaymentRequestBuilders.hasDayPassed(this.options())) {
      void this.dialogService.show(PaymentDialog.datePassedDialog);
      return;
    }
    // Kept for succeed(), which needs the payee and the choice to save later, when the payment in
    // the store may be a different one.
    const payment = this.flow.payment();
    // Comes after the date check, so a schedule that was stopped there isn't tracked as confirmed.
    this.trackingService.trackButton(PaymentAnalyticsLabel.reviewConfirmed);
    void this.routingService.navigateToLoading({
      backgroundColor: 'color-purple-darker',
      delayLoading: PaymentLoadingDelay,
      loadingText:
        PaymentDialog.PaymentLoadingText[scheduled ? 'schedulePayment' : 'singlePayment'],
      load: () => this.processingService.doValidatePayment(scheduled),
      loadedAction: ({ isPayeeSaved }) => this.succeed(payment, scheduled, isPayeeSaved),
      errorAction: (error) => this.fail(error, scheduled),
    });
  }

  private async succeed(
    payment: PaymentState,
    scheduled: boolean,
    isPayeeSaved: boolean,
  ): Promise<void> {
    this.trackingService.trackEvent(TrackingEventName.SendMoney, {
      contentId: TrackingContentId.Customer,
    });
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.actionSuccess,
      PaymentAnalyticsLabel.paymentCompleted,
    );
    const { billPaidDialog, billScheduledDialog, moneySentDialog, paymentScheduledDialog } =
      PaymentDialog;
    // The payment type picks the pair, and the schedule picks one of the two: a scheduled BPAY
    // bill ends with billScheduledDialog, a PayID payment made now with moneySentDialog.
    const [now, later] =
      payment.paymentType === PaymentType.BPay
        ? [billPaidDialog, billScheduledDialog]
        : [moneySentDialog, paymentScheduledDialog];
    // Awaited, so the contact is created only once the way out of the flow and the dialog call
    // have settled.
    await this.finish(scheduled ? later : now, scheduled);
    const contact = createNewContact(payment);
    // Saved only if a contact could be built, the payee is new and the customer chose to keep it.
    // isPayeeSaved comes with the result of the load; without that test a payee already reported
    // as saved would be created a second time.
    if (contact && !isPayeeSaved && payment.addingNewPayee && payment.saveSelectedPayeeAsContact) {
      this.store.dispatch(ContactsActions.createContact({ contact, afterPayment: true }));
    }
  }

  private async fail(error: unknown, scheduled: boolean): Promise<void> {
    const failure = failureOf(error);
    const { paymentUnconfirmedDialog, scheduleUnconfirmedDialog } = PaymentDialog;
    const dialog = dialogIfMade(
      failure,
      scheduled ? scheduleUnconfirmedDialog : paymentUnconfirmedDialog,
    );
    // With a dialog the customer is led out of the flow just as after a success, and not back to
    // the page where the same payment could be submitted again.
    if (dialog) {
      return this.finish(dialog, scheduled);
    }
    // Leaves the loading page first, so the error appears over the page behind it. A cancelled
    // payment only goes back, with no message.
    await this.routingService.navigateBackward();
    if (failure.status !== 'cancelled') {
      await this.criticalErrorService.show({ error: failure.payload });
    }
  }

  /**
   * A payment made now never tries the scheduled payments, as the && stops at its first half. It
   * goes to the account list, which is also the fallback when the scheduled payments couldn't be
   * opened. The dialog comes last, so it lies over the page where the customer ends up.
   */
  private async finish(dialog: DialogData, scheduled: boolean): Promise<void> {
    const opened = scheduled && (await openScheduledPayments(this.routingService));
    if (!opened) {
      await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
    }
    await this.dialogService.show(dialog);
  }
}
