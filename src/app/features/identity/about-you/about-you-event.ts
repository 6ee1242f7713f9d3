/*
 * Turns what a person entered about themselves into an event for the About You page. personData is
 * exported by itself, so the same fields can be used without the event.
 */
import type { DataLayerEvent } from '../../../device/tealium.service';
import {
  onboardingEvent,
  TealiumOnboardingPageName,
} from '../../../device/telemetry/onboarding-data-layer';

/**
 * Each field may be null, and a null is passed on as it is.
 */
interface Person {
  firstName: string | null;
  middleName: string | null;
  lastName: string | null;
  gender: string | null;
  dateOfBirth: string | null;
}

/** For the tag manager. */
export function aboutYouEvent(person: Person): DataLayerEvent {
  return onboardingEvent(TealiumOnboardingPageName.AboutYouPage, personData(person));
}

/**
 * Copies the values without formatting or leaving any out, so the keys are the same for everyone.
 */
export function personData(person: Person): Record<string, unknown> {
  return {
    customer_primary_first_name: person.firstName,
    customer_primary_middle_name: person.middleName,
    customer_primary_last_name: person.lastName,
    customer_primary_gender: person.gender,
    customer_primary_dob: person.dateOfBirth,
  };
}
