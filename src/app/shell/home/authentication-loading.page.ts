/*
 * Stands between a log-in and the dashboard. On entry it waits for the session, then for the
 * customer's feature flags, and then starts the first loads; meanwhile the inner loading page
 * watches a stream that emits once all conditions hold. The later loads start when the page has
 * left, and only if the first ones had been started.
 */
import {
  Component,
  DestroyRef,
  inject,
  Injector,
  runInInjectionContext,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ViewDidLeave, ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { combineLatest, filter, Observable, switchMap, take } from 'rxjs';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { LoadingManagerService } from '../../core/routing/loading-manager.service';
import { authSlice } from '../../core/store/auth.slice';
import { preloadHome } from '../../features/home/preload-home';
import { LoadingPage } from '../loading/loading.page';
import { firstLoads, loggedInConditions, startLaterLoads } from './logged-in-loads';

/** The loading page of the log-ins: it also loads what the dashboard needs, and waits for some of it. */
@Component({
  selector: 'page-authentication-loading',
  imports: [LoadingPage],
  template: '<page-loading />',
  styles: ':host { background: var(--zt-background); }',
})
export class AuthenticationLoadingPage implements ViewWillEnter, ViewWillLeave, ViewDidLeave {
  private readonly store = inject(Store);
  private readonly featureFlagService = inject(FeatureFlagService);
  /**
   * The loads and conditions call `inject`, but run from view hooks and subscriptions, where no
   * injection context exists; this injector supplies it.
   */
  private readonly injector = inject(Injector);
  private readonly destroyRef = inject(DestroyRef);
  private readonly loadingPage = viewChild.required(LoadingPage);
  /**
   * Stays false when the page is left before session and flags are there, so that no later loads
   * start then.
   */
  private loadsStarted = false;

  constructor() {
    inject(LoadingManagerService).loadingStartTime = new Date();
    // The code of the next page arrives beside its data. Where it can't, the router will tell.
    void Promise.all([import('./insights-tab.routes'), preloadHome()]).catch(() => undefined);
  }

  ionViewWillEnter(): void {
    this.initAuthenticatedData();
    this.loadingPage().watchRequest(this.whenReady());
  }

  /**
   * Ionic calls its view hooks on the page in the outlet, not on a component inside it, so this
   * one is passed on by hand.
   */
  ionViewWillLeave(): void {
    this.loadingPage().ionViewWillLeave();
  }

  ionViewDidLeave(): void {
    if (this.loadsStarted) {
      this.loadsStarted = false;
      runInInjectionContext(this.injector, startLaterLoads);
    }
  }

  /**
   * `take(1)` makes one entry ask for the flags once, even if the session's value turns true again
   * later.
   */
  private initAuthenticatedData(): void {
    this.store
      .select(authSlice.selectAuthenticated)
      .pipe(
        filter(Boolean),
        take(1),
        switchMap(() => this.featureFlagService.initialiseIdentityFeatureFlags()),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(() => this.startLoads());
  }

  private startLoads(): void {
    this.loadsStarted = true;
    firstLoads.forEach((load) => runInInjectionContext(this.injector, load));
  }

  /**
   * `combineLatest` is silent until each condition has emitted, and the filter then holds back a
   * set with a false in it: four trues and one false wait, five trues pass. The condition for the
   * preferences turns true by itself after 5000 ms, so a slow answer there does not block the
   * log-in.
   */
  private whenReady(): Observable<unknown> {
    const conditions = loggedInConditions.map((condition) =>
      runInInjectionContext(this.injector, condition),
    );
    return combineLatest(conditions).pipe(filter((values) => values.every(Boolean)));
  }
}
