/*
 * Checks that the guard recovers from a failed load. Each case puts a failure into a store with
 * the real slice and effects, then runs the guard against a fake service that either answers or
 * fails again. The reload thus travels the real way, from action through effect to state, before
 * the guard's verdict is read.
 */
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideState, provideStore, Store } from '@ngrx/store';
import { firstValueFrom, Observable, of, throwError } from 'rxjs';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSlice } from '../../../core/storage/client-storage.slice';
import { AchievementActionService } from '../../../data/achievements/achievement-action.service';
import { ReferralCampaignEffects } from '../../../data/referral/referral-campaign.effects';
import { ReferralCampaignService } from '../../../data/referral/referral-campaign.service';
import {
  ReferralCampaignActions,
  referralCampaignSlice,
} from '../../../data/referral/referral-campaign.slice';
import { referralCampaignGuard } from './referral-campaign.guard';

it.each([
  ['campaigns', () => ReferralCampaignActions.getReferralCampaignError({ payload: 'No' }), true],
  ['code', () => ReferralCampaignActions.getReferralCampaignCodeError({ payload: 'No' }), true],
  [
    'campaigns, and still does',
    () => ReferralCampaignActions.getReferralCampaignError({ payload: 'No' }),
    false,
  ],
])('a link asks again for what failed before: the %s', async (_, failure, works) => {
  const campaign = { campaignId: '1', campaignType: 'refer-a-friend' };
  const navigateToRoot = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      provideState(clientStorageSlice),
      provideState(referralCampaignSlice),
      provideEffects(ReferralCampaignEffects),
      { provide: AchievementActionService, useValue: {} },
      { provide: RoutingService, useValue: { navigateToRoot } },
      {
        provide: ReferralCampaignService,
        useValue: {
          // With works set to false the retry fails too, and the guard must answer false instead
          // of waiting on.
          getCampaigns: () => (works ? of([campaign]) : throwError(() => ({ status: 500 }))),
          getCode: () => of({ code: 'ALEX001' }),
        },
      },
    ],
  });
  // The failure must be in the state before the guard runs, because the guard looks for old errors
  // once, at its start.
  TestBed.inject(Store).dispatch(failure());
  // The guard calls inject, hence the injection context; it reads no arguments, so null will do.
  const allowed = TestBed.runInInjectionContext(() => referralCampaignGuard(null!, null!));
  expect(await firstValueFrom(allowed as Observable<boolean>)).toBe(works);
  expect(navigateToRoot).toHaveBeenCalledTimes(works ? 0 : 1);
});
