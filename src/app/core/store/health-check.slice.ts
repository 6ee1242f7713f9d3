import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import type { CallError } from '../errors/call-error';
import { StoreFeatureKey } from './store-feature-key';

interface HealthCheckState {
  healthGotten: boolean;
  healthGetError: CallError | null;
}

const initialState: HealthCheckState = {
  healthGotten: false,
  healthGetError: null,
};

export const HealthActions = createActionGroup({
  source: 'Health',
  events: {
    GetHealth: emptyProps(),
    GetHealthSuccess: emptyProps(),
    GetHealthError: props<{ payload: CallError }>(),
  },
});

export const healthCheckSlice = createFeature({
  name: StoreFeatureKey.healthCheck,
  reducer: createReducer(
    initialState,
    on(HealthActions.getHealth, (state): HealthCheckState => ({
      ...state,
      healthGetError: null,
    })),
    on(HealthActions.getHealthSuccess, (): HealthCheckState => ({
      healthGotten: true,
      healthGetError: null,
    })),
    on(HealthActions.getHealthError, (state, { payload }): HealthCheckState => ({
      ...state,
      healthGetError: payload,
    })),
  ),
});
