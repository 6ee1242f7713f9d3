/*
 * Builds the saved payees a demo customer starts with, in the app's own Contact shape. Each call
 * of `seedContacts` makes new objects, so changing one customer's list leaves another's alone. The
 * ids are hashes of fixed texts and stay the same after a restart.
 */
import type { Contact } from '../../src/app/data/contacts/contact.ts';
import { idOf } from './ids.ts';

/**
 * Takes payment methods as rest arguments, so a contact may have several or none. The id depends
 * on the name alone: two contacts of one name would share it, and a renamed one gets another.
 */
const contact = (name: string, ...paymentMethods: Contact['paymentMethods']): Contact => ({
  contactId: idOf(`contact ${name}`),
  name,
  paymentMethods,
});

/** One payee of each kind, and two whose names have changed since they were saved. */
export const seedContacts = (): Contact[] => [
  contact('Priya', {
    payeeUType: 'DOMESTIC',
    domestic: {
      payeeAccountUType: 'payId',
      payIdIdentifier: '+61-400000111',
      payIdResolvedName: 'Priya Nair',
      payIdType: 'Phone',
    },
  }),
  contact('Rent', {
    payeeUType: 'DOMESTIC',
    domestic: {
      payeeAccountUType: 'account',
      accountName: 'Oakley Property',
      accountBsb: '082140',
      accountNumber: '55120934',
    },
  }),
  contact('Electricity', {
    payeeUType: 'BILLER',
    biller: {
      bpayBillerCode: '23796',
      bpayBillerName: 'Bright Electricity',
      bpayCrn: '4815162342',
    },
  }),
  contact('Wren', {
    payeeUType: 'DOMESTIC',
    domestic: {
      payeeAccountUType: 'payId',
      payIdIdentifier: '+61-400000333',
      payIdResolvedName: 'Wren Larkin',
      payIdType: 'Phone',
    },
  }),
  contact('Gym', {
    payeeUType: 'BILLER',
    biller: { bpayBillerCode: '30303', bpayBillerName: 'Kettle Gym', bpayCrn: '90017734' },
  }),
  contact('Tax', {
    payeeUType: 'BILLER',
    biller: { bpayBillerCode: '75556', bpayBillerName: 'Tax Office' },
  }),
];
