/*
 * Decides which rows of actions an account is offered. accountOptions picks from the row constants
 * by type, provider, status and the caller's canClose, while minimumBalanceOptions goes by whether
 * an alert exists. Both return plain data and carry out nothing themselves: a row is recognised by
 * its id, and externalUrl marks one that opens a site.
 */
import { environment } from '../../../core/config/environment';
import { ExternalLink } from '../../../core/content/external-link';
import type { Account } from '../../../data/accounts/account';
import {
  AccountStatus,
  AccountType,
  BankProviderId,
  InternalBankAccountTypes,
  InternalTransactionAccountTypes,
} from '../../../data/accounts/accounts';
import type { ListOption } from '../../../design-system/display/list-options/list-options.component';

/** What a row of the account details does. */
export const AccountOptionId = {
  closeAccount: 'close-account',
  interestCharged: 'interest-charged',
  interestRates: 'interest-rate',
  linkToKelmis: 'link-to-kelmis',
  loanTerms: 'loan-terms',
  renameAccount: 'rename-account',
  viewStatements: 'view-statements',
} as const;

export interface AccountOption extends ListOption {
  /** For a row that opens a site. */
  externalUrl?: string;
}

export const MinimumBalanceOptionId = {
  create: 'set-minimum-balance',
  edit: 'edit-minimum-balance',
  cancel: 'cancel-minimum-balance',
} as const;

const statements = { id: AccountOptionId.viewStatements, text: 'Statements' };
const rename = { id: AccountOptionId.renameAccount, text: 'Rename account', iconRight: 'edit' };
const rates = {
  id: AccountOptionId.interestRates,
  text: 'Current interest rates',
  iconRight: 'external-link',
  externalUrl: ExternalLink.interestRates,
};
const close = { id: AccountOptionId.closeAccount, text: 'Close this account' };
const interestCharged = { id: AccountOptionId.interestCharged, text: 'Interest charged' };
const loanTerms = { id: AccountOptionId.loanTerms, text: 'Loan terms' };
/** Home loans of the sister brand are managed in its own portal. */
const portal = ['Statements', 'Manage home loan'].map((text, i) => ({
  id: `${AccountOptionId.linkToKelmis}-${i}`,
  text,
  iconRight: 'external-link',
  externalUrl: environment.ferrowKelmisUrl,
}));

export function accountOptions(
  { type, status, providerId }: Account,
  { canClose }: { canClose: boolean },
): AccountOption[] {
  // Loans return early, so canClose and status have no effect on them and a loan never gets the
  // row for closing.
  if (type === AccountType.Loan) {
    return providerId === BankProviderId.Moravel1Ferrow
      ? portal
      : [statements, rename, interestCharged, loanTerms];
  }
  // Upper-casing lets the status match in any letter case. An account without a status counts as
  // not closed.
  const isClosed = status?.toUpperCase() === AccountStatus.CLOSED;
  // Every spread adds its rows or nothing, which keeps the order fixed with closing last; a type
  // that meets no condition gets an empty list. The first two conditions have to exclude each
  // other, or statements and rename would be listed twice.
  return [
    ...(InternalTransactionAccountTypes.includes(type) ? [statements, rename] : []),
    ...(type === AccountType.Savings ? [statements, rename, rates] : []),
    ...(canClose && !isClosed && InternalBankAccountTypes.includes(type) ? [close] : []),
  ];
}

export const minimumBalanceOptions = (hasAlert: boolean): ListOption[] =>
  hasAlert
    ? [
        { id: MinimumBalanceOptionId.edit, text: 'Edit low balance alert' },
        { id: MinimumBalanceOptionId.cancel, text: 'Cancel low balance alert' },
      ]
    : [{ id: MinimumBalanceOptionId.create, text: 'Set a low balance alert' }];
