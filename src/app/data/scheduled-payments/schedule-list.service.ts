import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { InsightsApiService } from '../insights/insights-api.service';
import type { ScheduledTransfer } from './scheduled-transfer';

/** For `orAsk`: the bank's own list tells what became of a change that nobody answered. */
@Service()
export class ScheduleListService {
  private readonly insightsService = inject(InsightsApiService);

  /** Fails where the list does not come along: then nobody knows. */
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
}
