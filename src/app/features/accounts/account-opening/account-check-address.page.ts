/*
 * Asks whether the card may go to the address that the store holds, before the legal questions go
 * on. Opening the page requests the customer's details again, and the shown address follows the
 * store. "Yes" moves on to the legal intro with the navigation state unchanged. "No" opens the
 * page for changing the address, or asks the customer to call if editing isn't enabled.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AddressType } from '../../../data/addresses/addresses';
import { formatCustomerAddress } from '../../../data/customer/customer-addresses';
import { CustomerDetailsActions } from '../../../data/customer/customer-details.actions';
import {
  selectEditAddressEnabled,
  selectPrimaryAddress,
} from '../../../data/customer/customer-details.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { DialogCallUsComponent } from '../../settings/public-widgets';
import { AccountOpeningService } from './account-opening.service';

/** The card of the new account goes to the mailing address. */
@Component({
  selector: 'page-account-check-address',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ButtonComponent, ImgComponent],
  template: `
    <zt-action-page heading="Check your address" [actionText]="null">
      <section class="zt-envelope--featured">
        <zt-img image="locationPoint" />
        <p class="address">{{ address() }}</p>
      </section>
      <p>
        We'll send you a card once your account is opened, so make sure your mailing address is
        correct.
      </p>
      <div zt-post-action class="answers">
        <h2 class="h3">Is this your mailing address?</h2>
        <zt-button isSecondary (buttonClick)="confirm()">Yes</zt-button>
        <zt-button isSecondary (buttonClick)="change()">No</zt-button>
      </div>
    </zt-action-page>
  `,
  styles: `
    section {
      display: flex;
      align-items: center;
      gap: var(--zt-space-4);
      margin-bottom: var(--zt-space-4);
      padding: var(--zt-space-4);
    }
    zt-img {
      flex: none;
      width: 48px;
    }
    .address {
      font-weight: 500;
      overflow-wrap: anywhere;
    }
    .answers {
      display: grid;
      gap: var(--zt-space-3);
    }
  `,
})
export class AccountCheckAddressPage {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly accountOpening = inject(AccountOpeningService);

  private readonly primaryAddress = this.store.selectSignal(selectPrimaryAddress);
  /**
   * Read at the tap on "No", so a change that arrives while the page is open still counts.
   */
  private readonly canEdit = this.store.selectSignal(selectEditAddressEnabled);
  /**
   * Shows what the store has at once and is formatted again if the reply to the request below
   * brings another address.
   */
  protected readonly address = computed(() => formatCustomerAddress(this.primaryAddress()));

  constructor() {
    // Another device may have changed it since the log-in.
    this.store.dispatch(CustomerDetailsActions.getCustomerDetails());
  }

  /**
   * `next` hands on the state of this page, and with it `navigateForwardPage`, which the guard of
   * the following route looks for.
   */
  protected confirm(): void {
    this.accountOpening.next(PageKey.AccountLegalBitIntroPage);
  }

  /**
   * Both answers are plain buttons, and the page has no action button of its own (`actionText` is
   * null), so the customer can't move on without choosing.
   */
  protected change(): void {
    if (this.canEdit()) {
      // The state is copied, not replaced, to keep what the earlier pages handed over, such as
      // `navigateForwardPage`. Spreading an undefined state adds nothing, and `addressType` comes
      // last so that it wins over a value already there.
      const state = {
        ...this.routingService.getCurrentNavigationOptions()?.state,
        addressType: AddressType.Primary,
      };
      // Goes to the routing service directly, because `accountOpening.next` passes the current
      // state on as it is and has no room for the address type.
      void this.routingService.navigateForward(PageKey.AccountChangeAddressPage, {
        routeOptions: { state },
      });
    } else {
      // The customer stays on this page and can still answer "Yes" after the dialog.
      void this.dialogService.show({
        dialogComponent: DialogCallUsComponent,
        title: 'Call us',
        message:
          'Give us a call to change your mailing address. We can then send you a new debit card once the account is open.',
      });
    }
  }
}
