/*
 * Checks pageNumbers with seven slots, flattening each result into one string in which dots mark
 * an ellipsis entry.
 */
import { pageNumbers } from './page-numbers';

it.each([
  [1, 3, '1 2 3'],
  [3, 20, '1 2 3 4 5 ...6 20'],
  [10, 20, '1 ...8 9 10 11 ...12 20'],
  [18, 20, '1 ...15 16 17 18 19 20'],
])('on page %s of %s shows %s', (current, total, shown) => {
  const entries = pageNumbers(current, total, 7);
  expect(entries.map(({ page, ellipsis }) => (ellipsis ? `...${page}` : page)).join(' ')).toBe(
    shown,
  );
});
