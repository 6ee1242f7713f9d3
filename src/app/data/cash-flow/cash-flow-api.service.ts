import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type {
  CashFlowCategoryTotals,
  CashFlowItem,
  CashFlowMerchantStats,
  CashFlowMerchantTotals,
  CashFlowRequestParams,
} from './cash-flow';

@Service()
export class CashFlowApiService {
  private readonly api = inject(ApiClient);

  /** The current period comes last. */
  getCashFlow(params: CashFlowRequestParams): Observable<CashFlowItem[]> {
    return this.get('', params);
  }

  getCashFlowCategoryTotals(params: CashFlowRequestParams): Observable<CashFlowCategoryTotals[]> {
    return this.get('/category-totals', params);
  }

  getCashFlowMerchantTotals(params: CashFlowRequestParams): Observable<CashFlowMerchantTotals[]> {
    return this.get('/merchant-totals', params);
  }

  getCashFlowMerchantStats(
    merchantId: number,
    params: CashFlowRequestParams,
  ): Observable<CashFlowMerchantStats> {
    return this.get(`/merchants/${merchantId}/stats`, params);
  }

  private get<Reply>(path: string, { accountIds, ...params }: CashFlowRequestParams) {
    return this.api.get<Reply>(`insights/cash-flow${path}`, {
      accountIds: accountIds.join(','),
      ...params,
    });
  }
}
