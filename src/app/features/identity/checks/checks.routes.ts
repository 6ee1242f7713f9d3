import { Routes } from '@angular/router';

/** The pages under /onboarding on which a check of a person's identity can end. */
export const identityCheckRoutes: Routes = [];
