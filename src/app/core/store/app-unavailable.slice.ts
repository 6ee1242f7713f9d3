/*
 * Holds the reason why the app cannot be used, starting from null. Dispatching setAppUnavailable
 * replaces the whole state, so the latest reason wins, and no action here brings null back.
 */
import { createActionGroup, createFeature, createReducer, on, props } from '@ngrx/store';
import { StoreFeatureKey } from './store-feature-key';

export const AppUnavailableReason = {
  DisableAuthentication: 'DisableAuthentication',
  DisableOnboarding: 'DisableOnboarding',
} as const;
/**
 * The union of the values above, so a new entry there widens this type by itself.
 */
export type AppUnavailableReason = (typeof AppUnavailableReason)[keyof typeof AppUnavailableReason];

interface AppUnavailableState {
  /** Null while the app can be used. */
  reason: AppUnavailableReason | null;
}

const initialState: AppUnavailableState = { reason: null };

export const AppUnavailableActions = createActionGroup({
  source: 'AppUnavailable',
  events: { SetAppUnavailable: props<{ reason: AppUnavailableReason }>() },
});

/** Set when the back end has switched off log-ins or sign-ups. */
export const appUnavailableSlice = createFeature({
  name: StoreFeatureKey.appUnavailable,
  reducer: createReducer(
    initialState,
    on(AppUnavailableActions.setAppUnavailable, (_, { reason }): AppUnavailableState => ({
      reason,
    })),
  ),
});
