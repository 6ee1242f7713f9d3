/*
 * Introduces the cash flow in two animated slides. Finishing and skipping take the same way on to
 * the trend page and differ only in what is tracked, while closing goes back to where the person
 * came from.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { FeatureIntroSlide } from '../../../design-system/display/feature-intro/feature-intro-content.component';
import { FeatureIntroComponent } from '../../../design-system/display/feature-intro/feature-intro.component';
import { AppThemeService } from '../../../design-system/foundation/theme/app-theme.service';

@Component({
  selector: 'cash-flow-feature-intro',
  hostDirectives: [HideTabBarDirective],
  imports: [FeatureIntroComponent],
  template: `
    <zt-feature-intro
      [slides]="slides()"
      (finished)="goOn('got it')"
      (skipped)="goOn('skip')"
      (closed)="close()"
    />
  `,
})
export class CashFlowFeatureIntroPage {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  /**
   * With requireSync the theme must have a value at the moment of subscribing, otherwise toSignal
   * throws. In return the signal is never undefined, so no animation name can be built without a
   * theme.
   */
  private readonly theme = toSignal(inject(AppThemeService).currentTheme$, { requireSync: true });

  /**
   * Computed, so that a change of theme also changes the second animation: a theme 'dark' gives
   * 'cash-flow-slide2-dark'. The first slide uses one animation for all themes.
   */
  protected readonly slides = computed((): FeatureIntroSlide[] => [
    {
      animation: { portrait: 'cash-flow-slide1', landscape: 'cash-flow-slide1' },
      description: 'See where your money is going, so you can spend with confidence.',
    },
    {
      animation: {
        portrait: `cash-flow-slide2-${this.theme()}`,
        landscape: `cash-flow-slide2-${this.theme()}`,
        positionEnd: true,
      },
      description: 'Track your spending by category or merchant, and compare it with your income.',
      withButton: true,
    },
  ]);

  protected async goOn(by: string): Promise<void> {
    this.trackingService.trackButton(`Cash Flow Feature Intro ${by}`);
    await this.routingService.navigateForward(PageKey.InsightsCashFlowTrendPage);
    // Taken out only after the next page has opened, since until then it is the page on screen.
    // Going back from the trend page then does not lead here again.
    this.routingService.removeIfPageExists(PageKey.CashFlowFeatureIntro);
  }

  protected close(): void {
    void this.routingService.navigateBackward();
    this.trackingService.trackButton('Cash Flow Feature Intro close');
  }
}
