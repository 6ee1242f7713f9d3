/*
 * Shows one upcoming payment: its name, amount and a second line of small parts. Whatever kind of
 * record comes in is first converted to one common shape, and the amount and the second line are
 * both computed from that shape. The second line is built as a list of candidates, some of them
 * false or undefined, from which the empty ones are dropped at the end.
 */
import {
  booleanAttribute,
  Component,
  computed,
  input,
  linkedSignal,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { format, parseISO } from 'date-fns';
import { AmountSign } from '../../../core/model/money';
import { getFrequencyLabel } from '../../../data/payments/schedule-date-helpers';
import { MerchantLogoComponent } from '../merchant-logo/merchant-logo.component';
import { money } from '../money';
import { ComingUpDaysPipe } from '../pipes/coming-up-days.pipe';
import { PaymentToShow, toUpcomingPayment, UpcomingPayment } from './upcoming-payment';

/** One payment to come. What stands between the tags lies below it and is no part of the tap. */
@Component({
  selector: 'zt-coming-up-tile',
  encapsulation: ViewEncapsulation.None,
  imports: [MerchantLogoComponent],
  templateUrl: './coming-up-tile.component.html',
  styleUrl: './coming-up-tile.component.scss',
})
export class ComingUpTileComponent {
  readonly upcomingPayment = input<PaymentToShow | null>();
  readonly displayDays = input(false, { transform: booleanAttribute });
  readonly displayFromAccount = input(false, { transform: booleanAttribute });
  /** "Scheduled" or "Predicted" in place of frequency and bank. */
  readonly showType = input(false, { transform: booleanAttribute });
  /**
   * Takes a bound boolean, unlike the flags with a transform.
   */
  readonly horizontalPadding = input(true);
  readonly isAccordion = input(false, { transform: booleanAttribute });
  readonly isAccordionOpen = input(false, { transform: booleanAttribute });

  readonly itemClicked = output<void>();

  /** An empty input leaves the payment that is shown. */
  readonly payment = linkedSignal<PaymentToShow | null | undefined, UpcomingPayment | undefined>({
    source: this.upcomingPayment,
    // The previous value is the converted payment, so it is returned without a second conversion.
    // Before any payment has arrived it is undefined.
    computation: (payment, previous) => (payment ? toUpcomingPayment(payment) : previous?.value),
  });

  /**
   * An empty text stands for no amount: a missing currency, a missing value and a value of 0 all
   * lead there.
   */
  protected readonly amount = computed(() => {
    const { amountValue, amountCurrency } = this.payment()?.prediction ?? {};
    return amountValue && amountCurrency ? money(amountValue, amountCurrency, AmountSign.none) : '';
  });

  /** The parts of the second line, by their test hooks. */
  protected readonly details = computed(() => {
    // Without a date the whole second line stays empty, bank and type included.
    const payment = this.payment();
    const date = payment?.prediction?.date;
    if (!payment || !date) {
      return [];
    }
    // parseISO reads a date without a time as local midnight. The Date constructor would take it
    // as UTC, which is the day before in zones west of it.
    const day = typeof date === 'string' ? parseISO(date) : date;
    const details: [hook: string, text: string | false | undefined][] = [
      ['zt-coming-up-tile__days', this.displayFromAccount() && payment.accountLabel],
      ['zt-coming-up-tile__days', this.displayDays() && new ComingUpDaysPipe().transform(day)],
      [
        'zt-coming-up-tile__date',
        !this.displayDays() && !this.displayFromAccount() && format(day, 'd MMM'),
      ],
    ];
    if (this.showType()) {
      details.push([
        'coming-up-tile-type',
        payment.isScheduledOrRecurring ? 'Scheduled' : 'Predicted',
      ]);
    } else {
      // For a prediction from a bank the first entry is undefined and the second stays; a
      // converted scheduled payment has no bank name.
      details.push(
        ['coming-up-tile-frequency', payment.isRecurring && getFrequencyLabel(payment.frequency)],
        ['coming-up-tile-bank', payment.bankName],
      );
    }
    return details.filter(([, text]) => text);
  });
}
