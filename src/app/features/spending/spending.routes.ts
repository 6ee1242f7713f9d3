import { Routes } from '@angular/router';

/** Pages under /home/tabs/insights: where the money comes from and where it goes. */
export const spendingRoutes: Routes = [
  {
    path: 'cash-flow',
    loadChildren: () => import('./cash-flow/cash-flow.routes').then((m) => m.cashFlowRoutes),
  },
  {
    path: 'in-and-out-trend',
    loadChildren: () => import('./in-and-out/in-and-out.routes').then((m) => m.inAndOutRoutes),
  },
  {
    path: 'spending-footprint',
    loadChildren: () => import('./footprint/footprint.routes').then((m) => m.footprintRoutes),
  },
];
