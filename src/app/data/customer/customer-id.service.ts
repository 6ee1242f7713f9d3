import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { defer, filter, map, merge, Observable, switchMap, take, takeUntil } from 'rxjs';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { AuthActions } from '../../core/store/auth.actions';
import { CustomerDetailsActions } from './customer-details.actions';
import { customerDetailsSlice } from './customer-details.slice';

/** For the calls that name the customer. The id comes with the customer's details, and stays on the device. */
@Service()
export class CustomerIdService {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly stored = this.store.selectSignal(clientStorageSelectors.selectCustomerId);
  private readonly loaded = this.store.selectSignal(customerDetailsSlice.selectCustomerId);
  private readonly loadError = this.store.selectSignal(
    customerDetailsSlice.selectGetCustomerDetailsError,
  );

  /** For a call that names the customer. */
  withId<Reply>(call: (customerId: string) => Observable<Reply>): Observable<Reply> {
    return this.getCustomerId().pipe(switchMap(call));
  }

  /** Emits once. On a new device it waits for the details, and asks again where they failed to come. */
  getCustomerId(): Observable<string> {
    return defer(() => {
      if (!this.loaded() && !this.stored() && this.loadError()) {
        this.store.dispatch(CustomerDetailsActions.getCustomerDetails());
      }
      return merge(
        this.store.select(customerDetailsSlice.selectCustomerId),
        this.store.select(clientStorageSelectors.selectCustomerId),
        this.actions$.pipe(
          ofType(CustomerDetailsActions.getCustomerDetailsError),
          map(({ payload }): string => {
            throw new Error(payload);
          }),
        ),
      ).pipe(
        filter((id) => !!id),
        map(String),
        take(1),
        takeUntil(this.actions$.pipe(ofType(AuthActions.logout))),
      );
    });
  }
}
