import { stringHelpers } from '../../../core/helpers/string-helpers';
import type { BadgeLabelItem } from '../../../design-system/display/insight-module/insight-module-header.component';

/** "2 accounts" beside a heading; nothing when no account was chosen, which means all. */
export function countOfAccounts(ids: readonly string[] = []): BadgeLabelItem[] {
  const count = ids.length;
  return count ? [{ label: `${count} ${stringHelpers.makePlural('account', count)}` }] : [];
}
