/*
 * Submits an empty form, then swaps its fields, to check that the error summary drops links to
 * fields that have left the page and keeps the others.
 */
import { Component, signal } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { FormComponent } from '../../inputs/form/form.component';
import { InputComponent } from '../../inputs/input/input.component';

@Component({
  imports: [FormComponent, InputComponent],
  template: `
    <zt-form submitButtonText="Next" [formGroup]="form">
      @for (field of fields(); track field) {
        <zt-input [id]="field" [label]="field" [controlGroup]="form" />
      }
    </zt-form>
  `,
})
class DocumentForm {
  readonly form = new FormGroup({});
  readonly fields = signal(['licence number', 'card number', 'state']);
}

it('no longer names fields that another answer has removed', async () => {
  const { fixture } = await render(DocumentForm);
  await userEvent.click(screen.getByRole('button', { name: 'Next' }));
  // The links are collected in a timeout after the submit, so this has to wait for them.
  await screen.findByRole('link', { name: 'Licence number' });
  // 'state' is tracked by its name, so its element survives the swap and its link stays.
  fixture.componentInstance.fields.set(['state', 'passport number']);
  await fixture.whenStable();
  expect(screen.queryByRole('link', { name: 'Licence number' })).toBeNull();
  expect(screen.getByRole('link', { name: 'State' })).toBeVisible();
});
