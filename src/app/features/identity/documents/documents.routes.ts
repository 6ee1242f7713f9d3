import { Routes } from '@angular/router';

/** The pages under /onboarding that ask for a person's documents. */
export const identityDocumentRoutes: Routes = [];
