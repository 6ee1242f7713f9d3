/*
 * Greets a person by first name and offers two ways on: logging in or calling. The name is read
 * from the store once, while the page is created, and kept as a plain string, so the heading stays
 * the same when the store changes later. Logging in goes through the reset service, which is told
 * which page comes next.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { onboardingSelectors } from '../../../data/onboarding/onboarding.selectors';
import { ResetSignUpService } from '../../../data/onboarding/reset-sign-up.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CallUsButtonComponent } from '../../settings/public-widgets';

/** Somebody has joined with this document before, most likely the same person. */
@Component({
  selector: 'page-onboarding-id-reuse',
  imports: [ActionPageComponent, CallUsButtonComponent],
  template: `
    <zt-action-page text-center contentVerticallyCentered actionText="Log in" (action)="logIn()">
      <h1 zt-automation-id="zt-onboarding-id-reuse-header">
        Welcome back,
        <br />
        {{ firstName }}!
      </h1>
      <div zt-automation-id="zt-onboarding-id-reuse-copy">
        <p>It looks like you might already have an account with us.</p>
        <p>
          If you signed up previously,
          <br />
          please log in otherwise give us a quick call and we'll get you sorted.
        </p>
      </div>
      <zt-call-us-button zt-pre-action color="secondary" />
    </zt-action-page>
  `,
  styles: `
    div {
      display: grid;
      gap: var(--zt-space-4);
      margin-top: var(--zt-space-2);
      color: var(--zt-text-secondary);
    }
  `,
})
export class OnboardingIdReusePage {
  private readonly resetSignUpService = inject(ResetSignUpService);

  /** The way out forgets the sign-up, the name included. */
  protected readonly firstName = inject(Store).selectSignal(
    onboardingSelectors.selectOnboardingFirstName,
  )();

  /**
   * Hands over the log-in page as the target and the welcome page as returnPage. The promise is
   * not awaited, so nothing here depends on the end of the reset.
   */
  protected logIn(): void {
    void this.resetSignUpService.resetProgress(PageKey.MfaLoginEnterIdentityPage, {
      returnPage: PageKey.OnboardingWelcomePage,
    });
  }
}
