/*
 * Turns accounts into tickable sheet items and reads the ticked ids back out of such a list. Both
 * directions meet in the item's value, which holds the account id, and its checked flag, which
 * holds the choice.
 */
import type { Account, ExternalAccountProvider } from '../../../data/accounts/account';
import { AccountType } from '../../../data/accounts/accounts';
import { BalanceFormattedPipe } from '../../display/pipes/balance-formatted.pipe';
import type { ActionSheetItem } from './action-sheet-data';

interface AccountItemOptions {
  types?: readonly AccountType[];
  /** Nothing chosen means nothing; otherwise it means all. */
  allowEmpty?: boolean;
  showBalance?: boolean;
  handler?: ActionSheetItem['handler'];
}

const everydayTypes = [AccountType.Transaction, AccountType.Savings, AccountType.Bills];
/**
 * Created directly, as a module has no injection context while it loads; one instance serves all
 * calls.
 */
const balanceFormatted = new BalanceFormattedPipe();

export const ActionSheetItemHelpers = {
  /** The customer's accounts to choose from, those at other banks last. An item's value is the account's id. */
  createActionSheetItemsForAllAccounts(
    internal: readonly Account[],
    external: readonly Pick<ExternalAccountProvider, 'accounts'>[],
    chosen: readonly string[],
    {
      types = everydayTypes,
      allowEmpty = false,
      showBalance = true,
      handler,
    }: AccountItemOptions = {},
  ): ActionSheetItem[] {
    // With nothing chosen and allowEmpty false, all items start ticked. A chosen list of just "a"
    // ticks that account alone.
    const all = chosen.length === 0 && !allowEmpty;
    return [...internal, ...external.flatMap(({ accounts }) => accounts)]
      .filter(({ type }) => types.includes(type))
      .map((account) => ({
        text: account.label,
        value: account.id,
        checked: all || chosen.includes(account.id),
        ...(showBalance && { textBottom: balanceFormatted.transform(account, true, false) }),
        ...(handler && { handler }),
      }));
  },

  // Ids come back in list order, whatever the order of ticking.
  getAllCheckedSelectorItemsFromActionSheet: (items: readonly ActionSheetItem[]): string[] =>
    items.filter(({ checked }) => checked).map(({ value }) => String(value)),
};
