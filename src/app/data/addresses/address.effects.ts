import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mapResponse } from '@ngrx/operators';
import { EMPTY, switchMap } from 'rxjs';
import { AddressApiService } from './address-api.service';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { AuthActions } from '../../core/store/auth.actions';
import { AddressActions } from './address.slice';

/** Whatever is asked newly, or forgotten, drops the answer that is still on its way. */
@Service()
export class AddressEffects {
  private readonly actions$ = inject(Actions);
  private readonly addressApi = inject(AddressApiService);

  readonly searchAddress$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        AddressActions.searchAddress,
        AddressActions.startSearch,
        AddressActions.resetSearchState,
        AddressActions.resetAddressState,
        AuthActions.logout,
      ),
      switchMap((action) =>
        action.type === AddressActions.searchAddress.type
          ? this.addressApi.searchAddress(action.payload).pipe(
              mapResponse({
                next: ({ result }) => AddressActions.searchAddressSuccess({ payload: result }),
                error: (error) =>
                  AddressActions.searchAddressError({
                    payload: httpErrorHelpers.getErrorMessage(error),
                  }),
              }),
            )
          : EMPTY,
      ),
    ),
  );

  readonly validateAddress$ = createEffect(() =>
    this.actions$.pipe(
      ofType(
        AddressActions.validateAddress,
        AddressActions.startSearch,
        AddressActions.resetValidateState,
        AddressActions.resetAddressState,
        AuthActions.logout,
      ),
      switchMap((action) =>
        action.type === AddressActions.validateAddress.type
          ? this.addressApi.validateAddress(action.payload).pipe(
              mapResponse({
                next: (address) => AddressActions.validateAddressSuccess({ payload: address }),
                error: (error) =>
                  AddressActions.validateAddressError({
                    payload: httpErrorHelpers.getErrorMessage(error),
                  }),
              }),
            )
          : EMPTY,
      ),
    ),
  );
}
