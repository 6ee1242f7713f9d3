/*
 * Checks which rows settingsMenu offers for a given environment and joining date. Each case builds
 * the stores it needs, asks for the menu, fills in the customer and the achievements, and then
 * looks for one id among the rows of all groups.
 */
import { provideHttpClient } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { provideEffects } from '@ngrx/effects';
import { provideStore, Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { EnvironmentName } from '../../../core/config/environment-config';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { coreReducers } from '../../../core/store/core-state';
import { provideAccountsState } from '../../../data/accounts/provide-accounts-state';
import { AchievementsActions } from '../../../data/achievements/achievements.actions';
import { provideAchievementsState } from '../../../data/achievements/provide-achievements-state';
import { ChatService } from '../../../data/chat/chat.service';
import { provideCustomerState } from '../../../data/customer/provide-customer-state';
import { CustomerDetailsActions } from '../../../data/customer/customer-details.actions';
import { provideReferralCampaignState } from '../../../data/referral/provide-referral-campaign-state';
import { settingsMenu } from './settings-menu';

// Each flag is on and the date flag is 2025-06-01. Who joined on that very day gets no set-up row,
// and who joined a day later does, which pins the comparison as strictly after. The payment-limits
// row stays away although its flag is on, because no accounts are ever loaded here.
it.each<[shown: string, isShown: boolean, environment: EnvironmentName, joined: string]>([
  ['deregister-device', true, 'local', '2026-01-01'],
  ['deregister-device', false, 'production', '2026-01-01'],
  ['staff-perks', false, 'production', '2026-01-01'],
  ['staff-perks', true, 'staff', '2026-01-01'],
  ['set-up-your-app', true, 'production', '2025-06-02'],
  ['set-up-your-app', false, 'production', '2025-06-01'],
  ['payment-limits', false, 'production', '2026-01-01'],
])('%s: %s in a build for %s, for who joined on %s', (id, isShown, environment, dateCreated) => {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      provideRouter([]),
      provideStore(coreReducers),
      provideEffects(),
      provideAccountsState(),
      provideAchievementsState(),
      provideCustomerState(),
      provideReferralCampaignState(),
      { provide: ChatService, useValue: {} },
      {
        provide: FeatureFlagService,
        useValue: { isFeatureEnabled: () => true, getFeatureFlagValue: () => '2025-06-01' },
      },
    ],
  });
  // Must come before settingsMenu is called, which reads the environment once and keeps it.
  TestBed.inject(AppMetadataService).update({ environment });
  const store = TestBed.inject(Store);
  // The menu function calls inject, so it needs an injection context.
  const groups = TestBed.runInInjectionContext(settingsMenu);
  // Dispatched after the menu was made; its signal follows the store, so the read below sees this
  // customer. The cast lets a payload with just the joining date pass the type check.
  store.dispatch(
    CustomerDetailsActions.getCustomerDetailsSuccess({ payload: { dateCreated } as never }),
  );
  // The menu asks only whether the list of achievements is non-empty, so one category without
  // content is enough.
  const category = { achievements: [] } as never;
  store.dispatch(AchievementsActions.getAchievementsSuccess({ payload: [category] }));
  const ids = groups().flatMap(({ options }) => options.map((option) => option.id));
  expect(ids.includes(id)).toBe(isShown);
});
