/*
 * Checks the error text that each card field shows for a given value, and when the card input
 * reports its digits.
 */
import { submittedField } from '../testing';
import { CardInputComponent } from './card-input.component';
import { CardLastDigitsInputComponent } from './card-last-digits-input.component';
import { CardPinInputComponent } from './card-pin-input.component';

// An empty `CardInputComponent` shows nothing, because its `isInvalid()` is false without a value.
it.each([
  [CardLastDigitsInputComponent, '', 'Enter last 4 digits of your card.'],
  [CardLastDigitsInputComponent, '12', 'Card Last Digits requires at least 4 digits.'],
  [CardPinInputComponent, '', 'Enter your card pin.'],
  [CardInputComponent, '', ''],
  [CardInputComponent, '12a4', 'Please enter numbers only.'],
])('%o with "%s" says "%s"', async (type, value, text) => {
  const { error } = await submittedField(type, value);

  expect(error()).toBe(text);
});

it('announces the digits of the card as soon as all four stand', async () => {
  const { fixture, group } = await submittedField(CardInputComponent, null);
  const completed = vi.fn();
  fixture.componentInstance.completed.subscribe(completed);

  // Three digits return early in the subscription; the fourth makes the length 4 and the value
  // valid, so the event goes out once.
  group.setValue({ cardInput: '123' });
  expect(completed).not.toHaveBeenCalled();
  group.setValue({ cardInput: '1234' });
  expect(completed).toHaveBeenCalledExactlyOnceWith('1234');
});
