import { addDays } from 'date-fns';
import { AccountNumberMaskPipe } from './account-number-mask.pipe';
import { ComingUpDaysPipe } from './coming-up-days.pipe';
import { CurrencyWithSuffixPipe } from './currency-with-suffix.pipe';
import { InternationalAusPhoneNumberPipe } from './international-aus-phone-number.pipe';
import { PhoneNumberPipe } from './phone-number.pipe';
import { RefNumberPipe } from './ref-number.pipe';
import { TransactionDatePipe } from './transaction-date.pipe';

it.each([
  [950, '$950'],
  [999.5, '$999.5'],
  [1500, '$1.5K'],
  [12_345, '$12.35K'],
  [999_999, '$1,000K'],
  [2_000_000, '$2M'],
  [1_000_000_000, '$1,000,000,000'],
  [-1500, '-$1,500'],
])('shortens the amount %d to %s', (amount, text) => {
  expect(new CurrencyWithSuffixPipe().transform(amount)).toBe(text);
});

it.each([
  [0, 'Today'],
  [1, 'Tomorrow'],
  [3, 'in 3 days'],
  [-1, '1 day ago'],
  [-5, '5 days ago'],
])('names the day %d days from now "%s"', (days, text) => {
  expect(new ComingUpDaysPipe().transform(addDays(new Date(), days), 'in')).toBe(text);
});

it('masks and groups numbers', () => {
  const mask = new AccountNumberMaskPipe();
  expect(mask.transform('12345678')).toBe('x-5678');
  expect(mask.transform('123 456 789', true)).toBe('xxxxxx-789');
  expect(mask.transform('12345678', false, ' ')).toBe('x5678');
  expect(new PhoneNumberPipe().transform('0412345678')).toBe('0412 345 678');
  expect(new InternationalAusPhoneNumberPipe().transform('+61298765432')).toBe('+61 2 9876 5432');
  expect(new RefNumberPipe().transform('1234-5678-9')).toBe('1234 5678 9');
});

it('writes when a payment was made', () => {
  expect(new TransactionDatePipe().transform('2024-06-03T09:05:00')).toBe(
    '09:05am, Mon 3 Jun 2024',
  );
});
