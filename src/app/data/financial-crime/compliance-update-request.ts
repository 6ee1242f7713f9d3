/*
 * Turns the customer's answers into the body that the bank takes for a compliance refresh.
 * Countries and sources shrink to codes and ids, the money answers are repeated for each account,
 * and both addresses are rebuilt field by field, since the form and the bank place a unit or box
 * number differently.
 */
import type { Address } from '../addresses/address';
import { AddressType, PostalDeliveryTypes } from '../addresses/addresses';
import type { ComplianceAnswers } from './compliance-answers';

export type ComplianceUpdateRequest = ReturnType<typeof buildComplianceUpdateRequest>;

/** The answers as the bank takes them. Those about money hold for each of the accounts. */
export function buildComplianceUpdateRequest(
  answers: ComplianceAnswers,
  accountIds: readonly string[],
) {
  // The mailing address comes first. An unknown address is treated as an empty object, so its
  // entry still goes out with its format and type.
  return {
    accountsData: accountIds.map((accountId) => ({
      accountId,
      incomingExpectedAccountActivityId: answers.moneyIn,
      outgoingExpectedAccountActivityId: answers.moneyOut,
      sourceOfFunds: answers.sourceOfFunds,
    })),
    customer: {
      addresses: [
        toPrimaryApiAddress(answers.primaryAddress ?? {}),
        toResidentialApiAddress(answers.residentialAddress ?? {}),
      ],
      countriesOfCitizenship: answers.citizenship.map(({ code }) => code),
      creditBureauConsent: answers.creditBureauConsent,
      jurisdictionSourceOfWealth: answers.sourceOfWealth.map(({ country, sources }) => ({
        jurisdictionCode: country.code,
        sourceOfWealthIds: sources.map(({ value }) => value),
      })),
      natureAndPurposeOfRelationship: answers.natureAndPurposeOfRelationship,
      occupationId: answers.occupationId,
    },
  };
}

/** Mail may go to a box: it has no street. */
function toPrimaryApiAddress(address: Address) {
  const { postcode, state, suburb, streetName, streetNumber, streetType } = address;
  const { poBoxNumber, flatOrBoxNumber, flatOrBoxType } = address;
  // A box number is enough to make it a box; otherwise the type decides. A unit still wins: unit 3
  // with box 7 goes out as Unit 3, while box 7 alone goes out as PO BOX 7.
  const isBox = poBoxNumber || PostalDeliveryTypes.includes(flatOrBoxType ?? '');
  return {
    addressFormat: 'AUS',
    addressType: AddressType.Primary,
    postcode,
    state,
    suburb,
    ...(streetName && { streetName }),
    ...(streetNumber && { streetNumber }),
    ...(streetType && { streetType }),
    ...(isBox && !address.unitNumber
      ? {
          flatOrBoxNumber: poBoxNumber || flatOrBoxNumber,
          flatOrBoxType: flatOrBoxType || 'PO BOX',
        }
      : flatOf(address)),
  };
}

function toResidentialApiAddress(address: Address) {
  const { postcode, state, suburb, streetName, streetNumber, streetType } = address;
  return {
    addressFormat: 'AUS',
    addressType: AddressType.Residential,
    ...flatOf(address),
    postcode,
    state,
    streetName,
    streetNumber,
    ...(streetType && { streetType }),
    suburb,
  };
}

function flatOf({ unitNumber, flatOrBoxNumber, flatOrBoxType }: Address) {
  // The unit comes before a number already in the box fields. With neither, the result is falsy
  // and spreading it adds nothing.
  return unitNumber
    ? { flatOrBoxNumber: unitNumber, flatOrBoxType: 'Unit' }
    : flatOrBoxNumber && { flatOrBoxNumber, flatOrBoxType };
}
