import { FormGroup } from '@angular/forms';
import { render } from '@testing-library/angular';
import { Subject, take } from 'rxjs';
import { PasscodeComponent } from './passcode.component';

async function keypad(inputs: Record<string, unknown> = {}) {
  const completed: string[] = [];
  const controlGroup = new FormGroup({});
  const { fixture, container } = await render(PasscodeComponent, {
    inputs: { label: 'PIN', controlGroup, isValidationRequired: true, ...inputs },
    on: { completed: (pin) => completed.push(pin) },
  });
  const key = (id: string) => container.querySelector<HTMLElement>(`[zt-automation-id="${id}"]`)!;
  const pointer = { button: 0, bubbles: true };
  const tap = (id: string) => {
    key(id).dispatchEvent(new MouseEvent('pointerdown', pointer));
    key(id).dispatchEvent(new MouseEvent('click', { detail: 1 }));
    fixture.detectChanges();
  };
  return {
    widget: fixture.componentInstance,
    container,
    controlGroup,
    completed,
    tap,
    tapAll: (pin: string) => [...pin].forEach((digit) => tap(`passcode-button-${digit}`)),
    pressByKeyboard: (id: string) => key(id).click(),
    dots() {
      fixture.detectChanges();
      return container.querySelectorAll('.pin-progress__item--active').length;
    },
  };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('takes a PIN by finger and by keyboard, each press once, and keeps it out of the page', async () => {
  const { tap, tapAll, pressByKeyboard, dots, completed, container } = await keypad();
  tapAll('22');
  expect(dots()).toBe(2);
  tap('del');
  expect(dots()).toBe(1);
  pressByKeyboard('passcode-button-7');
  tapAll('09');
  tapAll('5');
  expect(container.innerHTML).not.toContain('2709');
  vi.advanceTimersByTime(300);
  expect(completed).toEqual(['2709']);
  vi.advanceTimersByTime(200);
  expect(dots()).toBe(0);

  tapAll('2709');
  vi.advanceTimersByTime(300);
  expect(completed).toEqual(['2709', '2709']);
});

it.each(['1234', '7890', '4321', '0987', '0000'])('refuses the simple PIN %s', async (pin) => {
  const { widget, tapAll, completed } = await keypad();
  tapAll(pin);
  vi.advanceTimersByTime(1000);
  expect(completed).toEqual([]);
  expect(widget.getControlError()).toContain("You can't use your date of birth");
});

it('waits for the bank to say that the PIN is no date of birth', async () => {
  const answers = new Subject<{ isDob: boolean }>();
  const check = vi.fn();
  const { tapAll, completed, controlGroup } = await keypad({
    isDobAsyncValidationRequired: true,
    isDobAsyncValidationAction: check,
    isDobAsyncValidationResult$: answers.pipe(take(1)),
  });
  tapAll('0103');
  vi.advanceTimersByTime(1000);
  expect(check.mock.calls).toEqual([['0103']]);
  expect(completed).toEqual([]);
  answers.next({ isDob: true });
  expect(controlGroup.invalid).toBe(true);

  tapAll('2709');
  vi.advanceTimersByTime(1000);
  answers.next({ isDob: false });
  vi.advanceTimersByTime(300);
  expect(completed).toEqual(['2709']);
});
