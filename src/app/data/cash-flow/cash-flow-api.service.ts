/*
 * Reads the cash flow figures from paths under one root. Every method passes its parameters
 * through `toQuery` and hands back the observable of `ApiClient`; subscribing, cancelling and
 * handling errors are left to the caller.
 */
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

const root = 'insights/cash-flow';

@Service()
export class CashFlowApiService {
  private readonly api = inject(ApiClient);

  /** The current period comes last. */
  getCashFlow(params: CashFlowRequestParams): Observable<CashFlowItem[]> {
    return this.api.getList(root, toQuery(params));
  }

  getCashFlowCategoryTotals(params: CashFlowRequestParams): Observable<CashFlowCategoryTotals[]> {
    return this.api.getList(`${root}/category-totals`, toQuery(params));
  }

  getCashFlowMerchantTotals(params: CashFlowRequestParams): Observable<CashFlowMerchantTotals[]> {
    return this.api.getList(`${root}/merchant-totals`, toQuery(params));
  }

  getCashFlowMerchantStats(
    merchantId: number,
    params: CashFlowRequestParams,
  ): Observable<CashFlowMerchantStats> {
    return this.api.get(`${root}/merchants/${merchantId}/stats`, toQuery(params));
  }
}

/**
 * Joins the account ids with commas, so ['12', '15'] travels as "12,15"; the other parameters go
 * along under their own names. An empty list becomes empty text, which stands for all accounts.
 */
const toQuery = ({ accountIds, ...params }: CashFlowRequestParams) => ({
  accountIds: accountIds.join(','),
  ...params,
});
