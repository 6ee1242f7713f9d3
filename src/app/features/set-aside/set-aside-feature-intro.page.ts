/*
 * Introduces income splitting with three slides and then sends the customer on. Finishing and
 * skipping both go through done, which opens the edit page if a pay came along in the navigation
 * state and the pay search if not; closing goes back. Each of these exits first clears the
 * first-landing preference, which the split income tile checks before it leads here.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { HideTabBarDirective } from '../../core/store/hide-tab-bar.directive';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { CustomerPreferencesActions } from '../../data/customer/customer-preferences.actions';
import type { Transaction } from '../../data/transactions/transaction';
import type { FeatureIntroSlide } from '../../design-system/display/feature-intro/feature-intro-content.component';
import { FeatureIntroComponent } from '../../design-system/display/feature-intro/feature-intro.component';
import { AppThemeService } from '../../design-system/foundation/theme/app-theme.service';

/** Before the first split; then the customer goes on to the pay, or to the search for it. */
@Component({
  selector: 'page-set-aside-feature-intro',
  hostDirectives: [HideTabBarDirective],
  imports: [FeatureIntroComponent],
  template: `
    <zt-feature-intro
      lastButtonText="Get started"
      [slides]="slides()"
      (finished)="done('lets go')"
      (skipped)="done('skip')"
      (closed)="close()"
    />
  `,
})
export class SetAsideFeatureIntroPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  /**
   * requireSync makes toSignal throw if the theme is not emitted on subscription. In return the
   * signal is never undefined, so the animation names below are complete from the start.
   */
  private readonly theme = toSignal(inject(AppThemeService).currentTheme$, { requireSync: true });
  private readonly transaction =
    this.routingService.getCurrentNavigationStateValue<Transaction>('transaction');

  /**
   * Computed because the second slide has animations for each theme, so their names change along
   * with it.
   */
  protected readonly slides = computed((): FeatureIntroSlide[] => [
    {
      animation: {
        landscape: 'set-aside-slide1-landscape',
        portrait: 'set-aside-slide1-portrait',
      },
      description: 'Splitting your income on payday is the easiest way to budget.',
    },
    {
      animation: {
        landscape: `set-aside-slide2-landscape-${this.theme()}`,
        portrait: `set-aside-slide2-portrait-${this.theme()}`,
      },
      description: 'Allocate amounts amongst your Spend, Bills and Save accounts.',
    },
    {
      animation: {
        landscape: 'set-aside-slide3-landscape',
        portrait: 'set-aside-slide3-portrait',
      },
      description: "With your money sorted, you'll see how much you can confidently spend.",
      withButton: true,
    },
  ]);

  protected async done(by: string): Promise<void> {
    this.leave(by);
    const { transaction } = this;
    // The edit route is guarded by the key 'transaction', so it is opened only when there is a pay
    // to hand over under that key.
    await (transaction
      ? this.routingService.navigateForward(PageKey.SetAsideEditPage, {
          routeOptions: { state: { transaction } },
        })
      : this.routingService.navigateForward(PageKey.SetAsideFindYourPay));
    // Comes after the awaited navigation, so the intro is taken out once the next page has been
    // opened and not while it is still being left.
    this.routingService.removeIfPageExists(PageKey.SetAsideFeatureIntroPage);
  }

  protected close(): void {
    this.leave('close');
    void this.routingService.navigateBackward();
  }

  /**
   * Shared by done and close, so skipping or closing counts as having seen the intro just as
   * finishing does. The text passed in only tells the exits apart in tracking.
   */
  private leave(by: string): void {
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { setAside: { splitIncomeFirstLanding: false } },
      }),
    );
    this.trackingService.trackButton(`Set aside feature intro page ${by} button`);
  }
}
