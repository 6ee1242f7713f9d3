/** Nine digits. Old tax file numbers with eight are refused. */
export function validateTFN(number: string): boolean {
  const digits = number.replace(/\s/g, '');
  const sum = weightedSum(digits, [1, 4, 3, 7, 5, 8, 6, 9, 10]);
  return /^\d{9}$/.test(digits) && sum > 0 && sum % 11 === 0;
}

/** The ten digits of a Medicare card, without the person's position on it. */
export function validateMedicareNumber(number: string): boolean {
  const digits = number.replace(/\s/g, '');
  return (
    /^[2-6]\d{8}[1-9]$/.test(digits) &&
    weightedSum(digits, [1, 3, 7, 9, 1, 3, 7, 9]) % 10 === Number(digits[8])
  );
}

function weightedSum(digits: string, weights: number[]): number {
  return weights.reduce((sum, weight, place) => sum + weight * Number(digits[place]), 0);
}

/** The countries whose tax identification numbers are checked, by their form alone. */
const tinForms: Partial<Record<string, RegExp>> = {
  GBR: /^(?:\d{10}|[a-z]{2}\d{6}[a-z])$/i,
  IND: /^[a-z]{5}\d{4}[a-z]$/i,
  NZL: /^\d{8,9}$/,
  USA: /^\d{9}$/,
  SGP: /^[a-z]\d{7}[a-z]$/i,
};

export function isValidTin(number: string, country: string): boolean {
  return tinForms[country]?.test(number.replace(/[\s-]/g, '')) ?? true;
}
