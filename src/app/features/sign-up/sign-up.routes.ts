import { Routes } from '@angular/router';

/** The pages under /onboarding; the first of them is in welcome.routes.ts. */
export const signUpRoutes: Routes = [];
