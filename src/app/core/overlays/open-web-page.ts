import { InjectionToken } from '@angular/core';
import { Capacitor } from '@capacitor/core';

/** Opens a page outside the app. The shell may provide a way that is tracked. */
export const OPEN_WEB_PAGE = new InjectionToken<(url: string) => unknown>('Opens a web page', {
  factory: () => openWebPage,
});

async function openWebPage(url: string): Promise<void> {
  if (!/^https?:\/\//i.test(url)) {
    return; // never a script that came with a text of the back end
  }
  if (Capacitor.isNativePlatform()) {
    const { Browser } = await import('@capacitor/browser');
    await Browser.open({ url });
  } else {
    window.open(url, '_blank', 'noopener');
  }
}
