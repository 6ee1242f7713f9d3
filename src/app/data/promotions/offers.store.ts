/*
 * Merges three sources of tiles into one sorted signal, `offers`. The bank's tiles arrive through
 * `getOffers`, which stores the reply in `fromBank`; the referral campaign comes from the global
 * store and the promotion from `RunningPromotionService`. A failed call is caught inside the
 * `switchMap` and before the `tap`, so it stores an empty list and `getOffers` keeps working for
 * later calls.
 */
import { computed, inject } from '@angular/core';
import { patchState, signalStore, withComputed, withMethods, withState } from '@ngrx/signals';
import { rxMethod } from '@ngrx/signals/rxjs-interop';
import { Store } from '@ngrx/store';
import { catchError, of, switchMap, tap } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { PageKey } from '../../core/routing/page-key';
import { withReset } from '../../core/store/with-reset';
import type { ReferralCampaign } from '../referral/referral-campaign';
import { selectActiveReferralCampaign } from '../referral/referral-campaign.selectors';
import type { Offer } from './promotion';
import { RunningPromotionService } from './running-promotion.service';

/** What the home page offers: the bank's tiles, the referral campaign and the running promotion. */
export const OffersStore = signalStore(
  { providedIn: 'root' },
  withState({ fromBank: null as Offer[] | null }),
  withComputed(
    (
      { fromBank },
      promotion = inject(RunningPromotionService),
      campaign = inject(Store).selectSignal(selectActiveReferralCampaign),
    ) => ({
      offers: computed(() => {
        const active = campaign();
        // Content alone is not enough: outside its dates the promotion gives no tile, and a
        // promotion may also have no tile data.
        const tile = promotion.isRunning() ? promotion.content()?.infoTileData : undefined;
        // Before the first reply `fromBank` is null and counts as no tiles. The sort works on a
        // new array, not on the stored one, and it is stable: with bank tiles of weight 0, 1 and
        // 3, the referral tile of weight 1 comes third.
        return [
          ...(fromBank() ?? []),
          ...(active ? [createReferralCampaignOffer(active)] : []),
          ...(tile ? [tile] : []),
        ]
          .filter(({ type }) => type === 'default')
          .sort((a, b) => a.weight - b.weight);
      }),
    }),
  ),
  withReset(),
  withMethods((store, api = inject(ApiClient)) => ({
    /** Without an answer the others are shown alone. */
    getOffers: rxMethod<void>(
      switchMap(() =>
        api.getList<Offer>('offers', {}, { needs: ['data'] }).pipe(
          catchError(() => of([])),
          tap((fromBank) => patchState(store, { fromBank })),
        ),
      ),
    ),
  })),
);

/**
 * The type must be `default`, or the filter in `offers` would drop the tile.
 */
const createReferralCampaignOffer = ({ content: { tile } }: ReferralCampaign): Offer => ({
  id: 'REFER_A_FRIEND',
  title: tile.heading,
  type: 'default',
  weight: 1,
  data: {
    description: tile.body,
    imageId: 'referFriend',
    imageAltText: 'Refer a friend',
    pagePath: PageKey.ReferralCampaignPage,
  },
});
