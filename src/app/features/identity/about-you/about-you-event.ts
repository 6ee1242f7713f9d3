import type { DataLayerEvent } from '../../../device/tealium.service';
import {
  onboardingEvent,
  TealiumOnboardingPageName,
} from '../../../device/telemetry/onboarding-data-layer';
import type { AboutYouAnswers } from './about-you-fields.component';

/** For the tag manager. */
export function aboutYouEvent(
  answers: Omit<AboutYouAnswers, 'isMiddleNameOptional'>,
): DataLayerEvent {
  return onboardingEvent(TealiumOnboardingPageName.AboutYouPage, {
    customer_primary_first_name: answers.firstName,
    customer_primary_middle_name: answers.middleName,
    customer_primary_last_name: answers.lastName,
    customer_primary_gender: answers.gender,
    customer_primary_dob: answers.dateOfBirth,
  });
}
