import { Routes } from '@angular/router';
import { OnboardingWelcomePage } from './welcome/onboarding-welcome.page';

/** The first screen on a new phone. It comes with the app itself: in files of its own it would take longer. */
export const welcomeRoutes: Routes = [
  { path: 'onboarding', pathMatch: 'full', component: OnboardingWelcomePage },
  { path: 'onboarding/welcome', component: OnboardingWelcomePage },
];
