import type { Route } from '@angular/router';

export interface Tab {
  label: string;
  /** Name of the outlined icon; the current tab takes the filled one. */
  icon: string;
  currentIcon: string;
  /** The last part of its address, /home/tabs/accounts. */
  path: string;
  /** Without pages it is a button that opens a sheet over the tab that is there: Pay. */
  loadChildren?: Route['loadChildren'];
}

/**
 * The tabs, from left to right: Home, Accounts, Pay, Cards, Settings. Each feature that has one adds it
 * in its place; customers see no tab without pages.
 */
export const tabs: Tab[] = [
  {
    label: 'Home',
    icon: 'digidots-outline',
    currentIcon: 'digidots',
    path: 'insights',
    loadChildren: () => import('./insights-tab.routes').then((m) => m.insightsTabRoutes),
  },
  {
    label: 'Accounts',
    icon: 'accounts',
    currentIcon: 'accounts-filled',
    path: 'accounts',
    loadChildren: () => import('./accounts-tab.routes').then((m) => m.accountsTabRoutes),
  },
  { label: 'Pay', icon: 'pay', currentIcon: 'pay-filled', path: 'pay' },
  {
    label: 'Cards',
    icon: 'card',
    currentIcon: 'cards-filled',
    path: 'cards',
    loadChildren: () => import('./cards-tab.routes').then((m) => m.cardsTabRoutes),
  },
  {
    label: 'Settings',
    icon: 'settings',
    currentIcon: 'settings-filled',
    path: 'settings',
    loadChildren: () => import('./settings-tab.routes').then((m) => m.settingsTabRoutes),
  },
];
