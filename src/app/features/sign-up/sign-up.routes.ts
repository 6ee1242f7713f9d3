import { Routes } from '@angular/router';

/** The pages under /onboarding; the first of them is in welcome.routes.ts. */
export const signUpRoutes: Routes = [
  // Whoever left a sign-up half-way begins again until the page that resumes it is there.
  { path: 'welcome-back', redirectTo: '/onboarding/welcome' },
];
