/*
 * Keeps a person waiting with two ways on. OK ends the session and opens the welcome-back page;
 * Try again returns to the review page, from which the check can be started once more.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AuthActions } from '../../../core/store/auth.actions';
import { TokensActions } from '../../../core/store/tokens.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { CheckingNoticeComponent } from './checking-notice.component';

/** The bank still compares the person with the lists of sanctions. */
@Component({
  selector: 'page-onboarding-sanction',
  imports: [ActionPageComponent, ButtonComponent, CheckingNoticeComponent],
  template: `
    <zt-action-page hideBackButton contentVerticallyCentered actionText="OK" (action)="leave()">
      <mb-checking-notice />
      <zt-button
        zt-pre-action
        isSecondary
        zt-automation-id="try-again-button"
        (buttonClick)="tryAgain()"
      >
        Try again
      </zt-button>
    </zt-action-page>
  `,
})
export class OnboardingSanctionPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  /** The next log-in leads back here. */
  protected leave(): void {
    // The revoke is dispatched before the tokens are cleared, so that it meets a store that still
    // holds them.
    this.store.dispatch(AuthActions.revokeAccess());
    this.store.dispatch(TokensActions.clearTokens());
    void this.routingService.navigateForward(PageKey.OnboardingWelcomeBackPage, {
      routeAsRoot: true,
    });
  }

  /**
   * The origin matters: the review page compares it with this page's key and hides its edit
   * actions, so a new try is made with the answers as they stand.
   */
  protected tryAgain(): void {
    void this.routingService.navigateForward(PageKey.OnboardingIdentityReviewPage, {
      routeOptions: { state: { origin: PageKey.OnboardingSanctionPage } },
    });
  }
}
