import { injectSuccess } from '../../core/store/outcome';
import { ReferenceDataActions } from './reference-data.slice';

/** Gives a function that fetches the answers to what the law asks before an account is opened. */
export function injectAccountQuestions() {
  const successOf = injectSuccess();
  return (): Promise<unknown> =>
    Promise.all([
      successOf(
        ReferenceDataActions.getExpectedAccountActivities(),
        ReferenceDataActions.getExpectedAccountActivitiesSuccess,
        ReferenceDataActions.getExpectedAccountActivitiesError,
      ),
      successOf(
        ReferenceDataActions.getSourcesOfWealth(),
        ReferenceDataActions.getSourcesOfWealthSuccess,
        ReferenceDataActions.getSourcesOfWealthError,
      ),
    ]);
}

/** The same with the answers from which the questions of the legal section let people choose. */
export function injectLegalQuestions() {
  const successOf = injectSuccess();
  const loadAccountQuestions = injectAccountQuestions();
  return (): Promise<unknown> =>
    Promise.all([
      loadAccountQuestions(),
      successOf(
        ReferenceDataActions.getRelationshipNatureAndPurposes(),
        ReferenceDataActions.getRelationshipNatureAndPurposesSuccess,
        ReferenceDataActions.getRelationshipNatureAndPurposesError,
      ),
    ]);
}
