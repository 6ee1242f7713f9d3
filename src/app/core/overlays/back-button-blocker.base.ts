import { Directive, inject, OnDestroy } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { Store } from '@ngrx/store';
import { filter, merge, Subscription, take } from 'rxjs';
import { appUnavailableSlice } from '../store/app-unavailable.slice';
import { httpInterceptorSlice } from '../store/http-interceptor.slice';
import { BackButtonPriority } from './back-button-priority';

/**
 * A page that the back button cannot leave, the device's or the browser's, from its entry until `unblock` or until
 * the page is left. The end of the session and of the app's service release the button too.
 */
@Directive()
export abstract class BackButtonBlockerBase implements OnDestroy {
  private readonly platform = inject(Platform);
  protected readonly store = inject(Store);
  private block = new Subscription();

  ionViewWillEnter(): void {
    this.unblock();
    this.block = this.platform.backButton.subscribeWithPriority(
      BackButtonPriority.Held,
      () => undefined,
    );
    this.block.add(
      merge(
        this.store.select(httpInterceptorSlice.selectUnauthorized),
        this.store.select(appUnavailableSlice.selectReason),
      )
        .pipe(filter(Boolean), take(1))
        .subscribe(() => this.unblock()),
    );
  }

  ionViewWillLeave(): void {
    this.unblock();
  }

  ngOnDestroy(): void {
    this.unblock();
  }

  unblock(): void {
    this.block.unsubscribe();
  }
}
