export const stringHelpers = {
  /** The word without its count. */
  makePlural(word: string, count: number, suffix = 's'): string {
    return count === 1 ? word : word + suffix;
  },

  /** The first letters of the first and the last word: "Alex van Dam" gives "AD". */
  getNameInitials(name: string): string {
    const initials = name.split(/\s+/).flatMap((word) => word.match(/[\p{L}\p{N}]/u) ?? []);
    const [first = '', last = ''] = [initials[0], initials.length > 1 ? initials.at(-1) : ''];
    return (first + last).toUpperCase();
  },

  /** The text before its first line break. */
  removeNewLine(text: string | null | undefined): string {
    return text?.split(/[\r\n]/, 1)[0] ?? '';
  },

  /** Takes out control characters, which come with pasted text; line breaks stay. */
  sanitizeStringInput(text: string, lowerCase = false): string {
    const clean = text.replace(/[^\P{Cc}\r\n]/gu, '');
    return lowerCase ? clean.toLowerCase() : clean;
  },

  /** For an `aria-label`: a screen reader then says the digits one by one. */
  formatStringOrNumbersToDigitsForScreenReader(text: string | number): string {
    return String(text).replace(/\d(?=\d)/g, '$& ');
  },

  formatFirstLastName(first?: string | null, last?: string | null): string {
    return joinNames(first, last);
  },

  formatFullName(name: {
    firstName?: string | null;
    middleName?: string | null;
    lastName?: string | null;
  }): string {
    return joinNames(name.firstName, name.middleName, name.lastName);
  },
};

function joinNames(...names: (string | null | undefined)[]): string {
  return names.filter(Boolean).join(' ');
}
