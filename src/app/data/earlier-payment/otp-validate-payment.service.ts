import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { AnalyticsCategory } from '../../device/telemetry/analytics-names';
import { cleanDirectEntryText } from '../payments/payment-helpers';
import { PaymentType, SettlementSystem } from '../payments/payments';
import { getScheduleTrackingLabel } from '../payments/schedule-date-helpers';
import { scheduledPaymentRequestBuilders } from '../scheduled-payments/scheduled-payment-request-builders';
import { ScheduledPaymentsActions } from '../scheduled-payments/scheduled-payments.actions';
import { scheduledPaymentsSlice } from '../scheduled-payments/scheduled-payments.slice';
import type { ScheduledRecurringOptions } from '../scheduled-payments/scheduled-transfer';
import { TransactionsActions } from './payment.actions';
import type { BpayRequest, PaymentRequest } from './payment-payee';
import { paymentSelectors, type PaymentState } from './payment.slice';

/**
 * Puts together what the earlier pay flow has collected and sends it, now or on a date. What becomes of it
 * stands in the slice of payments or of scheduled payments; a security code belongs to the sending.
 */
@Service()
export class OtpValidatePaymentService {
  private readonly store = inject(Store);
  private readonly trackingService = inject(TrackingService);

  private readonly payment = this.store.selectSignal(paymentSelectors.selectPaymentState);
  private readonly payeeName = this.store.selectSignal(paymentSelectors.selectPayeeDisplayName);
  private readonly options = this.store.selectSignal(
    scheduledPaymentsSlice.selectScheduledRecurringOptions,
  );

  doValidatePayment(): void {
    const options = this.options();
    if (scheduledPaymentRequestBuilders.isScheduledPayment(options)) {
      this.processSchedulePayment(options);
    } else {
      this.processPayment();
    }
  }

  private processPayment(): void {
    const payment = this.payment();
    const id = requestIdFor(payment);
    this.store.dispatch(
      payment.paymentType === PaymentType.BPay
        ? TransactionsActions.createBPayPayment({ payload: bpayRequest(payment, id) })
        : TransactionsActions.createPayment({ payload: paymentRequest(payment, id) }),
    );
  }

  private processSchedulePayment(options: ScheduledRecurringOptions | null): void {
    const payment = this.payment();
    const { amount, endToEndId, selectedPayee, selectedPayer } = payment;
    const description = descriptionToSend(payment, true);
    const isBpay = payment.paymentType === PaymentType.BPay;
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.scheduledPayment,
      isBpay ? 'BPay' : 'BSB and Acc no',
      getScheduleTrackingLabel(options?.endDate, options?.frequency, options?.numberOfTransfers),
    );
    if (isBpay) {
      this.store.dispatch(
        ScheduledPaymentsActions.createScheduledBpayPayment({
          payload: scheduledPaymentRequestBuilders.buildScheduledBpayRequest(
            amount!,
            selectedPayee!.bpayBillerCode!,
            selectedPayee!.bpayReferenceNumber!,
            description,
            endToEndId,
            options,
            selectedPayer!,
          ),
        }),
      );
      return;
    }
    this.store.dispatch(
      ScheduledPaymentsActions.createScheduledPayment({
        payload: {
          ...scheduledPaymentRequestBuilders.buildScheduledExternalTransferRequest(
            amount!,
            description,
            endToEndId,
            options,
            selectedPayee!,
            selectedPayer!,
          ),
          newPayee: {
            savePayeeAsContact: payment.addingNewPayee && payment.saveSelectedPayeeAsContact,
            scheduledPayeeAccountName: this.payeeName(),
          },
        },
      }),
    );
  }
}

/** A scheduled payment to an account goes by direct entry, which carries short texts. */
export const descriptionToSend = (
  { description, paymentType }: PaymentState,
  scheduled: boolean,
): string | null =>
  scheduled && paymentType !== PaymentType.BPay ? cleanDirectEntryText(description) : description;

function paymentRequest(payment: PaymentState, paymentRequestId: string): PaymentRequest {
  const { amount, description, endToEndId, reference, resolutionData, settlementSystem } = payment;
  const { selectedPayee: payee, selectedPayer: payer, paymentType } = payment;
  const request = {
    accountId: payer!.id,
    bankId: String(payer!.bankId),
    amount: amount!,
    currency: payer!.balance?.currency,
    ...(description && { description }),
    paymentRequestId,
  };
  const account = {
    accountNumber: payee!.accountNumber,
    bsb: payee!.bsb,
    name: payee!.accountName,
  };
  if (settlementSystem !== SettlementSystem.NPP) {
    return { ...request, ...account, reference: reference ?? '' };
  }
  if (paymentType === PaymentType.BSB) {
    return { ...request, ...account, endToEndId: endToEndId ?? '', resolved: resolutionData! };
  }
  const { name, servicer, services, type, value } = payee!;
  return {
    ...request,
    endToEndId: endToEndId ?? '',
    resolved: { name, servicer, services, type, value },
  };
}

const bpayRequest = (
  { amount, description, selectedPayee, selectedPayer }: PaymentState,
  requestId: string,
): BpayRequest => ({
  accountId: selectedPayer!.id,
  amount: amount!,
  billerCode: selectedPayee!.bpayBillerCode!,
  billerCrn: selectedPayee!.bpayReferenceNumber!,
  description: description ?? '',
  requestId,
});

/** A payment that nobody confirmed keeps its id when it is sent once more. */
function requestIdFor({
  amount,
  selectedPayee: payee,
  selectedPayer: payer,
  unconfirmedPayment: unconfirmed,
}: PaymentState): string {
  if (unconfirmed?.accountId === payer!.id && unconfirmed.amount === amount) {
    if ('requestId' in unconfirmed) {
      const { billerCode, billerCrn, requestId } = unconfirmed;
      if (billerCode === payee!.bpayBillerCode && billerCrn === payee!.bpayReferenceNumber) {
        return requestId;
      }
    } else {
      const { accountNumber, bsb, paymentRequestId, resolved } = unconfirmed;
      const isSamePayee = bsb
        ? bsb === payee!.bsb && accountNumber === payee!.accountNumber
        : resolved?.value === payee!.value;
      if (isSamePayee) {
        return paymentRequestId;
      }
    }
  }
  return crypto.randomUUID();
}
