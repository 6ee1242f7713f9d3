/*
 * Turns a request to set the alternate banking details into the call to the bank, and its outcome
 * into a further action. The details go straight from the action to the service; the reply's body
 * is dropped, and a failure passes on its message as text.
 */
import { inject, Service } from '@angular/core';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { FinancialClaimsSchemeApiService } from './financial-claims-scheme-api.service';
import { FinancialClaimsSchemeActions } from './financial-claims-scheme.slice';

@Service()
export class FinancialClaimsSchemeEffects {
  private readonly financialClaimsSchemeService = inject(FinancialClaimsSchemeApiService);

  readonly setAlternateBankingDetails$ = callEffect(
    FinancialClaimsSchemeActions.setAlternateBankingDetails,
    ignoreRepeats,
    ({ payload }) => this.financialClaimsSchemeService.setAlternateBankingDetails(payload),
    {
      success: () => FinancialClaimsSchemeActions.setAlternateBankingDetailsSuccess(),
      failure: ({ message }) =>
        FinancialClaimsSchemeActions.setAlternateBankingDetailsError({ payload: message }),
    },
  );
}
