import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { AddressEffects } from './address.effects';
import { addressSlice } from './address.slice';

/** For the routes whose pages have an address field: the lookup behind it loads with them. */
export function provideAddressState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(addressSlice), provideEffects(AddressEffects)]);
}
