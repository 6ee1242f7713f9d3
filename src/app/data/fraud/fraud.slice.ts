import { createFeature, createReducer, on } from '@ngrx/store';
import { FraudActions } from '../../core/store/fraud.actions';
import { StoreFeatureKey } from '../../core/store/store-feature-key';

/** By which the collector of the fraud controls and the bank know this start of the app. */
const initialState = { customerSessionId: crypto.randomUUID() as string };
type FraudState = typeof initialState;

export const fraudSlice = createFeature({
  name: StoreFeatureKey.fraud,
  reducer: createReducer(
    initialState,
    on(FraudActions.resumeOnboardingFraudDetection, (_, { customerSessionId }): FraudState => ({
      customerSessionId,
    })),
  ),
});
