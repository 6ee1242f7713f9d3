import type { Routes } from '@angular/router';
import { fetchAll } from './fetch-pages';

/** The log-in's pages, and first of all the one that leads to the dashboard. */
export async function fetchLogInPages(routes: Routes): Promise<void> {
  await import('./authentication-loading.page');
  await import('./home.routes');
  await fetchAll(routes.filter(({ path = '' }) => ['loading/:path', 'mfa-login'].includes(path)));
}
