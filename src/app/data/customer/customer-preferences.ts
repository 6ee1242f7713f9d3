import type { DashboardModules } from '../../core/model/widgets';
import type {
  AccountListGroupBy,
  BillPlannerActionTile,
  BillPlannerTab,
  InsightsFrequency,
  SavingsGraphTimeFrame,
} from './preference-values';

/** The customer's own settings of the app. The back end keeps them for all of the customer's devices. */
export interface CustomerPreferences {
  appPreferences: AppPreferences;
  /** The nickname that the customer chose. */
  name: string | null;
}

/** The copy on the device. */
export interface CachedCustomerPreferences extends CustomerPreferences {
  /** ISO time at which the back end last had the same. */
  updated: string;
}

/** Times are ISO texts. */
export interface AppPreferences {
  accountList: {
    /** Ids of the own accounts. */
    accountOrder: string[];
    groupBy: AccountListGroupBy;
  };
  achievements: { completed: CompletedAchievement[] };
  /** What the customer wants to be told by push message, by preference id. */
  appNotificationPreferences: { pushNotificationPreferences: Record<string, boolean> };
  billPlanner: {
    actionTilesVisibility: Record<BillPlannerActionTile, boolean>;
    /** True until the introduction has been seen, as all of these. */
    billPlannerFirstLanding: boolean;
    /** The version of the introduction that was seen. */
    billPlannerVersion?: number;
    selectedTab: BillPlannerTab;
    spottedBillsFirstLanding: boolean;
  };
  dashboard: DashboardPreferences;
  inOut: PeriodPreferences & {
    /** All accounts when empty. */
    accounts: string[];
    actionTileEnabled?: boolean;
    numberOfPeriods: number;
  };
  modalsDisplayed: { rebrandInfo: boolean };
  payCycle: {
    payCycleFirstLanding: boolean;
    showMoneyRain: boolean;
    /** When it last rained: once on each payday. */
    moneyRainLatestPayday?: string;
  };
  savingsGraph: {
    /** All accounts when empty. */
    accounts: string[];
    selectedTimeFrame?: SavingsGraphTimeFrame;
  };
  setAside: { splitIncomeFirstLanding: boolean };
  spendingFootprint: PeriodPreferences;
  version: number;
  cardExpiry?: {
    mailingAddressConfirmationDate?: string;
    cardReceivedConfirmations?: CardConfirmation[];
    cardNewDetailsSeenConfirmations?: CardConfirmation[];
    cardNotNeededConfirmations?: CardConfirmation[];
  };
}

/** What changes: objects may be partial, lists are whole. */
export type PartialAppPreferences = {
  [Key in keyof AppPreferences]?: Partial<AppPreferences[Key]>;
};

export interface PartialCustomerPreferences {
  appPreferences?: PartialAppPreferences;
  name?: string | null;
}

export interface CompletedAchievement {
  /** "category.achievement". The referral campaign's record has the category alone. */
  id: string;
  timestamp: string;
  manuallyCompleted?: boolean;
  /** Of a customer whom nobody invited, the status alone. */
  details?: {
    status: string;
    expiryDate?: string;
    numberOfTransactionsDone?: number;
    numberOfTransactionsHurdle?: number;
    referralCode?: string;
    referredAmount?: number;
  };
}

export interface DashboardPreferences {
  /** In the order on the screen. */
  modules: DashboardModule[];
  /** Greetings for the day, the weekday or the birthday, beside the plain ones. */
  surpriseGreetings: boolean;
}

export interface DashboardModule {
  enabled: boolean;
  type: DashboardModules;
}

export interface PeriodPreferences {
  frequency: InsightsFrequency;
  /** The periods follow the active pay cycle. */
  frequencyPreferenceIsPayCycle?: boolean;
  /** The first day: "15" of the month, "2026-03-02" of a fortnight, "Monday" of the week. */
  value: string | null;
}

export interface CardConfirmation {
  cardId: string;
  expiryDate: string;
}
