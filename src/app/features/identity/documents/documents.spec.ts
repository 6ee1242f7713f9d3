/*
 * Checks the document fields together with the form functions around them. `open()` builds a form
 * from stored details, renders the fields on it and returns the form with a helper for the
 * selects. Each test then changes something on screen and compares what `documentOf` makes of the
 * form.
 */
import { TestBed } from '@angular/core/testing';
import { render, screen } from '@testing-library/angular';
import userEvent from '@testing-library/user-event';
import { IdentityDetail, IdentityType } from '../../../data/identity-documents/identity-document';
import type {
  ActionSheetData,
  ActionSheetShowOptions,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { DocumentComponent } from './document.component';
import { documentForm, documentOf } from './document-form';

const { BirthCertificate, Medicare } = IdentityType;
const customerName = { firstName: 'Kim', middleName: 'Anna', lastName: 'Ng' };

/**
 * The answer that the stubbed action sheet will pick; it is read only when a select opens its
 * sheet.
 */
let pick: string;

async function open(type: IdentityType, detail: IdentityDetail | null) {
  // Stands in for the real sheet: it closes at once, reporting the item whose text equals `pick`.
  const create = async (
    { items }: ActionSheetData,
    { didDismiss }: ActionSheetShowOptions,
  ): Promise<void> =>
    didDismiss?.({ buttonClicked: 'select', item: items?.find(({ text }) => text === pick) });
  TestBed.configureTestingModule({
    providers: [{ provide: ActionSheetService, useValue: { create } }],
  });
  const controlGroup = documentForm(detail);
  await render(DocumentComponent, { inputs: { type, controlGroup, customerName } });
  const choose = async (field: string, answer: string) => {
    // Has to be set before the click, because the stub looks it up while the click is being
    // handled.
    pick = answer;
    await userEvent.click(await screen.findByRole('button', { name: new RegExp(field) }));
    await screen.findByText(answer);
  };
  return { controlGroup, choose };
}

it('asks for what the state prints on a birth certificate, and forgets the number of another state', async () => {
  const { controlGroup, choose } = await open(BirthCertificate, {
    registrationState: 'NSW',
    birthCertificateDocumentField: 'Registration number',
    registrationNumber: '1234567',
  });
  expect(await screen.findByLabelText('Registration Number')).toHaveValue('1234567');

  await choose('State or territory', 'QLD');
  await userEvent.type(await screen.findByLabelText('Certificate Number'), '123456789');
  // Nine digits are too few for QLD; the tenth, typed next, makes the form valid.
  expect(controlGroup.valid).toBe(false);
  await userEvent.type(screen.getByLabelText('Certificate Number'), '0');
  // Choosing the same state again must not wipe the number, as the ten digits expected below show.
  await choose('State or territory', 'QLD'); // once more
  expect(controlGroup.valid).toBe(true);
  // `toEqual` ignores undefined values but not null, so the NSW registration number has to be gone
  // rather than merely emptied.
  expect(documentOf(BirthCertificate, controlGroup.value, customerName)).toEqual({
    registrationState: 'QLD',
    birthCertificateDocumentField: 'Certificate number',
    certificateNumber: '1234567890',
  });
});

it('shows a Medicare card as it was typed, with the printed name', async () => {
  const card: IdentityDetail = {
    cardColour: 'Y',
    cardNumber: '2123456701',
    expiryDate: '2040-05-31',
    middleNameOnCard: 'ANNA',
    nameOnCard: 'Kim ANNA Ng',
    referenceNumber: '2',
  };
  const { controlGroup } = await open(Medicare, card);
  await screen.findByText('KIM ANNA NG');
  expect(await screen.findByLabelText('Day')).toHaveValue('31');
  // A round trip: `documentForm` reduces the name to 'ANNA', and `documentOf` joins it with first
  // and last name to 'Kim ANNA Ng' again.
  expect(documentOf(Medicare, controlGroup.value, customerName)).toEqual(card);

  // Green cards end with a month.
  await userEvent.click(screen.getByText('Green'));
  expect(screen.queryByLabelText('Day')).toBeNull();
  // The day is cut from the stored date as well as from the screen: '2040-05-31' becomes
  // '2040-05'.
  expect(controlGroup.value).toMatchObject({ expiryDate: '2040-05' });
});
