import { Routes } from '@angular/router';
import { provideAddressState } from '../../../data/addresses/provide-address-state';

/** One page for the flows of several tabs, each of which has it under its own address. */
export const changeAddressRoutes = (path: string): Routes => [
  {
    path,
    providers: [provideAddressState()],
    loadComponent: () => import('./change-address.page').then((m) => m.ChangeAddressPage),
  },
];
