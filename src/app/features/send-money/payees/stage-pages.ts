/*
 * Wraps the contact selector in four Ionic pages, a payer and a payee page for a payment and the
 * same pair for a transfer. Each empties its side of the payment in `ionViewWillEnter`. Ionic
 * calls that hook on a return to a cached page too, when `ngOnInit` would not run again.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { ContactType } from '../../../data/payments/payments';
import { SendMoneyStore } from '../state/send-money.store';
import { ContactSelectorComponent } from './contact-selector.component';

// The selector as a page, once for each stage. Whoever comes back to one chooses anew.

@Component({
  selector: 'zt-send-money-pay-from',
  imports: [ContactSelectorComponent],
  template: '<zt-send-money-contact-selector stage="from" />',
})
export class SendMoneyPayFromPage implements ViewWillEnter {
  private readonly sendMoneyStore = inject(SendMoneyStore);

  ionViewWillEnter(): void {
    // The payee stays, because outside a transfer that side is chosen first.
    this.sendMoneyStore.patchSendMoneyDetails({ fromInternalAccount: null });
  }
}

@Component({
  selector: 'zt-send-money-pay-to',
  imports: [ContactSelectorComponent],
  template: '<zt-send-money-contact-selector stage="to" />',
})
export class SendMoneyPayToPage implements ViewWillEnter {
  private readonly sendMoneyStore = inject(SendMoneyStore);

  ionViewWillEnter(): void {
    // Has to be read before the patch below empties the payee, or the type would be lost and the
    // reference kept.
    const isBiller = this.sendMoneyStore.toExternalContact()?.contactType === ContactType.biller;
    this.sendMoneyStore.resetLookupState();
    this.sendMoneyStore.patchSendMoneyDetails({
      newPayee: null,
      toExternalContact: null,
      toInternalAccount: null,
      // The number of a bill goes with its biller.
      ...(isBiller && { reference: null }),
    });
  }
}

@Component({
  selector: 'zt-send-money-transfer-from',
  imports: [ContactSelectorComponent],
  template: '<zt-send-money-contact-selector stage="from" />',
})
export class SendMoneyTransferFromPage implements ViewWillEnter {
  private readonly sendMoneyStore = inject(SendMoneyStore);

  ionViewWillEnter(): void {
    // The payer is the first choice of a transfer, so the payee that follows goes too. With it
    // gone, the selector's filter has no other side to leave out.
    this.sendMoneyStore.patchSendMoneyDetails({
      fromInternalAccount: null,
      toInternalAccount: null,
    });
  }
}

@Component({
  selector: 'zt-send-money-transfer-to',
  imports: [ContactSelectorComponent],
  template: '<zt-send-money-contact-selector stage="to" />',
})
export class SendMoneyTransferToPage implements ViewWillEnter {
  private readonly sendMoneyStore = inject(SendMoneyStore);

  ionViewWillEnter(): void {
    // The payer stays: the selector needs it to leave that account out of the list.
    this.sendMoneyStore.patchSendMoneyDetails({ toInternalAccount: null });
  }
}
