import { createSelector } from '@ngrx/store';
import { accountHelpers } from './account-helpers';
import { getExternalAccountWithBankInfoById } from './external-account-helpers';
import type { Account } from './account';
import { AccountType, BankProviderId, ownBankId } from './accounts';
import { accountsFeature } from './accounts.slice';
import { eligibleOffsets, linkedOffsets } from './offsets';

const {
  selectInternalAccounts,
  selectClosedInternalAccounts,
  selectExternalAccounts,
  selectSelectedAccountId,
  selectSelectedExternalAccountId,
  selectAllAccountsLoaded,
  selectAllAccountsLoadError,
  selectInternalAccountsLoadError,
  selectFerrowAccountErrors,
  selectSavingsGoals,
  selectMinimumBalanceAlerts,
  selectAccountActivity,
} = accountsFeature;

/** A closed account can be selected too. */
export const selectSelectedInternalAccount = createSelector(
  selectInternalAccounts,
  selectClosedInternalAccounts,
  selectSelectedAccountId,
  (open, closed, selectedId) => [...open, ...closed].find(({ id }) => id === selectedId) ?? null,
);

export const selectSelectedExternalAccount = createSelector(
  selectExternalAccounts,
  selectSelectedExternalAccountId,
  getExternalAccountWithBankInfoById,
);

export const selectIsSelectedAccountExternal = createSelector(
  selectSelectedExternalAccount,
  Boolean,
);

/** An empty record while no account is selected. */
export const selectSelectedAccount = createSelector(
  selectSelectedInternalAccount,
  selectSelectedExternalAccount,
  (internal, external): Partial<Account> => ({ ...internal, ...external }),
);

/** What the selected account was on the earlier platform, if it comes from there. */
export const selectSelectedMoravel1AccountDetails = createSelector(
  selectSelectedInternalAccount,
  (account) => account?.metadata?.moravelOne,
);
// eslint-disable-next-line @ngrx/prefix-selectors-with-select -- the product's own name
export const isSelectedAccountMoravel1 = createSelector(
  selectSelectedMoravel1AccountDetails,
  Boolean,
);

export const selectIsSpendAccount = createSelector(
  selectSelectedAccount,
  ({ type }) => type === AccountType.Transaction,
);

/** Why the selected home loan of the sister brand shows no transactions. */
export const selectFerrowAccountError = createSelector(
  selectFerrowAccountErrors,
  selectSelectedAccount,
  (errors, { id }) => (id && errors[id]) || null,
);

/** The everyday accounts, whose money the views of income and spending count. */
export const selectInternalTransactionAndSavingAccountsIds = createSelector(
  selectInternalAccounts,
  (accounts) => accounts.filter(({ type }) => everydayTypes.includes(type)).map(({ id }) => id),
);
const everydayTypes: readonly AccountType[] = [
  AccountType.Transaction,
  AccountType.Savings,
  AccountType.Bills,
];

/** By bank id, as external accounts and transactions carry it. */
export const selectAccountsBankShortNames = createSelector(selectExternalAccounts, (providers) => {
  const names: Record<string, string> = { [ownBankId]: 'moravel' };
  for (const { bankId, shortBankName } of providers) {
    if (bankId && shortBankName) {
      names[bankId] = shortBankName;
    }
  }
  return names;
});

export const selectFerrowHomeLoanAccounts = createSelector(selectExternalAccounts, (providers) =>
  providers.filter(({ providerId }) => providerId === BankProviderId.Moravel1Ferrow),
);

/** The customer came with a home loan of the sister brand; accounts of other banks may be connected. */
export const selectHasFerrowHomeLoanButNoAccount = createSelector(
  selectInternalAccounts,
  selectFerrowHomeLoanAccounts,
  (internal, ferrow) => internal.length === 0 && ferrow.some(({ accounts }) => accounts.length > 0),
);

/** The same without other banks: there is nothing else to see. */
export const selectHasFerrowHomeLoanAccountsOnly = createSelector(
  selectInternalAccounts,
  selectExternalAccounts,
  selectFerrowHomeLoanAccounts,
  (internal, providers, ferrow) =>
    ferrow.length > 0 && internal.length === 0 && ferrow.length === providers.length,
);

/** What the customer has to spend or save, less what the credit cards owe. Null until accounts are known. */
export const selectTotalCash = createSelector(
  selectInternalAccounts,
  selectExternalAccounts,
  (internal, external) =>
    accountHelpers.getAccountsTotal(
      [...internal, ...external.flatMap(({ accounts }) => accounts)].filter(({ type }) =>
        cashTypes.includes(type),
      ),
    ),
);
const cashTypes: readonly AccountType[] = [
  AccountType.Transaction,
  AccountType.Savings,
  AccountType.Bills,
  AccountType.CreditCard,
];

/** The full load has ended, well or badly. */
export const selectAllAccountsResponded = createSelector(
  selectAllAccountsLoaded,
  selectAllAccountsLoadError,
  (loaded, error) => loaded || !!error,
);

/** Accounts that were known before the failure are still there. */
export const selectAccountsLoadError = createSelector(
  selectAllAccountsLoadError,
  selectInternalAccountsLoadError,
  (all, internal) => all || internal,
);

/** Of a selected savings account. */
export const selectSelectedSavingsGoal = createSelector(
  selectSavingsGoals,
  selectSelectedInternalAccount,
  (goals, account) =>
    account?.type === AccountType.Savings
      ? goals.find(({ accountId }) => accountId === account.id)
      : undefined,
);

/** The recurring transfers that feed savings goals. */
export const selectSavingsGoalsTransferIds = createSelector(selectSavingsGoals, (goals) =>
  goals.map(({ transferId }) => transferId),
);

export const selectSelectedMinimumBalanceAlert = createSelector(
  selectMinimumBalanceAlerts,
  selectSelectedInternalAccount,
  (alerts, account) => alerts.find(({ accountId }) => accountId === account?.id),
);

/** For the requests that open an account. */
export const selectAccountIncomingExpectedAccountActivityId = createSelector(
  selectAccountActivity,
  (activity) => activity?.moneyIn ?? null,
);
export const selectAccountOutgoingExpectedAccountActivityId = createSelector(
  selectAccountActivity,
  (activity) => activity?.moneyOut ?? null,
);

/** The home loan that the selected account offsets. */
export const selectOffsetToAccount = createSelector(
  selectInternalAccounts,
  selectSelectedInternalAccount,
  (accounts, selected) =>
    selected?.offsetTo ? accounts.find(({ number }) => number === selected.offsetTo) : undefined,
);

/** Of the selected home loan: the customer's own accounts that offset it. */
export const selectLinkedOffsetsToAccount = createSelector(
  selectInternalAccounts,
  selectSelectedAccount,
  linkedOffsets,
);

/** How many accounts of other borrowers offset the selected home loan. */
export const selectNonOwnedOffsetsCountToAccount = createSelector(
  selectSelectedAccount,
  selectLinkedOffsetsToAccount,
  ({ offsetsCount }, own) => Math.max(0, (offsetsCount ?? 0) - own.length),
);

/** Accounts that the customer can link to the selected home loan. */
export const selectEligibleAccountsToOffset = createSelector(
  selectInternalAccounts,
  selectSelectedAccount,
  eligibleOffsets,
);

/** An account here, open or closed, or at another bank. */
export const selectAccountById = (accountId: string | null) =>
  createSelector(
    selectInternalAccounts,
    selectClosedInternalAccounts,
    selectExternalAccounts,
    (open, closed, external) =>
      [...open, ...closed].find(({ id }) => id === accountId) ??
      getExternalAccountWithBankInfoById(external, accountId),
  );
