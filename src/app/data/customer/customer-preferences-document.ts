/*
 * Holds the default preferences and the rules for laying other documents over them. A partial
 * document, be it a reply, a copy or a change, is merged onto a complete one, so the result is
 * complete again. The dashboard needs more than a merge, because its modules are a list and a list
 * is replaced whole: it is first brought in line with the supported modules.
 */
import { DashboardModules } from '../../core/model/widgets';
import type {
  AppPreferences,
  CustomerPreferences,
  DashboardModule,
  DashboardPreferences,
  PartialAppPreferences,
  PartialCustomerPreferences,
} from './customer-preferences';
import { mergeJsonDeep } from './merge-json-deep';
import {
  AccountListGroupBy,
  AppPreferencesVersion,
  BillPlannerTab,
  InsightsFrequency,
} from './preference-values';

const { PrimaryAccount, BillPlanner, InOut, SpendingFootprint, Graph, CashFlow } = DashboardModules;

/** What a customer who never changed anything sees. */
export const defaultCustomerPreferences: CustomerPreferences = {
  appPreferences: {
    accountList: { accountOrder: [], groupBy: AccountListGroupBy.BANK },
    achievements: { completed: [] },
    appNotificationPreferences: { pushNotificationPreferences: { marketingOptIn: false } },
    billPlanner: {
      actionTilesVisibility: { PAYCYCLE: true, CONNECT_ACCOUNTS: true, SPOTTED_BILLS_REVIEW: true },
      billPlannerFirstLanding: true,
      selectedTab: BillPlannerTab.MONTHLY,
      spottedBillsFirstLanding: true,
    },
    cardExpiry: {},
    dashboard: {
      modules: [PrimaryAccount, BillPlanner, InOut, SpendingFootprint, Graph, CashFlow].map(enable),
      surpriseGreetings: true,
    },
    inOut: {
      accounts: [],
      actionTileEnabled: true,
      frequency: InsightsFrequency.MONTHLY,
      frequencyPreferenceIsPayCycle: false,
      numberOfPeriods: 12,
      value: null,
    },
    modalsDisplayed: { rebrandInfo: false },
    payCycle: { payCycleFirstLanding: true, showMoneyRain: true },
    savingsGraph: { accounts: [] },
    setAside: { splitIncomeFirstLanding: true },
    spendingFootprint: {
      frequency: InsightsFrequency.MONTHLY,
      frequencyPreferenceIsPayCycle: false,
      value: null,
    },
    version: AppPreferencesVersion.V1,
  },
  name: null,
};

/** Lists are replaced whole, so that a shorter one removes entries. */
function mergeAppPreferences(
  current: AppPreferences,
  changes: PartialAppPreferences,
): AppPreferences {
  return mergeJsonDeep(current, changes);
}

/** An empty name keeps the current one. */
export function mergeCustomerPreferences(
  current: CustomerPreferences,
  changes: PartialCustomerPreferences,
): CustomerPreferences {
  return {
    appPreferences: mergeAppPreferences(current.appPreferences, changes.appPreferences ?? {}),
    name: changes.name || current.name,
  };
}

/** Adds the modules that the stored dashboard does not know yet, and leaves out those that are gone. */
export function completeDashboard(
  stored?: Partial<DashboardPreferences> | null,
): DashboardPreferences {
  // The filter drops empty entries and also makes a copy, so that the splice below leaves the
  // stored list untouched.
  const completed = stored?.modules?.filter(Boolean) ?? [];
  // A missing module goes in at its own index in supportedModules, while retired modules are still
  // in the list. A stored Graph, InOut gets PrimaryAccount at 0, BillPlanner at 1, CashFlow at 2
  // and SpendingFootprint at 4, which gives PrimaryAccount, BillPlanner, CashFlow, Graph,
  // SpendingFootprint, InOut.
  supportedModules.forEach((type, place) => {
    if (!completed.some((module) => module.type === type)) {
      completed.splice(place, 0, enable(type));
    }
  });
  return {
    modules: completed.filter(({ type }) => supportedModules.includes(type)),
    surpriseGreetings: stored?.surpriseGreetings ?? true,
  };
}

/**
 * The order sets where completeDashboard puts a module that is missing; a type left out here
 * disappears from stored dashboards.
 */
const supportedModules: DashboardModules[] = [
  PrimaryAccount,
  BillPlanner,
  CashFlow,
  InOut,
  SpendingFootprint,
  Graph,
];

/** A module that the dashboard does not list is shown. */
export function isDashboardModuleEnabled(
  { modules }: Partial<DashboardPreferences>,
  type: DashboardModules,
): boolean {
  // A missing list counts as shown, too; only a stored false hides a module.
  return modules?.find((module) => module.type === type)?.enabled ?? true;
}

/** -1 when the dashboard does not list it. */
export function getDashboardModulePosition(
  { modules = [] }: Partial<DashboardPreferences>,
  type: DashboardModules,
): number {
  return modules.findIndex((module) => module.type === type);
}

/**
 * A function declaration, since the defaults above call it while the module is still loading.
 */
function enable(type: DashboardModules): DashboardModule {
  return { enabled: true, type };
}
