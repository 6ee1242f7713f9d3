import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { FeatureIntroSlidesService } from './feature-intro-slides.service';

/** Shows the introduction in place of the planner, which follows it. */
export const billPlannerGuard: CanActivateFn = () => {
  const routingService = inject(RoutingService);
  const featureIntroSlidesService = inject(FeatureIntroSlidesService);
  const introduction = PageKey.BillPlannerFeatureIntroPage;
  // That it was seen may not be stored yet.
  if (routingService.isPageLastVisitedInPreviousNavigationStack(introduction)) {
    return true;
  }
  const featureIntroSlides = featureIntroSlidesService.getFeatureIntroSlidesAndUpdate();
  if (featureIntroSlides.length === 0) {
    return true;
  }
  void routingService.navigateForward(introduction, {
    routeOptions: { state: { featureIntroSlides } },
  });
  return false;
};
