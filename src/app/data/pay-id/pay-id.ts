import { formatters } from '../../core/helpers/formatters';
import { NumberMaskKind } from '../../core/model/input-kinds';

/** The contact detail by which others pay the customer. Payments to others know more kinds. */
export const PayIdAliasType = { email: 'email', phone: 'phone' } as const;
export type PayIdAliasType = (typeof PayIdAliasType)[keyof typeof PayIdAliasType];

export const PayIdAliasStatus = {
  /** Nobody has registered it. */
  available: 'available',
  unavailable: 'unavailable',
} as const;
export type PayIdAliasStatus = (typeof PayIdAliasStatus)[keyof typeof PayIdAliasStatus];

export interface PayIdAliasKey {
  /** Mobile number or email address. */
  alias: string;
  type: PayIdAliasType;
}

/** A contact detail of the customer that is a PayID or could become one. */
export interface PayIdAlias extends PayIdAliasKey {
  status: PayIdAliasStatus;
  /** The customer's account here that is paid by it. */
  accountId?: string;
  /** Only this bank's own registrations can be ended here. */
  isMoravelRegistered?: boolean;
}

export const payIdAliasHelpers = {
  /** The bank lists phone numbers as "+61-400000001", and takes them without the hyphen. */
  withoutHyphen: ({ alias, type }: PayIdAliasKey): string =>
    type === PayIdAliasType.phone ? alias.replace('-', '') : alias,

  /** For analytics, which must not know the alias itself. */
  getPayIdAliasTypeLabel: (alias: Partial<PayIdAliasKey> | null | undefined): string =>
    alias?.type || 'Unknown alias type',

  /** Of a phone number only the last three digits can be read. */
  formatPayIdAlias: ({ alias, type }: PayIdAliasKey): string =>
    type.toLowerCase() === PayIdAliasType.phone
      ? formatters.numberMaskFormatter(alias, NumberMaskKind.UserName)
      : alias,
};
