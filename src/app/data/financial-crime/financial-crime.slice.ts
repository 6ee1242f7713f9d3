/*
 * Keeps the answers of the compliance refresh, the progress through its parts and the state of the
 * final submission side by side in one flat object. Answers from the bank's record replace the
 * earlier ones until the customer answers on credit bureau consent; after that they are ignored
 * until a reset. Addresses are the exception, as setFinancialCrimeAddresses is applied at any
 * time. A selector picks the answers out again, ready to be sent.
 */
import { createFeature, createReducer, createSelector, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { ComplianceAnswers } from './compliance-answers';
import { FinancialCrimeActions } from './financial-crime.actions';

/** The parts of the refresh, in order. The number of the last one that is done. */
export const FinancialCrimeProgressSection = {
  Start: 0,
  AboutYou: 1,
  BusinessStuff: 2,
  YourMoney: 3,
} as const;

/**
 * The starting answers, but also the list of names by which selectFinancialCrimeCustomer tells
 * answers from the other fields. The type demands an entry for every answer, so a new one cannot
 * be left out of the selection.
 */
const noAnswers: ComplianceAnswers = {
  citizenship: [{ code: 'AUS', name: 'Australia' }],
  creditBureauConsent: false,
  moneyIn: null,
  moneyOut: null,
  natureAndPurposeOfRelationship: null,
  occupationDescription: null,
  occupationId: null,
  otherCitizenship: null,
  primaryAddress: null,
  residentialAddress: null,
  sameAddress: false,
  sourceOfFunds: null,
  sourceOfWealth: [],
};

/**
 * These names become fields of the state, and createFeature derives selectors from them:
 * customerUpdating gives selectCustomerUpdating.
 */
const update = operation({
  loading: 'customerUpdating',
  done: 'customerUpdated',
  error: 'customerUpdateError',
});

/**
 * The state's type is taken from this value. The cast to number is needed because Start has the
 * literal type 0, and the reducer could then not store a later step such as 2.
 */
const initialState = {
  ...noAnswers,
  /** The customer has begun: a late reply must not undo an answer. */
  answering: false,
  progressStep: FinancialCrimeProgressSection.Start as number,
  ...update.idle,
};
type FinancialCrimeState = typeof initialState;

/** What the customer answers when the bank asks again who they are. The bank hears it all at the end. */
export const financialCrimeSlice = createFeature({
  name: StoreFeatureKey.financialCrime,
  reducer: createReducer(
    initialState,
    on(
      FinancialCrimeActions.resetFinancialCrimeInLifeRefreshDetails,
      (): FinancialCrimeState => initialState,
    ),
    on(FinancialCrimeActions.setFinancialCrimeData, (state, { payload }): FinancialCrimeState => {
      // Null and undefined are left out, so an unknown citizenship keeps the Australian default.
      // False, zero and empty lists count as known and pass.
      const known = Object.entries(payload).filter(([, value]) => value != null);
      // The defaults go in before the known answers, so nothing from an earlier record lingers
      // where the new one is silent. Progress and submission stay as they are. Once answering is
      // set, the very same state comes back, and an occupation that the customer chose is not
      // overwritten.
      return state.answering ? state : { ...state, ...noAnswers, ...Object.fromEntries(known) };
    }),
    on(
      FinancialCrimeActions.setFinancialCrimeCreditBureauConsent,
      (state, { payload }): FinancialCrimeState => ({
        ...state,
        creditBureauConsent: payload,
        answering: true,
      }),
    ),
    on(
      FinancialCrimeActions.setFinancialCrimeAddresses,
      FinancialCrimeActions.setFinancialCrimeAccountActivity,
      (state, { payload }): FinancialCrimeState => ({ ...state, ...payload }),
    ),
    on(
      FinancialCrimeActions.setFinancialCrimeCitizenship,
      (state, { payload }): FinancialCrimeState => ({ ...state, citizenship: payload }),
    ),
    on(
      FinancialCrimeActions.setFinancialCrimeCitizenshipOtherCountry,
      (state, { payload }): FinancialCrimeState => ({ ...state, otherCitizenship: payload }),
    ),
    on(
      FinancialCrimeActions.setFinancialCrimeOccupation,
      (state, { payload }): FinancialCrimeState => ({
        ...state,
        occupationDescription: payload.description,
        occupationId: payload.id,
      }),
    ),
    on(
      FinancialCrimeActions.setFinancialCrimeNatureAndPurposeOfRelationship,
      (state, { payload }): FinancialCrimeState => ({
        ...state,
        natureAndPurposeOfRelationship: payload,
      }),
    ),
    on(
      FinancialCrimeActions.setFinancialCrimeSourceOfWealth,
      (state, { payload }): FinancialCrimeState => ({ ...state, sourceOfWealth: payload }),
    ),
    on(
      FinancialCrimeActions.setFinancialCrimeSourceOfFunds,
      (state, { payload }): FinancialCrimeState => ({ ...state, sourceOfFunds: payload }),
    ),
    on(
      FinancialCrimeActions.setFinancialCrimeProgressStep,
      (state, { payload }): FinancialCrimeState => ({ ...state, progressStep: payload }),
    ),
    on(FinancialCrimeActions.updateCustomerRefreshStatus, (state): FinancialCrimeState => ({
      ...state,
      ...update.running,
    })),
    on(FinancialCrimeActions.updateCustomerRefreshStatusSuccess, (state): FinancialCrimeState => ({
      ...state,
      ...update.succeeded,
    })),
    on(
      FinancialCrimeActions.updateCustomerRefreshStatusError,
      (state, { payload }): FinancialCrimeState => ({ ...state, ...update.failed(payload) }),
    ),
  ),
});

/**
 * Renamed on export, because the derived names do not say which feature they belong to.
 */
export const {
  selectProgressStep: selectFinancialCrimeProgressStep,
  selectCustomerUpdating: selectFinancialCrimeCustomerUpdating,
  selectCustomerUpdated: selectFinancialCrimeCustomerUpdated,
  selectCustomerUpdateError: selectFinancialCrimeCustomerUpdateError,
} = financialCrimeSlice;

/** The answers alone. */
export const selectFinancialCrimeCustomer = createSelector(
  financialCrimeSlice.selectFinancialCrimeState,
  (state) =>
    Object.fromEntries(
      Object.keys(noAnswers).map((name) => [name, state[name as keyof ComplianceAnswers]]),
    ) as unknown as ComplianceAnswers,
);
