/*
 * Decides whether a compliance question may open, after making sure that the store holds what its
 * page needs. Guards built by answersGuard load a list of answers once and turn the person back if
 * it stays empty. The citizenship guards share readCitizenships, which dispatches a request and
 * waits until the store no longer reports it as running; one of them may then lead to another
 * page, the other always lets the person in.
 */
import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Actions, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { filter, firstValueFrom } from 'rxjs';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { OnboardingOrchestratorActions } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.actions';
import { onboardingOrchestratorSelectors } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.slice';
import {
  ReferenceDataActions,
  referenceDataSelectors,
} from '../../../data/reference-data/reference-data.slice';

/** Loads the answers that a question offers. Without them the person is back where they came from. */
const answersGuard =
  (
    selectAnswers: (state: object) => unknown[],
    load: () => Action,
    ...outcomes: { type: string }[]
  ): CanActivateFn =>
  async () => {
    // All injections come before the first await, since the injection context is gone once the
    // function resumes.
    const store = inject(Store);
    const actions$ = inject(Actions);
    const routingService = inject(RoutingService);
    const dialogService = inject(DialogService);
    const answers = store.selectSignal(selectAnswers);
    if (!answers().length) {
      // Subscribed before the dispatch, because actions$ does not replay: an outcome that came at
      // once would be missed and the guard would wait forever. Success and error both end the
      // wait.
      const outcome = firstValueFrom(actions$.pipe(ofType(...outcomes.map(({ type }) => type))));
      store.dispatch(load());
      await outcome;
    }
    // The list in the store decides, not the kind of outcome, so a successful response with no
    // entries also turns the person back.
    if (answers().length) {
      return true;
    }
    routingService.removePreviousPages();
    void routingService.navigateBackward().then(() => dialogService.show(DefaultErrorDialog));
    return false;
  };

/**
 * Only builds the guard; injecting and loading happen when the router runs it.
 */
export const relationshipNatureAndPurposesGuard = answersGuard(
  referenceDataSelectors.selectRelationshipNatureAndPurposes,
  ReferenceDataActions.getRelationshipNatureAndPurposes,
  ReferenceDataActions.getRelationshipNatureAndPurposesSuccess,
  ReferenceDataActions.getRelationshipNatureAndPurposesError,
);

export const sourcesOfWealthGuard = answersGuard(
  referenceDataSelectors.selectSourcesOfWealth,
  ReferenceDataActions.getSourcesOfWealth,
  ReferenceDataActions.getSourcesOfWealthSuccess,
  ReferenceDataActions.getSourcesOfWealthError,
);

export const expectedAccountActivitiesGuard = answersGuard(
  referenceDataSelectors.selectExpectedAccountActivities,
  ReferenceDataActions.getExpectedAccountActivities,
  ReferenceDataActions.getExpectedAccountActivitiesSuccess,
  ReferenceDataActions.getExpectedAccountActivitiesError,
);

/** Reads the citizenships that the bank knows of; a failure counts as none. */
async function readCitizenships(store: Store): Promise<void> {
  const request = { fields: ['countriesOfCitizenship' as const] };
  store.dispatch(OnboardingOrchestratorActions.getUserDetails({ request }));
  // The store emits its present value on subscription, so the dispatch has to come first: it must
  // have raised the flag, or the wait would end before the request has run.
  await firstValueFrom(
    store
      .select(onboardingOrchestratorSelectors.selectUserDetailsGetting)
      .pipe(filter((getting) => !getting)),
  );
}

/** Whom the bank knows as a citizen of some country is only asked for the others. */
export const citizenshipPrefillGuard: CanActivateFn = async () => {
  const store = inject(Store);
  const routingService = inject(RoutingService);
  const selectors = onboardingOrchestratorSelectors;
  // Details that were already read are not asked for again, and the person stays on this question.
  if (store.selectSignal(selectors.selectUserDetailsGetSuccess)()) {
    return true;
  }
  // A signal, so reading it after the await gives the new value. Null and an empty list both count
  // as no known citizenship.
  const countries = store.selectSignal(selectors.selectPreFilledCountries);
  await readCitizenships(store);
  if (!countries()?.length) {
    return true;
  }
  // Returning false cancels the navigation under way, while this one leads to the list of
  // countries instead. With ['NZL'] the person lands there; with null the question opens.
  void routingService.navigateForward(PageKey.OnboardingComplianceCitizenshipCountriesPage);
  return false;
};

/** Some citizens pay taxes in their country wherever they live. */
export const countriesOfCitizenshipGuard: CanActivateFn = async () => {
  // Reads afresh at each opening, even if the details are already in the store, and lets the
  // person in whatever comes back.
  await readCitizenships(inject(Store));
  return true;
};
