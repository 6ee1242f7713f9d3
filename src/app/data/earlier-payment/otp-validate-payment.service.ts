/*
 * Sends the payment that the store holds, at once or on a schedule, and tells whether the payee
 * was saved with it. doValidatePayment picks one of two senders; each gives outcomeOf a create
 * action along with the success and error actions that can answer it. Both kinds of answer come
 * back as values, and only doValidatePayment turns a failure into a rejection. After a success
 * without a code, the amount joins the payment history of the contact.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { injectOutcome } from '../../core/store/outcome';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { AnalyticsCategory } from '../../device/telemetry/analytics-names';
import type { Contact } from '../contacts/contact';
import { contactHelpers } from '../contacts/contact-helpers';
import { ContactsActions } from '../contacts/contacts.slice';
import { PaymentType } from '../payments/payments';
import { getScheduleTrackingLabel } from '../payments/schedule-date-helpers';
import { ScheduledPaymentsActions } from '../scheduled-payments/scheduled-payments.actions';
import { scheduledPaymentsSlice } from '../scheduled-payments/scheduled-payments.slice';
import { EarlierPaymentActions } from './payment.actions';
import { buildBpayPayment, buildPayment, buildScheduledPayment } from './payment-request';
import { paymentSelectors, type PaymentState } from './payment.slice';

interface PaymentResult {
  /** The bank has saved the payee along with the payment. */
  isPayeeSaved: boolean;
}

/** Sends what the earlier pay flow has put together. A security code belongs to the sending. */
@Service()
export class OtpValidatePaymentService {
  private readonly store = inject(Store);
  private readonly trackingService = inject(TrackingService);
  private readonly outcomeOf = injectOutcome();

  private readonly payment = this.store.selectSignal(paymentSelectors.selectPaymentState);
  private readonly payeeName = this.store.selectSignal(paymentSelectors.selectPayeeDisplayName);
  private readonly contact = this.store.selectSignal(paymentSelectors.selectPayeeContact);
  private readonly options = this.store.selectSignal(
    scheduledPaymentsSlice.selectScheduledRecurringOptions,
  );

  /** Now or on a date, as the customer was told. Rejects with the `PaymentFailure`. */
  async doValidatePayment(scheduled: boolean): Promise<PaymentResult> {
    // Payment and contact are read before the wait, so the history goes to the contact who was
    // paid even if the store changes before the answer is there.
    const payment = this.payment();
    const contact = this.contact();
    const outcome = await (scheduled
      ? this.processSchedulePayment(payment)
      : this.processPayment(payment));
    // Only a failure has a `status` at its top level, a success has a payload. A success action
    // that gained such a property would be thrown as well.
    if ('status' in outcome) {
      throw outcome;
    }
    // A reply that does not mention withCode counts as one without a code.
    const { amount, withCode = false } = outcome.payload;
    // withCode alone decides both results: with it the payee is reported as saved and the history
    // stays as it is, without it the amount is kept and the payee is reported as not saved.
    if (!withCode) {
      this.keepPaymentHistory(contact, amount);
    }
    return { isPayeeSaved: withCode };
  }

  private processPayment(payment: PaymentState) {
    // The wish to save counts only while a new payee is being added, so a choice left in the state
    // has no effect for a known one. The BPAY action below is sent without these fields.
    const newPayee = {
      payeeAccountName: this.payeeName(),
      savePayeeAsContact: payment.addingNewPayee && payment.saveSelectedPayeeAsContact,
    };
    return this.outcomeOf(
      payment.paymentType === PaymentType.BPay
        ? EarlierPaymentActions.createBPayPayment({ payload: buildBpayPayment(payment) })
        : EarlierPaymentActions.createPayment({ payload: { ...buildPayment(payment), newPayee } }),
      EarlierPaymentActions.createPaymentSuccess,
      EarlierPaymentActions.createPaymentError,
    );
  }

  /**
   * Follows the same path as processPayment, but the payee's name travels as
   * scheduledPayeeAccountName and the dates come from the recurring options, which may be missing.
   */
  private processSchedulePayment(payment: PaymentState) {
    const isBpay = payment.paymentType === PaymentType.BPay;
    const options = this.options();
    const payload = buildScheduledPayment(payment, options);
    const newPayee = {
      savePayeeAsContact: payment.addingNewPayee && payment.saveSelectedPayeeAsContact,
      scheduledPayeeAccountName: this.payeeName(),
    };
    // Recorded before the sending, so attempts that end in an error are counted too.
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.scheduledPayment,
      isBpay ? 'BPay' : 'BSB and Acc no',
      getScheduleTrackingLabel(options?.endDate, options?.frequency, options?.numberOfTransfers),
    );
    return this.outcomeOf(
      isBpay
        ? ScheduledPaymentsActions.createScheduledBpayPayment({ payload })
        : ScheduledPaymentsActions.createScheduledPayment({ payload: { ...payload, newPayee } }),
      ScheduledPaymentsActions.createScheduledPaymentSuccess,
      ScheduledPaymentsActions.createScheduledPaymentError,
    );
  }

  /** The amounts that the customer pays somebody are offered the next time. */
  private keepPaymentHistory(contact: Contact | undefined, amount: number): void {
    // A payee who is no contact has no history to add to, and nothing is dispatched.
    if (contact) {
      const payments = contactHelpers.createPaymentHistory(
        amount,
        contact.paymentHistory?.payments,
      );
      // The contact is copied, as state in the store must not be changed in place. Nobody waits
      // for this edit: the payment counts as done whatever becomes of it.
      this.store.dispatch(
        ContactsActions.editContact({
          contact: { ...contact, paymentHistory: { payments } },
          before: contact,
        }),
      );
    }
  }
}
