import { Routes } from '@angular/router';

/** The pages under /identity-verification, around the frame of the bank's identity service. */
export const identityVerificationRoutes: Routes = [];
