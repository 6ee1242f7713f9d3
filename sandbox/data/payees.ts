import type {
  AccountValidationReply,
  BillerLookupReply,
  BsbLookupReply,
  PayIdLookupReply,
} from '../../src/app/data/payments/payment-replies.ts';

// The banking world outside: branches, accounts, PayIDs and billers. The README lists what each plays.

/** The real-time services of a branch. Any other BSB of six digits takes them all. */
export const branches: Record<string, 'unknown' | 'direct entry only' | 'says it takes them'> = {
  '000000': 'unknown',
  '400100': 'direct entry only',
  '400200': 'says it takes them',
};
export const branch: BsbLookupReply = { services: ['x2p1', 'sct'] };

export interface Holder {
  name: string;
  type: NonNullable<AccountValidationReply['customerAccountType']>;
}

/** Who holds an account. Others belong to Jordan Lee. */
const holders: Record<string, Holder> = {
  '55120934': { name: 'Oakley Property', type: 'NON_INDIVIDUAL' },
  '70010020': { name: 'Maya Chen, Tom Hall and others', type: 'INDIVIDUAL' },
  '80010020': { name: 'Corner Bakery Pty Ltd', type: 'NON_INDIVIDUAL' },
};
export const holderOf = (accountNumber: string): Holder =>
  holders[accountNumber] ?? { name: 'Jordan Lee', type: 'INDIVIDUAL' };

/** Accounts that can't be compared with a name. */
export const troubledAccounts: Record<string, AccountValidationReply['errorCode']> = {
  '44444444': 'ACCOUNT_NOT_FOUND',
  '55555555': 'ACCOUNT_CLOSED',
  '66666666': 'GENERIC',
};

const payIds: Omit<PayIdLookupReply, 'services' | 'servicer'>[] = [
  { value: '+61-400000111', type: 'Phone', name: 'Priya Nair' },
  // Saved under her earlier name.
  { value: '+61-400000333', type: 'Phone', name: 'Wren Abbott' },
  { value: '+61-400000002', type: 'Phone', name: 'Sam Okafor' },
  { value: '+61-400010002', type: 'Phone', name: 'Slow Bank Customer' },
  { value: '+61-400010009', type: 'Phone', name: 'Very Slow Bank Customer' },
  { value: 'jo@example.com', type: 'Email', name: 'Jo Marsh' },
  { value: '51824753556', type: 'ABN', name: 'Corner Bakery Pty Ltd' },
  { value: 'surf club', type: 'Organisation', name: 'Bondi Surf Club' },
];

export function findPayId(value: string): PayIdLookupReply | undefined {
  const found = payIds.find((payId) => payId.value === value.toLowerCase());
  return found && { ...found, servicer: 'OKLYAU2S', services: ['x2p1'] };
}

export const billers: Record<string, BillerLookupReply> = {
  '23796': { billerName: 'Bright Electricity' },
  '10110': { billerName: 'Harbour Water' },
  '75556': { billerName: 'Tax Office', variableCrn: true },
  // Saved under its earlier name.
  '30303': { billerName: 'Kettle Fitness' },
};

/** By the last digits of the account number or PayID that is paid. */
export const slowPayees: Record<string, number> = {
  /** Done at the second question. */
  '0002': 2,
  /** Never done. */
  '0009': Infinity,
};
/** The bank wants a code and sends no dialog to type it into. */
export const withoutDialog = '0466';
