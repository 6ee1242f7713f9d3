import { DestroyRef, Directive, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { takeUntil } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { A11yService } from '../../../device/a11y.service';

/**
 * Puts the focus into a field once the page that holds it has been opened:
 * `<zt-input #name [zt-input-autofocus]="name" />`. Not while a screen reader runs: it starts at the top.
 */
@Directive({ selector: '[zt-input-autofocus]' })
export class InputAutofocusDirective {
  private readonly a11yService = inject(A11yService);
  private readonly destroyRef = inject(DestroyRef);

  readonly field = input<{ focusInput(): void } | null>(null, { alias: 'zt-input-autofocus' });
  /** Does not hold back a focus that has its own delay. */
  readonly disableAutoFocus = input(false);
  /** Milliseconds; 0 counts as not given. */
  readonly delayDuration = input<number>();

  constructor() {
    const routingService = inject(RoutingService);
    routingService
      .routeNavigationEnd()
      .pipe(takeUntil(routingService.routeChanged()), takeUntilDestroyed())
      .subscribe(() => void this.focusUnlessRead());
  }

  private async focusUnlessRead(): Promise<void> {
    if (await this.a11yService.isScreenReaderRunning().catch(() => false)) {
      return;
    }
    const delay = this.delayDuration();
    setTimeout(() => {
      if (!this.destroyRef.destroyed && (delay || !this.disableAutoFocus())) {
        this.field()?.focusInput();
      }
    }, delay || 100);
  }
}
