import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';
import { Store } from '@ngrx/store';
import { Actions, ofType } from '@ngrx/effects';
import { filter, merge, switchMap, take, takeUntil, timer } from 'rxjs';
import { environment } from '../../core/config/environment';
import { RoutingService } from '../../core/routing/routing.service';
import { IdleService } from '../../core/session/idle.service';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { authSlice } from '../../core/store/auth.slice';
import { DeeplinkActions, type DeeplinkData, deeplinkSlice } from '../../core/store/deeplink.slice';
import { HttpInterceptorActions } from '../../core/store/http-interceptor.slice';
import { deeplinkOfPath, deeplinkOfUrl } from '../../data/deep-links/url-links';
import { DashboardNavigationService } from '../../features/auth/after-login/dashboard-navigation.service';

/** Milliseconds in which a session that ended unseen shows itself: by then the bank has answered. */
const longestDoubt = 30_000;

/**
 * Takes in the links that open the app. A link waits for the log-in, and for home after it; in an open session it
 * is followed at once. While something is loading it waits until the customer is back at a tab, or the
 * outcome of a payment would never be seen; and so it does during a form that has to come first.
 */
@Service()
export class DeeplinkService {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly idleService = inject(IdleService);
  private readonly router = inject(Router);
  private readonly routingService = inject(RoutingService);
  private readonly dashboardNavigationService = inject(DashboardNavigationService);

  private readonly authenticated = this.store.selectSignal(authSlice.selectAuthenticated);
  /** An applicant has a session too, but no pages to open yet. */
  private readonly customerId = this.store.selectSignal(clientStorageSelectors.selectCustomerId);
  private readonly pending = this.store.selectSignal(deeplinkSlice.selectDeeplinkState);
  /** Since the log-in the customer has been at a tab, or above one. */
  private arrived = false;

  /** In a browser the page's own address is the link, `openedWith`. */
  async initialize(openedWith: string): Promise<void> {
    this.routingService.routeNavigationEnd().subscribe(() => {
      this.arrived = this.authenticated() && (this.arrived || this.routingService.isAboveTabs());
    });
    merge(
      this.store
        .select(deeplinkSlice.selectFeature)
        .pipe(filter(() => this.arrived && !this.routingService.loadingPageShown)),
      this.routingService.routeNavigationEnd().pipe(filter(() => this.isAt('/home/tabs'))),
    )
      .pipe(filter(() => !!this.pending().feature && this.authenticated() && !!this.customerId()))
      .subscribe(() => this.follow());

    if (Capacitor.isNativePlatform()) {
      await App.addListener('appUrlOpen', ({ url }) => this.openUrl(url));
      this.openUrl((await App.getLaunchUrl())?.url);
    } else {
      this.remember(deeplinkOfPath(openedWith));
    }
  }

  /** The session may have ended meanwhile, at the bank or because the phone lay there: then the link waits again. */
  private follow(): void {
    const link = this.pending() as DeeplinkData;
    merge(
      this.idleService.timedOut$,
      this.actions$.pipe(ofType(HttpInterceptorActions.setHttpInterceptorUnauthorized)),
    )
      .pipe(
        takeUntil(timer(longestDoubt)),
        switchMap(() => this.store.select(authSlice.selectAuthenticated)),
        filter((authenticated) => !authenticated),
        take(1),
      )
      .subscribe(() => this.remember(link));
    void this.dashboardNavigationService.navigateAfterAuthentication();
  }

  private openUrl(url = ''): void {
    this.remember(deeplinkOfUrl(url, environment.deepLinkPrefixes));
  }

  private remember(payload: DeeplinkData | null): void {
    if (payload) {
      this.store.dispatch(DeeplinkActions.setDeeplinkData({ payload }));
    }
  }

  private isAt(path: string): boolean {
    return this.router.url === path || this.router.url.startsWith(`${path}/`);
  }
}
