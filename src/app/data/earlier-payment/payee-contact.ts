/*
 * Makes a contact out of the payee selected in the earlier pay flow. createNewContact settles the
 * nickname, then the payment type picks the builder; null means that there is nothing to save.
 */
import type { Contact } from '../contacts/contact';
import { buildBpayContact, buildBsbContact, buildPayIdContact } from '../contacts/new-contact';
import { contactNicknameMaxLength, PaymentType } from '../payments/payments';
import type { PaymentPayee } from './payment-payee';
import type { PaymentState } from './payment.slice';

/** What a new payee is called unless the customer says otherwise. */
export function defaultPayeeNickname(
  payee: PaymentPayee | null | undefined,
  type: PaymentType | null,
): string {
  // A missing type counts as internal, which has no default name.
  const name = {
    [PaymentType.BSB]: payee?.accountName,
    [PaymentType.BPay]: payee?.bpayBillerName,
    [PaymentType.PayId]: payee?.name,
    [PaymentType.Internal]: '',
  }[type ?? PaymentType.Internal];
  return (name ?? '').slice(0, contactNicknameMaxLength);
}

/** The payee of the earlier pay flow as a contact to save. */
export function createNewContact({
  paymentType,
  selectedPayee: payee,
}: Pick<PaymentState, 'paymentType' | 'selectedPayee'>): Contact | null {
  // With `||` an empty nickname falls back to the default too. Only the default is cut to the
  // maximum length here.
  const nickname = payee?.payeeNickname || defaultPayeeNickname(payee, paymentType);
  if (!payee || !nickname) {
    return null;
  }
  switch (paymentType) {
    case PaymentType.BSB:
      // The assertions check nothing at run time: the flow must have filled in the fields that
      // belong to the payment type.
      return buildBsbContact(nickname, payee.accountName!, payee.bsb!, payee.accountNumber!);
    case PaymentType.BPay:
      return buildBpayContact(
        nickname,
        payee.bpayBillerCode!,
        payee.bpayBillerName!,
        payee.bpayReferenceNumber,
        payee.variableCrn,
      );
    case PaymentType.PayId:
      return buildPayIdContact(nickname, {
        name: payee.name!,
        type: payee.type!,
        value: payee.value!,
      });
    default:
      return null;
  }
}
