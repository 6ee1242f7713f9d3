/*
 * Holds the customer's cash flow choices as signals and mirrors them in one local storage entry
 * that is marked with the customer id. When a customer id becomes known, the matching entry is
 * read over the defaults. Changes go through `updateCashFlowPreferences`, which writes state and
 * storage together. Derived signals combine the choices with accounts and pay cycles into what a
 * request needs, and an effect falls back to months when no pay cycle is set.
 */
import { computed, effect, inject, untracked } from '@angular/core';
import {
  patchState,
  signalStore,
  withComputed,
  withHooks,
  withMethods,
  withState,
} from '@ngrx/signals';
import { Store } from '@ngrx/store';
import { LocalStorageService } from '../../core/storage/local-storage.service';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { authSlice } from '../../core/store/auth.slice';
import { withReset } from '../../core/store/with-reset';
import { selectInternalTransactionAndSavingAccountsIds } from '../accounts/accounts.selectors';
import { keepOwnAccounts } from '../accounts/own-choice';
import { customerDetailsSlice } from '../customer/customer-details.slice';
import { PayCycleStore } from '../pay-cycle/pay-cycle.store';
import { CashFlowFrequency } from './cash-flow';
import { getCashFlowPeriod } from './cash-flow-periods';

export interface CashFlowPreferences {
  /** All accounts when empty. */
  accounts: string[];
  frequency: CashFlowFrequency;
  /** The home page offers to set up a pay cycle. */
  actionTileEnabled: boolean;
  payCycleCallOutDismissed: boolean;
  /** Version of the introduction that was seen; 0 for none. */
  cashFlowVersion: number;
}

/**
 * Also fills the gaps of a stored entry that lacks some of the fields.
 */
const defaults: CashFlowPreferences = {
  accounts: [],
  frequency: CashFlowFrequency.Monthly,
  actionTileEnabled: true,
  payCycleCallOutDismissed: false,
  cashFlowVersion: 0,
};

/**
 * There is one entry for the device: a change by another customer replaces it.
 */
const storageKey = 'cashFlowPreferences';
type StoredPreferences = Partial<CashFlowPreferences> & { customerId?: string };

/** How the customer wants to see the cash flow. It outlives the log-out on this device, for this customer alone. */
export const CashFlowPreferencesStore = signalStore(
  { providedIn: 'root' },
  withState(defaults),
  withComputed(
    ({ accounts, frequency }, payCycles = inject(PayCycleStore), store = inject(Store)) => {
      const ownAccounts = store.selectSignal(selectInternalTransactionAndSavingAccountsIds);
      // Undefined for the fixed frequencies, and also when a pay cycle is chosen but none is
      // active.
      const payCycle = computed(() =>
        frequency() === CashFlowFrequency.PayCycle ? payCycles.activePayCycle() : undefined,
      );
      // With a fortnightly pay cycle `period` is fortnightly. Without an active one,
      // `getCashFlowPeriod` receives undefined and falls back to monthly, in step with
      // `shownFrequency`.
      return {
        accountIds: computed(() => keepOwnAccounts(accounts(), ownAccounts())),
        /** That the periods follow. */
        payCycle,
        /** Until then it is open which periods are meant. */
        periodsKnown: computed(
          () => frequency() !== CashFlowFrequency.PayCycle || !payCycles.loading(),
        ),
        /** Months where the pay cycle could not be loaded. */
        shownFrequency: computed(() =>
          frequency() === CashFlowFrequency.PayCycle && !payCycle()
            ? CashFlowFrequency.Monthly
            : frequency(),
        ),
        period: computed(() => getCashFlowPeriod(frequency(), payCycle()?.data.frequency)),
      };
    },
  ),
  withReset(),
  withMethods((store, localStorage = inject(LocalStorageService), slices = inject(Store)) => {
    const loadedId = slices.selectSignal(customerDetailsSlice.selectCustomerId);
    const storedId = slices.selectSignal(clientStorageSelectors.selectCustomerId);
    const authenticated = slices.selectSignal(authSlice.selectAuthenticated);
    // Empty while nobody is logged in. Logging in again, even as the same customer, is thus a
    // change that makes the effect below read the storage again.
    const customerId = computed(() =>
      authenticated() ? String(loadedId() || storedId() || '') : '',
    );
    // An entry marked '1' gives customer '2' an empty object, so that the defaults apply.
    const stored = (): StoredPreferences => {
      const entry = localStorage.getItem<StoredPreferences>(storageKey);
      return entry?.customerId === customerId() ? entry : {};
    };
    return {
      // Builds on the stored entry, not on the state, so just the fields that were once changed
      // are written. The id comes last and marks the entry for the present customer.
      updateCashFlowPreferences(changes: Partial<CashFlowPreferences>): void {
        patchState(store, changes);
        localStorage.setItem(storageKey, {
          ...stored(),
          ...changes,
          customerId: customerId(),
        });
      },

      _followCustomer(): void {
        // Only the customer id triggers this effect. `untracked` keeps the reads inside from
        // becoming triggers too, which could undo later changes by loading the stored ones over
        // them.
        effect(() => {
          if (customerId()) {
            untracked(() => patchState(store, known(stored())));
          }
        });
      },
    };
  }),
  withMethods((store) => ({
    dismissPayCycleCallOut: () =>
      store.updateCashFlowPreferences({ payCycleCallOutDismissed: true }),
    dismissTile: () => store.updateCashFlowPreferences({ actionTileEnabled: false }),
  })),
  withHooks((store, payCycles = inject(PayCycleStore)) => ({
    onInit(): void {
      store._followCustomer();
      // Without a pay cycle nothing can follow it; a failed load tells nothing.
      effect(() => {
        // `loaded` must be true first: a missing pay cycle says nothing while the load is pending
        // or has failed.
        const isGone = payCycles.loaded() && !payCycles.isPayCycleSet();
        if (isGone && store.frequency() === CashFlowFrequency.PayCycle) {
          // Goes through the update method so that the fallback is stored as well and holds at the
          // next log-in.
          untracked(() =>
            store.updateCashFlowPreferences({ frequency: CashFlowFrequency.Monthly }),
          );
        }
      });
    },
  })),
);

/** Without what other versions of the app have stored beside it. */
const known = (stored: StoredPreferences): CashFlowPreferences => {
  // Stored values win over defaults, and only the five named fields get through. An entry with
  // frequency 'Weekly' and customerId '1' becomes weekly with four defaults, and the id is left
  // out.
  const { accounts, frequency, actionTileEnabled, payCycleCallOutDismissed, cashFlowVersion } = {
    ...defaults,
    ...stored,
  };
  return { accounts, frequency, actionTileEnabled, payCycleCallOutDismissed, cashFlowVersion };
};
