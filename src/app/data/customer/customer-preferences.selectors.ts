/*
 * Gives read access to the preferences, from the slice and from the copy on the device.
 * selectCustomerPreferences decides which of the two counts; the nickname, the app preferences and
 * their parts are derived from it, so none of them has to know about the copy. The selectors for
 * loading and saving read the slice's own fields. For the two period views, a start day kept
 * separately on the device can fill in for a missing frequency.
 */
import { createSelector } from '@ngrx/store';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import type { AppPreferences, PeriodPreferences } from './customer-preferences';
import { InsightsFrequency } from './preference-values';
import { mergeCustomerPreferences } from './customer-preferences-document';
import { selectCustomerFirstName } from './customer-details.selectors';
import { customerPreferencesSlice } from './customer-preferences.slice';

const storageEntry = clientStorageSelectors.selectGetUnsecureClientStorageByKey;

/**
 * createFeature names a selector after each state key, so these names follow the keys given to
 * operation in the slice, and a key renamed there must be renamed here.
 */
export const {
  selectCustomerPreferencesGetting,
  selectCustomerPreferencesGettingError,
  selectCustomerPreferencesGotten,
  selectCustomerPreferencesSyncing,
  selectCustomerPreferencesSync: selectCustomerPreferencesSynced,
  selectCustomerPreferencesSyncingError,
  selectUpdateNicknameLoading,
  selectUpdateNicknameSuccess,
  selectUpdateNicknameError,
} = customerPreferencesSlice;

/**
 * Null until a load has succeeded; a load answered from the fresh copy on the device counts as
 * well.
 */
export const selectHeldPreferences = customerPreferencesSlice.selectHeldPreferences;

/** The copy on the device stands in until something was loaded. */
export const selectCustomerPreferences = createSelector(
  customerPreferencesSlice.selectCustomerPreferences,
  selectHeldPreferences,
  storageEntry('cachedCustomerPreferences'),
  (preferences, held, cached) =>
    cached && !held ? mergeCustomerPreferences(preferences, cached) : preferences,
);

/** Until then the customer sees the defaults. */
export const selectCustomerPreferencesKnown = createSelector(
  selectHeldPreferences,
  storageEntry('cachedCustomerPreferences'),
  (held, cached) => !!(held || cached),
);

/**
 * True after a failed load as well, so that nobody waits for an answer that will not come.
 */
export const selectCustomerPreferencesResponded = createSelector(
  selectCustomerPreferencesGotten,
  selectCustomerPreferencesGettingError,
  (gotten, error) => gotten || !!error,
);

/** The log-in waits for this. Where the load failed, the customer goes on with the defaults. */
export const selectCustomerPreferencesReady = createSelector(
  storageEntry('cachedCustomerPreferences'),
  selectCustomerPreferencesResponded,
  (cached, responded) => !!cached || responded,
);

export const selectAppPreferences = createSelector(
  selectCustomerPreferences,
  ({ appPreferences }) => appPreferences,
);
export const selectCustomerNickname = createSelector(selectCustomerPreferences, ({ name }) => name);
/** The first name of whoever has not chosen a nickname. */
export const selectCustomerCallName = createSelector(
  selectCustomerNickname,
  selectCustomerFirstName,
  (nickname, firstName) => nickname || firstName,
);

/**
 * Meant to be called once per part at the top level, as below: each call makes a selector with a
 * memo of its own, which callers share only by sharing the constant.
 */
const selectPart = <Key extends keyof AppPreferences>(key: Key) =>
  createSelector(selectAppPreferences, (preferences) => preferences[key]);
/**
 * The card expiry part may be absent from the document, in which case its entries read as
 * undefined.
 */
const selectCardExpiry = <Key extends keyof NonNullable<AppPreferences['cardExpiry']>>(key: Key) =>
  createSelector(selectPart('cardExpiry'), (preferences) => preferences?.[key]);

export const selectAccountListPreferences = selectPart('accountList');
export const selectAchievementsPreferences = selectPart('achievements');
export const selectAppNotificationPreferences = selectPart('appNotificationPreferences');
export const selectBillPlannerPreferences = selectPart('billPlanner');
export const selectDashboardPreferences = selectPart('dashboard');
export const selectModalsDisplayed = selectPart('modalsDisplayed');
export const selectPayCyclePreferences = selectPart('payCycle');
export const selectSavingsGraphPreferences = selectPart('savingsGraph');
export const selectSetAsidePreferences = selectPart('setAside');
/**
 * As stored; selectSpendingFootprintPreferences adds the old start day.
 */
export const selectStoredSpendingFootprintPreferences = selectPart('spendingFootprint');

export const selectAccountOrder = createSelector(
  selectAccountListPreferences,
  ({ accountOrder }) => accountOrder,
);

/**
 * Undefined until the list of completed achievements has this entry.
 */
export const selectCampaignReferralCompletion = createSelector(
  selectAchievementsPreferences,
  ({ completed }) => completed.find(({ id }) => id === 'categoryCampaignReferral'),
);
export const selectBillPlannerActionTilesVisibility = createSelector(
  selectBillPlannerPreferences,
  ({ actionTilesVisibility }) => actionTilesVisibility,
);
export const selectSavingsGraphTimeFrame = createSelector(
  selectSavingsGraphPreferences,
  ({ selectedTimeFrame }) => selectedTimeFrame,
);
export const selectSavingsGraphAccounts = createSelector(
  selectSavingsGraphPreferences,
  ({ accounts }) => accounts,
);

export const selectMailingAddressConfirmationDate = selectCardExpiry(
  'mailingAddressConfirmationDate',
);
export const selectCardNewDetailsSeenConfirmations = selectCardExpiry(
  'cardNewDetailsSeenConfirmations',
);
export const selectCardReceivedConfirmations = selectCardExpiry('cardReceivedConfirmations');
export const selectCardNotNeededConfirmations = selectCardExpiry('cardNotNeededConfirmations');

/**
 * A stored frequency wins over the old start day, which counts only where the frequency is empty.
 */
export const selectSpendingFootprintPreferences = createSelector(
  selectStoredSpendingFootprintPreferences,
  storageEntry('insightsSpendingFootprintStartDay'),
  (stored, startDay) => (stored.frequency || !startDay ? stored : monthlyFrom(startDay)),
);

/**
 * Without a stored frequency, an old start day of 15 gives a monthly frequency with value '15',
 * the stored accounts or an empty list, and 12 periods, the same number as in the defaults.
 */
export const selectInOutPreferences = createSelector(
  selectPart('inOut'),
  storageEntry('insightsInAndOutStartDay'),
  (stored, startDay): AppPreferences['inOut'] =>
    stored.frequency || !startDay
      ? stored
      : { ...monthlyFrom(startDay), accounts: stored.accounts ?? [], numberOfPeriods: 12 },
);

export const selectInOutAccounts = createSelector(
  selectInOutPreferences,
  ({ accounts }) => accounts,
);

/** Earlier versions kept only the day of the month, and on the device. */
function monthlyFrom(startDay: string): PeriodPreferences {
  // The conversion keeps the value a text even where the device gives back a number.
  return { frequency: InsightsFrequency.MONTHLY, value: String(startDay) };
}
