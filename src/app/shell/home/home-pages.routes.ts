import { Routes } from '@angular/router';

/**
 * The areas whose pages lie under /home, beside the tabs:
 *
 *     { path: 'address-book', loadChildren: () => import('…/address-book.routes').then((m) => m.addressBookRoutes) },
 */
export const homePagesRoutes: Routes = [
  // a line for each
];
