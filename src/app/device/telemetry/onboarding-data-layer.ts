/*
 * Holds the field names and fixed values of the sign-up records and builds the event around them.
 * A caller picks a page name as the step, adds the fields known so far, and passes the result of
 * `onboardingEvent` on to the tag manager.
 */
import type { DataLayerEvent } from '../tealium.service';

/** What the tag manager hears of a sign-up. */
export const TealiumOnboardingDataKey = {
  Email: 'customer_primary_email',
  PrimaryMobile: 'customer_primary_mobile',
  CustomerType: 'edb_customer_type',
  ReferralCode: 'edb_referral_code',
  FirstName: 'customer_primary_first_name',
  LastName: 'customer_primary_last_name',
  MiddleName: 'customer_primary_middle_name',
  Gender: 'customer_primary_gender',
  DateOfBirth: 'customer_primary_dob',
  ResidentialStreetNumber: 'residential_street_number',
  ResidentialUnitNumber: 'residential_unit_number',
  ResidentialStreetName: 'residential_street_name',
  ResidentialStreetType: 'residential_street_type',
  ResidentialSuburb: 'residential_suburb',
  ResidentialState: 'residential_state',
  ResidentialPostcode: 'residential_postcode',
  MailingStreetNumber: 'mailing_street_number',
  MailingUnitNumber: 'mailing_unit_number',
  MailingStreetName: 'mailing_street_name',
  MailingStreetType: 'mailing_street_type',
  MailingSuburb: 'mailing_suburb',
  MailingState: 'mailing_state',
  MailingPostcode: 'mailing_postcode',
  MailingPoBoxNumber: 'mailing_po_box_number',
  KycCompleteFlag: 'kyc_complete_flag',
  CustomerBlockedFlag: 'edb_customer_blocked_flag',
  SessionTimeout: '_dc_ttl_',
} as const;
/**
 * Shares its name with the constant, but is the union of the sent texts, such as
 * 'customer_primary_email'. A misspelt field in a `data` literal therefore fails to compile, while
 * the values are `unknown` and go unchecked.
 */
type TealiumOnboardingDataKey =
  (typeof TealiumOnboardingDataKey)[keyof typeof TealiumOnboardingDataKey];

export const TealiumOnboardingPageName = {
  EmailMobilePage: 'email_and_mobile_page',
  ReferralCodePage: 'referral_code_page',
  AboutYouPage: 'about_you_page',
  YourAddressPage: 'your_address_page',
  IdentityReviewPage: 'identity_review_page',
  TaxDetailsPage: 'tax_details_page',
} as const;
export type TealiumOnboardingPageName =
  (typeof TealiumOnboardingPageName)[keyof typeof TealiumOnboardingPageName];

/**
 * `data` does not tie these values to their field, so the compiler will not notice a wrong one.
 */
export const TealiumKycCompleteFlag = {
  Accept: 'ACCEPT',
  Reject: 'REJECT',
  DvsUnavailable: 'DVS_UNAVAILABLE',
} as const;

export const TealiumCustomerBlockedFlag = { Accept: 'ACCEPT', Reject: 'REJECT' } as const;

/** For `track` of the tag manager: a step of the sign-up, with what came of it. */
export function onboardingEvent(
  step: TealiumOnboardingPageName,
  data: Partial<Record<TealiumOnboardingDataKey, unknown>> = {},
): DataLayerEvent {
  // The step comes last, so it wins over a field of the same name in `data`, and the caller's
  // object is left alone. { customer_primary_first_name: 'Ada' } at 'about_you_page' gives both
  // that name and edb_onboarding_step: 'about_you_page'.
  const dataLayer = { ...data, edb_onboarding_step: step };
  return { eventName: 'Onboarding', type: 'event', dataLayer };
}
