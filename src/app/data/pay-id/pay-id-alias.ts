export const PayIdAliasType = { email: 'email', phone: 'phone' } as const;
export type PayIdAliasType = (typeof PayIdAliasType)[keyof typeof PayIdAliasType];

export const PayIdAliasStatus = {
  /** Nobody has registered it. */
  available: 'available',
  unavailable: 'unavailable',
} as const;
export type PayIdAliasStatus = (typeof PayIdAliasStatus)[keyof typeof PayIdAliasStatus];

/** A contact detail of the customer's that can be a PayID. */
export interface PayIdAlias {
  /** The mobile number or the email address. */
  alias: string;
  type: PayIdAliasType;
  status: PayIdAliasStatus;
  /** The customer's account that it leads to. */
  accountId?: string;
  /** Registered by this bank, which alone can end that. */
  isMoravelRegistered?: boolean;
}
