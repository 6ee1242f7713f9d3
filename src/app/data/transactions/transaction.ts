import type { PayIdType } from '../payments/payments';
import type {
  DebitOrCredit,
  ExcludedTransactionType,
  ExportFormat,
  MerchantLogoKind,
  TransactionSearchDirection,
  TransactionType,
} from './transactions';

export interface Transaction {
  id: string;
  accountId: string;
  /** Sometimes digits in a text. Any other than `ownBankId` means an account at another bank. */
  bankId: number | string;
  type: TransactionType;
  /** One of `TransactionTypeCode`, or a code that the app does not know. */
  typeCode?: string;
  /** Absent on rows that only inform. */
  debitOrCredit?: DebitOrCredit;
  /** The amount is a decimal text, below zero for money out. */
  value?: { amount: string; currency: string };
  /** ISO 8601 date and time. */
  completed?: string;
  shortDescription?: string;
  description?: string;
  categoryData?: { name: string; displayName?: string };
  category?: string;
  narration?: { amount?: string };
  from?: TransactionParty;
  to?: TransactionParty;
  bpayBiller?: { code: string; crn: string; name: string; nickname?: string };
  lwc?: TransactionMerchant;
  /** "x2p1" marks an Osko payment. */
  nppServiceOverlay?: string;
  nppTransactionId?: string;
  receiptNumber?: string;
  nppCategoryPurposeCode?: string;
  nppCreditorReference?: string;
  nppSchemeName?: string;
  nppIdentification?: string;
  /** The last digits. */
  cardNumber?: string;
  walletType?: string;
  /** In any letter case. */
  paymentScheme?: string;
  directCreditSupplierName?: string;
  rawPayerAccountName?: string;
  /** The bank offers to remember how this pay is split. */
  rememberSplit?: boolean;

  /** Added by the app: whether the row opens the details page. */
  clickable?: boolean;
  /** Added by the app: name of the row's icon. */
  icon?: string;
}

export interface TransactionParty {
  number?: string;
  bsb?: string;
  legalName?: string;
  name?: string;
  description?: string;
  payId?: string;
  payIdName?: string;
  payIdType?: PayIdType;
  /** Added by the app when the party is one of the customer's own accounts. */
  nickname?: string;
}

/** What the merchant-lookup service found, with the addresses of the logos. */
export interface TransactionMerchant extends Partial<Record<MerchantLogoKind, string>> {
  merchantName?: string;
  merchantLocation?: string;
  merchantGuid?: string;
  /** The merchant's key at the outside service. */
  cal?: string;
  /** Show neither name nor logo. */
  isSensitive?: boolean;
  /** Category text for a transaction without `categoryData`. */
  merchantInternalSecondaryCategory?: string;
}

export interface GetTransactionsOptions {
  limit: number;
  /** Empty for the first page. */
  pageId: string;
  query: string;
}

export interface GetTransactionsPayload {
  accountId: string;
  bankId: number;
  options: GetTransactionsOptions;
}

/** One page of an account's transactions, as the back end sends it. */
export interface AccountTransactionsReply {
  transactions?: Transaction[];
  /** Empty or absent on the last page. */
  nextPageId?: string;
}

export interface TransactionDayGroup {
  /** The start of the day in the device's time zone, ISO 8601 with its offset. */
  dateCompleted: string;
  items: Transaction[];
}

/** One page of an account's transactions by day. */
export interface AccountTransactionsResult {
  transactions: TransactionDayGroup[];
  pendingRefundTransactions: Transaction[];
  nextPageId?: string;
}

/** The body of a search; what is not set is left out. */
export interface TransactionSearchRequest {
  timezone: string;
  /** All accounts when absent. */
  accountId?: string[];
  direction?: TransactionSearchDirection;
  excludeTransactionType?: ExcludedTransactionType[];
  fromAmount?: number;
  fromDate?: string;
  limit?: number;
  /** The `nextPageId` of the page before. */
  paginationToken?: string;
  query?: string;
  toAmount?: number;
  toDate?: string;
  spendingFootprintSubCategory?: string[];
  categoryIds?: number[];
  merchantGuid?: string;
}

export interface TransactionSearchSummary {
  /** Empty or absent on the last page. */
  nextPageId?: string;
  totalCount: number;
  totalAmount: string | number;
}

export interface TransactionSearchResponse extends TransactionSearchSummary {
  transactions: Transaction[];
}

/** The reply is the file's content in Base64. */
export interface TransactionExportRequest extends Omit<
  TransactionSearchRequest,
  'paginationToken'
> {
  exportFormat: ExportFormat;
  fileName: string;
}
