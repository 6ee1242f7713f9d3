/*
 * Decides whether the receipt route opens and gathers the data for it. `validateReceiptData` reads
 * the signals of the store once and returns a plain object, or `null` if something needed is
 * missing. The guard writes the object back to the store before it lets the route open; on `null`
 * it stores nothing and blocks without a redirect.
 */
import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { ScheduledFrequency } from '../../../core/model/dates';
import { ContactType, SettlementSystem } from '../../../data/payments/payments';
import type { Contact } from '../../../data/contacts/contact';
import { SendMoneyStore } from '../state/send-money.store';
import type { ValidatedReceiptData } from './validated-receipt-data';

type Store = InstanceType<typeof SendMoneyStore>;

/** Opens the receipt of a payment that has all that a receipt shows, and keeps it as it was made. */
export const PaymentReceiptGuard: CanActivateFn = () => {
  const store = inject(SendMoneyStore);
  const data = validateReceiptData(store);
  if (data) {
    store.setValidatedReceiptData(data);
  }
  return !!data;
};

export function validateReceiptData(store: Store): ValidatedReceiptData | null {
  const [amount, fromInternalAccount] = [store.amount(), store.fromInternalAccount()];
  const transferDate = store.scheduledTransferDate();
  const isInternalTransfer = store.isInternalTransfer();
  const isScheduled = store.isScheduled();
  // Holds a single key, so the check of its values below tests the payee that applies, and the
  // spread into the result adds that field alone.
  const payee = isInternalTransfer
    ? { toInternalAccount: store.toInternalAccount() ?? undefined }
    : { toExternalContact: payable(store.toExternalContact()) };
  // A payment that is scheduled to a BSB account goes out without.
  const carriesDescription = !isScheduled || isInternalTransfer || store.isBpay();
  // An amount of 0 is falsy and so counts as missing, as does a schedule without a date.
  const isComplete =
    amount &&
    fromInternalAccount &&
    Object.values(payee).every(Boolean) &&
    (!isScheduled || transferDate);
  if (!isComplete) {
    return null;
  }
  // Empty texts and a count of 0 become `undefined` through `||`. The assertion on `transferDate`
  // holds because the check above demands a date of a scheduled payment.
  return {
    amount,
    description: (carriesDescription && store.description()) || undefined,
    reference: store.reference() || undefined,
    fromInternalAccount,
    ...payee,
    isBpay: store.isBpay(),
    isDePayment: store.isDE(),
    isInternalTransfer,
    isNppPayment: store.settlementSystem() === SettlementSystem.NPP,
    isPayId: store.isPayId(),
    isScheduled,
    scheduledEndDate: store.scheduledEndDate() || undefined,
    scheduledNumberOfTransfers: store.scheduledNumberOfTransfers() || undefined,
    ...(isScheduled && {
      scheduledTransferDate: transferDate!,
      scheduledFrequency: store.scheduledFrequency() ?? ScheduledFrequency.Never,
    }),
  };
}

function payable(contact: Contact | null): Contact | undefined {
  // The first payment method alone counts.
  const { biller, domestic } = contact?.paymentMethods?.[0] ?? {};
  // Each type needs its own identifiers: a biller with a code but no CRN is not payable, which
  // makes the guard block. Other types pass with any `domestic` method.
  const isPayable = () => {
    switch (contact?.contactType) {
      case ContactType.biller:
        return !!biller?.bpayBillerCode && !!biller.bpayCrn;
      case ContactType.payId:
        return !!domestic?.payIdIdentifier;
      case ContactType.bsbAccount:
        return !!domestic?.accountBsb && !!domestic.accountNumber;
      default:
        return !!domestic;
    }
  };
  return contact && isPayable() ? contact : undefined;
}
