/*
 * Joins the flag that dates a promotion with the contents in the store, by the promotion's name.
 */
import { computed, inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../core/flags/feature-flag.service';
import { isPromotionWindowOpen, type PromotionConfig } from './promotion';
import { promotionsSlice } from './promotions.slice';

/** The promotion that the bank has dated: its content, and whether it runs today. */
@Service()
export class RunningPromotionService {
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly promotions = inject(Store).selectSignal(promotionsSlice.selectPromotions);

  readonly config = computed(() =>
    this.featureFlagService.getFeatureFlagJsonValue<PromotionConfig | null>('promotion', null),
  );
  /**
   * Undefined until the contents are loaded, or when they hold no entry of that name.
   */
  readonly content = computed(() => this.promotions()?.[this.config()?.name ?? '']);

  /**
   * A method and not a computed, because the answer depends on the clock, which is no signal.
   */
  isRunning(): boolean {
    // The config may be null; the empty object then leaves both dates undefined instead of
    // throwing.
    const { startDate, endDate } = this.config() ?? {};
    return isPromotionWindowOpen(startDate, endDate);
  }
}
