import { Routes } from '@angular/router';

/**
 * The areas whose pages lie under /home, beside the tabs, a line each:
 *
 *     { path: 'address-book', loadChildren: () => import('…/address-book.routes').then((m) => m.addressBookRoutes) },
 */
export const homePagesRoutes: Routes = [];
