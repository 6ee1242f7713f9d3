/*
 * Puts the top-level route table together: the landing page, then the gallery, then the pages of
 * the features. The router takes the first match, so the order carries meaning: named paths are
 * tried first, then the lazy group with the empty path, and the wildcard answers what is left with
 * a dialog.
 */
import { inject } from '@angular/core';
import { CanActivateFn, Routes } from '@angular/router';
import { DialogService } from '../../core/overlays/dialog.service';
import { showFeatureUnavailable } from '../../design-system/foundation/dialog/show-feature-unavailable';
import { lockoutRoutes } from '../../features/auth/lockout/lockout.routes';
import { welcomeRoutes } from '../../features/sign-up/welcome.routes';
import { galleryRoutes } from '../../gallery/gallery.routes';
import { LandingPage } from '../landing/landing.page';

/** For page keys whose pages this version does not have: offers and links from the bank may name them. */
const refuseUnknownPage: CanActivateFn = async () => {
  // The guard answers once this has settled; its false then cancels the navigation, so the
  // wildcard route needs no page, only empty `children`.
  await showFeatureUnavailable(inject(DialogService));
  return false;
};

/**
 * Four routes below share this one module. The first of them to be opened fetches it, and the
 * others get the module that is already loaded, each picking its own export.
 */
const signUpArea = () => import('../sign-up/sign-up-area.routes');

/** Each feature mounts its routes here. */
const pages: Routes = [
  {
    path: 'app-unavailable',
    loadChildren: () =>
      import('../../features/upgrade/upgrade.routes').then((m) => m.appUnavailableRoutes),
  },
  { path: 'home', loadChildren: () => import('../home/home.routes').then((m) => m.homeRoutes) },
  {
    path: 'loading/:path',
    loadComponent: () => import('../loading/loading.page').then((m) => m.LoadingPage),
  },
  {
    path: 'mfa-login',
    loadChildren: () => import('../../features/auth/auth.routes').then((m) => m.mfaLoginRoutes),
  },
  ...welcomeRoutes,
  {
    path: 'onboarding',
    loadChildren: () => signUpArea().then((m) => m.onboardingArea),
  },
  {
    path: 'onboarding-compliance',
    loadChildren: () => signUpArea().then((m) => m.onboardingComplianceArea),
  },
  {
    path: 'identity-management',
    loadChildren: () => signUpArea().then((m) => m.identityManagementArea),
  },
  {
    path: 'identity-verification',
    loadChildren: () => signUpArea().then((m) => m.identityVerificationArea),
  },
  ...lockoutRoutes,
  // Asked for what is not above, and for nothing that a start needs.
  { path: '', loadChildren: () => import('../home/pages-beside-tabs.routes') },
  { path: '**', canActivate: [refuseUnknownPage], children: [] },
];

/**
 * `pages` has to stay last, since its wildcard would take every address meant for an entry after
 * it.
 */
export const rootRoutes: Routes = [
  { path: '', pathMatch: 'full', component: LandingPage },
  ...galleryRoutes,
  ...pages,
];
