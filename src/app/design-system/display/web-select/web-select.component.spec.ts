/*
 * Renders a select with three options in a small form and works it by keys, pointer and presets.
 * The helper `select` builds the page and returns ways to act on it and to read the control, the
 * shown text, the error and the announcements. Open options live in an overlay outside the
 * container, so the tests look for them in the whole document.
 */
import { LiveAnnouncer } from '@angular/cdk/a11y';
import { Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { fireEvent, render } from '@testing-library/angular';
import { userEvent } from '@testing-library/user-event';
import { WebOptionComponent } from './web-option.component';
import { WebSelectComponent } from './web-select.component';

/**
 * The select itself reads `key`, but the CDK key manager goes by `keyCode`, so the arrow events
 * have to carry both.
 */
const keyCodes: Record<string, number> = { ArrowDown: 40, ArrowUp: 38 };

async function select({ value = null as unknown, defaultValue = undefined as unknown } = {}) {
  const group = new FormGroup({ state: new FormControl(value) });
  const announce = vi.fn();
  @Component({
    imports: [WebOptionComponent, WebSelectComponent],
    template: `
      <web-select id="state" label="State" [controlGroup]="group" [defaultValue]="defaultValue">
        <web-option label="Victoria" [value]="1" />
        <web-option label="Tasmania" [value]="2" />
        <web-option value="SA" />
      </web-select>
    `,
  })
  class Page {
    readonly group = group;
    readonly defaultValue = defaultValue;
  }
  // The stub records what is announced and has just the two methods that the select calls.
  const { container, fixture } = await render(Page, {
    providers: [{ provide: LiveAnnouncer, useValue: { announce, clear: () => undefined } }],
  });
  const button = container.querySelector('button')!;
  return {
    button,
    user: userEvent.setup(),
    // Fires the keys back to back without waiting for a render; `settle` does the waiting.
    press: (...keys: string[]) =>
      keys.forEach((key) => fireEvent.keyDown(button, { key, keyCode: keyCodes[key] })),
    settle: () => fixture.whenStable(),
    control: group.controls.state,
    announced: () => announce.mock.calls.map(([text]) => text),
    shown: () => container.querySelector('.web-select__text')!.textContent!.trim(),
    error: () => container.querySelector('.zt-invalid-msg__item')?.textContent,
  };
}

it('is worked by the keyboard', async () => {
  const { button, press, settle, control, shown, announced } = await select({ value: 1 });
  // Enter opens on the current choice, three steps down pass Tasmania and SA and wrap round to
  // Victoria, and one step up wraps back to SA. That makes five keys and five announcements.
  press('Enter', 'ArrowDown', 'ArrowDown', 'ArrowDown', 'ArrowUp');
  expect(announced()).toEqual(['Victoria Selected', 'Tasmania', 'SA', 'Victoria Selected', 'SA']);
  press(' ');
  await settle();
  expect(control.value).toBe('SA');
  expect(shown()).toBe('SA');
  expect(button.ariaExpanded).toBe('false');
  expect(document.activeElement).toBe(button);
});

it('is worked by the pointer', async () => {
  const { button, user, control, shown } = await select();
  await user.click(button);
  // The second option, whose value is the number 2.
  await user.click([...document.querySelectorAll('web-option')][1]);
  expect(control.value).toBe(2);
  expect(shown()).toBe('Tasmania');
  expect(document.querySelector('web-option')).toBeNull();
});

it('asks for an answer once the list was left without one', async () => {
  const { press, settle, error } = await select();
  // Escape does nothing while the list is closed, and ArrowUp then opens it. No error shows yet,
  // because the control is marked when the list closes without a value.
  press('Escape', 'ArrowUp');
  await settle();
  expect(error()).toBeUndefined();
  press('Escape');
  await settle();
  expect(error()).toBe('State is required.');
});

// A preset of 2 fills an empty control but does not replace a 1. Neither 7 nor the text '1' equals
// an option's value, so the placeholder shows while the control keeps what it has.
it.each([
  ['takes its preset', { defaultValue: 2 }, 2, 'Tasmania'],
  ['keeps what is there', { value: 1, defaultValue: 2 }, 1, 'Victoria'],
  ['keeps a value without an option', { value: 7 }, 7, 'Select...'],
  ['tells numbers from texts', { value: '1' }, '1', 'Select...'],
])('%s', async (_, setting, value, text) => {
  const { control, shown, settle } = await select(setting);
  // The preset is applied in an effect, so the page has to settle before the control is read.
  await settle();
  expect(control.value).toBe(value);
  expect(shown()).toBe(text);
});
