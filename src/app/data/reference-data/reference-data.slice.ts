/*
 * Keeps three reference lists in one state, each with its own record of how its load went. A
 * request marks its load as running, and the effects answer with success, which replaces the list,
 * or error, which stores the message and empties that list. Each handler spreads the old state and
 * sets only the fields of its own list, so the three can load at the same time without disturbing
 * one another. The option selectors and the question loaders build on these lists and actions.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type {
  ExpectedAccountActivity,
  RelationshipNatureAndPurpose,
  SourceOfWealth,
} from './reference-data';

/**
 * Fixes the type argument of `props` without calling it, so each error event below calls
 * `failure()` to get its own definition with a message as payload.
 */
const failure = props<{ payload: string }>;

/**
 * Each list needs its request, success and error events as a set: the effects map the first to one
 * of the other two, and the question loaders pass all three along.
 */
export const ReferenceDataActions = createActionGroup({
  source: 'Reference Data',
  events: {
    GetExpectedAccountActivities: emptyProps(),
    GetExpectedAccountActivitiesSuccess: props<{ payload: ExpectedAccountActivity[] }>(),
    GetExpectedAccountActivitiesError: failure(),
    GetSourcesOfWealth: emptyProps(),
    GetSourcesOfWealthSuccess: props<{ payload: SourceOfWealth[] }>(),
    GetSourcesOfWealthError: failure(),
    GetRelationshipNatureAndPurposes: emptyProps(),
    GetRelationshipNatureAndPurposesSuccess: props<{ payload: RelationshipNatureAndPurpose[] }>(),
    GetRelationshipNatureAndPurposesError: failure(),
    ResetReferenceData: emptyProps(),
  },
});

/**
 * The three loads are separate so that, for example, a failure of the sources of wealth leaves the
 * activities marked as loaded.
 */
const activitiesLoad = operation({
  done: 'expectedAccountActivitiesLoaded',
  error: 'expectedAccountActivitiesLoadError',
});
const sourcesLoad = operation({
  done: 'sourcesOfWealthLoaded',
  error: 'sourcesOfWealthLoadError',
});
const purposesLoad = operation({
  done: 'relationshipNatureAndPurposesLoaded',
  error: 'relationshipNatureAndPurposesLoadError',
});

/**
 * Each `idle` is spread next to its list and adds the fields that follow that load. The field
 * names must differ between the three operations, or one load would overwrite another's progress.
 * `resetReferenceData` returns to this object and so clears all three lists, but not the replies
 * remembered by the API service.
 */
const initialState = {
  expectedAccountActivities: [] as ExpectedAccountActivity[],
  ...activitiesLoad.idle,
  sourcesOfWealth: [] as SourceOfWealth[],
  ...sourcesLoad.idle,
  relationshipNatureAndPurposes: [] as RelationshipNatureAndPurpose[],
  ...purposesLoad.idle,
};
/**
 * Annotated as the return type of each reducer function, so that a handler which leaves a field
 * out or gives it a wrong type does not compile.
 */
type ReferenceDataState = typeof initialState;

export const referenceDataSlice = createFeature({
  name: StoreFeatureKey.referenceData,
  reducer: createReducer(
    initialState,

    on(ReferenceDataActions.getExpectedAccountActivities, (state): ReferenceDataState => ({
      ...state,
      ...activitiesLoad.running,
    })),
    on(
      ReferenceDataActions.getExpectedAccountActivitiesSuccess,
      (state, { payload }): ReferenceDataState => ({
        ...state,
        ...activitiesLoad.succeeded,
        expectedAccountActivities: payload,
      }),
    ),
    on(
      ReferenceDataActions.getExpectedAccountActivitiesError,
      (state, { payload }): ReferenceDataState => ({
        ...state,
        ...activitiesLoad.failed(payload),
        expectedAccountActivities: [],
      }),
    ),

    on(ReferenceDataActions.getSourcesOfWealth, (state): ReferenceDataState => ({
      ...state,
      ...sourcesLoad.running,
    })),
    on(
      ReferenceDataActions.getSourcesOfWealthSuccess,
      (state, { payload }): ReferenceDataState => ({
        ...state,
        ...sourcesLoad.succeeded,
        sourcesOfWealth: payload,
      }),
    ),
    on(ReferenceDataActions.getSourcesOfWealthError, (state, { payload }): ReferenceDataState => ({
      ...state,
      ...sourcesLoad.failed(payload),
      sourcesOfWealth: [],
    })),

    on(ReferenceDataActions.getRelationshipNatureAndPurposes, (state): ReferenceDataState => ({
      ...state,
      ...purposesLoad.running,
    })),
    on(
      ReferenceDataActions.getRelationshipNatureAndPurposesSuccess,
      (state, { payload }): ReferenceDataState => ({
        ...state,
        ...purposesLoad.succeeded,
        relationshipNatureAndPurposes: payload,
      }),
    ),
    on(
      ReferenceDataActions.getRelationshipNatureAndPurposesError,
      (state, { payload }): ReferenceDataState => ({
        ...state,
        ...purposesLoad.failed(payload),
        relationshipNatureAndPurposes: [],
      }),
    ),

    on(ReferenceDataActions.resetReferenceData, (): ReferenceDataState => initialState),
  ),
});

/** `selectExpectedAccountActivities`, `…Loading`, `…Loaded`, `…LoadError`, and the same of the other lists. */
export const referenceDataSelectors = referenceDataSlice;
