/*
 * Turns a past transaction into options that start the same payment again. The paying account must
 * be among the customer's own accounts and the amount must be present, or nothing is repeated. The
 * transaction type then decides how the payee is rebuilt: as an own account, a biller, a BSB payee
 * or a PayID payee. What comes out is plain data, and nothing is sent or stored here.
 */
import type { Account } from '../../../data/accounts/account';
import type { Contact } from '../../../data/contacts/contact';
import { contactHelpers } from '../../../data/contacts/contact-helpers';
import {
  buildBpayContact,
  buildBsbContact,
  buildPayIdContact,
} from '../../../data/contacts/new-contact';
import { InternalOrExternal, SettlementSystem } from '../../../data/payments/payments';
import type { SendMoneyStartOptions } from '../../../data/payments/send-money-start';
import type { Transaction, TransactionParty } from '../../../data/transactions/transaction';
import { TransactionType } from '../../../data/transactions/transactions';
import { SendMoneyStage } from './send-money-state';

/** The start of the same payment once more, or null for what can't be repeated. */
export function repeatedPayment(
  transaction: Transaction,
  ownAccounts: readonly Account[],
): SendMoneyStartOptions | null {
  const { accountId, bpayBiller, description, shortDescription, to, type, value } = transaction;
  const fromInternalAccount = ownAccounts.find(({ id }) => id === accountId);
  if (!value || !fromInternalAccount) {
    return null;
  }
  // The sign is dropped, so a transaction of "-25.50" is repeated with an amount of 25.5.
  const common: SendMoneyStartOptions = {
    amount: Math.abs(parseFloat(value.amount)),
    description: description || shortDescription,
    fromInternalAccount,
    skipStages: [SendMoneyStage.Amount, SendMoneyStage.From, SendMoneyStage.To],
  };
  // The order of the spreads matters: the last one replaces `skipStages` from `common`, so a null
  // contact brings the To stage back while amount and payer stay settled.
  const payment = (contact: Contact | null, more: SendMoneyStartOptions = {}) => ({
    ...common,
    ...more,
    internalOrExternal: InternalOrExternal.EXTERNAL,
    ...(contact
      ? {
          isNewContact: true,
          toExternalContact: {
            ...contact,
            contactType: contactHelpers.getContactTileType(contact),
          },
        }
      : // The customer has to say who it was.
        { skipStages: [SendMoneyStage.Amount, SendMoneyStage.From] }),
  });

  switch (type) {
    case TransactionType.OutgoingTransfer: {
      // Without the check on `number`, an account that has none would match a party that has none.
      const toInternalAccount = ownAccounts.find(({ number }) => number && number === to?.number);
      return toInternalAccount
        ? { ...common, internalOrExternal: InternalOrExternal.INTERNAL, toInternalAccount }
        : null;
    }
    case TransactionType.BpayPayment: {
      const { code = '', crn, name = '', nickname } = bpayBiller ?? {};
      return payment(buildBpayContact(nickname || name, code, name, crn));
    }
    case TransactionType.OutgoingNPP:
      // BSB and account number come first, and the PayID is tried only when they are incomplete.
      // If both are, the payment still starts, without a payee.
      return to ? payment(bsbPayee(to) ?? payIdPayee(to)) : null;
    case TransactionType.OutgoingDirectEntry: {
      // Unlike the NPP case, an incomplete payee ends the repeat here. The settlement system is
      // passed on so that the payment can go by direct entry again.
      const payee = to && bsbPayee(to);
      return payee ? payment(payee, { settlementSystem: SettlementSystem.DE }) : null;
    }
    default:
      return null;
  }
}

/** Without the name of the account the customer is asked for it. */
function bsbPayee({ bsb, legalName = '', nickname, number }: TransactionParty): Contact | null {
  return bsb && number ? buildBsbContact(nickname || legalName, legalName, bsb, number) : null;
}

function payIdPayee({ legalName, payId, payIdName, payIdType }: TransactionParty): Contact | null {
  return payId && payIdName && payIdType
    ? buildPayIdContact(legalName || payIdName, { name: payIdName, type: payIdType, value: payId })
    : null;
}
