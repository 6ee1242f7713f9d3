/*
 * Checks that decimal arithmetic gives the result expected on paper, where plain floating point
 * would often miss it: `0.1 + 0.2` is 0.30000000000000004.
 */
import {
  calculateDifference,
  calculateDivision,
  calculateMultiplication,
  calculatePercentageDifference,
  calculateSum,
  calculateTotal,
  formatDecimalPlaces,
} from './exact-arithmetic';

// The percentage is taken of the old value's size: from -200 to -300 is -100 of 200, so -50. A
// start of 0 gives 0 instead of infinity.
it.each([
  ['two small amounts', calculateSum(0.1, 0.2), 0.3],
  ['a debt', calculateSum(1250.1, -1250.4), -0.3],
  ['what is left', calculateDifference(1000000, 1000000.1), 0.1],
  ['29 % of a dollar', calculateMultiplication(1, 0.29), 0.29],
  ['a share in cents', calculateMultiplication(0.29, 100), 29],
  ['a quotient', calculateDivision(0.3, 0.1), 3],
  ['a very small rate', calculateMultiplication(0.0000001, 3), 0.0000003],
  ['a hundred payments of 10 cents', calculateTotal(Array(100).fill(0.1)), 10],
  ['a rise in percent', calculatePercentageDifference(2400, 2520), 5],
  ['a debt that grew', calculatePercentageDifference(-200, -300), -50],
  ['a change from nothing', calculatePercentageDifference(0, 50), 0],
  ['half a cent', formatDecimalPlaces(1.005, 2), 1.01],
])('calculates %s exactly', (_, result, expected) => {
  // `toBe` allows no tolerance, so even an error in the last digit fails.
  expect(result).toBe(expected);
});
