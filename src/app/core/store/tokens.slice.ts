import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { StoreFeatureKey } from './store-feature-key';

/** The session's tokens. They live in memory only. */
export interface TokensState {
  accessToken: string | null;
  idToken: string | null;
  keycloakIdentity: string | null;
  keycloakSession: string | null;
  refreshToken: string | null;
  sessionToken: string | null;
  /** Seconds. */
  refreshExpiresIn: number;
}

const initialState: TokensState = {
  accessToken: null,
  idToken: null,
  keycloakIdentity: null,
  keycloakSession: null,
  refreshToken: null,
  sessionToken: null,
  refreshExpiresIn: 600,
};

export const TokensActions = createActionGroup({
  source: 'Tokens',
  events: {
    /** Takes a login reply as it is: other fields are left out, and an empty token keeps the old one. */
    SetTokens: props<{ payload: Partial<TokensState> }>(),
    ClearTokens: emptyProps(),
  },
});

const fields = Object.keys(initialState) as (keyof TokensState)[];

export const tokensSlice = createFeature({
  name: StoreFeatureKey.tokens,
  reducer: createReducer(
    initialState,
    on(TokensActions.setTokens, (state, { payload }): TokensState => {
      const given = fields
        .filter((field) => payload[field])
        .map((field) => [field, payload[field]]);
      return { ...state, ...Object.fromEntries(given) };
    }),
    on(TokensActions.clearTokens, (): TokensState => initialState),
  ),
});

export const { selectTokensState, selectAccessToken } = tokensSlice;
