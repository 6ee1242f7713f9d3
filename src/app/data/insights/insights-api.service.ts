import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { dateHelpers } from '../../core/helpers/date-helpers';
import type { Announcement } from './announcement';
import type {
  BalanceHistories,
  InOutPeriod,
  InOutPeriodTotals,
  InsightsDocument,
  InsightsInterest,
} from './insights';

export interface InOutQuery {
  /** All accounts when absent. */
  accountIds?: string[];
  /** "yyyy-MM-dd", as the last day. */
  fromDate: string;
  toDate: string;
  period: InOutPeriod;
}

/** Days begin at the customer's midnight: so each call names the time zone. */
@Service()
export class InsightsApiService {
  private readonly api = inject(ApiClient);

  getInsights(): Observable<InsightsDocument> {
    return this.api.get('insights', { timezone: dateHelpers.getDeviceTimezone() });
  }

  /** The scheduled payments and a passcode, if there is one: quicker than the whole. */
  refreshInsights(): Observable<InsightsDocument> {
    return this.api.get('insights/refresh', { timezone: dateHelpers.getDeviceTimezone() });
  }

  getInsightsInterest(): Observable<InsightsInterest> {
    return this.api.get('insights/interest');
  }

  /** The newest period comes first. */
  getInOut(query: InOutQuery): Observable<InOutPeriodTotals[]> {
    return this.api
      .getWithMultiQuery<InOutPeriodTotals[]>('insights/in-out', {
        ...query,
        timezone: dateHelpers.getDeviceTimezone(),
      })
      .pipe(
        map((periods) =>
          periods.toSorted((a, b) => dateHelpers.compareISODates(a.periodStart, b.periodStart)),
        ),
      );
  }

  getAnnouncements(): Observable<Announcement[]> {
    return this.api.getList('insights/announcements');
  }

  getEnrichmentServicesAvailable(): Observable<{ enrichmentServicesAvailable?: boolean }> {
    return this.api.get('insights/enrichment-services-available');
  }

  /** Of so many days until today; 0 brings today's balance alone. All savings accounts when none is named. */
  getPeriodicBalances(accounts: readonly string[], nbDays: number): Observable<BalanceHistories> {
    return this.api.get('insights/periodic-balances', {
      ...(accounts.length > 0 && { accounts }),
      nbDays,
      timezone: dateHelpers.getDeviceTimezone(),
    });
  }
}
