/*
 * Schedules transfers and BPAY payments for a later day, and replaces or cancels them. A new
 * request is checked by `objectTo`, gets its payee's details and is stored by `schedule`, which
 * also counts it towards the daily limit. A transfer to an unfamiliar payee is first answered with
 * a demand for a security code and has to be sent again to the validate route. The customer's list
 * is shared by all routes and changed in place.
 */
import { Hono } from 'hono';
import { randomUUID } from 'node:crypto';
import type { LinkedBankAccount } from '../../src/app/data/accounts/account.ts';
import type { Contact } from '../../src/app/data/contacts/contact.ts';
import type {
  ScheduledPaymentRequest,
  ScheduledTransfer,
} from '../../src/app/data/scheduled-payments/scheduled-transfer.ts';
import { inDays } from '../data/days.ts';
import { billers } from '../data/payees.ts';
import { scheduledPayment, scheduledPaymentsOf, toOwnAccount } from '../data/scheduled-payments.ts';
import { accountOf } from '../ledger.ts';
import { fail, refuse } from '../replies.ts';
import type { Bank, BankContext, BankEnv } from '../state.ts';
import { askForSecurityCode, refuseWrongCode } from '../step-up.ts';
import type { TypedCode } from '../step-up.ts';
import { isContact, saveContact } from './contacts.ts';
import { limitCovers, useLimit } from './payment-limits.ts';

/**
 * `ownPayee` assumes this branch when a request names none.
 */
const ownBsb = '999001';
const path = '/accounts/:accountId/scheduled';

/** What is to leave later. The bank knows no request ids here: what is sent twice is scheduled twice. */
export function scheduledPayments(bank: Bank): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .post(`${path}/transfer`, async (c) => {
      const request = await c.req.json<ScheduledPaymentRequest>();
      // Checked before the code is asked for, so nobody types a code for a payment that would be
      // refused anyway.
      const objection = objectTo(c, request);
      if (objection) {
        return objection;
      }
      const isKnown = ownPayee(c, request) || isContact(c.var.customer, toContact(request));
      return isKnown
        ? c.json(schedule(c, request, payeeOf(c, request)))
        : askForSecurityCode(c, bank, 'create-scheduled-payment');
    })
    .post(`${path}/transfer/validate`, async (c) => {
      const { otp, savePayeeAsContact, scheduledPayeeAccountName, scheduledTransfer } =
        await c.req.json<{
          otp: TypedCode;
          savePayeeAsContact?: boolean;
          scheduledPayeeAccountName?: string;
          scheduledTransfer: ScheduledPaymentRequest;
        }>();
      // The code is checked first. The payment is then checked again, because it arrives anew in
      // this body and `schedule` relies on it.
      const objection = refuseWrongCode(c, bank, otp) ?? objectTo(c, scheduledTransfer);
      if (objection) {
        return objection;
      }
      const reply = schedule(c, scheduledTransfer, payeeOf(c, scheduledTransfer));
      if (!savePayeeAsContact) {
        return c.json(reply);
      }
      const { customer } = c.var;
      // An undefined name falls back on the description of the payee's account.
      const contact = toContact(scheduledTransfer, scheduledPayeeAccountName);
      if (!isContact(customer, contact)) {
        saveContact(customer, contact);
      }
      return c.json({ ...reply, contacts: customer.contacts });
    })
    .post(`${path}/bpay`, async (c) => {
      const request = await c.req.json<ScheduledPaymentRequest>();
      const biller = billers[request.billerCode ?? ''];
      if (!biller || !request.billerCrn) {
        return refuse(c, 'MATRIX-INVALID_BILLER_CODE', 'No such biller.');
      }
      const objection = objectTo(c, request, 'bpay');
      // `??` calls `schedule` only when there is no objection, so a refused payment is neither
      // stored nor counted towards the limit.
      return (
        objection ??
        c.json(
          schedule(c, request, {
            transactionType: 'BpayPayment',
            billerCode: request.billerCode,
            billerShortName: biller.billerName,
            customerReferenceNumber: request.billerCrn,
          }),
        )
      );
    })
    .put(`${path}/:kind{transfer|bpay}/:transferId`, async (c) => {
      const found = find(c);
      if (!found) {
        return fail(c, 404, 'No such payment.');
      }
      const request = await c.req.json<ScheduledPaymentRequest>();
      const objection = objectTo(c, request, 'none');
      if (objection) {
        return objection;
      }
      // The whole schedule is replaced, and with it its id.
      Object.assign(found, { transferId: randomUUID(), ...termsOf(request) });
      // The earlier id finds nothing from now on, so the reply has to carry the new one.
      return c.json({ transferId: found.transferId });
    })
    .delete(`${path}/:kind{transfer|bpay}/:transferId`, (c) => {
      const found = find(c);
      const { amount, transferDate, toAccountNumber, billerCode } = c.req.query();
      if (!found) {
        return fail(c, 404, 'No such payment.');
      }
      // The query has to describe the payment as well: amount, day and the biller code or account
      // number must all agree. `startsWith` lets a plain day match a date that goes on with a
      // time. A missing day becomes "?", with which no date starts.
      const isMeant =
        Number(amount) === found.transferAmount &&
        found.nextTransferDate.startsWith(transferDate ?? '?') &&
        (found.billerCode ?? found.transferAccountNumber) === (billerCode ?? toAccountNumber);
      if (!isMeant || !found.canCancel) {
        return fail(c, 400, "This payment can't be cancelled.");
      }
      const list = scheduledPaymentsOf(c.var.customer);
      // `found` was taken from this same list, so `indexOf` finds it by identity. For an object
      // from elsewhere it would give -1, and `splice` would remove the last payment instead.
      list.splice(list.indexOf(found), 1);
      return c.json({ transferId: found.transferId });
    });
}

function find(c: BankContext): ScheduledTransfer | undefined {
  const { accountId = '', kind, transferId } = c.req.param() as Record<string, string>;
  const { customer } = c.var;
  // The id alone isn't enough: the payment must also leave from the account in the path and be of
  // the kind named there. A BPAY payment can't be reached through the `transfer` path.
  return scheduledPaymentsOf(customer).find(
    (payment) =>
      payment.transferId === transferId &&
      payment.accountNumber === accountOf(customer, accountId)?.number &&
      (payment.transactionType === 'BpayPayment') === (kind === 'bpay'),
  );
}

/** Why it can't be scheduled, or nothing. A payment to somebody else counts towards the limit at once. */
function objectTo(
  c: BankContext,
  request: ScheduledPaymentRequest,
  limit: 'externalTransfer' | 'bpay' | 'none' = 'externalTransfer',
): Response | undefined {
  // Days are compared as text below, so a missing end date becomes "9999", which sorts after the
  // days of all earlier years.
  const { amount, endDate = '9999', numberOfTransfers, transferDate = '' } = request;
  if (!accountOf(c.var.customer, c.req.param('accountId') ?? '') || !(amount > 0)) {
    return fail(c, 400, 'This payment lacks something.');
  }
  // In this form text sorts like time: "2030-02-01" comes before "2030-10-01". The pattern has to
  // hold first, because "2030-2-1" would sort after both. A day equal to `inDays(0)` is still
  // accepted.
  if (!/^\d{4}-\d\d-\d\d$/.test(transferDate) || transferDate < inDays(0)) {
    return fail(c, 400, 'This day is past.');
  }
  // A schedule ends on a day or after a number of transfers, but not both. Ending on the day of
  // the first transfer is allowed.
  if (endDate < transferDate || (numberOfTransfers && request.endDate)) {
    return fail(c, 400, 'This schedule makes no sense.');
  }
  // This only asks whether the limit is enough; `schedule` is what uses it. Payments to own
  // accounts aren't held against it.
  return limit === 'none' || ownPayee(c, request) || limitCovers(c.var.customer, limit, amount)
    ? undefined
    : refuse(c, 'LIMIT_EXCEEDED', 'This is more than may leave your accounts today.');
}

/**
 * The hyphen is dropped before comparing, so "999-001" and "999001" find the same account. Both
 * branch and number have to match.
 */
const ownPayee = (
  c: BankContext,
  { toAccountNumber, toBsb = ownBsb }: ScheduledPaymentRequest,
): LinkedBankAccount | undefined =>
  c.var.customer.accounts.find(
    ({ bsb, number }) => number === toAccountNumber && bsb === toBsb.replace('-', ''),
  );

/**
 * The transaction type is the one thing every payee needs, because `schedule` picks the limit by
 * it.
 */
type Payee = Pick<ScheduledTransfer, 'transactionType'> & Partial<ScheduledTransfer>;

function payeeOf(c: BankContext, request: ScheduledPaymentRequest): Payee {
  const own = ownPayee(c, request);
  const { toAccountDescription, toAccountNumber, toBsb = '' } = request;
  // For somebody else's account the branch is stored with a hyphen: "123456" becomes "123-456",
  // and "123-456" stays as it is.
  return own
    ? toOwnAccount(own)
    : {
        transactionType: toBsb === ownBsb ? 'InternalInstitution' : 'ExternalCreditTransfer',
        toDescription: toAccountDescription,
        transferAccountNumber: toAccountNumber,
        bsb: toBsb.replace(/^(\d{3})-?/, '$1-'),
      };
}

function schedule(c: BankContext, request: ScheduledPaymentRequest, payee: Payee) {
  const { customer } = c.var;
  const { transactionType } = payee;
  // The amount counts once, on the day of scheduling, however many transfers are to follow.
  if (transactionType !== 'OwnAccount') {
    const limit = transactionType === 'BpayPayment' ? 'bpay' : 'externalTransfer';
    useLimit(customer, limit, request.amount);
  }
  // The `!` holds because `objectTo` has already found this account for the same request, so call
  // this only after that check.
  const account = accountOf(customer, c.req.param('accountId') ?? '')!;
  // The terms are spread last, so they win over payee details of the same name.
  const payment = scheduledPayment(randomUUID(), account, { ...payee, ...termsOf(request) });
  scheduledPaymentsOf(customer).push(payment);
  return {
    accountId: account.id,
    transferId: payment.transferId,
    receiptNumber: String(Math.floor(Date.now() / 1000)),
    numberOfTransfers: request.numberOfTransfers,
  };
}

/** What is not given is cleared. */
const termsOf = (request: ScheduledPaymentRequest) => ({
  transferAmount: request.amount,
  nextTransferDate: request.transferDate!,
  frequency: request.frequency ?? ('Never' as const),
  numberOfTransfers: request.numberOfTransfers ?? null,
  transferExpiryDate: request.endDate ?? null,
  description: request.description ?? null,
  transferReference: request.endToEndId ?? null,
});

/**
 * The name of the contact can differ from the account name, which is always the description in the
 * request.
 */
const toContact = (
  { toAccountDescription = '', toAccountNumber, toBsb }: ScheduledPaymentRequest,
  name = toAccountDescription,
): Contact => ({
  name,
  paymentMethods: [
    {
      payeeUType: 'DOMESTIC',
      domestic: {
        payeeAccountUType: 'account',
        accountName: toAccountDescription,
        accountBsb: toBsb,
        accountNumber: toAccountNumber,
      },
    },
  ],
});
