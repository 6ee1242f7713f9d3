import { createActionGroup, props } from '@ngrx/store';

/** `externalId` names the log-in at the other bank, of which there can be two. */
const account = props<{ payload: { accountId: string; externalId: string } }>;
const provider = props<{
  payload: { accountIds: string[]; externalId: string; providerName: string };
}>;
const failure = props<{ error: string }>;

export const externalAccountActions = createActionGroup({
  source: 'Accounts',
  events: {
    DeleteExternalAccount: account(),
    DeleteExternalAccountSuccess: account(),
    DeleteExternalAccountError: failure(),

    DisconnectExternalAccountProvider: provider(),
    DisconnectExternalAccountProviderSuccess: provider(),
    DisconnectExternalAccountProviderError: failure(),
  },
});
