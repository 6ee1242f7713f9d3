import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { map, type Observable } from 'rxjs';
import { orAsk } from '../../core/errors/or-ask';
import { accountsFeature } from '../accounts/accounts.slice';
import { InsightsApiService } from '../insights/insights-api.service';
import { selectScheduledTransfers } from '../insights/insights.selectors';
import type { ScheduledPaymentReply } from '../payments/payment-replies';
import { hasTermsOf, isFor } from './schedule-comparison';
import type { ScheduledPaymentRequest, ScheduledTransfer } from './scheduled-transfer';

/** The bank keeps no ids of requests to schedule something: its list tells what became of one that nobody answered. */
@Service()
export class ScheduleListService {
  private readonly insightsService = inject(InsightsApiService);
  private readonly store = inject(Store);
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly known = this.store.selectSignal(selectScheduledTransfers);

  /** For `orAsk`. Fails where the list does not come along: then nobody knows. */
  getSchedules(): Observable<ScheduledTransfer[]> {
    return this.insightsService.refreshInsights().pipe(
      map(({ scheduledTransfers }) => {
        const list = scheduledTransfers?.scheduledTransferDetails;
        if (!list) {
          throw new Error('No list.');
        }
        return list;
      }),
    );
  }

  /** Tells what comes onto the list from now on: a change gives a payment another id, as a new one has. */
  watchForNew(): (payment: ScheduledTransfer) => boolean {
    const known = this.known()?.scheduledTransferDetails;
    return ({ transferId }) => !!known?.every((payment) => payment.transferId !== transferId);
  }

  /** For a request that makes a new schedule: finds one like it that was not there before. */
  orFindNew(accountId: string, request: ScheduledPaymentRequest) {
    const isNew = this.watchForNew();
    return orAsk(this.getSchedules(), (list) =>
      this.findLike(accountId, request, list.filter(isNew)),
    );
  }

  /** What the request asks for, if it is on the list. */
  findLike(
    accountId: string,
    request: ScheduledPaymentRequest,
    list: ScheduledTransfer[],
  ): ScheduledPaymentReply | undefined {
    const payer = this.accounts().find(({ id }) => id === accountId);
    const made = list.find(
      (payment) =>
        payment.accountNumber === payer?.number &&
        isFor(payment, request) &&
        hasTermsOf(payment, request),
    );
    return made && { accountId, transferId: made.transferId };
  }
}
