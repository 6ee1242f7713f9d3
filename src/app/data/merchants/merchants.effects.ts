/*
 * Answers the requests for the spending footprint, for its merchants and for the payments to one
 * merchant. The first two ask for the period that follows from the customer's stored preferences,
 * while the third starts from that period and lets the request override it. Results and failures
 * go back to the two slices as actions.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { format } from 'date-fns';
import { switchMap } from 'rxjs';
import { dateHelpers } from '../../core/helpers/date-helpers';
import { ApiDateFormat } from '../../core/model/dates';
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
  /**
   * A signal, so a request reads the preferences as they are when it starts, without their being
   * part of the action.
   */
  private readonly preferences = inject(Store).selectSignal(
    selectStoredSpendingFootprintPreferences,
  );

  /**
   * Here the failure's payload is the bare message; the merchant actions below wrap it in an
   * object.
   */
  readonly getSpendingFootprint$ = callEffect(
    SpendingFootprintActions.getSpendingFootprint,
    switchMap,
    () => this.merchantsService.getSpendingFootprint(this.period()),
    {
      success: (payload) => SpendingFootprintActions.getSpendingFootprintSuccess({ payload }),
      failure: ({ message }) =>
        SpendingFootprintActions.getSpendingFootprintError({ payload: message }),
    },
  );

  readonly getMerchantsFootprint$ = callEffect(
    MerchantsActions.getMerchantsFootprint,
    switchMap,
    () => this.merchantsService.getMerchantFootprint(this.period()),
    {
      success: (payload) => MerchantsActions.getMerchantsFootprintSuccess({ payload }),
      failure: ({ message }) =>
        MerchantsActions.getMerchantsFootprintError({ payload: { errorMessage: message } }),
    },
  );

  /**
   * The order of the spreads decides who wins. Days in the payload replace those of the period, so
   * a request for 2025-10-01 to 2025-10-31 searches October whatever the preferences say. The
   * limit comes last and can't be overridden. Clearing the selection ends a search that is still
   * running, so its late reply can't fill the state again.
   */
  readonly getSelectedMerchant$ = callEffect(
    MerchantsActions.getSelectedMerchant,
    switchMap,
    ({ payload }) =>
      this.accountTransactionsService.searchTransactions({
        ...this.period(),
        // They count in no sum.
        excludeTransactionType: [ExcludedTransactionType.pending, ExcludedTransactionType.internal],
        ...payload,
        limit: maxTransactions,
      }),
    {
      success: (payload) => MerchantsActions.getSelectedMerchantSuccess({ payload }),
      failure: ({ message }) =>
        MerchantsActions.getSelectedMerchantError({ payload: { errorMessage: message } }),
      endedBy: [MerchantsActions.clearSelectedMerchant],
    },
  );

  /** The one that today lies in. */
  private period(): FootprintQuery {
    // Worked out anew for each request, so the period moves on with the date.
    const { from, to } = InsightsHelper.getDatesFromCustomerPreferences(this.preferences());
    return {
      fromDate: format(from, ApiDateFormat),
      toDate: format(to, ApiDateFormat),
      timezone: dateHelpers.getDeviceTimezone(),
    };
  }
}
