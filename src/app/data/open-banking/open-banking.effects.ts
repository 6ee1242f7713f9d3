import { inject, Service } from '@angular/core';
import { catchError, exhaustMap, map, Observable, switchMap, throwError } from 'rxjs';
import { hasNoAnswer } from '../../core/errors/http-error-helpers';
import { callEffect } from '../../core/store/call-effect';
import { AuthorisationStatus, changeDisclosure, type DisclosureChange } from './open-banking';
import { OpenBankingApiService } from './open-banking-api.service';
import { OpenBankingActions } from './open-banking.slice';

/** Where no answer comes to a change of who sees the customer's data, the bank's list tells what became of it. */
@Service()
export class OpenBankingEffects {
  private readonly openBankingService = inject(OpenBankingApiService);

  readonly getArrangements$ = callEffect(
    OpenBankingActions.getArrangements,
    switchMap,
    () => this.openBankingService.getArrangements(),
    {
      success: ({ arrangements }) => OpenBankingActions.getArrangementsSuccess({ arrangements }),
      failure: ({ message }) => OpenBankingActions.getArrangementsError({ error: message }),
    },
  );

  readonly getAuthorisations$ = callEffect(
    OpenBankingActions.getAuthorisations,
    switchMap,
    ({ arrangementId }) => this.openBankingService.getAuthorisationsByArrangementId(arrangementId),
    {
      success: ({ authorisations }) =>
        OpenBankingActions.getAuthorisationsSuccess({ authorisations }),
      failure: ({ message }) => OpenBankingActions.getAuthorisationsError({ error: message }),
    },
  );

  readonly revokeConsent$ = callEffect(
    OpenBankingActions.revokeConsent,
    exhaustMap,
    ({ consentId }) =>
      this.openBankingService
        .revokeConsent(consentId)
        .pipe(orLook(() => this.isRevoked(consentId))),
    {
      success: (_, { consentId }) => OpenBankingActions.revokeConsentSuccess({ consentId }),
      failure: ({ message }) => OpenBankingActions.revokeConsentError({ error: message }),
    },
  );

  readonly getMemberAccounts$ = callEffect(
    OpenBankingActions.getMemberAccounts,
    switchMap,
    () => this.openBankingService.getMemberAccounts(),
    {
      success: (eligibleAccounts) =>
        OpenBankingActions.getMemberAccountsSuccess({ eligibleAccounts }),
      failure: ({ message }) => OpenBankingActions.getMemberAccountsError({ error: message }),
    },
  );

  readonly modifyAccountDisclosureOption$ = callEffect(
    OpenBankingActions.modifyAccountDisclosureOption,
    exhaustMap,
    ({ accountId, payload }) =>
      this.openBankingService
        .modifyAccountDisclosureOption(accountId, payload)
        .pipe(orLook(() => this.isChanged(accountId, payload))),
    {
      success: (_, { accountId, payload }) =>
        OpenBankingActions.modifyAccountDisclosureOptionSuccess({ accountId, payload }),
      failure: ({ message }) =>
        OpenBankingActions.modifyAccountDisclosureOptionError({ error: message }),
    },
  );

  private isRevoked(consentId: string): Observable<boolean> {
    return this.openBankingService
      .getArrangements()
      .pipe(
        map(
          ({ arrangements }) =>
            !arrangements.some(
              ({ currentAuthorisation: { authorisationId, status } }) =>
                authorisationId === consentId && status === AuthorisationStatus.Active,
            ),
        ),
      );
  }

  private isChanged(accountId: string, change: DisclosureChange): Observable<boolean> {
    const wanted = changeDisclosure(change);
    return this.openBankingService.getMemberAccounts().pipe(
      map((accounts) => {
        const now = accounts.find(({ account }) => account.accountId === accountId)?.disclosure;
        return (
          now?.disclosureOption === wanted.disclosureOption &&
          !now.proposedDisclosure === !wanted.proposedDisclosure
        );
      }),
    );
  }
}

function orLook(isDone: () => Observable<boolean>) {
  return (call: Observable<unknown>): Observable<unknown> =>
    call.pipe(
      catchError((failed: unknown) =>
        hasNoAnswer(failed)
          ? isDone().pipe(
              map((done) => {
                if (!done) {
                  throw failed;
                }
              }),
            )
          : throwError(() => failed),
      ),
    );
}
