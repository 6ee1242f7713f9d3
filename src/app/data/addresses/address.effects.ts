/*
 * Connects the address actions to the API: each search or validation becomes a request, and its
 * outcome comes back as a success or error action for the slice. Both calls end early when their
 * state is reset, so a late answer cannot refill it.
 */
import { inject, Service } from '@angular/core';
import { switchMap } from 'rxjs';
import { callEffect } from '../../core/store/call-effect';
import { AddressApiService } from './address-api.service';
import { AddressActions } from './address.slice';

@Service()
export class AddressEffects {
  private readonly addressApi = inject(AddressApiService);

  readonly searchAddress$ = callEffect(
    AddressActions.searchAddress,
    switchMap,
    ({ payload }) => this.addressApi.searchAddress(payload),
    {
      success: ({ result }) => AddressActions.searchAddressSuccess({ payload: result }),
      failure: ({ message }) => AddressActions.searchAddressError({ payload: message }),
      endedBy: [
        AddressActions.startSearch,
        AddressActions.resetSearchState,
        AddressActions.resetAddressState,
      ],
    },
  );

  /**
   * ResetSearchState is not among the endings, so clearing a search leaves a running validation
   * alone.
   */
  readonly validateAddress$ = callEffect(
    AddressActions.validateAddress,
    switchMap,
    ({ payload }) => this.addressApi.validateAddress(payload),
    {
      success: (payload) => AddressActions.validateAddressSuccess({ payload }),
      failure: ({ message }) => AddressActions.validateAddressError({ payload: message }),
      endedBy: [
        AddressActions.startSearch,
        AddressActions.resetValidateState,
        AddressActions.resetAddressState,
      ],
    },
  );
}
