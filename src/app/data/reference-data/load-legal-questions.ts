import { injectSuccess } from '../../core/store/outcome';
import { ReferenceDataActions } from './reference-data.slice';

/** Gives a function that fetches the answers to what the law asks before an account is opened. */
export function injectAccountQuestions() {
  const succeed = injectSuccess();
  return (): Promise<unknown> =>
    Promise.all([
      succeed(
        ReferenceDataActions.getExpectedAccountActivities(),
        ReferenceDataActions.getExpectedAccountActivitiesSuccess,
        ReferenceDataActions.getExpectedAccountActivitiesError,
      ),
      succeed(
        ReferenceDataActions.getSourcesOfWealth(),
        ReferenceDataActions.getSourcesOfWealthSuccess,
        ReferenceDataActions.getSourcesOfWealthError,
      ),
    ]);
}

/** The same with the answers from which the questions of the legal section let people choose. */
export function injectLegalQuestions() {
  const succeed = injectSuccess();
  const loadAccountQuestions = injectAccountQuestions();
  return (): Promise<unknown> =>
    Promise.all([
      loadAccountQuestions(),
      succeed(
        ReferenceDataActions.getRelationshipNatureAndPurposes(),
        ReferenceDataActions.getRelationshipNatureAndPurposesSuccess,
        ReferenceDataActions.getRelationshipNatureAndPurposesError,
      ),
    ]);
}
