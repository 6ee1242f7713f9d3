import { Pipe, PipeTransform } from '@angular/core';
import { upcomingPaymentsHelpers } from '../../../data/payments/upcoming-payments-helpers';
import { UpcomingPaymentType } from '../../../data/payments/payments';

type Payments = Parameters<typeof upcomingPaymentsHelpers.getFilteredUpcomingPayments>[0];

/** The payments of one period, such as next month. */
@Pipe({ name: 'filterUpcomingPaymentType' })
export class FilterUpcomingPaymentTypePipe implements PipeTransform {
  transform<T extends NonNullable<Payments>[number]>(
    payments: readonly T[] | null | undefined,
    period: UpcomingPaymentType = UpcomingPaymentType.Soon,
  ): T[] {
    return upcomingPaymentsHelpers.getFilteredUpcomingPayments(payments, period);
  }
}
