/*
 * Fixes the exact text that the formatters give for typed, pasted and stored numbers. The first
 * table goes through the lookup by kind, the second through the grouping by length, and the last
 * test sends a mobile number to the form of the back end and back.
 */
import { NumberMaskKind } from '../model/input-kinds';
import { formatters } from './formatters';

// Surplus input is cut, not rounded: 1234.567 ends in .56, and the seventh digit of a BSB is
// dropped. For UserName the number is grouped first, then a digit with at least three characters
// after it becomes X; so +614 still shows its 4. `as const` keeps the kinds literal, so that they
// can index NumberMaskKind.
it.each([
  ['Amount', '1234.567', '1,234.56'],
  ['Amount', '1234.', '1,234.'],
  ['Amount', '1.2.3', '1.2'],
  ['Amount', '.5', '.5'],
  ['BSB', '0620001', '062-000'],
  ['BSB', '062', '062'],
  ['FourDigits', '12345678', '1234 5678'],
  ['ThreeDigits', '123456782', '123 456 782'],
  ['Generic', '12345', '12345'],
  ['Generic', '123456', '123 456'],
  ['Generic', '1234567890', '1234 5678 90'],
  ['MobileNumber', '04000000019', '0400 000 001'],
  ['MobileNumber', '+61400000001', '+61-400 000 001'],
  ['ShortPhoneNumber', '+61-400 000 001', '0400 000 001'],
  ['ShortPhoneNumber', '400000001', '0400 000 001'],
  ['UserName', '0400000001', 'XXXX-XXX-001'],
  ['UserName', '+61400000001', '+61-XXX-XXX-001'],
  ['UserName', '+614', '+61-4'],
  ['AccountNumber', '123456789', '*****6789'],
] as const)('writes a number of the kind %s: %s as %s', (kind, number, text) => {
  expect(formatters.numberMaskFormatter(number, NumberMaskKind[kind])).toBe(text);
});

// Ten digits fit no known grouping and come back unchanged.
it.each([
  ['123456789', '123 456 789'],
  ['12345678', '1234 5678'],
  ['1234567', '1234 567'],
  ['1234567890', '1234567890'],
])('groups the account number %s as %s', (number, text) => {
  expect(formatters.formatAccountNumber(number)).toBe(text);
});

// The last number already has the form of the back end: formatting it twice must change nothing.
it.each(['0400 000 001', '+61 400 000 001', '(0400) 000-001', '+61-400000001'])(
  'sends the mobile number %s in the form of the back end, and reads it back',
  (typed) => {
    const sent = formatters.formatMobileNumber(typed);
    expect(sent).toBe('+61-400000001');
    expect(formatters.unformatMobileNumber(sent)).toBe('0400000001');
  },
);
