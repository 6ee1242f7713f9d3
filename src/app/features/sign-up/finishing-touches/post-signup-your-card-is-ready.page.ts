/*
 * Ends the sign-up of a customer for whom no free alias was found, and lets them copy the details
 * of their Spend account. The one list option depends on the account in the store, and choosing it
 * opens the shared payment details sheet. The button at the bottom leaves for the app's root page.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ConfirmationTileComponent } from '../../../design-system/display/confirmation-tile/confirmation-tile.component';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { PaymentDetailsSheetService } from './payment-details-sheet.service';
import { selectSpendAccount } from './spend-account';

/** The end of a sign-up in which nothing could become a PayID. */
@Component({
  selector: 'page-post-signup-your-card-is-ready',
  imports: [ActionPageComponent, ConfirmationTileComponent, ListOptionsComponent],
  template: `
    <zt-action-page
      zt-moon-header="color-neutral-0"
      hideBackButton
      actionText="OK, done"
      (action)="openHome()"
    >
      <div zt-moon-header__content>
        <zt-confirmation-tile displayMode="notification" title="Your card is ready" />
      </div>
      <p>Send money to your Spend account to start spending with Moravel.</p>
      <zt-list-options [listOptions]="options()" (optionSelected)="copyAccountDetails()" />
    </zt-action-page>
  `,
  styles: `
    p {
      margin: var(--zt-space-6) 0;
    }
  `,
})
export class PostSignupYourCardIsReadyPage {
  private readonly routingService = inject(RoutingService);
  private readonly paymentDetailsSheetService = inject(PaymentDetailsSheetService);

  /**
   * Undefined for as long as the store has no account of the transaction type.
   */
  private readonly account = inject(Store).selectSignal(selectSpendAccount);
  /**
   * Computed, so the option turns up by itself when the account arrives after the page has opened.
   * Until then the list is empty and there is nothing to tap.
   */
  protected readonly options = computed((): ListOption[] =>
    this.account() ? [{ id: 'copy', text: 'Copy payment details', iconRight: 'copy' }] : [],
  );

  /**
   * The template calls this without looking at which option was chosen, which holds only while the
   * list has a single entry. A second one would need to be told apart by its id.
   */
  protected copyAccountDetails(): void {
    this.paymentDetailsSheetService.open({ account: this.account(), verb: 'Copy' });
  }

  /**
   * Opened as root, so that going back does not lead into the finished sign-up.
   */
  protected openHome(): void {
    void this.routingService.navigateForward(PageKey.NavigationRootPage, { routeAsRoot: true });
  }
}
