/*
 * Checks that long digit groups become a single … while short numbers, amounts and years stay as
 * typed.
 */
import { withoutTypedNumbers } from './typed-text';

it.each([
  ['rent 1234 5678', 'rent …'],
  ['0400 000 001 Priya', '… Priya'],
  ['082-140 12345678', '…'],
  ['7 eleven, 12.50, 2026', '7 eleven, 12.50, 2026'],
])('"%s" goes to analytics as "%s"', (typed, sent) => {
  expect(withoutTypedNumbers(typed)).toBe(sent);
});
