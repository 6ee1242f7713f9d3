import { AsyncPipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { Platform } from '@ionic/angular/platform';
import { Observable, of, Subscription, switchMap, takeUntil } from 'rxjs';
import { DefaultErrorDialog, DefaultErrorMessage } from '../../core/errors/default-texts';
import { BackButtonPriority } from '../../core/overlays/back-button-priority';
import { BackButtonBlockerBase } from '../../core/overlays/back-button-blocker.base';
import { DialogService } from '../../core/overlays/dialog.service';
import { LoadingManagerService } from '../../core/routing/loading-manager.service';
import { RoutingService } from '../../core/routing/routing.service';
import { InAppLoaderComponent } from '../../design-system/foundation/loader/in-app-loader.component';
import { endWith, loadingOutcome } from './loading-outcome';

/** Waits for what `navigateToLoading` was asked for. Without a request it stays until the app moves on. */
@Component({
  selector: 'page-loading',
  imports: [AsyncPipe, InAppLoaderComponent],
  template: `
    <zt-in-app-loader
      [loading]="!!(request()?.loading$ ?? always | async)"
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
  private watch = new Subscription();

  protected readonly request = signal(this.loadingManager.loadingParams);
  protected readonly always = of(true);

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
          register(BackButtonPriority.Held, () => undefined);
        }
      });
  }

  override ionViewWillEnter(): void {
    this.watchRequest();
  }

  /** `isReady` may hold back the loaded value. */
  watchRequest(isReady?: (loaded$: Observable<unknown>) => Observable<unknown>): void {
    const request = this.loadingManager.loadingParams;
    this.request.set(request);
    super.ionViewWillEnter();
    if (!request) {
      return;
    }
    this.watch.unsubscribe();
    const { errorAction = () => void this.apologise() } = request;
    this.watch = loadingOutcome({ ...request, errorAction }, isReady)
      .pipe(
        switchMap((callBack) => {
          this.unblock();
          this.loadingManager.setLoadingParams(null);
          return endWith([
            callBack,
            () => errorAction(DefaultErrorMessage),
            () => this.apologise(),
          ]);
        }),
        takeUntil(this.routingService.routeChanged()),
      )
      .subscribe();
  }

  private async apologise(): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show(DefaultErrorDialog);
  }
}
