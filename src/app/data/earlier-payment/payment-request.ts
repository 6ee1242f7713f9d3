/*
 * Turns the state of the earlier pay flow into the requests that go to the bank. The payment type
 * and the settlement system decide the shape: a biller has its own body, a PayID carries what its
 * look-up resolved, and an account goes with either an end-to-end id or a reference. Payments on a
 * date pass through the shared scheduled builders. The state is read, not changed, and must
 * already hold the payer and the amount.
 */
import { cleanDirectEntryText } from '../payments/payment-helpers';
import type { BpayRequest, PaymentRequest } from '../payments/payment-requests';
import { PaymentType, SettlementSystem } from '../payments/payments';
import { scheduledPaymentRequestBuilders } from '../scheduled-payments/scheduled-payment-request-builders';
import type { CreateScheduledPaymentPayload } from '../scheduled-payments/scheduled-payments.actions';
import type { ScheduledRecurringOptions } from '../scheduled-payments/scheduled-transfer';
import type { PaymentState } from './payment.slice';

const { buildScheduledBpayRequest, buildScheduledExternalTransferRequest } =
  scheduledPaymentRequestBuilders;

/** To an account or a PayID, now. */
export function buildPayment(
  payment: PaymentState,
): PaymentRequest & { accountId: string; bankId: string } {
  const { amount, description, paymentType, reference, resolutionData } = payment;
  const { accountName, accountNumber, bsb, name, servicer, services, type, value } =
    payment.selectedPayee ?? {};
  // The payer must have been selected before: with none, reading its id throws.
  const payer = payment.selectedPayer!;
  // An empty description leaves its key out. Each call draws a new paymentRequestId, so building
  // the same payment twice gives two different ids.
  const request = {
    accountId: payer.id,
    bankId: String(payer.bankId),
    amount: amount!,
    currency: payer.balance?.currency,
    ...(description && { description }),
    paymentRequestId: crypto.randomUUID(),
  };
  const endToEndId = payment.endToEndId ?? '';
  if (paymentType === PaymentType.PayId) {
    // These fields are picked by name, so that a nickname the customer gave, such as
    // payIdNickname, stays out of the request.
    return { ...request, endToEndId, resolved: { name, servicer, services, type, value } };
  }
  const account = { accountNumber, bsb, name: accountName };
  // Both conditions count: after a refusal has set the system to DE, resolutionData is still in
  // the state, and the first test alone moves the next attempt from endToEndId to the reference.
  return payment.settlementSystem === SettlementSystem.NPP && resolutionData
    ? { ...request, ...account, endToEndId, resolved: resolutionData }
    : { ...request, ...account, reference: reference ?? '' };
}

export function buildBpayPayment(payment: PaymentState): BpayRequest & { accountId: string } {
  const { amount, description, selectedPayee, selectedPayer } = payment;
  return {
    accountId: selectedPayer!.id,
    amount: amount!,
    billerCode: selectedPayee?.bpayBillerCode ?? '',
    billerCrn: selectedPayee?.bpayReferenceNumber ?? '',
    description: description ?? '',
    requestId: crypto.randomUUID(),
  };
}

/** A scheduled payment to an account goes by direct entry, which carries short texts. */
export const descriptionToSend = (
  { description, paymentType }: PaymentState,
  scheduled: boolean,
): string | null =>
  scheduled && paymentType !== PaymentType.BPay ? cleanDirectEntryText(description) : description;

/** To an account or a biller, on a date. */
export function buildScheduledPayment(
  payment: PaymentState,
  options: ScheduledRecurringOptions | null,
): CreateScheduledPaymentPayload {
  const { amount, endToEndId, paymentType, selectedPayee: payee, selectedPayer: payer } = payment;
  const description = descriptionToSend(payment, true);
  return paymentType === PaymentType.BPay
    ? buildScheduledBpayRequest(
        amount!,
        payee?.bpayBillerCode ?? '',
        payee?.bpayReferenceNumber ?? '',
        description,
        endToEndId,
        options,
        payer!,
      )
    : buildScheduledExternalTransferRequest(
        amount!,
        description,
        endToEndId,
        options,
        payee ?? {},
        payer!,
      );
}
