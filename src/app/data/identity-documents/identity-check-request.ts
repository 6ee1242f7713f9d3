/*
 * Builds the request for an identity check and turns the bank's answer, whether a reply or a
 * refusal, into one result type. The enquiry id of that result goes into the next request, which
 * ties repeated checks together. Replies are judged by their overall outcome, refusals by their
 * error code. A refusal can still carry a passed outcome, so callers have to look at the flags and
 * not at whether the request failed.
 */
import type { Address } from '../addresses/address';
import { numbersOf } from '../addresses/address-helpers';
import type { SourceResult } from './identity-check';
import type { IdentityDetails } from './identity-document';

/** The registers that are asked about the customer. */
const consentSources = [
  'AEC-ER',
  'MIRUS-HER',
  'VEDA-CBCOMM',
  'VEDA-NTD',
  'VEDA-PND',
  'MIRUS-SPD',
  'DL',
  'MEDICARE-CARD',
  'DFAT-AP',
  'DIAC-VEVO',
  'BDMBC',
];
/**
 * Kept apart from the list above because its consent depends on the customer's answer, while the
 * others are always sent as provided.
 */
const creditBureau = 'VEDA-CBCONS';

/** What became of an identity check. */
export interface ValidateCustomerIdResult {
  /** Sent with the next check. */
  enquiryId: string | null;
  overallOutcomePassed: boolean;
  sanctionsPassed: boolean;
  sanctionsInProgress?: boolean;
  /** The documents are genuine, whether or not the customer was found by them. */
  documentVerificationSystemPassed?: boolean;
  pepPassed?: boolean;
  searchResults?: SourceResult[];
}

/** Whom the check is about. */
export interface CheckedCustomer {
  dateOfBirth: string | null;
  email: string | null;
  firstName: string | null;
  middleName: string | null;
  lastName: string | null;
  residentialAddress: Address | null;
  userId: string | null;
}

interface Enquiry {
  creditBureauConsent: boolean | null;
  customerIdValidateResult: ValidateCustomerIdResult | null;
}

/**
 * The address is taken out and declared again because here it may not be null, as it may be in
 * CheckedCustomer.
 */
export interface ValidateCustomerIdRequest extends Omit<CheckedCustomer, 'residentialAddress'> {
  consents: { isProvided: boolean; name: string }[];
  creditBureauConsent: boolean | null;
  enquiryId?: string;
  residentialAddress: Address;
}

/**
 * The documents are spread in last and at the top level, each under the name of its type, such as
 * "passport", beside the customer's own fields.
 */
export function buildValidateCustomerIdPayloadV2(
  { creditBureauConsent, customerIdValidateResult }: Enquiry,
  customer: CheckedCustomer,
  documents: IdentityDetails,
): ValidateCustomerIdRequest & IdentityDetails {
  const { dateOfBirth, email, firstName, middleName, lastName, userId } = customer;
  // Without an address the fields below become undefined, and the request still has an address
  // object.
  const address = customer.residentialAddress ?? {};
  const { postcode, state, streetName, streetNumber, streetType, suburb } = address;
  // Sent as flatOrBoxNumber, and only when there is one; the type of the flat, such as "Unit", is
  // not copied.
  const { unitNumber } = numbersOf(address);
  // Null before the first check, or when the last answer had no id. The key is then left out of
  // the request altogether.
  const enquiryId = customerIdValidateResult?.enquiryId;
  return {
    consents: [
      ...consentSources.map((name) => ({ isProvided: true, name })),
      { isProvided: !!creditBureauConsent, name: creditBureau },
    ],
    creditBureauConsent,
    dateOfBirth,
    email,
    ...(enquiryId && { enquiryId }),
    firstName,
    middleName,
    lastName,
    residentialAddress: {
      postcode,
      state,
      streetName,
      streetNumber,
      streetType,
      suburb,
      ...(unitNumber && { flatOrBoxNumber: unitNumber }),
    },
    userId,
    ...documents,
  };
}

export interface ValidateCustomerIdReply {
  overallOutcome?: string;
  enquiryId?: string;
}

/**
 * Upper or lower case makes no difference, and a missing outcome counts as not accepted. "ACCEPT"
 * sets both passed flags to true and leaves documentVerificationSystemPassed unset; anything else
 * sets all three to false.
 */
export function resultOfReply(reply: ValidateCustomerIdReply): ValidateCustomerIdResult {
  const accepted = reply.overallOutcome?.toLowerCase() === 'accept';
  return {
    enquiryId: reply.enquiryId ?? null,
    overallOutcomePassed: accepted,
    sanctionsPassed: accepted,
    ...(!accepted && { documentVerificationSystemPassed: false }),
  };
}

/** Refusals that say how far the check came. */
const outcomesByCode: Partial<Record<string, Omit<ValidateCustomerIdResult, 'enquiryId'>>> = {
  /** The documents are genuine, but the customer was not found by them. */
  'OBP-20025': {
    documentVerificationSystemPassed: true,
    overallOutcomePassed: false,
    sanctionsPassed: false,
    sanctionsInProgress: false,
  },
  /** A document was not found. */
  'OBP-20026': {
    documentVerificationSystemPassed: false,
    overallOutcomePassed: false,
    sanctionsPassed: false,
    sanctionsInProgress: false,
  },
  /** A politically exposed person, who may join. */
  'OBP-20027': {
    documentVerificationSystemPassed: false,
    overallOutcomePassed: true,
    sanctionsPassed: true,
    sanctionsInProgress: false,
    pepPassed: false,
  },
  'OBP-20028': {
    documentVerificationSystemPassed: false,
    overallOutcomePassed: true,
    sanctionsPassed: false,
    sanctionsInProgress: false,
  },
  'OBP-20029': {
    documentVerificationSystemPassed: false,
    overallOutcomePassed: true,
    sanctionsPassed: false,
    sanctionsInProgress: true,
  },
};

/** Nothing when the refusal is about something else. */
export function resultOfRefusal(failed: unknown): ValidateCustomerIdResult | undefined {
  // The cast checks nothing at run time, so the steps below allow for a body that is null or lacks
  // a code.
  const { error } = failed as {
    error?: {
      stackError?: { code?: string; detailMessage?: { enquiryId?: string } };
      searchResults?: SourceResult[];
    } | null;
  };
  const outcome = outcomesByCode[error?.stackError?.code ?? ''];
  // An unlisted code gives undefined, which leaves the error to the caller. For a listed one the
  // id and the search results are added, with null and an empty list standing for absent ones.
  return (
    outcome && {
      ...outcome,
      enquiryId: error?.stackError?.detailMessage?.enquiryId ?? null,
      searchResults: error?.searchResults ?? [],
    }
  );
}
