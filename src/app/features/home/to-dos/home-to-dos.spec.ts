/*
 * Tests the to-do list against a real store: actions are dispatched as if the responses had come
 * in, and the ids of the resulting tiles are compared in order. setUp fakes a phone whose system
 * will soon be left out, with the days until then as the only thing that varies. The service reads
 * signals, so the list can be checked right after each dispatch.
 */
import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { addDays, format } from 'date-fns';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { coreReducers } from '../../../core/store/core-state';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AchievementsActions } from '../../../data/achievements/achievements.actions';
import { achievementsSlice } from '../../../data/achievements/achievements.slice';
import { cardsSlice } from '../../../data/cards/cards.slice';
import { CustomerDetailsActions } from '../../../data/customer/customer-details.actions';
import { customerDetailsSlice } from '../../../data/customer/customer-details.slice';
import { customerPreferencesSlice } from '../../../data/customer/customer-preferences.slice';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { insightsSlice } from '../../../data/insights/insights.slice';
import { payIdSlice } from '../../../data/pay-id/pay-id.slice';
import { HomeToDosService } from './home-to-dos.service';

/**
 * Gives back the store and a function that reads the ids afresh at each call. The number of days
 * decides whether the upgrade to-do appears: 60 is the last value that does, 61 the first that
 * doesn't.
 */
function setUp(daysLeft: number) {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      ...[accountsFeature, achievementsSlice, cardsSlice, customerDetailsSlice].map((slice) =>
        provideState(slice as typeof accountsFeature),
      ),
      provideState(customerPreferencesSlice),
      provideState(insightsSlice),
      provideState(payIdSlice),
    ],
  });
  // Counted from today, so the tests don't depend on the day they run.
  const endDate = format(addDays(new Date(), daysLeft), 'yyyy-MM-dd');
  // The same value is returned for whatever JSON flag is asked for.
  vi.spyOn(TestBed.inject(FeatureFlagService), 'getFeatureFlagJsonValue').mockReturnValue({
    existing: { android: [{ endDate, minCompatibleOS: '9' }] },
  });
  // Version 8 lies below the minimum of 9 above, and isAndroidNative is what upgradeAndroid looks
  // at. Without either the upgrade to-do would not be expected.
  TestBed.inject(AppMetadataService).update({
    platform: 'android',
    isAndroidNative: true,
    deviceVersion: '8',
  });
  const store = TestBed.inject(Store);
  const toDos = TestBed.inject(HomeToDosService);
  // Undefined while tiles is null, so a test can tell "not known yet" from an empty list.
  return { store, names: () => toDos.tiles()?.map(({ id }) => id) };
}

/**
 * Enough to count as a response. FUND_ACTION still gets its tile, as fundAccount falls back to a
 * default name when it finds no account.
 */
const accounts = { internalAccounts: [], externalAccounts: [] };
/**
 * The id is what gets dismissed, the name picks the kind and the weight sets the place.
 */
const todo = (actionId: string, actionName: string, weight: number) => ({
  actionId,
  actionName,
  weight,
  actionType: '',
});

// Of the four records, WATER_THE_PLANTS has the highest weight but no kind, and "gone" is
// dismissed. That leaves fund with 0.8 before interest with 0.5, whose name is in lower case on
// purpose of the lookup. The upgrade is in the dismissed list too, yet stays because its tile
// can't be dismissed.
it('lists what is asked by weight, without what is dismissed or not known', () => {
  const { store, names } = setUp(60);
  const todos = [
    todo('interest', 'bonus_interest_action', 0.5),
    todo('later', 'WATER_THE_PLANTS', 20),
    todo('fund', 'FUND_ACTION', 0.8),
    todo('gone', 'FUND_ACTION', 0.9),
  ];
  store.dispatch(
    ClientStorageActions.getClientStorageSuccess({
      payload: {
        dismissedToDoTiles: ['gone', 'PayID', 'ForceUpgradeAndroid', 'PushNotifications'],
      },
    }),
  );
  store.dispatch(InsightsActions.getInsightsSuccess({ payload: { todos, upcomingPayments: [] } }));
  // The to-dos are there but the accounts are not, so the list is still null. Achievements were
  // not requested and don't hold it back.
  expect(names()).toBeUndefined();
  store.dispatch(AccountsActions.getAllAccountsSuccess({ payload: accounts }));
  // Nobody can dismiss that the app will stop working.
  expect(names()).toEqual(['ForceUpgradeAndroid', 'fund', 'interest']);
});

// Nothing is dismissed here, so the two to-dos that the app adds by itself show up around the
// record with weight 0.1: one sorts before it, the other after. At 61 days the upgrade stays out.
it('asks for push messages before what the bank asks as urgently, and says nothing yet of a far change', () => {
  const { store, names } = setUp(61);
  const todos = [todo('fund', 'FUND_ACTION', 0.1)];
  store.dispatch(InsightsActions.getInsightsSuccess({ payload: { todos, upcomingPayments: [] } }));
  store.dispatch(AccountsActions.getAllAccountsSuccess({ payload: accounts }));
  expect(names()).toEqual(['PushNotifications', 'fund', 'PayID']);
});

it('leaves the tasks of setting up the app to their own pages, also when all are ticked off', () => {
  const { store, names } = setUp(61);
  // This mock also answers for every flag read through getFeatureFlagValue. For pingMigration the
  // date is none of the values that enableNewPasskey accepts, so that to-do stays away.
  vi.spyOn(TestBed.inject(FeatureFlagService), 'getFeatureFlagValue').mockReturnValue('2020-01-01');
  store.dispatch(
    CustomerDetailsActions.getCustomerDetailsSuccess({
      payload: { dateCreated: '2025-01-01' } as never,
    }),
  );
  // One achievement is enough for the set-up tasks to count as present. It is already achieved, to
  // show that this makes no difference.
  const achievements = [{ achievementId: 'setUpPayId', hasBeenAchieved: true }];
  store.dispatch(
    AchievementsActions.getAchievementsSuccess({ payload: [{ achievements }] as never }),
  );
  store.dispatch(InsightsActions.getInsightsSuccess({ payload: { upcomingPayments: [] } }));
  store.dispatch(AccountsActions.getAllAccountsSuccess({ payload: accounts }));
  // An empty array and not undefined: the list is known. PushNotifications and PayID, listed in
  // the test before, are missing because both are set-up tasks.
  expect(names()).toEqual([]);
});
