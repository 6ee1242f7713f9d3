/*
 * Defines the actions about screens and a slice that holds part of what they tell. The reducer
 * covers the navigation bar, two flags and the log-in counters. The other actions of the group
 * pass through it without a change of state and matter only to those who listen for them, as the
 * effects do for the dialogs remembered by name.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { StoreFeatureKey } from './store-feature-key';

interface UiState {
  navigationBarHidden: boolean;
  hideSpendingFootprintCashFlowComingSoon: boolean;
  savingsGoalDialogDisplayed: boolean;
  /**
   * The counters hold what the action brings: the reducer does not add one, so whoever dispatches
   * has to send the new total, such as 5 after 4.
   */
  logInCounter: number;
  passkeyLogInCounter: number;
  passwordLogInCounter: number;
}

const initialState: UiState = {
  navigationBarHidden: false,
  hideSpendingFootprintCashFlowComingSoon: false,
  savingsGoalDialogDisplayed: false,
  logInCounter: 0,
  passkeyLogInCounter: 0,
  passwordLogInCounter: 0,
};

/**
 * Not called yet: each event below calls it to get its own payload type.
 */
const name = props<{ payload: string }>;
const count = props<{ payload: number }>;

/** What is remembered about screens. Most of it is kept in client storage by the effects. */
export const UiActions = createActionGroup({
  source: 'Ui',
  events: {
    HideNavigationBar: emptyProps(),
    ShowNavigationBar: emptyProps(),
    LogInCounter: count(),
    PasskeyLogInCounter: count(),
    PasswordLogInCounter: count(),
    HideReferralCampaignDialog: name(),
    HidePromotionDialog: name(),
    HideRebrandInfoPage: emptyProps(),
    HideSpendingFootprintCashFlowComingSoon: emptyProps(),
    SetSavingsGoalDialogVisibility: props<{ payload: boolean }>(),
    ResetSavingsGoalAnimationDisplayed: emptyProps(),
    /** A savings goal was reached or changed; the payload is its id. */
    ManageSavingsGoalsAchievedState: props<{ payload?: string }>(),
  },
});

/**
 * The hint about the spending footprint can only be switched to hidden; no action here shows it
 * again.
 */
export const uiSlice = createFeature({
  name: StoreFeatureKey.ui,
  reducer: createReducer(
    initialState,
    on(UiActions.hideNavigationBar, (state): UiState => ({ ...state, navigationBarHidden: true })),
    on(UiActions.showNavigationBar, (state): UiState => ({ ...state, navigationBarHidden: false })),
    on(UiActions.logInCounter, (state, { payload }): UiState => ({
      ...state,
      logInCounter: payload,
    })),
    on(UiActions.passkeyLogInCounter, (state, { payload }): UiState => ({
      ...state,
      passkeyLogInCounter: payload,
    })),
    on(UiActions.passwordLogInCounter, (state, { payload }): UiState => ({
      ...state,
      passwordLogInCounter: payload,
    })),
    on(UiActions.hideSpendingFootprintCashFlowComingSoon, (state): UiState => ({
      ...state,
      hideSpendingFootprintCashFlowComingSoon: true,
    })),
    on(UiActions.setSavingsGoalDialogVisibility, (state, { payload }): UiState => ({
      ...state,
      savingsGoalDialogDisplayed: payload,
    })),
  ),
});

/**
 * `createFeature` makes a selector for every state field; the others are reached through
 * `uiSlice`.
 */
export const { selectNavigationBarHidden } = uiSlice;
