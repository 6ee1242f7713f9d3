import type { ValidatorFn } from '@angular/forms';
import { differenceInYears, isValid, parseISO, startOfDay, startOfMonth } from 'date-fns';

/** A date of the form "yyyy-MM-dd", or "yyyy-MM" without a day, that the calendar has. */
export function yearMonthDateValidator(withDay: boolean): ValidatorFn {
  return ({ value }) => {
    if (!value) {
      return null;
    }
    const parts = String(value).split('-');
    if (value.length !== (withDay ? 10 : 7) || parts.length !== (withDay ? 3 : 2)) {
      return { invalidFormat: value };
    }
    const [year, month, day = '01'] = parts;
    if (!/^(?:0[1-9]|1[0-2])$/.test(month)) {
      return { invalidMonth: value };
    }
    if (localDay(`${year}-${month}-${day}`)) {
      return null;
    }
    const dayExists = localDay(`2024-${month}-${day}`);
    return dayExists && !/^\d{4}$/.test(year) ? { invalidFormat: value } : { invalidDay: value };
  };
}

export function minAgeValidator(years: number): ValidatorFn {
  return ({ value }) => {
    const birthday = localDay(value);
    return birthday && differenceInYears(startOfDay(new Date()), birthday) < years
      ? { minAge: value }
      : null;
  };
}

/** Passes days after the limit: a moment, or a day given as "yyyy-MM-dd". */
export function minDate(limit: Date | string | null | undefined): ValidatorFn {
  return ({ value }) => {
    const day = localDay(value);
    return day && limit && day <= momentOf(limit) ? { minDate: { value } } : null;
  };
}

/** Passes days before the limit, as `minDate`. */
export function maxDate(limit: Date | string | null | undefined): ValidatorFn {
  return ({ value }) => {
    const day = localDay(value);
    return day && limit && day >= momentOf(limit) ? { maxDate: { value } } : null;
  };
}

/** Something that expires today, or this month, is still good. */
export const expiryDate: ValidatorFn = ({ value }) => {
  const isDay = value?.length > 7;
  const expiry = dayOrMonth(value);
  const now = new Date();
  return expiry && expiry < (isDay ? startOfDay(now) : startOfMonth(now))
    ? { expired: { value } }
    : null;
};

/** An Australian passport proves who somebody is until two years after it expired. */
export const domesticPassportExpiry: ValidatorFn = ({ value }) => {
  const expiry = dayOrMonth(value);
  return expiry && differenceInYears(new Date(), expiry) >= 2 ? { expired: { value } } : null;
};

export const internationalPassportExpiry: ValidatorFn = ({ value }) => {
  const expiry = dayOrMonth(value);
  return expiry && expiry <= new Date() ? { expired: { value } } : null;
};

/** Midnight in the device's time zone, or null for what is not a date. */
function localDay(value: unknown): Date | null {
  const date = /^\d{4}-\d{2}-\d{2}$/.test(`${value}`) ? parseISO(`${value}`) : null;
  return date && isValid(date) ? date : null;
}

/** "yyyy-MM" means the first of the month. */
function dayOrMonth(value: unknown): Date | null {
  return localDay(typeof value === 'string' && value.length <= 7 ? `${value}-01` : value);
}

function momentOf(limit: Date | string): Date {
  return typeof limit === 'string' ? parseISO(limit) : limit;
}
