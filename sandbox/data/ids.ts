import { createHash } from 'node:crypto';

/** The same id for the same text, so that a restarted bank knows what a browser has stored. */
export function idOf(text: string): string {
  const hex = createHash('sha256').update(text).digest('hex');
  return [8, 4, 4, 4, 12]
    .map((length, i, all) => {
      const start = all.slice(0, i).reduce((sum, part) => sum + part, 0);
      return hex.slice(start, start + length);
    })
    .join('-');
}

/** As `idOf`, in digits. */
export const numberOf = (text: string): string => String(parseInt(idOf(text).slice(0, 8), 16));
