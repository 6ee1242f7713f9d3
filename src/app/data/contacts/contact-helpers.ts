/*
 * Derives what the app shows of payees and compares them, without holding any state. The type
 * comes first, from the first payment method or else from the account's bank, and it then picks
 * the details that a tile gets. Contacts from a reply are stamped with the same type and sorted
 * before the slice stores them.
 */
import { findByText } from '../../core/helpers/list-helpers';
import { stringHelpers } from '../../core/helpers/string-helpers';
import type { Account, AccountBalance } from '../accounts/account';
import { ownBankId } from '../accounts/accounts';
import { ContactType, PayeeAccountUType, PayeeUType, PayIdType } from '../payments/payments';
import type { Contact } from './contact';

/** What a list of payees shows: contacts, and accounts among them. */
export type ContactOrAccount = Contact | Account;

/** What a row says about a payee; which details there are depends on its type. */
export interface ContactTileDetails {
  name: string;
  initials: string;
  /**
   * Absent when there is no item or its type is unknown.
   */
  details?: {
    balance?: AccountBalance;
    bsb?: string;
    /** The holder's. */
    name?: string;
    number?: string;
    payId?: string;
    payIdPhone?: string;
    code?: string;
    crn?: string;
  };
}

/**
 * Base sensitivity makes "bob" equal to "Bob" and "É" equal to "E". The collator is built once and
 * shared by all comparisons.
 */
const names = new Intl.Collator('en', { sensitivity: 'base' });

export const contactHelpers = {
  // An item without a payment method is treated as an account. A contact with an empty list of
  // methods goes the same way and ends as undefined, having no bsb.
  getContactTileType(item: ContactOrAccount | null | undefined): ContactType | undefined {
    const method = (item as Contact | undefined)?.paymentMethods?.[0];
    if (!method) {
      const account = item as Account | undefined;
      return account?.bsb ? accountType(account) : undefined;
    }
    if (method.payeeUType === PayeeUType.Biller) {
      return ContactType.biller;
    }
    switch (method.domestic?.payeeAccountUType) {
      case PayeeAccountUType.Account:
        return ContactType.bsbAccount;
      case PayeeAccountUType.PayId:
        // Phone numbers have a type of their own because the tile puts them in payIdPhone; other
        // kinds of PayID share payId.
        return method.domestic.payIdType === PayIdType.Phone
          ? ContactType.payIdPhone
          : ContactType.payId;
      default:
        return undefined;
    }
  },

  getContactTileDetails(
    type: ContactType | undefined,
    item: ContactOrAccount | null | undefined,
  ): ContactTileDetails {
    const account = item as Account;
    const contact = item as Contact;
    // The casts above check nothing at run time: the item may be null, or an account without
    // payment methods, and both end in the empty object here.
    const { domestic, biller } = contact?.paymentMethods?.[0] ?? {};
    // Initials have at most two letters; external accounts and billers ask for one.
    const tile = (name = '', details: ContactTileDetails['details'], letters = 2) => ({
      name,
      details,
      initials: stringHelpers.getNameInitials(name).slice(0, letters),
    });
    // Without an item this matches no case, so the branches can read account and contact without a
    // check for null.
    switch (item && type) {
      case ContactType.internalAccount:
        return tile(account.label, { balance: account.balance, number: account.number });
      case ContactType.externalAccount:
        return tile(account.label, { bsb: account.bsb, number: account.number }, 1);
      case ContactType.bsbAccount:
        return tile(contact.name, {
          bsb: domestic?.accountBsb,
          name: domestic?.accountName,
          number: domestic?.accountNumber,
        });
      case ContactType.payId:
        return tile(contact.name, { payId: domestic?.payIdIdentifier });
      case ContactType.payIdPhone:
        return tile(contact.name, { payIdPhone: domestic?.payIdIdentifier });
      case ContactType.biller:
        return tile(contact.name, { code: biller?.bpayBillerCode, crn: biller?.bpayCrn }, 1);
      default:
        return { name: '', initials: '' };
    }
  },

  /** Whatever they are called. */
  isSamePayee: (a: Contact, b: Contact): boolean => addressOf(a) === addressOf(b),

  filterContacts: (contacts: readonly Contact[], query: string): Contact[] =>
    findByText(contacts, query, ({ name }) => name),

  /** The last different amounts, the newest at the end. */
  createPaymentHistory(
    amount: number | null | undefined,
    payments: readonly number[] = [],
    length = 3,
  ): number[] {
    // Of equal amounts the last one stays: 50 after 20, 50, 20 gives 20, 50, 20, 50, of which
    // places 2 and 3 are kept, so 20, 50. Cutting to the length comes afterwards, or repeats would
    // use up places. Without an amount, or with 0, the caller gets a plain copy.
    return amount
      ? [...payments, amount]
          .filter((value, place, all) => all.lastIndexOf(value) === place)
          .slice(-length)
      : [...payments];
  },

  /** The contacts of a reply in the order of the address book, each with its type. */
  toContactList(contacts: readonly Contact[] = []): Contact[] {
    // The map yields a new array, so sorting in place leaves the caller's own untouched.
    return contacts
      .map((contact) => ({ ...contact, contactType: contactHelpers.getContactTileType(contact) }))
      .sort((a, b) => names.compare(a.name ?? '', b.name ?? ''));
  },
};

/** What a payee is paid by. */
function addressOf({ paymentMethods: [method] }: Contact): string {
  const { biller, domestic } = method ?? {};
  // A missing part joins as an empty text, so each part keeps its place: a BSB account gives its
  // bsb and number followed by three blanks. A biller saved without a reference is compared by its
  // code alone.
  return [
    domestic?.accountBsb,
    domestic?.accountNumber,
    domestic?.payIdIdentifier,
    biller?.bpayBillerCode,
    biller?.bpayCrn,
  ].join(' ');
}

/**
 * Stands below its user, which works because it is called only after the module has loaded.
 */
const accountType = ({ bankId }: Account): ContactType =>
  bankId === ownBankId ? ContactType.internalAccount : ContactType.externalAccount;
