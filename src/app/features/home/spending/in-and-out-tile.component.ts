/*
 * Draws the money that came in and went out as bars, under a header that leads to the trend page
 * and a title for picking the period. The two amounts are handed in by the parent, while the
 * period and the accounts come from InAndOutChoiceService. Picking a period goes to that service,
 * so the bars change only when the parent passes new amounts. Content placed inside the tile
 * appears below the bars, which then get extra space beneath them.
 */
import { Component, computed, inject, input } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { InsightModuleHeaderComponent } from '../../../design-system/display/insight-module/insight-module-header.component';
import { HomeAnalyticsName } from '../home-analytics';
import {
  InAndOutChoiceService,
  MoneyBarsComponent,
  PeriodPickerTitleComponent,
} from '../../spending/public-widgets';
import { countOfAccounts } from '../dashboard/count-of-accounts';

/** What came in and went out since the period began. */
@Component({
  selector: 'zt-in-and-out-tile',
  imports: [InsightModuleHeaderComponent, MoneyBarsComponent, PeriodPickerTitleComponent],
  template: `
    <zt-insight-module-header
      heading="In & Out"
      zt-automation-id="zt-in-and-out-tile-header"
      [badgeLabels]="badges()"
      (headerClick)="openTrend()"
    />
    <div class="zt-envelope--featured">
      <mb-period-picker-title
        actionSheetTitle="In & Out"
        gaCategory="In Out"
        [currentPreferences]="choice.preferences()"
        (updatePreferences)="choice.changePeriod($event, 'Dashboard')"
      />
      <mb-money-bars hook="zt-in-and-out-tile" [in]="this.in()" [out]="out()" />
      <ng-content />
    </div>
  `,
  styles: `
    div {
      display: grid;
      gap: var(--zt-space-1);
      padding: var(--zt-space-2) var(--zt-space-4) var(--zt-space-4);
    }

    mb-money-bars:not(:last-child) {
      margin-bottom: 6px;
    }
  `,
})
export class InAndOutTileComponent {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  /**
   * Holds the preferences for the title and the account ids for the badges, and takes the change
   * of period, so the tile needs no copy of either.
   */
  protected readonly choice = inject(InAndOutChoiceService);

  readonly in = input(0);
  readonly out = input(0);

  protected readonly badges = computed(() => countOfAccounts(this.choice.accountIds()));

  /**
   * The tap is tracked before leaving. void marks the promise of the navigation as deliberately
   * not awaited.
   */
  protected openTrend(): void {
    this.trackingService.trackButton(HomeAnalyticsName.inOutPage);
    void this.routingService.navigateForward(PageKey.InsightsInAndOutTrendPage);
  }
}
