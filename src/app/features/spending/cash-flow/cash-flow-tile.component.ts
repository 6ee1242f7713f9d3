/*
 * Shows the totals of money in and out as two bars under a header, with the frequency picker above
 * them. The totals are inputs, so the tile loads no figures itself; the header's badge comes from
 * the preferences store and from the element engagement service. A tap on the header leads to the
 * trend page and a tap on a bar to the details of that direction, and each is tracked before the
 * navigation starts.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  ElementEngagementKey,
  ElementEngagementService,
} from '../../../core/storage/element-engagement.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { CashFlowPreferencesStore } from '../../../data/cash-flow/cash-flow-preferences.store';
import { AmountTransactionType } from '../../../data/transactions/transactions';
import { InsightModuleHeaderComponent } from '../../../design-system/display/insight-module/insight-module-header.component';
import { convertToHeading } from '../periods/account-choice';
import { MoneyBarsComponent } from '../periods/money-bars.component';
import { CashFlowPeriodPickerComponent } from './cash-flow-period-picker.component';

/** Money in and out since the period began; each bar leads to what it is made of. */
@Component({
  selector: 'zt-cash-flow-tile',
  imports: [CashFlowPeriodPickerComponent, InsightModuleHeaderComponent, MoneyBarsComponent],
  template: `
    <zt-insight-module-header
      heading="Cash Flow"
      zt-automation-id="zt-cash-flow-tile-header"
      [badgeLabels]="badges()"
      (headerClick)="openTrend()"
    />
    <div class="zt-envelope--featured">
      <mb-cash-flow-period-picker
        [includeFrequencyPrefix]="true"
        (periodPickerOpen)="trackingService.trackButton('Cash Flow Tile frequency picker')"
      />
      <mb-money-bars
        hook="zt-cash-flow-tile"
        [areLinks]="true"
        [in]="this.in()"
        [out]="out()"
        (open)="openDetails($event)"
      />
      <ng-content />
    </div>
  `,
  styles: `
    div {
      display: grid;
      gap: 10px;
      padding: var(--zt-space-2) var(--zt-space-4) var(--zt-space-4);
    }
  `,
})
export class CashFlowTileComponent {
  private readonly routingService = inject(RoutingService);
  protected readonly trackingService = inject(TrackingService);

  readonly in = input.required<number>();
  readonly out = input.required<number>();

  /**
   * A signal, read in the badges below. Its end date comes from a feature flag, with the date
   * given here as the default, and is worked out once, when the tile is created. A date without a
   * time is parsed as midnight UTC, not local midnight.
   */
  private readonly isNews = inject(ElementEngagementService).getElementEngagementValue(
    ElementEngagementKey.CASH_FLOW_NEW_BADGE,
    true,
    new Date(
      inject(FeatureFlagService).getFeatureFlagValue('cashFlowNewBadgeValidDate', '2025-09-05'),
    ),
  );
  private readonly preferences = inject(CashFlowPreferencesStore);
  /** Whose money is counted, when it isn't that of all accounts. */
  private readonly accounts = computed(() => convertToHeading(this.preferences.accountIds()));
  /**
   * There is one badge at most, and "New" goes before the accounts. It needs both the engagement
   * signal and a missing cashFlowVersion; once either fails, the accounts' heading takes its
   * place, or no badge if that heading is empty.
   */
  protected readonly badges = computed(() => {
    if (this.isNews() && !this.preferences.cashFlowVersion()) {
      // The const assertions keep the literal types, which would otherwise widen to string.
      return [{ label: 'New', fontSize: 'small' as const, theme: 'orange' as const }];
    }
    return this.accounts() ? [{ label: this.accounts() }] : [];
  });

  protected openTrend(): void {
    this.trackingService.trackButton('Cash Flow Tile navigate to trend');
    void this.routingService.navigateForward(PageKey.InsightsCashFlowTrendPage);
  }

  /**
   * The direction travels in the navigation state, not in the URL. Unlike the trend page, the tile
   * sends no fromDate, as it has no chosen period to name.
   */
  protected openDetails(direction: AmountTransactionType): void {
    this.trackingService.trackButton(
      'Cash Flow Tile navigate to details',
      direction === AmountTransactionType.incoming ? 'Money in' : 'Money out',
    );
    void this.routingService.navigateForward(PageKey.InsightsCashFlowDetailsPage, {
      routeOptions: { animation: 'search', state: { direction } },
    });
  }
}
