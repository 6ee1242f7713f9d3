/*
 * Checks `filterItems` alone, without rendering: matches at the start come first, case and outer
 * spaces don't count, and a blank keyword keeps the list's order.
 */
import { filterItems } from './search-filter.component';

const list = {
  label: 'Countries',
  items: ['Andorra', 'France', 'Angola', 'Iran'].map((label) => ({ label, code: label[0] })),
};

it.each([
  ['AN', ['Andorra', 'Angola', 'France', 'Iran']],
  [' fr ', ['France']],
  ['x', []],
  ['  ', ['Andorra', 'France', 'Angola', 'Iran']],
])('finds for "%s" first what begins with it', (keyword, labels) => {
  expect(filterItems(keyword, list)?.items.map(({ label }) => label)).toEqual(labels);
});
