import { Directive, ElementRef, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { catchError, filter, from, of, switchMap, takeUntil, timer } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { A11yService } from '../../../device/a11y.service';

/**
 * Puts the cursor into a field when its page has opened, unless a screen reader is reading the page out:
 * `<zt-input #name [zt-input-autofocus]="name" />`
 */
@Directive({ selector: '[zt-input-autofocus]' })
export class InputAutofocusDirective {
  private readonly a11yService = inject(A11yService);
  private readonly routingService = inject(RoutingService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly field = input<{ focusInput(): void } | null>(null, { alias: 'zt-input-autofocus' });
  readonly disableAutoFocus = input(false);
  /** Milliseconds, for a field that comes into view later. It also works where autofocus is disabled. */
  readonly delayDuration = input<number>();

  constructor() {
    this.routingService
      .routeNavigationEnd()
      .pipe(
        switchMap(() =>
          from(this.a11yService.isScreenReaderRunning()).pipe(catchError(() => of(false))),
        ),
        filter(
          (screenReader) => !screenReader && !!(this.delayDuration() || !this.disableAutoFocus()),
        ),
        switchMap(() => timer(this.delayDuration() || 100)),
        takeUntil(this.routingService.routeChanged()),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        if (!this.isTypingElsewhere()) {
          this.field()?.focusInput();
        }
      });
  }

  /** Whoever was quicker keeps the field that they tapped, or their next letters would go astray. */
  private isTypingElsewhere(): boolean {
    const active = document.activeElement;
    return (
      !!active?.matches('input, textarea') && !!this.host.closest('.ion-page')?.contains(active)
    );
  }
}
