import { HttpContext, HttpErrorResponse } from '@angular/common/http';
import { DestroyRef, DOCUMENT, inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { createSelector, Store } from '@ngrx/store';
import {
  filter,
  finalize,
  firstValueFrom,
  fromEvent,
  map,
  Observable,
  startWith,
  Subscription,
  switchMap,
  take,
  timer,
} from 'rxjs';
import { ApiClient } from '../api/api-client';
import { PASSES_REFRESH } from '../api/http-request.interceptor';
import { TokenRefreshGate } from '../api/token-refresh-gate.service';
import { ProviderAlias } from '../model/login';
import { BackdropService } from '../overlays/backdrop.service';
import { DialogService } from '../overlays/dialog.service';
import type { NavigationState } from '../routing/navigation-entry';
import { PageKey } from '../routing/page-key';
import { RedirectService } from '../routing/redirect.service';
import { RoutingService } from '../routing/routing.service';
import { ClientStorageItems, ClientStorageKey } from '../storage/client-storage-key';
import { ClientStorageActions } from '../storage/client-storage.actions';
import { clientStorageSelectors } from '../storage/client-storage.selectors';
import { AppActions } from '../store/app.actions';
import { AppUnavailableReason, appUnavailableSlice } from '../store/app-unavailable.slice';
import { AuthActions } from '../store/auth.actions';
import { authSlice } from '../store/auth.slice';
import { httpInterceptorSlice } from '../store/http-interceptor.slice';
import { selectTokensState, TokensActions, TokensState } from '../store/tokens.slice';
import { IdleService } from './idle.service';

export interface LockoutInfo {
  isTempLockedOut: boolean;
  lockoutTooManyAttempts: boolean;
}

/** Seconds before the end of a session at which it is renewed. */
const refreshLead = 90;
/** Seconds until a failed renewal is tried again. */
const refreshPause = 10;
/** Milliseconds that open dialogs have to close at a logout. */
const longestCloseMs = 500;
const selectLockoutTooManyAttempts = createSelector(
  clientStorageSelectors.selectGetUnsecureClientStorageByKey('lockoutTooManyAttempts'),
  Boolean,
);
const overlays = 'ion-modal, ion-popover, ion-loading, ion-alert, ion-action-sheet';

/** Keeps the session alive while the customer is there, and ends it when they or the bank have gone. */
@Service()
export class SessionManagerService {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly api = inject(ApiClient);
  private readonly refreshGate = inject(TokenRefreshGate);
  private readonly idleService = inject(IdleService);
  private readonly dialogService = inject(DialogService);
  private readonly backdropService = inject(BackdropService);
  private readonly redirectService = inject(RedirectService);
  private readonly routingService = inject(RoutingService);
  private readonly document = inject(DOCUMENT);
  private readonly destroyRef = inject(DestroyRef);

  private readonly tokens = this.store.selectSignal(selectTokensState);
  private readonly authenticated = this.store.selectSignal(authSlice.selectAuthenticated);
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  private readonly unavailable = this.store.selectSignal(appUnavailableSlice.selectReason);
  private refresh?: Subscription;

  /** Seconds for which a temporary lockout lasts. */
  readonly lockoutTemporaryTime = 300;
  readonly lockoutTooManyAttempts$ = this.store.select(selectLockoutTooManyAttempts);

  /** Starts the watch over the session. */
  initialize(): void {
    this.on(this.actions$.pipe(ofType(TokensActions.setTokens)), ({ payload }) => {
      if (payload.refreshToken || payload.refreshExpiresIn) {
        this.setupTokenRefresh();
      }
    });
    if (this.tokens().refreshToken) {
      this.setupTokenRefresh(); // a face or a passkey can be quicker than the start of the app
    }
    this.on(this.actions$.pipe(ofType(AuthActions.logout)), () => {
      this.idleService.stop();
      this.store.dispatch(TokensActions.clearTokens());
    });
    this.on(
      this.actions$.pipe(
        ofType(TokensActions.clearTokens, AppActions.resetState, AppActions.fullResetState),
      ),
      () => this.refresh?.unsubscribe(),
    );
    this.on(this.store.select(authSlice.selectAuthenticated), (authenticated) =>
      authenticated ? this.idleService.start() : this.idleService.stop(),
    );
    this.on(this.idleService.timedOut$, () => this.endIdleSession());
    this.on(
      this.store.select(httpInterceptorSlice.selectUnauthorized).pipe(filter(Boolean)),
      () => void this.logoutAndRedirect({ logout: true, isFrom401Error: true }),
    );
  }

  /** Epoch seconds. */
  generateExpiryTimestamp(seconds: number): number {
    return Math.floor(Date.now() / 1000) + seconds;
  }

  /** Renews the session shortly before it ends. New tokens arm this by themselves. */
  setupTokenRefresh(): void {
    const { refreshExpiresIn } = this.tokens();
    // A session shorter than the lead is renewed half-way, not at once and for ever.
    const wait = Math.max(refreshExpiresIn - refreshLead, refreshExpiresIn / 2);
    this.refreshIn(wait, this.generateExpiryTimestamp(refreshExpiresIn));
  }

  /** Ends the session and shows the start page, which learns from `pageState` what happened. */
  async logoutAndRedirect(pageState: NavigationState = { logout: true }): Promise<void> {
    this.store.dispatch(AuthActions.logout()); // first of all: nothing that fails after it keeps the session open
    // The page has forgotten its customer: what a tap still opened there would lie over the start page.
    void this.backdropService.show();
    try {
      await this.openStartPage(pageState);
    } finally {
      this.backdropService.hide();
    }
  }

  getLockoutInfo(): Observable<LockoutInfo> {
    return this.store.select(clientStorageSelectors.selectClientStorage).pipe(
      map(({ lockoutTemporary, lockoutTooManyAttempts }) => ({
        isTempLockedOut: this.isRunning(lockoutTemporary),
        lockoutTooManyAttempts: Boolean(lockoutTooManyAttempts),
      })),
    );
  }

  setLockoutTemporary(): void {
    this.remember({ lockoutTemporary: new Date().toISOString() });
  }

  setLockoutTooManyAttempts(): void {
    this.remember({ lockoutTooManyAttempts: true });
  }

  removeLockoutTemporary(): void {
    this.forget(ClientStorageKey.lockoutTemporary);
  }

  removeLockoutTooManyAttempts(): void {
    this.forget(ClientStorageKey.lockoutTooManyAttempts);
  }

  private async openStartPage(state: NavigationState): Promise<void> {
    this.dialogService.cleanDialogList();
    const open = [...this.document.querySelectorAll<HTMLIonModalElement>(overlays)];
    const closed = open.map((overlay) => {
      overlay.animated = false;
      return overlay.dismiss();
    });
    const page =
      this.unavailable() === AppUnavailableReason.DisableAuthentication
        ? PageKey.AppUnavailablePage // nobody can log in again for now
        : await firstValueFrom(this.redirectService.getRedirectPageBasedOnOnboardingStatus());
    // Some lead to another page when they close: the start page comes after it. But it comes.
    await Promise.race([
      Promise.allSettled(closed),
      new Promise((resolve) => setTimeout(resolve, longestCloseMs)),
    ]);
    await this.routingService.leaveFor(page, { animated: false, state });
  }

  /** Not without a valid date, nor when the clock was set back since: it would last for years. */
  private isRunning(lockedSince: string | null | undefined): boolean {
    const elapsed = Date.now() - new Date(lockedSince ?? '').getTime();
    return elapsed >= 0 && elapsed <= this.lockoutTemporaryTime * 1000;
  }

  private refreshIn(seconds: number, expiry: number): void {
    this.refresh?.unsubscribe();
    const due = Date.now() + seconds * 1000;
    // Timers rest in the background: whoever comes back needs the new tokens by the clock.
    this.refresh = fromEvent(this.document, 'visibilitychange')
      .pipe(
        startWith(undefined),
        switchMap(() => timer(Math.max(0, due - Date.now()))),
        take(1),
        switchMap(() => this.requestTokens()),
      )
      .subscribe({
        next: (payload) => {
          this.store.dispatch(TokensActions.setTokens({ payload }));
          this.setupTokenRefresh();
          const { refreshExpiresIn } = this.tokens();
          this.remember({
            sessionTokenRefreshTimestamp: this.generateExpiryTimestamp(refreshExpiresIn),
          });
        },
        error: ({ status }: Partial<HttpErrorResponse>) => {
          // Unless refused, the old tokens still hold for a while: try again as long as they do.
          if (status !== 401 && this.generateExpiryTimestamp(refreshPause) < expiry) {
            this.refreshIn(refreshPause, expiry);
          }
        },
      });
  }

  /** Other requests wait meanwhile, so that none goes out with tokens that are being replaced. */
  private requestTokens(): Observable<Partial<TokensState>> {
    this.refreshGate.close();
    const { refreshToken } = this.tokens();
    const context = new HttpContext().set(PASSES_REFRESH, true);
    return this.api
      .post<Partial<TokensState>>('token', { refreshToken }, { context })
      .pipe(finalize(() => this.refreshGate.open()));
  }

  private endIdleSession(): void {
    if (!this.authenticated()) {
      return;
    }
    if (this.storage().providerAlias === ProviderAlias.ping) {
      this.store.dispatch(AuthActions.resetAuthState());
    }
    void this.logoutAndRedirect({ logout: true, isFrom401Error: true });
  }

  private remember(payload: ClientStorageItems): void {
    this.store.dispatch(ClientStorageActions.setClientStorageItems({ payload }));
  }

  private forget(key: ClientStorageKey): void {
    this.store.dispatch(ClientStorageActions.deleteClientStorageItems({ payload: [key] }));
  }

  private on<T>(source$: Observable<T>, react: (value: T) => void): void {
    source$.pipe(takeUntilDestroyed(this.destroyRef)).subscribe(react);
  }
}
