/*
 * Bundles two NgRx effects classes as environment providers, which Angular accepts for an
 * application or a route but not in a component.
 */
import { EnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { AccountTransactionsEffects } from './account-transactions.effects';
import { TransactionsExportEffects } from './transactions-export.effects';

/** The transactions themselves lie in the accounts slice. */
export function provideTransactionsEffects(): EnvironmentProviders {
  return provideEffects(AccountTransactionsEffects, TransactionsExportEffects);
}
