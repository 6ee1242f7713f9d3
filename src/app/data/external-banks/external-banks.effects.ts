/*
 * Runs the requests behind connecting and removing accounts at other banks. The bank lists and the
 * token come straight from the API service. Connecting polls the account lists until the wanted
 * log-in is ready, then selects it and reports success. When a deletion fails, the accounts still
 * held decide whether it worked after all, and after either outcome all accounts are refreshed.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatMap, map, Observable, switchMap, throwError } from 'rxjs';
import { DefaultErrorMessage } from '../../core/errors/default-texts';
import { plainTextToHtml } from '../../core/helpers/plain-text';
import { orAsk } from '../../core/errors/or-ask';
import { pollUntil, retryWithBackoff } from '../../core/store/stream-operators';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import type { AccountLists, ExternalAccountProvider } from '../accounts/account';
import { AccountService } from '../accounts/account.service';
import { AccountsType } from '../accounts/accounts';
import { AccountsActions } from '../accounts/accounts.actions';
import { type ConnectRequest, ExternalBanksActions } from './external-banks.actions';
import { ExternalBanksApiService } from './external-banks-api.service';

/** Milliseconds between two looks at the accounts. */
const pause = 1500;

@Service()
export class ExternalBanksEffects {
  private readonly actions$ = inject(Actions);
  private readonly externalBanksService = inject(ExternalBanksApiService);
  private readonly accountService = inject(AccountService);

  /**
   * With `switchMap` a newer request drops the answer to an older one, so a late answer can't
   * replace a fresh list. The popular banks and the token work the same way.
   */
  readonly getExternalBanks$ = callEffect(
    ExternalBanksActions.getExternalBanks,
    switchMap,
    () => this.externalBanksService.getExternalBanks(),
    {
      success: (payload) => ExternalBanksActions.getExternalBanksSuccess({ payload }),
      failure: ({ message }) => ExternalBanksActions.getExternalBanksError({ error: message }),
    },
  );

  readonly getPopularExternalBanks$ = callEffect(
    ExternalBanksActions.getPopularExternalBanks,
    switchMap,
    () => this.externalBanksService.getPopularExternalBanks(),
    {
      success: (payload) => ExternalBanksActions.getPopularExternalBanksSuccess({ payload }),
      failure: ({ message }) =>
        ExternalBanksActions.getPopularExternalBanksError({ error: message }),
    },
  );

  readonly getConnectionBearerToken$ = callEffect(
    ExternalBanksActions.getConnectionBearerToken,
    switchMap,
    () => this.externalBanksService.getConnectionBearerToken(),
    {
      success: ({ userToken }) =>
        ExternalBanksActions.getConnectionBearerTokenSuccess({ userToken }),
      failure: ({ message }) =>
        ExternalBanksActions.getConnectionBearerTokenError({ error: message }),
    },
  );

  /**
   * A new connect request ends the wait of the one before, so only the latest log-in is waited
   * for.
   */
  readonly connectExternalAccounts$ = callEffect(
    ExternalBanksActions.connectExternalAccounts,
    switchMap,
    (request) => this.waitForAccounts(request),
    {
      success: (accounts, request) => {
        // The wait ended on a log-in that `findConnection` found, and the same lists and request
        // find it again here. The `!` relies on that, so both places must keep using the same
        // lookup.
        const { externalInfo, providerId, shortBankName } = findConnection(accounts, request)!;
        // The selection goes first, so that whoever reacts to the success already finds the log-in
        // in the state. The id of a new log-in is not known before this point.
        return [
          ExternalBanksActions.selectExternalBank({
            externalId: externalInfo.externalId,
            providerId,
            text: shortBankName,
          }),
          ExternalBanksActions.connectExternalAccountsSuccess(accounts),
        ];
      },
      // `maxAttemptsReached` tells a log-in that never became ready from a request that failed.
      // Only the first names the bank; the second passes on its own message.
      failure: ({ message }, { selectedExternalBankName }, failed) =>
        ExternalBanksActions.connectExternalAccountsError({
          error: (failed as { maxAttemptsReached?: boolean }).maxAttemptsReached
            ? `We're unable to connect to ${plainTextToHtml(selectedExternalBankName)}. Please try again.`
            : message,
        }),
    },
  );

  /**
   * `concatMap` takes deletions one after another. Two requests may mean two different accounts,
   * so a later one must neither cancel nor replace an earlier one.
   */
  readonly deleteExternalAccount$ = callEffect(
    AccountsActions.deleteExternalAccount,
    concatMap,
    ({ payload: { accountId } }) =>
      this.externalBanksService.deleteExternalAccount(accountId).pipe(this.orFindGone([accountId])),
    {
      // Passes on the payload of the request, as the answer doesn't say which account was removed
      // from which log-in.
      success: (_, { payload }) => AccountsActions.deleteExternalAccountSuccess({ payload }),
      failure: ({ message }) => AccountsActions.deleteExternalAccountError({ error: message }),
    },
  );

  /**
   * An empty list fails at once. Otherwise, if the held accounts showed none for the log-in
   * either, the API service would report success for having deleted nothing.
   */
  readonly disconnectExternalAccountProvider$ = callEffect(
    AccountsActions.disconnectExternalAccountProvider,
    ignoreRepeats,
    ({ payload: { accountIds, externalId } }) =>
      accountIds.length > 0
        ? this.disconnect(externalId, accountIds)
        : throwError(() => new Error(DefaultErrorMessage)),
    {
      // The reset also clears the selected bank, which may be the one just removed.
      success: (_, { payload }) => [
        AccountsActions.disconnectExternalAccountProviderSuccess({ payload }),
        ExternalBanksActions.resetExternalBanksState(),
      ],
      // Ignores the message of the failure, so the text thrown above for an empty list doesn't
      // reach the state either.
      failure: (_, { payload }) =>
        AccountsActions.disconnectExternalAccountProviderError({
          error: `Failed to remove ${payload.providerName}`,
        }),
    },
  );

  /** After a failure some of the accounts may be gone; after a success another device may have connected them anew. */
  readonly lookAfterwards$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        AccountsActions.deleteExternalAccountSuccess,
        AccountsActions.deleteExternalAccountError,
        AccountsActions.disconnectExternalAccountProviderSuccess,
        AccountsActions.disconnectExternalAccountProviderError,
      ),
      map(() => AccountsActions.refreshAllAccounts()),
    ),
  );

  /** With the accounts that have arrived since the phone last asked: none may stay connected unseen. */
  private disconnect(externalId: string, known: string[]): Observable<unknown> {
    // If `known` is b and the log-in now holds b and c, both are deleted. If the list shows no
    // account of this log-in, b alone is.
    return this.accountService.getHeldAccounts(AccountsType.all).pipe(
      map(({ externalAccounts }) =>
        externalAccounts
          .filter(({ externalInfo }) => externalInfo?.externalId === externalId)
          .flatMap(({ accounts }) => accounts.map(({ id }) => id)),
      ),
      // A list without them may only lack what comes from other banks.
      map((held) => (held.length > 0 ? held : known)),
      switchMap((accountIds) =>
        this.externalBanksService
          .disconnectExternalAccountProvider(accountIds)
          .pipe(this.orFindGone(accountIds)),
      ),
    );
  }

  /**
   * Gives an operator for a deletion that failed: it asks for the held accounts and lets the
   * removal count as done when none of the given ids is among them. If b and c were to go and c is
   * still listed, the failure stands; if only a is left, it turns into a success.
   */
  private orFindGone(accountIds: readonly string[]) {
    return orAsk(
      this.accountService.getHeldAccounts(AccountsType.all),
      ({ externalAccounts }) =>
        !externalAccounts.some(({ accounts }) =>
          accounts.some(({ id }) => accountIds.includes(id)),
        ),
      { evenIfRefused: true },
    );
  }

  private waitForAccounts(request: ConnectRequest): Observable<AccountLists> {
    const query = { externalRefresh: false, refresh: true, type: AccountsType.all };
    // Being listed is not enough, as a log-in can appear before its accounts are ready. Only
    // status code 0 ends the wait; with 7002, or with no matching log-in, the looking goes on.
    const isConnected = (accounts: AccountLists) =>
      findConnection(accounts, request)?.externalInfo.statusCode === 0;
    return this.accountService
      .getAccounts(query)
      .pipe(pollUntil(isConnected, request.checkAccountStatusRepeats, pause), retryWithBackoff());
  }
}

/** The log-in that was renewed, or the new one at the bank. */
function findConnection(
  { externalAccounts }: AccountLists,
  { selectedExternalId, selectedExternalProviderId, existingExternalIds }: ConnectRequest,
): ExternalAccountProvider | undefined {
  // A renewed log-in is found by its id alone. A new one must be at the chosen bank and have an id
  // that wasn't there before: with provider 7 and existing ids of just 1, log-in 1 is passed over
  // and log-in 2 is found.
  return externalAccounts.find(({ externalInfo, providerId }) =>
    selectedExternalId
      ? externalInfo?.externalId === selectedExternalId
      : providerId === selectedExternalProviderId &&
        !existingExternalIds.includes(externalInfo?.externalId),
  );
}
