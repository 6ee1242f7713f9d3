/*
 * Puts the spending footprint tile on the home screen, inside a frame that handles loading, errors
 * and retry. Categories, loading state and error are read from the store as signals, and a retry
 * dispatches the action that asks for the footprint again, so its result arrives through those
 * same signals.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import {
  selectSpendingFootprintCategories,
  selectSpendingFootprintError,
  selectSpendingFootprintLoading,
  SpendingFootprintActions,
} from '../../../data/merchants/spending-footprint.slice';
import { SpendingFootprintTileComponent } from '../../spending/public-widgets';
import { HomeModuleFrameComponent } from '../dashboard/home-module-frame.component';

@Component({
  selector: 'mb-spending-footprint-module',
  imports: [HomeModuleFrameComponent, SpendingFootprintTileComponent],
  template: `
    <mb-home-module-frame
      type="SpendingFootprint"
      heading="Spending footprint"
      errorText="Sorry, we're unable to show your Spending Footprint right now."
      [hasContent]="!!categories()"
      [loading]="loading()"
      [error]="error()"
      (retry)="load()"
    >
      <mb-spending-footprint-tile [spendingFootprint]="categories() ?? []" />
    </mb-home-module-frame>
  `,
})
export class SpendingFootprintModuleComponent {
  private readonly store = inject(Store);

  /**
   * An empty list is truthy and counts as content, so a customer without categories still gets the
   * tile; only a missing list does not.
   */
  protected readonly categories = this.store.selectSignal(selectSpendingFootprintCategories);
  protected readonly loading = this.store.selectSignal(selectSpendingFootprintLoading);
  protected readonly error = this.store.selectSignal(selectSpendingFootprintError);

  protected load(): void {
    this.store.dispatch(SpendingFootprintActions.getSpendingFootprint());
  }
}
