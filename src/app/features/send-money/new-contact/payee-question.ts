import { inject, signal } from '@angular/core';
import { finalize, lastValueFrom, type Observable, skip, takeUntil } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import type { PayeeLookup } from '../state/send-money-state';

/** The look-up behind a page's "Check". Whoever leaves the page has given it up. */
export function payeeQuestion() {
  const routingService = inject(RoutingService);
  const loading = signal(false);
  return {
    loading: loading.asReadonly(),

    /** Null when the customer has left. */
    ask(lookup$: Observable<PayeeLookup>): Promise<PayeeLookup | null> {
      loading.set(true);
      const result$ = lookup$.pipe(
        skip(1), // what is asked
        takeUntil(routingService.routeChanged()),
        finalize(() => loading.set(false)),
      );
      return lastValueFrom(result$, { defaultValue: null });
    },
  };
}
