/** A bank whose accounts can be connected. */
export interface ExternalBank {
  /** The aggregator's id of it, digits. */
  id: string;
  fullName: string;
}

/** How the aggregator's widget opens: for a new log-in at a bank, or to renew one. */
export type FastlinkParams =
  { flow: 'add'; providerId: number } | { flow: 'edit'; providerAccountId: number };

export const FastlinkEndStatus = {
  Cancel: 'CANCEL',
  Success: 'SUCCESS',
  Failed: 'FAILED',
  UnknownError: 'UNKNOWN_ERROR',
} as const;
export type FastlinkEndStatus = (typeof FastlinkEndStatus)[keyof typeof FastlinkEndStatus];

/** What the widget says when the customer has left it. */
export interface FastlinkExit {
  status?: string;
  sites?: { status: string }[];
}

const connected = ['PARTIAL_SUCCESS', 'IN_PROGRESS', 'SUCCESS'];

export function endStatusOf(exit: FastlinkExit | null | undefined): FastlinkEndStatus {
  if (exit?.status === 'USER_CLOSE_ACTION') {
    return FastlinkEndStatus.Cancel;
  }
  const site = exit?.sites?.[0]?.status;
  if (site === 'FAILED') {
    return FastlinkEndStatus.Failed;
  }
  return connected.includes(site ?? '')
    ? FastlinkEndStatus.Success
    : FastlinkEndStatus.UnknownError;
}

/** Letter case and accents don't matter. */
export function orderExternalBanksByFullName(
  banks: ExternalBank[] | null | undefined,
): ExternalBank[] {
  const { compare } = new Intl.Collator('en', { sensitivity: 'base' });
  return [...(banks ?? [])].sort((a, b) => compare(a.fullName ?? '', b.fullName ?? ''));
}
