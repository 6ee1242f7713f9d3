import { inject, Signal, signal } from '@angular/core';
import { concatMap, from, takeUntil } from 'rxjs';
import { ToastService } from '../../../core/overlays/toast.service';
import { RoutingService } from '../../../core/routing/routing.service';

/** What brought the customer to a log-in page, and how the page tells them. */
export interface Arrival {
  /** After a session: the customer ended it, or it was ended for them. */
  readonly afterLogout: Signal<boolean>;
  /** For `ionViewDidEnter`. `fallbackNotice` is for a customer with whom another way to log in has just failed. */
  announce: (fallbackNotice?: string) => void;
}

/** Call it as a page is made. */
export function arrival(): Arrival {
  const routingService = inject(RoutingService);
  const toastService = inject(ToastService);
  const currentState = () => routingService.getCurrentNavigationOptions()?.state;
  const told = (key: string) => routingService.getCurrentNavigationStateValue(key, false);
  const afterLogout = signal(told('logout'));
  let endedForCustomer = told('isFrom401Error');
  let afterFailure = told('fallback');
  let state = currentState();

  return {
    afterLogout,
    announce(fallbackNotice) {
      // A session that ends on the loading page leads back to the page that began it.
      if (currentState() !== state) {
        state = currentState();
        afterLogout.set(told('logout'));
        endedForCustomer = told('isFrom401Error');
      }
      const notices = [
        endedForCustomer && 'We logged you out to play it safe.',
        afterLogout() && "You've logged out.",
        afterFailure && fallbackNotice,
      ].filter((notice) => !!notice);
      endedForCustomer = false;
      afterFailure = false;
      // One after the other: they take the same place.
      from(notices as string[])
        .pipe(
          concatMap(async (notice) => {
            const toast = await toastService.create(notice);
            await toast.present();
            await toast.onDidDismiss();
          }),
          takeUntil(routingService.routeChanged()),
        )
        .subscribe();
    },
  };
}
