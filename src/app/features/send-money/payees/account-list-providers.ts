/*
 * Supplies lists of payees with their loading and error states through dependency injection, so
 * that a list need not know where its items come from. Two providers read contacts or the
 * customer's own accounts from the NgRx store. A third wraps the nearest provider around it,
 * narrows its list by filter and search, and passes the rest through. The components render only
 * their content and serve to place a provider around it.
 */
import {
  Component,
  computed,
  effect,
  inject,
  Injectable,
  input,
  signal,
  type Signal,
} from '@angular/core';
import { createSelector, Store } from '@ngrx/store';
import type { Account } from '../../../data/accounts/account';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import type { Contact } from '../../../data/contacts/contact';
import { contactHelpers, type ContactTileDetails } from '../../../data/contacts/contact-helpers';
import { ContactsActions, contactsFeature } from '../../../data/contacts/contacts.slice';
import { fuzzySearch } from './fuzzy-search';

/** A contact with what its row says, so that the search can find it by that. */
export type ContactListItem = Contact & ContactTileDetails;
export type ListItem = ContactListItem | Account;
export type ListFilter = (item: ListItem) => boolean;

/** What a list of payees shows. Each list takes the nearest one around it. */
export abstract class AccountListProvider {
  /**
   * This is an abstract class rather than an interface because it is also the injection token,
   * which has to exist at runtime.
   */
  abstract readonly error: Signal<string | null>;
  abstract readonly loading: Signal<boolean>;
  abstract readonly list: Signal<readonly ListItem[]>;
  /** After an error. */
  abstract reload(): void;
}

/** Worked out once for all lists: the address book may be long. */
const selectContactListItems = createSelector(contactsFeature.selectContacts, (contacts) =>
  contacts.map((contact): ContactListItem => ({
    ...contact,
    ...contactHelpers.getContactTileDetails(contact.contactType, contact),
  })),
);

@Injectable()
export class ExternalContactListProvider extends AccountListProvider {
  private readonly store = inject(Store);
  readonly error = this.store.selectSignal(contactsFeature.selectAllContactsLoadError);
  readonly loading = this.store.selectSignal(contactsFeature.selectAllContactsLoading);
  readonly list = this.store.selectSignal(selectContactListItems);

  /**
   * Only dispatches; the outcome arrives through the three signals above.
   */
  reload(): void {
    this.store.dispatch(ContactsActions.getAllContacts());
  }
}

@Injectable()
export class InternalAccountListProvider extends AccountListProvider {
  private readonly store = inject(Store);

  readonly error = this.store.selectSignal(accountsFeature.selectInternalAccountsLoadError);
  private readonly ownLoading = this.store.selectSignal(
    accountsFeature.selectInternalAccountsLoading,
  );
  private readonly allLoading = this.store.selectSignal(accountsFeature.selectAllAccountsLoading);
  /**
   * Own accounts count as loading during either request, the one for them alone or the one for all
   * accounts.
   */
  readonly loading = computed(() => this.ownLoading() || this.allLoading());
  readonly list = this.store.selectSignal(accountsFeature.selectInternalAccounts);

  reload(): void {
    this.store.dispatch(AccountsActions.getInternalAccounts());
  }
}

/** What is left of the list around it after a filter and a search. */
@Injectable()
export class SearchableAccountListProvider extends AccountListProvider {
  /**
   * skipSelf is essential: the component below provides AccountListProvider as this very instance,
   * so without it the provider would ask for itself and fail as a circular dependency.
   */
  private readonly parentList = inject(AccountListProvider, { skipSelf: true });

  /**
   * Boolean lets each item through, as objects are truthy.
   */
  readonly filter = signal<ListFilter>(Boolean);
  readonly keys = signal<string[]>([]);
  readonly searchTerm = signal('');

  readonly error = this.parentList.error;
  readonly loading = this.parentList.loading;
  /**
   * Kept apart from the search, so a new search term does not run the filter again.
   */
  private readonly filtered = computed(() => this.parentList.list().filter(this.filter()));
  readonly list = computed(() => {
    const term = this.searchTerm().toLowerCase();
    // An empty term returns the filtered list as it is, in its own order. A term of blanks is not
    // trimmed and does go to the search.
    return term ? fuzzySearch(term, this.filtered(), this.keys()) : this.filtered();
  });

  reload(): void {
    this.parentList.reload();
  }
}

/**
 * Content projected into the element finds this provider, as it stands inside it. Each element
 * gets an instance of its own.
 */
@Component({
  selector: 'zt-external-contact-list-provider',
  template: '<ng-content />',
  providers: [{ provide: AccountListProvider, useClass: ExternalContactListProvider }],
})
export class ExternalContactListProviderComponent {}

@Component({
  selector: 'zt-internal-account-list-provider',
  template: '<ng-content />',
  providers: [{ provide: AccountListProvider, useClass: InternalAccountListProvider }],
})
export class InternalAccountListProviderComponent {}

/** Stands inside one of the two above. */
@Component({
  selector: 'zt-searchable-account-list-provider',
  template: '<ng-content />',
  providers: [
    SearchableAccountListProvider,
    { provide: AccountListProvider, useExisting: SearchableAccountListProvider },
  ],
})
export class SearchableAccountListProviderComponent {
  readonly filter = input<ListFilter>(Boolean);
  readonly keys = input<string[]>([]);

  constructor() {
    // useExisting makes both tokens lead to this one instance, so what is set here reaches a list
    // that asks for AccountListProvider.
    const provider = inject(SearchableAccountListProvider);
    // Inputs have no values yet in the constructor, so an effect copies them over and does so
    // again when they change. Until its first run the defaults hold and nothing is filtered out.
    // The search term is left alone, so it survives a change of filter.
    effect(() => {
      provider.filter.set(this.filter());
      provider.keys.set(this.keys());
    });
  }
}
