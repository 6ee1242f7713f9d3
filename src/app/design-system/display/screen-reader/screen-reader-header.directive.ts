/*
 * Turns the address of each finished navigation into a title and moves the focus to it, but only
 * while a screen reader runs. `titleOf` makes the text, the `title` signal puts it into the
 * element, and the focus follows 100 ms later, which gives the text time to render. A newer
 * navigation drops a check that is still pending. A failed check is caught inside the inner
 * stream, so later navigations are still heard.
 */
import { Directive, DOCUMENT, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { catchError, delay, EMPTY, filter, from, map, switchMap, tap } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { A11yService } from '../../../device/a11y.service';

/**
 * Removed in this order: "tabs/settings/" has to go before "tabs/", or "settings/" would be left
 * in the title.
 */
const pathsBefore = ['home/', 'home/tabs/', 'tabs/settings/', 'tabs/'];

/** The page title that a screen reader reads out after each navigation. Nobody sees its element. */
@Directive({
  selector: '[zt-screen-reader-header]',
  host: { tabindex: '-1', class: 'zt-screen-reader-header', '[textContent]': 'title()' },
})
export class ScreenReaderHeaderDirective {
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  private readonly document = inject(DOCUMENT);
  private readonly a11yService = inject(A11yService);

  protected readonly title = signal('');

  constructor() {
    inject(RoutingService)
      .routeNavigationEnd()
      .pipe(
        switchMap(({ url }) =>
          from(this.a11yService.isScreenReaderRunning()).pipe(
            filter(Boolean),
            map(() => titleOf(url)),
            catchError(() => EMPTY),
          ),
        ),
        filter(Boolean),
        tap((title) => this.title.set(title)),
        delay(100),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        // An open dialog keeps the focus.
        if (!this.document.querySelector('zt-dialog')) {
          this.element.focus();
        }
      });
  }
}

/** "/home/tabs/settings/payment-limits" becomes "payment limits page". */
function titleOf(url: string): string {
  if (url.includes('loading')) {
    return 'loading page';
  }
  const path = pathsBefore.reduce((rest, part) => rest.replaceAll(part, ''), url.split('?')[0]);
  // Drops the space left by the leading slash, then replaces the first hyphen only:
  // "/security-hub/passkey-management" becomes "security hub passkey-management".
  const words = path.replaceAll('/', ' ').replace(' ', '').replace('-', ' ');
  // An empty path gives an empty title, which the stream filters out.
  return words && `${words} page`;
}
