/*
 * Renders the checkbox group in a small host with two options and a minimum of one, then follows
 * the host's form group from its first error to validity after a single click.
 */
import { Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { CheckboxGroupComponent } from './checkbox-group.component';

@Component({
  imports: [CheckboxGroupComponent],
  template: `
    <zt-checkbox-group
      id="sources"
      label="Sources"
      [controlGroup]="group"
      [minimumSelectedItems]="1"
      [options]="[
        { id: 'work', label: 'Work', checked: false },
        { id: 'family', label: 'Family', checked: false },
      ]"
    />
  `,
})
class SourcesComponent {
  readonly group = new FormGroup({});
}

it('is valid once enough boxes are ticked, whatever the others say', async () => {
  const { fixture } = await render(SourcesComponent);
  const { group } = fixture.componentInstance;
  expect(group.errors).toEqual({ requireCheckboxToBeChecked: true });

  await userEvent.click(screen.getByText('Work'));
  // Family holds false because its option says so: the box writes that into a control without a
  // value. One true among the two meets the minimum of 1.
  expect(group.value).toEqual({ work: true, family: false });
  expect(group.valid).toBe(true);
});
