/*
 * Maps the four steps of the Financial Claims Scheme to their pages, each loaded on first visit.
 * The state slice and its effects are provided on the parent route, so all four share them and
 * they are registered before a page can dispatch.
 */
import { Routes } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { provideState } from '@ngrx/store';
import { needsChoice } from '../../core/routing/needs-choice.guard';
import { PageKey } from '../../core/routing/page-key';
import { FinancialClaimsSchemeEffects } from '../../data/financial-claims-scheme/financial-claims-scheme.effects';
import { financialClaimsSchemeSlice } from '../../data/financial-claims-scheme/financial-claims-scheme.slice';

/** Pages under /financial-claims-scheme. */
export const financialClaimsSchemeRoutes: Routes = [
  {
    path: '',
    providers: [
      provideState(financialClaimsSchemeSlice),
      provideEffects(FinancialClaimsSchemeEffects),
    ],
    children: [
      {
        path: 'context',
        // The entry of the flow, with no guard, as it needs nothing from an earlier step.
        loadComponent: () =>
          import('./financial-claims-scheme-context.page').then(
            (m) => m.FinancialClaimsSchemeContextPage,
          ),
      },
      {
        path: 'details',
        loadComponent: () =>
          import('./financial-claims-scheme-details.page').then(
            (m) => m.FinancialClaimsSchemeDetailsPage,
          ),
      },
      {
        path: 'consent',
        canActivate: [needsChoice('details', PageKey.FinancialClaimsSchemeDetailsPage)],
        // Consent makes sense only with an account to send, so its guard is given the state key
        // that the details page fills and the page where the account is entered.
        loadComponent: () =>
          import('./financial-claims-scheme-consent.page').then(
            (m) => m.FinancialClaimsSchemeConsentPage,
          ),
      },
      {
        path: 'success',
        loadComponent: () =>
          import('./financial-claims-scheme-success.page').then(
            (m) => m.FinancialClaimsSchemeSuccessPage,
          ),
      },
    ],
  },
];
