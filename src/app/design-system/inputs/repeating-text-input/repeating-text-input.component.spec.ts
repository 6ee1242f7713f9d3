/*
 * Checks how the list of names grows and how it picks up a form array from an earlier visit,
 * looking at both the fields and the group's value.
 */
import { FormArray, FormControl, FormGroup } from '@angular/forms';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { RepeatingTextInputComponent } from './repeating-text-input.component';

const inputs = (controlGroup: FormGroup, defaultValues?: string[]) => ({
  controlGroup,
  controlName: 'additionalNames',
  label: 'Other name',
  defaultValues,
});

it('adds a name only when the last one is filled in', async () => {
  const group = new FormGroup<Record<string, FormControl>>({});
  await render(RepeatingTextInputComponent, { inputs: inputs(group) });
  const user = userEvent.setup();
  const add = screen.getByRole('button', { name: 'Add another name' });

  // The only field is still empty, so the click must not add another.
  await user.click(add);
  expect(screen.getAllByRole('textbox')).toHaveLength(1);

  await user.type(screen.getByLabelText('Other name 1'), 'Ruby Vale');
  await user.click(add);
  expect(await screen.findByLabelText('Other name 2')).toHaveFocus();
  // The new field is in the value as null at once, and the group stays valid because `required` is
  // not set.
  expect(group.value).toEqual({ additionalNames: ['Ruby Vale', null] });
  expect(group.valid).toBe(true);
});

it('shows the names that it left in the form once, not twice', async () => {
  const names = ['Ruby Vale', 'Ruby Ellis'];
  // The same names come in twice, as array and as default values. Only the array may count, or
  // there would be four.
  const kept = new FormArray(names.map((name) => new FormControl(name)));
  const group = new FormGroup({ additionalNames: kept });

  await render(RepeatingTextInputComponent, { inputs: inputs(group, names) });

  expect(group.value).toEqual({ additionalNames: names });
  expect(screen.getByLabelText('Other name 2')).toHaveValue('Ruby Ellis');
});
