import { Routes } from '@angular/router';

const loadWelcomePage = () =>
  import('./welcome/onboarding-welcome.page').then((m) => m.OnboardingWelcomePage);

/** The pages under /onboarding. */
export const signUpRoutes: Routes = [
  { path: '', pathMatch: 'full', loadComponent: loadWelcomePage },
  { path: 'welcome', loadComponent: loadWelcomePage },
];
