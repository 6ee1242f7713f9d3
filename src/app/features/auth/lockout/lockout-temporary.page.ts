/*
 * Runs two streams over the stored start of the lock. One waits out the remaining time, stopping
 * on pause and counting anew on resume, and then has the lock removed. The other watches for the
 * stored value to be gone and opens the start page, so it also leaves when the lock ends by other
 * means or was not there to begin with.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Platform } from '@ionic/angular/platform';
import { Store } from '@ngrx/store';
import { filter, first, startWith, switchMap, takeUntil, timer, withLatestFrom } from 'rxjs';
import { RedirectService } from '../../../core/routing/redirect.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { SessionManagerService } from '../../../core/session/session-manager.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LockedNoticeComponent } from './locked-notice.component';

/** Waits until the lock has run out, then opens the start page. */
@Component({
  selector: 'page-lockout-temporary',
  imports: [ActionPageComponent, LockedNoticeComponent],
  template: `
    <zt-action-page text-center [showHeader]="false" [actionText]="null">
      <mb-locked-notice
        description="You have entered your passcode incorrectly 3 times.<br>Please wait 5 minutes before trying again."
      />
    </zt-action-page>
  `,
})
export class LockoutTemporaryPage {
  private readonly sessionManagerService = inject(SessionManagerService);

  /**
   * The streams are set up here because inject and takeUntilDestroyed without an argument work
   * only in an injection context.
   */
  constructor() {
    const platform = inject(Platform);
    const routingService = inject(RoutingService);
    const startPage$ = inject(RedirectService).getRedirectPageBasedOnOnboardingStatus();
    const lockedSince$ = inject(Store).select(
      clientStorageSelectors.selectGetUnsecureClientStorageByKey('lockoutTemporary'),
    );

    // Timers rest while the app is in the background, so the rest is counted anew afterwards.
    platform.resume
      .pipe(
        startWith(null),
        switchMap(() =>
          lockedSince$.pipe(
            filter(Boolean),
            switchMap((lockedSince) => timer(this.millisecondsLeft(lockedSince))),
            takeUntil(platform.pause),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.sessionManagerService.removeLockoutTemporary());

    // The start page must have emitted before the lock goes, since withLatestFrom drops a value
    // that comes too early. With takeUntilDestroyed after first, leaving early just completes the
    // stream; the other way round, first would raise an error for finding no match.
    lockedSince$
      .pipe(
        first((lockedSince) => !lockedSince),
        withLatestFrom(startPage$),
        takeUntilDestroyed(),
      )
      .subscribe(([, page]) => void routingService.navigateForward(page, { routeAsRoot: true }));
  }

  /**
   * Works in whole seconds, so lockoutTemporaryTime has to be in seconds too. Were it 300, then
   * 100.9 seconds after the start 100 count as passed and 200000 milliseconds are left: the lock
   * may end up to a second late, but not early. Once the time is over the result is 0 and the
   * timer fires without further delay.
   */
  private millisecondsLeft(lockedSince: string): number {
    const seconds = Math.trunc((Date.now() - new Date(lockedSince).getTime()) / 1000);
    return Math.max(0, this.sessionManagerService.lockoutTemporaryTime - seconds) * 1000;
  }
}
