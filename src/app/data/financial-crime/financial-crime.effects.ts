import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, exhaustMap, filter, map, Observable, switchMap, throwError } from 'rxjs';
import { hasNoAnswer } from '../../core/errors/http-error-helpers';
import { callEffect } from '../../core/store/call-effect';
import { accountsFeature } from '../accounts/accounts.slice';
import { CustomerDetailsActions } from '../customer/customer-details.actions';
import { CustomerDetailsService } from '../customer/customer-details.service';
import { CustomerIdService } from '../customer/customer-id.service';
import { buildComplianceUpdateRequest } from './compliance-update-request';
import { FinancialCrimeActions } from './financial-crime.actions';
import { FinancialCrimeService } from './financial-crime.service';

@Service()
export class FinancialCrimeEffects {
  private readonly actions$ = inject(Actions);
  private readonly customerDetailsService = inject(CustomerDetailsService);
  private readonly customerIdService = inject(CustomerIdService);
  private readonly financialCrimeService = inject(FinancialCrimeService);
  private readonly accountIds = inject(Store).selectSignal(
    accountsFeature.selectAccountsMissingEaaSof,
  );

  /** The customer only confirms what the bank knows already. */
  readonly fillIn$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerDetailsActions.getCustomerDetailsSuccess),
      filter(({ payload }) =>
        ['failed', 'in_progress'].includes(payload.financialCrime?.refreshStatus ?? ''),
      ),
      switchMap(async ({ payload }) => {
        const { mapCustomerToComplianceAnswers } = await import('./customer-to-answers');
        return mapCustomerToComplianceAnswers(payload);
      }),
      map((payload) => FinancialCrimeActions.setFinancialCrimeData({ payload })),
    ),
  );

  /** Or the answers would send the earlier address back. */
  readonly followAddress$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerDetailsActions.updateCustomerAddressSuccess),
      switchMap(async ({ payload }) => {
        const { mapAddressesToAnswers } = await import('./customer-to-answers');
        return mapAddressesToAnswers(payload);
      }),
      map((payload) => FinancialCrimeActions.setFinancialCrimeAddresses({ payload })),
    ),
  );

  readonly updateCustomerRefreshStatus$ = callEffect(
    FinancialCrimeActions.updateCustomerRefreshStatus,
    exhaustMap,
    ({ payload }) =>
      this.customerIdService
        .withId((customerId) =>
          this.financialCrimeService.updateCustomerRefreshStatus(
            buildComplianceUpdateRequest(payload, this.accountIds()),
            customerId,
          ),
        )
        .pipe(
          catchError((failed: unknown) =>
            hasNoAnswer(failed) ? this.askWhetherDone(failed) : throwError(() => failed),
          ),
        ),
    {
      success: () => [
        CustomerDetailsActions.setFinancialCrimeStatus({
          payload: { refreshRemainingDays: 0, refreshStatus: 'completed' },
        }),
        FinancialCrimeActions.updateCustomerRefreshStatusSuccess(),
      ],
      failure: ({ message }) =>
        FinancialCrimeActions.updateCustomerRefreshStatusError({ payload: message }),
    },
  );

  /** The answers may have arrived although no reply came. */
  private askWhetherDone(failed: unknown): Observable<unknown> {
    return this.customerDetailsService.getCustomerFinancialCrimeStatus().pipe(
      map(({ refreshStatus }) => {
        if (refreshStatus !== 'completed') {
          throw failed;
        }
      }),
    );
  }
}
