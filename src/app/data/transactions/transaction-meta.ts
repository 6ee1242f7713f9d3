/*
 * Turns one raw transaction into the flat model that a details page displays.
 * `createTransactionMeta` first fills in defaults from the transaction's own fields, then lays the
 * result of `detailsByType` over them, so that what is specific to a type wins. The category tile
 * is built separately, and `insertRecategorisationComingSoon` can extend a finished model
 * afterwards. No state is kept between calls, and models are copied rather than changed in place.
 * The exported helpers at the end work on a transaction itself and need no model.
 */
import { formatters } from '../../core/helpers/formatters';
import type { Transaction, TransactionMerchant } from './transaction';
import { PayIdType } from '../payments/payments';
import { TransactionType } from './transactions';
import { transactionHelpers, type TransactionSide } from './transaction-helpers';

/** A row with a label and a value below a transaction, or a call-out among them. */
export interface TransactionTileOption {
  title?: string;
  description?: string;
  isCalloutTile?: boolean;
  accountDescription?: string;
  formattedBsb?: string;
  formattedAccountNumber?: string;
  subText?: string;
  /** Image key or icon name. */
  logoName?: string;
}

/** One transaction as its details page shows it. */
export interface TransactionMeta {
  type: TransactionType;
  title: string;
  description: string;
  /** The title says the same. */
  hideDescription: boolean;
  amount?: string;
  currency?: string;
  completed?: string;
  bankId: number | string;
  iconName: string;
  /** Show the counterpart's initials in place of the icon. */
  useInitials: boolean;
  lwc?: TransactionMerchant;
  /** A merchant with a picture of its own, for callers that know one. */
  merchant?: { name?: string; imageUrl?: string };
  receiptNumber?: string;
  /** Grouped; for a PayID payment the PayID. */
  accountNumber?: string;
  accountNickname?: string;
  bsb?: string;
  /**
   * True only for an outgoing NPP payment whose PayID type is Email or Phone; an incoming one
   * keeps the default of false.
   */
  isPayId: boolean;
  isBpay: boolean;
  billerCode?: string;
  billerRef?: string;
  isPending: boolean;
  pendingText?: string;
  /**
   * Each inner array is one group. The outer array is empty when the transaction yields no
   * category.
   */
  tilesGroups: TransactionTileOption[][];
}

export function createTransactionMeta(
  transaction: Transaction | null | undefined,
): TransactionMeta | null {
  // A missing transaction and one without a type both end here, so callers must handle null.
  if (!transaction?.type) {
    return null;
  }
  // `||` also passes over an empty text, so a blank description falls back to the short one.
  const description = transaction.description || transaction.shortDescription || '';
  const meta: TransactionMeta = {
    type: transaction.type,
    title: transaction.shortDescription ?? '',
    description,
    hideDescription: false,
    amount: transaction.value?.amount,
    currency: transaction.value?.currency,
    completed: transaction.completed,
    bankId: transaction.bankId,
    iconName: transaction.icon || 'receipt',
    useInitials: false,
    lwc: transaction.lwc,
    receiptNumber: transaction.receiptNumber,
    isPayId: false,
    isBpay: false,
    isPending: false,
    tilesGroups: categoryTiles(transaction),
    ...detailsByType(transaction, description),
  };
  // Compared last because `detailsByType` may have replaced the title. A Card row takes
  // `description` as its title, so its description is hidden; an NPP row titled with the payee's
  // name keeps a differing description visible.
  return { ...meta, hideDescription: meta.title === description };
}

/** Adds a call-out below each category. */
export function insertRecategorisationComingSoon(meta: TransactionMeta): TransactionMeta {
  const callOut: TransactionTileOption = {
    title: 'Not the right category?',
    description:
      "Soon, you'll be able to recategorise your transactions. Make sure to keep the app updated.",
    isCalloutTile: true,
  };
  // The match is on the title that `categoryTiles` sets, so the two texts must stay equal. A group
  // [Category] becomes [Category, call-out]. Apply it once to a model: a second pass finds the
  // category again and adds another call-out.
  const tilesGroups = meta.tilesGroups.map((tiles) =>
    tiles.flatMap((tile) => (tile.title === 'Category' ? [tile, callOut] : [tile])),
  );
  return { ...meta, tilesGroups };
}

export const transactionDetailsHelpers = {
  /** The account of a counterpart, or its name where the account is not known. */
  getNppHeading(transaction: Transaction, side: TransactionSide): string {
    // Both the BSB and the number are needed; with only one of them the legal name is used, or an
    // empty text without that.
    const { bsb, number, legalName = '' } = transaction[side] ?? {};
    return bsb && number
      ? `BSB ${formatters.formatBsbNumber(bsb)} Acc ${formatters.formatAccountNumber(number)}`
      : legalName;
  },

  /** Whether the customer may say that the payment, or the merchant shown with it, is not right. */
  shouldDisplayUnrecognisedOrIncorrectMerchantTransaction({
    type,
    lwc,
  }: Partial<Pick<Transaction, 'type' | 'lwc'>>): boolean {
    // Card rows qualify even without merchant data. BPAY payments and direct debits qualify only
    // when a merchant was found and is not marked sensitive, and a missing type gives false.
    switch (type) {
      case TransactionType.Card:
      case TransactionType.CardRefund:
        return true;
      case TransactionType.BpayPayment:
      case TransactionType.DirectDebit:
        return !!lwc && !lwc.isSensitive;
      default:
        return false;
    }
  },
};

/**
 * Returns only the fields that differ from the defaults. A key present here replaces the default
 * even when its value is undefined, so leave a key out to keep the default.
 */
function detailsByType(transaction: Transaction, description: string): Partial<TransactionMeta> {
  const { type, bpayBiller, shortDescription = '' } = transaction;
  const [side] = transactionHelpers.getDirections(transaction);
  const party = transaction[side] ?? {};
  const account = {
    accountNumber: formatters.formatAccountNumber(party.number ?? ''),
    bsb: formatters.formatBsbNumber(party.bsb ?? ''),
  };

  switch (type) {
    case TransactionType.IncomingNPP:
    case TransactionType.OutgoingNPP:
      // The first name that is not empty wins, starting with the PayID name. Account details are
      // added for outgoing payments only, and there a PayID, spread after `account`, takes the
      // place of the account number while the BSB stays.
      return {
        title: party.payIdName || party.legalName || party.name || shortDescription,
        useInitials: transactionHelpers.shouldUseInitials(transaction, side),
        ...(type === TransactionType.OutgoingNPP && {
          ...account,
          ...(party.payId && { accountNumber: formatters.formatPayId(party.payId) }),
          isPayId: party.payIdType === PayIdType.Email || party.payIdType === PayIdType.Phone,
        }),
      };
    case TransactionType.OutgoingDirectEntry:
      return {
        title: party.legalName || party.name || shortDescription,
        useInitials: true,
        ...account,
      };
    case TransactionType.IncomingTransfer:
    case TransactionType.OutgoingTransfer:
      // The nickname leads, so a transfer to an account nicknamed "Holiday" gets that as its title
      // and again as `accountNickname`.
      return {
        title: party.nickname || party.description || description,
        accountNumber: account.accountNumber,
        accountNickname: party.nickname,
      };
    case TransactionType.BpayPayment:
      return {
        title: bpayBiller?.name ?? '',
        isBpay: true,
        billerCode: bpayBiller?.code,
        billerRef: bpayBiller?.crn,
      };
    case TransactionType.Pending:
      // The title is not set, so a pending row keeps the short description from the defaults.
      return { isPending: true, pendingText: 'Pending' };
    case TransactionType.PendingRefund:
      return { isPending: true, pendingText: 'Pending refund' };
    case TransactionType.Card:
    case TransactionType.DirectDebit:
    case TransactionType.IncomingDirectEntry:
      return { title: description };
    default:
      return {};
  }
}

function categoryTiles({ categoryData, lwc }: Transaction): TransactionTileOption[][] {
  // The customer-facing name comes first, then the plain name, then the merchant's category, which
  // is withheld for a sensitive merchant.
  const category =
    categoryData?.displayName ||
    categoryData?.name ||
    (!lwc?.isSensitive && lwc?.merchantInternalSecondaryCategory);
  return category ? [[{ title: 'Category', description: category }]] : [];
}
