/*
 * Flattens two addresses into the residential_ and mailing_ keys of one analytics event for the
 * address page, together with any details of the person the caller adds.
 */
import type { DataLayerEvent } from '../../../device/tealium.service';
import {
  onboardingEvent,
  TealiumOnboardingPageName,
} from '../../../device/telemetry/onboarding-data-layer';
import type { Address } from '../../../data/addresses/address';

/** For the tag manager. */
export function addressEvent(
  residential: Address,
  mailing: Address,
  person: Record<string, unknown> = {},
): DataLayerEvent {
  // The person's details are spread first, so an address field wins if both have the same key. A
  // PO box number is sent for the mailing address alone.
  return onboardingEvent(TealiumOnboardingPageName.YourAddressPage, {
    ...person,
    residential_street_number: residential.streetNumber,
    residential_unit_number: residential.unitNumber,
    residential_street_name: residential.streetName,
    residential_street_type: residential.streetType,
    residential_suburb: residential.suburb,
    residential_state: residential.state,
    residential_postcode: residential.postcode,
    mailing_street_number: mailing.streetNumber,
    mailing_unit_number: mailing.unitNumber,
    mailing_street_name: mailing.streetName,
    mailing_street_type: mailing.streetType,
    mailing_suburb: mailing.suburb,
    mailing_state: mailing.state,
    mailing_postcode: mailing.postcode,
    mailing_po_box_number: mailing.poBoxNumber,
  });
}
