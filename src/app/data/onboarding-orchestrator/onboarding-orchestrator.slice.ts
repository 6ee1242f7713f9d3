/*
 * Holds the store state of an application to join, in which every request to the bank has its own
 * loading, done and error fields. The reducers spread the matching group of an operation over the
 * state when a request starts, succeeds or fails, so progress of one request leaves the fields of
 * the others alone. Milestones are the exception: creating, updating or hydrating the details
 * clears them, and a reader finds null until getUserMilestonesSuccess stores a new answer. Reset
 * and logout both put back initialState as a whole.
 */
import { createFeature, createReducer, createSelector, on } from '@ngrx/store';
import type { CallError } from '../../core/errors/call-error';
import { AuthActions } from '../../core/store/auth.actions';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import { OnboardingOrchestratorActions as Actions } from './onboarding-orchestrator.actions';
import type { OnboardingMilestones, OnboardingUserDetails } from './user-details';

const customer = operation({
  loading: 'customerCreating',
  done: 'customerCreateSuccess',
  error: 'customerCreateError',
  errorCode: 'customerCreateErrorCode',
});
const create = operation({
  loading: 'userDetailsCreating',
  done: 'userDetailsCreateSuccess',
  error: 'userDetailsCreateError',
  errorCode: 'userDetailsCreateErrorCode',
});
/**
 * This group has no errorCode, since getUserDetailsError hands its error to failed as it comes,
 * while the other operations pass a message and a code.
 */
const get = operation({
  loading: 'userDetailsGetting',
  done: 'userDetailsGetSuccess',
  error: 'userDetailsGetError',
});
const update = operation({
  loading: 'userDetailsUpdating',
  done: 'userDetailsUpdateSuccess',
  error: 'userDetailsUpdateError',
  errorCode: 'userDetailsUpdateErrorCode',
});
const hydrate = operation({
  loading: 'userDetailsHydrateWithIdvDataLoading',
  done: 'userDetailsHydrateWithIdvDataSuccess',
  error: 'userDetailsHydrateWithIdvDataError',
  errorCode: 'userDetailsHydrateWithIdvDataErrorCode',
});
const milestones = operation({
  loading: 'userMilestonesGetting',
  done: 'userMilestonesGotten',
  error: 'userMilestonesGetError',
  errorCode: 'userMilestonesGetErrorCode',
});

/**
 * The state type is derived from this object, so a new operation has to spread its idle group here
 * before set, fail and the generated selectors know its fields. The casts on the null values
 * matter for the same reason: without them the type would be null alone, and no campaign code or
 * details could be stored.
 */
const initialState = {
  ...customer.idle,
  ...create.idle,
  ...get.idle,
  ...update.idle,
  ...hydrate.idle,
  ...milestones.idle,
  campaignCode: null as string | null,
  userCreditBureauConsentGiven: false,
  userDetails: null as OnboardingUserDetails | null,
  /** Null while they are being read. */
  userMilestones: null as OnboardingMilestones | null,
};
export type OnboardingOrchestratorState = typeof initialState;

/**
 * Clears the progress of the milestones request along with its result. Setting userMilestones to
 * null alone would leave the done or error fields of the earlier read standing beside an empty
 * result.
 */
const noMilestones = { ...milestones.idle, userMilestones: null };

/**
 * Makes a reducer for actions whose payload is not needed. The fields are fixed when the slice is
 * built and are spread last, so they win over the old state: set(create.succeeded) touches only
 * the fields of that operation and keeps campaignCode, for example.
 */
const set =
  (fields: Partial<OnboardingOrchestratorState>) =>
  (state: OnboardingOrchestratorState): OnboardingOrchestratorState => ({ ...state, ...fields });

type Failed = (error: CallError) => Partial<OnboardingOrchestratorState>;
/**
 * Translates the error and errorCode of an action into the message and code that failed expects.
 * It fits only actions with those two names; createCustomerError calls its text errorMessage and
 * so has a reducer of its own.
 */
const fail =
  (failed: Failed) =>
  (
    state: OnboardingOrchestratorState,
    { error: message, errorCode: code }: { error: string; errorCode: string },
  ): OnboardingOrchestratorState => ({ ...state, ...failed({ message, code }) });

/** An application to join in which the bank decides what is asked next. */
export const onboardingOrchestratorSlice = createFeature({
  name: StoreFeatureKey.onboardingOrchestrator,
  reducer: createReducer(
    initialState,
    on(
      Actions.resetOnboardingOrchestrator,
      AuthActions.logout,
      (): OnboardingOrchestratorState => initialState,
    ),

    on(Actions.createCustomer, set(customer.running)),
    on(Actions.createCustomerSuccess, set(customer.succeeded)),
    on(Actions.createCustomerReset, set(customer.idle)),
    on(
      Actions.createCustomerError,
      (state, { errorCode: code, errorMessage: message }): OnboardingOrchestratorState => ({
        ...state,
        ...customer.failed({ message, code }),
      }),
    ),

    // Both end in new milestones: the old ones, or their error, must not lead anybody on.
    on(Actions.createUserDetails, set({ ...create.running, ...noMilestones })),
    on(Actions.createUserDetailsSuccess, set(create.succeeded)),
    on(Actions.createUserDetailsError, fail(create.failed)),
    on(Actions.updateUserDetails, set({ ...update.running, ...noMilestones })),
    on(Actions.updateUserDetailsSuccess, set(update.succeeded)),
    on(Actions.updateUserDetailsError, fail(update.failed)),

    on(Actions.getUserMilestones, set({ ...milestones.running, userMilestones: null })),
    on(Actions.getUserMilestonesSuccess, (state, { response }): OnboardingOrchestratorState => ({
      ...state,
      ...milestones.succeeded,
      userMilestones: response,
    })),
    on(Actions.getUserMilestonesError, fail(milestones.failed)),

    on(Actions.hydrateUserDetailsWithIdvDetails, set({ ...hydrate.running, ...noMilestones })),
    on(Actions.hydrateUserDetailsWithIdvDetailsSuccess, set(hydrate.succeeded)),
    on(Actions.hydrateUserDetailsWithIdvDetailsError, fail(hydrate.failed)),

    on(Actions.getUserDetails, set({ ...get.running, userDetails: null })),
    on(Actions.getUserDetailsSuccess, (state, { userDetails }): OnboardingOrchestratorState => ({
      ...state,
      ...get.succeeded,
      userDetails,
    })),
    on(Actions.getUserDetailsError, (state, { error }): OnboardingOrchestratorState => ({
      ...state,
      ...get.failed(error),
    })),

    on(Actions.setCampaignCode, (state, { campaignCode }): OnboardingOrchestratorState => ({
      ...state,
      campaignCode,
    })),
    on(
      Actions.setUserCreditBureauConsentGiven,
      (state, { consentGiven }): OnboardingOrchestratorState => ({
        ...state,
        userCreditBureauConsentGiven: consentGiven,
      }),
    ),
  ),
  // Both selectors cope with details that are null, as they are during a read. Citizenship then
  // gives an empty list, so an empty list does not prove that the person declared no country. For
  // prefilled countries, null and absent both become undefined, which keeps them apart from a list
  // that came back empty. The fallback array is made anew only when userDetails changes, because
  // createSelector remembers its last result.
  extraSelectors: ({ selectUserDetails }) => ({
    selectCountriesOfCitizenship: createSelector(
      selectUserDetails,
      (details) => details?.countriesOfCitizenship?.countries ?? [],
    ),
    selectPreFilledCountries: createSelector(
      selectUserDetails,
      (details) => details?.countriesOfCitizenship?.prefilledCountries ?? undefined,
    ),
  }),
});

/**
 * The same object under a second name: a feature made by createFeature carries its selectors
 * beside its reducer.
 */
export const onboardingOrchestratorSelectors = onboardingOrchestratorSlice;
