import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../core/routing/routing.service';
import { injectOutcome } from '../../core/store/outcome';
import { OpenBankingActions, openBankingFeature } from '../../data/open-banking/open-banking.slice';

/**
 * A link leads past the menu, which loads the list. One that is known is enough after a reload has failed, or
 * the way back from a company would end here.
 */
export const openBankingDashboardGuard: CanActivateFn = async () => {
  const { arrangements, arrangementsLoaded } = inject(Store).selectSignal(
    openBankingFeature.selectOpenBankingState,
  )();
  const routingService = inject(RoutingService);
  const outcomeOf = injectOutcome();
  if (arrangementsLoaded || arrangements.length) {
    return true;
  }
  const { type } = await outcomeOf(
    OpenBankingActions.getArrangements(),
    OpenBankingActions.getArrangementsSuccess,
    OpenBankingActions.getArrangementsError,
  );
  if (type === OpenBankingActions.getArrangementsSuccess.type) {
    return true;
  }
  void routingService.navigateToRoot();
  return false;
};
