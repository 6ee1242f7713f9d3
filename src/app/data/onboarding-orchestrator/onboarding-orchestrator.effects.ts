/*
 * Turns the onboarding requests of the store into API calls, and their answers into further
 * actions. The id of the user details ties the calls together: creation puts it into client
 * storage, and later calls read it from there. Creating, updating and hydrating the details each
 * lead to a request for milestones, on which the navigation of the orchestrator service waits.
 * Creating the customer ends the chain: it stores its result and asks for no milestones.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { concatMap, switchMap } from 'rxjs';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { AppErrorCode } from '../../core/errors/error-codes';
import { PageKey } from '../../core/routing/page-key';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { FraudActions } from '../../core/store/fraud.actions';
import { fraudSlice } from '../fraud/fraud.slice';
import {
  failedCreationEntries,
  newCustomerEntries,
  untilCreated,
} from '../onboarding/customer-creation';
import { OnboardingOrchestratorActions } from './onboarding-orchestrator.actions';
import { OnboardingUserDetailsApiService } from './onboarding-user-details-api.service';
import type { OnboardingUserDetails } from './user-details';

/**
 * Shortens the writes to client storage; the payload type is taken from the action creator, so an
 * entry unknown to the storage does not compile.
 */
const remember = (
  payload: Parameters<typeof ClientStorageActions.setClientStorageItems>[0]['payload'],
) => ClientStorageActions.setClientStorageItems({ payload });

/** Every answer is followed by new milestones, which decide what is asked next. */
@Service()
export class OnboardingOrchestratorEffects {
  private readonly store = inject(Store);
  private readonly api = inject(OnboardingUserDetailsApiService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);

  /**
   * Signals, read inside the calls below, so a request uses what the store holds when it is made.
   * Field initialisers run from top to bottom: the injected store has to stand above these two.
   */
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  private readonly customerSessionId = this.store.selectSignal(fraudSlice.selectCustomerSessionId);

  readonly createUserDetail$ = callEffect(
    OnboardingOrchestratorActions.createUserDetails,
    ignoreRepeats,
    ({ request }) => this.api.createUserDetails(request),
    {
      // The milestones are asked for with the id from the response, so this request does not
      // depend on the storage entry, which is written last.
      success: (response) => [
        OnboardingOrchestratorActions.createUserDetailsSuccess({ response }),
        OnboardingOrchestratorActions.getUserMilestones(response),
        remember({ userDetailId: response.userDetailId }),
      ],
      failure: ({ message, code }) =>
        OnboardingOrchestratorActions.createUserDetailsError({ error: message, errorCode: code }),
    },
  );

  /**
   * With concatMap updates go out one after the other, in the order of the answers; switchMap
   * would drop the outcome of an earlier page when a later one is sent.
   */
  readonly updateUserDetail$ = callEffect(
    OnboardingOrchestratorActions.updateUserDetails,
    concatMap,
    ({ request }) => this.api.updateUserDetails(request, this.userDetailId),
    {
      // The order matters: the service wakes on the success and looks at the milestones next, so
      // the request for new ones has to be dispatched before it. The other way round it could
      // navigate by the milestones from before the update.
      success: () => [
        OnboardingOrchestratorActions.getUserMilestones({ userDetailId: this.userDetailId }),
        OnboardingOrchestratorActions.updateUserDetailsSuccess(),
      ],
      failure: ({ message, code }) =>
        OnboardingOrchestratorActions.updateUserDetailsError({ error: message, errorCode: code }),
    },
  );

  /**
   * A newer request replaces one still under way, whose answer is then ignored.
   */
  readonly getUserDetails$ = callEffect(
    OnboardingOrchestratorActions.getUserDetails,
    switchMap,
    ({ request }) => this.api.getUserDetails(request, this.userDetailId),
    {
      success: (userDetails) =>
        OnboardingOrchestratorActions.getUserDetailsSuccess({
          userDetails: withPrefilledCountries(userDetails),
        }),
      failure: ({ message }) => {
        // The error action of this request carries no code, so the failure is also reported here.
        // The cut at 900 characters counts the leading words too.
        this.clientLogErrorsService.reportError({
          code: AppErrorCode.ClientStorageError,
          message: `Error getting the user details - ${message}`.slice(0, 900),
        });
        return OnboardingOrchestratorActions.getUserDetailsError({ error: message });
      },
    },
  );

  readonly getUserMilestones$ = callEffect(
    OnboardingOrchestratorActions.getUserMilestones,
    switchMap,
    ({ userDetailId }) => this.api.getUserMilestones(userDetailId),
    {
      success: (response) => OnboardingOrchestratorActions.getUserMilestonesSuccess({ response }),
      failure: ({ message, code }) =>
        OnboardingOrchestratorActions.getUserMilestonesError({ error: message, errorCode: code }),
    },
  );

  readonly hydrateUserDetailsWithIdvDetails$ = callEffect(
    OnboardingOrchestratorActions.hydrateUserDetailsWithIdvDetails,
    ignoreRepeats,
    () => this.api.hydrateUserDetailsWithIdvDetails(this.userDetailId),
    {
      // Milestones before success, for the same reason as after an update: the service goes on as
      // soon as it sees the success.
      success: () => [
        OnboardingOrchestratorActions.getUserMilestones({ userDetailId: this.userDetailId }),
        OnboardingOrchestratorActions.hydrateUserDetailsWithIdvDetailsSuccess(),
      ],
      failure: ({ message, code }) =>
        OnboardingOrchestratorActions.hydrateUserDetailsWithIdvDetailsError({
          error: message,
          errorCode: code,
        }),
    },
  );

  /**
   * Both ids are read when the action arrives. The customer id that storage may already hold goes
   * along to untilCreated, beside the call itself.
   */
  readonly createCustomer$ = callEffect(
    OnboardingOrchestratorActions.createCustomer,
    ignoreRepeats,
    () =>
      untilCreated(
        this.api.createCustomer({
          customerSessionId: this.customerSessionId(),
          userDetailId: this.userDetailId,
        }),
        this.storage().customerId,
      ),
    {
      // The new customer is put into storage before the success is announced, so whoever reacts to
      // the success finds the entries there.
      success: ({ customerId }) => [
        remember(newCustomerEntries(customerId)),
        FraudActions.completeOnboardingFraudDetection(),
        OnboardingOrchestratorActions.createCustomerSuccess(),
      ],
      // Here too storage comes first, then the error. A blocked and a failed creation are given
      // the same page.
      failure: ({ code, message }, _, failed) => [
        remember(
          failedCreationEntries(failed, {
            blocked: PageKey.OnboardingErrorPage,
            failed: PageKey.OnboardingErrorPage,
          }),
        ),
        OnboardingOrchestratorActions.createCustomerError({
          errorCode: code,
          errorMessage: message,
        }),
      ],
    },
  );

  /**
   * A getter rather than a field, so that an id stored by createUserDetail$ counts for the very
   * next call.
   */
  private get userDetailId(): string {
    return this.storage().userDetailId ?? '';
  }
}

/** The citizenship page counts on both lists. */
function withPrefilledCountries(details: OnboardingUserDetails): OnboardingUserDetails {
  // Details without any citizenship entry come out with two empty lists; details with one country
  // and no prefilled list keep that country and gain an empty prefilledCountries.
  const { countries = [], prefilledCountries } = details.countriesOfCitizenship ?? {};
  return {
    ...details,
    countriesOfCitizenship: { countries, prefilledCountries: prefilledCountries ?? [] },
  };
}
