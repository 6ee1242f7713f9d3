/*
 * Registers the address book, its search and the renaming of a contact as lazily loaded pages.
 * Renaming is guarded by the selected contact, because that page reads the selection once when
 * built and cannot save without it.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../../core/routing/needs-choice.guard';
import { PageKey } from '../../../core/routing/page-key';
import { contactsFeature } from '../../../data/contacts/contacts.slice';

export const addressBookRoutes: Routes = [
  { path: '', loadComponent: () => import('./address-book.page').then((m) => m.AddressBookPage) },
  {
    path: 'address-book-search',
    loadComponent: () => import('./address-book-search.page').then((m) => m.AddressBookSearchPage),
  },
  {
    path: 'address-book-rename-contact',
    canActivate: [needsChoice(contactsFeature.selectSelectedContact, PageKey.AddressBookPage)],
    loadComponent: () =>
      import('./address-book-rename-payee.page').then((m) => m.AddressBookRenamePayeePage),
  },
];
