/*
 * Gives the views their reading of the PayTo state: some selectors pass a field of the slice
 * through, others derive a value from it. Active and cancelled agreements are split from the same
 * loaded list by `status`, so each loaded agreement is in exactly one of the two.
 */
import { createSelector } from '@ngrx/store';
import { PayToAgreementStatus } from './pay-to';
import { PayToActionType } from './pay-to-agreement';
import { payToSlice } from './pay-to.slice';

/** The back end's: the app never sends one. */
export const payToAgreementsPageSize = 50;

/**
 * Comparing ids keeps an update of one agreement from showing as running on another.
 */
const { selectAgreements, selectAgreementDetails, selectRunningAction } = payToSlice;
const { selectAgreementDetailsError, selectAgreementsError } = payToSlice;

/**
 * More agreements exist while the total exceeds the pages loaded times the page size. With 120 in
 * total, page 2 gives 120 > 100, so there are more; page 3 gives 120 > 150, so there are none. A
 * total of exactly 50 ends with page 1.
 */
export const payToSelectors = {
  /** Another account or PayID is being linked to the agreement that is shown. */
  selectPayToUpdateRunning: createSelector(
    selectRunningAction,
    selectAgreementDetails,
    (action, agreement) => action?.type === PayToActionType.Update && action.id === agreement?.id,
  ),

  selectPayToAgreementDetails: selectAgreementDetails,
  selectPayToAgreementDetailsStatus: createSelector(
    selectAgreementDetails,
    (agreement) => agreement?.status,
  ),
  selectPayToAgreementDetailsHasError: createSelector(
    selectAgreementDetailsError,
    (error) => error !== null,
  ),
  selectPayToAgreementDetailsLoaded: payToSlice.selectAgreementDetailsLoaded,
  selectPayToAgreementDetailsLoading: payToSlice.selectAgreementDetailsLoading,

  selectPayToAgreementsError: selectAgreementsError,
  selectPayToAgreementsHasError: createSelector(selectAgreementsError, (error) => error !== null),
  selectPayToAgreementsLoaded: payToSlice.selectAgreementsLoaded,
  selectPayToAgreementsLoading: payToSlice.selectAgreementsLoading,
  selectPayToActiveAgreements: createSelector(selectAgreements, (agreements) =>
    agreements.filter(({ status }) => status !== PayToAgreementStatus.Cancelled),
  ),
  selectPayToCancelledAgreements: createSelector(selectAgreements, (agreements) =>
    agreements.filter(({ status }) => status === PayToAgreementStatus.Cancelled),
  ),
  selectPayToPage: payToSlice.selectPage,
  selectPayToHasMoreAgreements: createSelector(
    payToSlice.selectTotalAgreements,
    payToSlice.selectPage,
    (total, page) => total > page * payToAgreementsPageSize,
  ),
  selectPayToMoreAgreementsLoading: payToSlice.selectMoreAgreementsLoading,

  selectPayToEligibleAccounts: payToSlice.selectEligibleAccounts,
};
