import { createActionGroup, createFeature, createReducer, emptyProps, on } from '@ngrx/store';
import { AuthActions } from './auth.actions';
import { StoreFeatureKey } from './store-feature-key';

interface HttpInterceptorState {
  /** The back end no longer accepts the session; the session manager then logs out. */
  unauthorized: boolean;
}

const initialState: HttpInterceptorState = { unauthorized: false };

export const HttpInterceptorActions = createActionGroup({
  source: 'HttpInterceptor',
  events: { SetHttpInterceptorUnauthorized: emptyProps() },
});

export const httpInterceptorSlice = createFeature({
  name: StoreFeatureKey.httpInterceptor,
  reducer: createReducer(
    initialState,
    on(HttpInterceptorActions.setHttpInterceptorUnauthorized, (): HttpInterceptorState => ({
      unauthorized: true,
    })),
    on(AuthActions.logout, AuthActions.revokeAccess, (): HttpInterceptorState => initialState),
  ),
});
