/*
 * Describes a finished payment as one flat record: who paid, who receives, how much, by which
 * route and, if scheduled, when and how often.
 */
import type { ScheduledFrequency } from '../../../core/model/dates';
import type { Account } from '../../../data/accounts/account';
import type { Contact } from '../../../data/contacts/contact';

/** A payment that is done, as the receipt needs it. */
export interface ValidatedReceiptData {
  amount: number;
  description?: string;
  reference?: string;
  fromInternalAccount: Account;
  /**
   * Both payee fields are optional and the type ties neither to isInternalTransfer, so a reader
   * has to allow for either being absent.
   */
  toInternalAccount?: Account;
  toExternalContact?: Contact;
  isBpay: boolean;
  isDePayment: boolean;
  isInternalTransfer: boolean;
  isNppPayment: boolean;
  isPayId: boolean;
  isScheduled: boolean;
  scheduledTransferDate?: string;
  scheduledFrequency?: ScheduledFrequency;
  scheduledEndDate?: string;
  scheduledNumberOfTransfers?: number;
}
