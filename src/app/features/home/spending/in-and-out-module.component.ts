/*
 * Puts the In & Out tile on the home screen, inside a frame that handles loading, errors and
 * retry. Figures, loading state and preferences are all signals of the shared store; the component
 * keeps no state of its own and changes things by dispatching actions. A retry asks for the
 * figures again, and dismissing the pay cycle tile writes a preference that showPayCycle then
 * reads back.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import { selectInOutPreferences } from '../../../data/customer/customer-preferences.selectors';
import { InsightsActions } from '../../../data/insights/insights.actions';
import {
  selectInOut,
  selectInOutError,
  selectInOutGetting,
} from '../../../data/insights/insights.selectors';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import { PayCycleTileComponent } from '../../pay-cycle/public-widgets';
import { HomeModuleFrameComponent } from '../dashboard/home-module-frame.component';
import { InAndOutTileComponent } from './in-and-out-tile.component';

@Component({
  selector: 'mb-in-and-out-module',
  imports: [HomeModuleFrameComponent, InAndOutTileComponent, PayCycleTileComponent],
  template: `
    <mb-home-module-frame
      type="InOut"
      heading="In & Out"
      errorText="Sorry, we're unable to show In & Out right now"
      [hasContent]="!!periods()"
      [loading]="loading()"
      [error]="error()"
      (retry)="load()"
    >
      <zt-in-and-out-tile [in]="current()?.in ?? 0" [out]="current()?.out ?? 0">
        @if (showPayCycle()) {
          <mb-pay-cycle-tile hasDismiss [showHeader]="false" (dismiss)="dismissPayCycle()" />
        }
      </zt-in-and-out-tile>
    </mb-home-module-frame>
  `,
})
export class InAndOutModuleComponent {
  private readonly store = inject(Store);

  protected readonly loading = this.store.selectSignal(selectInOutGetting);
  protected readonly error = this.store.selectSignal(selectInOutError);
  protected readonly periods = this.store.selectSignal(selectInOut);
  /**
   * The current period is the first in the list. An empty list is truthy and so still counts as
   * content; the tile then gets 0 for both figures.
   */
  protected readonly current = computed(() => this.periods()?.[0]);

  private readonly isPayCycleSet = inject(PayCycleStore).isPayCycleSet;
  private readonly preferences = this.store.selectSignal(selectInOutPreferences);
  /**
   * Comparing with true makes a preference that was never set count as off. A set pay cycle shows
   * the tile regardless.
   */
  protected readonly showPayCycle = computed(
    () => this.isPayCycleSet() || this.preferences().actionTileEnabled === true,
  );

  /**
   * The payload names just this one preference. Nothing is hidden here directly: the tile goes
   * once the signal reports false, provided no pay cycle is set.
   */
  protected dismissPayCycle(): void {
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { inOut: { actionTileEnabled: false } },
      }),
    );
  }

  protected load(): void {
    this.store.dispatch(InsightsActions.getInOut(1));
  }
}
