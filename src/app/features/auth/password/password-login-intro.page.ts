/*
 * Greets the customer with brand, artwork and app version, and leads to the password page with its
 * single button. No password is asked for or checked here, and no log-in state is touched. The
 * arrival is announced only once the page has finished entering.
 */
import { Component, inject } from '@angular/core';
import type { ViewDidEnter } from '@ionic/angular';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AppVersionComponent } from '../landing/app-version.component';
import { arrival } from '../landing/arrival';
import { LandingBrandComponent } from '../landing/landing-brand.component';
import { WelcomeArtComponent } from '../landing/welcome-art.component';

/** The start page of a customer with a password. */
@Component({
  selector: 'page-password-login-intro',
  imports: [ActionPageComponent, AppVersionComponent, LandingBrandComponent, WelcomeArtComponent],
  template: `
    <zt-action-page text-center actionText="Sign in" [showHeader]="false" (action)="signIn()">
      <mb-landing-brand />
      <mb-welcome-art zt-automation-id="password-login-intro-animation" />
      <mb-app-version zt-post-action />
    </zt-action-page>
  `,
})
export class PasswordLoginIntroPage implements ViewDidEnter {
  private readonly routingService = inject(RoutingService);
  private readonly arrival = arrival();

  /**
   * Ionic calls this on each entry, also when a kept page is shown again, so announce() can run
   * more than once for one instance.
   */
  ionViewDidEnter(): void {
    this.arrival.announce();
  }

  protected signIn(): void {
    // The result of the navigation is deliberately not awaited, as nothing here depends on it.
    void this.routingService.navigateForward(PageKey.PasswordLoginPage);
  }
}
