/*
 * Shows the one-screen introduction of the new brand and notes that the customer has seen it. The
 * main button and the cancel button do the same: they hide the page in the UI state, record it in
 * the customer's preferences and go back.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { UiActions } from '../../../core/store/ui.slice';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';

/** Tells customers of the earlier brand that their bank is still their bank. */
@Component({
  selector: 'page-insights-rebrand-info',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, AnimationComponent],
  template: `
    <zt-action-page
      hideBackButton
      showCancelButton
      contentVerticallyCentered
      actionText="Explore your new app"
      (action)="close()"
      (cancelEvent)="close()"
    >
      <zt-animation file="vornesk-phone" loop srOnlyCaption caption="vornesk phone animation" />
      <h1 zt-automation-id="page-rebrand-info-header">
        Introducing your new
        <br />
        Moravel app!
      </h1>
      <p zt-automation-id="page-rebrand-info-paragraph">
        Our name might be different, but your accounts are still the same. We'll keep building you
        new features too.
      </p>
    </zt-action-page>
  `,
  styles: `
    zt-animation {
      display: block;
      width: 220px;
      margin: 0 auto var(--zt-space-6);
    }

    h1,
    p {
      text-align: center;
    }

    p {
      margin-top: var(--zt-space-3);
      color: var(--zt-text-secondary);
    }
  `,
})
export class InsightsRebrandInfoPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  /**
   * Every way out offered by this template must come through here; a button that only navigated
   * back would leave the introduction unrecorded as seen.
   */
  protected close(): void {
    // Concerns the UI state of the running app, whereas the next dispatch concerns the customer's
    // preferences, so neither replaces the other.
    this.store.dispatch(UiActions.hideRebrandInfoPage());
    // A partial update: the payload names just the rebrandInfo flag and carries no other
    // preference.
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { modalsDisplayed: { rebrandInfo: true } },
      }),
    );
    // Comes last, so both actions are dispatched before the page underneath returns.
    void this.routingService.navigateBackward();
  }
}
