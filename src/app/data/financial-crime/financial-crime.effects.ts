/*
 * Connects the compliance refresh with the customer's record. A record whose refresh is in
 * progress or failed fills in the answers, and an address changed elsewhere is carried over to
 * them. A submission sends the answers with the accounts concerned; its success marks the refresh
 * as completed and hands the addresses back to the customer's record. That in turn sets off
 * followAddress$, where the round ends, because no effect here listens for
 * setFinancialCrimeAddresses.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, map, switchMap } from 'rxjs';
import { orAsk } from '../../core/errors/or-ask';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { accountsFeature } from '../accounts/accounts.slice';
import type { CustomerAddress } from '../customer/customer-details';
import { CustomerDetailsActions } from '../customer/customer-details.actions';
import { CustomerDetailsService } from '../customer/customer-details.service';
import { CustomerIdService } from '../customer/customer-id.service';
import { buildComplianceUpdateRequest } from './compliance-update-request';
import { FinancialCrimeActions } from './financial-crime.actions';
import { FinancialCrimeService } from './financial-crime.service';
import { selectFinancialCrimeCustomer } from './financial-crime.slice';

@Service()
export class FinancialCrimeEffects {
  private readonly actions$ = inject(Actions);
  private readonly customerDetailsService = inject(CustomerDetailsService);
  private readonly customerIdService = inject(CustomerIdService);
  private readonly financialCrimeService = inject(FinancialCrimeService);
  private readonly store = inject(Store);

  /**
   * Signals, so that a callback reads the accounts and the answers as they stand when it runs.
   */
  private readonly accountIds = this.store.selectSignal(
    accountsFeature.selectAccountsMissingEaaSof,
  );
  private readonly answers = this.store.selectSignal(selectFinancialCrimeCustomer);

  /** The customer only confirms what the bank knows already. */
  readonly fillIn$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerDetailsActions.getCustomerDetailsSuccess),
      filter(({ payload }) =>
        ['failed', 'in_progress'].includes(payload.financialCrime?.refreshStatus ?? ''),
      ),
      switchMap(async ({ payload }) => {
        // The mapper is imported when it is needed. The answers therefore arrive some time after
        // the action, and switchMap drops a mapping that a newer record has overtaken.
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

  /**
   * The request takes the answers from the action but the account ids from the store, at the
   * moment the customer's id is known. When no reply comes, the bank is asked for the refresh
   * status: 'completed' counts as success, while with 'in_progress' the submission fails.
   */
  readonly updateCustomerRefreshStatus$ = callEffect(
    FinancialCrimeActions.updateCustomerRefreshStatus,
    ignoreRepeats,
    ({ payload }) =>
      this.customerIdService
        .withId((customerId) =>
          this.financialCrimeService.updateCustomerRefreshStatus(
            buildComplianceUpdateRequest(payload, this.accountIds()),
            customerId,
          ),
        )
        .pipe(
          orAsk(
            this.customerDetailsService.getCustomerFinancialCrimeStatus(),
            ({ refreshStatus }) => refreshStatus === 'completed',
          ),
        ),
    {
      // A success sends two actions: one for the customer's record, and one for the answers here,
      // which also starts showAddress$.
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

  /** The settings show the address that the bank has now. */
  readonly showAddress$ = createEffect(() =>
    this.actions$.pipe(
      ofType(FinancialCrimeActions.updateCustomerRefreshStatusSuccess),
      map(() => {
        // Building the request again gives the addresses in the form in which they are sent to the
        // bank. No accounts are needed, as only the customer part is used.
        const { addresses } = buildComplianceUpdateRequest(this.answers(), []).customer;
        return CustomerDetailsActions.updateCustomerAddressSuccess({
          payload: addresses as CustomerAddress[],
        });
      }),
    ),
  );
}
