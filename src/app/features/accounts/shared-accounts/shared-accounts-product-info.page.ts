/*
 * Presents a shared product to the inviter and starts the opening questions if the account limit
 * allows another one. The limit message is computed from the product and the customer's present
 * accounts; when there is one, it replaces the terms and disables the button. Going on hands over
 * to AccountOpeningService, which calls back with the page to open, and the state sent along names
 * the mobile page as the place to continue afterwards.
 */
import { Component, computed, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { ProductVariant } from '../../../data/products/product';
import { getAccountNumberLimitError } from '../../../data/products/product-helpers';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { AccountOpeningService } from '../account-opening/account-opening.service';
import { SharedAccountFlowService } from './shared-account-flow.service';
import { SharedProductComponent } from './shared-product.component';

/** Whether the customer wants, and may have, an account of this kind with somebody. */
@Component({
  selector: 'page-shared-accounts-product-info',
  imports: [ActionPageComponent, InfoBoxComponent, LinkExternalComponent, SharedProductComponent],
  template: `
    @if (flow.product(); as product) {
      <zt-action-page
        [heading]="product.jointName"
        [actionButtonDisabled]="!!limitError()"
        (action)="next()"
      >
        <mb-shared-product [product]="product" (linkOpened)="flow.track('Interest rates')" />
        <div zt-pre-action>
          @if (limitError(); as error) {
            <zt-info-box type="warning" [message]="error" />
          } @else if (product.sharedContent?.termsContent; as terms) {
            <p>
              {{ terms }}
              <zt-link-external
                [linkHref]="product.termsUrl"
                (linkClick)="flow.track('General terms')"
              >
                General Terms
              </zt-link-external>
            </p>
          }
        </div>
      </zt-action-page>
    }
  `,
  styles: `
    p {
      margin-bottom: var(--zt-space-4);
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
      text-align: center;
    }
  `,
})
export class SharedAccountsProductInfoPage implements ViewWillEnter {
  private readonly accountOpening = inject(AccountOpeningService);
  private readonly routingService = inject(RoutingService);
  protected readonly flow = inject(SharedAccountFlowService);

  private readonly accounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);
  /**
   * Computed again whenever the product or the accounts change, so the button follows the store
   * without further code. An empty string means no limit applies, which is also the result while
   * there is no product.
   */
  protected readonly limitError = computed(() => {
    // A product that sets no maxAllowed gets Infinity, which no number of accounts can exceed. The
    // empty object lets the destructuring work without a product.
    const { type, maxAllowed = Infinity } = this.flow.product() ?? {};
    return type
      ? getAccountNumberLimitError(type, this.accounts(), { maxAllowed }, ProductVariant.Shared)
      : '';
  });

  /**
   * Counts the inviters who meet the limit, for savings accounts only. It is judged at the moment
   * of entry and again on each return to the page.
   */
  ionViewWillEnter(): void {
    if (this.flow.product()?.type === AccountType.Savings && this.limitError()) {
      this.flow.track('account threshold reached inviter');
    }
  }

  protected next(): void {
    // The same object goes to startQuestions and into the navigation, so the service and the
    // opened page work from the same target.
    const state = {
      isSharedAccountFlow: true,
      navigateForwardPage: PageKey.SharedAccountsInviteeMobilePage,
    };
    // Unlike on the invitee's side, no security code is asked for before the questions. The
    // inviter gets it later, after the name page has validated the number.
    this.accountOpening.startQuestions(state, (page) => {
      this.flow.track('Mobile (next)', 'Click on product');
      return this.routingService.navigateForward(page, { routeOptions: { state } });
    });
  }
}
