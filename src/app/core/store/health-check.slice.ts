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
  healthGetting: boolean;
  healthGotten: boolean;
  healthGetError: CallError | null;
}

const initialState: HealthCheckState = {
  healthGetting: false,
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
      healthGetting: true,
      healthGetError: null,
    })),
    on(HealthActions.getHealthSuccess, (): HealthCheckState => ({
      healthGetting: false,
      healthGotten: true,
      healthGetError: null,
    })),
    on(HealthActions.getHealthError, (state, { payload }): HealthCheckState => ({
      ...state,
      healthGetting: false,
      healthGetError: payload,
    })),
  ),
});
