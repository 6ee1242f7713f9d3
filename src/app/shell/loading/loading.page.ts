/*
 * Shows a loader while a request from LoadingManagerService is under way, then runs the callback
 * that loadingOutcome picks for its result. Each entry reads the request anew and blocks the back
 * button until the outcome is there. The request is then cleared and leave() tries the callback,
 * with two fallbacks behind it. A change of route ends the watch without running anything.
 */
import { Component, ErrorHandler, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { Platform } from '@ionic/angular/platform';
import { type Observable, Subscription, takeUntil } from 'rxjs';
import { DefaultErrorDialog, DefaultErrorMessage } from '../../core/errors/default-texts';
import { BackButtonPriority } from '../../core/overlays/back-button-priority';
import { BackButtonBlockerBase } from '../../core/overlays/back-button-blocker.base';
import { DialogService } from '../../core/overlays/dialog.service';
import { LoadingManagerService } from '../../core/routing/loading-manager.service';
import { RoutingService } from '../../core/routing/routing.service';
import { InAppLoaderComponent } from '../../design-system/foundation/loader/in-app-loader.component';
import { loadingOutcome } from './loading-outcome';

/** Waits for what `navigateToLoading` was asked for. Without a request it stays until the app moves on. */
@Component({
  selector: 'page-loading',
  imports: [InAppLoaderComponent],
  template: `
    <zt-in-app-loader
      [loading]="true"
      [loadingText]="request()?.loadingText ?? 'Loading...'"
      [backgroundColor]="request()?.backgroundColor"
      [isTransparent]="request()?.isTransparent"
    />
  `,
  styles: ':host { background: var(--zt-background); }',
})
export class LoadingPage extends BackButtonBlockerBase {
  private readonly loadingManager = inject(LoadingManagerService);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly errorHandler = inject(ErrorHandler);
  private watch = new Subscription();

  /**
   * A copy for the template: the loader keeps its text and colours after the manager's request has
   * been cleared.
   */
  protected readonly request = signal(this.loadingManager.loadingParams);

  constructor() {
    super();
    // Not only from its entry: a slow phone would go back in between.
    super.ionViewWillEnter();
    const router = inject(Router);
    inject(Platform)
      .backButton.pipe(takeUntilDestroyed())
      .subscribe(({ register }) => {
        // The page that tells what has come of it is opening.
        if (router.currentNavigation()) {
          // An empty handler uses up the press, because Ionic runs the registered handler with the
          // highest priority.
          register(BackButtonPriority.Held, () => undefined);
        }
      });
  }

  /**
   * The base class is not called here, since watchRequest does that itself.
   */
  override ionViewWillEnter(): void {
    this.watchRequest();
  }

  /** `ready$` may hold back what follows a success. */
  watchRequest(ready$?: Observable<unknown>): void {
    const request = this.loadingManager.loadingParams;
    this.request.set(request);
    // Comes before the early return, so that it also applies to a page without a request.
    super.ionViewWillEnter();
    if (!request) {
      return;
    }
    // A second call replaces the first watch; with both alive, one request could lead on twice.
    this.watch.unsubscribe();
    // The same callback serves a failed request and, in leave(), a success whose own callback
    // fails.
    const { errorAction = () => this.apologise() } = request;
    this.watch = loadingOutcome({ ...request, errorAction }, ready$)
      .pipe(takeUntil(this.routingService.routeChanged()))
      .subscribe((leadOn) => {
        this.unblock();
        // Cleared before the callback runs: if that asks for another loading, clearing afterwards
        // would wipe the new request.
        this.loadingManager.setLoadingParams(null);
        void this.leave([leadOn, () => errorAction(DefaultErrorMessage), () => this.apologise()]);
      });
  }

  /** By the first way that doesn't fail: the page would stay. */
  private async leave(ways: (() => Promise<unknown> | undefined)[]): Promise<void> {
    for (const way of ways) {
      try {
        // Awaiting inside the try catches a synchronous throw as well as a rejection. A callback
        // that returns undefined counts as done.
        await way();
        return;
      } catch (error) {
        this.errorHandler.handleError(error);
        // A callback may navigate first and fail later. The customer is then already elsewhere,
        // and a fallback would pull them away, so the error is just reported.
        if (!this.routingService.loadingPageShown) {
          return;
        }
        this.loadingManager.outcomeLost.next();
      }
    }
  }

  private async apologise(): Promise<void> {
    // Goes back first, so that the dialog opens over the page before; if going back fails, no
    // dialog appears.
    await this.routingService.navigateBackward();
    await this.dialogService.show(DefaultErrorDialog);
  }
}
