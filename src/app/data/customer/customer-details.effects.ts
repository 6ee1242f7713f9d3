import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { Action, Store } from '@ngrx/store';
import { catchError, concat, mergeMap, Observable, of, switchMap } from 'rxjs';
import type { CustomerDetails } from './customer-details';
import { CustomerDetailsService } from './customer-details.service';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { CustomerDetailsActions } from './customer-details.slice';

@Service()
export class CustomerDetailsEffects {
  private readonly actions$ = inject(Actions);
  private readonly customerDetailsService = inject(CustomerDetailsService);
  private readonly cached = inject(Store).selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('cachedCustomerDetails'),
  );

  /** The copy on the device shows at once, whatever its age. */
  readonly getCustomerDetails$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerDetailsActions.getCustomerDetails),
      switchMap(() => {
        const cached = this.cached();
        return concat(
          cached ? of(CustomerDetailsActions.getCustomerDetailsSuccess({ payload: cached })) : [],
          this.load(),
        );
      }),
    ),
  );

  readonly getCustomerFinancialCrimeStatus$ = createEffect(() =>
    this.actions$.pipe(
      ofType(CustomerDetailsActions.getCustomerFinancialCrimeStatus),
      switchMap(() =>
        this.customerDetailsService.getCustomerFinancialCrimeStatus().pipe(
          mapResponse({
            next: (payload) =>
              CustomerDetailsActions.getCustomerFinancialCrimeStatusSuccess({ payload }),
            error: (error) =>
              CustomerDetailsActions.getCustomerFinancialCrimeStatusError({
                payload: httpErrorHelpers.getErrorMessage(error),
              }),
          }),
        ),
      ),
    ),
  );

  private load(): Observable<Action> {
    return this.customerDetailsService.getCustomerDetails().pipe(
      mergeMap((payload) => [
        ClientStorageActions.setClientStorageItems({
          payload: {
            cachedCustomerDetails: withoutSecret(payload),
            customerId: payload.customerId,
            userId: payload.userId,
          },
        }),
        CustomerDetailsActions.getCustomerDetailsSuccess({ payload }),
      ]),
      catchError((error: unknown) =>
        of(
          CustomerDetailsActions.getCustomerDetailsError({
            payload: httpErrorHelpers.getErrorMessage(error),
          }),
        ),
      ),
    );
  }
}

/** What lies on the device can be read there. */
function withoutSecret(details: CustomerDetails): CustomerDetails {
  return { ...details, chatHmac: undefined };
}
