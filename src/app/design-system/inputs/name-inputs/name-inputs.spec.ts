/*
 * Submits the name fields with sample values and compares the one message shown, which covers
 * their presets together with the inherited name check.
 */
import { submittedField } from '../testing';
import { FirstNameInputComponent } from './first-name-input.component';
import { LastNameInputComponent } from './last-name-input.component';
import { MiddleNameInputComponent } from './middle-name-input.component';

// "Zoë" is long enough, so its message comes from the check of the letters; 41 letters are one
// more than the maximum.
it.each([
  [FirstNameInputComponent, '', 'Enter your first name.'],
  [FirstNameInputComponent, '1', 'First name requires at least 2 letters.'],
  [FirstNameInputComponent, 'Zoë', 'Please enter a valid First name.'],
  [LastNameInputComponent, "O'Neil-van Dam", ''],
  [LastNameInputComponent, 'X', ''],
  [MiddleNameInputComponent, 'x'.repeat(41), 'Middle name cannot be more than 40 letters.'],
])('%o with "%s" says "%s"', async (type, value, text) => {
  const { error } = await submittedField(type, value);

  expect(error()).toBe(text);
});

// The field is submitted while still required, so the change of `required` has to lift an error
// that already exists.
it('asks for no middle name from people without one', async () => {
  const { fixture, group } = await submittedField(MiddleNameInputComponent, '');
  fixture.componentRef.setInput('required', false);
  fixture.componentRef.setInput('disabled', true);
  await fixture.whenStable();

  expect(group.valid).toBe(true);
  expect(fixture.nativeElement.querySelector('input')).toBeDisabled();
});
