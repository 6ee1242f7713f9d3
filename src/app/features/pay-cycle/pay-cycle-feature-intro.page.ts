/*
 * Introduces the pay cycle feature with two slides, then leads on to the settings page or back.
 * Finishing and skipping both go on through `goOn`, while closing returns to the previous page.
 * All three first pass through `leave`, which records that the introduction has been seen and
 * tracks the button. `payCycleManageGuard` reads that record to decide whether to show this page.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { HideTabBarDirective } from '../../core/store/hide-tab-bar.directive';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { CustomerPreferencesActions } from '../../data/customer/customer-preferences.actions';
import type { FeatureIntroSlide } from '../../design-system/display/feature-intro/feature-intro-content.component';
import { FeatureIntroComponent } from '../../design-system/display/feature-intro/feature-intro.component';
import { AppThemeService } from '../../design-system/foundation/theme/app-theme.service';

@Component({
  selector: 'page-pay-cycle-feature-intro',
  hostDirectives: [HideTabBarDirective],
  imports: [FeatureIntroComponent],
  template: `
    <zt-feature-intro
      [slides]="slides()"
      (finished)="goOn('lets go')"
      (skipped)="goOn('skip')"
      (closed)="close()"
    />
  `,
})
export class PayCycleFeatureIntroPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  /**
   * `requireSync` makes `toSignal` throw if the theme doesn't emit on subscription. In return the
   * signal never holds undefined, which would otherwise end up in the animation names below.
   */
  private readonly theme = toSignal(inject(AppThemeService).currentTheme$, { requireSync: true });

  /**
   * Recomputed when the theme changes: with the theme "dark" the first slide uses
   * "pay-cycle-slide1-portrait-dark". The second slide uses its light animations in either theme.
   */
  protected readonly slides = computed((): FeatureIntroSlide[] => [
    {
      animation: {
        portrait: `pay-cycle-slide1-portrait-${this.theme()}`,
        landscape: `pay-cycle-slide1-landscape-${this.theme()}`,
      },
      description: 'Make payday last by always knowing how much time you have left.',
    },
    {
      animation: {
        portrait: 'pay-cycle-slide2-portrait-light',
        landscape: 'pay-cycle-slide2-landscape-light',
      },
      description: 'Align your app features to pay cycle to keep an eye on your spending.',
      withButton: true,
    },
  ]);

  protected async goOn(by: string): Promise<void> {
    this.leave(by);
    // The `introduced` state lets the guard pass even if the stored preference hasn't been saved.
    // Without it the guard could send the customer straight back here.
    await this.routingService.navigateForward(PageKey.PayCycleManagePage, {
      routeOptions: { state: { introduced: true } },
    });
    // Runs after the navigation, so this page is no longer the current one when it is removed.
    // Going back from the settings then doesn't lead to the introduction again.
    this.routingService.removeIfPageExists(PageKey.PayCycleFeatureIntroPage);
  }

  protected close(): void {
    this.leave('close');
    void this.routingService.navigateBackward();
  }

  /**
   * `by` becomes part of the tracked name, for example "Pay cycle feature intro page skip button".
   */
  private leave(by: string): void {
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { payCycle: { payCycleFirstLanding: false } },
      }),
    );
    this.trackingService.trackButton(`Pay cycle feature intro page ${by} button`);
  }
}
