import { computed, inject, type Signal, type Type } from '@angular/core';
import { type Action, Store } from '@ngrx/store';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { DashboardModules } from '../../../core/model/widgets';
import { AchievementActionService } from '../../../data/achievements/achievement-action.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { BillActions, SpottedBillsActions } from '../../../data/bills/bills.actions';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { SpendingFootprintActions } from '../../../data/merchants/spending-footprint.slice';
import { TransactionEnrichmentStore } from '../../../data/insights/transaction-enrichment.store';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import { PrimaryAccountModuleComponent } from '../primary-account/primary-account-module.component';

export interface HomeModule {
  /** Its key in the customer's preferences, and the shape of its skeleton. */
  type: DashboardModules;
  /** Its name where the customer arranges the page. Without one it can be neither moved nor hidden. */
  label?: string;
  /** A widget that loads, fails and recovers by itself: one that comes with the page, or the way to load it. */
  widget: { component: Type<unknown> } | { load: () => Promise<Type<unknown>> };
  /** Whether this customer has the module at all. Runs in an injection context; always when absent. */
  isAvailable?: () => Signal<boolean>;
  /** What brings its figures up to date when the customer pulls the page down. Runs in an injection context. */
  refresh?: () => Action[];
}

/**
 * Everything that the home page shows below the to-dos, in the order for customers who never changed it. A
 * new module is one entry: its widget, loaded when it first shows, and its condition.
 */
export const homeModules: HomeModule[] = [
  {
    type: DashboardModules.PrimaryAccount,
    label: 'Primary account',
    widget: { component: PrimaryAccountModuleComponent },
    refresh: () => [AccountsActions.refreshAllAccounts()],
  },
  {
    type: DashboardModules.Achievements,
    isAvailable: hasAchievements,
    widget: {
      load: () =>
        import('../rewards/achievements-module.component').then(
          (m) => m.AchievementsModuleComponent,
        ),
    },
    refresh: () => {
      inject(AchievementActionService).getAchievementsAndReferral(true);
      return [];
    },
  },
  {
    type: DashboardModules.BillPlanner,
    label: 'Bill planner',
    widget: {
      load: () =>
        import('../bill-planner/bill-planner-module.component').then(
          (m) => m.BillPlannerModuleComponent,
        ),
    },
    refresh: () => [BillActions.getBills(), SpottedBillsActions.getSpottedBills()],
  },
  {
    type: DashboardModules.InOut,
    label: 'In & Out',
    isAvailable: withoutCashFlow,
    widget: {
      load: () =>
        import('../spending/in-and-out-module.component').then((m) => m.InAndOutModuleComponent),
    },
    // Another device may have changed the periods, or the pay cycle that they follow.
    refresh: () => {
      inject(PayCycleStore).getPayCycles();
      return [
        CustomerPreferencesActions.getCustomerPreferences({ forceGet: true }),
        InsightsActions.getInOut(1),
      ];
    },
  },
  {
    type: DashboardModules.CashFlow,
    label: 'Cash flow',
    isAvailable: () => inject(TransactionEnrichmentStore).isCashFlowAvailable,
    widget: {
      load: () =>
        import('../spending/cash-flow-module.component').then((m) => m.CashFlowModuleComponent),
    },
    // The figures load themselves anew; their periods can follow a pay cycle that another device has changed.
    refresh: () => {
      inject(PayCycleStore).getPayCycles();
      return [];
    },
  },
  {
    type: DashboardModules.SpendingFootprint,
    label: 'Spending footprint',
    isAvailable: withoutCashFlow,
    widget: {
      load: () =>
        import('../spending/spending-footprint-module.component').then(
          (m) => m.SpendingFootprintModuleComponent,
        ),
    },
    refresh: () => [SpendingFootprintActions.getSpendingFootprint()],
  },
  {
    type: DashboardModules.Graph,
    label: 'Total savings',
    widget: {
      load: () =>
        import('../savings/savings-module.component').then((m) => m.SavingsModuleComponent),
    },
    refresh: () => [InsightsActions.refreshPeriodicBalances()],
  },
  {
    type: DashboardModules.Offers,
    widget: {
      load: () => import('../rewards/offers-module.component').then((m) => m.OffersModuleComponent),
    },
  },
];

/** Of the small tasks some are open. The device remembers it, so that the rest of the page keeps its place. */
function hasAchievements(): Signal<boolean> {
  const storage = inject(Store).selectSignal(clientStorageSelectors.selectClientStorage);
  return computed(() => storage().showAchievements === true);
}

/** Until the bank has said whether it knows the categories, neither kind shows. */
function withoutCashFlow(): Signal<boolean> {
  const enrichment = inject(TransactionEnrichmentStore);
  return computed(
    () => !enrichment.isCashFlowAvailable() && !enrichment.isCashFlowAvailableLoading(),
  );
}
