/*
 * Names the events of connecting to another bank, from loading the bank lists and the token to
 * waiting for the new accounts. The loads and the wait each have a request, a success, an error
 * and a reset; the effects answer the requests, and the slice records how each stands.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { AccountLists } from '../accounts/account';
import type { ExternalBank, FastlinkParams } from './external-bank';

const banks = props<{ payload: ExternalBank[] }>;
const failure = props<{ error: string }>;

export interface ConnectRequest {
  /**
   * Used to find the log-in only when `selectedExternalId` is missing.
   */
  selectedExternalProviderId: string;
  /** Of a log-in that was renewed; a new one has none yet. */
  selectedExternalId?: string | null;
  /**
   * Goes into the error text when the accounts never turn up.
   */
  selectedExternalBankName: string;
  /** Taken before the widget opened. */
  existingExternalIds: string[];
  checkAccountStatusRepeats?: number;
}

export const ExternalBanksActions = createActionGroup({
  source: 'ExternalBanks',
  events: {
    GetExternalBanks: emptyProps(),
    GetExternalBanksSuccess: banks(),
    GetExternalBanksError: failure(),
    GetExternalBanksReset: emptyProps(),

    GetPopularExternalBanks: emptyProps(),
    GetPopularExternalBanksSuccess: banks(),
    GetPopularExternalBanksError: failure(),
    GetPopularExternalBanksReset: emptyProps(),

    SelectExternalBank: props<{
      /**
       * The slice stores null for whatever is left out here, so each selection replaces the one
       * before it completely.
       */
      text?: string | null;
      externalId?: string | null;
      providerId?: string | null;
    }>(),

    GetConnectionBearerToken: emptyProps(),
    GetConnectionBearerTokenSuccess: props<{ userToken: string }>(),
    GetConnectionBearerTokenError: failure(),
    GetConnectionBearerTokenReset: emptyProps(),

    // Takes the params directly, without a wrapping object: passing `{ flow: 'add', providerId: 7
    // }` puts just that under `params`.
    SetConnectFastlinkExternalAccountsParams: (params: FastlinkParams) => ({ params }),

    /** Waits until the accounts of the new log-in are there. */
    ConnectExternalAccounts: props<ConnectRequest>(),
    ConnectExternalAccountsSuccess: props<AccountLists>(),
    ConnectExternalAccountsError: failure(),
    ConnectExternalAccountsReset: emptyProps(),

    ResetExternalBanksState: emptyProps(),
  },
});
