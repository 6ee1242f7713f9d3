/*
 * Keeps the texts, icon, target page and optional tracking event of the four sections as one fixed
 * list. The progress page uses the stored step number as an index into it, so position carries
 * meaning: inserting or moving an entry changes what the steps from there on show and open.
 */
import { PageKey } from '../../../core/routing/page-key';
import { TrackingEventName } from '../../../device/telemetry/analytics-names';
import type { SectionStep } from '../../../design-system/display/section-steps/section-steps.component';

/**
 * Adds to the step drawn in the list what the progress page needs while that step is the current
 * one.
 */
interface ProgressSection extends SectionStep {
  /** Of the page, while this section comes next. */
  heading: string;
  /**
   * Label of the button that opens page, so the two have to be changed together.
   */
  buttonText: string;
  page: PageKey;
  /**
   * Sent when the section becomes the current one, not when it is finished. Without it nothing is
   * tracked.
   */
  eventName?: TrackingEventName;
}

/** In the order of `OnboardingProgressSection`. */
export const onboardingProgressSteps: ProgressSection[] = [
  {
    heading: "We'll activate your new accounts in 4 sections",
    text: 'Set up your login',
    subText: 'First up - create your passkey',
    icon: 'user',
    buttonText: 'Next, contact information',
    page: PageKey.IdentityManagementMobilePage,
  },
  {
    heading: 'Nice! One section down',
    text: 'Next, your name',
    subText: 'Your name, address, ID etc',
    icon: 'id-card',
    buttonText: 'Next, your name',
    page: PageKey.OnboardingAboutYouPage,
  },
  {
    heading: "You're halfway through!",
    text: 'Serious business stuff',
    subText: 'Tax declaration and your job',
    icon: 'cash',
    buttonText: 'Next, tax residency',
    page: PageKey.OnboardingYourTaxResidencyPage,
    eventName: TrackingEventName.ProgressId,
  },
  {
    heading: 'Just one last section!',
    text: 'The legal bit',
    subText: 'Due to compliance updates, we legally need to ask these questions',
    icon: 'shield-check',
    buttonText: 'Next',
    page: PageKey.OnboardingLegalBitIntroPage,
    eventName: TrackingEventName.ProgressTax,
  },
];
