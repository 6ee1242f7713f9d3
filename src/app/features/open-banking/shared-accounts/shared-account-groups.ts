/*
 * Groups the accounts a customer holds with others by the other holder, and gives each account the
 * badge and action that fit its sharing state. Each eligible account lands in exactly one group,
 * even with three or more holders. A proposed change takes precedence over the current setting
 * when the badge is chosen.
 */
import {
  DisclosureOption,
  type OpenBankingMemberAccount,
} from '../../../data/open-banking/open-banking';
import {
  BadgePropertiesDisabled,
  BadgePropertiesEnabled,
  pendingApprovalBadge,
} from '../data-sharing-badges';

/** What the customer can do about the sharing of an account's data. */
export const BadgeAction = { ENABLE: 'Enable', DISABLE: 'Disable', PENDING: 'Pending' } as const;
export type BadgeAction = (typeof BadgeAction)[keyof typeof BadgeAction];

export type AccountOwner = OpenBankingMemberAccount['owners'][number];

export interface SharedAccountEntry {
  data: OpenBankingMemberAccount;
  badgeProperties: typeof BadgePropertiesEnabled;
  linkLabel: BadgeAction;
}

export interface SharedAccountGroup {
  sharedWith: AccountOwner;
  accounts: SharedAccountEntry[];
}

/** The accounts that the customer holds with others, by the other holder. */
export function groupEligibleAccountsByOwner(
  customerId: string | null,
  memberAccounts: OpenBankingMemberAccount[],
): SharedAccountGroup[] {
  const groups = new Map<string, SharedAccountGroup>();
  // Without a customer id each holder would look like another one, so nothing is grouped.
  for (const data of customerId ? memberAccounts : []) {
    const sharedWith = data.owners.find((owner) => owner.customerId !== customerId);
    // The length check also leaves out an account whose single owner is someone other than the
    // customer.
    if (sharedWith && data.owners.length > 1) {
      const group = groups.get(sharedWith.customerId) ?? { sharedWith, accounts: [] };
      group.accounts.push({ data, ...getDisclosureBadgeData(data) });
      groups.set(sharedWith.customerId, group);
    }
  }
  // Map keys are unique, so the comparison never meets equal ids and needs no zero. Within a group
  // the accounts keep the order in which they came.
  return [...groups].sort(([a], [b]) => (a < b ? -1 : 1)).map(([, group]) => group);
}

function getDisclosureBadgeData({
  disclosure: { disclosureOption, proposedDisclosure },
}: OpenBankingMemberAccount): Omit<SharedAccountEntry, 'data'> {
  // Comes first because an open proposal must show as pending whatever the current option is. The
  // label names what the customer can do, so an enabled account gets "Disable" and the other way
  // round.
  if (proposedDisclosure) {
    return { badgeProperties: pendingApprovalBadge, linkLabel: BadgeAction.PENDING };
  }
  return disclosureOption === DisclosureOption.PRE_APPROVAL
    ? { badgeProperties: BadgePropertiesEnabled, linkLabel: BadgeAction.DISABLE }
    : { badgeProperties: BadgePropertiesDisabled, linkLabel: BadgeAction.ENABLE };
}

/** The other holder has asked and waits for this customer. */
export const isAskedFor = ({ data }: SharedAccountEntry) =>
  data.disclosure.proposedDisclosure?.approvalGiven === false;
