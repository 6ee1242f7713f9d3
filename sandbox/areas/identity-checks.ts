/*
 * Plays the check of identity documents for somebody who is joining. A request passes through
 * three stages: the documents in it are gathered, findMissing looks for gaps, and judge decides by
 * the last digits of the document numbers. Nothing is stored, so the same numbers give the same
 * verdict each time, with a new enquiryId. The tables of kinds and plays hold the rules, and the
 * functions only apply them.
 */
import { Hono } from 'hono';
import { randomUUID } from 'node:crypto';
import { fail, refuse, reply } from '../replies.ts';
import { requireToken } from '../sessions.ts';
import type { Bank, BankContext, BankEnv } from '../state.ts';

interface CheckRequest {
  consents?: { name: string }[];
  dateOfBirth?: string;
  firstName?: string;
  lastName?: string;
  residentialAddress?: Record<string, string | undefined>;
  driversLicense?: Document;
  passport?: Document;
  medicare?: Document;
  birthCertificate?: Document;
}
type Document = Record<string, string | null | undefined>;
type Kind = 'driversLicense' | 'passport' | 'medicare' | 'birthCertificate';

/** Of each document the source that knows it, its number, and what the bank must be told of it. */
const kinds: Record<Kind, { source: string; number: string[]; fields: string[] }> = {
  driversLicense: {
    source: 'DL',
    number: ['number'],
    fields: ['state', 'number', 'cardNumber', 'expiryDate'],
  },
  passport: {
    source: 'DFAT-AP',
    number: ['number'],
    fields: ['country', 'number', 'expiryDate'],
  },
  medicare: {
    source: 'MEDICARE-CARD',
    number: ['cardNumber'],
    fields: ['cardColour', 'cardNumber', 'expiryDate', 'referenceNumber'],
  },
  birthCertificate: {
    source: 'BDM-BCVS',
    number: ['certificateNumber', 'registrationNumber', 'registrationDate'],
    fields: ['registrationState'],
  },
};

/** Numbers with these ends play a part; all others belong to whoever asks. */
const plays: Record<string, { code: string; message: string } | undefined> = {
  '027': { code: 'OBP-20027', message: 'Politically exposed.' },
  '028': { code: 'OBP-20028', message: 'On a list of sanctions.' },
  '029': { code: 'OBP-20029', message: 'The sanctions are still being searched.' },
  '409': { code: 'CXE-CUSTOMER_KYC-ID-REUSE', message: 'Another customer has this document.' },
  '503': { code: 'CXE_ONBOARDING-KYC_UNAVAILABLE', message: "The registers don't answer." },
};

/** Whether the documents belong to the person who wants to join. */
export function identityChecks(bank: Bank): Hono<BankEnv> {
  return new Hono<BankEnv>().put(
    '/onboarding/customer/validate-id',
    requireToken(bank),
    async (c) => {
      const request = await c.req.json<CheckRequest>();
      // Goes through the table and not through the request, so the documents stand in the table's
      // order however they were sent. That order decides which gap or which play is found first.
      const documents = (Object.keys(kinds) as Kind[]).flatMap((kind) =>
        request[kind] ? [{ kind, document: request[kind] }] : [],
      );
      const missing = findMissing(request, documents);
      if (missing) {
        return fail(c, 400, `Missing ${missing}`);
      }
      return judge(c, documents);
    },
  );
}

/**
 * Gives the name of the first gap, or undefined when all is there. Each step hands on to the next
 * with ??, so personal details come before consents, and consents before documents. A passport
 * without its date gives 'passport.expiryDate'; a request without residentialAddress gives
 * 'postcode', if the names and the date of birth are there.
 */
function findMissing(
  request: CheckRequest,
  documents: { kind: Kind; document: Document }[],
): string | undefined {
  const { consents, dateOfBirth, firstName, lastName, residentialAddress } = request;
  const { postcode, state, streetName, suburb } = residentialAddress ?? {};
  const given = { dateOfBirth, firstName, lastName, postcode, state, streetName, suburb };
  return (
    Object.entries(given).find(([, value]) => !value)?.[0] ??
    (consents?.length === 12 ? undefined : 'consents') ??
    (documents.length ? undefined : 'a document') ??
    documents
      .flatMap(({ kind, document }) =>
        kinds[kind].fields.filter((field) => !document[field]).map((field) => `${kind}.${field}`),
      )
      .at(0)
  );
}

/**
 * The order of the tests matters. Plays come first because a Medicare number that ends in 029 or
 * 409 also ends in 9, and would otherwise be reported as not found.
 */
function judge(c: BankContext, documents: { kind: Kind; document: Document }[]): Response {
  // A birth certificate may carry any of three numbers, and the first that isn't empty counts.
  // Without one the number is an empty string, which matches no play.
  const numbers = documents.map(({ kind, document }) => ({
    kind,
    number: kinds[kind].number.map((field) => document[field]).find(Boolean) ?? '',
  }));
  const enquiryId = randomUUID();
  const searchResults = numbers.map(({ kind, number }) => ({
    name: kinds[kind].source,
    result: isUnknown(kind, number) ? 'FAIL' : 'PASS',
  }));
  // These outcomes travel with status 286 and name 422 as the original status, so that the enquiry
  // and the result of each document can go along.
  const outcome = (code: string, message: string) =>
    reply(c, 286, {
      originalStatusCode: 422,
      message,
      stackError: { code, detailMessage: { enquiryId } },
      searchResults,
    });

  // Only the last three characters count: '1234027' finds the play '027'. With several documents
  // the first that has a play decides.
  const play = numbers.map(({ number }) => plays[number.slice(-3)]).find(Boolean);
  if (play) {
    // Codes that begin with OBP are results of the enquiry and carry its details; the others are
    // plain refusals.
    return play.code.startsWith('OBP')
      ? outcome(play.code, play.message)
      : refuse(c, play.code, play.message);
  }
  if (searchResults.some(({ result }) => result === 'FAIL')) {
    return outcome('OBP-20026', 'A document was not found.');
  }
  // Holds for a single document only. When the customer sends the same one again with a second,
  // this test and the next are skipped and the request can be accepted.
  if (numbers.length === 1 && numbers[0].number.endsWith('432')) {
    return refuse(c, 'FEA-432', 'A second document, please.');
  }
  if (numbers.length === 1 && numbers[0].number.endsWith('025')) {
    return outcome('OBP-20025', 'The document is genuine, the person was not found.');
  }
  return c.json({ overallOutcome: 'ACCEPT', enquiryId });
}

/** Of a Medicare card the last digit counts how often it was issued. */
const isUnknown = (kind: Kind, number: string) =>
  number.endsWith(kind === 'medicare' ? '9' : '026');
