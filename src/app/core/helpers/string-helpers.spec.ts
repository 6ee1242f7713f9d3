/*
 * Checks the string helpers with accents, emoji, signs and other input that simple patterns for A
 * to Z would get wrong.
 */
import { stringHelpers } from './string-helpers';

// A word without a letter or digit, such as "&" or an emoji, gives no initial; a single word gives
// one, not the same twice.
it.each([
  ['alex citizen', 'AC'],
  ['Mary Anne van Dam', 'MD'],
  ['Émile', 'É'],
  ['(Mum) & 7-Eleven', 'M7'],
  ['🙂', ''],
  ['', ''],
])('gives the initials of "%s" as "%s"', (name, initials) => {
  expect(stringHelpers.getNameInitials(name)).toBe(initials);
});

it('takes only control characters out of what was typed', () => {
  expect(stringHelpers.sanitizeStringInput('Zoë\u0000’s \u0007café\n🙂')).toBe('Zoë’s café\n🙂');
});

it.each([
  ['Zoë’s car/boat 2', 'ZoesCarBoat'],
  ['../../etc 1 & 2', 'Etc'],
  ['存款', ''],
])('makes a word for a file name of "%s": "%s"', (label, word) => {
  // The order matters: spaces mark the words until the last step joins them. "../../etc 1 & 2"
  // goes through "etc 1 2" and "etc" to "Etc".
  const { sanitizeFileName, removeEverythingExceptAz, mergeStringAndCapitalize } = stringHelpers;
  expect(mergeStringAndCapitalize(removeEverythingExceptAz(sanitizeFileName(label)))).toBe(word);
});

it('counts days as people say them', () => {
  // 11 to 13 are exceptions to the last digit; 30 has no entry for its 0.
  const days = [1, 2, 3, 4, 11, 12, 13, 21, 22, 23, 30, 31];
  expect(days.map((day) => day + stringHelpers.getDayOrdinalSuffix(day)).join(' ')).toBe(
    '1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 23rd 30th 31st',
  );
});
