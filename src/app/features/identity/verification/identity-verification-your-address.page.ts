/*
 * Collects where a person lives and hands over to the identity check. Entering the page fills the
 * form with addresses stored before, each with a readable line of text added. The action button
 * reads the form, puts the answer into the store, tells analytics and opens the loader page, which
 * builds its request from that same state.
 */
import { Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { TealiumService } from '../../../device/tealium.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Address } from '../../../data/addresses/address';
import { addressHelpers } from '../../../data/addresses/address-helpers';
import {
  IdentityVerificationActions,
  identityVerificationSlice,
} from '../../../data/identity-verification/identity-verification.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import {
  addressAnswer,
  AddressQuestionComponent,
} from '../../../design-system/inputs/questions/address-question.component';
import { addressEvent } from '../about-you/address-event';

/** Where a person lives, for the identity service, which then takes over. */
@Component({
  selector: 'page-identity-verification-your-address',
  imports: [ActionPageComponent, AddressQuestionComponent],
  template: `
    <zt-action-page
      heading="All about you"
      actionText="Next, your ID"
      [controlGroup]="form"
      (action)="next()"
    >
      <mb-address-question [controlGroup]="form" />
    </zt-action-page>
  `,
})
export class IdentityVerificationYourAddressPage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly tealiumService = inject(TealiumService);

  /**
   * Empty at first, as the address question gets this group and brings the fields. Values patched
   * in for a missing control are ignored.
   */
  protected readonly form = new FormGroup({});
  private readonly known = this.store.selectSignal(identityVerificationSlice.selectAddressFormData);

  ionViewWillEnter(): void {
    const { primaryAddress, residentialAddress, sameAddress } = this.known();
    // A residential address is the sign that this step was answered before. The primary address
    // may still be null then, and shown passes that null on.
    if (residentialAddress) {
      this.form.patchValue({
        primaryAddress: shown(primaryAddress),
        residentialAddress: shown(residentialAddress),
        sameAddress,
      });
    }
  }

  protected next(): void {
    const answer = addressAnswer(this.form);
    // The loader page reads the identity state once, on entry, so the addresses must be stored
    // before the navigation below.
    this.store.dispatch(IdentityVerificationActions.setAddresses({ payload: answer }));
    // The residential address comes first, the primary one second. Both have the same type, so the
    // compiler would not notice if they were swapped.
    this.tealiumService.track(addressEvent(answer.residentialAddress, answer.primaryAddress));
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.onboarding, 'Your address', 'Next');
    void this.routingService.navigateForward(PageKey.IdentityVerificationLoaderPage);
  }
}

/**
 * Returns a copy with addressString added and leaves the stored address as it is; null stays null.
 * Being a const below the class, it exists only once the module has run, which is early enough
 * because the entry hook calls it later.
 */
const shown = (address: Address | null) =>
  address && { ...address, addressString: addressHelpers.formatAddress(address) };
