/** The customer is told when the account's balance falls to the amount. At most one for an account. */
export interface MinimumBalanceAlert {
  accountId: string;
  /** Dollars. */
  amount: number;
  /** The top-up that the alert's link offers: how much, and from which account. */
  preselectedAmount?: number;
  preselectedFromAccountId?: string;
}
