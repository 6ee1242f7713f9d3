/*
 * Compares a fetched agreement with the request that was sent, choosing the field to look at by
 * the type of action.
 */
import { PayToAgreementStatus, PayToPendingActionStatus } from './pay-to';
import { PayToActionRequest, PayToActionType, PayToAgreement } from './pay-to-agreement';

/** Whether an agreement is as the customer wanted it: the answer to the request may have been lost. */
export function isCarriedOut(
  { type, actionId, updateAgreement }: PayToActionRequest,
  agreement: PayToAgreement,
): boolean {
  const { debtorAccount, debtorAlias, displayStatus, pendingActions, status } = agreement;
  switch (type) {
    case PayToActionType.Cancel:
      return status === PayToAgreementStatus.Cancelled;
    case PayToActionType.Pause:
      return displayStatus === PayToAgreementStatus.PausedByCustomer;
    // A pause by anyone else does not count as the customer's own.
    case PayToActionType.Resume:
      return displayStatus === PayToAgreementStatus.Active;
    case PayToActionType.Update:
      // For an account the alias must be gone as well, because an agreement with a `debtorAlias`
      // charges that PayID.
      return updateAgreement && 'alias' in updateAgreement
        ? debtorAlias?.alias.identifier === updateAgreement.alias.identifier
        : !debtorAlias && debtorAccount?.accountNumber === updateAgreement?.account.accountNumber;
    default: {
      // Authorising and declining are judged by the pending action with the same id. If it is no
      // longer listed, `asked` is undefined and the result is false.
      const asked = pendingActions?.find((action) => action.actionId === actionId);
      const answer =
        type === PayToActionType.Decline || type === PayToActionType.DeclineChanges
          ? PayToPendingActionStatus.Declined
          : PayToPendingActionStatus.Completed;
      return asked?.status === answer;
    }
  }
}
