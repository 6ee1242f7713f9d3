import { format } from 'date-fns';
import { sortByOrder } from '../../core/helpers/list-helpers';
import { BadgeTheme } from '../../core/model/widgets';
import { PayToAgreementStatus as Status, PayToGroupedStatus } from './pay-to';
import type { PayToAgreement } from './pay-to-agreement';

/** In texts about a merchant without a name. */
export const defaultPayToMerchantName = 'your merchant';

/** Dollars that may be charged at once when the agreement names no maximum. */
export const defaultPayToMaximumAmount = 20_000;

/** For lists, where it does not matter who paused the agreement. */
export function getPayToGroupedStatus(
  displayStatus: string | null | undefined,
): PayToGroupedStatus | undefined {
  return displayStatus?.startsWith('Paused')
    ? PayToGroupedStatus.Paused
    : Object.values(PayToGroupedStatus).find((status) => status === displayStatus);
}

export function getPayToBadgeTheme(displayStatus: string | null | undefined): BadgeTheme {
  switch (displayStatus) {
    case Status.Active:
      return BadgeTheme.default;
    case Status.ActionRequired:
      return BadgeTheme.orange;
    default:
      return BadgeTheme.grey;
  }
}

/** Until when the customer can agree to changed terms. */
export function getPayToAmendmentInfoText(agreement: PayToAgreement | null | undefined): string {
  const expiryTime = agreement?.pendingActions?.[0]?.expiryTime;
  const merchant = agreement?.initiatorName || defaultPayToMerchantName;
  return expiryTime
    ? `To keep paying ${merchant}, authorise the changes by ${format(expiryTime, 'd MMM yyyy h:mmaaa')}.`
    : '';
}

export const sortActivePayToAgreements = sortByOrder<PayToAgreement, 'displayStatus'>(
  [
    Status.ActionRequired,
    Status.Active,
    Status.PausedByCustomer,
    Status.PausedByInitiator,
    Status.PausedByPaymentInstitution,
    Status.TransferInitiated,
  ],
  'displayStatus',
);

export const sortCancelledPayToAgreements = sortByOrder<PayToAgreement, 'displayStatus'>(
  [
    Status.Expired,
    Status.AuthorisationTimedOut,
    Status.RecalledByPaymentInitiator,
    Status.Cancelled,
    Status.Transferred,
  ],
  'displayStatus',
);
