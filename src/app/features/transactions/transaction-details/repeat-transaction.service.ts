/*
 * Decides whether a past transaction can be repeated, and fills the store so that the payment or
 * transfer starts with its details. Both public methods look up the payer among the customer's own
 * accounts. If the flag for the flow is on, the transaction goes to `sendMoney` as it is.
 * Otherwise old state is reset first, then amount, payer and payee are dispatched, and the page is
 * opened last. Transfers, BPAY and bank or PayID payments each have a branch of their own, and all
 * end in `open`.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { paymentHelpers } from '../../../data/earlier-payment/payment-helpers';
import type { PaymentPayee } from '../../../data/earlier-payment/payment-payee';
import { PaymentType } from '../../../data/payments/payments';
import { SEND_MONEY } from '../../../data/payments/send-money-start';
import { ScheduledPaymentsActions } from '../../../data/scheduled-payments/scheduled-payments.actions';
import type { Transaction } from '../../../data/transactions/transaction';
import { transactionHelpers } from '../../../data/transactions/transaction-helpers';
import { TransactionType } from '../../../data/transactions/transactions';
import { TransfersActions } from '../../../data/transfers/transfers.actions';

/**
 * Types that need a payer who may pay outside. Internal transfers are left out, as they need a
 * target among the own accounts instead.
 */
const payments: readonly TransactionType[] = [
  TransactionType.BpayPayment,
  TransactionType.OutgoingNPP,
  TransactionType.OutgoingDirectEntry,
];

/** Starts the payment or transfer of a transaction once more: the customer checks it and sends it. */
@Service()
export class RepeatTransactionService {
  private readonly store = inject(Store);
  private readonly sendMoney = inject(SEND_MONEY);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  /**
   * A signal, so each lookup sees the accounts that are in the store at that moment. While there
   * are none, no payer is found and nothing can be repeated.
   */
  private readonly ownAccounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);

  /** What the customer reads, or null for what can't be repeated. */
  getLabel(transaction: Transaction): string | null {
    // Without a party, the checks below get an empty object, and its missing details make them
    // fail instead of throwing.
    const { to = {}, type } = transaction;
    const payer = this.payerOf(transaction);
    if (payer && payments.includes(type) && accountHelpers.canAccountPayToExternal(payer.type)) {
      // A biller needs no bank details, and a missing reference is asked for later, on a page of
      // its own. Other payees must be complete now.
      const isPayeeKnown =
        type === TransactionType.BpayPayment || paymentHelpers.haveAllDetailsForNppPayment(to);
      return isPayeeKnown ? 'Repeat transaction' : null;
    }
    // Both ends must be own accounts: with 22222222 among them a transfer to it gets the label,
    // one to 99999999 gets null. The payer's type doesn't count here.
    const isTransfer = type === TransactionType.OutgoingTransfer;
    return payer && isTransfer && this.ownAccountOf(to.number) ? 'Repeat transfer' : null;
  }

  async repeatTransaction(transaction: Transaction): Promise<void> {
    const payer = this.payerOf(transaction);
    const isTransfer = transaction.type === TransactionType.OutgoingTransfer;
    // Transfers and payments have separate flags, so one can use the other flow without the other.
    const flow = isTransfer ? 'sendMoneyTransferFlow' : 'sendMoneyPayFlow';
    // Checked before the first dispatch, so that a transaction without a value or payer leaves the
    // store untouched.
    if (!transaction.value || !payer) {
      return;
    }
    if (this.featureFlagService.isFeatureEnabled(flow)) {
      await this.sendMoney.repeatTransaction({ transaction });
      return;
    }
    // The sign is dropped: '-42.50' becomes 42.5.
    const amount = paymentHelpers.transformPaymentAmount(transaction.value.amount);
    this.store.dispatch(ScheduledPaymentsActions.resetScheduledPaymentState());
    if (isTransfer) {
      await this.repeatInternalTransfer(transaction, payer, amount);
      return;
    }
    // Must come before the other dispatches, which only set what the transaction has. A missing
    // reference or end-to-end id would otherwise keep the value of an abandoned payment.
    this.store.dispatch(EarlierPaymentActions.resetPaymentState());
    this.store.dispatch(EarlierPaymentActions.setPaymentAmount({ payload: amount }));
    this.store.dispatch(EarlierPaymentActions.setRepeatPayment({ payload: true }));
    this.store.dispatch(EarlierPaymentActions.selectPayer({ payload: payer }));
    if (transaction.type === TransactionType.BpayPayment) {
      await this.repeatBpayPayment(transaction);
    } else {
      // Direct entries go this way too, since their payee is also given by BSB and account number.
      await this.repeatNppPayment(transaction);
    }
  }

  private async repeatInternalTransfer(
    { description, to }: Transaction,
    payer: Account,
    amount: number,
  ): Promise<void> {
    // Looked up anew, as the method doesn't rely on `getLabel` having been asked. Without a target
    // the transfer state stays as it is and no page opens.
    const target = this.ownAccountOf(to?.number);
    if (!target) {
      return;
    }
    const { id: accountId, number: accountNumber } = target;
    this.store.dispatch(TransfersActions.resetTransferState());
    this.store.dispatch(
      TransfersActions.selectToAccount({ payload: { accountId, accountNumber } }),
    );
    this.store.dispatch(TransfersActions.selectFromAccount({ payload: payer.id }));
    if (description) {
      this.store.dispatch(TransfersActions.addTransferDescription({ payload: description }));
    }
    this.store.dispatch(TransfersActions.setRepeatTransfer({ payload: true }));
    // The amount travels with this action, after both accounts have been selected.
    this.store.dispatch(TransfersActions.confirmTransferDetails({ payload: { amount } }));
    await this.open(PageKey.TransferAmountAndFromAccountPage, 'Internal Transfer');
  }

  private async repeatBpayPayment({ bpayBiller }: Transaction): Promise<void> {
    // A missing biller gives empty texts. A missing `crn` stays undefined, which decides the page
    // below.
    const { code = '', crn, name = '' } = bpayBiller ?? {};
    // With the reference '99' both reference fields are '99'. Without one the spread adds nothing,
    // so the payee lacks these keys altogether.
    this.selectPayee(PaymentType.BPay, {
      bpayBillerCode: code,
      bpayBillerName: name,
      bpayBillerNickname: name,
      ...(crn && { bpayCrn: crn, bpayReferenceNumber: crn }),
    });
    // A known reference leads straight to the amount, otherwise the customer enters it first.
    await this.open(
      crn ? PageKey.PaymentAmountAndFromAccountPage : PageKey.PaymentBpayReferenceNumberPage,
      'BPAY transaction',
    );
  }

  private async repeatNppPayment(transaction: Transaction): Promise<void> {
    const { description = '', nppTransactionId, receiptNumber, to = {} } = transaction;
    const { bsb, number, payId, payIdType } = to;
    const name = transactionHelpers.getPayeeName(transaction);
    // The result is used as text, not as yes or no: receipt 'Invoice 7' with the id 'n1' gives
    // 'Invoice 7', but receipt 'n1' gives nothing to set.
    const endToEndId = paymentHelpers.isCustomReceiptNumber(nppTransactionId, receiptNumber);
    this.store.dispatch(EarlierPaymentActions.setPaymentDescription({ payload: description }));
    if (endToEndId) {
      this.store.dispatch(EarlierPaymentActions.setPaymentEndToEndId({ payload: endToEndId }));
    }
    // A PayID with its type wins over bank details. If neither pair is complete, no page opens.
    if (payId && payIdType) {
      this.selectPayee(PaymentType.PayId, {
        name,
        payIdNickname: name,
        type: payIdType,
        value: payId,
      });
      await this.open(PageKey.PaymentPayIdPage, 'NPP PayID transaction');
    } else if (bsb && number) {
      // Only starts the lookup: dispatch doesn't wait for a result, and the payee is selected
      // right after.
      this.store.dispatch(EarlierPaymentActions.lookupBSB({ payload: bsb }));
      this.selectPayee(PaymentType.BSB, {
        accountName: name,
        accountNumber: number,
        bsb,
        payeeNickname: name,
      });
      await this.open(
        PageKey.PaymentAmountAndFromAccountPage,
        'NPP BSB and Account number transaction',
      );
    }
  }

  /**
   * Type and payee are set together, so no branch can leave one without the other.
   */
  private selectPayee(type: PaymentType, payee: PaymentPayee): void {
    this.store.dispatch(EarlierPaymentActions.setPaymentType({ payload: type }));
    this.store.dispatch(EarlierPaymentActions.selectPayee({ payload: payee }));
  }

  /**
   * Comes last in each branch, when the store is filled. The tap is tracked before the navigation
   * is awaited.
   */
  private async open(page: string, details: string): Promise<void> {
    this.trackingService.trackButton('Click on Repeat transaction', details);
    await this.routingService.navigateForward(page);
  }

  /**
   * Undefined when the transaction's account isn't among the own ones, which both public methods
   * take as not repeatable.
   */
  private payerOf({ accountId }: Transaction): Account | undefined {
    return this.ownAccounts().find(({ id }) => id === accountId);
  }

  /**
   * An account without a number is skipped: otherwise undefined would equal undefined and a
   * transaction without a number would find it.
   */
  private ownAccountOf(accountNumber: string | undefined): Account | undefined {
    return this.ownAccounts().find(({ number }) => number && number === accountNumber);
  }
}
