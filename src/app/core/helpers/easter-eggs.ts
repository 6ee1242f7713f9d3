/** Seasons in which the app dresses up. */
export const EasterEgg = { newYear: 'newYear' } as const;
export type EasterEgg = (typeof EasterEgg)[keyof typeof EasterEgg];

/** New year lasts from 1 to 7 January. */
export function getCurrentEasterEgg(now = new Date()): EasterEgg | null {
  return now.getMonth() === 0 && now.getDate() <= 7 ? EasterEgg.newYear : null;
}
