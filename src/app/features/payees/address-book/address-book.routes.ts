import { Routes } from '@angular/router';

export const addressBookRoutes: Routes = [
  { path: '', loadComponent: () => import('./address-book.page').then((m) => m.AddressBookPage) },
  {
    path: 'address-book-search',
    loadComponent: () => import('./address-book-search.page').then((m) => m.AddressBookSearchPage),
  },
  {
    path: 'address-book-rename-contact',
    loadComponent: () =>
      import('./address-book-rename-payee.page').then((m) => m.AddressBookRenamePayeePage),
  },
];
