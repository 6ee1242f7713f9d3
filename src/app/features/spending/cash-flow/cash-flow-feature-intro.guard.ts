/*
 * Diverts the navigation to the introduction as long as no version of it is stored in the
 * preferences.
 */
import { inject } from '@angular/core';
import type { CanActivateFn } from '@angular/router';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { CashFlowPreferencesStore } from '../../../data/cash-flow/cash-flow-preferences.store';

/** Version of the introduction. */
export const cashFlowFeatureIntroVersion = 1;

/** The first visit begins with the introduction. */
export const cashFlowFeatureIntroGuard: CanActivateFn = async () => {
  const routingService = inject(RoutingService);
  const preferences = inject(CashFlowPreferencesStore);
  // Any stored version other than 0 passes; it is not compared with the current number.
  if (preferences.cashFlowVersion()) {
    return true;
  }
  // Noted before the introduction opens, so closing it early counts as seen too.
  preferences.updateCashFlowPreferences({ cashFlowVersion: cashFlowFeatureIntroVersion });
  await routingService.navigateForward(PageKey.CashFlowFeatureIntro);
  // Cancels the navigation first asked for, as another has taken its place.
  return false;
};
