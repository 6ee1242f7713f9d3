/*
 * Turns an authorisation into what the customer reads about it: dates, titles, the order of the
 * kinds of data and the badge for new ones. The functions are pure and work on the names as the
 * bank sends them.
 */
import { format, parseISO } from 'date-fns';
import {
  AuthorisationStatus,
  type OpenBankingAuthorisation,
} from '../../../data/open-banking/open-banking';
import { newScopeBadge } from '../data-sharing-badges';

/**
 * parseISO reads a date without a time as local midnight, so the day shown is the day written:
 * 2026-03-01 gives 1 Mar 2026 in every time zone.
 */
export const shortDate = (date: string) => format(parseISO(date), 'd MMM yyyy');
export const longDate = (date: string) => format(parseISO(date), 'd MMMM yyyy');

/**
 * A revocation date takes precedence over the expiry date. With an expiry of 2027-03-01 and a
 * revocation on 2026-04-09, sharing ended on 9 April 2026.
 */
export const endOfSharing = ({ expiryDate, revokeDate }: OpenBankingAuthorisation) =>
  revokeDate ?? expiryDate;

export const sharingPeriod = (authorisation: OpenBankingAuthorisation) =>
  `${shortDate(authorisation.requestDate)} - ${shortDate(endOfSharing(authorisation))}`;

/**
 * The Record type demands a text for each status, so a new status won't compile until it has one.
 */
export const authorisationContextualCopy: Record<AuthorisationStatus, string> = {
  [AuthorisationStatus.Active]: "What we're sharing",
  [AuthorisationStatus.Expired]: "What we've shared",
  [AuthorisationStatus.Withdrawn]: "What we've shared",
};

const customerScopes = ['common:customer.basic:read', 'common:customer.detail:read'];
const customerDetails = 'Customer details';

/** The kinds of data, with those about the customer in front. */
export function sortMappedAuthorisations({ mappedScopes, scopes }: OpenBankingAuthorisation) {
  // One matching scope is enough. Both filters keep the order within their part, so only Customer
  // details moves. Without a match the caller gets the original array, not a copy, and shouldn't
  // change it.
  return scopes.some((scope) => customerScopes.includes(scope))
    ? [
        ...mappedScopes.filter(({ name }) => name === customerDetails),
        ...mappedScopes.filter(({ name }) => name !== customerDetails),
      ]
    : mappedScopes;
}

/** The bank writes its names for a page that breaks their lines. */
export const nameOfScope = (name: string) => name.replace('<br>', ' ');

/** By the names that customers read, what the bank calls the parts of it. */
const clustersOfScope: Record<string, string[] | undefined> = {
  [customerDetails]: [
    'OidcName',
    'OidcContactDetails',
    'ContactDetails',
    'Name_Occupation',
    'Name_Occupation_ContactDetails',
  ],
  'Account details': ['AccountsBasic', 'AccountsDetail', 'AccountsBasic_AccountsDetail'],
  'Saved payees': ['Payees'],
  'Transaction details': ['Transactions'],
  'Direct debits and<br>scheduled payments': ['RegularPayments'],
};

/**
 * Expects the raw name, before nameOfScope has replaced its line break, or the entry for direct
 * debits isn't found. One added cluster suffices; an unknown name gives no badge.
 */
export function getBadgeFromScope(name: string, clustersAdded: string[]) {
  return clustersOfScope[name]?.some((cluster) => clustersAdded.includes(cluster))
    ? newScopeBadge
    : undefined;
}
