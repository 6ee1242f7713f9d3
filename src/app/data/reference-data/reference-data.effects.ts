/*
 * Carries out the requests for reference data and occupations: each effect takes one action, calls
 * the API service and dispatches success with the list or error with the message. The services
 * remember a first success, so a repeated request may need no network, yet it still passes through
 * here and ends in a success action. The loaders of the legal questions name these same actions as
 * their outcomes.
 */
import { inject, Service } from '@angular/core';
import { switchMap } from 'rxjs';
import { callEffect } from '../../core/store/call-effect';
import { OccupationApiService } from './occupation-api.service';
import { OccupationActions } from './occupation.slice';
import { ReferenceDataApiService } from './reference-data-api.service';
import { ReferenceDataActions } from './reference-data.slice';

@Service()
export class ReferenceDataEffects {
  private readonly referenceDataService = inject(ReferenceDataApiService);

  /**
   * Each list has its own effect, so `switchMap` replaces only an earlier request for the same
   * list. The loaders depend on this, as they ask for several lists at once.
   */
  readonly getExpectedAccountActivities$ = callEffect(
    ReferenceDataActions.getExpectedAccountActivities,
    switchMap,
    () => this.referenceDataService.getExpectedAccountActivities(),
    {
      success: (payload) => ReferenceDataActions.getExpectedAccountActivitiesSuccess({ payload }),
      // The error actions carry a string, so only the message of the failure reaches the store.
      failure: ({ message }) =>
        ReferenceDataActions.getExpectedAccountActivitiesError({ payload: message }),
    },
  );

  readonly getSourcesOfWealth$ = callEffect(
    ReferenceDataActions.getSourcesOfWealth,
    switchMap,
    () => this.referenceDataService.getSourcesOfWealth(),
    {
      success: (payload) => ReferenceDataActions.getSourcesOfWealthSuccess({ payload }),
      failure: ({ message }) => ReferenceDataActions.getSourcesOfWealthError({ payload: message }),
    },
  );

  /**
   * `injectLegalQuestions` asks for this list in addition to the two above;
   * `injectAccountQuestions` does without it.
   */
  readonly getRelationshipNatureAndPurposes$ = callEffect(
    ReferenceDataActions.getRelationshipNatureAndPurposes,
    switchMap,
    () => this.referenceDataService.getRelationshipNatureAndPurposes(),
    {
      success: (payload) =>
        ReferenceDataActions.getRelationshipNatureAndPurposesSuccess({ payload }),
      failure: ({ message }) =>
        ReferenceDataActions.getRelationshipNatureAndPurposesError({ payload: message }),
    },
  );
}

/**
 * Serves the occupation slice, which has its own state and reset. `provideReferenceDataState`
 * registers both classes with both slices.
 */
@Service()
export class OccupationEffects {
  private readonly occupationService = inject(OccupationApiService);

  readonly getOccupations$ = callEffect(
    OccupationActions.getOccupations,
    switchMap,
    () => this.occupationService.getOccupations(),
    {
      success: (payload) => OccupationActions.getOccupationsSuccess({ payload }),
      failure: ({ message }) => OccupationActions.getOccupationsError({ payload: message }),
    },
  );
}
