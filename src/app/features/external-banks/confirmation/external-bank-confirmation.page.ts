/*
 * Tells the customer that the accounts are connected, lists them, and offers two ways on: to the
 * root page or to the choice of another bank. The bank is read from the store, which comes from
 * the base class along with unblock(). Both ways out call unblock() first and navigate afterwards,
 * and a further exit added here has to keep that order.
 */
import { Component, inject } from '@angular/core';
import { BackButtonBlockerBase } from '../../../core/overlays/back-button-blocker.base';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { selectConnectedExternalBankAccounts } from '../../../data/external-banks/external-banks.slice';
import { ConfirmationTileComponent } from '../../../design-system/display/confirmation-tile/confirmation-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ExternalAccountsTableComponent } from './external-accounts-table.component';

@Component({
  selector: 'page-external-bank-confirmation',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ActionPageComponent,
    ButtonComponent,
    ConfirmationTileComponent,
    ExternalAccountsTableComponent,
  ],
  template: `
    <zt-action-page actionText="Done" [showHeader]="false" (action)="goToNavigationRootPage()">
      <zt-confirmation-tile
        displayMode="notification"
        title="Great, they're connected"
        description="And your transactions are on their way."
      />
      @if (bank(); as bank) {
        <zt-external-accounts-table
          [institution]="bank.shortBankName ?? ''"
          [accounts]="bank.accounts"
        />
      }
      <p>You can remove accounts from the app at any time.</p>
      <zt-button
        isSecondary
        zt-automation-id="connect-more-accounts"
        (buttonClick)="connectMoreAccounts()"
      >
        Connect more accounts
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    zt-confirmation-tile {
      display: block;
      margin: var(--zt-space-14) 0 var(--zt-space-8);
    }

    p {
      margin: var(--zt-space-5) 0;
      color: var(--zt-text-secondary);
    }
  `,
})
export class ExternalBankConfirmationPage extends BackButtonBlockerBase {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /**
   * A signal, so the table follows the store. While the selector yields nothing, the template
   * leaves out the table only; the tile and both buttons stay usable.
   */
  protected readonly bank = this.store.selectSignal(selectConnectedExternalBankAccounts);

  protected goToNavigationRootPage(): void {
    this.unblock();
    void this.routingService.navigateToRoot();
  }

  /**
   * Uses the same tracking action as the manage page, 'Connected accounts settings page'. The
   * label tells the two apart: there it ends in '(page settings)', here it does not.
   */
  protected connectMoreAccounts(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.externalAccount,
      'Connected accounts settings page',
      'Connect another account',
    );
    this.unblock();
    // The promise is not awaited because nothing here depends on the navigation having finished.
    void this.routingService.navigateForward(PageKey.SelectExternalBanksPage);
  }
}
