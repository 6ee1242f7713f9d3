/*
 * Makes the PayTo agreements of a single seeded customer; everybody else gets an empty list. A
 * local builder fills in a plain monthly membership, and each call replaces only the terms that
 * make its agreement different. The status follows from the display status through the list of
 * ended ones at the bottom. The agreements that differ come first, and numbered gym memberships
 * bring the list up to a fixed length.
 */
import type {
  PayToAgreement,
  PayToPendingAction,
} from '../../src/app/data/pay-to/pay-to-agreement.ts';
import { PayToAgreementStatus as Status } from '../../src/app/data/pay-to/pay-to.ts';
import type { Customer } from './customers.ts';
import { at, inDays } from './days.ts';
import { idOf } from './ids.ts';

/**
 * What a call may replace. The id and the initiator's name are left out, because the id is built
 * from the name and the two must stay in step.
 */
type Terms = Partial<Omit<PayToAgreement, 'id' | 'initiatorName'>>;

const aud = (amount: number) => ({ amount, currencyCode: 'AUD' });

/**
 * A list of one action, as an agreement holds it. The id depends on the type alone, so a second
 * action of the same type needs its own `actionId` in `more`, as the variable agreement below
 * gives one.
 */
const pending = (
  type: PayToPendingAction['type'],
  more: Partial<PayToPendingAction> = {},
): PayToPendingAction[] => [
  {
    actionId: idOf(`pay-to ${type}`),
    type,
    status: 'Pending',
    expiryTime: at(-5, '17:00'),
    ...more,
  },
];

/** One agreement of each kind, and so many of a gym chain that they fill a page and one more row. */
export function seedAgreements({ username, accounts }: Customer): PayToAgreement[] {
  // The first account pays for the agreements, so the order of the customer's accounts matters
  // here.
  const [spend] = accounts;
  if (username !== 'alex.ellis' || !spend) {
    return [];
  }
  // The terms are spread last and win over every default, also with null: `amount: null` removes
  // the 24.99. The id comes from name and display status together, so two agreements must not
  // share both.
  const agreement = (
    initiatorName: string | null,
    displayStatus: PayToAgreement['displayStatus'],
    terms: Terms = {},
  ): PayToAgreement => ({
    id: idOf(`pay-to ${initiatorName} ${displayStatus}`),
    initiatorName,
    status: cancelled.includes(displayStatus ?? '') ? 'Cancelled' : 'Active',
    displayStatus,
    paymentType: 'Fixed',
    amount: aud(24.99),
    description: `Membership at ${initiatorName ?? 'the club'}`,
    purpose: 'Retail',
    reference: 'ABC-1234 5678',
    shortDescription: 'Membership',
    transferDetails: 'Charged on the first working day after it is due.',
    frequency: 'Monthly',
    isAutoRenew: true,
    startDate: inDays(-200),
    endDate: null,
    firstPaymentDate: inDays(-200),
    debtorAccount: { accountNumber: spend.number!, name: 'Alex Ellis' },
    pendingActions: [],
    ...terms,
  });

  const special = [
    agreement('Telescope TV', Status.ActionRequired, {
      pendingActions: pending('Create'),
      startDate: inDays(3),
      firstPaymentDate: inDays(3),
    }),
    agreement('Bright Electricity', Status.ActionRequired, {
      paymentType: 'Variable',
      amount: null,
      maximumAmount: aud(900),
      pendingActions: pending('Create', { actionId: idOf('pay-to new, variable') }),
    }),
    agreement('Chatter Mobile', Status.ActionRequired, {
      amount: aud(45),
      pendingActions: pending('Amend', {
        amendmentDetails: { amount: aud(52), startDate: inDays(12) },
      }),
    }),
    agreement('Harbour Pharmacy', Status.ActionRequired, { pendingActions: pending('Port') }),
    agreement('City Transit', Status.Active, {
      debtorAccount: null,
      debtorAlias: { alias: { identifier: '0400000001', name: 'Alex Ellis' } },
    }),
    agreement('Green Grocer', Status.PausedByCustomer),
    agreement('Paper Lantern Cinema', Status.PausedByInitiator),
    agreement('Quickstep Shoes', Status.PausedByPaymentInstitution),
    agreement('Noodle House', Status.TransferInitiated),
    agreement(null, Status.Active, { amount: null }),
    agreement('Wrapped Gifts', Status.Expired),
    agreement('Blue Door Books', Status.AuthorisationTimedOut),
    agreement('Corner Coffee', Status.RecalledByPaymentInitiator),
    agreement('Riverside Clinic', Status.Cancelled),
    agreement('Old Gym', Status.Transferred),
  ];
  // The length is 51 less the special ones: with the 15 above, that makes 36 gyms, numbered from
  // 1. Another special agreement takes the place of one gym, and the total stays.
  const others = Array.from({ length: 51 - special.length }, (_, i) =>
    agreement(`Kettle Gym ${i + 1}`, Status.Active),
  );
  return [...special, ...others];
}

/**
 * Display statuses of agreements that are over, which get the status 'Cancelled'; the others count
 * as 'Active', a paused one or a transfer under way too. It can stand below its use because it is
 * read only when agreements are seeded.
 */
export const cancelled: string[] = [
  Status.AuthorisationTimedOut,
  Status.Cancelled,
  Status.Expired,
  Status.RecalledByPaymentInitiator,
  Status.Transferred,
];
