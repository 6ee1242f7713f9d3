/*
 * Checks the payment inputs by the error text they show. A helper sets up one input type with a
 * value and optional settings, and hands back its fixture, its form group and a reader for the
 * current error; an empty text means that the value passed. The tables cover fixed values, while
 * the other tests type, change a setting or leave the field and then look again.
 */
import userEvent from '@testing-library/user-event';
import { SettlementSystem } from '../../../data/payments/payments';
import { submittedField } from '../testing';
import { AccountNameInputComponent } from './account-name-input.component';
import { AccountNumberInputComponent } from './account-number-input.component';
import { AmountInputComponent } from './amount-input.component';
import { BpayBillerCodeInputComponent } from './bpay-biller-code-input.component';
import { BpayReferenceInputComponent } from './bpay-reference-input.component';
import { BsbInputComponent } from './bsb-input.component';
import { DescriptionInputComponent } from './description-input.component';
import { EndToEndIdInputComponent } from './end-to-end-id-input.component';
import { PayIdInputComponent } from './pay-id-input.component';
import { PayeeNicknameInputComponent } from './payee-nickname-input.component';

// The rows also pin down how texts are put together. Without labelForError the label follows
// "Enter your", as for the account name; with it, the given words follow "Enter" directly, as for
// the BSB. Expected texts end in one full stop, whether or not the preset's own text has one.
it.each([
  [AccountNameInputComponent, '', 'Enter your account name.'],
  [
    AccountNameInputComponent,
    'Ruby & Max',
    "You can't use special characters like !?:;/ in the account name.",
  ],
  [AccountNameInputComponent, "Ruby O'Neil-Ellis (joint) 2", ''],
  [AccountNumberInputComponent, '12345', 'Account number requires at least 6 digits.'],
  [AccountNumberInputComponent, '123456789012', 'Please enter a valid Account number.'],
  [BsbInputComponent, '', 'Enter BSB.'],
  [BsbInputComponent, '1234567', 'Please enter a valid BSB.'],
  [BpayBillerCodeInputComponent, '1', 'Biller code requires at least 2 digits.'],
  [BpayReferenceInputComponent, '1', 'Ref number requires at least 2 digits.'],
  [EndToEndIdInputComponent, '', ''],
  [EndToEndIdInputComponent, 'café', 'Please use normal keyboard characters.'],
  [PayIdInputComponent, '', 'Enter PayID.'],
  [PayeeNicknameInputComponent, '', 'Enter a contact name.'],
  [PayeeNicknameInputComponent, 'x'.repeat(31), 'Save contact as cannot be more than 30 letters.'],
  [AmountInputComponent, null, 'Enter your amount.'],
  [AmountInputComponent, '.', 'Please enter a real dollar amount.'],
  [AmountInputComponent, '0.00', 'Please enter an amount larger than $0.'],
  [AmountInputComponent, '0.01', ''],
])('%o with "%s" says "%s"', async (type, value, text) => {
  const { error } = await submittedField(type, value);

  expect(error()).toBe(text);
});

// The upper limit is inclusive and one cent more fails. The last row shows that an empty value
// falls under the lower limit, whose message appears instead of the request for an amount.
it.each([
  ['5000000', ''],
  ['5000000.01', "You don't have enough funds to transfer."],
  ['', 'The amount must be more than your balance.'],
])('holds an amount of "%s" between its limits', async (value, text) => {
  const { error } = await submittedField(AmountInputComponent, value, {
    minAmount: 0.01,
    maxAmount: 5000000,
  });

  expect(error()).toBe(text);
});

it('puts a zero before an amount that begins with its point', async () => {
  const { fixture, group } = await submittedField(AmountInputComponent, null);
  const field = fixture.nativeElement.querySelector('input') as HTMLInputElement;

  // The point alone already becomes "0." with the caret behind it, so the 5 lands at the end.
  await userEvent.type(field, '.5');

  expect(field).toHaveValue('0.5');
  expect(group.value).toEqual({ amount: '0.5' });

  // Three backspaces empty the field, then 5.20 is typed. Deleting the 5 leaves .20, which must
  // stay without a zero, or the 7 would make 07.20 out of it.
  await userEvent.keyboard('{Backspace}{Backspace}{Backspace}5.20{Home}{Delete}7');
  expect(group.value).toEqual({ amount: '7.20' });
});

// Without a system the limit is 35, so 36 letters fail; DE already refuses 19. The NPP text has
// 250 characters and an accent, so its row shows both a longer limit and no ASCII check.
it.each([
  [undefined, 'x'.repeat(36), 'Your description is too long.'],
  [SettlementSystem.DE, 'x'.repeat(19), 'Your description is too long.'],
  [SettlementSystem.DE, 'café', 'Please use normal keyboard characters.'],
  [SettlementSystem.NPP, 'café '.repeat(50), ''],
  [SettlementSystem.BPay, 'x'.repeat(40), ''],
])('limits the description by settlement system (%s)', async (settlementSystem, value, text) => {
  const { error } = await submittedField(DescriptionInputComponent, value, { settlementSystem });

  expect(error()).toBe(text);
});

it('checks the description anew when the payment takes another way', async () => {
  const { error, fixture } = await submittedField(DescriptionInputComponent, 'Dinner at the café', {
    settlementSystem: SettlementSystem.NPP,
  });
  expect(error()).toBe('');

  fixture.componentRef.setInput('settlementSystem', SettlementSystem.DE);
  // The new system reaches the checks once the fixture has settled, so the error is read after
  // that.
  await fixture.whenStable();
  expect(error()).toBe('Please use normal keyboard characters.');
});

it('turns the curly apostrophe of phones into the one that banks take', async () => {
  const { fixture, group } = await submittedField(AccountNameInputComponent, 'Ruby O’Neil');

  fixture.nativeElement.querySelector('input').dispatchEvent(new Event('blur'));

  // The pattern refuses a curly apostrophe, so the group is valid only if the control itself was
  // changed, not just what the field displays.
  expect(group.value).toEqual({ accountName: "Ruby O'Neil" });
  expect(group.valid).toBe(true);
});
