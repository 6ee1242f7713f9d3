/*
 * Tests the dialogs from the outside, by what they draw and when they ask to be closed. Most tests
 * render the generic dialog through `open`, with a mock in place of the dialog service, and count
 * the calls to `dismiss`. The test with two dialogs uses the real service and real popovers, since
 * it is about which of them closes. The last one covers the standalone dialog, which reports to
 * its host instead.
 */
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { GENERIC_DIALOG } from '../../../core/overlays/overlay-components';
import { GenericDialogComponent } from './generic-dialog.component';
import { StandaloneDialogComponent } from './standalone-dialog.component';

const dismiss = vi.fn();

/**
 * Sets each field of the data as an input of the same name before the first render, so the dialog
 * starts out complete. It configures the test module, so a second call within one test needs a
 * reset first.
 */
async function open(data: DialogData): Promise<HTMLElement> {
  TestBed.configureTestingModule({
    providers: [{ provide: DialogService, useValue: { dismiss } }],
  });
  const fixture = TestBed.createComponent(GenericDialogComponent);
  Object.entries(data).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
  await fixture.whenStable();
  return fixture.nativeElement;
}

const buttons = (card: HTMLElement) =>
  [...card.querySelectorAll('button')].map((button) => button.textContent.trim());

// The mock is shared, so its count has to start from zero in each test.
beforeEach(() => dismiss.mockReset());
afterEach(() => vi.useRealTimers());

// `sign` holds the type and the icon's name, parted by a space: "error alert" stands for the
// classes "zt-dialog__icon--error" and "zt-ico-alert". In animated rows it is not checked, as no
// icon is drawn there.
it.each<[string, DialogData, string, boolean]>([
  ['no type', {}, 'success', true],
  ['an error', { type: 'error' }, 'error alert', false],
  ['an icon in place of the tick', { icon: 'lock' }, 'success lock', false],
  ['an animation in place of the icon', { type: 'error', animation: 'pending' }, 'error', true],
  ['no sign', { type: 'none' }, '', false],
])('shows %s', async (_, data, sign, animated) => {
  const card = await open(data);
  const icon = card.querySelector('.zt-dialog__icon');
  if (!animated && sign) {
    const [type, name] = sign.split(' ');
    expect(icon).toHaveClass(`zt-dialog__icon--${type}`, `zt-ico-${name}`);
  } else {
    expect(icon).toBeNull();
  }
  expect(card.querySelector('zt-animation') !== null).toBe(animated);
});

it('lets the first button close unless it has a role of its own, and shows two at most', async () => {
  // Runs for both buttons and finds one dismissal each time: the first button closes before its
  // handler is called, and the second adds none.
  const handler = vi.fn(() => expect(dismiss).toHaveBeenCalledOnce());
  const card = await open({
    buttons: [{ text: 'Close', handler }, { text: 'Call us', handler }, { text: 'Never seen' }],
  });
  expect(buttons(card)).toEqual(['Close', 'Call us']);

  card.querySelectorAll('button')[0].click();
  card.querySelectorAll('button')[1].click();
  expect(handler).toHaveBeenCalledTimes(2);
  expect(dismiss).toHaveBeenCalledOnce();
});

it('keeps a blocking dialog open', async () => {
  // "update" is not "cancel", so a press does not close.
  const card = await open({ buttons: [{ text: 'Update', role: 'update' }] });
  card.querySelector('button')!.click();
  expect(dismiss).not.toHaveBeenCalled();
});

it('shows mark-up without what could run', async () => {
  const card = await open({ message: 'Hi <b>Ruby</b><img src="x" onerror="steal()">' });
  expect(card.querySelector('.zt-dialog__message')!.innerHTML).toBe('Hi <b>Ruby</b><img src="x">');
});

it('closes a short message by itself, but not the dialog after it', async () => {
  // The clock still moves along with real time, so that waiting for the render does not hang.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const card = await open({ title: 'Copied', withButtons: false });
  expect(buttons(card)).toEqual([]);
  // 2000 is the default of `dismissSelfTime`.
  vi.advanceTimersByTime(2000);
  expect(dismiss).toHaveBeenCalledOnce();

  TestBed.resetTestingModule();
  await open({ title: 'Copied', withButtons: false });
  vi.advanceTimersByTime(1000);
  // Destroys the second dialog halfway through its 2000 ms. No popover surrounds it here, so
  // destruction is what clears the timer, and the count stays at one.
  TestBed.resetTestingModule();
  vi.advanceTimersByTime(2000);
  expect(dismiss).toHaveBeenCalledOnce();
});

it('closes a short message, not the question on top of it', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular({ useSetInputAPI: true, animated: false }),
      { provide: GENERIC_DIALOG, useValue: async () => GenericDialogComponent },
    ],
  });
  const dialogService = TestBed.inject(DialogService);
  const titles = () =>
    [...document.querySelectorAll('ion-popover h2')].map((h) => h.textContent.trim());
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await dialogService.show({ title: 'Copied', withButtons: false });
  // Not awaited, as the question stays open until the end of the test.
  void dialogService.query({ title: 'Sure?' });
  await vi.waitFor(() => expect(titles()).toEqual(['Copied', 'Sure?']));
  // The older dialog's time runs out while the question lies on top; it must hand its own popover
  // to the service.
  vi.advanceTimersByTime(2000);
  await vi.waitFor(() => expect(titles()).toHaveLength(1));
  expect(titles()).toEqual(['Sure?']);
});

it('tells the host of a standalone dialog to close it', async () => {
  const fixture = TestBed.createComponent(StandaloneDialogComponent);
  const closed = vi.fn();
  fixture.componentInstance.dismiss.subscribe(closed);
  // Null counts as no buttons and brings the default "OK".
  fixture.componentRef.setInput('buttons', null);
  await fixture.whenStable();
  const card: HTMLElement = fixture.nativeElement;
  expect(buttons(card)).toEqual(['OK']);
  card.querySelector('button')!.click();
  expect(closed).toHaveBeenCalledOnce();
});
