/*
 * Stores the agreements, the one being shown, the accounts that can be charged and the action in
 * progress. Four operations each keep their own loading, done and error fields, so that a failure
 * in one leaves the fields of the others alone. The first page replaces the list, while later
 * pages are appended to it. A successful action puts the returned agreement in place of the shown
 * one if the ids match, but does not touch the list, which shows the change once it is loaded
 * again.
 */
import { createFeature, createReducer, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { PayToActionRequest, PayToAgreement, PayToEligibleAccount } from './pay-to-agreement';
import { PayToActions } from './pay-to.actions';

/**
 * A new request keeps the old list until the answer comes, but drops the shown agreement at once.
 * A failure empties the list and sets the page back to 1.
 */
const load = operation({
  loading: 'agreementsLoading',
  done: 'agreementsLoaded',
  error: 'agreementsError',
});
/**
 * Set to idle when the first page is asked for again, because the effects end a running page
 * request then. A failure keeps the list and the page number, so the same page can be asked for
 * again.
 */
const loadMore = operation({
  loading: 'moreAgreementsLoading',
  done: 'moreAgreementsLoaded',
  error: 'moreAgreementsError',
});
/**
 * The agreement shown before stays in the state while the next one loads and also if that fails;
 * check the loading and error fields before relying on it.
 */
const loadDetails = operation({
  loading: 'agreementDetailsLoading',
  done: 'agreementDetailsLoaded',
  error: 'agreementDetailsError',
});
/**
 * Unlike the details, the accounts are emptied when loading fails.
 */
const loadAccounts = operation({
  loading: 'eligibleAccountsLoading',
  done: 'eligibleAccountsLoaded',
  error: 'eligibleAccountsError',
});

/**
 * Page and list grow together: after 50 agreements on page 1, a second page with 20 makes 70 and
 * sets `page` to 2. A reply without a total keeps the known one. `runningAction` is filled when an
 * action is sent and is null again after success or failure.
 */
const initialState = {
  /** Of all pages that have been loaded. */
  agreements: [] as PayToAgreement[],
  ...load.idle,
  /** The last that was loaded; they count from 1. */
  page: 1,
  totalAgreements: 0,
  ...loadMore.idle,
  agreementDetails: null as PayToAgreement | null,
  ...loadDetails.idle,
  eligibleAccounts: [] as PayToEligibleAccount[],
  ...loadAccounts.idle,
  /** What the customer does with an agreement. */
  runningAction: null as PayToActionRequest | null,
};
type PayToState = typeof initialState;

export const payToSlice = createFeature({
  name: StoreFeatureKey.payTo,
  reducer: createReducer(
    initialState,
    on(PayToActions.getPayToAgreements, (state): PayToState => ({
      ...state,
      ...load.running,
      ...loadMore.idle,
      agreementDetails: null,
    })),
    on(PayToActions.getPayToAgreementsSuccess, (state, { payload }): PayToState => ({
      ...state,
      ...load.succeeded,
      agreements: payload.agreements ?? [],
      totalAgreements: payload.totalAgreements ?? 0,
      page: 1,
    })),
    on(PayToActions.getPayToAgreementsError, (state, { payload }): PayToState => ({
      ...state,
      ...load.failed(payload),
      agreements: [],
      totalAgreements: 0,
      page: 1,
    })),

    on(PayToActions.loadMorePayToAgreements, (state): PayToState => ({
      ...state,
      ...loadMore.running,
    })),
    on(PayToActions.loadMorePayToAgreementsSuccess, (state, { payload }): PayToState => ({
      ...state,
      ...loadMore.succeeded,
      agreements: [...state.agreements, ...(payload.agreements ?? [])],
      totalAgreements: payload.totalAgreements ?? state.totalAgreements,
      page: payload.page ?? state.page,
    })),
    on(PayToActions.loadMorePayToAgreementsError, (state, { payload }): PayToState => ({
      ...state,
      ...loadMore.failed(payload),
    })),

    on(PayToActions.getPayToAgreementDetails, (state): PayToState => ({
      ...state,
      ...loadDetails.running,
    })),
    on(PayToActions.getPayToAgreementDetailsSuccess, (state, { payload }): PayToState => ({
      ...state,
      ...loadDetails.succeeded,
      agreementDetails: payload,
    })),
    on(PayToActions.getPayToAgreementDetailsError, (state, { payload }): PayToState => ({
      ...state,
      ...loadDetails.failed(payload),
    })),

    on(PayToActions.getPayToEligibleAccounts, (state): PayToState => ({
      ...state,
      ...loadAccounts.running,
    })),
    on(PayToActions.getPayToEligibleAccountsSuccess, (state, { payload }): PayToState => ({
      ...state,
      ...loadAccounts.succeeded,
      eligibleAccounts: payload,
    })),
    on(PayToActions.getPayToEligibleAccountsError, (state, { payload }): PayToState => ({
      ...state,
      ...loadAccounts.failed(payload),
      eligibleAccounts: [],
    })),

    on(PayToActions.payToActionSend, (state, { payload }): PayToState => ({
      ...state,
      runningAction: payload,
    })),
    on(PayToActions.payToActionSuccess, (state, { payload }): PayToState => ({
      ...state,
      runningAction: null,
      // The customer may look at another one by now.
      agreementDetails:
        state.agreementDetails?.id === payload.id ? payload : state.agreementDetails,
    })),
    on(PayToActions.payToActionError, (state): PayToState => ({ ...state, runningAction: null })),

    on(PayToActions.resetPayToState, (): PayToState => initialState),
  ),
});
