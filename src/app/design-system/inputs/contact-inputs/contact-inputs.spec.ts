/*
 * Checks the error texts of the contact and login fields value by value, and then what the e-mail
 * or phone field stores when it loses focus.
 */
import { submittedField } from '../testing';
import { EmailInputComponent } from './email-input.component';
import { EmailPhoneInputComponent } from './email-phone-input.component';
import { MobileInputComponent } from './mobile-input.component';
import { PasswordInputComponent } from './password-input.component';
import { SecurityCodeVerificationInputComponent } from './security-code-verification-input.component';

// The password rows follow the order of the rules, as the first that fails is shown: "abcdefg"
// breaks several but reports its length, and with one more letter the upper case is next. In the
// last row the blank at the end counts as the special character, so it must not be trimmed away.
it.each([
  [EmailInputComponent, '', 'Enter your email address.'],
  [EmailInputComponent, 'ruby@post', 'Please enter a valid email address.'],
  [EmailInputComponent, 'ruby@post.example', ''],
  [EmailPhoneInputComponent, null, 'Enter your email or mobile number.'],
  [EmailPhoneInputComponent, 'ruby', 'Please enter a valid email or mobile number.'],
  [EmailPhoneInputComponent, '0412 345 678', ''],
  [MobileInputComponent, '', 'Enter your mobile number.'],
  [MobileInputComponent, '0412345', 'Enter in the format 04XXXXXXXX.'],
  [MobileInputComponent, '+61412345678', ''],
  [SecurityCodeVerificationInputComponent, '', 'Enter your security code.'],
  [SecurityCodeVerificationInputComponent, '12345', 'Security code requires at least 6 digits.'],
  [SecurityCodeVerificationInputComponent, '12a456', 'Please enter a valid Security code.'],
  [PasswordInputComponent, '', 'Enter your password.'],
  [PasswordInputComponent, 'abcdefg', 'Password requires at least 8 characters.'],
  [PasswordInputComponent, 'abcdefgh', 'Password requires an upper case character.'],
  [PasswordInputComponent, 'Abcdefgh1', 'Password requires a special character.'],
  [PasswordInputComponent, 'Abcdefgh1 ', ''],
])('%o with "%s" says "%s"', async (type, value, text) => {
  const { error } = await submittedField(type, value);

  expect(error()).toBe(text);
});

// One small letter breaks the length, upper case and special character rules at once, so this
// fails if any of them stays on.
it('takes any old password where none is chosen', async () => {
  const { error } = await submittedField(PasswordInputComponent, 'a', { strongPassword: false });

  expect(error()).toBe('');
});

it('stores an address in lower case and a number without blanks when the field is left', async () => {
  const { fixture, group } = await submittedField(EmailPhoneInputComponent, ' Ruby@Post.example ');
  const field = fixture.nativeElement.querySelector('input') as HTMLInputElement;

  field.dispatchEvent(new Event('blur'));
  expect(group.value).toEqual({ mobileOrEmail: 'ruby@post.example' });

  group.setValue({ mobileOrEmail: '0412 345 678' });
  field.dispatchEvent(new Event('blur'));
  // The field writes this value without events, yet the group has it at once, because `setValue`
  // still updates the parent.
  expect(group.value).toEqual({ mobileOrEmail: '0412345678' });
});
