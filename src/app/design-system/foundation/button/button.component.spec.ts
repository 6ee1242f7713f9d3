/*
 * Puts the button in a form and checks, for each state, what a press sets off and what a screen
 * reader is told. The host component logs the press and the form's submit in one list, so a row of
 * the table also fixes their order.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { LOTTIE_PLAYER } from '../animation/animation.component';
import { ButtonComponent } from './button.component';

@Component({
  imports: [ButtonComponent],
  template: `
    <form (submit)="$event.preventDefault(); heard.push('submit')">
      <zt-button
        isSubmit
        class="wide"
        [loading]="state() === 'loading'"
        [disabled]="state() === 'disabled'"
        (buttonClick)="heard.push('press')"
      >
        Send
      </zt-button>
    </form>
  `,
})
class Host {
  readonly state = signal<'ready' | 'loading' | 'disabled'>('ready');
  /**
   * "press" comes first, as the click handler runs before the browser submits the form.
   */
  readonly heard: string[] = [];
}

it.each([
  ['ready', ['press', 'submit'], { busy: null, disabled: null, label: true }],
  ['loading', [], { busy: 'true', disabled: null, label: false }],
  ['disabled', [], { busy: null, disabled: 'true', label: true }],
] as const)('when %s, a press is heard as %o', (state, heard, { busy, disabled, label }) => {
  // A player that never arrives keeps the real animation out of the test.
  TestBed.configureTestingModule({
    providers: [{ provide: LOTTIE_PLAYER, useValue: () => new Promise(() => undefined) }],
  });
  const fixture = TestBed.createComponent(Host);
  // The form must stand in the document, or the browser would not submit it.
  document.body.append(fixture.nativeElement);
  fixture.componentInstance.state.set(state);
  fixture.detectChanges();
  const button: HTMLButtonElement = fixture.nativeElement.querySelector('button');
  button.click();
  expect(fixture.componentInstance.heard).toEqual(heard);
  expect(button.getAttribute('aria-busy')).toBe(busy);
  expect(button.getAttribute('aria-disabled')).toBe(disabled);
  // Screen readers hear the label also while the spinner is in its place.
  expect(button.textContent?.trim()).toBe('Send');
  // `label` is true when the label is not reduced to screen reader text.
  expect(!button.querySelector('.zt-button__label.sr-only')).toBe(label);
});
