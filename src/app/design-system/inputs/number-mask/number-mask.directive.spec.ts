/*
 * Types, deletes and pastes in a masked field and checks two things after each: the text shown
 * with its caret, and the value the control holds. `fieldWith` sets up a small host with a mask, a
 * value and a caret or selection, all read from one string with "|" marks. The result is written
 * in the same notation, so a table row reads as before, input, after.
 */
import { Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { NumberMaskDirective } from './number-mask.directive';

/**
 * Without a mask `withoutBlanks` is on, so the rows with `undefined` test the tidying of pasted
 * numbers.
 */
@Component({
  imports: [NumberMaskDirective, ReactiveFormsModule],
  template: `
    <input zt-number-mask [formControl]="control" [mask]="mask()" [withoutBlanks]="!mask()" />
  `,
})
class FieldHost {
  readonly control = new FormControl<unknown>(null);
  readonly mask = signal<NumberMaskKind | undefined>(undefined);
}

const { Amount, BSB, FourDigits, Generic, MobileNumber, ShortPhoneNumber, ThreeDigits } =
  NumberMaskKind;

/** A field with the value typed and the caret at the mark "|" (a selection between two of them). */
async function fieldWith(text: string, mask: NumberMaskKind | undefined) {
  const { fixture } = await render(FieldHost);
  const host = fixture.componentInstance;
  host.mask.set(mask);
  // The mask must have reached the directive before the value is set: `writeValue` groups with the
  // mask of that moment and does not run again when it changes.
  await fixture.whenStable();
  const field = screen.getByRole<HTMLInputElement>('textbox');
  const user = userEvent.setup();
  // Each earlier mark shifts the next by one, hence `index - i`: "1,|234,567|" has marks at 2 and
  // 10 and selects 2 to 9. A single mark gives a caret, as `end` falls back to `start`.
  const [start, end = start] = [...text.matchAll(/\|/g)].map(({ index }, i) => index - i);
  host.control.setValue(text.replaceAll('|', ''));
  field.focus();
  field.setSelectionRange(start, end);
  return {
    user,
    host,
    shown: () => {
      const caret = field.selectionStart!;
      return `${field.value.slice(0, caret)}|${field.value.slice(caret)}`;
    },
  };
}

// Backspace in "1,|234" removes just the comma, which leaves the same digits, so the directive
// drops the 1 before it: "|234". The lone 4 of a short phone number shows as "04" while the
// control gets "4"; with the next key the zero is read back from the field and stays in the value.
it.each([
  // at the end
  [Amount, '|', '1234.567', '1,234.56|', '1234.56'],
  [Amount, '|', '1234,', '1,234.|', '1234.'],
  [Amount, '|', '12.3.', '12.3|', '12.3'],
  [Amount, '|', '.5', '.5|', '.5'],
  [Amount, '|', '1a2', '12|', '12'],
  [BSB, '|', '123456', '123-456|', '123456'],
  [Generic, '|', '1234567890', '1234 5678 90|', '1234567890'],
  [MobileNumber, '|', '04123456789', '0412 345 678|', '0412345678'],
  [MobileNumber, '|', '+61412345678', '+61-412 345 678|', '+61412345678'],
  [ShortPhoneNumber, '|', '4', '04|', '4'],
  [ShortPhoneNumber, '|', '412345678', '0412 345 678|', '0412345678'],
  // in the middle
  [Amount, '1|23', '98', '19,8|23', '19823'],
  [Amount, '1,2|34', '.', '12.|34', '12.34'],
  [Amount, '1|2.34', '.', '1|2.34', '12.34'],
  [BSB, '12|-345', '9', '129|-345', '129345'],
  [Amount, '1,|234,567|', '8', '18|', '18'],
  [Amount, '12.|34', '9', '12.9|3', '12.93'],
  [MobileNumber, '04|12 345 678', '9', '04|12 345 678', '0412345678'],
  // deleting
  [Amount, '1,234|', '{Backspace}', '123|', '123'],
  [Amount, '1,|234', '{Backspace}', '|234', '234'],
  [BSB, '123|-456', '{Delete}', '123|-56', '12356'],
  [Amount, '12,345|', '{Backspace}{Backspace}{Backspace}', '12|', '12'],
  [MobileNumber, '0412 |345 678', '{Backspace}', '041|3 456 78', '041345678'],
])('%s: %s and the keys %s show %s', async (mask, text, keys, shown, value) => {
  const field = await fieldWith(text, mask);

  await field.user.keyboard(keys);

  expect(field.shown()).toBe(shown);
  expect(field.host.control.value).toBe(value);
});

// Surplus digits that are pasted stay visible, as in "123-4567", whereas a key typed into a full
// mobile number is refused. In "1|2" the paste of "$34" puts three digits before the caret, so it
// stands behind the 4 in "1,34|2".
it.each([
  [MobileNumber, '|', '+61 412 345 678', '+61-412 345 678|', '+61412345678'],
  [MobileNumber, '|', '+61 (0) 412 345 678', '+61-412 345 678|', '+61412345678'],
  [MobileNumber, '|', ' (04) 12-345-678 ', '0412 345 678|', '0412345678'],
  [MobileNumber, '|', '0412 345 6789', '0412 345 6789|', '04123456789'],
  [BSB, '|', '123 - 456', '123-456|', '123456'],
  [BSB, '|', '1234567', '123-4567|', '1234567'],
  [Generic, '|', '123456789012', '1234 5678 9012|', '123456789012'],
  [Amount, '|', '$1,234.50', '1,234.50|', '1234.50'],
  [Amount, '|', '12.3.4', '12.3|', '12.3'],
  [Amount, '1|2', '$34', '1,34|2', '1342'],
  [ThreeDigits, '|', '123-456-782', '123 456 782|', '123456782'],
  [FourDigits, '1234 |9999|', '5678', '1234 5678|', '12345678'],
  [undefined, '|', '123 456', '123456|', '123456'],
  [undefined, '|', '12-34a6', '1234a6|', '1234a6'],
])('%s: %s and pasted "%s" show %s', async (mask, text, pasted, shown, value) => {
  const field = await fieldWith(text, mask);

  await field.user.paste(pasted);

  expect(field.shown()).toBe(shown);
  expect(field.host.control.value).toBe(value);
});

it('shows what the page writes, and leaves the control untouched', async () => {
  const { host, shown, user } = await fieldWith('|', BSB);

  host.control.setValue(123456);
  // `toContain` leaves open at which end the caret stands after a write from the page.
  expect(shown()).toContain('123-456');
  host.control.setValue(null);
  expect(shown()).toBe('|');

  await user.tab();
  expect(host.control.touched).toBe(false);
});
