/*
 * Tests the dialog service in a real DOM with Ionic's popovers, replacing only the generic dialog
 * by a small component. The tests open dialogs, close them in the ways a customer or the code can,
 * and then read from the document what is left on the screen. They cover the order of the queue,
 * cancelling, failed loading, the end of a session, and the question and critical error dialogs
 * built on the service.
 */
import { Component, inject, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Platform } from '@ionic/angular/platform';
import { provideIonicAngular } from '@ionic/angular/provide';
import { CriticalErrorService } from './critical-error.service';
import type { DialogButton } from './dialog-data';
import { DialogService } from './dialog.service';
import { ModalService } from './modal.service';
import { GENERIC_DIALOG } from './overlay-components';

/**
 * Mirrors what the service looks for in a dialog: it finds the cancel button through the
 * `zt-dialog-cancel` attribute around it and reads whether that button is disabled.
 */
@Component({
  selector: 'app-test-dialog',
  template: `
    {{ title() }}
    @for (button of buttons(); track button.text) {
      <span [attr.zt-dialog-cancel]="button.isCancel ? '' : null">
        <button [disabled]="busy()" (click)="press(button)">{{ button.text }}</button>
      </span>
    }
  `,
})
class TestDialogComponent {
  static readonly modalName = 'TestDialog';

  private readonly dialogService = inject(DialogService);
  readonly title = input('');
  readonly buttons = input<DialogButton[]>([]);
  readonly busy = input(false);

  /**
   * The handler runs without waiting for the dismissal, so a flag that it sets is there by the
   * time `didDismiss` is called.
   */
  protected press({ role, handler }: DialogButton): void {
    if (role === 'cancel') {
      void this.dialogService.dismiss();
    }
    handler?.();
  }
}

let dialogService: DialogService;
/**
 * Called through an arrow function in the provider, so a test can replace it after the set-up.
 */
let loadDialog: () => Promise<unknown>;

/** The dialogs on the screen, by their text. */
const shown = () =>
  [...document.querySelectorAll('ion-popover app-test-dialog')].map((e) =>
    e.textContent?.trim().replace(/\s+/g, ' '),
  );
const button = (text: string) =>
  [...document.querySelectorAll('button')].find((element) => element.textContent === text)!;

/**
 * Plays the platform's part: it emits an event, collects the handlers that register for it and
 * runs only the one with the highest priority. It repeats the event until someone has registered,
 * as an overlay may not listen yet.
 */
async function pressBackButton(): Promise<void> {
  const handlers: [number, () => void][] = [];
  const register = (priority: number, handler: () => void) => handlers.push([priority, handler]);
  await vi.waitFor(() => {
    TestBed.inject(Platform).backButton.next({ register } as never);
    expect(handlers).not.toEqual([]);
  });
  handlers.sort(([a], [b]) => b - a)[0][1]();
}

beforeEach(() => {
  loadDialog = async () => TestDialogComponent;
  // Without animations the dialogs open and close quickly; `useSetInputAPI` lets Ionic set signal
  // inputs.
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular({ useSetInputAPI: true, animated: false }),
      { provide: GENERIC_DIALOG, useValue: () => loadDialog() },
    ],
  });
  dialogService = TestBed.inject(DialogService);
});

it.each<[string, () => unknown]>([
  ['by code', () => dialogService.dismiss()],
  ['by the back button', () => pressBackButton()],
  ['by itself', () => document.querySelector('ion-popover')!.dismiss()],
])('shows the next dialog when the first is closed %s', async (_, close) => {
  const didDismiss = vi.fn();
  await dialogService.show({ title: 'One' }, { didDismiss });
  // Resolves although the dialog is not shown: it waits behind "One".
  await dialogService.show({ title: 'Two' });
  expect(shown()).toEqual(['One']);

  await close();
  await vi.waitFor(() => expect(shown()).toEqual(['Two']));
  // Whoever closes the dialog, the caller hears of it once.
  expect(didDismiss).toHaveBeenCalledOnce();
});

it.each([
  ['keeps a blocking dialog', { backdropDismiss: false }, ['Stay']],
  ['closes any other dialog', {}, []],
])('%s when the back button is pressed', async (_, options, left) => {
  // With `withButtons: true` the service adds no `backdropDismiss: true` of its own, so only an
  // explicit false blocks the back button.
  await dialogService.show({ title: 'Stay', withButtons: true }, {}, options);
  await pressBackButton();
  // Gives a dismissal time to finish, since staying open can't be waited for.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(shown()).toEqual(left);
});

/**
 * The backdrop lies in the popover's shadow root, so the event has to be composed to get out of
 * it.
 */
const tapBeside = () =>
  document
    .querySelector('ion-popover')!
    .shadowRoot!.querySelector('ion-backdrop')!
    .dispatchEvent(new CustomEvent('ionBackdropTap', { bubbles: true, composed: true }));
const pressEscape = () =>
  document
    .querySelector('ion-popover')!
    .dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));

it.each<[string, () => unknown]>([
  ['the back button', () => pressBackButton()],
  ['Escape', pressEscape],
  ['a tap beside it', tapBeside],
])('ends as its "Cancel" does when it is closed by %s', async (_, close) => {
  const pressed: string[] = [];
  const button = (text: string, isCancel: boolean) => ({
    text,
    isCancel,
    role: 'cancel',
    handler: () => pressed.push(text),
  });
  // Each way of closing dismisses with the role "backdrop", upon which the service clicks the
  // button marked `isCancel`. "Pay" has the role "cancel" too, but must not run.
  await dialogService.show({ buttons: [button('Pay', false), button('Go back', true)] });
  await close();
  await vi.waitFor(() => expect(shown()).toEqual([]));
  expect(pressed).toEqual(['Go back']);
});

it("stays open as long as it can't be cancelled", async () => {
  const buttons = [{ text: 'Cancel', isCancel: true }];
  // `busy` disables the cancel button, which stops the back button; `withButtons` keeps Escape
  // from closing the dialog.
  await dialogService.show({ buttons, busy: true, withButtons: true });
  await pressBackButton();
  pressEscape();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(shown()).toEqual(['Cancel']);
});

it('the back button closes what lies on top', async () => {
  await dialogService.show({ title: 'Below' });
  await new Promise<void>((present) => {
    void TestBed.inject(ModalService).show({ modalComponent: TestDialogComponent, present });
  });
  // The modal was opened last, so it goes first and the dialog under it stays.
  await pressBackButton();
  await vi.waitFor(() => expect(document.querySelector('ion-modal')).toBeNull());
  expect(shown()).toEqual(['Below']);
});

it('goes on with the queue after a dialog that could not be loaded', async () => {
  const fault = new Error('offline');
  loadDialog = () => Promise.reject(fault);
  // Not awaited, so that "Two" joins the queue while "One" is still loading. "Two" brings its own
  // component and is not affected by the failing loader.
  const failed = dialogService.show({ title: 'One' });
  await dialogService.show({ title: 'Two', dialogComponent: TestDialogComponent });
  await expect(failed).rejects.toBe(fault);
  await vi.waitFor(() => expect(shown()).toEqual(['Two']));
});

it('shows a new dialog once while one of the last session fades away', async () => {
  await dialogService.show({ title: 'Old' });
  const old = document.querySelector('ion-popover')!;
  // Empties the queue while "Old" is still on the screen, so "New" is shown at once. When "Old"
  // then closes, it must not start the queue again, or "New" would appear twice.
  dialogService.cleanDialogList();
  await dialogService.show({ title: 'New' });
  await old.dismiss();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(shown()).toEqual(['New']);
});

it('shows nothing that a session has left behind', async () => {
  await dialogService.show({ title: 'One' });
  await dialogService.show({ title: 'Two' });
  dialogService.cleanDialogList();
  // The queue is empty again, so this one starts to load at once. It is forgotten before it is
  // ready, and the service removes it instead of presenting it.
  const late = dialogService.show({ title: 'Still loading' });
  dialogService.cleanDialogList();
  await late;
  expect(shown()).toEqual(['One']);

  // Closing "One" must not bring up "Two", which was dropped from the queue.
  await dialogService.dismiss();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(shown()).toEqual([]);
});

it.each<[string, () => unknown, string | null]>([
  ['the text of the button pressed', () => button('Yes').click(), 'Yes'],
  ['null when it was closed otherwise', () => pressBackButton(), null],
])('answers a question with %s', async (_, act, expected) => {
  // The null entry is filtered out, so only "Yes" is shown. Not awaited, because the answer comes
  // only when the dialog closes.
  const answer = dialogService.query({ title: 'Sure?', buttons: [null, { text: 'Yes' }] });
  await vi.waitFor(() => expect(shown()).toEqual(['Sure? Yes']));
  act();
  expect(await answer).toBe(expected);
});

it.each<[string, () => unknown, string[]]>([
  ['a retry', () => button('Retry').click(), ['retry']],
  ['OK', () => button('OK').click(), ['closed']],
  ['the back button', () => pressBackButton(), ['closed']],
])('reports once how a failure was answered: %s', async (_, act, expected) => {
  const calls: string[] = [];
  await TestBed.inject(CriticalErrorService).show({
    error: { header: 'No luck', message: 'Try later' },
    retryable: true,
    retry: () => calls.push('retry'),
    closed: () => calls.push('closed'),
  });
  // Retry and OK both close the dialog; only the retry handler keeps `closed` from being called.
  // Neither is marked `isCancel`, so the back button presses none of them and ends in `closed`.
  expect(shown()).toEqual(['No luck RetryOK']);
  act();
  await vi.waitFor(() => expect(shown()).toEqual([]));
  expect(calls).toEqual(expected);
});
