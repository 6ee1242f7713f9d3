/*
 * Checks which parts of an address the validator demands, built up from a town and a street.
 */
import { FormControl } from '@angular/forms';
import type { Address } from './address';
import { addressValidator } from './address-validator';

it('asks for the parts of an address that its kind has', () => {
  const passes = (address: Partial<Address>) =>
    addressValidator(new FormControl(address as Address)) === null;
  const town = { suburb: 'Carlton', state: 'VIC', postcode: '3053' } as const;
  const street = { streetNumber: '12', streetName: 'Smith' };
  expect(passes({ ...town, ...street })).toBe(true);
  expect(passes(town)).toBe(false);
  expect(passes({ ...town, poBoxNumber: '7' })).toBe(true);
  // A box number replaces the street only, so the missing town still fails.
  expect(passes({ ...street, poBoxNumber: '7' })).toBe(false);
});
