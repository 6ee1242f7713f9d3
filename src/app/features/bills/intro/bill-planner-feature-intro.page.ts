/*
 * Plays the slides that the planner's guard puts into the navigation state, then leads on to the
 * planner. If the reminder slide is among them, the last button reads "Set up" and goes on to the
 * reminders page, and other analytics names are used. Closing goes back instead of on to the
 * planner.
 */
import { Component, inject } from '@angular/core';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import {
  FeatureIntroContentComponent,
  FeatureIntroSlide,
} from '../../../design-system/display/feature-intro/feature-intro-content.component';
import { SlideShowItemComponent } from '../../../design-system/display/slide-show/slide-show-item.component';
import { SlideShowComponent } from '../../../design-system/display/slide-show/slide-show.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { BillsAnalyticsName } from '../bills-analytics';
import { reminderIntroId } from './feature-intro-slides.service';

/** Introduces the planner, or what is new in it. The planner comes next. */
@Component({
  selector: 'page-bill-planner-feature-intro',
  imports: [
    FeatureIntroContentComponent,
    PageComponent,
    SlideShowComponent,
    SlideShowItemComponent,
  ],
  template: `
    <zt-page
      noPadding
      collapseHeader
      hideBackButton
      zt-automation-id="page-bill-planner-feature-intro"
      [showHeader]="false"
    >
      <zt-slide-show
        ariaLabel="Bill Planner"
        skipText="Skip"
        nextButtonText="Next slide"
        [lastButtonText]="lastButtonText"
        (lastButtonClicked)="done($event === lastButtonText ? 'last-button-click' : 'next')"
        (skipClicked)="done('skip')"
        (closeClicked)="close()"
      >
        @for (slide of slides; track slide.id) {
          <zt-slide-show-item>
            <zt-feature-intro-content [data]="slide" />
          </zt-slide-show-item>
        }
      </zt-slide-show>
    </zt-page>
  `,
})
export class BillPlannerFeatureIntroPage {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /**
   * Read while the page is being created, when the navigation that opened it is the current one.
   * Without that state the list is empty, and the texts for an ordinary introduction apply.
   */
  protected readonly slides = this.routingService.getCurrentNavigationStateValue<
    FeatureIntroSlide[]
  >('featureIntroSlides', []);
  private readonly isAboutReminders = this.slides.some(({ id }) => id === reminderIntroId);
  protected readonly lastButtonText = this.isAboutReminders ? 'Set up' : 'Got it!';

  protected async done(reason: 'last-button-click' | 'next' | 'skip'): Promise<void> {
    // Skipping, or leaving by another button than the last, leads to the planner alone.
    const wantsReminders = this.isAboutReminders && reason === 'last-button-click';
    this.trackingService.trackButton(this.eventName(reason));
    await this.routingService.navigateForward(PageKey.BillPlannerPage);
    // Comes after the planner has opened, because its guard lets the customer through when the
    // introduction was the page visited last. Taking it out then keeps the way back from leading
    // to the slides again.
    this.routingService.removeIfPageExists(PageKey.BillPlannerFeatureIntroPage);
    if (wantsReminders) {
      // The planner was opened first, so going back from the reminders leads there.
      await this.routingService.navigateForward(PageKey.BillRemindersPage);
    }
  }

  protected close(): void {
    void this.routingService.navigateBackward();
    this.trackingService.trackButton(BillsAnalyticsName.FeatureIntroCloseButton);
  }

  /**
   * With the reminder slide, 'skip' and 'next' share one name; without it, 'next' and the last
   * button do.
   */
  private eventName(reason: string): BillsAnalyticsName {
    if (this.isAboutReminders) {
      return reason === 'last-button-click'
        ? BillsAnalyticsName.NotificationIntroSetUpButton
        : BillsAnalyticsName.NotificationIntroNextButton;
    }
    return reason === 'skip'
      ? BillsAnalyticsName.FeatureIntroSkipButton
      : BillsAnalyticsName.FeatureIntroLetsGoButton;
  }
}
