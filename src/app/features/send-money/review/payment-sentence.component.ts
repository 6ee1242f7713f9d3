/*
 * Puts the payment into words from its inputs and reports taps, but changes nothing in the payment
 * itself. Computed signals turn missing values into text that asks for a choice, so the sentence
 * can be read before the payment is complete. A tap goes out through one output as the part that
 * was meant, and the host decides what to open for it.
 */
import { Component, computed, input, output, signal } from '@angular/core';
import { currencyFormatter } from '../../../core/helpers/currency-helpers';
import { DefaultCurrency } from '../../../core/model/money';
import type { Account } from '../../../data/accounts/account';
import type { Contact } from '../../../data/contacts/contact';
import { ContactType, InternalOrExternal } from '../../../data/payments/payments';
import { RefNumberPipe } from '../../../design-system/display/pipes/ref-number.pipe';
import { TextButtonComponent } from '../../../design-system/foundation/button/text-button.component';

/** The part of the payment that the customer tapped. */
export const ReviewProperty = {
  Amount: 'amount',
  ToAccount: 'toAccount',
  FromAccount: 'fromAccount',
  Description: 'description',
  Reference: 'reference',
  Scheduled: 'scheduled',
} as const;
/**
 * Has the same name as the constant above, so that one import serves both as the value and as the
 * union of its strings.
 */
export type ReviewProperty = (typeof ReviewProperty)[keyof typeof ReviewProperty];

/** The whole payment as one sentence; a tap changes the part that it lands on. */
@Component({
  selector: 'zt-review-payment',
  imports: [RefNumberPipe, TextButtonComponent],
  templateUrl: './payment-sentence.component.html',
  styleUrl: './payment-sentence.component.scss',
})
export class PaymentSentenceComponent {
  readonly amount = input<number | null>();
  readonly toInternal = input<Account | null>();
  readonly toExternal = input<Contact | null>();
  readonly fromAccount = input<Account | null>();
  readonly description = input<string | null>();
  readonly reference = input<string | null>();
  readonly type = input<InternalOrExternal | null>();
  readonly sendingLabel = input('Sending');
  readonly isScheduled = input(false);

  readonly propertyClick = output<ReviewProperty>();

  protected readonly Part = ReviewProperty;
  protected readonly isCut = signal(true);
  /**
   * A missing amount shows as zero, and a missing account or balance falls back to the default
   * currency. The format asks for at least one digit before the point and exactly two after it, so
   * 5 reads as 5.00.
   */
  protected readonly formattedAmount = computed(() =>
    currencyFormatter.transform(
      this.amount() ?? 0,
      this.fromAccount()?.balance?.currency ?? DefaultCurrency,
      'symbol-narrow',
      '1.2-2',
    ),
  );
  protected readonly payerName = computed(() => nameOf(this.fromAccount()) || 'choose an account');
  protected readonly payeeName = computed(() => {
    if (this.type() === InternalOrExternal.INTERNAL) {
      return nameOf(this.toInternal()) || 'choose an account';
    }
    const contact = this.toExternal();
    // The empty object lets the destructuring succeed when there is no contact or no payment
    // method; both names are then undefined and the chain below moves on.
    const { biller, domestic } = contact?.paymentMethods?.[0] ?? {};
    return (
      contact?.name || // as the pages around call them; the box tells whose account it is
      biller?.bpayBillerName ||
      domestic?.payIdResolvedName ||
      domestic?.accountName ||
      'choose a payee'
    );
  });
  protected readonly isBpay = computed(() => this.toExternal()?.contactType === ContactType.biller);
  protected readonly crn = computed(() =>
    this.isBpay() ? this.toExternal()?.paymentMethods[0]?.biller?.bpayCrn : null,
  );
  /** A payment that is scheduled to a BSB account carries none. */
  protected readonly shownDescription = computed(() => {
    // A scheduled payment to a biller or to an internal account keeps its description, and so does
    // every payment that goes out now. A scheduled one to any other external payee gives null.
    const isCarried =
      !this.isScheduled() || this.isBpay() || this.type() === InternalOrExternal.INTERNAL;
    return isCarried ? this.description() : null;
  });

  protected tapDescription(): void {
    // The text is opened up in full here, besides the host being told of the tap.
    this.isCut.set(false);
    this.propertyClick.emit(ReviewProperty.Description);
  }
}

/**
 * An empty nickname counts as none and gives way to the label. The function may stand below the
 * class because the computed signals call it only when they are read, after the module has loaded.
 */
const nameOf = (account: Account | null | undefined) => account?.nickname || account?.label;
