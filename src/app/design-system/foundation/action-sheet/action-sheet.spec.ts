/*
 * Drives the action sheet page through its rendered labels and buttons, with the modal service
 * replaced by mocks that record what the sheet asks of it. The open helper builds a page around a
 * data object and returns actions that wait until the page has settled. The tests then compare the
 * opener's data with what was passed to dismiss.
 */
import { TestBed } from '@angular/core/testing';
import { ModalService } from '../../../core/overlays/modal.service';
import { MODAL_DATA } from '../../../core/overlays/overlay-components';
import { ActionSheetData, ActionSheetItem } from './action-sheet-data';
import { ActionSheetPage } from './action-sheet.page';
import { ActionSheetService } from './action-sheet.service';

const modalService = {
  dismiss: vi.fn<ModalService['dismiss']>(async () => true),
  show: vi.fn<ModalService['show']>(async () => document.createElement('ion-modal')),
};

beforeEach(() => {
  // Forgets the recorded calls but keeps the implementations. The mocks are shared, so the checks
  // for exactly one call would otherwise count those of earlier tests.
  modalService.dismiss.mockClear();
  modalService.show.mockClear();
});

async function open(data: ActionSheetData) {
  // One test opens two sheets in a row, and a testing module cannot be configured again once it
  // has created a component.
  TestBed.resetTestingModule().configureTestingModule({
    providers: [
      { provide: ModalService, useValue: modalService },
      { provide: MODAL_DATA, useValue: data },
    ],
  });
  const fixture = TestBed.createComponent(ActionSheetPage);
  await fixture.whenStable();
  const sheet: HTMLElement = fixture.nativeElement;
  // Compares the whole trimmed text, while tap below is content with a label that contains the
  // words.
  const buttonNamed = (text: string) =>
    [...sheet.querySelectorAll('button')].find((button) => button.textContent.trim() === text)!;
  // A click changes signals, and the DOM follows only with the next change detection; reading it
  // without this wait would show the old state.
  const change = async (act: () => void) => {
    act();
    await fixture.whenStable();
  };
  return {
    sheet,
    tap: (text: string) =>
      change(() =>
        [...sheet.querySelectorAll('label')]
          .find((label) => label.textContent.includes(text))!
          .querySelector('input')!
          .click(),
      ),
    press: (text: string) => change(() => buttonNamed(text).click()),
    canSave: () => !buttonNamed('Save').disabled,
    checked: () => [...sheet.querySelectorAll('input')].map((input) => input.checked),
  };
}

/**
 * For example, accounts(true, false, false) gives Account 1 to Account 3 with the values 1 to 3,
 * the first of them ticked.
 */
const accounts = (...checked: boolean[]): ActionSheetItem[] =>
  checked.map((on, i) => ({ text: `Account ${i + 1}`, value: i + 1, checked: on }));
/**
 * A missing flag becomes false, so the result can be compared with plain booleans.
 */
const choice = (items: ActionSheetItem[]) => items.map((item) => !!item.checked);

it.each([
  { mode: 'multiSelect', afterTap: [true, true, false] },
  { mode: 'singleSelect', afterTap: [false, true, false] },
])('$mode: only saving writes the choice back, before the sheet closes', async (example) => {
  const items = accounts(true, false, false);
  // Both sheets below are opened on this same object, so a tick that leaked from the cancelled one
  // would show in the items.
  const data = { items, [example.mode]: true, submitTitle: 'Save' };

  const cancelled = await open(data);
  await cancelled.tap('Account 2');
  expect(cancelled.checked()).toEqual(example.afterTap);
  await cancelled.press('Cancel');
  expect(modalService.dismiss).toHaveBeenLastCalledWith({ buttonClicked: 'cancel' });
  expect(choice(items)).toEqual([true, false, false]);

  // The check runs at the moment dismiss is called, because a check after the press could not tell
  // whether the choice was written before or after the closing. It holds for one call, then the
  // default implementation answers again.
  modalService.dismiss.mockImplementationOnce(async () => {
    expect(choice(items)).toEqual(example.afterTap);
    return true;
  });
  const saved = await open(data);
  await saved.tap('Account 2');
  await saved.press('Save');
  expect(modalService.dismiss).toHaveBeenLastCalledWith({ buttonClicked: 'apply' });
});

it('offers to save only a choice, and counts it', async () => {
  const { sheet, tap, press, canSave } = await open({
    items: accounts(false, false),
    multiSelect: true,
    submitTitle: 'Save',
    enableClear: true,
    // Counts the items it is handed, which are the sheet's copy; the opener's own items stay
    // unticked throughout this test.
    getDynamicSubtitles: ({ items }) => [`${choice(items!).filter(Boolean).length} selected`],
  });
  const subTitle = () => sheet.querySelector('.zt-action-sheet__sub-title')!.textContent;
  expect([canSave(), subTitle()]).toEqual([false, '0 selected']);
  await tap('Account 1');
  expect([canSave(), subTitle()]).toEqual([true, '1 selected']);
  await press('Clear');
  expect([canSave(), subTitle()]).toEqual([false, '0 selected']);
});

it('closes a plain list with the pick, unless the option keeps it open', async () => {
  const handler = vi.fn();
  const items = [
    { text: 'Copy BSB', value: 'bsb', handler, doNotDismiss: true },
    { text: 'Copy both', value: 'both', handler },
  ];
  const { tap } = await open({ items });
  await tap('Copy BSB');
  expect(modalService.dismiss).not.toHaveBeenCalled();
  await tap('Copy both');
  // The handler and dismiss both get this result. The item is compared by its content, so it may
  // be the sheet's copy of the opener's item.
  const result = { buttonClicked: 'select', item: items[1] };
  expect(handler).toHaveBeenLastCalledWith(result);
  expect(modalService.dismiss).toHaveBeenCalledExactlyOnceWith(result);
});

it('takes the choice of a plain list back and closes, as there is no button to save it', async () => {
  const data: ActionSheetData = {
    title: 'Category',
    items: [{ text: 'Groceries', value: 'groceries' }],
    selectedValue: 'groceries',
    enableClear: true,
  };
  const { press } = await open(data);
  await press('Clear');
  expect(data.selectedValue).toBeNull();
  expect(modalService.dismiss).toHaveBeenCalledExactlyOnceWith({ buttonClicked: 'apply' });
});

it('reports a pick whose handler opens the next sheet', async () => {
  // The call to create is not awaited, as in a real handler. It lets one microtask pass before it
  // dismisses anything, which gives the pick time to close its own sheet first.
  const handler = () => void TestBed.inject(ActionSheetService).create({ title: 'Next' });
  const items = [{ text: 'Weekly', value: 'weekly', handler }];
  const { tap } = await open({ items });
  await tap('Weekly');
  // The service loads the page with a dynamic import before it calls show, so the end of the tap
  // does not mean that the next sheet has been asked for.
  await vi.waitFor(() => expect(modalService.show).toHaveBeenCalled());
  // A second call to dismiss follows from create, without a result. Were the order reversed, the
  // first sheet would close without reporting its pick.
  expect(modalService.dismiss).toHaveBeenNthCalledWith(1, {
    buttonClicked: 'select',
    item: items[0],
  });
});
