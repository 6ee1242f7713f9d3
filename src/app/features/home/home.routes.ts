/*
 * Maps the paths below the insights tab to their pages. Each page is brought in by a dynamic
 * import, so its code can stay out of the first bundle until a route needs it. Only the predicted
 * payment page has a guard, which is given the selector for the selected payment and the key of
 * the dashboard page.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../core/routing/needs-choice.guard';
import { PageKey } from '../../core/routing/page-key';
import { selectSelectedPredictedPayment } from '../../data/insights/insights.selectors';

/** The pages under /home/tabs/insights. */
export const homeTabRoutes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    loadComponent: () =>
      import('./dashboard/insights-dashboard.page').then((m) => m.InsightsDashboardPage),
  },
  {
    path: 'todo-see-all',
    loadComponent: () =>
      import('./to-dos/insights-to-do-see-all.page').then((m) => m.InsightsToDoSeeAllPage),
  },
  {
    path: 'upcoming-predicted-details',
    canActivate: [needsChoice(selectSelectedPredictedPayment, PageKey.InsightsDashboardPage)],
    // The router runs the guard before it activates this page, so a visit that is turned away
    // never creates the component.
    loadComponent: () =>
      import('./predicted-payment/insights-upcoming-predicted-details.page').then(
        (m) => m.InsightsUpcomingPredictedDetailsPage,
      ),
  },
  {
    path: 'rebrand-info',
    loadComponent: () =>
      import('./announcements/insights-rebrand-info.page').then((m) => m.InsightsRebrandInfoPage),
  },
  {
    path: 'dashboard-preference',
    loadComponent: () =>
      import('./edit-home/insights-dashboard-preferences.page').then(
        (m) => m.InsightsDashboardPreferencesPage,
      ),
  },
];
