/*
 * Drives the text field in a DOM the way a user or a page would and checks messages, control
 * values and focus. Tests that read the message start from `submittedField`, which hands back the
 * form group and a reader for the shown error; the others call `render` directly. A changed input
 * or control reaches the DOM with change detection, so `whenStable` is awaited before the error or
 * the element is read.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { InputType, NumberMaskKind } from '../../../core/model/input-kinds';
import { BsbInputComponent } from '../payment-inputs/bsb-input.component';
import { submittedField } from '../testing';
import { InputComponent } from './input.component';

// `minLength` is handed over before the inputs its text is made of, so a text built too early
// would lack the label or count in another unit. The value is one digit short, 5 of 6.
it('says what is missing on one line, whatever the order of the inputs', async () => {
  const { error } = await submittedField(InputComponent, '12345', {
    minLength: 6,
    inputType: InputType.numberOnly,
    label: 'Account number',
  });

  expect(error()).toBe('Account number requires at least 6 digits.');
});

it('keeps the texts of a ready-made field when the page adds its own', async () => {
  const { error, fixture, group } = await submittedField(BsbInputComponent, '123456', {
    additionalErrorMessages: { internalAccountMatch: 'That is your own account' },
  });

  for (const [key, text] of [
    ['internalAccountMatch', 'That is your own account.'],
    ['invalidBsb', "This isn't a valid BSB."],
  ]) {
    // Set by hand, so no value has to break the rule. `setErrors` replaces the errors before it,
    // which leaves one key at a time to look up.
    group.controls['bsb'].setErrors({ [key]: true });
    await fixture.whenStable();
    expect(error()).toBe(text);
  }
});

it('follows required, and keeps errors of the page while no rule changes', async () => {
  const { error, fixture } = await submittedField(InputComponent, '', { label: 'Name' });
  expect(error()).toBe('Enter your name.');

  fixture.componentRef.setInput('required', false);
  await fixture.whenStable();
  expect(error()).toBe('');

  // Running the validators again would wipe an error set by hand, so the new messages that follow
  // must not cause that.
  fixture.componentInstance.control()!.setErrors({ taken: true });
  fixture.componentRef.setInput('additionalErrorMessages', { taken: 'This name is taken' });
  await fixture.whenStable();
  expect(error()).toBe('This name is taken.');
});

it('takes the control that the group has, and gives it up when it goes', async () => {
  const control = new FormControl('Ruby');
  const group = new FormGroup<Record<string, FormControl>>({ name: control });
  const inputs = { id: 'name', label: 'Name', controlGroup: group };

  // The group already holds a control under the field's `id`; its value must show, not that of a
  // new control put in its place.
  const { fixture } = await render(InputComponent, { inputs });
  expect(screen.getByLabelText('Name')).toHaveValue('Ruby');
  fixture.destroy();
  expect(group.controls['name']).toBeUndefined();
});

it('enables its control when a field that began disabled may be used', async () => {
  const group = new FormGroup<Record<string, FormControl>>({});
  const { fixture } = await render(InputComponent, {
    inputs: { id: 'name', label: 'Name', controlGroup: group, disabled: true },
  });
  expect(group.controls['name'].disabled).toBe(true);
  expect(screen.getByLabelText('Name')).toBeDisabled();

  fixture.componentRef.setInput('disabled', false);
  await fixture.whenStable();
  expect(group.controls['name'].disabled).toBe(false);
  expect(screen.getByLabelText('Name')).toBeEnabled();
});

// Leaving the field runs `onBlur`, which trims the value but does not touch the control. The clear
// button then resets the control to null and brings the focus back from the button.
it('tidies the value when the field is left, and clears it on request', async () => {
  const cleared = vi.fn();
  const { fixture } = await render(InputComponent, {
    inputs: { id: 'name', label: 'Name', hasClear: true },
    on: { clearInput: cleared },
  });
  const control = fixture.componentInstance.control()!;
  const field = screen.getByLabelText('Name');
  const user = userEvent.setup();

  await user.type(field, '  Ruby ');
  await user.tab();
  expect(control.value).toBe('Ruby');
  expect(control.touched).toBe(false);

  await user.click(screen.getByRole('button', { name: 'clear Name value' }));
  expect(control.value).toBeNull();
  expect(field).toHaveFocus();
  expect(cleared).toHaveBeenCalledOnce();
});

it('stops typing at the maximum, and never shortens what is pasted to another value', async () => {
  const { error, fixture, group } = await submittedField(InputComponent, '', {
    label: 'Security code',
    inputType: InputType.numberOnly,
    maxLength: 6,
  });
  const user = userEvent.setup();

  // Before a typed key `onBeforeInput` sets the `maxlength` attribute, so the 7 and the 8 find no
  // room.
  await user.type(screen.getByLabelText('Security code'), '12345678');
  expect(Object.values(group.value)).toEqual(['123456']);

  await user.clear(screen.getByLabelText('Security code'));
  // For a paste the attribute is taken off again: all 8 digits arrive and the validator reports
  // them, where a cut to 123456 would pass as a valid code.
  await user.paste('12345678');
  await fixture.whenStable();
  expect(Object.values(group.value)).toEqual(['12345678']);
  expect(error()).toBe('Security code cannot be more than 6 digits.');
});

// 35 - 34 leaves 1, the singular; 40 is over the limit and stops at 0 instead of showing -5. The
// control is set from code, which no `maxlength` holds back.
it.each([
  [34, '1 character remaining'],
  [33, '2 characters remaining'],
  [40, '0 characters remaining'],
])('counts down %s of 35 characters', async (length, text) => {
  const { fixture } = await render(InputComponent, { inputs: { label: 'Text', maxLength: 35 } });
  fixture.componentInstance.showCounter.set(true);
  fixture.componentInstance.control()!.setValue('x'.repeat(length));
  await fixture.whenStable();

  expect(screen.getByText(/remaining/).parentElement).toHaveTextContent(text);
});

it('takes nothing in while the page looks the value up', async () => {
  const { fixture } = await render(InputComponent, {
    inputs: { label: 'BSB', mask: NumberMaskKind.BSB, defaultValue: '670', ignoreKeypress: true },
  });
  const user = userEvent.setup();

  await user.type(screen.getByLabelText('BSB'), '864');
  // A paste need not come with a key, so this one has to be stopped in `onBeforeInput`, not in
  // `onKeydown`.
  await user.paste('864');
  expect(fixture.componentInstance.control()!.value).toBe('670');

  fixture.componentRef.setInput('ignoreKeypress', false);
  await user.paste('864');
  expect(fixture.componentInstance.control()!.value).toBe('670864');
});

it('drops a letter among digits and keeps the caret there', async () => {
  await render(InputComponent, { inputs: { label: 'Code', inputType: InputType.numberOnly } });
  const field = screen.getByLabelText<HTMLInputElement>('Code');
  const user = userEvent.setup();

  await user.type(field, '1256');
  // The x goes in at 2 and is taken out on keyup, with the caret put back behind the two digits
  // before it. If it jumped to the end, 3 and 4 would give 125634.
  await user.type(field, 'x34', { initialSelectionStart: 2, initialSelectionEnd: 2 });

  expect(field).toHaveValue('123456');
});
