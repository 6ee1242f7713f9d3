/*
 * Refreshes the customer details, then opens a sheet in which the mailing address can be confirmed
 * or changed. The replacement answers are handed to whichever page comes next through its
 * navigation state. The order matters: the current place is noted before loading, and the sheet
 * opens only if the customer is still there afterwards.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { catchError, EMPTY, lastValueFrom } from 'rxjs';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { AddressType } from '../../../data/addresses/addresses';
import type { CardReplacementState } from '../../../data/cards/card';
import { cardReplacementState } from '../../../data/cards/cards';
import { CustomerDetailsActions } from '../../../data/customer/customer-details.actions';
import { CustomerDetailsService } from '../../../data/customer/customer-details.service';
import { MailingAddressSheetService } from '../mailing-address/mailing-address-sheet.service';

/** Asks where the new card goes to, before it is ordered. */
@Service()
export class ReplacementAddressService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly customerDetailsService = inject(CustomerDetailsService);
  private readonly mailingAddressSheetService = inject(MailingAddressSheetService);

  async ask(answers: CardReplacementState): Promise<void> {
    // Taken before the wait, so that a customer who moves on during loading isn't interrupted by a
    // sheet or sent to another page.
    const isStillHere = this.whereabouts.note();
    const state = { [cardReplacementState]: answers };
    // Serves both as a choice in the sheet and as the fallback when open() gives a falsy result.
    const update = () =>
      this.routingService.navigateForward(PageKey.CustomerDetailsChangeAddressPage, {
        routeOptions: { state: { ...state, addressType: AddressType.Primary } },
      });
    const confirm = () =>
      this.routingService.navigateForward(PageKey.CardsReplacementConfirm, {
        routeOptions: { state },
      });
    await this.loadCustomerDetails();
    // The place is checked first, so the sheet isn't even opened for somebody who has left.
    if (isStillHere() && !(await this.mailingAddressSheetService.open({ confirm, update }))) {
      await update();
    }
  }

  /** Another device may have changed the address since the log-in. */
  private async loadCustomerDetails(): Promise<void> {
    // A failed request becomes an empty stream, for which lastValueFrom() resolves to the default
    // null instead of rejecting. The step then carries on with the details already in the store.
    const details = await lastValueFrom(
      this.customerDetailsService.getCustomerDetails().pipe(catchError(() => EMPTY)),
      { defaultValue: null },
    );
    if (details) {
      this.store.dispatch(CustomerDetailsActions.getCustomerDetailsSuccess({ payload: details }));
    }
  }
}
