import type { AbstractControl, ValidationErrors } from '@angular/forms';
import type { Address } from './address';
import { PostalDeliveryTypes } from './addresses';

/** An address needs its town, and unless it is a postal box its street. */
export function addressValidator({
  value,
}: AbstractControl<Address | null>): ValidationErrors | null {
  if (!value) {
    return null;
  }
  const { streetNumber, streetName, suburb, state, postcode, poBoxNumber, flatOrBoxType } = value;
  const isPostal = !!poBoxNumber || PostalDeliveryTypes.includes(flatOrBoxType ?? '');
  const parts = [suburb, state, postcode, ...(isPostal ? [] : [streetNumber, streetName])];
  return parts.every(Boolean) ? null : { required: true };
}
