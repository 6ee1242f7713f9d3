/*
 * Names the requests of the sign-up and their answers, which travel through the store between the
 * orchestrator service, its effects and its slice. A request such as createUserDetails is answered
 * by its Success or Error action, and the payload types here tie the three sides together.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type {
  OnboardingMilestones,
  OnboardingUserDetails,
  OnboardingUserDetailsField,
} from './user-details';

/**
 * Holds the generic function itself, not its result, so every failure() below makes props of the
 * same shape: a text to show or log and a code on which the service decides.
 */
const failure = props<{ error: string; errorCode: string }>;

/**
 * NgRx turns the event names into creators that start with a small letter: CreateCustomerReset is
 * dispatched as createCustomerReset().
 */
export const OnboardingOrchestratorActions = createActionGroup({
  source: 'Onboarding Orchestrator',
  events: {
    CreateUserDetails: props<{ request: OnboardingUserDetails }>(),
    CreateUserDetailsSuccess: props<{ response: { userDetailId: string } }>(),
    CreateUserDetailsError: failure(),
    GetUserDetails: props<{ request: { fields: OnboardingUserDetailsField[] } }>(),
    GetUserDetailsSuccess: props<{ userDetails: OnboardingUserDetails }>(),
    GetUserDetailsError: props<{ error: string }>(),
    UpdateUserDetails: props<{ request: OnboardingUserDetails }>(),
    UpdateUserDetailsSuccess: emptyProps(),
    UpdateUserDetailsError: failure(),
    GetUserMilestones: props<{ userDetailId: string }>(),
    GetUserMilestonesSuccess: props<{ response: OnboardingMilestones }>(),
    GetUserMilestonesError: failure(),
    HydrateUserDetailsWithIdvDetails: emptyProps(),
    HydrateUserDetailsWithIdvDetailsSuccess: emptyProps(),
    HydrateUserDetailsWithIdvDetailsError: failure(),
    CreateCustomer: emptyProps(),
    CreateCustomerSuccess: emptyProps(),
    CreateCustomerError: props<{ errorCode: string; errorMessage: string }>(),
    CreateCustomerReset: emptyProps(),
    SetCampaignCode: props<{ campaignCode: string }>(),
    SetUserCreditBureauConsentGiven: props<{ consentGiven: boolean }>(),
    ResetOnboardingOrchestrator: emptyProps(),
  },
});
