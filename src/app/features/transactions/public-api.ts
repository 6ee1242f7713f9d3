/*
 * Gives other features the account transactions service and its page size, and a provider that
 * registers the effects in the injector that takes it.
 */
import { EnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { AccountTransactionsEffects } from './state/account-transactions.effects';

export {
  MbAccountTransactionsService,
  transactionsPageSize,
} from './state/mb-account-transactions.service';

/** The transactions themselves lie in the accounts slice. */
export function provideTransactionsEffects(): EnvironmentProviders {
  return provideEffects(AccountTransactionsEffects);
}
