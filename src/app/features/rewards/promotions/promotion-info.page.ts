/*
 * Shows the page of the running promotion and leads on from it, either to a page of the app or to
 * an external address. All content is computed from the promotion service, so the page stays blank
 * and returns to the root when there is none. Entering notes the time, and leaving reports the
 * seconds spent. The buttons and the link are tracked under the same category as the promotion's
 * dialog.
 */
import { Component, computed, inject } from '@angular/core';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { RunningPromotionService } from '../../../data/promotions/running-promotion.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InAppBrowserService } from '../../../design-system/foundation/links/in-app-browser.service';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** All about the running promotion, in the bank's words. */
@Component({
  selector: 'promotion-info',
  imports: [ActionPageComponent, ImgComponent, LinkExternalComponent],
  template: `
    @if (data(); as data) {
      <zt-action-page
        hideBackButton
        showCancelButton
        contentVerticallyCentered
        zt-automation-id="page-promotion-info"
        [actionText]="data.actionButtonText || null"
        [actionButtonIcon]="data.navigateToExternalUrl ? 'external-link' : ''"
        (action)="start()"
        (cancelEvent)="close()"
      >
        <div>
          @if (data.image) {
            <zt-img imageAltText="Promotion info image" [image]="data.image" />
          }
          @if (data.headerLevelOne) {
            <h1 [innerHTML]="data.headerLevelOne"></h1>
          }
          @if (data.headerLevelTwo) {
            <h2 [innerHTML]="data.headerLevelTwo"></h2>
          }
          @if (data.paragraph) {
            <p [innerHTML]="data.paragraph"></p>
          }
          @if (data.externalLinkUrl) {
            <zt-link-external
              zt-automation-id="page-promotion-info-view-tnc"
              [linkHref]="data.externalLinkUrl"
              (click)="track('Competition page', 'click - terms and conditions')"
            >
              {{ data.externalLinkText || 'Terms and conditions' }}
            </zt-link-external>
          }
        </div>
      </zt-action-page>
    }
  `,
  styles: `
    div {
      display: grid;
      gap: var(--zt-space-3);
      justify-items: center;
      text-align: center;
    }

    zt-img {
      width: 180px;
    }

    p {
      margin: 0;
    }
  `,
})
export class PromotionInfoPage implements ViewWillEnter, ViewWillLeave {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly inAppBrowserService = inject(InAppBrowserService);
  private readonly content = inject(RunningPromotionService).content;

  /**
   * Undefined without a running promotion or when it has no info page; the template then renders
   * nothing.
   */
  protected readonly data = computed(() => this.content()?.infoPageData);
  private enteredAt = 0;

  /**
   * Ionic can keep a page alive and enter it again, so the time and the check belong in this hook
   * rather than in the constructor.
   */
  ionViewWillEnter(): void {
    // Set before the check, so that even a visit that ends at once is measured from its own start.
    this.enteredAt = Date.now();
    if (!this.data()) {
      void this.routingService.navigateToRoot(); // an announcement has outlived its promotion
    }
  }

  ionViewWillLeave(): void {
    // Milliseconds become whole seconds: 12,600 give 13, and 400 give 0.
    const seconds = Math.round((Date.now() - this.enteredAt) / 1000);
    this.track('Time spent on information page', String(seconds));
  }

  protected start(): void {
    this.track('Competition page', 'click - get started');
    const { navigateTo, navigateToExternalUrl } = this.data() ?? {};
    // The promotion names a page by its key in PageKey, not by its path. A missing or unknown name
    // yields undefined, and the external address gets its turn.
    const page = PageKey[navigateTo as keyof typeof PageKey];
    if (page) {
      // Wins over an external address when both are given. The dashboard is laid underneath as the
      // root, so the way back from the page leads there and not to the promotion.
      void this.routingService.setNavigationStackAndNavigate([
        { url: PageKey.InsightsDashboardPage, isRoot: true },
        { url: page, isRoot: false },
      ]);
    } else if (navigateToExternalUrl) {
      // The stack is left as it is in this case.
      this.inAppBrowserService.createLink(navigateToExternalUrl);
    }
  }

  protected close(): void {
    this.track('Competition page', 'click x');
    void this.routingService.navigateBackward();
  }

  protected track(action: string, label: string): void {
    // Falls back to the general category when the promotion has no dialog data or is already gone,
    // which can be the case on leaving.
    const category = this.content()?.infoDialogData?.GACategory ?? AnalyticsCategory.promotion;
    this.trackingService.trackAnonymousEvent(category, action, label);
  }
}
