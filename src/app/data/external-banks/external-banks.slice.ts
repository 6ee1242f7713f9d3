/*
 * Keeps the state of connecting to other banks: the two bank lists, the widget's token and
 * parameters, the progress of the wait for accounts, and the selected log-in. It is one flat
 * object to which four operations add their loading, done and error fields. Each case changes only
 * its own part, except the full reset, which returns the starting value. The selectors at the end
 * look up the selected log-in in the accounts feature, so its accounts aren't held twice.
 */
import { createFeature, createReducer, createSelector, on } from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import { accountsFeature } from '../accounts/accounts.slice';
import type { ExternalBank, FastlinkParams } from './external-bank';
import { ExternalBanksActions } from './external-banks.actions';

/**
 * These names become keys of the state and thereby parts of selector names. They must differ from
 * those of the three operations below, or the spreads would overwrite each other.
 */
const load = operation({
  loading: 'externalBanksLoading',
  done: 'externalBanksLoaded',
  error: 'externalBanksLoadError',
});
/**
 * Separate from `load`, so one list can fail or be loading without a mark on the other.
 */
const loadPopular = operation({
  loading: 'popularExternalBanksLoading',
  done: 'popularExternalBanksLoaded',
  error: 'popularExternalBanksLoadError',
});
/**
 * Its reset touches these three fields only. The token itself stays until another one arrives or
 * the whole state is reset.
 */
const loadToken = operation({
  loading: 'externalBanksBearerTokenLoading',
  done: 'externalBanksBearerTokenLoaded',
  error: 'externalBanksBearerTokenError',
});
/**
 * Success sets these fields and stores nothing of the account lists that the action carries, since
 * the selectors below read accounts from the accounts feature.
 */
const connection = operation({
  loading: 'connectExternalAccountsLoading',
  done: 'connectExternalAccountsLoaded',
  error: 'connectExternalAccountsError',
});

/**
 * The casts matter because the state's type is derived from this object: a bare `null` or `[]`
 * would give types too narrow for what the cases store later. The lists start empty rather than
 * null, so only the loaded fields tell "no banks" from "not asked yet".
 */
const initialState = {
  externalBanks: [] as ExternalBank[],
  ...load.idle,
  popularExternalBanks: [] as ExternalBank[],
  ...loadPopular.idle,
  externalBanksBearerToken: null as { userToken: string } | null,
  ...loadToken.idle,
  connectFastlinkExternalAccountsParams: null as FastlinkParams | null,
  ...connection.idle,
  selectedExternalBankName: null as string | null,
  /** Of the connected log-in; null while a new one is being made. */
  selectedExternalId: null as string | null,
  selectedExternalProviderId: null as string | null,
};
type ExternalBanksState = typeof initialState;

/**
 * While a list is loading again, or after that failed, the earlier list stays in place. Failed
 * loads put a sentence of their own before the message, whereas a connection error is kept as it
 * comes, because the effect has already worded it. Selecting a bank sets all three selection
 * fields at once, and whatever the action leaves out becomes null, so nothing of the former bank
 * lingers.
 */
export const externalBanksSlice = createFeature({
  name: StoreFeatureKey.externalBanks,
  reducer: createReducer(
    initialState,

    on(ExternalBanksActions.getExternalBanks, (state): ExternalBanksState => ({
      ...state,
      ...load.running,
    })),
    on(ExternalBanksActions.getExternalBanksSuccess, (state, { payload }): ExternalBanksState => ({
      ...state,
      ...load.succeeded,
      externalBanks: payload,
    })),
    on(ExternalBanksActions.getExternalBanksError, (state, { error }): ExternalBanksState => ({
      ...state,
      ...load.failed(`Error encountered while listing external banks: \n${error}`),
    })),
    on(ExternalBanksActions.getExternalBanksReset, (state): ExternalBanksState => ({
      ...state,
      ...load.idle,
    })),

    on(ExternalBanksActions.getPopularExternalBanks, (state): ExternalBanksState => ({
      ...state,
      ...loadPopular.running,
    })),
    on(
      ExternalBanksActions.getPopularExternalBanksSuccess,
      (state, { payload }): ExternalBanksState => ({
        ...state,
        ...loadPopular.succeeded,
        popularExternalBanks: payload,
      }),
    ),
    on(
      ExternalBanksActions.getPopularExternalBanksError,
      (state, { error }): ExternalBanksState => ({
        ...state,
        ...loadPopular.failed(`Error encountered while listing popular external banks: \n${error}`),
      }),
    ),
    on(ExternalBanksActions.getPopularExternalBanksReset, (state): ExternalBanksState => ({
      ...state,
      ...loadPopular.idle,
    })),

    on(
      ExternalBanksActions.selectExternalBank,
      (state, { text, externalId, providerId }): ExternalBanksState => ({
        ...state,
        selectedExternalBankName: text || null,
        selectedExternalId: externalId ?? null,
        selectedExternalProviderId: providerId ?? null,
      }),
    ),

    on(ExternalBanksActions.getConnectionBearerToken, (state): ExternalBanksState => ({
      ...state,
      ...loadToken.running,
    })),
    on(
      ExternalBanksActions.getConnectionBearerTokenSuccess,
      (state, { userToken }): ExternalBanksState => ({
        ...state,
        ...loadToken.succeeded,
        externalBanksBearerToken: { userToken },
      }),
    ),
    on(
      ExternalBanksActions.getConnectionBearerTokenError,
      (state, { error }): ExternalBanksState => ({
        ...state,
        ...loadToken.failed(`Error encountered while getting banks Bearer token: \n${error}`),
      }),
    ),
    on(ExternalBanksActions.getConnectionBearerTokenReset, (state): ExternalBanksState => ({
      ...state,
      ...loadToken.idle,
    })),
    on(
      ExternalBanksActions.setConnectFastlinkExternalAccountsParams,
      (state, { params }): ExternalBanksState => ({
        ...state,
        connectFastlinkExternalAccountsParams: params,
      }),
    ),

    on(ExternalBanksActions.connectExternalAccounts, (state): ExternalBanksState => ({
      ...state,
      ...connection.running,
    })),
    on(ExternalBanksActions.connectExternalAccountsSuccess, (state): ExternalBanksState => ({
      ...state,
      ...connection.succeeded,
    })),
    on(
      ExternalBanksActions.connectExternalAccountsError,
      (state, { error }): ExternalBanksState => ({ ...state, ...connection.failed(error) }),
    ),
    on(ExternalBanksActions.connectExternalAccountsReset, (state): ExternalBanksState => ({
      ...state,
      ...connection.idle,
    })),

    on(ExternalBanksActions.resetExternalBanksState, (): ExternalBanksState => initialState),
  ),
});

/**
 * The id is null while no log-in is selected. The first selector below checks for that before
 * comparing, so a provider without an id can't match by accident.
 */
const { selectSelectedExternalId, selectSelectedExternalProviderId } = externalBanksSlice;

/** The log-in at another bank that the customer chose, with its accounts. */
export const selectConnectedExternalBankAccounts = createSelector(
  accountsFeature.selectExternalAccounts,
  selectSelectedExternalId,
  (providers, externalId) =>
    providers.find(({ externalInfo }) => externalId && externalInfo?.externalId === externalId),
);
/**
 * Gives the log-in only if it also belongs to the selected bank. A log-in at provider 7 is
 * returned while 7 is selected, and undefined once the selected provider is 8 or null.
 */
export const selectSelectedExternalBank = createSelector(
  selectConnectedExternalBankAccounts,
  selectSelectedExternalProviderId,
  (provider, providerId) => (provider?.providerId === providerId ? provider : undefined),
);
