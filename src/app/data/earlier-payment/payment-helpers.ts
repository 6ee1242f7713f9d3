import type { TransactionParty } from '../transactions/transaction';

type Payee = Pick<TransactionParty, 'bsb' | 'number' | 'payId' | 'payIdType'>;

const isPayIdTransaction = ({ payId, payIdType }: Payee): boolean => !!payId && !!payIdType;

/** What a transaction tells of the payment that made it, for making it once more. */
export const paymentHelpers = {
  transformPaymentAmount: (amount: string | number): number => Math.abs(Number(amount)),

  isPayIdTransaction,

  haveAllDetailsForNppPayment: (payee: Payee): boolean =>
    (Number(payee.bsb) > 0 && Number(payee.number) > 0) || isPayIdTransaction(payee),

  /** The customer's own reference: the bank repeats its id where there is none. */
  isCustomReceiptNumber: (
    nppTransactionId: string | undefined,
    receiptNumber: string | undefined,
  ): string | undefined =>
    nppTransactionId && receiptNumber && nppTransactionId !== receiptNumber
      ? receiptNumber
      : undefined,
};
