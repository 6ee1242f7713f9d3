/*
 * Lets the customer choose a new residential or mailing address, saves it through the store and
 * moves on as the navigation state asks. The kind of address is fixed on opening and written onto
 * the address as it is read from the form, so the check behind the button and the saved payload
 * agree. save waits for the outcome and calls goOn only after a success, which leaves the customer
 * on the page otherwise.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Address } from '../../../data/addresses/address';
import { AddressType } from '../../../data/addresses/addresses';
import type { CardReplacementState } from '../../../data/cards/card';
import {
  CardExpiryRenewalService,
  mailingAddressConfirmedDialog,
} from '../../../data/cards/card-expiry-renewal.service';
import { cardReplacementState } from '../../../data/cards/cards';
import { canUpdateAddress } from '../../../data/customer/customer-addresses';
import { CustomerDetailsActions } from '../../../data/customer/customer-details.actions';
import { selectUpdateAddressLoading } from '../../../data/customer/customer-details.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AddressComponent } from '../../../design-system/inputs/address/address.component';
import { CustomerDetailsAnalyticsAction } from '../customer-details-analytics';

/** Changes the residential or the mailing address. What follows depends on who opened it. */
@Component({
  selector: 'page-change-address',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, AddressComponent],
  template: `
    <zt-action-page
      theme="v2"
      actionText="Save"
      [headerTitle]="'Update ' + typeName + ' address'"
      [controlGroup]="form"
      [actionButtonDisabled]="!canSave()"
      [loading]="saving()"
      [disableBackButton]="saving()"
      (action)="save()"
    >
      <zt-address
        id="primaryAddress"
        theme="v2"
        [label]="label"
        [text]="'Find your ' + typeName + ' address'"
        [config]="{ addressType, placeholder: typeName, showMessage: false }"
        [controlGroup]="form"
      />
      <p class="font-secondary">We'll update this address in your Personal details</p>
    </zt-action-page>
  `,
})
export class ChangeAddressPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);
  private readonly cardExpiryRenewalService = inject(CardExpiryRenewalService);

  /**
   * Read once on opening and used again in goOn after saving. Without any state the page changes
   * the residential address and then goes back.
   */
  private readonly state = this.routingService.getCurrentNavigationOptions()?.state ?? {};
  protected readonly addressType =
    (this.state['addressType'] as AddressType | undefined) ?? AddressType.Residential;
  /**
   * AddressType.Primary stands for the mailing address here. The form field primaryAddress is no
   * sign of the kind, as it holds whichever address is being changed.
   */
  private readonly isMailing = this.addressType === AddressType.Primary;
  protected readonly typeName = this.isMailing ? 'mailing' : 'residential';
  protected readonly label = `${this.isMailing ? 'Mailing' : 'Residential'} address`;

  /**
   * Starts without controls and is shared with the address input and the page frame. address()
   * looks for the value under primaryAddress, the id given to that input.
   */
  protected readonly form = new FormGroup({});
  private readonly chosen = toSignal(this.form.valueChanges);
  protected readonly canSave = computed(() => {
    // Read only for its dependency. form.value is not a signal, so without this line the result
    // would not be computed again when an address is chosen, and the button would keep its first
    // state.
    this.chosen();
    const address = this.address();
    return !!address && canUpdateAddress(address);
  });
  protected readonly saving = this.store.selectSignal(selectUpdateAddressLoading);

  protected async save(): Promise<void> {
    const payload = this.address();
    // Nothing is sent while no address has been chosen.
    if (!payload) {
      return;
    }
    // The success and error actions are passed along so that the result can tell how this update
    // ended; the text is for the failure.
    const isSaved = await this.whereabouts.carryOut(
      CustomerDetailsActions.updateCustomerAddress({ payload }),
      CustomerDetailsActions.updateCustomerAddressSuccess,
      CustomerDetailsActions.updateCustomerAddressError,
      "We couldn't save your new address.",
    );
    if (isSaved) {
      this.goOn();
    }
  }

  private address() {
    // The group is declared without controls, so its type knows no fields and the cast names the
    // one that is read.
    const { primaryAddress } = this.form.value as { primaryAddress?: Address | null };
    // The page's own type comes last in the copy and so overrides one that the address brought
    // along. The object in the form stays as it was.
    return primaryAddress ? { ...primaryAddress, addressType: this.addressType } : undefined;
  }

  private goOn(): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.customerDetails,
      this.isMailing
        ? CustomerDetailsAnalyticsAction.editPrimaryAddressSuccess
        : CustomerDetailsAnalyticsAction.editResidentialAddressSuccess,
      '',
    );
    // Saving a mailing address also counts as confirming it for the card renewal. A residential
    // address leaves that date alone.
    if (this.isMailing) {
      this.cardExpiryRenewalService.updateMailingAddressConfirmationDate();
    }
    // The first match wins: a page to go on to, then the card renewal, then an unfinished card
    // replacement, and otherwise the way back.
    const { navigateForwardPage, cardExpiryUpdateMailingAddressEnabled } = this.state;
    const replacement = this.state[cardReplacementState] as CardReplacementState | undefined;
    if (navigateForwardPage) {
      // The page that was asked for is not opened directly but handed to the legal page as state.
      // No dialog is shown on this path.
      void this.routingService.navigateForward(PageKey.AccountLegalBitIntroPage, {
        routeOptions: { state: { navigateForwardPage } },
      });
    } else if (cardExpiryUpdateMailingAddressEnabled) {
      // Neither call is awaited, so the cards page opens without waiting for the customer to close
      // the dialog.
      void this.dialogService.show(mailingAddressConfirmedDialog);
      void this.routingService.navigateForward(PageKey.CardsPage, { routeAsRoot: true });
    } else {
      void this.dialogService.show({ title: 'Updated', withButtons: false });
      // A replacement counts as under way only if it has a reason. Its state is handed back under
      // the same key, so the confirmation can go on from where the customer left it.
      void (replacement?.reason
        ? this.routingService.navigateForward(PageKey.CardsReplacementConfirm, {
            routeOptions: { state: { [cardReplacementState]: replacement } },
          })
        : this.routingService.navigateBackward());
    }
  }
}
