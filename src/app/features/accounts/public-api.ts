/*
 * Gathers what other code can import from the accounts state and registers that state:
 * provideAccountsState bundles the feature slice with its effects, so one call sets up both in the
 * environment injector that receives it.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { AccountsEffects } from './state/accounts.effects';
import { accountsFeature } from './state/accounts.slice';

export { AccountService } from './state/account.service';
export { AccountsActions } from './state/accounts.actions';
export { accountsFeature };
export * from './state/accounts.selectors';
export * from './state/transactions.selectors';

export function provideAccountsState(): EnvironmentProviders {
  return makeEnvironmentProviders([provideState(accountsFeature), provideEffects(AccountsEffects)]);
}
