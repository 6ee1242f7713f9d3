/*
 * Registers the accounts state together with the effects that work on it, including those for
 * savings goals and statements. The root store and effects must be provided as well, as the spec
 * does before calling this.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { SavingsGoalsEffects } from '../savings-goals/savings-goals.effects';
import { StatementsEffects } from '../statements/statements.effects';
import { AccountsEffects } from './accounts.effects';
import { accountsFeature } from './accounts.slice';
import { MinimumBalanceEffects } from './minimum-balance.effects';
import { OwnAccountsEffects } from './own-accounts.effects';

export function provideAccountsState(): EnvironmentProviders {
  // The wrapper type keeps these providers out of a component's own providers; they belong to an
  // application, a route or a test module.
  return makeEnvironmentProviders([
    provideState(accountsFeature),
    provideEffects(
      AccountsEffects,
      OwnAccountsEffects,
      MinimumBalanceEffects,
      SavingsGoalsEffects,
      StatementsEffects,
    ),
  ]);
}
