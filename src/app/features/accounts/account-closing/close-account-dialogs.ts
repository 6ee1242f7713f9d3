/*
 * Holds the wording of the dialogs that follow an attempt to close an account, as plain data.
 * CloseAccountService picks them by name or looks up a refusal code in the partial map, where a
 * code without an entry gives undefined and falls through to the general handling.
 */
import type { DialogData } from '../../../core/overlays/dialog-data';
import { CloseAccountErrorCode } from '../../../data/accounts/own-accounts';

/**
 * Shared by all five results.
 */
const buttons = [{ text: 'OK', role: 'cancel' }];
const closed = "Keep an eye on your email, we'll send confirmation of your account closure.";

/**
 * `as const satisfies` checks the entries against DialogData yet keeps the exact keys, so a
 * mistyped name fails to compile. The service compares noErrors by identity; a copy wouldn't be
 * recognised.
 */
export const closeAccountResultDialogs = {
  errorPendingTransactions: {
    type: 'error',
    title: "We couldn't close your account due to pending transactions.",
    message: "Once they're finalised overnight you'll be able to try again tomorrow",
    buttons,
  },
  errorAccountOverdrawn: {
    type: 'error',
    title: "We couldn't close your account as it's overdrawn.",
    message: "Once the balance is $0.00, you'll be able to close your account",
    buttons,
  },
  catchAllError: {
    type: 'error',
    title: 'There was an issue closing your account',
    message: 'Check your internet connection and try again',
    buttons,
  },
  noErrors: { type: 'success', title: 'Account closed', message: closed, buttons },
  noErrorsSpend: {
    type: 'success',
    title: 'Account closed',
    message: `${closed}<br> Also, don't forget to destroy the Visa Debit card for this account.`,
    buttons,
  },
} as const satisfies Record<string, DialogData>;

/** For the refusals that the customer can mend. */
export const dialogOfCode: Partial<Record<string, DialogData>> = {
  [CloseAccountErrorCode.ACCOUNT_HAS_PENDING_TRANSACTIONS]:
    closeAccountResultDialogs.errorPendingTransactions,
  [CloseAccountErrorCode.ACCOUNT_OVERDRAWN]: closeAccountResultDialogs.errorAccountOverdrawn,
};
