import type { AbstractControl, ValidatorFn } from '@angular/forms';
import { addYears, isAfter, isBefore, isValid, parseISO, subYears } from 'date-fns';

/** What is empty or no date is refused by the field's own rules. */
const rule =
  (key: string, isRight: (date: Date) => boolean): ValidatorFn =>
  ({ value }: AbstractControl<string | null>) => {
    const date = parseISO(value ?? '');
    return isValid(date) && !isRight(date) ? { [key]: true } : null;
  };

export const departureDateMoreThanYearValidator = rule(
  'departureDateMoreThanYear',
  (date) => !isAfter(date, addYears(new Date(), 1)) && !isBefore(date, subYears(new Date(), 1)),
);

export const moreThanFiveYearsValidator = rule(
  'moreThanFiveYears',
  (date) => !isAfter(date, addYears(new Date(), 5)),
);

/** While the departure is wrong itself, only that is said. */
export const afterDepartureDateValidator = (
  departure: AbstractControl<string | null>,
): ValidatorFn =>
  rule(
    'afterDepartureDate',
    (date) => !departure.valid || !isBefore(date, parseISO(departure.value ?? '')),
  );
