/*
 * Starts a fresh MFA log-in with the username that the device has stored, so the customer need not
 * type it. A tap on the button requests a token behind a loading page; when that succeeds, the
 * flow is marked and the choice of a proof opens.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { injectSuccess } from '../../../core/store/outcome';
import { MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AppVersionComponent } from '../landing/app-version.component';
import { LandingBrandComponent } from '../landing/landing-brand.component';

/** The start page of a customer whose device still knows the log-in of earlier versions. */
@Component({
  selector: 'page-haventec-migration',
  imports: [ActionPageComponent, AppVersionComponent, LandingBrandComponent],
  template: `
    <zt-action-page
      text-center
      contentVerticallyCentered
      actionText="Update your login"
      [showHeader]="false"
      (action)="navigateToRecovery()"
    >
      <mb-landing-brand>
        <span zt-automation-id="mb-haventec-migration-page-header">Welcome back!</span>
      </mb-landing-brand>
      <p zt-automation-id="mb-haventec-migration-page-text">
        It's time to update your login. It will only take a few moments.
      </p>
      <mb-app-version zt-post-action />
    </zt-action-page>
  `,
  styles: `
    p {
      margin-top: var(--zt-space-3);
      color: var(--zt-text-secondary);
    }
  `,
})
export class HaventecMigrationPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly successOf = injectSuccess();
  /**
   * A signal, read only when the request is built, so it gives the username as stored at the time
   * of the tap and not when the page was made.
   */
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);

  protected navigateToRecovery(): void {
    // No errorAction is given, so what follows a failed request is left to navigateToLoading. A
    // stored username that is null or undefined is sent as an empty string, and the request still
    // goes out.
    void this.routingService.navigateToLoading({
      load: () =>
        this.successOf(
          MfaLoginActions.requestMfaTokenV2({
            payload: { identity: this.storage().username ?? '' },
          }),
          MfaLoginActions.requestMfaTokenV2Success,
          MfaLoginActions.requestMfaTokenV2Error,
        ),
      // Runs only after the token request has succeeded. The flag has to be set before the next
      // page opens, because later pages choose their way back by it: on the card PIN page, false
      // selects the welcome stacks.
      loadedAction: () => {
        // There is no passkey yet, so the way back from a failure must not lead to one.
        this.store.dispatch(MfaLoginActions.setIsLoginFlow({ payload: false }));
        return this.routingService.navigateForward(PageKey.MfaLoginMethodPage);
      },
    });
  }
}
