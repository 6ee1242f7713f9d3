/*
 * Checks the path of a customer's documents through an identity check: which are offered, what is
 * sent, and how search results and refusals are read. The functions under test are pure, so each
 * case passes plain objects and compares what comes back. The names for a Medicare card are
 * covered too, since the chosen one decides what is sent of the card.
 */
import {
  getIdentityDetails,
  getIdentityTypeOptions,
  KycResult,
  mapIdSearchResults,
} from './identity-check';
import { buildValidateCustomerIdPayloadV2, resultOfRefusal } from './identity-check-request';
import { IdentityType } from './identity-document';
import { buildMedicareNameOptions, medicareNoMiddleName } from './medicare';

const noFailures = {
  customerIdDriverLicenceFailCount: 0,
  customerIdPassportFailCount: 0,
  customerIdMedicareFailCount: 0,
  customerIdBirthCertificateFailCount: 0,
};

// The limit is three failures: a licence with 3 is no longer offered, while a passport with 2
// still is. Age only adds documents to the list.
it.each([
  [noFailures, false, ['driversLicense', 'passport']],
  [noFailures, true, ['driversLicense', 'passport', 'medicare', 'birthCertificate']],
  [{ ...noFailures, customerIdDriverLicenceFailCount: 3 }, false, ['passport']],
  [{ ...noFailures, customerIdPassportFailCount: 2 }, false, ['driversLicense', 'passport']],
])('offers the documents that are open after %o, under age: %s', (counts, underAge, types) => {
  expect(getIdentityTypeOptions(counts, underAge).map(({ value }) => value)).toEqual(types);
});

// Sources are matched by the code within their name: "DL-NSW" contains "DL" and "DFAT-AP" contains
// "AP". "AEC-ER" contains none, and a Medicare result without a search is dropped, so two of four
// remain.
it('finds the documents among what the registers said', () => {
  const { FAIL, NULL, PASS } = KycResult;
  expect(
    mapIdSearchResults([
      { name: 'DL-NSW', result: FAIL },
      { name: 'DFAT-AP', result: PASS },
      { name: 'MEDICARE-CARD', result: NULL },
      { name: 'AEC-ER', result: PASS },
    ]),
  ).toEqual([
    { searchIdResult: FAIL, searchResultIdType: IdentityType.DriverLicence },
    { searchIdResult: PASS, searchResultIdType: IdentityType.AustralianPassport },
  ]);
});

it('sends the verified licence along with a corrected Medicare card, without the printed name', () => {
  const card = {
    cardColour: 'G',
    cardNumber: '2123456701',
    expiryDate: '2030-04',
    referenceNumber: '2',
  } as const;
  const licence = { number: '12345678' };
  // The card is rebuilt from chosen fields, which loses nameOnCard, and the marker for no middle
  // name is not sent as if it were a name. The verified licence is merged in although no second
  // document is given.
  const documents = getIdentityDetails({
    identityType: IdentityType.Medicare,
    identityDetail: { ...card, nameOnCard: 'Kim Ng', middleNameOnCard: medicareNoMiddleName },
    validIdentityDetails: { driversLicense: licence },
  });
  expect(documents).toEqual({ driversLicense: licence, medicare: card });
});

it('tells the bank the flat of an address that came from the bank', () => {
  const request = buildValidateCustomerIdPayloadV2(
    { creditBureauConsent: false, customerIdValidateResult: null },
    {
      dateOfBirth: '1990-01-01',
      email: 'kim@example.com',
      firstName: 'Kim',
      middleName: null,
      lastName: 'Ng',
      residentialAddress: { streetNumber: '12', flatOrBoxNumber: '5', flatOrBoxType: 'Unit' },
      userId: 'u1',
    },
    {},
  );
  expect(request.residentialAddress).toMatchObject({ streetNumber: '12', flatOrBoxNumber: '5' });
  // The credit bureau comes last in the list, and its consent follows creditBureauConsent.
  expect(request.consents.at(-1)).toEqual({ isProvided: false, name: 'VEDA-CBCONS' });
  // No earlier result means no enquiry id, so the key itself must be absent, not just empty.
  expect(request).not.toHaveProperty('enquiryId');
});

it('lets a politically exposed person pass, and leaves other refusals to the caller', () => {
  const refusal = (code: string) => ({ error: { stackError: { code } } });
  expect(resultOfRefusal(refusal('OBP-20027'))).toMatchObject({
    overallOutcomePassed: true,
    sanctionsPassed: true,
    enquiryId: null,
  });
  // This code is not in the table of outcomes.
  expect(resultOfRefusal(refusal('FEA-432'))).toBeUndefined();
});

it('offers each way to print two middle names', () => {
  const name = { firstName: 'Kim', middleName: 'Anna Maria', lastName: 'Ng' };
  // Each middle name can be an initial or whole, which gives A, ANNA, M and MARIA, then 2 × 2
  // pairs. With the name that has no middle part, that makes 9, and the order counts.
  expect(buildMedicareNameOptions(name).map(({ text }) => text)).toEqual([
    'KIM NG',
    'KIM A NG',
    'KIM ANNA NG',
    'KIM M NG',
    'KIM MARIA NG',
    'KIM A M NG',
    'KIM A MARIA NG',
    'KIM ANNA M NG',
    'KIM ANNA MARIA NG',
  ]);
});
