import { NumberMaskKind } from '../model/input-kinds';

/** How numbers are grouped while they are typed and where they are shown. */
export const formatters = {
  /** A value of a kind that is not known comes back as it is. */
  numberMaskFormatter(value: string, kind: NumberMaskKind | null | undefined): string {
    const format = kind && maskFormatters[kind];
    return value && format ? format(value) : value;
  },
  amountFormatter,
  bsbNumberFormatter,
  digitsFormatter,
  genericFormatter,
  mobileNumberFormatter,
  shortNumberFormatter,
  maskedAccountNumber,
  formatBsbNumber: bsbNumberFormatter,

  /** A phone number as people write it; any other PayID as it is. */
  formatPayId: (payId: string): string =>
    payId.startsWith('+61') ? shortNumberFormatter(payId) : payId,

  formatAccountNumber(number: string): string {
    switch (number.length) {
      case 6:
      case 9:
        return digitsFormatter(number, 3);
      case 7:
      case 8:
        return groupsOf(number, [4, 4]).join(' ');
      default:
        return number;
    }
  },

  /** The form in which the back end takes mobile numbers: +61-4XXXXXXXX. Other texts stay. */
  formatMobileNumber(number: string): string {
    return number.replace(/[\s()-]/g, '').replace(/^(?:0|\+61)(4\d{8})$/, '+61-$1');
  },

  /** Back to the ten digits that the customer knows: 04XXXXXXXX. */
  unformatMobileNumber(number: string): string {
    return number.replace(/[\s()-]/g, '').replace(/^\+61/, '0');
  },
};

const maskFormatters: Record<NumberMaskKind, (value: string) => string> = {
  [NumberMaskKind.Amount]: amountFormatter,
  [NumberMaskKind.BSB]: bsbNumberFormatter,
  [NumberMaskKind.FourDigits]: (value) => digitsFormatter(value, 4),
  [NumberMaskKind.ThreeDigits]: (value) => digitsFormatter(value, 3),
  [NumberMaskKind.Generic]: genericFormatter,
  [NumberMaskKind.MobileNumber]: mobileNumberFormatter,
  [NumberMaskKind.ShortPhoneNumber]: shortNumberFormatter,
  [NumberMaskKind.UserName]: userNameFormatter,
  [NumberMaskKind.AccountNumber]: (value) => maskedAccountNumber(value, 4),
};

/** An amount that is still being typed: "1234." becomes "1,234.". */
function amountFormatter(text: string): string {
  const [dollars, cents] = text.split('.');
  const grouped = dollars.replace(/\D/g, '').replace(/\B(?=(?:\d{3})+$)/g, ',');
  return cents === undefined ? grouped : `${grouped}.${cents.slice(0, 2)}`;
}

function bsbNumberFormatter(text: string): string {
  return groupsOf(text.replace(/[ -]/g, ''), [3, 3]).join('-');
}

function digitsFormatter(text: string, size: number): string {
  return text.replace(new RegExp(`\\d{${size}}(?=.)`, 'g'), '$& ');
}

/** For numbers whose kind is not known, such as those of other banks. */
function genericFormatter(text: string): string {
  if (text.length <= 5) {
    return text;
  }
  return digitsFormatter(text, text.length === 6 || text.length === 9 ? 3 : 4);
}

function mobileNumberFormatter(text: string): string {
  const digits = text.replace(/[^\d+]/g, '');
  if (!digits.startsWith('+')) {
    return groupsOf(digits, [4, 3, 3]).join(' ');
  }
  const [prefix, ...groups] = groupsOf(digits, [3, 3, 3, 3]);
  return groups.length ? `${prefix}-${groups.join(' ')}` : prefix;
}

function shortNumberFormatter(text: string): string {
  const national = text.replace(/\s/g, '').replace(/^(?:\+61-?)?0?/, '0');
  return groupsOf(national, [4, 3, 3]).join(' ');
}

/** A mobile number of which only the last three digits can be read. */
function userNameFormatter(text: string): string {
  const number = mobileNumberFormatter(text);
  const start = Math.max(0, number.indexOf('-'));
  const masked = number
    .slice(start)
    .replace(/\s+/g, '-')
    .replace(/\d(?=.{3})/g, 'X');
  return number.slice(0, start) + masked;
}

function maskedAccountNumber(text: string, shown: number): string {
  return text.replace(new RegExp(`.(?=.{${shown}})`, 'g'), '*');
}

/** What is left over is dropped. */
function groupsOf(text: string, sizes: number[]): string[] {
  let start = 0;
  return sizes.map((size) => text.slice(start, (start += size))).filter(Boolean);
}
