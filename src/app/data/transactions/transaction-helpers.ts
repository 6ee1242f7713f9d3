/*
 * Works out how a transaction reads in lists and details: its text, icon, initials and
 * counterpart, and whether it is bonus interest or from another bank. It also builds the payload
 * for loading a page and joins a loaded page to those already shown. The functions keep no state
 * and return new objects or arrays instead of changing their input. Some call others through
 * transactionHelpers itself rather than through "this", so they also work when passed on alone.
 */
import { stringHelpers } from '../../core/helpers/string-helpers';
import type { Account } from '../accounts/account';
import type {
  GetTransactionsPayload,
  Transaction,
  TransactionDayGroup,
  TransactionParty,
} from './transaction';
import { ownBankId } from '../accounts/accounts';
import { DebitOrCredit, TransactionType, TransactionTypeCode } from './transactions';

export type TransactionSide = 'from' | 'to';

/**
 * Only these types can show initials, and only if the chosen side has a legal name.
 */
const paidByName: readonly TransactionType[] = [
  TransactionType.IncomingNPP,
  TransactionType.OutgoingNPP,
  TransactionType.IncomingDirectEntry,
  TransactionType.OutgoingDirectEntry,
];

const iconsByCode: Partial<Record<string, string>> = {
  [TransactionTypeCode.CashDeposit]: 'promo-bonus',
  [TransactionTypeCode.IncomingInterest]: 'bonus-interest',
};

const iconsByType: Partial<Record<TransactionType, string>> = {
  IncomingDirectEntry: 'dollar',
  OutgoingDirectEntry: 'dollar',
  IncomingNPP: 'dollar',
  OutgoingNPP: 'dollar',
  DirectDebit: 'dollar',
  IncomingTransfer: 'transfers',
  OutgoingTransfer: 'transfers',
  ATMBalanceEnquiry: 'atm',
  ATMWithdrawal: 'atm',
  MiscellaneousNarration: 'info',
  Card: 'card',
};

export const transactionHelpers = {
  /** The text of a row in a list. */
  getTransactionGroupItemDescription(transaction: Transaction): string {
    const { type, lwc, shortDescription = '', description } = transaction;
    // Sensitive merchant data must not reach the list, so such a row goes on to the texts below. A
    // missing location is filtered out and leaves no trailing space.
    if (lwc?.merchantName && !lwc.isSensitive) {
      return [lwc.merchantName, lwc.merchantLocation].filter(Boolean).join(' ');
    }
    if (isTransfer(type)) {
      return description ? `${shortDescription} - ${description}` : shortDescription;
    }
    // The type is the last resort, so that a row without any text still has a label.
    return stringHelpers.removeNewLine(shortDescription) || type;
  },

  /** Who was paid: not each payment tells the legal name, and none goes out again without any. */
  getPayeeName: ({ to = {}, shortDescription = '' }: Transaction): string =>
    to.legalName || to.payIdName || to.name || stringHelpers.removeNewLine(shortDescription),

  /** The side of the counterpart first. */
  getDirections: ({ debitOrCredit }: Pick<Transaction, 'debitOrCredit'>): TransactionSide[] =>
    debitOrCredit === DebitOrCredit.debit ? ['to', 'from'] : ['from', 'to'],

  shouldUseInitials: (transaction: Transaction, side: TransactionSide): boolean =>
    paidByName.includes(transaction.type) && !!transaction[side]?.legalName,

  /** What stands in place of an icon for a payment between people; else an empty text. */
  getCounterpartInitials(transaction: Transaction): string {
    // For a debit this is the receiving side; for a credit, or without a mark, the sending side.
    const [counterpart] = transactionHelpers.getDirections(transaction);
    return transactionHelpers.shouldUseInitials(transaction, counterpart)
      ? stringHelpers.getNameInitials(transaction[counterpart]?.legalName ?? '')
      : '';
  },

  mapTransactionIcon(type: TransactionType, typeCode?: string): string {
    // Checked before the tables, so that a type code cannot hide that a row is pending.
    if (type === TransactionType.Pending || type === TransactionType.PendingRefund) {
      return 'pending';
    }
    // The code outranks the type: a Card row with the cash deposit code gets "promo-bonus", not
    // "card". What neither table knows gets the receipt.
    return iconsByCode[typeCode ?? ''] ?? iconsByType[type] ?? 'receipt';
  },

  // The mark is what sets interest apart from plain information, which has the same type but no
  // debit or credit.
  isBonusInterest: ({ type, debitOrCredit }: Transaction): boolean =>
    type === TransactionType.MiscellaneousNarration && !!debitOrCredit,

  // Without a transaction Number gives NaN, which equals nothing, so the answer is true.
  isExternalTransaction: (transaction: Transaction | null | undefined): boolean =>
    Number(transaction?.bankId) !== ownBankId,

  /** Gives a party that is one of the customer's own accounts the customer's name for it. */
  setTransactionAccountsNickname<T extends Transaction | null | undefined>(
    transaction: T,
    accounts: readonly Account[],
  ): T {
    const named = (party?: TransactionParty): TransactionParty | undefined => {
      // Both fields must be filled: otherwise a party without a number would match an account
      // without one.
      const account = accounts.find(
        ({ number, nickname }) => nickname && number && number === party?.number,
      );
      return account ? { ...party, nickname: account.nickname } : party;
    };
    // Null and undefined come back as they are.
    return (
      transaction && { ...transaction, from: named(transaction.from), to: named(transaction.to) }
    );
  },

  /** Adds the next page to what is shown. A day that the pages share stays one group. */
  mergeTransactions(
    shown: readonly TransactionDayGroup[],
    next: readonly TransactionDayGroup[],
  ): TransactionDayGroup[] {
    const last = shown.at(-1);
    const [first, ...rest] = next;
    // Only the last day shown and the first new one are compared, so pages have to be added in
    // order. Days Tue and Mon followed by Mon and Sun give Tue, Mon and Sun.
    if (!last || !first || last.dateCompleted !== first.dateCompleted) {
      return [...shown, ...next];
    }
    // Rows already shown stay in front, and the joined day is not sorted again.
    const items = [...last.items, ...first.items];
    return [...shown.slice(0, -1), { dateCompleted: last.dateCompleted, items }, ...rest];
  },

  formatGetTransactionPayload: (
    bankId: number,
    accountId: string,
    limit: number,
    pageId?: string | null,
    query = '',
  ): GetTransactionsPayload => ({
    accountId,
    bankId,
    options: { limit, pageId: pageId || '', query },
  }),
};

function isTransfer(type: TransactionType): boolean {
  return type === TransactionType.IncomingTransfer || type === TransactionType.OutgoingTransfer;
}
