import type { Routes } from '@angular/router';

const idle = () =>
  new Promise<unknown>((resolve) =>
    'requestIdleCallback' in window ? requestIdleCallback(resolve) : setTimeout(resolve, 200),
  );

/** The log-in's pages, and first of all the one that leads to the dashboard. */
export async function fetchLogInPages(routes: Routes): Promise<void> {
  await import('./authentication-loading.page');
  await import('./home.routes');
  await fetchAll(routes.filter(({ path = '' }) => ['loading/:path', 'mfa-login'].includes(path)));
}

/** One after the other, while nothing else is to be done. */
async function fetchAll(routes: Routes): Promise<void> {
  for (const { loadComponent, loadChildren, children } of routes) {
    await idle();
    await loadComponent?.();
    await fetchAll(children ?? ((await loadChildren?.()) as Routes | undefined) ?? []);
  }
}
