/*
 * Finds the customer's primary address in the store and, when there is one, opens a sheet that
 * asks whether it is right. The caller supplies what follows each answer. The renewal variant
 * supplies both itself: yes records the confirmation and shows a dialog, no leads to the page for
 * changing the address. The result tells whether there was anything to ask, so a caller can go on
 * by itself otherwise.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AddressType } from '../../../data/addresses/addresses';
import {
  CardExpiryRenewalService,
  mailingAddressConfirmedDialog,
} from '../../../data/cards/card-expiry-renewal.service';
import { formatCustomerAddress } from '../../../data/customer/customer-addresses';
import { customerDetailsSlice } from '../../../data/customer/customer-details.slice';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';

/**
 * Either may return a promise; the sheet waits for it before closing.
 */
interface Answers {
  confirm: () => unknown;
  update: () => unknown;
}

/** Opens the sheet "Is this your mailing address?". */
@Service()
export class MailingAddressSheetService {
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly cardExpiryRenewalService = inject(CardExpiryRenewalService);
  private readonly addresses = inject(Store).selectSignal(customerDetailsSlice.selectAddresses);

  /** For a card that is renewed. `confirmed` runs after the thanks. */
  openForRenewal(confirmed?: () => unknown): Promise<boolean> {
    return this.open({
      confirm: async () => {
        // Comes before the dialog, so the confirmation doesn't depend on how long the customer
        // looks at the thanks.
        this.cardExpiryRenewalService.updateMailingAddressConfirmationDate();
        await this.dialogService.show(mailingAddressConfirmedDialog);
        // The sheet awaits this whole function, so it closes only after the caller's part is done
        // as well.
        await confirmed?.();
      },
      // Gives back the navigation's promise, so the sheet stays until that has settled.
      update: () =>
        this.routingService.navigateForward(PageKey.CustomerDetailsChangeAddressPage, {
          routeOptions: {
            state: {
              addressType: AddressType.Primary,
              cardExpiryUpdateMailingAddressEnabled: true,
            },
          },
        }),
    });
  }

  /** False, without a sheet, when the app knows no mailing address. */
  async open({ confirm, update }: Answers): Promise<boolean> {
    // The signal is read at the time of the call, so addresses that reached the store after this
    // service was built are found.
    const address = this.addresses().find(({ addressType }) => addressType === AddressType.Primary);
    if (!address) {
      return false;
    }
    // Imported only once there is an address to show, which keeps the sheet's code from loading
    // along with this service.
    const { MailingAddressConfirmationPage } = await import('./mailing-address-confirmation.page');
    await this.actionSheetService.create({
      page: MailingAddressConfirmationPage,
      title: 'Is this your mailing address?',
      subTitle: "We'll send your new card to this address.",
      headerTodo: { icon: 'map-pin', title: formatCustomerAddress(address) },
      confirmAddressButtonText: 'Yes, this is my address',
      updateAddressButtonText: 'No, update my address',
      confirmAddressFn: confirm,
      updateAddressFn: update,
    });
    return true;
  }
}
