/*
 * Renders the toggle button with a real form group and checks, through clicks on its labels, what
 * ends up in the form and what is emitted. The control is found by the id, which has to equal its
 * key in the group, here "joint".
 */
import { FormControl, FormGroup } from '@angular/forms';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { ToggleButtonComponent } from './toggle-button.component';

it('starts with a choice without telling, then tells what the customer chooses', async () => {
  const toggleChange = vi.fn();
  // Null counts as no choice, so the component fills in its default while it initialises.
  const controlGroup = new FormGroup({ joint: new FormControl(null) });
  await render(ToggleButtonComponent, {
    inputs: { id: 'joint', controlGroup },
    on: { toggleChange },
  });
  expect(controlGroup.value).toEqual({ joint: 'yes' });
  expect(toggleChange).not.toHaveBeenCalled();

  await userEvent.click(screen.getByText('No'));
  expect(controlGroup.value).toEqual({ joint: 'no' });
  expect(toggleChange.mock.calls).toEqual([['no']]);
});

it('takes a choice back where that is allowed', async () => {
  // Starting with a value keeps the default from being applied, and the click on "No" then hits
  // the option already chosen.
  const controlGroup = new FormGroup({ joint: new FormControl('no') });
  await render(ToggleButtonComponent, {
    inputs: { id: 'joint', controlGroup, enableDeselect: true },
  });
  expect(controlGroup.value).toEqual({ joint: 'no' });
  await userEvent.click(screen.getByText('No'));
  expect(controlGroup.value).toEqual({ joint: null });
  expect(screen.getByLabelText('No')).not.toBeChecked();
});
