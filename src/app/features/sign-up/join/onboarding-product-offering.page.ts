/*
 * Presents four benefits and leads on to the join page. Creating the page asks for the referral
 * campaign through the store, though this class doesn't read the result. next reports the click
 * through track and then navigates; track is open to the template as well, for labels of its own.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { CmsDataKeys } from '../../../core/content/cms-data.service';
import { ExternalLink } from '../../../core/content/external-link';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import {
  OnboardingAnalyticsAction,
  OnboardingAnalyticsLabel,
} from '../../../device/telemetry/onboarding-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ReferralCampaignActions } from '../../../data/referral/referral-campaign.slice';
import { CmsDataPipe } from '../../../design-system/display/pipes/cms-data.pipe';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/**
 * With as const the ids and image names keep their literal types, and the list is readonly to the
 * code that uses it.
 */
const benefits = [
  {
    id: 'product-offering-interest',
    image: 'calender',
    text: 'No monthly fees and a great interest rate on up to 10 Save accounts',
  },
  {
    id: 'product-offering-insights',
    image: 'onboardingGraph',
    text: 'Get spending insights and view your spend between paydays',
  },
  {
    id: 'product-offering-bills',
    image: 'accountsSpend',
    text: 'A separate bills account and Bill Planner to manage your expenses',
  },
  {
    id: 'product-offering-connected-account',
    image: 'onboardingAccounts',
    text: 'See all your money in one place by connecting other bank accounts',
  },
] as const;

/** What the bank offers, before anybody is asked for anything. */
@Component({
  selector: 'page-onboarding-product-offering',
  imports: [ActionPageComponent, CmsDataPipe, ImgComponent, LinkExternalComponent],
  templateUrl: './onboarding-product-offering.page.html',
  styleUrl: './onboarding-product-offering.page.scss',
})
export class OnboardingProductOffering {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /**
   * A template sees the members of its class, not imports or constants of the module, so this
   * field and the next two pass such values through.
   */
  protected readonly benefits = benefits;
  protected readonly texts = CmsDataKeys;
  protected readonly bankingPage = ExternalLink.bankingPageUrl;

  constructor() {
    // The store is needed for this one dispatch, so it is injected in place; that works because a
    // constructor runs in an injection context. The campaign is asked for once per instance of the
    // page, not once per visit if the same instance is shown again.
    inject(Store).dispatch(ReferralCampaignActions.getReferralCampaign());
  }

  protected next(): void {
    // Tracked before navigating and whatever comes of it, so the event counts clicks and not
    // arrivals on the join page.
    this.track(OnboardingAnalyticsLabel.nextClicked);
    void this.routingService.navigateForward(PageKey.OnboardingJoin);
  }

  protected track(label: string): void {
    // Category and action are fixed, so the label alone tells the events of this page apart.
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboarding,
      OnboardingAnalyticsAction.spendAndSaveAccounts,
      label,
    );
  }
}
