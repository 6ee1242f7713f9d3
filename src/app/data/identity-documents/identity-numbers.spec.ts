/*
 * Runs the checks of tax file, Medicare and foreign tax numbers against tables of good and bad
 * input.
 */
import { isValidTin, validateMedicareNumber, validateTFN } from './identity-numbers';

// Test numbers that the tax office and the card's issuer publish, and near misses.
it.each([
  ['123456782', true],
  ['876543210', true],
  ['123 456 782', true],
  ['123456789', false],
  ['213456782', false],
  ['000000000', false],
  ['12345678', false],
])('judges the tax file number %s: %s', (number, valid) => {
  // For 123456782 the weighted sum is 253, which is 23 × 11. All zeros would also divide by 11, so
  // a sum of 0 is refused separately.
  expect(validateTFN(number)).toBe(valid);
});

it.each([
  ['2123456701', true],
  ['2428 77813 2', true],
  ['2123456711', false],
  ['1123456701', false],
  ['212345670', false],
  ['2123456701/1', false],
])('judges the Medicare number %s: %s', (number, valid) => {
  expect(validateMedicareNumber(number)).toBe(valid);
});

// Spaces and hyphens are removed before the form is compared. France has no form listed, so
// whatever is typed passes.
it.each([
  ['GBR', '12345 67890', true],
  ['GBR', 'QQ 12 34 56 C', true],
  ['GBR', '123456789', false],
  ['IND', 'ABCPE1234F', true],
  ['IND', 'ABCP1234F', false],
  ['NZL', '49-091-850', true],
  ['NZL', '1234567', false],
  ['USA', '123-45-6789', true],
  ['USA', '12345678', false],
  ['SGP', 's1234567d', true],
  ['SGP', '1234567D', false],
  ['FRA', 'anything', true],
])('judges the %s tax number %s: %s', (country, number, valid) => {
  expect(isValidTin(number, country)).toBe(valid);
});
