import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { format } from 'date-fns';
import { Observable, switchMap } from 'rxjs';
import { dateHelpers } from '../../core/helpers/date-helpers';
import { ApiDateFormat } from '../../core/model/dates';
import { asChosen } from '../../core/store/as-chosen';
import { callEffect } from '../../core/store/call-effect';
import { selectStoredSpendingFootprintPreferences } from '../customer/customer-preferences.selectors';
import { InsightsHelper } from '../insights/insights-periods';
import { MbAccountTransactionsService } from '../transactions/mb-account-transactions.service';
import { ExcludedTransactionType } from '../transactions/transactions';
import { type FootprintQuery, MerchantsApiService } from './merchants-api.service';
import { MerchantsActions } from './merchants.slice';
import { SpendingFootprintActions } from './spending-footprint.slice';

/** The search gives no more at once. */
const maxTransactions = 199;

/** A newer request drops the answer that is still on its way: it may be of another period. */
@Service()
export class MerchantsEffects {
  private readonly merchantsService = inject(MerchantsApiService);
  private readonly accountTransactionsService = inject(MbAccountTransactionsService);
  private readonly preferences = inject(Store).selectSignal(
    selectStoredSpendingFootprintPreferences,
  );

  readonly getSpendingFootprint$ = callEffect(
    SpendingFootprintActions.getSpendingFootprint,
    switchMap,
    () => this.ofPeriod((period) => this.merchantsService.getSpendingFootprint(period)),
    {
      success: (payload) => SpendingFootprintActions.getSpendingFootprintSuccess({ payload }),
      failure: ({ message }) =>
        SpendingFootprintActions.getSpendingFootprintError({ payload: message }),
    },
  );

  readonly getMerchantsFootprint$ = callEffect(
    MerchantsActions.getMerchantsFootprint,
    switchMap,
    () => this.ofPeriod((period) => this.merchantsService.getMerchantFootprint(period)),
    {
      success: (payload) => MerchantsActions.getMerchantsFootprintSuccess({ payload }),
      failure: ({ message }) =>
        MerchantsActions.getMerchantsFootprintError({ payload: { errorMessage: message } }),
    },
  );

  readonly getSelectedMerchant$ = callEffect(
    MerchantsActions.getSelectedMerchant,
    switchMap,
    ({ payload }) =>
      this.ofPeriod((period) =>
        this.accountTransactionsService.searchTransactions({
          ...period,
          // They count in no sum.
          excludeTransactionType: [
            ExcludedTransactionType.pending,
            ExcludedTransactionType.internal,
          ],
          ...payload,
          limit: maxTransactions,
        }),
      ),
    {
      success: (payload) => MerchantsActions.getSelectedMerchantSuccess({ payload }),
      failure: ({ message }) =>
        MerchantsActions.getSelectedMerchantError({ payload: { errorMessage: message } }),
      endedBy: [MerchantsActions.clearSelectedMerchant],
    },
  );

  /** The one that today lies in. */
  private ofPeriod<Reply>(ask: (period: FootprintQuery) => Observable<Reply>): Observable<Reply> {
    return asChosen(this.preferences, (preferences) => {
      const { from, to } = InsightsHelper.getDatesFromCustomerPreferences(preferences);
      return ask({
        fromDate: format(from, ApiDateFormat),
        toDate: format(to, ApiDateFormat),
        timezone: dateHelpers.getDeviceTimezone(),
      });
    });
  }
}
