/** Compares dotted versions by their first three parts. */
export const VersionHelper = {
  /** 1 when `a` is newer, -1 when `b` is, 0 when they count as the same. */
  compare(a: string, b: string): -1 | 0 | 1 {
    const [left, right] = [a, b].map((version) => version.split('.').map(parseNumber));
    for (let i = 0; i < 3; i++) {
      const difference = (left[i] ?? -1) - (right[i] ?? -1);
      if (difference !== 0) {
        return difference > 0 ? 1 : -1;
      }
    }
    return 0;
  },

  /** False while the current version is not known. */
  isOlderVersion: (current: string, minimum: string): boolean =>
    current !== '' && VersionHelper.compare(current, minimum) === -1,
};

/** A part that is missing or no number counts as lower than any number. */
const parseNumber = (part: string): number => (/^\d+$/.test(part) ? Number(part) : -1);
