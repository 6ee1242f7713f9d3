import type { Contact } from '../../src/app/data/contacts/contact.ts';
import { idOf } from './ids.ts';

const contact = (name: string, ...paymentMethods: Contact['paymentMethods']): Contact => ({
  contactId: idOf(`contact ${name}`),
  name,
  paymentMethods,
});

/** One payee of each kind. */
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
];
