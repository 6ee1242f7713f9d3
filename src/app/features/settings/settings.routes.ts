/*
 * Maps the paths of the settings tab to standalone pages, each of the pages listed here being
 * fetched by a dynamic import when its path is opened. The security and profile routes are spread
 * into the same flat array, after the tab's own paths, so on an equal path the earlier entry wins.
 */
import { Routes } from '@angular/router';
import { customerDetailsRoutes } from './profile/profile.routes';
import { securityHubRoutes } from './security/security.routes';
import { provideTaxDetailsGuard } from './tax-details/provide-tax-details.guard';

/** The settings tab. */
export const settingsRoutes: Routes = [
  { path: '', loadComponent: () => import('./menu/settings.page').then((m) => m.SettingsPage) },
  {
    path: 'appearance',
    loadComponent: () =>
      import('./appearance/settings-appearance.page').then((m) => m.SettingsAppearancePage),
  },
  {
    path: 'contact-us',
    loadComponent: () =>
      import('./help/settings-contact-us.page').then((m) => m.SettingsContactUsPage),
  },
  {
    path: 'legal-stuff',
    loadComponent: () =>
      import('./legal/settings-legal-stuff.page').then((m) => m.SettingsLegalStuffPage),
  },
  {
    path: 'tfn-provide-tax-details',
    canActivate: [provideTaxDetailsGuard],
    // Angular runs canActivate before it loads the component, so a navigation that the guard
    // refuses does not fetch this page.
    loadComponent: () =>
      import('./tax-details/settings-provide-tax-details.page').then(
        (m) => m.SettingsProvideTaxDetailsPage,
      ),
  },
  ...securityHubRoutes,
  ...customerDetailsRoutes,
];
