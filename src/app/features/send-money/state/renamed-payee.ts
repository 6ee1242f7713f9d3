import type { Contact } from '../../../data/contacts/contact';
import { ContactType } from '../../../data/payments/payments';
import { contactBpayDetails, contactPayIdDetails } from './payee-details';
import type { SendMoneyState } from './send-money-state';

/** The name by which the bank knows a payee now; null while it is the one that was saved. */
export function getChangedName({
  lookupBpayBillerResponse: biller,
  lookupPayIdResponse: payId,
  toExternalContact: contact,
}: Pick<SendMoneyState, 'lookupBpayBillerResponse' | 'lookupPayIdResponse' | 'toExternalContact'>):
  string | null {
  switch (contact?.contactType) {
    case ContactType.biller: {
      const saved = contactBpayDetails(contact)?.bpayBillerName;
      return biller && biller.billerName?.toLowerCase() !== saved?.toLowerCase()
        ? biller.billerName
        : null;
    }
    case ContactType.payId:
    case ContactType.payIdPhone:
      return payId && payId.name !== contactPayIdDetails(contact)?.payIdResolvedName
        ? payId.name
        : null;
    default:
      return null;
  }
}

/** The contact under its payee's new name. Its other ways to be paid stay. */
export function withChangedName(contact: Contact, name: string): Contact {
  const [method, ...others] = contact.paymentMethods;
  const { biller, domestic } = method;
  const renamed = {
    ...method,
    description: name,
    ...(biller && { biller: { ...biller, bpayBillerName: name } }),
    ...(domestic && { domestic: { ...domestic, payIdResolvedName: name } }),
  };
  return { ...contact, name, paymentMethods: [renamed, ...others] };
}
