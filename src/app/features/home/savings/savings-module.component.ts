/*
 * Feeds the savings tile on the home screen from the store, inside a frame that handles loading,
 * errors and retry. Store signals supply the daily and weekly histories, which balances() joins
 * into one object; while that is null, the frame is told there is no content and the tile is not
 * created. A retry goes the other way, as an action, and its outcome comes back through the same
 * signals.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { selectSavingsGraphTimeFrame } from '../../../data/customer/customer-preferences.selectors';
import { InsightsActions } from '../../../data/insights/insights.actions';
import {
  selectPeriodicBalancesError,
  selectPeriodicBalancesGetting,
  selectPeriodicBalancesGotten,
  selectSavingAccountDailyBalances,
  selectSavingAccountWeeklyBalances,
} from '../../../data/insights/insights.selectors';
import { HomeModuleFrameComponent } from '../dashboard/home-module-frame.component';
import { SavingsTileComponent } from './savings-tile.component';

@Component({
  selector: 'mb-savings-module',
  imports: [HomeModuleFrameComponent, SavingsTileComponent],
  template: `
    <mb-home-module-frame
      type="Graph"
      heading="Total savings"
      errorText="Sorry, we're unable to show your savings right now."
      [hasContent]="!!balances()"
      [loading]="loading()"
      [error]="error()"
      (retry)="load()"
    >
      @if (balances(); as balances) {
        <zt-savings-tile [balances]="balances" [selectedPeriodLabel]="timeFrame()" />
      }
    </mb-home-module-frame>
  `,
})
export class SavingsModuleComponent {
  private readonly store = inject(Store);

  protected readonly loading = this.store.selectSignal(selectPeriodicBalancesGetting);
  protected readonly error = this.store.selectSignal(selectPeriodicBalancesError);
  protected readonly timeFrame = this.store.selectSignal(selectSavingsGraphTimeFrame);
  /**
   * Daily balances are enough to count as content, even before gotten is true; weekly ones alone
   * are not.
   */
  private readonly daily = this.store.selectSignal(selectSavingAccountDailyBalances);
  private readonly weekly = this.store.selectSignal(selectSavingAccountWeeklyBalances);
  /**
   * Tells an answer without histories from no answer at all: once true, missing lists become empty
   * ones and the tile still gets its balances.
   */
  private readonly gotten = this.store.selectSignal(selectPeriodicBalancesGotten);

  /** Null until the first answer, which may hold no histories. */
  protected readonly balances = computed(() =>
    this.daily() || this.gotten()
      ? {
          dailyBalances: this.daily()?.periodicBalances ?? [],
          weeklyBalances: this.weekly()?.periodicBalances ?? [],
        }
      : null,
  );

  protected load(): void {
    this.store.dispatch(InsightsActions.getPeriodicBalances());
  }
}
