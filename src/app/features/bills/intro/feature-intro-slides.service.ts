/*
 * Picks the slides shown ahead of the bill planner: a three-slide introduction, a single news
 * slide, or nothing. The choice rests on two stored preferences, the first-landing flag and the
 * planner version, which is compared with the version the code carries. Asking is not a plain
 * read, because the same call reports the news event and hands the current version to BillService.
 * A caller should therefore ask once and keep the returned array, not call again to render it.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { Theme } from '../../../core/model/widgets';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { BillService, currentBillPlannerVersion } from '../../../data/bills/bill.service';
import { selectBillPlannerPreferences } from '../../../data/customer/customer-preferences.selectors';
import type { FeatureIntroSlide } from '../../../design-system/display/feature-intro/feature-intro-content.component';
import { LottieAnimationFile } from '../../../design-system/foundation/assets/lottie-animation-file';
import { AppThemeService } from '../../../design-system/foundation/theme/app-theme.service';
import { BillsAnalyticsName } from '../bills-analytics';

export const reminderIntroId = 'bill-reminder-intro-1';

/** What the customer sees before the planner: once the introduction, and once the news of each version. */
@Service()
export class FeatureIntroSlidesService {
  private readonly billService = inject(BillService);
  private readonly theme = inject(AppThemeService).currentTheme$;
  private readonly preferences = inject(Store).selectSignal(selectBillPlannerPreferences);
  private readonly trackingService = inject(TrackingService);

  /** Whoever gets slides has seen them. */
  getFeatureIntroSlidesAndUpdate(): FeatureIntroSlide[] {
    // Both values are copied out of the signal here, before setAppPreferences runs below. The
    // final choice between introduction and news thus still rests on the state from before the
    // update, even if the store changes during the call.
    const { billPlannerFirstLanding, billPlannerVersion } = this.preferences();
    // Any difference counts as news, not just a lower version, so a customer with no stored
    // version gets it too.
    const hasNews = billPlannerVersion !== currentBillPlannerVersion;
    if (!billPlannerFirstLanding && !hasNews) {
      return [];
    }
    if (hasNews) {
      this.trackingService.trackNamedEvent(
        AnalyticsEventType.pageView,
        BillsAnalyticsName.BillReminderFeatureUpdateShown,
      );
    }
    // Reached only when slides will be returned; the early return above leaves the preferences
    // untouched.
    this.billService.setAppPreferences(currentBillPlannerVersion);
    // A first landing wins over news: with both true the customer gets the three introduction
    // slides and not the news slide.
    return billPlannerFirstLanding ? this.introduction() : this.news();
  }

  private introduction(): FeatureIntroSlide[] {
    // The theme is read once per call, so slides already handed out keep their light or dark files
    // if the theme changes later.
    const isLight = this.theme.value === Theme.light;
    const files = LottieAnimationFile;
    return [
      {
        id: 'bill-planner-intro-1',
        description: "Plan and budget for your upcoming bills. It's like self-care for your money.",
        animation: isLight
          ? {
              portrait: files.BillPlannerSlide1PortraitLight,
              landscape: files.BillPlannerSlide1LandscapeLight,
            }
          : {
              portrait: files.BillPlannerSlide1PortraitDark,
              landscape: files.BillPlannerSlide1LandscapeDark,
            },
      },
      {
        id: 'bill-planner-intro-2',
        description: "We'll scan your Moravel and connected accounts to spot bills to track.",
        animation: isLight
          ? {
              portrait: files.BillPlannerSlide2PortraitLight,
              landscape: files.BillPlannerSlide2LandscapeLight,
            }
          : {
              portrait: files.BillPlannerSlide2PortraitDark,
              landscape: files.BillPlannerSlide2LandscapeDark,
            },
      },
      {
        id: 'bill-planner-intro-3',
        description: "You can also add bills manually and see what's due per month or pay cycle.",
        animation: {
          portrait: isLight
            ? files.BillPlannerSlide3PortraitLight
            : files.BillPlannerSlide3PortraitDark,
          positionEnd: true,
        },
        withButton: true,
      },
    ];
  }

  /**
   * A one-element array, so the caller handles news and introduction alike; withButton sits on the
   * last slide in both.
   */
  private news(): FeatureIntroSlide[] {
    return [
      {
        id: reminderIntroId,
        title: "What's new",
        description: 'Toggle on bill reminders to stay on top of your payments',
        animation: {
          portrait:
            this.theme.value === Theme.light
              ? LottieAnimationFile.BillPlannerNotificationIntroLight
              : LottieAnimationFile.BillPlannerNotificationIntroDark,
          positionEnd: true,
        },
        withButton: true,
      },
    ];
  }
}
