/*
 * Submits a value in each identity field and compares the error text, where an empty text means
 * that the value was accepted. The inputs column sets what the rules depend on, such as the state
 * or country. A last test changes the state while the value stays.
 */
import { submittedField } from '../testing';
import { DriverCardNumberInputComponent } from './driver-card-number-input.component';
import { DriverLicenceInputComponent } from './driver-licence-input.component';
import { MedicareInputComponent } from './medicare-input.component';
import { PassportInputComponent } from './passport-input.component';
import { ReferralCampaignInputComponent } from './referral-campaign-input.component';
import { TfnInputComponent } from './tfn-input.component';
import { TinInputComponent } from './tin-input.component';

const nsw = { stateOrTerritory: 'NSW' };
const vic = { stateOrTerritory: 'VIC' };
const abroad = { internationalPassport: true };

// Neighbouring rows differ in the one thing under test. Without a state, x-1 passes; for NSW, 12-4
// is both too short and malformed, and the pattern's text wins. The Medicare numbers differ in the
// ninth digit only. An eight-digit tax file number fails the pattern, while 123456789 passes it
// and fails the number check, whose text has a capital T. The same TIN is refused for the USA and
// accepted for France.
it.each([
  [DriverLicenceInputComponent, {}, '', 'Enter drivers licence number.'],
  [DriverLicenceInputComponent, {}, 'x-1', ''],
  [
    DriverLicenceInputComponent,
    nsw,
    '12345',
    'Drivers licence number requires at least 6 characters.',
  ],
  [DriverLicenceInputComponent, nsw, '12-4', 'Please enter a valid drivers licence number.'],
  [DriverLicenceInputComponent, vic, '1', ''],
  [
    DriverLicenceInputComponent,
    vic,
    '12345678901',
    'Drivers licence number cannot be more than 10 digits.',
  ],
  [
    DriverCardNumberInputComponent,
    nsw,
    '2A12345678',
    'Please enter a valid drivers licence card number.',
  ],
  [DriverCardNumberInputComponent, vic, 'P1234567', ''],
  [MedicareInputComponent, {}, '', 'Enter medicare card number.'],
  [MedicareInputComponent, {}, '2123456701', ''],
  [MedicareInputComponent, {}, '2123456711', 'Please enter a valid medicare number.'],
  [PassportInputComponent, {}, 'PA1234567', ''],
  [PassportInputComponent, {}, 'N123456', 'Please enter a valid document number.'],
  [PassportInputComponent, abroad, 'AB12345', ''],
  [PassportInputComponent, abroad, '1234567', 'Please enter a valid document number.'],
  [
    PassportInputComponent,
    abroad,
    'AB1234',
    'Passport document number requires at least 7 letters.',
  ],
  [TfnInputComponent, {}, '', 'Enter tax file number.'],
  [TfnInputComponent, {}, '12345678', 'Please enter a valid tax file number.'],
  [TfnInputComponent, {}, '123456789', 'Please enter a valid Tax file number.'],
  [TfnInputComponent, {}, '123456782', ''],
  [TinInputComponent, { country: 'USA' }, '12-345-678', 'Please enter a valid TIN.'],
  [TinInputComponent, { country: 'FRA' }, '12-345-678', ''],
  [ReferralCampaignInputComponent, {}, '', 'Enter your referral code.'],
])('%o with %o and "%s" says "%s"', async (type, inputs, value, text) => {
  const { error } = await submittedField(type, value, inputs);

  expect(error()).toBe(text);
});

it('checks the number anew when another state issued the licence', async () => {
  // Six letters and digits satisfy NSW, so the error below can only come from the new state.
  const { error, fixture } = await submittedField(DriverLicenceInputComponent, 'AB1234', nsw);
  expect(error()).toBe('');

  // Nobody types or submits again: the change of state alone has to renew the check.
  fixture.componentRef.setInput('stateOrTerritory', 'QLD');
  await fixture.whenStable();
  expect(error()).toBe('Please enter a valid drivers licence number.');
});
