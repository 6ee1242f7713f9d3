import { createSelector, Store } from '@ngrx/store';
import {
  ReferenceDataActions,
  referenceDataSelectors,
  selectAccountQuestionsLoaded,
  selectAccountQuestionsLoadError,
} from './reference-data.slice';

const selectLoaded = createSelector(
  selectAccountQuestionsLoaded,
  referenceDataSelectors.selectRelationshipNatureAndPurposesLoaded,
  (questions, purposes) => questions && purposes,
);
const selectLoadError = createSelector(
  selectAccountQuestionsLoadError,
  referenceDataSelectors.selectRelationshipNatureAndPurposesLoadError,
  (questions, purposes) => questions || purposes,
);

/** For the loading page: fetches the answers from which the questions of the legal section let people choose. */
export function loadLegalQuestions(store: Store) {
  return {
    loaded$: store.select(selectLoaded),
    error$: store.select(selectLoadError),
    loadingAction: () => {
      store.dispatch(ReferenceDataActions.getExpectedAccountActivities());
      store.dispatch(ReferenceDataActions.getSourcesOfWealth());
      store.dispatch(ReferenceDataActions.getRelationshipNatureAndPurposes());
    },
  };
}
