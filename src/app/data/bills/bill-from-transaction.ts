/*
 * Drafts a bill from a payment and finds the logo by which a payment can be matched to tracked
 * bills. Both paths choose the logo in the same order of preference, and a merchant marked
 * sensitive contributes neither name nor logo.
 */
import { stringHelpers } from '../../core/helpers/string-helpers';
import type { Transaction, TransactionMerchant } from '../transactions/transaction';
import { TransactionType } from '../transactions/transactions';
import type { Bill } from './bill';
import { BillType } from './bills';

/** A payment as the beginning of a bill: the customer adds how often it comes. */
export function transactionToBill(
  transaction: Transaction,
  customerId: string,
  bankName: string,
): Bill {
  const { accountId, bankId, completed, id, lwc, shortDescription, value } = transaction;
  // The merchant's fields are spread after `name`, so the merchant's name, if there is one,
  // replaces the short description. An amount of -42.5 becomes 42.5, and a missing one 0.
  return {
    name: shortDescription ?? '',
    ...(lwc && merchantOf(lwc)),
    accountId,
    amount: Math.abs(Number(value?.amount ?? 0)),
    bankId: Number(bankId),
    bankName,
    customerId,
    date: completed ?? null,
    frequency: null,
    transactionId: id,
    type: BillType.TRANSACTION,
  };
}

const merchantLogosPath = '/assets/images/light/merchant-logos/';

/**
 * `||` also passes over empty texts, which `??` would keep.
 */
const logoOf = (merchant: TransactionMerchant) =>
  merchant.circularLogoLight ||
  merchant.squareLogoLight ||
  merchant.lwcCircularLogo ||
  merchant.lwcSquareLogo;

const neverBills: TransactionType[] = [
  TransactionType.ATMBalanceEnquiry,
  TransactionType.MiscellaneousNarration,
  TransactionType.Pending,
  TransactionType.PendingRefund,
  TransactionType.CardRefund,
];

/** The merchant's logo, if the payment can be tracked as a bill: tracked bills are known by it. */
export function trackableLogoOf({ lwc, type, value }: Transaction): string | undefined {
  // Without a value the amount is NaN, which is not below zero, so such a transaction does not
  // count as a payment.
  const isPayment = Number(value?.amount) < 0 && !neverBills.includes(type);
  return (isPayment && lwc && !lwc.isSensitive && logoOf(lwc)) || undefined;
}

function merchantOf(merchant: TransactionMerchant): Partial<Bill> {
  const { isSensitive, merchantGuid, merchantName } = merchant;
  const logo = logoOf(merchant);
  if (isSensitive || !(logo || merchantName)) {
    return {};
  }
  // Past the check above, a missing logo means that there is a name, so the asserted
  // `merchantName` is there.
  return {
    iconUrl: logo || merchantLogosPath + stringHelpers.toImageName(merchantName!),
    merchantUuid: merchantGuid,
    ...(merchantName && { name: merchantName }),
  };
}
