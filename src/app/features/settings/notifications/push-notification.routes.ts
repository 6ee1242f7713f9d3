/*
 * Maps the notification paths to their pages, with the shared account access route placed first,
 * and loads the code of the three pages declared here on demand.
 */
import { Routes } from '@angular/router';
import { accountAccessRoute } from '../security/security.routes';

/** What push messages lead to, and where customers choose them. */
export const pushNotificationRoutes: Routes = [
  accountAccessRoute,
  {
    path: 'device-removed',
    // import() resolves to the whole module, so the component class has to be picked from it.
    loadComponent: () => import('./device-removed.page').then((m) => m.DeviceRemovedPage),
  },
  {
    path: 'onboarding-enable-notifications',
    loadComponent: () =>
      import('./onboarding-enable-notifications.page').then(
        (m) => m.OnboardingEnableNotificationsPage,
      ),
  },
  {
    path: 'settings',
    loadComponent: () =>
      import('./push-notification-settings.page').then((m) => m.PushNotificationSettingsPage),
  },
];
