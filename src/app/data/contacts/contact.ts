import type { ContactType, PayeeAccountUType, PayeeUType, PayIdType } from '../payments/payments';

/** Somebody, or a biller, whom the customer saved for paying again. */
export interface Contact {
  /** Absent until the contact is saved. */
  contactId?: string;
  /** The name that the customer gave the contact. */
  name: string;
  /** Worked out by the app, never taken from a reply. */
  contactType?: ContactType;
  /** A new contact has exactly one. */
  paymentMethods: PaymentMethod[];
  /** The last amounts paid, oldest first, at most three different ones. */
  paymentHistory?: { payments: number[] };
}

export interface PaymentMethod {
  /** Tells which of the next two is filled. */
  payeeUType: PayeeUType;
  domestic?: DomesticPayee;
  biller?: BillerPayee;
  description?: string;
}

export interface DomesticPayee {
  /** With "account" the next three are filled, with "payId" the last three. */
  payeeAccountUType: PayeeAccountUType;
  accountName?: string;
  accountBsb?: string;
  accountNumber?: string;
  payIdIdentifier?: string;
  payIdResolvedName?: string;
  payIdType?: PayIdType;
}

export interface BillerPayee {
  bpayBillerCode: string;
  bpayBillerName: string;
  /** Absent when the reference changes with every bill: ask for it each time. */
  bpayCrn?: string;
}
