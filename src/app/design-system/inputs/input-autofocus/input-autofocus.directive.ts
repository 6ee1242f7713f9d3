import { Directive, ElementRef, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  catchError,
  filter,
  from,
  fromEvent,
  map,
  merge,
  of,
  startWith,
  switchMap,
  take,
  tap,
  timer,
} from 'rxjs';
import { topOverlay } from '../../../core/overlays/top-overlay';
import { A11yService } from '../../../device/a11y.service';

const overlayClosings = ['ionLoadingDidDismiss', 'ionModalDidDismiss', 'ionPopoverDidDismiss'];

/**
 * Puts the cursor into a field once its page has come in and nothing lies over it, unless a screen reader is
 * reading the page out: `<zt-input #name [zt-input-autofocus]="name" />`
 */
@Directive({ selector: '[zt-input-autofocus]' })
export class InputAutofocusDirective {
  private readonly a11yService = inject(A11yService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly field = input<{ focusInput(): void } | null>(null, { alias: 'zt-input-autofocus' });
  readonly disableAutoFocus = input(false);
  /** Milliseconds, for a field that comes into view later. It also works where autofocus is disabled. */
  readonly delayDuration = input<number>();

  private page?: Element;

  constructor() {
    const overlayClosed$ = merge(...overlayClosings.map((name) => fromEvent(document, name)));
    // Ionic's event doesn't bubble, but it can be caught on its way down.
    fromEvent(document, 'ionViewDidEnter', { capture: true })
      .pipe(
        map(({ target }) => target as Element),
        // The tabs tell of themselves, too.
        filter((page) => page.contains(this.host) && !page.querySelector('ion-router-outlet')),
        tap((page) => (this.page = page)),
        switchMap(() =>
          from(this.a11yService.isScreenReaderRunning()).pipe(catchError(() => of(false))),
        ),
        filter(
          (screenReader) => !screenReader && !!(this.delayDuration() || !this.disableAutoFocus()),
        ),
        switchMap(() => overlayClosed$.pipe(startWith(null))),
        // After whatever else moves the focus when a page comes or an overlay goes.
        switchMap(() => timer(this.delayDuration() || 100)),
        filter(() => this.isInFront()),
        take(1), // back on the page, a cursor would open the phone's keyboard
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        if (!this.isTypingElsewhere()) {
          this.field()?.focusInput();
        }
      });
  }

  private isInFront(): boolean {
    const overlay = topOverlay();
    return !this.page?.matches('.ion-page-hidden') && (!overlay || overlay.contains(this.host));
  }

  /** Whoever was quicker keeps the field that they tapped, or their next letters would go astray. */
  private isTypingElsewhere(): boolean {
    const active = document.activeElement;
    return !!active?.matches('input, textarea') && !!this.page?.contains(active);
  }
}
