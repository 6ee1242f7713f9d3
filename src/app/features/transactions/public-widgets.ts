export { GrowingTransactionListComponent } from './transaction-list/growing-transaction-list.component';
export { AccountsSearchResultsComponent } from './transaction-search/accounts-search-results.component';
