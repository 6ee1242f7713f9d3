/*
 * Tells the customer that opening the accounts failed and offers two ways on: a call to the bank,
 * or another attempt. The page holds no state and does no navigation itself; pressing Try again
 * hands over to tryAgain() of the account creation service, which decides what follows. The back
 * button is hidden, which leaves these two buttons as the choices on the page.
 */
import { Component, inject } from '@angular/core';
import { AccountCreationService } from '../../../data/onboarding/account-creation.service';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { CallUsButtonComponent } from '../../settings/public-widgets';

@Component({
  selector: 'page-onboarding-create-account-failure',
  imports: [ActionPageComponent, AlertTileComponent, ButtonComponent, CallUsButtonComponent],
  template: `
    <zt-action-page hideBackButton contentVerticallyCentered [actionText]="null">
      <zt-alert-tile
        isFullWidth
        iconName="alert"
        title="Hmm, something's not quite right"
        description="Please give us a quick call and we'll help get your accounts opened."
      />
      <zt-call-us-button zt-pre-action zt-automation-id="call-us-button" />
      <zt-button
        zt-pre-action
        isSecondary
        zt-automation-id="try-again-button"
        (buttonClick)="accountCreationService.tryAgain()"
      >
        Try again
      </zt-button>
    </zt-action-page>
  `,
})
export class OnboardingCreateAccountFailurePage {
  /**
   * Protected and not private, because the template calls the service directly and Angular
   * templates cannot reach private members.
   */
  protected readonly accountCreationService = inject(AccountCreationService);
}
