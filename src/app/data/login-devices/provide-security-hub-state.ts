/*
 * Bundles the security hub's slice with its effects, so that the actions have both a reducer and
 * the code that calls the bank.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { SecurityHubEffects } from './security-hub.effects';
import { securityHubSlice } from './security-hub.slice';

/** What logs the customer in. Loaded when somebody looks. */
export function provideSecurityHubState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(securityHubSlice),
    provideEffects(SecurityHubEffects),
  ]);
}
