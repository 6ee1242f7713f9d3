import { stringHelpers } from '../../../core/helpers/string-helpers';
import type { Account } from '../../../data/accounts/account';

/** "2 accounts"; none chosen means all. */
export function convertToHeading(ids: readonly string[], defaultHeading = ''): string {
  const count = ids.length;
  return count ? `${count} ${stringHelpers.makePlural('account', count)}` : defaultHeading;
}

/** How many accounts of each type are chosen and how many not, for analytics. */
export function getGaDetails(accounts: readonly Account[], chosen: readonly string[]): string {
  const count = (isChosen: boolean) => {
    const types: Record<string, number> = {};
    for (const { id, type } of accounts) {
      if (chosen.includes(id) === isChosen) {
        types[type] = (types[type] ?? 0) + 1;
      }
    }
    return types;
  };
  return JSON.stringify({ selected: count(true), unselected: count(false) });
}
