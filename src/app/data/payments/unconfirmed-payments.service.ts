import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { DialogService } from '../../core/overlays/dialog.service';
import { AccountsActions } from '../accounts/accounts.actions';
import type { Transaction } from '../transactions/transaction';
import { TransactionType } from '../transactions/transactions';
import type { BpayRequest, PaymentRequest } from './payment-requests';

/** What makes two payments the same to whoever pays: neither the texts nor the way that the money takes. */
export interface SamePayment {
  accountId: string;
  amount: number;
  bsb?: string;
  /** The `traceOf` an account's number, a PayID or a bill. */
  payee?: string;
  isOwnTransfer?: boolean;
}

interface Unconfirmed {
  id: string;
  payment: SamePayment;
  /** Milliseconds, on the phone's clock. */
  sentAt: number;
}

/**
 * Payments that nobody answered. Each keeps its id, whatever else is paid meanwhile and whoever logs out: the
 * same payment again must not go out under another. Once its account's transactions show it, it is done.
 * Nobody's number is kept for that, since it would outlive the log-out.
 */
@Service()
export class UnconfirmedPaymentsService {
  private readonly dialogService = inject(DialogService);
  private readonly held = new Map<string, Unconfirmed>();

  constructor() {
    inject(Actions)
      .pipe(ofType(AccountsActions.getTransactionsSuccess))
      .subscribe(({ payload }) => {
        const shown = payload.transactions.flatMap(({ items }) => items);
        for (const [key, unconfirmed] of this.held) {
          if (shown.some((transaction) => isShownBy(transaction, unconfirmed))) {
            this.held.delete(key);
          }
        }
      });
  }

  /** The id that the payment must keep, if there is one. */
  idOf(payment: SamePayment): string | undefined {
    return this.held.get(JSON.stringify(payment))?.id;
  }

  keep(payment: SamePayment, id: string, sentAt: number): void {
    const key = JSON.stringify(payment);
    if (!this.held.has(key)) {
      this.held.set(key, { id, payment, sentAt });
    }
  }

  settle(payment: SamePayment): void {
    this.held.delete(JSON.stringify(payment));
  }

  /** The first one has gone out after all: only the customer knows whether this one is wanted beside it. */
  async isAnother(payment: SamePayment): Promise<boolean> {
    const another = 'Send it again';
    const answer = await this.dialogService.query({
      type: 'info',
      title: 'Your first payment went through',
      message: "It's the one that we couldn't confirm. Do you want to send the same amount again?",
      buttonsStacked: true,
      buttons: [{ text: 'No, once is enough' }, { text: another, secondary: true }],
    });
    this.settle(payment);
    return answer === another;
  }
}

const seed = crypto.getRandomValues(new BigUint64Array(1))[0];

/** By this a payee is known again, until the app is closed. */
function traceOf(payee: string): string {
  let trace = seed;
  for (const character of payee) {
    trace = BigInt.asUintN(64, (trace ^ BigInt(character.codePointAt(0)!)) * 0x100000001b3n);
  }
  return trace.toString(36);
}

export function samePayment(
  accountId: string,
  { accountNumber, amount, bsb, resolved, toAccountId }: PaymentRequest,
): SamePayment {
  const payId = resolved && 'value' in resolved ? resolved.value : undefined;
  const payee = accountNumber ?? toAccountId ?? payId;
  return {
    accountId,
    amount,
    bsb,
    payee: payee && traceOf(payee),
    isOwnTransfer: !!toAccountId,
  };
}

export const sameBill = (
  accountId: string,
  { amount, billerCode, billerCrn }: BpayRequest,
): SamePayment => ({ accountId, amount, payee: traceOf(`${billerCode} ${billerCrn}`) });

function isShownBy(
  { accountId, bpayBiller, completed, to, type, value }: Transaction,
  { payment, sentAt }: Unconfirmed,
): boolean {
  const isPayee = payment.isOwnTransfer
    ? type === TransactionType.OutgoingTransfer
    : [to?.number, to?.payId, `${bpayBiller?.code} ${bpayBiller?.crn}`].some(
        (shown) => shown && traceOf(shown) === payment.payee,
      );
  return (
    isPayee &&
    accountId === payment.accountId &&
    Number(value?.amount) === -payment.amount &&
    Date.parse(completed ?? '') >= sentAt
  );
}
