/** The colour tells how long the card is valid. */
export const MedicareCardColour = { green: 'G', yellow: 'Y', blue: 'B' } as const;
export type MedicareCardColour = (typeof MedicareCardColour)[keyof typeof MedicareCardColour];
