/*
 * Renders the tile group against a real `FormGroup` and checks both directions: the value it puts
 * into the form at the start, and how the tiles follow the control afterwards.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { RadioTileGroupComponent } from './radio-tile-group.component';

/**
 * '2' and 2 differ in type alone, so a loose comparison would pick the wrong tile. The disabled
 * option stands first to show that it is skipped.
 */
const options = [
  { label: 'Never', value: null, disabled: true },
  { label: 'As text', value: '2' },
  { label: 'Monthly', value: 2 },
];

// After the name come the default, the value already held and the expected value.
it.each([
  ['the first that can be chosen', undefined, undefined, '2'],
  ['the default, by value and type', 2, undefined, 2],
  ['nothing for an unknown default', 3, undefined, null],
  ['what the form holds already', 2, '2', '2'],
])('starts with %s', async (_, defaultValue, held, chosen) => {
  const controlGroup = new FormGroup({ often: new FormControl(held ?? null) });
  await render(RadioTileGroupComponent, {
    inputs: { id: 'often', controlGroup, options, defaultValue },
  });
  expect(controlGroup.value.often).toBe(chosen);
});

it('shows the choice, whoever made it', async () => {
  const controlGroup = new FormGroup({ often: new FormControl<unknown>(null) });
  const { fixture } = await render(RadioTileGroupComponent, {
    inputs: { id: 'often', controlGroup, options },
  });
  await userEvent.click(screen.getByText('Monthly'));
  expect(controlGroup.value.often).toBe(2);
  expect(screen.getByLabelText('Monthly')).toBeChecked();

  // Without events, a tile that relied on `valueChanges` would miss this.
  controlGroup.controls.often.setValue('2', { emitEvent: false });
  await fixture.whenStable();
  expect(screen.getByLabelText('As text')).toBeChecked();
  expect(screen.getByLabelText('Monthly')).not.toBeChecked();
});
