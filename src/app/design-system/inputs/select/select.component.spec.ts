import { TestBed } from '@angular/core/testing';
import {
  ActionSheetData,
  ActionSheetResult,
  ActionSheetShowOptions,
} from '../../foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../foundation/action-sheet/action-sheet.service';
import { submittedField } from '../testing';
import { GenderSelectComponent } from './gender-select.component';
import { SelectComponent } from './select.component';

/** A customer who does this with the sheet. */
function useSheet(answer: (data: ActionSheetData) => ActionSheetResult | undefined): void {
  const create = async (data: ActionSheetData, { didDismiss }: ActionSheetShowOptions) =>
    didDismiss?.(answer(data));
  TestBed.configureTestingModule({
    providers: [{ provide: ActionSheetService, useValue: { create } }],
  });
}

async function openSheet(field: SelectComponent): Promise<void> {
  field.showOptions(new Event('click'), 0);
  await new Promise((resolve) => setTimeout(resolve, 10));
}

it('takes the option that was picked, and lets go of it where it may', async () => {
  let pick = 'Female';
  useSheet(({ items }) => ({
    buttonClicked: 'select',
    item: items?.find(({ text }) => text === pick),
  }));
  const { fixture, group, error } = await submittedField(GenderSelectComponent, null);
  expect(error()).toBe('Select your gender.');
  await openSheet(fixture.componentInstance);
  expect(group.value).toEqual({ gender: 'Female' });

  fixture.componentRef.setInput('required', false);
  pick = 'Unselect';
  await openSheet(fixture.componentInstance);
  expect(group.value).toEqual({ gender: null });
});

it.each<[string, ActionSheetResult | undefined, string[] | null]>([
  ['saves', { buttonClicked: 'apply' }, ['Gift']],
  ['cancels', { buttonClicked: 'cancel' }, ['Salary']],
  ['goes back', { systemBackButton: true }, ['Salary']],
  ['taps beside the sheet', undefined, ['Salary']],
])('with several choices, a customer who %s', async (_, result, value) => {
  useSheet(({ items }) => {
    items!.forEach((item) => (item.checked = !item.checked));
    return result;
  });
  const inputs = { id: 'funds', label: 'Funds', multiSelect: true, options: ['Salary', 'Gift'] };
  const { fixture, group, error } = await submittedField(SelectComponent, ['Salary'], inputs);
  await openSheet(fixture.componentInstance);
  expect(group.value).toEqual({ funds: value });
  await fixture.whenStable();

  fixture.nativeElement.querySelector('li button').click();
  await fixture.whenStable();
  expect(group.value).toEqual({ funds: null });
  expect(error()).toBe('Add your funds.');
});

it('keeps its value until options arrive that do not have it', async () => {
  useSheet(() => undefined);
  const { fixture, group } = await submittedField(SelectComponent, 'VIC', { id: 'state' });
  const offer = async (options: string[]) => {
    fixture.componentRef.setInput('options', options);
    await fixture.whenStable();
  };
  await offer([]);
  await offer(['SA', 'VIC']);
  expect(group.value).toEqual({ state: 'VIC' });
  await offer(['SA']);
  expect(group.value).toEqual({ state: null });
});
