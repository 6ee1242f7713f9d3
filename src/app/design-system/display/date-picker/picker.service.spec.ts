/*
 * Checks how each way of closing the wheel becomes the promise's answer and which callback runs.
 * Each row gives a close result, the expected answer and the expected callbacks; the modal itself
 * is never shown.
 */
import { TestBed } from '@angular/core/testing';
import { ModalRequest, ModalService } from '../../../core/overlays/modal.service';
import { PickerResult, PickerService } from './picker.service';

// The wheel is large, and loads at its first use.
beforeAll(() => import('./picker.modal'), 30_000);

it.each<[string, PickerResult | undefined, unknown, { selects?: number; cancels?: true }]>([
  ['the confirmed value', { value: 12 }, 12, { selects: 12 }],
  ['a cancel', { cancel: true }, { cancel: true }, { cancels: true }],
  ["the device's back button", { systemBackButton: true }, { cancel: true }, { cancels: true }],
  ['the value it began with when the app closes it', undefined, 7, {}],
])('answers with %s', async (_, result, answer, { selects, cancels }) => {
  // Stands in for the modal by reporting the dismissal straight away with the row's result.
  const show = async ({ didDismiss }: ModalRequest<PickerResult>) => didDismiss?.(result);
  TestBed.configureTestingModule({ providers: [{ provide: ModalService, useValue: { show } }] });
  const onSelect = vi.fn();
  const onCancel = vi.fn();

  expect(await TestBed.inject(PickerService).openPicker({ onSelect, onCancel }, 7)).toEqual(answer);
  // An empty row expects neither callback, only the starting value 7.
  expect(onSelect.mock.calls).toEqual(selects ? [[selects]] : []);
  expect(onCancel).toHaveBeenCalledTimes(cancels ? 1 : 0);
});
