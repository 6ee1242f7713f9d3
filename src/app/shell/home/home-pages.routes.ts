/*
 * Maps the addresses under /home that are not tabs to the features that own them, and fetches a
 * feature's code when its path is first matched. The router takes the first entry whose path
 * begins the address, so a longer path has to stand before the shorter one that it starts with.
 */
import { Routes } from '@angular/router';
import { needsChoice } from '../../core/routing/needs-choice.guard';
import { PageKey } from '../../core/routing/page-key';
import { contactsFeature } from '../../data/contacts/contacts.slice';

/**
 * The areas whose pages lie under /home, beside the tabs:
 *
 *     { path: 'address-book', loadChildren: () => import('…/address-book.routes').then((m) => m.addressBookRoutes) },
 */
export const homePagesRoutes: Routes = [
  // a line for each
  {
    path: 'address-book',
    loadChildren: () =>
      import('../../features/payees/address-book/address-book.routes').then(
        (m) => m.addressBookRoutes,
      ),
  },
  {
    path: 'payment',
    loadChildren: () =>
      import('../../features/payees/payment/payment.routes').then((m) => m.paymentRoutes),
  },
  {
    path: 'promotion',
    loadChildren: () =>
      import('../../features/rewards/rewards.routes').then((m) => m.promotionRoutes),
  },
  {
    path: 'send-money/contact-rename',
    canActivate: [needsChoice(contactsFeature.selectSelectedContact, PageKey.AddressBookPage)],
    // The router loads a `loadComponent` after the guards have passed, so a refusal also spares
    // this download.
    loadComponent: () =>
      import('../../features/payees/address-book/address-book-rename-payee.page').then(
        (m) => m.AddressBookRenamePayeePage,
      ),
  },
  {
    path: 'send-money',
    // Placed above the rename page, this entry would take `send-money/contact-rename` and look for
    // `contact-rename` among its own children.
    loadChildren: () =>
      import('../../features/send-money/send-money.routes').then((m) => m.sendMoneyRoutes),
  },
  {
    path: 'shared-accounts',
    loadChildren: () =>
      import('../../features/accounts/shared-accounts/shared-accounts.routes').then(
        (m) => m.sharedAccountsRoutes,
      ),
  },
  {
    path: 'transfer/set-aside',
    // For `transfer/set-aside/x` both segments are used up here and `x` goes to these routes;
    // `transfer` alone falls through to the next entry.
    loadChildren: () =>
      import('../../features/set-aside/set-aside.routes').then((m) => m.setAsideRoutes),
  },
  {
    path: 'transfer',
    loadChildren: () =>
      import('../../features/transfers/own-transfer/own-transfer.routes').then(
        (m) => m.ownTransferRoutes,
      ),
  },
];
