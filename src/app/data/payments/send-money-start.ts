import { InjectionToken } from '@angular/core';
import type { Account } from '../accounts/account';
import type { Contact } from '../contacts/contact';
import type { Transaction } from '../transactions/transaction';
import type { InternalOrExternal, SettlementSystem } from './payments';

/** What the caller knows of the payment already. */
export interface SendMoneyStartOptions {
  /** Between own accounts, or to somebody else. Without it the customer is asked. */
  internalOrExternal?: InternalOrExternal;
  fromInternalAccount?: Account;
  toInternalAccount?: Account;
  toExternalContact?: Contact;
  isNewContact?: boolean;
  amount?: number;
  description?: string;
  isScheduled?: boolean;
  settlementSystem?: SettlementSystem;
  /** Stages that the customer does not see. */
  skipStages?: readonly string[];
}

export interface SendMoneyStart {
  startSendMoney(options?: SendMoneyStartOptions): Promise<void>;
  /** The same payment once more, as far as the transaction tells. */
  repeatTransaction(repeated: { transaction: Transaction | null | undefined }): Promise<void>;
}

/**
 * Sends money from anywhere in the app; the flow loads with the first call:
 *
 *     private readonly sendMoney = inject(SEND_MONEY);
 *     void this.sendMoney.startSendMoney({ internalOrExternal: InternalOrExternal.EXTERNAL });
 */
export const SEND_MONEY = new InjectionToken<SendMoneyStart>('The start of send money', {
  factory: () => {
    throw new Error('The shell provides it: see its app.config.ts.');
  },
});
