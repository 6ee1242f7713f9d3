import { withChanges } from './with-changes';

const on = (type: string) => ({ type, enabled: true });
const off = (type: string) => ({ type, enabled: false });

it.each([
  ['other fields', { a: 1, b: 9 }, { a: 1, b: 1 }, { a: 5, b: 1 }, { a: 5, b: 9 }],
  ['the same field', { a: 9 }, { a: 1 }, { a: 5 }, { a: 5 }],
  ['a field taken away here, one added there', { a: 1, c: 9 }, { a: 1 }, {}, { c: 9 }],
  ['both added', ['x', 'there'], ['x'], ['here', 'x'], ['x', 'there', 'here']],
  ['each took one away', ['a', 'b'], ['a', 'b', 'c'], ['b', 'c'], ['b']],
  ['reordered here, added there', ['a', 'b', 'c'], ['a', 'b'], ['b', 'a'], ['b', 'a', 'c']],
  [
    'reordered there, switched here',
    [on('b'), on('a')],
    [on('a'), on('b')],
    [off('a'), on('b')],
    [on('b'), off('a')],
  ],
  ['nothing there', ['a'], ['a'], ['first', 'a'], ['first', 'a']],
])('keeps what two phones changed: %s', (_, held, before, after, expected) => {
  expect(withChanges<unknown>(held, before, after)).toEqual(expected);
});
