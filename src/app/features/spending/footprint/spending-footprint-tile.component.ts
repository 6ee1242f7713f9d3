/*
 * Lists the spending categories it is given, each with its icon, name and total, below a title
 * that picks the period. The categories are an input, so the tile neither loads nor sorts them.
 * The period is read from the NgRx store and changed through the facade, so a new choice comes
 * back by way of the selector and not from the picker. The header and the category rows all end in
 * the same method, which tracks the tap and opens the footprint page.
 */
import { Component, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { PeriodPreferences } from '../../../data/customer/customer-preferences';
import { selectSpendingFootprintPreferences } from '../../../data/customer/customer-preferences.selectors';
import type { SpendingCategory } from '../../../data/merchants/spending-footprint';
import { SpendingFootprintFacade } from '../../../data/merchants/spending-footprint-facade.service';
import { InsightModuleHeaderComponent } from '../../../design-system/display/insight-module/insight-module-header.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { validateIcon } from '../../../design-system/foundation/icon/validate-icon';
import { CurrencyWithSymbolPipe } from '../../../design-system/foundation/pipes/currency-with-symbol.pipe';
import { PeriodPickerTitleComponent } from '../periods/period-picker-title.component';

/** What was spent since the period began, by category. */
@Component({
  selector: 'mb-spending-footprint-tile',
  imports: [
    CurrencyWithSymbolPipe,
    IconComponent,
    InsightModuleHeaderComponent,
    PeriodPickerTitleComponent,
  ],
  template: `
    <zt-insight-module-header
      heading="Spending footprint"
      zt-automation-id="mb-spending-footprint-tile-header"
      (headerClick)="open('Click on spending footprint MORE')"
    />
    <div class="zt-envelope--featured">
      <mb-period-picker-title
        actionSheetTitle="Spending footprint"
        gaCategory="Spending footprint"
        [currentPreferences]="preferences()"
        (updatePreferences)="setNewPreferences($event)"
      />
      @for (category of spendingFootprint(); track category.id) {
        <button
          type="button"
          role="link"
          [attr.zt-category]="category.id"
          (click)="open('Tap Spending Footprint Tile')"
        >
          <zt-icon isFilled isLarge [iconName]="getCategoryIcon(category.icon)" />
          <span>{{ category.name }}</span>
          <strong>{{ category.total | currencyWithSymbol }}</strong>
        </button>
      }
    </div>
  `,
  styles: `
    div {
      padding: var(--zt-space-2) var(--zt-space-4);
    }

    // With large text the amount stands below the name.
    button {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--zt-space-3);
      align-items: center;
      width: 100%;
      min-height: 52px;
      padding: var(--zt-space-2) 0;
      border: 0;
      border-top: 1px solid var(--zt-line);
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;

      &:active {
        opacity: 0.6;
      }
    }

    span {
      flex: 1 1 40%;
    }

    strong {
      margin-inline-start: auto;
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class SpendingFootprintTileComponent {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly facade = inject(SpendingFootprintFacade);

  /**
   * Drawn in the order given, one row each. The rows are tracked by id, so the ids have to be
   * unique; an empty list leaves just the header and the period picker.
   */
  readonly spendingFootprint = input.required<readonly SpendingCategory[]>();

  /**
   * The footprint page and the merchant's details read this same selector, so a period picked in
   * one of the three places holds for the others too.
   */
  protected readonly preferences = inject(Store).selectSignal(selectSpendingFootprintPreferences);
  /**
   * A template reaches just the members of its class, so the imported function needs this wrapper.
   * The icon's name arrives with the data as plain text and passes through here before it gets to
   * the icon component.
   */
  protected readonly getCategoryIcon = (icon: string) => validateIcon(icon, 'shapes');

  /**
   * Hands the choice on without waiting for it. The tile keeps no copy, so its title changes when
   * the store does.
   */
  protected setNewPreferences(preferences: PeriodPreferences): void {
    void this.facade.setSpendingFootprintNewPreferences(preferences);
  }

  /**
   * The action is the wording for the tracking and tells the two ways in apart: "Click on spending
   * footprint MORE" from the header, "Tap Spending Footprint Tile" from a row. It has no bearing
   * on where the tap leads.
   */
  protected open(action: string): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.spendingFootprint,
      action,
      AnalyticsDefaultLabel,
    );
    // The tapped category isn't passed along: each row opens the page in the same state as the
    // header does.
    void this.routingService.navigateForward(PageKey.InsightsSpendingFootprint);
  }
}
