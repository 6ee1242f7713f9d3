/*
 * Turns the account reply of the back end into sorted lists and answers questions about single
 * accounts. `mapAccounts` comes first: it splits own from linked accounts, puts the nickname into
 * `label` and notes the bank on each account. The searching, sorting and grouping helpers build on
 * those fields. Nothing is kept between calls, and the lists passed in are not reordered, since
 * each sort works on a new array.
 */
import { calculateTotal } from '../../core/helpers/exact-arithmetic';
import { findByText } from '../../core/helpers/list-helpers';
import type {
  Account,
  AccountListReply,
  AccountLists,
  ExternalAccountProvider,
  ExternalProviderInfo,
  LinkedBankAccount,
} from './account';
import {
  AccountStatus,
  AccountType,
  ExternalAccountErrorCode,
  InternalTransactionAccountTypes,
  Moravel1FerrowBankId,
  ownBankId,
} from './accounts';

type AccountOfType = Pick<Account, 'type'>;

export interface AccountTypeGroup {
  typeName: string;
  accounts: Account[];
}

export interface AccountsTotal {
  amount: number;
  currency: string;
}

/** Accounts of the types that are not here keep their place behind the others. */
const typeOrder: readonly string[] = [
  AccountType.Transaction,
  AccountType.Savings,
  AccountType.Bills,
  AccountType.CreditCard,
  AccountType.Loan,
];

/**
 * The order here is the order of the groups on the screen. An account whose type is in none of
 * them does not appear in the grouped list.
 */
const typeGroups: [typeName: string, types: AccountType[]][] = [
  ['Everyday money', [AccountType.Transaction, AccountType.Savings, AccountType.Bills]],
  ['Investments', [AccountType.Investment]],
  ['Credit cards', [AccountType.CreditCard]],
  ['Loans', [AccountType.Loan]],
];

/** Of a log-in at another bank of which the aggregator has not told yet. */
const notConnectedYet: ExternalProviderInfo = {
  externalId: '',
  statusCode: ExternalAccountErrorCode.FI_ADD_OR_UPDATE_IN_PROGRESS,
  isUpdating: false,
};

/**
 * As a `Record` over the type, it does not compile until a new account type has its text.
 */
const typeTexts: Record<AccountType, string> = {
  [AccountType.Transaction]: 'Spend',
  [AccountType.Savings]: 'Save',
  [AccountType.Bills]: 'Bills',
  [AccountType.CreditCard]: 'Credit Card',
  [AccountType.Loan]: 'Loan',
  [AccountType.Investment]: 'Investment',
};

export const accountHelpers = {
  /** The one balance that is shown and added up: what can be spent, or a debt below zero. */
  balanceToShow(account: Pick<Account, 'type' | 'balance'>): number | null {
    // `null` says that the balance is unknown, which a caller must not show as zero.
    if (!account.balance) {
      return null;
    }
    // Subtracting from 0 instead of negating keeps a settled debt at 0, where a minus sign would
    // give -0.
    return isDebt(account) ? 0 - account.balance.current : account.balance.available;
  },

  /** What accounts show together, in the currency of the first: others are not mixed in. */
  getAccountsTotal(accounts: readonly Account[]): AccountsTotal | null {
    // Accounts without a balance are passed over, so the first one that has a balance sets the
    // currency.
    const [first] = accounts.filter(({ balance }) => balance);
    if (!first) {
      return null;
    }
    const { currency } = first.balance!;
    // The currency check also drops accounts without a balance, which is why the result can't be
    // `null` below. A Spend account with 100 available and a loan of 250 go in as 100 and -250.
    const amounts = accounts
      .filter(({ balance }) => balance?.currency === currency)
      .map((account) => accountHelpers.balanceToShow(account)!);
    return { amount: calculateTotal(amounts), currency };
  },

  // Goes by the type alone: a credit card with nothing owed is still `negative`.
  balanceTypeToShow: (account: AccountOfType): 'negative' | 'positive' =>
    isDebt(account) ? 'negative' : 'positive',

  isAvailableBalanceAccountType,

  hasRedrawAmount: (account: Account): boolean =>
    isAvailableBalanceAccountType(account) && (account.balance?.available ?? 0) > 0,

  canAccountPayToExternal: (type: AccountType): boolean =>
    InternalTransactionAccountTypes.includes(type),

  /** A loan only as far as its money can be redrawn. */
  canTransferFrom: (account: Pick<Account, 'type' | 'hasRedrawEnabled' | 'balance'>): boolean =>
    account.type !== AccountType.Loan ||
    (account.hasRedrawEnabled === true && (account.balance?.available ?? 0) > 0),

  // After `mapAccounts` the label is the nickname where there is one, so the search finds the name
  // that the customer sees and not the original one.
  filterInternalAccounts: (accounts: readonly Account[], query: string): Account[] =>
    findByText(accounts, query, ({ label }) => label),

  /** The one with the lowest number. */
  getOldestAccountByType(accounts: readonly Account[], type: AccountType): Account | null {
    // A number that is missing or can't be read counts as infinite and comes last. Two of those
    // give NaN, which `sort` takes as equal, so they keep their order.
    const numberOf = ({ number = '' }: Account) => parseInt(number) || Infinity;
    const [oldest] = accounts
      .filter((account) => account.type === type)
      .sort((a, b) => numberOf(a) - numberOf(b));
    return oldest ?? null;
  },

  // A type that is not in the table adds no text; a joint savings account gives `Shared Save`.
  getAccountTypeText: (isJoint: boolean | undefined, type: AccountType): string =>
    `${isJoint ? 'Shared ' : ''}${typeTexts[type] ?? ''}`,

  /** What the customer shares to be paid. */
  accountShareMessage: ({ bsb, number }: Pick<Account, 'bsb' | 'number'>): string =>
    `Here are my Moravel account details:\nBSB ${bsb}\nAccount number ${number}`,

  /** Inside a group the accounts of the bank and of its sister brand come first. */
  groupAndSortAccountsByType(
    internal: readonly Account[],
    external: readonly ExternalAccountProvider[],
  ): AccountTypeGroup[] {
    // Accounts without an id are left out. The difference is 1 when only `b` is of the group,
    // which moves `b` forward; at 0 the labels decide. The filtering by type below keeps this
    // order.
    const accounts = [...internal, ...external.flatMap((provider) => provider.accounts)]
      .filter(({ id }) => id)
      .sort((a, b) => Number(isOfGroup(b)) - Number(isOfGroup(a)) || compareLabels(a, b));
    return typeGroups
      .map(([typeName, types]) => ({
        typeName,
        accounts: accounts.filter(({ type }) => types.includes(type)),
      }))
      .filter((group) => group.accounts.length > 0);
  },

  mapAccounts(reply: AccountListReply | null | undefined): AccountLists {
    const banks = reply?.linkedBanks ?? [];
    // A missing reply, or one without the own bank, leads to empty lists and not to an error.
    const own = banks.find(({ bankId }) => bankId === ownBankId)?.accounts ?? [];
    // `originalLabel` is set only beside a nickname, as spreading an empty or missing one adds
    // nothing. Linked accounts get the ids of their bank and provider, because they lose their
    // provider when the lists are flattened for grouping. They are sorted by type only and
    // otherwise stay in the order of the reply.
    return {
      internalAccounts: own
        .map((account) => ({
          ...withNickname(account),
          ...(account.nickname && { originalLabel: account.label }),
          bankId: ownBankId,
        }))
        .sort((a, b) => compareTypes(a, b) || compareLabels(a, b)),
      externalAccounts: banks
        .filter(({ bankId }) => bankId !== ownBankId)
        .map(({ accounts = [], externalInfo, ...bank }) => ({
          ...(bank as Omit<ExternalAccountProvider, 'accounts' | 'externalInfo'>),
          externalInfo: externalInfo ?? notConnectedYet,
          accounts: accounts
            .map((account) => ({
              ...withNickname(account),
              bankId: bank.bankId,
              providerId: bank.providerId,
            }))
            .sort(compareTypes),
        }))
        .sort(compareProviders),
    };
  },

  separateClosedAccounts(lists: AccountLists): {
    closedAccounts: Account[];
    formattedNonClosedAccounts: AccountLists;
  } {
    // Only the own accounts are split; a closed account at another bank stays in its list.
    const { internalAccounts } = lists;
    return {
      closedAccounts: internalAccounts.filter(isClosed),
      formattedNonClosedAccounts: {
        ...lists,
        internalAccounts: internalAccounts.filter((account) => !isClosed(account)),
      },
    };
  },
};

function isDebt({ type }: AccountOfType): boolean {
  // Upper case makes `credit card` count as a debt too.
  const upperCased = type?.toUpperCase();
  return upperCased === AccountType.CreditCard || upperCased === AccountType.Loan;
}

/** What is available says something of its own beside the balance shown. */
function isAvailableBalanceAccountType(
  account: Pick<Account, 'type' | 'hasRedrawEnabled'>,
): boolean {
  return account.hasRedrawEnabled === true || account.type === AccountType.CreditCard;
}

function isClosed({ status }: Account): boolean {
  // An account without a status counts as not closed.
  return status?.toUpperCase() === AccountStatus.CLOSED;
}

function isOfGroup({ bankId }: Account): boolean {
  return bankId === ownBankId || bankId === Moravel1FerrowBankId;
}

function withNickname(account: LinkedBankAccount): LinkedBankAccount {
  // `||` and not `??`, so that an empty nickname falls back to the label. The copy leaves the
  // reply unchanged.
  return { ...account, label: account.nickname || account.label };
}

/**
 * Built once, as a collator is costly to make for each comparison. With `base`, `Eclairs` and
 * `éclairs` are equal.
 */
const labels = new Intl.Collator('en', { sensitivity: 'base' });

function compareLabels(a: Account, b: Account): number {
  return labels.compare(a.label ?? '', b.label ?? '');
}

function compareTypes(a: AccountOfType, b: AccountOfType): number {
  return placeOfType(a) - placeOfType(b);
}

function placeOfType({ type }: AccountOfType): number {
  // `indexOf` gives -1 for a type that is not listed, which would sort it to the front; the length
  // of the list puts it behind. Spend has place 0, a loan 4 and an investment 5.
  const place = typeOrder.indexOf(type);
  return place < 0 ? typeOrder.length : place;
}

function compareProviders(a: ExternalAccountProvider, b: ExternalAccountProvider): number {
  const [nameOfA, nameOfB] = [a.shortBankName ?? '', b.shortBankName ?? ''];
  // Names are compared by character code, so capitals come before small letters, unlike the labels
  // of accounts. Only equal names go on to the external id.
  if (nameOfA !== nameOfB) {
    return nameOfA < nameOfB ? -1 : 1;
  }
  return Number(a.externalInfo?.externalId) - Number(b.externalInfo?.externalId);
}
