import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { AccountsEffects } from './accounts.effects';
import { accountsFeature } from './accounts.slice';

export function provideAccountsState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(accountsFeature), provideEffects(AccountsEffects)]);
}
