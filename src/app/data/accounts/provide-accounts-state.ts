import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { SavingsGoalsEffects } from '../savings-goals/savings-goals.effects';
import { AccountsEffects } from './accounts.effects';
import { accountsFeature } from './accounts.slice';

export function provideAccountsState(): EnvironmentProviders {
  return makeEnvironmentProviders([
    provideState(accountsFeature),
    provideEffects(AccountsEffects, SavingsGoalsEffects),
  ]);
}
