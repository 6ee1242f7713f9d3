/*
 * Keeps a customer's payees and takes in a new one in two steps. The first request has the payee
 * checked and asks for a security code; the second brings the payee again together with the code,
 * and saves it only after both have passed. A change to a known payee goes through the same
 * `saveContact`, which replaces by id.
 */
import { Hono } from 'hono';
import { randomUUID } from 'node:crypto';
import type { Contact } from '../../src/app/data/contacts/contact.ts';
import type { Customer } from '../data/customers.ts';
import { fail, refuse } from '../replies.ts';
import type { Bank, BankContext, BankEnv } from '../state.ts';
import { askForSecurityCode, refuseWrongCode } from '../step-up.ts';
import type { TypedCode } from '../step-up.ts';

/** What a payee is paid by: the same one twice is a duplicate, whatever it is called. */
function addressOf({ paymentMethods: [method] }: Contact): string {
  const { domestic, biller } = method ?? {};
  // A missing field leaves its place empty, so that a biller code isn't taken for an equal BSB.
  // BSB 123456 with account 12345678 gives those two, followed by three spaces.
  return [
    domestic?.accountBsb,
    domestic?.accountNumber,
    domestic?.payIdIdentifier,
    biller?.bpayBillerCode,
    biller?.bpayCrn,
  ].join(' ');
}

export const isContact = (customer: Customer, contact: Contact): boolean =>
  customer.contacts.some((known) => addressOf(known) === addressOf(contact));

export function saveContact(customer: Customer, contact: Contact): Contact {
  // An id is made only if none is given. Fields that aren't named here are dropped and not stored.
  const { name, paymentMethods, paymentHistory, contactId = randomUUID() } = contact;
  const saved = { contactId, name, paymentMethods, ...(paymentHistory && { paymentHistory }) };
  // Takes out the payee with the same id, if there is one; the saved one goes to the end of the
  // list.
  customer.contacts = [
    ...customer.contacts.filter((known) => known.contactId !== contactId),
    saved,
  ];
  return saved;
}

/** The address book. A new payee costs a security code. */
export function contacts(bank: Bank): Hono<BankEnv> {
  // Gives `undefined` if nothing is wrong, which lets the routes chain their checks with `??`.
  const refuseContact = (c: BankContext, contact?: Contact) => {
    if (!contact?.name || contact.paymentMethods?.length !== 1) {
      return fail(c, 400, 'A payee needs a name and one way to be paid.');
    }
    return isContact(c.var.customer, contact)
      ? refuse(c, 'FEA-426', 'This payee already exists.')
      : undefined;
  };

  return new Hono<BankEnv>()
    .get('/contacts', (c) => c.json({ contacts: c.var.customer.contacts }))
    .post('/contacts', async (c) => {
      const refused = refuseContact(c, await c.req.json<Contact>());
      return refused ?? askForSecurityCode(c, bank, 'create-contact');
    })
    .post('/contacts/validate', async (c) => {
      const { contact, otp } = await c.req.json<{ contact?: Contact; otp?: TypedCode }>();
      // The order counts, as each step runs only if those before it refused nothing: a faulty
      // payee is turned down before the code is looked at, and by the time of saving a missing
      // `contact` has been refused.
      return (
        refuseContact(c, contact) ??
        refuseWrongCode(c, bank, otp) ??
        c.json(saveContact(c.var.customer, contact!))
      );
    })
    .put('/contacts/:contactId', async (c) => {
      const { customer } = c.var;
      const contactId = c.req.param('contactId');
      const contact = await c.req.json<Contact>();
      // The id in the path wins over one in the body, so a change can't land on another payee.
      return customer.contacts.some((known) => known.contactId === contactId)
        ? c.json(saveContact(customer, { ...contact, contactId }))
        : fail(c, 404, 'No such payee.');
    })
    .delete('/contacts/:contactId', (c) => {
      const { customer } = c.var;
      const left = customer.contacts.filter(
        ({ contactId }) => contactId !== c.req.param('contactId'),
      );
      // The same length means that nothing was taken out, so the id is unknown.
      if (left.length === customer.contacts.length) {
        return fail(c, 404, 'No such payee.');
      }
      customer.contacts = left;
      return c.body(null, 204);
    });
}
