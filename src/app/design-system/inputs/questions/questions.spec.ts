/*
 * Renders question components into an empty `FormGroup` and checks what they leave in it:
 * validity, raw value, and the answer that the helper functions read from it. Search pages are
 * replaced by a stub that stores the dismiss callback of the last request in `choose`, so a test
 * first taps the field that opens the page and then calls `choose` with a result. The last test
 * also replaces the action sheet, which there answers at once.
 */
import { TestBed } from '@angular/core/testing';
import { FormGroup } from '@angular/forms';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalRequest, ModalService } from '../../../core/overlays/modal.service';
import { processTaxInfo } from '../../../data/onboarding/account-creation.service';
import {
  ActionSheetData,
  ActionSheetResult,
  ActionSheetShowOptions,
} from '../../foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../foundation/action-sheet/action-sheet.service';
import { SourceOfWealthInputComponent } from '../source-of-wealth/source-of-wealth-input.component';
import { addressAnswer, AddressQuestionComponent } from './address-question.component';
import { NotWorkingReasonQuestionComponent } from './not-working-reason-question.component';
import { TaxNumberQuestionComponent } from './tax-number-question.component';
import {
  taxResidencyAnswer,
  TaxResidencyQuestionComponent,
} from './tax-residency-question.component';

/**
 * Undefined until a component has asked for a modal, so a tap on the opening field has to come
 * first. Each further request overwrites it.
 */
let choose: (country: object) => void;

// Runs before `render`, because providers can't be changed once the test injector has been
// created.
beforeEach(() => {
  // Only `didDismiss` is wired. A component that takes its result in `willDismiss` would get
  // nothing from this stub.
  const show = ({ didDismiss }: ModalRequest<object>) => (choose = (found) => didDismiss?.(found));
  TestBed.configureTestingModule({
    providers: [
      { provide: ModalService, useValue: { show } },
      { provide: DialogService, useValue: {} },
    ],
  });
});

/**
 * A string has to match the whole text of one element, so 'No' doesn't hit longer labels. With no
 * match or several, `getByText` throws and the test fails there.
 */
const tap = (name: string | RegExp) => userEvent.click(screen.getByText(name));
const home = {
  streetNumber: '1',
  streetName: 'High',
  suburb: 'Yass',
  state: 'NSW',
  postcode: '2582',
};

// The mail address has only a suburb, so the form is invalid until the box says that it equals the
// home address. Unticking it makes the incomplete address count again.
it('sends mail home unless another address is given', async () => {
  const form = new FormGroup({});
  await render(AddressQuestionComponent, { inputs: { controlGroup: form } });
  form.patchValue({ residentialAddress: home, primaryAddress: { suburb: 'Yass' } });
  expect(form.valid).toBe(false);
  await tap(/is the same as/);
  expect(form.valid).toBe(true);
  expect(addressAnswer(form).primaryAddress).toEqual(home);
  await tap(/is the same as/);
  expect(form.valid).toBe(false);
});

// 128 is not among the reasons, so the component resets the control to null and the form stays
// invalid. 6 is one of them and stays.
it('takes no job for the reason why somebody does not work', async () => {
  const form = new FormGroup({});
  await render(NotWorkingReasonQuestionComponent, { inputs: { controlGroup: form } });
  form.patchValue({ occupationId: 128 });
  expect(form.valid).toBe(false);
  form.patchValue({ occupationId: 6 });
  expect(await screen.findByLabelText("I'm retired")).toBeChecked();
  expect(form.valid).toBe(true);
});

// Germany is chosen under "Yes", left out of the answer under "No", and back after the second
// "Yes". The rows therefore have to survive outside the form while the answer is "No".
it('forgets the tax countries of a customer who pays taxes only here, and finds them again', async () => {
  const controlGroup = new FormGroup({});
  await render(TaxResidencyQuestionComponent, { inputs: { controlGroup } });
  expect(controlGroup.valid).toBe(false);
  await tap('Yes');
  expect(controlGroup.valid).toBe(false);
  await tap('Country');
  choose({ code: 'DEU', name: 'Germany' });
  await tap('No');
  expect(controlGroup.valid).toBe(true);
  expect(taxResidencyAnswer(controlGroup)).toEqual({ fatcaNotApplicable: 'no', taxCountries: [] });
  await tap('Yes');
  expect(controlGroup.valid).toBe(false); // the number is missing
  expect(taxResidencyAnswer(controlGroup).taxCountries).toMatchObject([{ country: 'DEU' }]);
});

// A mandatory country replaces the yes or no question, so the answer reads 'yes' without a tap and
// only the number keeps the form invalid.
it('asks a citizen of the United States only for the number there', async () => {
  const controlGroup = new FormGroup({});
  const mandatoryCountries = [{ country: 'USA', name: 'United States of America' }];
  await render(TaxResidencyQuestionComponent, { inputs: { controlGroup, mandatoryCountries } });
  expect(screen.queryByText('No')).toBeNull();
  expect(controlGroup.valid).toBe(false);
  await userEvent.type(screen.getByLabelText(/Tax identification number/), '123456789');
  expect(controlGroup.valid).toBe(true);
  expect(taxResidencyAnswer(controlGroup)).toMatchObject({
    fatcaNotApplicable: 'yes',
    taxCountries: [{ country: 'USA', identifier: '123456789' }],
  });
});

it('takes a tax file number or the reason for having none, never both', async () => {
  const controlGroup = new FormGroup({});
  await render(TaxNumberQuestionComponent, { inputs: { controlGroup } });
  await userEvent.type(screen.getByLabelText(/Tax file number/), '123 456 782');
  // The spaces typed into the field are gone from the processed number.
  expect(processTaxInfo(controlGroup.value)).toEqual({
    taxNumber: '123456782',
    taxExemptionReason: null,
  });
  // Ticking the box clears the number typed above. The form is then invalid until a reason is
  // picked.
  await tap(/claim a TFN exemption/);
  expect(controlGroup.valid).toBe(false);
  await tap(/disability support pension/);
  expect(controlGroup.valid).toBe(true);
  const taxExemptionReason = 'Pensioner (Aged, Invalid or Service)';
  expect(processTaxInfo(controlGroup.value)).toEqual({ taxNumber: null, taxExemptionReason });
  // Unticking drops the reason but doesn't bring the number back, so both end as null, which is
  // allowed.
  await tap(/claim a TFN exemption/);
  expect(processTaxInfo(controlGroup.value)).toEqual({ taxNumber: null, taxExemptionReason: null });
});

it('keeps the sources of each country, and nothing of a choice that was broken off', async () => {
  // The stub reads this variable at the moment a sheet closes, so assigning it later changes how
  // the next sheet ends.
  let answer: ActionSheetResult = {};
  const create = (data: ActionSheetData, { willDismiss }: ActionSheetShowOptions) => {
    // Ticks the second source, Gift, even when the sheet is then dismissed without a button. That
    // shows that ticks alone are not taken over.
    data.items![1].checked = true;
    willDismiss?.(answer);
  };
  // Has to precede `render`, which creates the injector.
  TestBed.overrideProvider(ActionSheetService, { useValue: { create } });
  const controlGroup = new FormGroup({});
  await render(SourceOfWealthInputComponent, {
    inputs: {
      controlGroup,
      sourceList: [
        { text: 'Salary', value: 1 },
        { text: 'Gift', value: 2 },
      ],
    },
  });
  await tap('Country');
  // First the search page closes with an empty record, then a country is found but its sheet ends
  // without 'apply'. Neither may leave an entry behind.
  choose({});
  choose({ code: 'NZL', name: 'New Zealand' });
  expect(controlGroup.value).toEqual({ sourceOfWealth: null });
  answer = { buttonClicked: 'apply' };
  // No second tap is needed: `choose` still holds the callback of the last request.
  choose({ code: 'NZL', name: 'New Zealand' });
  const country = { code: 'NZL', name: 'New Zealand' };
  expect(controlGroup.value).toEqual({
    sourceOfWealth: [{ country, sources: [{ text: 'Gift', value: 2 }] }],
  });
  // The button named after the country takes its entry away, and without entries the form is
  // invalid again.
  await userEvent.click(await screen.findByRole('button', { name: /New Zealand/ }));
  expect(controlGroup.valid).toBe(false);
});
