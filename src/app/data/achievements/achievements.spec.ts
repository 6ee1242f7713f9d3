/*
 * Follows achievements from the finished task to the tile on the screen. The first three tests run
 * the store and effects against a mocked backend, and depend on the order of events, since tasks
 * done before the preferences have loaded are held back until then. The last two call the mapping
 * functions directly, without a store.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { DialogService } from '../../core/overlays/dialog.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { AuthActions } from '../../core/store/auth.actions';
import { coreReducers } from '../../core/store/core-state';
import { AccountsActions } from '../accounts/accounts.actions';
import { provideAccountsState } from '../accounts/provide-accounts-state';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { selectAchievementsPreferences } from '../customer/customer-preferences.selectors';
import { provideCustomerState } from '../customer/provide-customer-state';
import { provideReferralCampaignState } from '../referral/provide-referral-campaign-state';
import { AchievementActionService } from './achievement-action.service';
import { mapAchievementCategoryData, mapAchievementsResponse } from './achievement-categories';
import { selectAchievements } from './achievements.slice';
import { provideAchievementsState } from './provide-achievements-state';

/**
 * Includes the accounts, customer and referral features because the tests send actions and read
 * state across all of them. DialogService is an empty object, so calling a method on it would
 * throw.
 */
function setUp() {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideStore(coreReducers),
      provideEffects(),
      provideAccountsState(),
      provideCustomerState(),
      provideAchievementsState(),
      provideReferralCampaignState(),
      { provide: DialogService, useValue: {} },
    ],
  });
  const store = TestBed.inject(Store);
  const completed = store.selectSignal(selectAchievementsPreferences);
  return {
    store,
    bank: TestBed.inject(HttpTestingController),
    achievements: TestBed.inject(AchievementActionService),
    ids: () => completed().completed.map(({ id }) => id),
    // Plays the reply with the customer's preferences. Without ids the list counts as loaded and
    // empty, which differs from not loaded yet.
    loadPreferences: (...done: string[]) => {
      const entries = done.map((id) => ({ id, timestamp: '2026-01-01' }));
      const appPreferences = { achievements: { completed: entries } };
      store.dispatch(
        CustomerPreferencesActions.getCustomerPreferencesSuccess({ payload: { appPreferences } }),
      );
    },
  };
}
/**
 * A timer without delay fires after the pending promise callbacks, so work that was put off has
 * run before the test looks.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

it('adds what is done during the log-in to the earlier list, each task once', async () => {
  const { store, ids, achievements, loadPreferences } = setUp();
  const payload = { goalId: 'g' } as never;
  store.dispatch(AccountsActions.createSavingsGoalSuccess({ payload }));
  achievements.completeAchievement('setUpPayCycle', 'categoryMaximiseMoney');
  await settled();
  expect(ids()).toEqual([]);

  loadPreferences('categorySecurity.verifyEmail');
  await settled();
  // The loaded entry comes first, then the waiting ones in the order they were done. The action
  // earns setSavingsTarget in two categories, but once it is listed under categoryKickstartSavings
  // the second, categoryMaximiseMoney, adds nothing.
  expect(ids()).toEqual([
    'categorySecurity.verifyEmail',
    'categoryKickstartSavings.setSavingsTarget',
    'categoryMaximiseMoney.setUpPayCycle',
  ]);
});

it('gives the next customer nothing of what the last one did before the logout', async () => {
  const { store, ids, achievements, loadPreferences } = setUp();
  achievements.completeAchievement('activateCard', 'categoryEssentials');
  store.dispatch(AuthActions.logout());
  // Loading the list after the logout would add activateCard to it if the logout had not dropped
  // the waiting tasks.
  loadPreferences();
  await settled();
  expect(ids()).toEqual([]);
});

it('remembers that nobody invited the customer, and leaves the campaign out', async () => {
  const { store, bank, ids, achievements, loadPreferences } = setUp();
  const payload = { customerId: 'c1', userId: 'u1' };
  // The progress is requested by userId, so this must come first; the address below ends in u1,
  // not c1.
  store.dispatch(ClientStorageActions.getClientStorageSuccess({ payload }));
  achievements.getAchievementsAndReferral();
  const tasks = [{ achievementId: 'setUpPayId' }, { achievementId: 'activateCard' }];
  bank.expectOne('/api/achievements').flush([
    { categoryId: 'categoryCampaignReferral', achievements: [] },
    { categoryId: 'categoryEssentials', achievements: tasks },
  ]);
  // Only the preferences know what is done.
  loadPreferences('categoryEssentials.setUpPayId');
  // A 404 with this code counts as an answer: the bare category id is then stored as completed,
  // without a task after it.
  bank
    .expectOne('/api/campaigns/progress/u1')
    .flush(
      { stackError: { code: 'CXE_CAMPAIGN-CAMPAIGN_PROGRESS_NOT_FOUND' } },
      { status: 404, statusText: 'Not found' },
    );
  await settled();
  expect(ids()).toContain('categoryCampaignReferral');
  // toMatchObject also compares the length of arrays, so this proves that the campaign category is
  // gone.
  expect(store.selectSignal(selectAchievements)()).toMatchObject([
    {
      categoryId: 'categoryEssentials',
      achievements: [{ hasBeenAchieved: true }, { hasBeenAchieved: false }],
    },
  ]);
});

// Of 3 required purchases, 2 show as 2, 5 are capped at 3, and a paid bonus shows 3 even after 1.
// All rows share one expiryDate, so the date alone cannot decide isExpired.
it.each([
  ['NOT PROCESSED - TO BE PAID', 2, { completedStepCount: 2, isExpired: false }],
  ['NOT PROCESSED - TO BE PAID', 5, { completedStepCount: 3, isExpired: false }],
  ['PROCESSED - PAID', 1, { completedStepCount: 3, isExpired: false }],
  ['PROCESSED - NOT ELIGIBLE', 0, { completedStepCount: 0, isExpired: true }],
])('shows a campaign "%s" with %s purchases as %o', (status, numberOfTransactionsDone, tile) => {
  const referralProgress = {
    status,
    numberOfTransactionsDone,
    expiryDate: '2025-07-01',
    hurdles: { params: { count: 3 } },
    referredAmount: { amount: 50 },
  } as never;
  const reply = [{ categoryId: 'categoryCampaignReferral', achievements: [] }] as never;
  const known = {
    completed: [],
    referralProgress,
    binaryVersion: '',
    hasLowBalanceAlerts: true,
  };
  expect(mapAchievementCategoryData(mapAchievementsResponse(reply, known))).toMatchObject([
    {
      tileHeader: 'Earn $50 bonus',
      tileSubtitle: 'Make 3 eligible purchases with your card by 1st July 2025',
      totalStepCount: 3,
      ...tile,
    },
  ]);
});

it('leaves out what the installed version does not have', () => {
  const task = (achievementId: string, minimumAppVersion?: string) => ({
    achievementId,
    minimumAppVersion,
  });
  // With 11.190.0 installed, activateCard passes and setUpPayId is too new. setUpLowBalanceAlert
  // drops out because hasLowBalanceAlerts is false, 'new' because its id is unknown, and
  // categoryNew as a whole, although its task is known.
  const reply = [
    {
      categoryId: 'categoryEssentials',
      achievements: [
        task('activateCard', '11.188.3'),
        task('setUpPayId', '11.200.0'),
        task('setUpLowBalanceAlert'),
        task('new'),
      ],
    },
    { categoryId: 'categoryNew', achievements: [task('activateCard')] },
  ] as never;
  const known = {
    completed: [],
    referralProgress: null,
    binaryVersion: '11.190.0',
    hasLowBalanceAlerts: false,
  };
  const shown = mapAchievementsResponse(reply, known);
  expect(shown.map(({ achievements }) => achievements.map((a) => a.achievementId))).toEqual([
    ['activateCard'],
  ]);
});
