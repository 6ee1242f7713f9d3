/*
 * Shows what passed between the person and one merchant in one period. Merchant, period and
 * direction come from the navigation state and stay fixed, while the chosen accounts may change.
 * Each change of accounts makes an effect ask for the payments again, and the summary combines the
 * answer with the merchant's statistics. Until payments arrive, the figures handed over by the
 * page before stand in for them.
 */
import { Component, computed, effect, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { isSameJson } from '../../../core/helpers/with-changes';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { type CashFlowMerchant, CashFlowPageView } from '../../../data/cash-flow/cash-flow';
import { CashFlowDataStore } from '../../../data/cash-flow/cash-flow-data.store';
import { CashFlowPreferencesStore } from '../../../data/cash-flow/cash-flow-preferences.store';
import type { InOutPeriodTotals } from '../../../data/insights/insights';
import { MerchantsActions, selectSelectedMerchant } from '../../../data/merchants/merchants.slice';
import {
  AmountTransactionType,
  TransactionSearchDirection,
} from '../../../data/transactions/transactions';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { MerchantHeadingComponent } from '../merchants/merchant-heading.component';
import { MerchantPaymentsComponent } from '../merchants/merchant-payments.component';
import { SummaryTableComponent } from '../merchants/summary-table.component';
import { AccountPickerTitleComponent } from '../periods/account-picker-title.component';
import { summarise } from './cash-flow-summary';

/** What one merchant got, or gave, in a period of the cash flow. */
@Component({
  selector: 'page-cashflow-merchant-details',
  hostDirectives: [HideTabBarDirective],
  providers: [CashFlowDataStore],
  imports: [
    AccountPickerTitleComponent,
    MerchantHeadingComponent,
    MerchantPaymentsComponent,
    PageComponent,
    SummaryTableComponent,
  ],
  template: `
    <zt-page showAccountPicker>
      <mb-account-picker-title
        zt-header-account-picker
        [chosen]="preferences.accountIds()"
        (chosenChange)="preferences.updateCashFlowPreferences({ accounts: $event })"
      />
      <mb-merchant-heading [merchant]="logo" />
      @if (summary(); as rows) {
        <mb-summary-table [rows]="rows" />
      }
      <mb-merchant-payments (retry)="load()" />
    </zt-page>
  `,
})
export class CashFlowMerchantDetailsPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  /**
   * This instance comes from the page's own providers, so the merchant and view set here leave the
   * store of the page before untouched.
   */
  private readonly figures = inject(CashFlowDataStore);
  protected readonly preferences = inject(CashFlowPreferencesStore);

  /**
   * Has to be in the navigation state, because the logo below reads its fields while the page is
   * being built.
   */
  private readonly merchant =
    this.routingService.getCurrentNavigationStateValue<CashFlowMerchant>('merchant')!;
  private readonly period =
    this.routingService.getCurrentNavigationStateValue<InOutPeriodTotals>('period')!;
  private readonly direction = this.routingService.getCurrentNavigationStateValue(
    'direction',
    AmountTransactionType.outgoing as AmountTransactionType,
  );

  protected readonly logo = {
    merchantName: this.merchant.merchantName,
    circularLogoLight: this.merchant.imageUrl,
  };
  private readonly payments = this.store.selectSignal(selectSelectedMerchant);
  /**
   * A plain value taken once, not a signal: it marks the accounts for which the handed-over amount
   * and count hold.
   */
  private readonly accountsAtFirst = this.preferences.accountIds();
  /** Total and count are those of the payments below, once they are there. */
  protected readonly summary = computed(() => {
    const payments = this.payments();
    // Null also takes the table off the page, as the template draws it only when there are rows.
    if (!payments && !isSameJson(this.preferences.accountIds(), this.accountsAtFirst)) {
      return null; // what the merchant got from other accounts is not known yet
    }
    // Loaded totals win: with 120 from 4 payments handed over and 150 from 5 loaded, it shows 150
    // and 5. A loaded 0 is kept as well, since ?? gives way only to null and undefined.
    return summarise(
      {
        period: this.period,
        length: this.preferences.period(),
        amount: Number(payments?.totalAmount ?? this.merchant.amount),
        count: payments?.totalCount ?? this.merchant.transactionCount,
      },
      this.figures.merchantStats.data(),
    );
  });

  constructor() {
    // Comes before open, so that the store already knows the merchant when the view is opened.
    this.figures.setMerchantId(this.merchant.merchantId);
    this.figures.open(CashFlowPageView.MerchantDetails);
    // Runs once at the start and again whenever the chosen accounts change, because load reads
    // that signal. The retry button calls the same method directly.
    effect(() => this.load());
  }

  protected load(): void {
    // An empty list means no restriction: the accountId key is then left out of the request
    // altogether, not sent as an empty list.
    const accountId = this.preferences.accountIds();
    this.store.dispatch(
      MerchantsActions.getSelectedMerchant({
        payload: {
          merchantGuid: String(this.merchant.merchantId),
          fromDate: this.period.periodStart,
          toDate: this.period.periodEnd,
          direction:
            this.direction === AmountTransactionType.incoming
              ? TransactionSearchDirection.Credit
              : TransactionSearchDirection.Debit,
          ...(accountId.length > 0 && { accountId }),
        },
      }),
    );
  }
}
