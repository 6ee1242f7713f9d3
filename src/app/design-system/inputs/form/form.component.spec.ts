/*
 * Takes a form of three empty fields through three submits: one with three errors, one with a
 * single error and one that succeeds. Each step relies on where the previous one left the focus,
 * so their order matters.
 */
import { Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { render, screen, waitFor } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { EmailInputComponent } from '../contact-inputs/email-input.component';
import { MobileInputComponent } from '../contact-inputs/mobile-input.component';
import { FirstNameInputComponent } from '../name-inputs/first-name-input.component';
import { FormComponent } from './form.component';

@Component({
  imports: [EmailInputComponent, FirstNameInputComponent, FormComponent, MobileInputComponent],
  template: `
    <zt-form submitButtonText="Next" [formGroup]="form" (formSubmit)="submitted($event.value)">
      <zt-first-name-input [controlGroup]="form" />
      <zt-mobile-input [controlGroup]="form" />
      <zt-email-input [controlGroup]="form" />
    </zt-form>
  `,
})
class LoginForm {
  /**
   * Starts empty: the fields add their own controls to it.
   */
  readonly form = new FormGroup({});
  readonly submitted = vi.fn();
}

it('leads from the first error to the submit', async () => {
  const { fixture } = await render(LoginForm);
  const { submitted } = fixture.componentInstance;
  const user = userEvent.setup();
  const next = screen.getByRole('button', { name: 'Next' });
  const summary = fixture.nativeElement.querySelector('zt-error-summary') as HTMLElement;

  await user.click(next);
  // With three errors the focus goes to the summary, not to a field.
  await waitFor(() => expect(summary).toHaveFocus());
  expect(summary).toHaveTextContent("You'll need to update these 3 fields to continue");
  expect(screen.getByText('Enter your mobile number.')).toBeVisible();

  await user.click(screen.getByRole('link', { name: 'Mobile number' }));
  // The link must really move the focus, as the number below is typed into whatever has it.
  expect(screen.getByLabelText(/^Mobile number/)).toHaveFocus();
  await user.keyboard('0412345678');
  // The capitals are there on purpose: the address is submitted in lower case.
  await user.type(screen.getByLabelText(/^Email address/), 'Ruby@Post.example');

  // Two or fewer errors on a short form: straight to the field.
  await user.click(next);
  await waitFor(() => expect(screen.getByLabelText(/^First name/)).toHaveFocus());
  expect(summary).toHaveTextContent("You'll need to update this 1 field to continue");
  // The summary is still filled, but for screen readers only, as the focus went to the field
  // itself.
  expect(summary).toHaveClass('sr-only');
  expect(submitted).not.toHaveBeenCalled();

  // The cursor is still in the first name, so Enter submits from there without the button.
  await user.keyboard('Ruby{Enter}');
  expect(submitted).toHaveBeenCalledExactlyOnceWith({
    firstName: 'Ruby',
    mobileNumber: '0412345678',
    email: 'ruby@post.example',
  });
  // A successful submit also clears the count left from the one before.
  await waitFor(() => expect(summary).toBeEmptyDOMElement());
});
