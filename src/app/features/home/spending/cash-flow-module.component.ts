/*
 * Puts the cash flow tile on the home screen, inside a frame that handles loading, errors and
 * retry. The figures come from a CashFlowDataStore that the constructor opens for the tile view
 * and opens again on each refreshInsights action. A pay cycle tile sits inside the cash flow tile
 * while a pay cycle is set or the preference for it is on.
 */
import { Component, computed, inject } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { CashFlowPageView } from '../../../data/cash-flow/cash-flow';
import { CashFlowDataStore } from '../../../data/cash-flow/cash-flow-data.store';
import { CashFlowPreferencesStore } from '../../../data/cash-flow/cash-flow-preferences.store';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import { PayCycleTileComponent } from '../../pay-cycle/public-widgets';
import { CashFlowTileComponent } from '../../spending/public-widgets';
import { HomeModuleFrameComponent } from '../dashboard/home-module-frame.component';

/**
 * Providing CashFlowDataStore here gives each module an instance of its own, which ends with the
 * component, so opening the tile view does not change the view of a store used elsewhere.
 */
@Component({
  selector: 'mb-cash-flow-module',
  providers: [CashFlowDataStore],
  imports: [CashFlowTileComponent, HomeModuleFrameComponent, PayCycleTileComponent],
  template: `
    <mb-home-module-frame
      type="CashFlow"
      heading="Cash Flow"
      errorText="Sorry, we're unable to show Cash Flow right now"
      [hasContent]="hasContent()"
      [loading]="figures.inOuts.loading()"
      [error]="figures.inOuts.error()"
      (retry)="figures.getInOuts()"
    >
      <zt-cash-flow-tile [in]="current()?.in ?? 0" [out]="current()?.out ?? 0">
        @if (showPayCycle()) {
          <mb-pay-cycle-tile hasDismiss [showHeader]="false" (dismiss)="dismissPayCycle()" />
        }
      </zt-cash-flow-tile>
    </mb-home-module-frame>
  `,
})
export class CashFlowModuleComponent {
  private readonly trackingService = inject(TrackingService);
  protected readonly figures = inject(CashFlowDataStore);

  protected readonly hasContent = computed(() => !!this.figures.inOuts.data());
  /**
   * The current period is the last in the list. With no periods this is undefined, and the
   * template passes 0 for both figures.
   */
  protected readonly current = computed(() => this.figures.periods().at(-1));
  private readonly isPayCycleSet = inject(PayCycleStore).isPayCycleSet;
  private readonly preferences = inject(CashFlowPreferencesStore);
  /**
   * A set pay cycle shows the tile whatever the preference says; dismissing acts on the preference
   * alone.
   */
  protected readonly showPayCycle = computed(
    () => this.isPayCycleSet() || this.preferences.actionTileEnabled(),
  );

  /**
   * inject() and takeUntilDestroyed() without arguments work only in an injection context, so the
   * subscription is made here. It ends with the component, and no later refresh reaches a
   * destroyed store.
   */
  constructor() {
    this.figures.open(CashFlowPageView.Tile);
    // The customer has pulled the page down, or money has moved.
    inject(Actions)
      .pipe(ofType(InsightsActions.refreshInsights), takeUntilDestroyed())
      .subscribe(() => this.figures.open(CashFlowPageView.Tile));
  }

  protected dismissPayCycle(): void {
    this.preferences.dismissTile();
    this.trackingService.trackButton('Cash Flow Tile pay cycle notice dismissed');
  }
}
