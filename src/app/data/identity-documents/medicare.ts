/** The colour tells how long the card is valid. */
export const MedicareCardColour = { green: 'G', yellow: 'Y', blue: 'B' } as const;
export type MedicareCardColour = (typeof MedicareCardColour)[keyof typeof MedicareCardColour];

/** The answer that the card shows no middle name. */
export const medicareNoMiddleName = 'medicareNoMiddleName';

export interface CustomerName {
  firstName?: string | null;
  middleName?: string | null;
  lastName?: string | null;
  isMiddleNameOptional?: boolean | null;
}

/** How the name may be printed on the card. The value is the printed middle name. */
export function buildMedicareNameOptions(
  name: CustomerName | null,
): { text: string; value: string }[] {
  if (!name?.firstName || !name.lastName) {
    return [];
  }
  const printed = (middle?: string) =>
    [name.firstName, middle, name.lastName].filter(Boolean).join(' ').toUpperCase();
  const middleNames = name.isMiddleNameOptional ? [] : printedMiddleNames(name.middleName ?? '');
  return [
    { text: printed(), value: medicareNoMiddleName },
    ...middleNames.map((middle) => ({ text: printed(middle), value: middle })),
  ];
}

/** Cards shorten each middle name to its initial, leave it out or print it whole. */
function printedMiddleNames(middleName: string): string[] {
  const [first = [], second = []] = middleName
    .toUpperCase()
    .split(' ')
    .filter(Boolean)
    .slice(0, 2)
    .map((word) => [...new Set([word[0], word])]);
  const both = first.flatMap((one) => second.map((other) => `${one} ${other}`));
  return [...new Set([...first, ...second, ...both])];
}
