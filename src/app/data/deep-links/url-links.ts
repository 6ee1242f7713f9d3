/*
 * Turns an address that opened the app into the same kind of page stack that a push message gives.
 * deeplinkOfUrl takes off the prefix, and deeplinkOfPath reduces the rest to a bare path and looks
 * it up; only the achievement tasks read the query.
 */
import { PageKey } from '../../core/routing/page-key';
import type { DeeplinkData } from '../../core/store/deeplink.slice';
import { AchievementCategoryIds } from '../achievements/achievements';
import { stackOf } from './push-links';

type Pages = DeeplinkData['navigationPages'];

const home = PageKey.NavigationRootPage;
const settings = PageKey.SettingsPage;

/**
 * Keys need the form that deeplinkOfPath produces, without query or closing slash. The stacks are
 * built once, when the module loads, and each lookup hands out the same arrays, so a caller must
 * not change them.
 */
const pages: Record<string, Pages> = {
  '/bill-planner': stackOf(home, PageKey.BillPlannerPage),
  '/in-and-out': stackOf(home, PageKey.InsightsInAndOutTrendPage),
  '/achievements-category': stackOf(home, PageKey.AchievementsCategoryPage),
  '/refer-a-friend': stackOf(PageKey.InsightsDashboardPage, PageKey.ReferralCampaignPage),
  '/travel-notification': stackOf(settings, PageKey.TravelNotificationLandingPage),
  '/provide-tfn': stackOf(settings, PageKey.SettingsProvideTaxDetailsPage),
  '/settings-accounts-list': stackOf(settings, PageKey.SettingsAccountsListPage),
  '/customer-details': stackOf(settings, PageKey.CustomerDetailsPage),
  [PageKey.OpenBankingDashboardPage]: stackOf(settings, [
    PageKey.OpenBankingDashboardPage,
    { isDeeplink: true },
  ]),
  '/connect-account-view': stackOf(PageKey.InsightsDashboardPage, PageKey.SelectExternalBanksPage),
};

/** Where an address leads that opened the app; null when it is no link of ours. */
export function deeplinkOfUrl(url: string, prefixes: string[]): DeeplinkData | null {
  // The first match wins, so of two prefixes where one begins with the other, the longer has to
  // come first.
  const prefix = prefixes.find((start) => url.startsWith(start));
  if (prefix === undefined) {
    return null;
  }
  // After "moravel://" the path begins where other addresses have their host.
  const rest = url.slice(prefix.length);
  return deeplinkOfPath(prefix.endsWith('/') ? `/${rest}` : rest);
}

export function deeplinkOfPath(pathAndQuery: string): DeeplinkData | null {
  // The fragment goes first, so that a question mark inside it is not taken for the query. Without
  // a query the second part is undefined, which URLSearchParams reads as no parameters.
  const [path, query] = pathAndQuery.split('#')[0].split('?');
  // Takes off one closing slash, but the lookbehind wants a character before it, so "/" alone
  // stays.
  const known = path.replace(/(?<=.)\/$/, '');
  // Handled ahead of the table because its stack depends on the query.
  if (known === '/achievement-tasks') {
    return achievementTasks(new URLSearchParams(query).get('categoryIdSelection') ?? '');
  }
  return Object.hasOwn(pages, known)
    ? { feature: known.split('/').at(-1)!, navigationPages: pages[known], params: {} }
    : null;
}

/** Of the category that the address names; without one the customer chooses. */
function achievementTasks(categoryIdSelection: string): DeeplinkData {
  const feature = 'achievement-tasks';
  const categories: string[] = Object.values(AchievementCategoryIds);
  // The id comes from the address, so it is passed on only when it is one of the known categories.
  return categories.includes(categoryIdSelection)
    ? {
        feature,
        navigationPages: stackOf(home, PageKey.AchievementsCategoryPage, [
          PageKey.AchievementTasksPage,
          { categoryIdSelection },
        ]),
        params: { categoryIdSelection },
      }
    : {
        feature,
        navigationPages: stackOf(home, PageKey.AchievementsCategoryPage),
        params: {},
      };
}
