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

  /** A code in two halves that are easier to read: "123 456". */
  splitStringInMiddle(text: string): string {
    const middle = Math.ceil(text.length / 2);
    return [text.slice(0, middle), text.slice(middle)].filter(Boolean).join(' ');
  },

  /** The file of a merchant's logo: "Joe's Corner Store" gives joes-corner-store.png. */
  toImageName(name: string): string {
    const words = name
      .toLowerCase()
      .replace(/[^a-z0-9\s]/g, '')
      .trim()
      .split(/\s+/);
    return `${words.join('-')}.png`;
  },

  padNumberWithLeadingZeros: (number: number): string => String(number).padStart(2, '0'),

  /** "st" for 1, 21 and 31. */
  getDayOrdinalSuffix(day: number): string {
    const isTeen = day > 10 && day < 14;
    return (!isTeen && ['st', 'nd', 'rd'][(day % 10) - 1]) || 'th';
  },

  /*
   * Three steps from the name of an account to a word that every file system takes:
   * "Zoë’s car/boat 2" becomes "Zoes car boat 2", "Zoes car boat" and "ZoesCarBoat".
   */
  sanitizeFileName: (text: string): string =>
    text
      .normalize('NFD')
      .replace(/[\p{M}'’]/gu, '')
      .replace(/[^a-z\d]+/gi, ' ')
      .trim(),
  removeEverythingExceptAz: (text: string): string => text.replace(/[^a-z ]/gi, '').trim(),
  mergeStringAndCapitalize: (text: string): string =>
    text
      .split(' ')
      .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
      .join(''),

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
