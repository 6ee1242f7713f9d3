/*
 * Makes immediate payments, to others, between own accounts and by BPAY, and answers the look-ups
 * that come before them. A payment first passes `objectTo`; then it either goes out at once or is
 * answered with a demand for a security code, after which it has to be sent again to the validate
 * route. Accepted payments are kept per customer under their request id, and a repeat gets the
 * stored reply. BPAY shares that store but makes its own checks.
 */
import { Hono } from 'hono';
import type { Contact } from '../../src/app/data/contacts/contact.ts';
import type {
  AccountValidationReply,
  PayIdLookupReply,
  PaymentReply,
} from '../../src/app/data/payments/payment-replies.ts';
import type { Transaction } from '../../src/app/data/transactions/transaction.ts';
import type { TransactionType } from '../../src/app/data/transactions/transactions.ts';
import type { Customer } from '../data/customers.ts';
import {
  billers,
  branch,
  branches,
  findPayId,
  holderOf,
  slowPayees,
  troubledAccounts,
  withoutDialog,
} from '../data/payees.ts';
import { accountOf, book, covers, transfer } from '../ledger.ts';
import { perCustomer } from '../per-customer.ts';
import { fail, refuse, reply } from '../replies.ts';
import type { Bank, BankContext, BankEnv } from '../state.ts';
import { askForSecurityCode, refuseWrongCode } from '../step-up.ts';
import type { TypedCode } from '../step-up.ts';
import { isContact, saveContact } from './contacts.ts';
import { limitCovers, useLimit } from './payment-limits.ts';

/** What the app sends to pay somebody, or to move money between own accounts. */
interface PaymentBody {
  /**
   * Positive here; money that leaves for somebody else is booked with a minus.
   */
  amount: number;
  currency: string;
  /**
   * The key under which the accepted payment is kept and later asked for.
   */
  paymentRequestId: string;
  description?: string;
  /** Real-time payments carry this text, direct entry carries `reference`. */
  endToEndId?: string;
  reference?: string;
  /** What the look-up answered: only a real-time payment has it. */
  resolved?: Partial<PayIdLookupReply>;
  bsb?: string;
  accountNumber?: string;
  name?: string;
  fromAccountId?: string;
  toAccountId?: string;
}

/**
 * The payment comes along in full: the validate route books what stands here and takes nothing
 * over from the request that was held up.
 */
interface ValidateBody {
  otp: TypedCode;
  payment: PaymentBody;
  savePayeeAsContact: boolean;
  payeeAccountName?: string;
}

interface BpayBody {
  amount: number;
  billerCode: string;
  billerCrn: string;
  requestId: string;
  description?: string;
}

interface AcceptedPayment {
  reply: PaymentReply;
  /** Questions that are still answered with "Pending". */
  questionsLeft: number;
}

const path = '/accounts/:accountId/bank/:bankId/transactions/payment';

export function payments(bank: Bank): Hono<BankEnv> {
  /** By request id: the same request is never booked twice. */
  const acceptedBy = perCustomer(() => new Map<string, AcceptedPayment>());

  // For a known id `bookIt` isn't called and the stored record comes back. Nothing here checks
  // money or limits, so callers do that first. The record is stored after the booking, so if
  // `bookIt` throws, the id stays free for another try.
  function accept(customer: Customer, id: string, payee: string, bookIt: () => Transaction) {
    const accepted = acceptedBy(customer);
    const known = accepted.get(id);
    if (known) {
      return known;
    }
    const { receiptNumber, value } = bookIt();
    // The last four characters of the payee's number or PayID choose how long the payment stays
    // pending. Without an entry it is settled at once.
    const questionsLeft = slowPayees[payee.slice(-4)] ?? 0;
    // The amount is read from the booking, where outgoing money is negative, so its sign is
    // dropped for the reply.
    const payment = {
      questionsLeft,
      reply: {
        paymentId: id,
        status: questionsLeft ? 'Pending' : 'Settled',
        amount: Math.abs(Number(value?.amount)),
        receiptNumber,
      },
    };
    accepted.set(id, payment);
    return payment;
  }

  /** Why the payment can't go out, or nothing. */
  function objectTo(c: BankContext, accountId: string, body: PaymentBody): Response | undefined {
    const account = accountOf(c.var.customer, accountId);
    // The comparison is negated so that a missing or unreadable amount fails too: `undefined > 0`
    // is false, and so is any comparison with NaN.
    if (!account || !(body.amount > 0) || !body.paymentRequestId) {
      return fail(c, 400, 'This payment lacks something.');
    }
    // A repeat skips the checks below because its first booking has already used the money and the
    // limit. After a payment of 80 from a balance of 100, the same request would find only 20 and
    // be refused instead of getting its reply.
    if (acceptedBy(c.var.customer).has(body.paymentRequestId)) {
      return undefined;
    }
    const payee = body.toAccountId && accountOf(c.var.customer, body.toAccountId);
    if ([account, payee].some((own) => own && own.status === 'CLOSED')) {
      return fail(c, 400, 'This account is closed.');
    }
    if (!covers(account, body.amount)) {
      return refuse(c, 'OBP-20022', 'There is not enough money in this account.');
    }
    if (!body.toAccountId && !limitCovers(c.var.customer, 'externalTransfer', body.amount)) {
      return refuse(c, 'LIMIT_EXCEEDED', 'This is more than may leave your accounts today.');
    }
    // Such a branch passes `resolve-bsb`, so the refusal comes only now, when a payment with a
    // look-up result is sent to it.
    if (body.resolved && body.bsb && branches[body.bsb] === 'says it takes them') {
      return refuse(c, 'OBP-40100', 'This bank takes no real-time payments.');
    }
    return undefined;
  }

  // Both payment routes end here, after `objectTo` has let the payment through. The booking is
  // handed over as a callback, so that `accept` can leave it out for a repeat.
  const pay = (customer: Customer, accountId: string, body: PaymentBody): AcceptedPayment =>
    accept(customer, body.paymentRequestId, payeeOf(body), () => {
      const own = body.toAccountId && accountOf(customer, body.toAccountId);
      return own ? transfer(customer, accountId, own.id, body) : send(customer, accountId, body);
    });

  return new Hono<BankEnv>()
    .post('/accounts/validation', async (c) => {
      const { accountName, accountNumber, bsb } =
        await c.req.json<Record<'accountName' | 'accountNumber' | 'bsb', string>>();
      return c.json(compareNames(accountName, accountNumber, bsb));
    })
    .post('/transactions/resolve-bsb', async (c) => {
      const { bsb } = await c.req.json<{ bsb: string }>();
      // Six digits without a hyphen are expected, so "123-456" is refused just like an unknown
      // branch.
      if (!/^\d{6}$/.test(bsb) || branches[bsb] === 'unknown') {
        return refuse(c, 'OBP-40101', 'No such branch.');
      }
      // A branch that has no entry counts as reachable. Every reachable branch is answered with
      // the same details.
      return branches[bsb] === 'direct entry only'
        ? refuse(c, 'OBP-40100', 'This bank takes no real-time payments.')
        : c.json(branch);
    })
    .post('/transactions/resolve-alias', async (c) => {
      const found = findPayId((await c.req.json<{ payId: string }>()).payId);
      return found ? c.json(found) : refuse(c, 'OBP-40102', 'No such PayID.');
    })
    .get('/transactions/resolve-bpay-biller/:code', (c) => {
      const found = billers[c.req.param('code')];
      return found ? c.json(found) : refuse(c, 'MATRIX-INVALID_BILLER_CODE', 'No such biller.');
    })
    .post(path, async (c) => {
      const body = await c.req.json<PaymentBody>();
      const accountId = c.req.param('accountId');
      const { customer } = c.var;
      const objection = objectTo(c, accountId, body);
      if (objection) {
        return objection;
      }
      // A request that was accepted before counts as known, so sending it again brings back its
      // reply without another security code.
      const isKnown =
        body.toAccountId ||
        acceptedBy(customer).has(body.paymentRequestId) ||
        isContact(customer, toContact(body));
      if (!isKnown) {
        // The payee's ending picks between a bare step-up reply and the usual demand for a code.
        // Either way the handler returns before `pay`, so nothing is booked yet.
        return payeeOf(body).endsWith(withoutDialog)
          ? reply(c, 466, { message: 'create-payment', stackError: { code: 'STEP_UP' } })
          : askForSecurityCode(c, bank, 'create-payment');
      }
      return c.json(pay(customer, accountId, body).reply);
    })
    .post(`${path}/validate`, async (c) => {
      const { otp, payment, payeeAccountName, savePayeeAsContact } =
        await c.req.json<ValidateBody>();
      const accountId = c.req.param('accountId');
      const { customer } = c.var;
      // The code comes first: `??` calls `objectTo` only when `refuseWrongCode` returned nothing.
      // The payment's checks have to run here as well, because this body is a new one and the
      // balance or limit may have changed since.
      const objection = refuseWrongCode(c, bank, otp) ?? objectTo(c, accountId, payment);
      if (objection) {
        return objection;
      }
      // Renamed because `reply` is already the imported helper.
      const { reply: paid } = pay(customer, accountId, payment);
      if (!savePayeeAsContact) {
        return c.json(paid);
      }
      // The given account name becomes the contact's nickname. When it is undefined, the default
      // in `toContact` takes the payee's own name.
      const contact = toContact(payment, payeeAccountName);
      if (!isContact(customer, contact)) {
        saveContact(customer, contact);
      }
      return c.json({ ...paid, contacts: customer.contacts });
    })
    .get(`${path}/:requestId`, (c) => {
      const accepted = acceptedBy(c.var.customer).get(c.req.param('requestId'));
      if (!accepted) {
        return fail(c, 404, 'No such payment.');
      }
      // The count goes down before the answer is chosen: from 2, the first question is answered
      // "Pending" and the second "Settled". Later questions take it below zero, which still reads
      // as settled.
      accepted.questionsLeft--;
      // This changes the stored reply itself, so a repeated payment request also sees the new
      // status.
      accepted.reply.status = accepted.questionsLeft > 0 ? 'Pending' : 'Settled';
      return c.json(accepted.reply);
    })
    .post('/accounts/:accountId/bpay/immediate', async (c) => {
      const { amount, billerCode, billerCrn, description, requestId } =
        await c.req.json<BpayBody>();
      const { customer } = c.var;
      const account = accountOf(customer, c.req.param('accountId'));
      const biller = billers[billerCode];
      if (!biller || !billerCrn) {
        return refuse(c, 'MATRIX-INVALID_BILLER_CODE', 'No such biller.');
      }
      if (!account || !(amount > 0) || !requestId) {
        return fail(c, 400, 'This payment lacks something.');
      }
      // As in `objectTo`, a repeat skips the checks for money and limit, which its first booking
      // has already used.
      if (!acceptedBy(customer).has(requestId) && !covers(account, amount)) {
        return refuse(c, 'MATRIX-INSUFFICIENT_FUNDS', 'There is not enough money in this account.');
      }
      if (!acceptedBy(customer).has(requestId) && !limitCovers(customer, 'bpay', amount)) {
        return refuse(c, 'LIMIT_EXCEEDED', 'This is more than you may pay by BPAY today.');
      }
      // The limit is used inside the callback, so a repeat doesn't count towards it a second time.
      const { reply: paid } = accept(customer, requestId, '', () => {
        useLimit(customer, 'bpay', amount);
        return book(customer, {
          accountId: account.id,
          type: 'BPAYPayment',
          amount: -amount,
          details: {
            shortDescription: biller.billerName,
            description,
            bpayBiller: { code: billerCode, crn: billerCrn, name: biller.billerName },
          },
        });
      });
      return c.json(paid);
    });
}

/** The number that is paid: it decides how the payment behaves. */
const payeeOf = ({ accountNumber, resolved }: PaymentBody): string =>
  accountNumber ?? resolved?.value ?? '';

/**
 * An account number makes this an account contact; without one it is built from the look-up result
 * as a PayID contact. The nickname falls back on the payee's name and then on the name the look-up
 * gave.
 */
const toContact = (
  { accountNumber, bsb, name, resolved }: PaymentBody,
  nickname = name ?? resolved?.name ?? '',
): Contact => ({
  name: nickname,
  paymentMethods: [
    {
      payeeUType: 'DOMESTIC',
      domestic: accountNumber
        ? { payeeAccountUType: 'account', accountName: name, accountBsb: bsb, accountNumber }
        : {
            payeeAccountUType: 'payId',
            payIdIdentifier: resolved?.value,
            payIdResolvedName: resolved?.name,
            payIdType: resolved?.type,
          },
    },
  ],
});

function send(customer: Customer, accountId: string, body: PaymentBody): Transaction {
  const { accountNumber, amount, bsb, description, endToEndId, name, reference, resolved } = body;
  // The look-up result alone decides between real-time and direct entry, even when the payment
  // also has a branch and an account number.
  const type: TransactionType = resolved ? 'OutgoingNPP' : 'OutgoingDirectEntry';
  const payee = name ?? resolved?.name;
  // This stands here and not in `pay`, whose branch for own accounts uses no limit.
  useLimit(customer, 'externalTransfer', amount);
  // The first text that is given wins: `description`, then `endToEndId`, then `reference`.
  return book(customer, {
    accountId,
    type,
    amount: -amount,
    details: {
      shortDescription: payee,
      description: description ?? endToEndId ?? reference,
      to: accountNumber
        ? { legalName: payee, name: payee, bsb, number: accountNumber }
        : { legalName: payee, payId: resolved?.value, payIdName: payee, payIdType: resolved?.type },
      ...(resolved && { nppServiceOverlay: 'x2p1' }),
    },
  });
}

function compareNames(typed: string, accountNumber: string, bsb: string): AccountValidationReply {
  const reach = {
    nppReachable: branches[bsb] !== 'direct entry only',
    supportingOsko: branches[bsb] !== 'direct entry only',
  };
  // An unknown branch goes before any trouble with the account. Both end the comparison, so the
  // reply then has no holder's name.
  const errorCode = branches[bsb] === 'unknown' ? 'INVALID_BSB' : troubledAccounts[accountNumber];
  if (errorCode) {
    return { ...reach, matchResult: 'ERROR', errorCode };
  }
  const { name, type } = holderOf(accountNumber);
  const words = (text: string): string[] => text.toLowerCase().match(/\w+/g) ?? [];
  // Counts the typed words that also occur in the holder's name. "Jon Smith" shares "smith" with
  // "John Smith" and is a close match, and so is "Smith John", since only the same text apart from
  // case and outer spaces is a full match.
  const shared = words(typed).filter((word) => words(name).includes(word)).length;
  const matchResult =
    typed.trim().toLowerCase() === name.toLowerCase()
      ? 'MATCH'
      : shared
        ? 'CLOSE_MATCH'
        : 'NOT_MATCH';
  return { ...reach, matchResult, customerAccountType: type, displayAccountName: name };
}
