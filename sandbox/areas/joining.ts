/*
 * Takes a person from a mobile number to a customer. Sign-up finds the applicant for the number
 * and sends a code, and activation exchanges that code for a full session. The joining routes then
 * work on c.var.customer, and two of them end in join, either with details from the request or
 * with those of a completed application. Until then isJoining stays set, and customersOnly turns
 * such a person away. Certain mobile numbers in applicantsOf choose a special course, such as a
 * refusal or accounts that fail to open.
 */
import { Hono } from 'hono';
import type { MiddlewareHandler } from 'hono';
import type { CreateCustomerRequest } from '../../src/app/data/onboarding/create-customer-request.ts';
import type { Customer } from '../data/customers.ts';
import { applicantsOf, findApplicant, welcome } from '../new-applicant.ts';
import { fail, refuse } from '../replies.ts';
import { openSession } from '../sessions.ts';
import type { Bank, BankContext, BankEnv } from '../state.ts';
import { checkSecurityCode, codeRefusals, sendSecurityCode } from '../step-up.ts';

/**
 * Brings a number into the local form: '+61 412 345 678' becomes '61412345678' and then
 * '0412345678'. A missing number becomes an empty string, which the test in sign-up refuses.
 */
const digits = (mobileNumber = '') => mobileNumber.replace(/\D/g, '').replace(/^61/, '0');

/** Making a login: the mobile number, and the code that is sent to it. */
export function signUp(bank: Bank): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .post('/onboarding/signup', async (c) => {
      const mobileNumber = digits((await c.req.json<{ mobileNumber?: string }>()).mobileNumber);
      if (!/^04\d{8}$/.test(mobileNumber)) {
        return fail(c, 400, 'Which mobile number?');
      }
      const applicant = findApplicant(bank, mobileNumber);
      // This session only knows who is named. The refresh token is not handed out before the code
      // is confirmed.
      const { tokens } = openSession(bank, 'named', applicant);
      return c.json({
        accessToken: tokens.accessToken,
        otpUuid: sendSecurityCode(bank, 'SIGN_UP').otpUuid,
        providerAlias: 'v2',
        authProviderUserId: applicant.userId,
        username: applicant.username,
      });
    })
    .post('/onboarding/activate', async (c) => {
      const request = await c.req.json<Record<string, string | undefined>>();
      const applicant = bank.customers.find(({ userId }) => userId === request.authProviderUserId);
      // User id and mobile number must belong together. The number is normalised as in sign-up, so
      // both ways of writing it match.
      if (!applicant || applicant.details.mobileNumber !== digits(request.mobileNumber)) {
        return fail(c, 400, 'Who is it?');
      }
      // The code is checked before the question whether the person is a customer already, so that
      // only somebody with the right code is told.
      const check = checkSecurityCode(bank, request.otpUuid ?? '', request.activationToken ?? '');
      if (check !== 'right') {
        return refuse(c, ...codeRefusals[check]);
      }
      if (!applicant.isJoining) {
        return refuseKnownCustomer(c);
      }
      const { tokens } = openSession(bank, 'loggedIn', applicant);
      const { userId, username } = applicant;
      return c.json({ ...tokens, refreshExpiresIn: bank.tokenLifetime, userId, username });
    });
}

/** What people who are joining may ask for, besides their ways to log in. */
export function joining(bank: Bank): Hono<BankEnv> {
  return new Hono<BankEnv>()
    .get('/onboarding/progress/:deviceId', (c) => {
      // Progress belongs to the device and not to a person; each save replaces the one before.
      const saved = bank.savedProgress[c.req.param('deviceId')];
      return saved ? c.json(saved) : fail(c, 404, 'Nothing was saved from this device.');
    })
    .put('/onboarding/progress/:deviceId', async (c) => {
      bank.savedProgress[c.req.param('deviceId')] = await c.req.json<object>();
      return c.body(null, 204);
    })
    .post('/onboarding/application/:id/csid/:sessionId', (c) => c.body(null, 204))
    .get('/onboard/version', (c) => {
      const { mobileNumber } = c.var.customer.details;
      // Two special numbers get the home loan version with its prepared person, and only one of
      // them counts as verified. All others get version1.
      const kycVerified = mobileNumber === applicantsOf.homeLoan;
      return kycVerified || mobileNumber === applicantsOf.homeLoanUnverified
        ? c.json({ origin: 'version2', kycVerified, ...homeLoanApplicant })
        : c.json({ origin: 'version1' });
    })
    .post('/onboarding/v3/customer', async (c) => {
      const { account, customer } = await c.req.json<CreateCustomerRequest>();
      // Comes before the check of the details: who may not join gets that answer even when fields
      // are missing.
      const refusal = refuseToJoin(c);
      if (refusal) {
        return refusal;
      }
      // Puts all that is required into one object, so that the first empty value names the gap.
      // Lists are tested by length, as an empty list would count as given. Home loan applicants
      // need no kycEnquiryId, because their flag stands in for it. The postcode is that of the
      // second address, and each field of the account needs a value too.
      const missing = Object.entries({
        ...account,
        firstName: customer.firstName,
        lastName: customer.lastName,
        dateOfBirth: customer.dateOfBirth,
        email: customer.email,
        userId: customer.userId,
        postcode: customer.customerAddress[1]?.postcode,
        kycEnquiryId: customer.isHomeloanApplicant || customer.kycEnquiryId,
        natureAndPurposeOfRelationship: customer.natureAndPurposeOfRelationship?.length,
        jurisdictionSourceOfWealth: customer.jurisdictionSourceOfWealth.length,
      }).find(([, value]) => !value);
      if (missing) {
        return fail(c, 400, `Missing ${missing[0]}`);
      }
      // The exclamation marks rely on the check above, which has ruled out missing values.
      return join(c, {
        firstName: customer.firstName!,
        middleName: customer.middleName ?? undefined,
        lastName: customer.lastName!,
        dateOfBirth: customer.dateOfBirth!,
        email: customer.email!,
        addresses: customer.customerAddress as Customer['details']['addresses'],
      });
    })
    .post('/onboarding/customer/self', async (c) => {
      const { userDetailId } = await c.req.json<{ userDetailId?: string }>();
      const application = bank.applications.find(({ id }) => id === userDetailId);
      const refusal = refuseToJoin(c);
      // A refusal goes ahead of the complaint about the application, and an unknown application
      // counts as incomplete.
      if (refusal || !application?.identityTaken) {
        return refusal ?? fail(c, 400, 'This application is not complete.');
      }
      const { email } = application.details as { email: string };
      // Relies on identityTaken being set only on applications that have an identity.
      const person = application.identity!.person as Partial<Customer['details']>;
      return join(c, { ...person, email });
    });
}

/** Whoever is still joining has no data yet. */
export const customersOnly: MiddlewareHandler<BankEnv> = async (c, next) =>
  c.var.customer.isJoining ? fail(c, 403, 'Not a customer yet.') : next();

const refuseKnownCustomer = (c: BankContext) =>
  refuse(c, 'CXE_CUSTOMER-USER_ALREADY_REGISTERED', 'This person is a customer already.');

/**
 * Undefined means that the person may join. Known customers are turned away first, whatever their
 * number.
 */
function refuseToJoin(c: BankContext): Response | undefined {
  const { isJoining, details } = c.var.customer;
  if (!isJoining) {
    return refuseKnownCustomer(c);
  }
  return details.mobileNumber === applicantsOf.fraud
    ? refuse(c, 'FEA-430', "We can't open an account.")
    : undefined;
}

function join(c: BankContext, details: Partial<Customer['details']>): Response {
  const { customer } = c.var;
  // Read before welcome receives the new details, so the answer and the test below use the values
  // from before.
  const { customerId, mobileNumber } = customer.details;
  welcome(customer, details);
  if (mobileNumber === applicantsOf.accountErrors) {
    // Keeps the first account only, to agree with the answer, which reports savings and bills as
    // not opened.
    customer.accounts.length = 1;
    return c.json({ customerId, accountErrors: [{ type: 'SAVINGS' }, { type: 'BILLS' }] });
  }
  return c.json({ customerId });
}

const homeLoanApplicant = {
  firstName: 'Harper',
  middleName: '',
  lastName: 'Lang',
  otherName: [],
  gender: 'Female',
  dateOfBirth: '1988-09-02',
  residentialAddress: {
    flatOrBoxType: 'Unit',
    flatOrBoxNumber: '5',
    streetNumber: '20',
    streetName: 'Marine',
    streetType: 'Parade',
    suburb: 'Cottesloe',
    state: 'WA',
    postcode: '6011',
  },
};
