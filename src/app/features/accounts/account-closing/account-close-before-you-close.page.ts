/*
 * Shows what a customer has to settle before closing the selected account, as the first of the
 * closing steps. Creating the page already changes the store, before any button is pressed. The
 * action button then leads on to the page about the consequences; the account itself isn't checked
 * here.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ClosingPointsComponent } from './closing-points.component';

@Component({
  selector: 'page-account-close-before-you-close',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ClosingPointsComponent],
  template: `
    <zt-action-page heading="Just before you close your account" (action)="next()">
      <p class="intro">You'll need to</p>
      <ul mb-closing-points>
        @if (account()?.isJointAccount) {
          <li>Tell your partner-in-finance before you close the account.</li>
        }
        <li>
          Wait 24 hours for pending transactions or transfers to settle before you close your
          account.
        </li>
        <li>Move or cancel all direct debits, PayTo agreements and scheduled payments.</li>
      </ul>
    </zt-action-page>
  `,
  styles: `
    .intro {
      margin-bottom: var(--zt-space-3);
      color: var(--zt-text-secondary);
    }
  `,
})
export class AccountCloseBeforeYouClosePage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  /**
   * Read as a signal, so the point about the partner comes or goes with the selection; without an
   * account the template leaves it out.
   */
  protected readonly account = this.store.selectSignal(selectSelectedInternalAccount);

  constructor() {
    // Where the money of an earlier closing went is nothing to this one.
    this.store.dispatch(AccountsActions.closeAccountReset());
  }

  /**
   * `void` marks the promise as not awaited: nothing here has to run after the navigation.
   */
  protected next(): void {
    void this.routingService.navigateForward(PageKey.AccountCloseWhatHappensAfterPage);
  }
}
