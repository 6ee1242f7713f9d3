/*
 * Turns the reference lists in the store into options with a text and a value, the shape that
 * questions share. Each selector renames the fields of one list and keeps its order. They are
 * memoized, so the same array comes back until the list in the store changes.
 */
import { createSelector } from '@ngrx/store';
import type { AnswerOption } from './reference-data';
import { referenceDataSelectors } from './reference-data.slice';

// The bank's lists of answers, as the questions offer them.

export const selectAccountUseOptions = createSelector(
  referenceDataSelectors.selectRelationshipNatureAndPurposes,
  (purposes): AnswerOption[] =>
    purposes.map(({ description, relationshipNatureAndPurposeId }) => ({
      text: description,
      value: relationshipNatureAndPurposeId,
    })),
);

/** Sources of funds come from the same list. */
export const selectSourceOfWealthOptions = createSelector(
  referenceDataSelectors.selectSourcesOfWealth,
  (sources): AnswerOption[] =>
    sources.map(({ description, sourceOfWealthId }) => ({
      text: description,
      value: sourceOfWealthId,
    })),
);

/**
 * Like the others, it gives an empty array before the load and after a failed one, since the slice
 * then holds an empty list.
 */
export const selectAccountActivityOptions = createSelector(
  referenceDataSelectors.selectExpectedAccountActivities,
  (activities): AnswerOption[] =>
    activities.map(({ description, expectedAccountActivityId }) => ({
      text: description,
      value: expectedAccountActivityId,
    })),
);
