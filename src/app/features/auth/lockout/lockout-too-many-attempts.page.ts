/*
 * Keeps the customer on the page until the lock flag turns false, then opens the start page as
 * root. The button only removes the lock; the navigation follows from the flag, so an unlocking
 * from elsewhere takes the same path.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { first, takeUntil, withLatestFrom } from 'rxjs';
import { RedirectService } from '../../../core/routing/redirect.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { SessionManagerService } from '../../../core/session/session-manager.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { CallUsButtonComponent } from '../../settings/public-widgets';
import { LockedNoticeComponent } from './locked-notice.component';

/** Locked until the customer asks again. The log-in that follows is the real check. */
@Component({
  selector: 'page-lockout-too-many-attempts',
  imports: [ActionPageComponent, ButtonComponent, CallUsButtonComponent, LockedNoticeComponent],
  template: `
    <zt-action-page text-center [showHeader]="false" [actionText]="null">
      <mb-locked-notice description="Please call us to unlock our app on your device." />
      <ng-container ngProjectAs="[zt-pre-action]">
        <zt-call-us-button />
        <zt-button isSecondary (buttonClick)="onTryAgain()">Try again</zt-button>
      </ng-container>
    </zt-action-page>
  `,
})
export class LockoutTooManyAttemptsPage implements ViewWillEnter {
  private readonly sessionManagerService = inject(SessionManagerService);
  private readonly redirectService = inject(RedirectService);
  private readonly routingService = inject(RoutingService);

  /**
   * The next route change ends the subscription, so it belongs in this hook, which Ionic runs on
   * every entry, and not in the constructor. If the flag is already false on entry, the page is
   * left right away. takeUntil stands after first, so that leaving while still locked completes
   * quietly instead of raising an error for a missing match.
   */
  ionViewWillEnter(): void {
    this.sessionManagerService.lockoutTooManyAttempts$
      .pipe(
        first((locked) => !locked),
        withLatestFrom(this.redirectService.getRedirectPageBasedOnOnboardingStatus()),
        takeUntil(this.routingService.routeChanged()),
      )
      .subscribe(
        ([, page]) => void this.routingService.navigateForward(page, { routeAsRoot: true }),
      );
  }

  /**
   * Does not navigate itself: doing so here as well would open the start page twice, once from
   * here and once from the subscription above.
   */
  protected onTryAgain(): void {
    this.sessionManagerService.removeLockoutTooManyAttempts();
  }
}
