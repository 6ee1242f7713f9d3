/*
 * Runs the identity check in an embedded frame and decides where the person goes afterwards.
 * Entering the page starts a timer, builds a request from the store and opens the service with a
 * set of callbacks. Completion ends the session with the bank, removes the earlier steps from the
 * history and leaves the next page to the orchestrator; errors lead to the failure page. Tracking
 * and redirects go to the events service. One timer field is shared by all steps, and leaving the
 * page clears it and destroys the frame.
 */
import { Component, inject } from '@angular/core';
import type { ViewDidEnter, ViewWillLeave } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { ClientLogErrorsService } from '../../../core/errors/client-log-errors.service';
import { AppErrorCode } from '../../../core/errors/error-codes';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { IdleService } from '../../../core/session/idle.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { HttpInterceptorActions } from '../../../core/store/http-interceptor.slice';
import { fraudSlice } from '../../../data/fraud/fraud.slice';
import {
  idvFlowType,
  IdentityVerificationService,
} from '../../../data/identity-verification/identity-verification.service';
import { identityVerificationSlice } from '../../../data/identity-verification/identity-verification.slice';
import { IdvFailure, MoravelIdvError } from '../../../data/identity-verification/idv-messages';
import { buildOpenIdvRequest } from '../../../data/identity-verification/open-idv-request';
import { OnboardingOrchestratorService } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.service';
import { onboardingOrchestratorSlice } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.slice';
import { LoadingSpinnerComponent } from '../../../design-system/foundation/animation/loading-spinner.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { IdvCheckErrorType } from './idv-check-error';
import { IdvEventsService } from './idv-events.service';

/** Milliseconds in which the service's page must show up. */
const patience = 60_000;
/** Milliseconds on one page of the service after which somebody may be stuck there. */
const longStay = 10_000;

/** Holds the frame in which the bank's identity service checks a person. */
@Component({
  selector: 'page-identity-verification-loader',
  imports: [LoadingSpinnerComponent, PageComponent],
  providers: [IdvEventsService],
  template: `
    <zt-page noPadding [showHeader]="false">
      <zt-loading-spinner small loadingColor="orange" />
      <div id="moravel-idv-iframe"></div>
    </zt-page>
  `,
  styleUrl: './identity-verification-loader.page.scss',
})
export class IdentityVerificationLoaderPage implements ViewDidEnter, ViewWillLeave {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly idleService = inject(IdleService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);
  private readonly identityVerificationService = inject(IdentityVerificationService);
  private readonly onboardingOrchestratorService = inject(OnboardingOrchestratorService);
  private readonly idvEventsService = inject(IdvEventsService);

  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);
  private readonly identity = this.store.selectSignal(
    identityVerificationSlice.selectIdentityVerificationState,
  );
  private readonly customerSessionId = this.store.selectSignal(fraudSlice.selectCustomerSessionId);
  private readonly creditBureauConsent = this.store.selectSignal(
    onboardingOrchestratorSlice.selectUserCreditBureauConsentGiven,
  );
  /**
   * Serves two waits in turn: first for any page of the service to show up, then for a long stay
   * on one page. Only one runs at a time, because watchStay clears the old timer before it sets a
   * new one.
   */
  private timer?: ReturnType<typeof setTimeout>;

  /**
   * Waits for the end of the page transition, when the container element of the template is in the
   * document.
   */
  ionViewDidEnter(): void {
    // What happens in the frame does not count as a sign of life.
    this.idleService.pause(this.routingService.routeChanged());
    // Started before the service is opened, so that a frame that stays silent is noticed as well.
    // The first onLoad or the completion stops it; otherwise the failure page appears after 60,000
    // ms.
    this.timer = setTimeout(
      () => this.fail({ message: 'No page', reason: MoravelIdvError.IFRAME_INJECT }),
      patience,
    );
    // The signals are read once, here. Changes in the store after this point do not reach the
    // running check.
    const session = buildOpenIdvRequest(
      this.identity(),
      this.storage().userDetailId ?? '',
      this.customerSessionId(),
      this.creditBureauConsent(),
    );
    void this.identityVerificationService.open(
      {
        type: idvFlowType,
        nestedMessage: 'dark',
        onComplete: () => void this.complete(),
        onError: (failure) => this.fail(failure),
        // Also called without data: the page name is then undefined, but the wait for the first
        // page still ends.
        onLoad: (data) => this.watchStay(data?.pageName),
        onRedirect: (redirect) => this.idvEventsService.redirect(redirect),
        // A time-out of the service is treated like an unauthorised request: the store is told,
        // and this page does not navigate by itself.
        onTimeout: () =>
          this.store.dispatch(HttpInterceptorActions.setHttpInterceptorUnauthorized()),
        onTrack: (event) => this.idvEventsService.track(event),
      },
      session,
    );
  }

  /**
   * Without the clearing, a pending timer could send somebody to the failure page after they have
   * moved on. The service is opened anew on each entry, so its frame must go on each exit.
   */
  ionViewWillLeave(): void {
    clearTimeout(this.timer);
    this.identityVerificationService.destroy();
  }

  /**
   * The check itself is over at this point; what is left is to tell the bank and to move on. The
   * timer goes first, so that a slow answer from the bank is not logged as a long stay.
   */
  private async complete(): Promise<void> {
    clearTimeout(this.timer);
    try {
      const { userDetailId } = this.storage();
      if (!(await this.identityVerificationService.callSessionEnd(userDetailId ?? ''))) {
        return; // The log-out follows.
      }
    } catch {
      // A rejected call lands here, unlike the false result above, which ends the method quietly.
      // The person sees that something went wrong, not that they were turned down.
      await this.showFailure(IdvCheckErrorType.notReported);
      return;
    }
    // Whoever goes back later must not begin another check.
    this.routingService.removeIfPagesExist([
      PageKey.IdentityVerificationAboutYouPage,
      PageKey.IdentityVerificationYourAddressPage,
      PageKey.IdentityVerificationLoaderPage,
    ]);
    // The next page depends on the user details, so it is not named here. The callback gives the
    // orchestrator the same failure page as a failed session end.
    await this.onboardingOrchestratorService.hydrateUserDetailsAndNavigate(() =>
      this.showFailure(IdvCheckErrorType.notReported),
    );
  }

  /**
   * The exact reason goes only to the log. The person gets the general apiCallError text, whatever
   * went wrong.
   */
  private fail({ message, reason }: IdvFailure): void {
    this.report({ message, reason });
    void this.showFailure(IdvCheckErrorType.apiCallError);
  }

  /**
   * The key errorType must match the one the failure page reads from the navigation state; under
   * another name that page would fall back to apiCallError.
   */
  private async showFailure(errorType: IdvCheckErrorType): Promise<void> {
    await this.routingService.navigateForward(PageKey.IdentityVerificationCheckFailurePage, {
      routeOptions: { state: { errorType } },
    });
  }

  /** Each page of the service reports that it has loaded. */
  private watchStay(pageName?: string): void {
    // Stands before the flag check on purpose: with the flag off, a loaded page must still end the
    // 60-second wait.
    clearTimeout(this.timer);
    if (this.featureFlagService.isFeatureEnabled('idvCustomPagesLogging')) {
      this.report({ pageName });
      const message = `Elapsed time on ${pageName} has exceeded 10 seconds`;
      // Each new page restarts the wait. If one page loads at 0 s and the next at 7 s, the first
      // is not reported as a long stay; the second is at 17 s, unless another page, the completion
      // or an exit comes first. The message spells out 10 seconds, so it has to change together
      // with longStay.
      this.timer = setTimeout(() => this.report({ message, pageName }), longStay);
    }
  }

  /**
   * Page loads, long stays and failures share one error code, and the message tells them apart.
   * JSON.stringify drops undefined values, so a missing page name or user id simply does not
   * appear.
   */
  private report(details: object): void {
    const { userDetailId, userId } = this.storage();
    this.clientLogErrorsService.reportError({
      code: AppErrorCode.IdvCustomPageLoad,
      message: JSON.stringify({ instanceName: idvFlowType, ...details, userDetailId, userId }),
    });
  }
}
