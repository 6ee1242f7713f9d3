import { DashboardModules } from '../../../core/model/widgets';
import type { DashboardPreferences } from '../../../data/customer/customer-preferences';
import {
  getDashboardModulePosition,
  isDashboardModuleEnabled,
} from '../../../data/customer/customer-preferences-document';
import type { HomeModule } from './home-modules';

/**
 * The modules that the customer wants to see, in the customer's order. The tasks of setting up the app come first, or
 * right after the primary account.
 */
export function arrange(
  modules: readonly HomeModule[],
  preferences: DashboardPreferences,
): HomeModule[] {
  const position = ({ label, type }: HomeModule) =>
    label ? getDashboardModulePosition(preferences, type) : fixedPlaces[type];
  return modules
    .filter(({ type }) => isDashboardModuleEnabled(preferences, type))
    .toSorted((a, b) => (position(a) ?? 0) - (position(b) ?? 0));
}

const fixedPlaces: Partial<Record<DashboardModules, number>> = {
  [DashboardModules.Achievements]: 0,
  [DashboardModules.Offers]: Infinity,
};
