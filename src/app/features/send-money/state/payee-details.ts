/*
 * Picks the details of one kind of payee out of a contact's payment methods. Each reader takes the
 * first method of its kind and gives null when there is no contact or no such method.
 */
import type { BillerPayee, Contact, DomesticPayee } from '../../../data/contacts/contact';
import { PayeeAccountUType, PayeeUType } from '../../../data/payments/payments';

export interface BsbDetails {
  accountName?: string;
  accountNumber?: string;
  bsb?: string;
  /** The contact's name. */
  nickname: string;
}

/**
 * The optional steps let methods without a domestic part pass through the search unmatched.
 */
const domesticOf = (contact: Contact | null, type: PayeeAccountUType): DomesticPayee | undefined =>
  contact?.paymentMethods?.find(({ domestic }) => domestic?.payeeAccountUType === type)?.domestic;

export function contactBsbDetails(contact: Contact | null): BsbDetails | null {
  const account = domesticOf(contact, PayeeAccountUType.Account);
  // An account can only be found on a contact, which is why contact! holds here.
  return (
    (account && {
      accountName: account.accountName,
      accountNumber: account.accountNumber,
      bsb: account.accountBsb,
      nickname: contact!.name,
    }) ??
    null
  );
}

export const contactPayIdDetails = (
  contact: Contact | null,
): Pick<DomesticPayee, 'payIdIdentifier' | 'payIdResolvedName' | 'payIdType'> | null =>
  domesticOf(contact, PayeeAccountUType.PayId) ?? null;

export const contactBpayDetails = (contact: Contact | null): BillerPayee | null =>
  contact?.paymentMethods?.find(({ payeeUType }) => payeeUType === PayeeUType.Biller)?.biller ??
  null;
