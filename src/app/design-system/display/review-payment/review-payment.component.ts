/*
 * Puts a payment into one sentence: what happens, how much, to whom and, if wanted, from where,
 * with which reference and for what purpose. The values come in as inputs, and the payee and
 * amount are turned into text by shared helpers. The one state of its own is whether a long
 * purpose is still cut short.
 */
import { booleanAttribute, Component, computed, input, signal } from '@angular/core';
import { AmountSign } from '../../../core/model/money';
import type { Account } from '../../../data/accounts/account';
import { type PaymentPayee, toAccountLabel } from '../../../data/earlier-payment/payment-payee';
import { money } from '../money';
import { RefNumberPipe } from '../pipes/ref-number.pipe';

/** A payment or transfer in one sentence, before it goes out. */
@Component({
  selector: 'zt-review-payment',
  imports: [RefNumberPipe],
  template: `
    <p class="payment-sentence">
      <span zt-automation-id="zt-review-payment__type">
        {{ scheduled() ? 'Schedule' : 'Sending' }}
      </span>
      <b zt-automation-id="zt-review-payment__amount">{{ shownAmount() }}</b>
      <br />
      to
      <b zt-automation-id="zt-review-payment__to">{{ payee() }}</b>
      @if (showFrom()) {
        <br />
        from
        <b zt-automation-id="zt-review-payment__from">{{ fromAccount()?.label }}</b>
      }
      @if (toAccount()?.bpayReferenceNumber; as reference) {
        <br />
        ref
        <b zt-automation-id="zt-review-payment__reference-number">{{ reference | refNumber }}</b>
      }
      @if (description() || endToEndId()) {
        <!-- A tap only unfolds what a screen reader reads whole. -->
        <!-- eslint-disable-next-line @angular-eslint/template/click-events-have-key-events, @angular-eslint/template/interactive-supports-focus -->
        <span
          class="purpose"
          zt-automation-id="zt-review-payment__description"
          [class.clamped]="clamped()"
          (click)="clamped.set(false)"
        >
          for
          <b>{{ description() }} {{ endToEndId() }}</b>
        </span>
      }
    </p>
  `,
  styles: `
    b {
      font-weight: inherit;
    }
    .purpose {
      display: block;
    }
    .purpose:not(.clamped) b {
      white-space: pre-line;
    }
    .clamped {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 3;
    }
  `,
})
export class ReviewPaymentComponent {
  readonly amount = input<number | null>();
  /**
   * Gives the payee's text and also the reference, whose line is left out when there is no number.
   */
  readonly toAccount = input<(PaymentPayee & { label?: string }) | null>();
  /**
   * Also supplies the currency, so it matters even when `showFrom` is off.
   */
  readonly fromAccount = input<Account | null>();
  /**
   * Shares a line with `endToEndId`; either of them is enough to show it.
   */
  readonly description = input<string | null>();
  readonly endToEndId = input<string | null>();
  /**
   * Changes the opening word, nothing else.
   */
  readonly scheduled = input(false, { transform: booleanAttribute });
  readonly showFrom = input(false, { transform: booleanAttribute });

  /**
   * Starts at three lines. A click opens the text for good, as nothing here sets it back, and from
   * then on its own line breaks show too.
   */
  protected readonly clamped = signal(true);
  /**
   * Also runs while no account is set, so `toAccountLabel` has to accept null and undefined.
   */
  protected readonly payee = computed(() => toAccountLabel(this.toAccount()));
  /**
   * The currency is that of the account the money leaves. It is undefined without an account or a
   * balance, and `money` gets it like that.
   */
  protected readonly shownAmount = computed(() =>
    money(this.amount(), this.fromAccount()?.balance?.currency, AmountSign.none),
  );
}
