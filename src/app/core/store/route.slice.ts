/*
 * Holds one URL, `/home` until an action sets another; the payload replaces the whole state, so an
 * `undefined` payload leaves no page at all and does not bring `/home` back.
 */
import { createActionGroup, createFeature, createReducer, on, props } from '@ngrx/store';
import { StoreFeatureKey } from './store-feature-key';

interface RouteState {
  /** The page to return to after a flow that several pages open. */
  sourcePageUrl: string | undefined;
}

const initialState: RouteState = { sourcePageUrl: '/home' };

export const RouteActions = createActionGroup({
  source: 'Route',
  events: { SetSourcePageUrl: props<{ payload: string | undefined }>() },
});

export const routeSlice = createFeature({
  name: StoreFeatureKey.route,
  reducer: createReducer(
    initialState,
    on(RouteActions.setSourcePageUrl, (_, { payload }): RouteState => ({ sourcePageUrl: payload })),
  ),
});
