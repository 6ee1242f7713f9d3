import { Routes } from '@angular/router';

/** What the law asks, under /onboarding: the app sends all answers at the end. */
export const onboardingQuestionRoutes: Routes = [];

/** The same questions under /onboarding-compliance: each answer goes to the bank, which chooses the next. */
export const onboardingComplianceRoutes: Routes = [];
