import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { map, type Observable, tap } from 'rxjs';
import { orAsk } from '../../core/errors/or-ask';
import { AuthActions } from '../../core/store/auth.actions';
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
  /** Ids of what was read or made here: the pages may not show it yet. */
  private readonly seen = new Set<string | undefined>();

  constructor() {
    inject(Actions)
      .pipe(ofType(AuthActions.logout))
      .subscribe(() => this.seen.clear());
  }

  /** For `orAsk`. Fails where the list does not come along: then nobody knows. */
  getSchedules(): Observable<ScheduledTransfer[]> {
    return this.insightsService.refreshInsights().pipe(
      map(({ scheduledTransfers }) => {
        const list = scheduledTransfers?.scheduledTransferDetails;
        if (!list) {
          throw new Error('No list.');
        }
        list.forEach(({ transferId }) => this.seen.add(transferId));
        return list;
      }),
    );
  }

  /** Tells what comes onto the list from now on: a change gives a payment another id, as a new one has. */
  watchForNew(): (payment: ScheduledTransfer) => boolean {
    const known = this.known()?.scheduledTransferDetails;
    const seen = new Set([...this.seen, ...(known ?? []).map(({ transferId }) => transferId)]);
    return ({ transferId }) => !!known && !seen.has(transferId);
  }

  /** For a request that makes a new schedule: finds one like it that was not there before. */
  orFindNew(accountId: string, request: ScheduledPaymentRequest) {
    const isNew = this.watchForNew();
    return (call$: Observable<ScheduledPaymentReply>): Observable<ScheduledPaymentReply> =>
      call$.pipe(
        orAsk(this.getSchedules(), (list) =>
          this.findLike(accountId, request, list.filter(isNew)).at(0),
        ),
        tap(({ transferId }) => this.seen.add(transferId)),
      );
  }

  /** What has been scheduled as the request asks for it; by default among those that the app knows. */
  findLike(
    accountId: string,
    request: ScheduledPaymentRequest,
    list = this.known()?.scheduledTransferDetails ?? [],
  ): ScheduledPaymentReply[] {
    const payer = this.accounts().find(({ id }) => id === accountId);
    return list
      .filter(
        (payment) =>
          payment.accountNumber === payer?.number &&
          isFor(payment, request) &&
          hasTermsOf(payment, request),
      )
      .map(({ transferId }) => ({ accountId, transferId }));
  }
}
