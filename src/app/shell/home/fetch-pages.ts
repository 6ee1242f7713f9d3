import { inject } from '@angular/core';
import { Router, type Routes } from '@angular/router';
import { Capacitor } from '@capacitor/core';

/** Milliseconds that the dashboard has for itself first. */
const head = 5000;

const idle = () =>
  new Promise<unknown>((resolve) =>
    'requestIdleCallback' in window ? requestIdleCallback(resolve) : setTimeout(resolve, 200),
  );

/** Most pages open them. */
const fetchSheetsAndDialogs = () =>
  Promise.all([
    import('@ionic/angular/modal-controller'),
    import('@ionic/angular/popover-controller'),
    import('../../design-system/foundation/action-sheet/action-sheet.page'),
    import('../../design-system/foundation/dialog/generic-dialog.component'),
  ]);

/** In a browser each page is a file of its own: fetched ahead, it opens without a connection too. */
export function fetchPages(): void {
  if (!Capacitor.isNativePlatform()) {
    const pages = inject(Router).config.filter(({ path }) => path === 'home' || path === 'bills');
    const fetchThem = () =>
      void fetchSheetsAndDialogs()
        .then(() => fetchAll(pages))
        .catch(() => addEventListener('online', fetchThem, { once: true }));
    setTimeout(fetchThem, head);
  }
}

/** One after the other, while nothing else is to be done. */
export async function fetchAll(routes: Routes): Promise<void> {
  for (const { loadComponent, loadChildren, children } of routes) {
    await idle();
    await loadComponent?.();
    await fetchAll(children ?? ((await loadChildren?.()) as Routes | undefined) ?? []);
  }
}
