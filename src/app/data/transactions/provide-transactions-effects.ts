import { EnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { AccountTransactionsEffects } from './account-transactions.effects';

/** The transactions themselves lie in the accounts slice. */
export function provideTransactionsEffects(): EnvironmentProviders {
  return provideEffects(AccountTransactionsEffects);
}
