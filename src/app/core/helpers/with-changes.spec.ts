/*
 * Checks the three-way merge of a record: what the bank holds, the copy before the change and the
 * copy after it go in, and the merged record comes out. The first test covers fields that belong
 * together, the table the merging of fields and lists.
 */
import { withChanges } from './with-changes';

/**
 * These entries have no id, so the merge matches them by type.
 */
const on = (type: string) => ({ type, enabled: true });
const off = (type: string) => ({ type, enabled: false });
const list = (ids: string) => ids.split(' ').map((id) => ({ id }));

it('takes fields that are one choice from one phone', () => {
  // Only the value differs between the two monthly records. Merged field by field, the frequency
  // would stay Weekly beside the value 20; as one choice, both come from the copy. The accounts,
  // unchanged there, stay as held.
  const weekly = { periods: { frequency: 'Weekly', value: 'Friday', accounts: ['a'] } };
  const the15th = { periods: { frequency: 'Monthly', value: '15', accounts: [] } };
  const the20th = { periods: { frequency: 'Monthly', value: '20', accounts: [] } };
  expect(withChanges<unknown>(weekly, the15th, the20th, ['frequency', 'value'])).toEqual({
    periods: { frequency: 'Monthly', value: '20', accounts: ['a'] },
  });
});

// The columns are held, before, after and expected. Records are matched by id or type and merged
// one by one; lists of plain strings are replaced whole, so ['b'] wins over ['a'].
it.each([
  ['other fields', { a: 1, b: 9 }, { a: 1, b: 1 }, { a: 5, b: 1 }, { a: 5, b: 9 }],
  ['the same field', { a: 9 }, { a: 1 }, { a: 5 }, { a: 5 }],
  ['a field taken away here, one added there', { a: 1, c: 9 }, { a: 1 }, {}, { c: 9 }],
  ['both added', list('x there'), list('x'), list('here x'), list('x there here')],
  [
    'a list that both began',
    { a: list('there') },
    {},
    { a: list('here') },
    { a: list('there here') },
  ],
  ['each took one away', list('a b'), list('a b c'), list('b c'), list('b')],
  ['reordered here, added there', list('a b c'), list('a b'), list('b a'), list('b a c')],
  [
    'reordered there, switched here',
    [on('b'), on('a')],
    [on('a'), on('b')],
    [off('a'), on('b')],
    [on('b'), off('a')],
  ],
  ['nothing there', list('a'), list('a'), list('first a'), list('first a')],
  ['a choice of their own each', ['a'], ['a', 'b', 'c'], ['b'], ['b']],
  ['an order of their own each', ['c', 'b', 'a'], [], ['b', 'a', 'c'], ['b', 'a', 'c']],
])('keeps what two phones changed: %s', (_, held, before, after, expected) => {
  // A field taken away stays as a key with the value undefined, which toEqual ignores and
  // toStrictEqual would not.
  expect(withChanges<unknown>(held, before, after)).toEqual(expected);
});
