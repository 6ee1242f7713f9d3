/*
 * Amounts and percentages are decimal numbers, which binary fractions only come near: 0.29 * 100 is
 * 28.999999999999996. These functions calculate with whole numbers and move the point afterwards.
 */

export function calculateSum(a: number, b: number): number {
  const places = Math.max(decimalPlaces(a), decimalPlaces(b));
  return movePoint(whole(a, places) + whole(b, places), -places);
}

/** The second less the first. */
export function calculateDifference(a: number, b: number): number {
  return calculateSum(b, -a);
}

export function calculateMultiplication(a: number, b: number): number {
  const [placesOfA, placesOfB] = [decimalPlaces(a), decimalPlaces(b)];
  return movePoint(whole(a, placesOfA) * whole(b, placesOfB), -placesOfA - placesOfB);
}

export function calculateDivision(a: number, b: number): number {
  const places = Math.max(decimalPlaces(a), decimalPlaces(b));
  return whole(a, places) / whole(b, places);
}

export function calculateTotal(amounts: readonly number[]): number {
  return amounts.reduce(calculateSum, 0);
}

/** By how many percent the amount has changed, to one decimal; 0 if there was nothing before. */
export function calculatePercentageDifference(from: number, to: number): number {
  const change = calculateDifference(from, to);
  return from === 0 ? 0 : formatDecimalPlaces((change * 100) / Math.abs(from), 1);
}

/** For charts that begin at 0. */
export function getBalancesWithMinimumOfZero<T extends { amount: number }>(
  balances: readonly T[],
): T[] {
  return balances.map((balance) => ({ ...balance, amount: Math.max(0, balance.amount) }));
}

/** Half a unit is rounded up: 1.005 to two decimals is 1.01. */
export function formatDecimalPlaces(value: number, places: number): number {
  return movePoint(whole(value, places), -places);
}

function whole(value: number, places: number): number {
  return Math.round(movePoint(value, places));
}

function movePoint(value: number, places: number): number {
  const [digits, exponent = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

function decimalPlaces(value: number): number {
  const [digits, exponent = '0'] = String(value).split('e');
  return Math.max(0, (digits.split('.')[1]?.length ?? 0) - Number(exponent));
}
