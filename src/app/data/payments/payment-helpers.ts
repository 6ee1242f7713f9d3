import type { AccountValidationReply } from './payment-replies';
import { ContactType, paymentDescriptionMaxLength, SettlementSystem } from './payments';

/** The banks' networks carry nothing else. */
export const removeEverythingExceptAscii = (text: string): string =>
  text.replace(/[^\p{ASCII}]/gu, '');

/** A text in the form that the payment's network carries. Without a network the shortest holds. */
export function limitPaymentText(
  settlementSystem: SettlementSystem | null | undefined,
  text: string | null | undefined,
): string {
  return removeEverythingExceptAscii(text ?? '')
    .replace(/[\r\n]+/g, ' ')
    .slice(0, paymentDescriptionMaxLength[settlementSystem ?? SettlementSystem.DE])
    .trim();
}

export const cleanDirectEntryText = (text: string | null | undefined): string =>
  limitPaymentText(SettlementSystem.DE, text);

/** The bank has the payment, and it is not done yet. */
export const isPaymentPending = (status: string | null | undefined): boolean =>
  !!status && status !== 'Settled';

/** The network that pays a payee of this kind now, unless a look-up says otherwise. */
export function settlementSystemForContactType(
  contactType: ContactType | null | undefined,
): SettlementSystem | null {
  switch (contactType) {
    case ContactType.biller:
      return SettlementSystem.BPay;
    case ContactType.bsbAccount:
    case ContactType.externalAccount:
    case ContactType.payId:
    case ContactType.payIdPhone:
      return SettlementSystem.NPP;
    case ContactType.internalAccount:
      return SettlementSystem.InternalTransfer;
    default:
      return null;
  }
}

export function isConfirmationOfPayeeResponse(reply: unknown): reply is AccountValidationReply {
  const record = reply as Partial<AccountValidationReply> | null | undefined;
  return (
    !!record?.matchResult &&
    record.nppReachable !== undefined &&
    record.supportingOsko !== undefined
  );
}
