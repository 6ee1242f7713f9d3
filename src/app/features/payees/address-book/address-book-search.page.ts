/*
 * Filters the customer's own accounts and contacts by one typed query and shows them as two lists.
 * The query signal is the single piece of local state; both lists and the count are computed from
 * it and from the store, so they also follow changes in the store. Choosing a result hands over to
 * the address book service, as a transfer for an own account or a payment for a contact.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { RoutingService } from '../../../core/routing/routing.service';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { contactHelpers } from '../../../data/contacts/contact-helpers';
import { contactsFeature } from '../../../data/contacts/contacts.slice';
import { transfersSelectors } from '../../../data/transfers/transfers.selectors';
import { AccountListComponent } from '../../../design-system/display/contact-tile/account-list.component';
import { SearchBarComponent } from '../../../design-system/display/search-bar/search-bar.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { AddressBookService } from './address-book.service';

/** Finds own accounts and payees by their names. */
@Component({
  selector: 'page-address-book-search',
  imports: [AccountListComponent, PageComponent, SearchBarComponent],
  template: `
    <zt-page hideBackButton>
      <zt-search-bar
        zt-page-header
        placeholder="Search"
        [showSearchIcon]="false"
        [found]="found()"
        (changed)="query.set($event ?? '')"
        (cancelled)="close()"
      />
      <h1 class="sr-only">Search contacts</h1>
      @if (accounts().length) {
        <zt-account-list
          [items]="accounts()"
          (choose)="addressBookService.goToTransfer($event.id, $event.number)"
        />
      }
      @if (contacts().length) {
        <zt-account-list
          [items]="contacts()"
          [itemOptions]="addressBookService.contactOptions"
          (choose)="addressBookService.goToContactPayment($event)"
        />
      }
      @if (found() === 0) {
        <p>Sorry, we couldn't find "{{ query() }}".</p>
      }
    </zt-page>
  `,
  styles: `
    zt-search-bar {
      flex: 1;
      min-width: 0;
      padding-top: 0;
    }
    p {
      padding: var(--zt-space-6) 0;
      color: var(--zt-text-secondary);
      text-align: center;
      overflow-wrap: anywhere;
    }
    zt-account-list + zt-account-list {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class AddressBookSearchPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  protected readonly addressBookService = inject(AddressBookService);

  /**
   * The template turns a missing value from the search bar into an empty string, so the filters
   * can rely on getting text.
   */
  protected readonly query = signal('');
  private readonly allAccounts = this.store.selectSignal(
    transfersSelectors.selectTransferToAccountOptions,
  );
  private readonly allContacts = this.store.selectSignal(contactsFeature.selectContacts);
  /**
   * Drawn from the accounts a transfer can go to, not from all own accounts, since choosing one
   * starts a transfer.
   */
  protected readonly accounts = computed(() =>
    accountHelpers.filterInternalAccounts(this.allAccounts(), this.query()),
  );
  protected readonly contacts = computed(() =>
    contactHelpers.filterContacts(this.allContacts(), this.query()),
  );

  /**
   * Null means that nothing has been searched for, and 0 that the search had no match. Two
   * accounts and one contact give 3; a query of spaces alone gives null, so the apology, which the
   * template ties to exactly 0, stays hidden.
   */
  protected readonly found = computed(() =>
    this.query().trim() ? this.accounts().length + this.contacts().length : null,
  );

  protected close(): void {
    void this.routingService.navigateBackward();
  }
}
