/*
 * Runs an action page with two inputs in a real form and checks when it sends, where it leads on
 * errors and what the quick values do. `open` builds the page for a theme and returns helpers:
 * `answer` fills fields, `submit` presses the button and `sent` gathers the emitted forms. The
 * routing and keyboard services are stubs, and the signal `keyboardOpen` plays the keyboard.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormGroup } from '@angular/forms';
import { RoutingService } from '../../../core/routing/routing.service';
import type { FormTheme } from '../../../core/model/widgets';
import { KeyboardService } from '../../../device/keyboard.service';
import { InputComponent } from '../../inputs/input/input.component';
import { ActionPageComponent } from './action-page.component';
import { KeyboardSuggestion, renderKeyboardSuggestions } from './keyboard-suggestion';

@Component({
  imports: [ActionPageComponent, InputComponent],
  template: `
    <zt-action-page
      [theme]="theme"
      [controlGroup]="group"
      [debounceCTATime]="20"
      [keyboardSuggestions]="[5, { value: '10', label: 'Ten' }]"
      (action)="sent.push($event.form)"
    >
      <zt-input id="amount" label="Amount" [minLength]="2" [theme]="theme" [controlGroup]="group" />
      <zt-input id="code" label="Code" [minLength]="4" [theme]="theme" [controlGroup]="group" />
    </zt-action-page>
  `,
})
class FormPage {
  /**
   * Static because `open` has to set it before the component exists; the field below copies it on
   * creation.
   */
  static theme: FormTheme = 'default';
  readonly theme = FormPage.theme;
  /**
   * Starts empty; the inputs in the template bring the controls `amount` and `code`.
   */
  readonly group = new FormGroup({});
  readonly sent: unknown[] = [];
}

const keyboardOpen = signal(false);

async function open(theme: FormTheme) {
  FormPage.theme = theme;
  // The signal is shared by all tests here, so each starts with the keyboard closed.
  keyboardOpen.set(false);
  TestBed.configureTestingModule({
    providers: [
      { provide: RoutingService, useValue: {} },
      { provide: KeyboardService, useValue: { isOpen: keyboardOpen } },
    ],
  });
  const fixture = TestBed.createComponent(FormPage);
  // An element outside the document cannot take focus, and the tests check
  // `document.activeElement`.
  document.body.append(fixture.nativeElement);
  const { group, sent } = fixture.componentInstance;
  const screen: HTMLElement = fixture.nativeElement;
  await fixture.whenStable();
  // A function, so each use finds the button as it is at that moment.
  const button = () =>
    screen.querySelector<HTMLButtonElement>('[zt-automation-id="action"] button')!;
  const submit = async () => {
    // Two presses in a row stand for a double tap, which must send once. The wait of 200 ms
    // outlasts the debounce of 20 ms set in the template.
    button().click();
    button().click();
    await new Promise((resolve) => setTimeout(resolve, 200));
    await fixture.whenStable();
  };
  const answer = async (value: Record<string, string>) => {
    group.patchValue(value);
    await fixture.whenStable();
  };
  return { fixture, screen, sent, button, submit, answer };
}

it('sends the form once, and only when it is valid', async () => {
  const { screen, sent, submit, answer } = await open('default');
  // Leaves `code` empty, so one field is wrong and the focus should go to the second input.
  await answer({ amount: '12' });
  await submit();
  expect(sent).toEqual([]);
  expect(screen.querySelector('zt-error-summary')!.textContent).toContain('this 1 field');
  expect(document.activeElement).toBe(screen.querySelectorAll('input')[1]);

  await answer({ code: '1234' });
  await submit();
  // A single entry, in spite of the two presses in `submit`.
  expect(sent).toEqual([{ amount: '12', code: '1234' }]);
  expect(screen.querySelector('zt-error-summary')!.textContent).toBe('');
});

it('leads to the first error in theme v2, and waits for a change', async () => {
  const { screen, sent, button, submit, answer } = await open('v2');
  expect(button().disabled).toBe(true);

  // One character is less than the four that `code` needs: enough to enable the button, not enough
  // to send.
  await answer({ amount: '12', code: '1' });
  expect(button().disabled).toBe(false);
  await submit();
  expect(sent).toEqual([]);
  expect(screen.querySelector('[role="alert"]')!.textContent).toContain('Code');
  expect(document.activeElement).toBe(screen.querySelectorAll('input')[1]);
  // The failed attempt disables the button until a value changes.
  expect(button().disabled).toBe(true);

  await answer({ code: '1234' });
  expect(screen.querySelector('[role="alert"]')!.textContent).toBe('');
  await submit();
  expect(sent).toEqual([{ amount: '12', code: '1234' }]);
});

it('offers quick values while the keyboard is open', async () => {
  const { fixture, screen } = await open('default');
  // Matches by the end of the class attribute, whatever stands before it.
  const offers = () => [...screen.querySelectorAll<HTMLElement>('[class$="keyboard-suggestion"]')];
  expect(offers()).toEqual([]);
  keyboardOpen.set(true);
  await fixture.whenStable();
  // A bare number serves as its own label, while the object shows its `label` and fills in its
  // `value`.
  expect(offers().map((offer) => offer.textContent?.trim())).toEqual(['5', 'Ten']);
  offers()[1].click();
  // A partial match, since the form also holds `code`.
  expect(fixture.componentInstance.group.value).toMatchObject({ amount: '10' });
});

it('refuses a quick value of another kind', () => {
  // The cast gets a boolean past the type check, so that the check at run time is what answers.
  const suggestions = [true] as unknown as KeyboardSuggestion[];
  expect(() => renderKeyboardSuggestions(suggestions, new FormGroup({}))).toThrow(
    'Invalid keyboard suggestion type "boolean"',
  );
});
