/**
 * Fixed analytics texts for searching, sharing, repeating and viewing transactions. As an action
 * in `trackEventV2`, a text becomes a parameter key: 'Search by text' turns into search_by_text.
 */
export const TransactionsSearchAnalyticsAction = {
  accountFilter: 'Account filter',
  amountFilter: 'Amount filter',
  dateFilter: 'Date filter',
  export: 'Export',
  init: 'Open search',
  loadMore: 'Load more',
  searchByText: 'Search by text',
  searchCombination: 'Search combination',
  spendingFootprintFilter: 'Spending footprint filter',
  transactionTypesFilter: 'Transaction types filter',
} as const;

export const ShareTransactionAnalyticsAction = {
  initiateShareTransaction: 'Click on Share payment details',
} as const;

/** By transaction type. */
export const ShareTransactionAnalyticsLabel = {
  OutgoingNPP: 'Outgoing Npp',
  OutgoingDirectEntry: 'Outgoing Direct Entry',
} as const;

export const RepeatTransactionAnalyticsName = {
  initiateRepeatTransaction: 'Click on Repeat transaction',
} as const;

/**
 * Tells which kind of payment was repeated; the name above is the same for all four.
 */
export const RepeatTransactionAnalyticsDetails = {
  bPay: 'BPAY transaction',
  bsbWithAccountNumber: 'NPP BSB and Account number transaction',
  internalTransfer: 'Internal Transfer',
  payId: 'NPP PayID transaction',
} as const;

/**
 * With 48 characters this suits a name, but is too long for an action.
 */
export const TransactionDetailsAnalyticsName = {
  AccountsTransactionDetailsPrefillBillButton: 'Accounts transaction details prefill bill button',
} as const;
