/*
 * Builds unsaved contacts, one function for each way of paying, and turns typed text into a PayID
 * lookup. Each builder fills exactly one payment method and sets the type fields by which the
 * contact helpers later recognise it.
 */
import { emailHelpers } from '../../core/helpers/form-helpers';
import { PayeeAccountUType, PayeeUType, PayIdType } from '../payments/payments';
import type { Contact } from './contact';

/** A PayID that the bank has found. */
interface FoundPayId {
  value: string;
  name: string;
  type: PayIdType;
}

export const buildBsbContact = (
  name: string,
  accountName: string,
  accountBsb: string,
  accountNumber: string,
): Contact => ({
  name,
  paymentMethods: [
    {
      payeeUType: PayeeUType.Domestic,
      domestic: {
        payeeAccountUType: PayeeAccountUType.Account,
        accountBsb,
        accountName,
        accountNumber,
      },
    },
  ],
});

/**
 * Keeps two names apart: the one the customer chose, and the one found for the PayID.
 */
export const buildPayIdContact = (name: string, payId: FoundPayId): Contact => ({
  name,
  paymentMethods: [
    {
      payeeUType: PayeeUType.Domestic,
      domestic: {
        payeeAccountUType: PayeeAccountUType.PayId,
        payIdIdentifier: payId.value,
        payIdResolvedName: payId.name,
        payIdType: payId.type,
      },
    },
  ],
});

/**
 * For a variable reference the key bpayCrn is left out altogether, since spreading false adds
 * nothing.
 */
export const buildBpayContact = (
  name: string,
  bpayBillerCode: string,
  bpayBillerName: string,
  reference: string | undefined,
  /** The reference changes with every bill: it is not kept. */
  variableReference = false,
): Contact => ({
  name,
  paymentMethods: [
    {
      payeeUType: PayeeUType.Biller,
      biller: {
        bpayBillerCode,
        bpayBillerName,
        ...(!variableReference && { bpayCrn: reference }),
      },
    },
  ],
});

/** What the customer typed as the bank looks a PayID up, with its kind; nothing for an empty text. */
export function buildPayIdResolveRequest(typed: string): { payId: string; type: PayIdType } | null {
  const text = typed.trim();
  // Accepts nine digits, the first not 0, after 0 or +61. "(0400) 111-222" is stripped to
  // 0400111222 and captures 400111222, which is sent as +61-400111222.
  const phone = /^(?:\+61|0)([1-9]\d{8})$/.exec(text.replace(/[\s()-]/g, ''));
  const digits = text.replace(/\s/g, '');
  if (!text) {
    return null;
  }
  // With its leading 0 a phone number has ten digits, so it cannot be confused with the nine or
  // eleven digits tested below.
  if (phone) {
    return { payId: `+61-${phone[1]}`, type: PayIdType.Phone };
  }
  if (emailHelpers.isValidEmail(text.toLowerCase())) {
    return { payId: text.toLowerCase(), type: PayIdType.Email };
  }
  // Spaces between the digits do not count: "51 824 753 556" has eleven digits and is an ABN. Text
  // that fits no kind is looked up as an organisation.
  return /^(?:\d{9}|\d{11})$/.test(digits)
    ? { payId: digits, type: PayIdType.Abn }
    : { payId: typed, type: PayIdType.Organisation };
}
