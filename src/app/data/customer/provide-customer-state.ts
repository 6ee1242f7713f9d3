/*
 * Bundles the two customer slices with the effects that work on them, so that one call registers
 * all four. The result is an EnvironmentProviders, which Angular takes in the application's or a
 * route's providers but refuses in a component's.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { CustomerDetailsEffects } from './customer-details.effects';
import { customerDetailsSlice } from './customer-details.slice';
import { CustomerPreferencesEffects } from './customer-preferences.effects';
import { customerPreferencesSlice } from './customer-preferences.slice';

/** Who the customer is, and how the customer likes the app. */
export function provideCustomerState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(customerDetailsSlice),
    provideState(customerPreferencesSlice),
    provideEffects(CustomerDetailsEffects, CustomerPreferencesEffects),
  ]);
}
