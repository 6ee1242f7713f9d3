/*
 * Shows the payments to one merchant, with a summary above them and a period picker in the header.
 * The merchant comes from the navigation state and is read once; it supplies the heading and the
 * id with which the payments are requested. The payments arrive through the NgRx store, and the
 * summary is computed from them together with the period preferences. The picker's changes go to
 * the facade, and the page sees them again through the preferences selector.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AmountSign, DefaultCurrency } from '../../../core/model/money';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import type { PeriodPreferences } from '../../../data/customer/customer-preferences';
import { selectSpendingFootprintPreferences } from '../../../data/customer/customer-preferences.selectors';
import { PeriodHeadingHelper } from '../../../data/insights/period-headings';
import { MerchantsActions, selectSelectedMerchant } from '../../../data/merchants/merchants.slice';
import type { MerchantFootprint } from '../../../data/merchants/spending-footprint';
import { SpendingFootprintFacade } from '../../../data/merchants/spending-footprint-facade.service';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import { money } from '../../../design-system/display/money';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { MerchantHeadingComponent } from '../merchants/merchant-heading.component';
import { MerchantPaymentsComponent } from '../merchants/merchant-payments.component';
import { SummaryTableComponent } from '../merchants/summary-table.component';
import { PeriodPickerTitleComponent } from '../periods/period-picker-title.component';

/** What one merchant got in the spending footprint's period. */
@Component({
  selector: 'page-merchant-details',
  hostDirectives: [HideTabBarDirective],
  imports: [
    MerchantHeadingComponent,
    MerchantPaymentsComponent,
    PageComponent,
    PeriodPickerTitleComponent,
    SummaryTableComponent,
  ],
  template: `
    <zt-page showPeriodPicker zt-automation-id="mb-merchant-details-page">
      <mb-period-picker-title
        zt-header-period-picker
        actionSheetTitle="Spending footprint"
        gaCategory="Spending footprint"
        defaultHeading="Monthly"
        [currentPreferences]="preferences()"
        [showSubHeading]="false"
        (updatePreferences)="setNewPreferences($event)"
      />
      <mb-merchant-heading [merchant]="logo" />
      @if (payments()) {
        <mb-summary-table [rows]="summary()" />
      }
      <mb-merchant-payments (retry)="getMerchantDetails()" />
    </zt-page>
  `,
})
export class MerchantDetailsPage {
  private readonly store = inject(Store);
  private readonly facade = inject(SpendingFootprintFacade);
  private readonly payCycle = inject(PayCycleStore).activePayCycle;

  /**
   * Read while the page is constructed and kept from then on. The assertion leans on the route,
   * whose guard asks for this same key; the fields and the constructor below read the merchant at
   * once and would throw without it.
   */
  private readonly merchant =
    inject(RoutingService).getCurrentNavigationStateValue<MerchantFootprint>('merchant')!;
  protected readonly logo = {
    merchantName: this.merchant.merchantName,
    circularLogoLight: this.merchant.iconUrl,
  };

  protected readonly preferences = this.store.selectSignal(selectSpendingFootprintPreferences);
  /**
   * As long as this is empty the template leaves out the summary, so the zeros below aren't shown
   * in place of payments still to come.
   */
  protected readonly payments = this.store.selectSignal(selectSelectedMerchant);
  /**
   * Recomputed when the preferences, the payments or the pay cycle change. A heading of "This
   * month" is lowered to fit into the labels: "Total this month" and "Total transactions this
   * month".
   */
  protected readonly summary = computed(() => {
    const period = PeriodHeadingHelper.getMainHeading(this.preferences(), 'This month');
    const { totalAmount = 0, totalCount = 0 } = this.payments() ?? {};
    return [
      {
        label: `Total ${period.toLowerCase()}`,
        details: PeriodHeadingHelper.getDateHeading(this.preferences(), this.payCycle()),
        value: money(totalAmount, DefaultCurrency, AmountSign.negative),
      },
      { label: `Total transactions ${period.toLowerCase()}`, value: totalCount },
    ];
  });

  constructor() {
    // Dispatched on each construction, whatever the store still holds from a merchant seen before.
    this.getMerchantDetails();
  }

  /**
   * Also run by the retry of the payments list. Just the merchant's id is sent; the period isn't
   * part of the payload.
   */
  protected getMerchantDetails(): void {
    const { merchantGuid } = this.merchant;
    this.store.dispatch(MerchantsActions.getSelectedMerchant({ payload: { merchantGuid } }));
  }

  /**
   * The promise isn't awaited, and nothing is requested from here.
   */
  protected setNewPreferences(preferences: PeriodPreferences): void {
    void this.facade.setSpendingFootprintNewPreferences(preferences);
  }
}
