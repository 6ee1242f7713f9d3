/*
 * Confirms that the details were captured and ends the flow. The consent page opens it as root
 * after a successful request, and its only button logs the customer out.
 */
import { Component, inject } from '@angular/core';
import { SessionManagerService } from '../../core/session/session-manager.service';
import { HideTabBarDirective } from '../../core/store/hide-tab-bar.directive';
import { AlertTileComponent } from '../../design-system/display/alert-tile/alert-tile.component';
import { ActionPageComponent } from '../../design-system/foundation/action-page/action-page.component';

/** The bank has the account; there is nothing more to do here. */
@Component({
  selector: 'mb-financial-claims-scheme-success',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, AlertTileComponent],
  template: `
    <zt-action-page hideBackButton contentVerticallyCentered actionText="OK" (action)="leave()">
      <zt-alert-tile
        isFullWidth
        title="Thanks"
        description="We've captured your details"
        iconName="check"
        iconClass="zt-color-palette-color-purple"
      />
    </zt-action-page>
  `,
})
export class FinancialClaimsSchemeSuccessPage {
  private readonly sessionManagerService = inject(SessionManagerService);

  /**
   * As on the context page, the way out is a log-out, so the session ends together with the flow.
   */
  protected leave(): void {
    void this.sessionManagerService.logoutAndRedirect();
  }
}
