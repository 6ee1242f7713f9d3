/*
 * Builds the body of the request that creates a customer from the answers collected in the sign-up
 * state. It only reads the state and returns a new object; sending it is left to the caller.
 * Expected activity and source of funds go under account, everything about the person under
 * customer. Many values are copied under the bank's names, while addresses, phone number and tax
 * residency pass through helpers, and countries and sources are cut down to their codes and
 * values.
 */
import { formatters } from '../../core/helpers/formatters';
import type { CustomerAddress, TaxResidency } from '../customer/customer-details';
import { formatTaxResidency } from '../customer/tax-residency';
import type { OnboardingState } from './onboarding.state';
import { signUpAddresses } from './sign-up-addresses';

type ReferenceId = string | number;

export interface CreateCustomerRequest {
  account: {
    incomingExpectedAccountActivityId: ReferenceId | null;
    outgoingExpectedAccountActivityId: ReferenceId | null;
    sourceOfFunds: ReferenceId[] | null;
  };
  customer: {
    /**
     * Empty names are dropped on the way: ['Ann', '', 'Lee'] is sent as ['Ann', 'Lee'].
     */
    additionalNames: string[];
    countriesOfCitizenship: string[];
    customerAddress: CustomerAddress[];
    dateOfBirth: string | null;
    email: string | null;
    firstName: string | null;
    gender: string | null;
    isHomeloanApplicant: boolean;
    /**
     * One entry for a country, with all its sources inside: sources 1 and 2 for 'AU' give
     * jurisdictionCode 'AU' and sourceOfWealthIds [1, 2].
     */
    jurisdictionSourceOfWealth: { jurisdictionCode: string; sourceOfWealthIds: ReferenceId[] }[];
    /**
     * Without a validation result the builder sends an empty string here, not null.
     */
    kycEnquiryId: string | null;
    lastName: string | null;
    /**
     * A literal type, as for title below: the builder can send this one value only, and the state
     * has no say in it.
     */
    marketingOptIn: true;
    middleName: string | null;
    /**
     * A missing number is formatted as an empty string, so this field is not null like the other
     * unanswered ones.
     */
    mobilePhoneNumber: string;
    natureAndPurposeOfRelationship: ReferenceId[] | null;
    nonResidentTaxDetails: TaxResidency[];
    /**
     * Left out altogether when there is no occupation, since spreading a falsy value adds no
     * property.
     */
    occupationId?: ReferenceId;
    taxDetails: {
      taxExemptionReason: string | null;
      taxNumber: string | null;
      taxNumberType: string | null;
    };
    title: 'Mx';
    userId: string | null;
  };
}

/** All that a person has told of themselves, as the bank wants it to make them a customer. */
export function buildCreateCustomerRequestV3(state: OnboardingState): CreateCustomerRequest {
  // The tax fields are copied unchecked. It is processTaxInfo, before they reach the state through
  // createAccount, that keeps a reason and a number from being sent together.
  const { taxExemptionReason, taxNumber, taxNumberType, customerIdValidateResult } = state;
  return {
    account: {
      incomingExpectedAccountActivityId: state.moneyIn,
      outgoingExpectedAccountActivityId: state.moneyOut,
      sourceOfFunds: state.sourceOfFunds,
    },
    customer: {
      additionalNames: state.additionalNames.filter(Boolean),
      countriesOfCitizenship: state.citizenship.map(({ code }) => code),
      customerAddress: signUpAddresses(state.primaryAddress, state.residentialAddress),
      dateOfBirth: state.dateOfBirth,
      email: state.email,
      firstName: state.firstName,
      gender: state.gender,
      isHomeloanApplicant: state.isHomeloanApplicant,
      jurisdictionSourceOfWealth: state.sourceOfWealth.map(({ country, sources }) => ({
        jurisdictionCode: country.code,
        sourceOfWealthIds: sources.map(({ value }) => value),
      })),
      kycEnquiryId: customerIdValidateResult ? customerIdValidateResult.enquiryId : '',
      lastName: state.lastName,
      marketingOptIn: true,
      middleName: state.middleName,
      mobilePhoneNumber: formatters.formatMobileNumber(state.mobileNumber ?? ''),
      natureAndPurposeOfRelationship: state.natureAndPurposeOfRelationship,
      nonResidentTaxDetails: formatTaxResidency(state.taxCountries, state.fatcaNotApplicable),
      ...(state.occupationId && { occupationId: state.occupationId }),
      taxDetails: { taxExemptionReason, taxNumber, taxNumberType },
      title: 'Mx',
      userId: state.userId,
    },
  };
}
