/*
 * Shows one of two messages after an account could not be opened. A suspected fraud, known from
 * the error code or from a flag in client storage, gets a final refusal whose button leads to the
 * welcome page. Any other failure gets a retry through the account creation service and a button
 * to call the bank. Both variants hide the back button.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureErrorCode } from '../../../core/errors/error-codes';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { onboardingOrchestratorSlice } from '../../../data/onboarding-orchestrator/onboarding-orchestrator.slice';
import { AccountCreationService } from '../../../data/onboarding/account-creation.service';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CallUsButtonComponent } from '../../settings/public-widgets';

/** No account was opened: the bank refuses the person, or something went wrong. */
@Component({
  selector: 'page-onboarding-error',
  imports: [ActionPageComponent, AlertTileComponent, CallUsButtonComponent],
  template: `
    @if (isFraud()) {
      <zt-action-page
        actionText="OK, got it"
        hideBackButton
        contentVerticallyCentered
        (action)="handleFraudError()"
      >
        <zt-alert-tile
          isFullWidth
          iconName="heart-broken"
          iconClass="zt-color-palette-color-purple"
          title="We're sorry, you won't be able to join Moravel"
          description="With the information you provided we are unable to open an account for you."
        />
      </zt-action-page>
    } @else {
      <zt-action-page
        actionText="Try again"
        hideBackButton
        contentVerticallyCentered
        (action)="accountCreationService.createCustomerAgain()"
      >
        <zt-alert-tile
          isFullWidth
          iconName="alert"
          title="Sorry, something went wrong"
          description="Please check your internet connection and try again or give us a quick call."
        />
        <zt-call-us-button
          zt-post-action
          color="secondary"
          zt-automation-id="onboarding-error-call-us-button"
        />
      </zt-action-page>
    }
  `,
})
export class OnboardingErrorPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  protected readonly accountCreationService = inject(AccountCreationService);

  /**
   * The code of the last failed attempt, as the orchestrator slice holds it.
   */
  private readonly errorCode = this.store.selectSignal(
    onboardingOrchestratorSlice.selectCustomerCreateErrorCode,
  );
  /**
   * The second source for a refusal. It is read from client storage, so it does not depend on the
   * error code being present in the orchestrator slice.
   */
  private readonly blocked = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('onboardingBlocked'),
  );
  /**
   * Either source is enough, and any truthy stored value counts as blocked. With a different error
   * code and the flag set, the customer still sees the refusal and gets no retry. Being computed,
   * it swaps the two templates if either value changes while the page is open.
   */
  protected readonly isFraud = computed(
    () => this.errorCode() === FeatureErrorCode.OnboardingBlockedSuspectedFraud || !!this.blocked(),
  );

  protected handleFraudError(): void {
    // Opens the welcome page as the root, so that this page does not stay behind it in the
    // history. Neither the error code nor the stored flag is touched here.
    void this.routingService.navigateForward(PageKey.OnboardingWelcomePage, { routeAsRoot: true });
  }
}
