import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import type { NavigationEntry } from '../routing/navigation-entry';
import { StoreFeatureKey } from './store-feature-key';

/** Where a link or a push message leads. It is followed once the customer has logged in. */
export interface DeeplinkData {
  feature: string;
  /** The page to open, last, with the way back before it. */
  navigationPages: (Pick<NavigationEntry, 'url' | 'isRoot'> & Partial<NavigationEntry>)[];
  /** In place of the list: one page, with `params` as its state. */
  page?: string;
  params?: Record<string, string>;
}

interface DeeplinkState {
  error: string | null;
  feature: string | null;
  navigationPages: DeeplinkData['navigationPages'];
  page: string | null;
  params: Record<string, string>;
}

const initialState: DeeplinkState = {
  error: null,
  feature: null,
  navigationPages: [],
  page: null,
  params: {},
};

export const DeeplinkActions = createActionGroup({
  source: 'Deeplink',
  events: {
    SetDeeplinkData: props<{ payload: DeeplinkData }>(),
    ClearDeeplinkData: emptyProps(),
  },
});

export const deeplinkSlice = createFeature({
  name: StoreFeatureKey.deeplink,
  reducer: createReducer(
    initialState,
    on(DeeplinkActions.setDeeplinkData, (_, { payload }): DeeplinkState => ({
      ...initialState,
      ...payload,
    })),
    on(DeeplinkActions.clearDeeplinkData, (): DeeplinkState => initialState),
  ),
});
