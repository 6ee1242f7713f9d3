/*
 * Plays the money rain animation and stores the preferences that govern it. `playOnPayday` decides
 * whether it is due from the pay cycle and the stored preferences, then plays it through
 * `preview`. The day is stored when the animation is dismissed, and that entry keeps it from
 * playing again on the same day. The pay cycle settings page uses the same service for its
 * preview, tracking and saving.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { isToday, parseISO } from 'date-fns';
import { AnalyticsEventType } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import type { AppPreferences } from '../../data/customer/customer-preferences';
import { CustomerPreferencesActions } from '../../data/customer/customer-preferences.actions';
import { selectPayCyclePreferences } from '../../data/customer/customer-preferences.selectors';
import { getNextPayday } from '../../data/insights/pay-day';
import { PayCycleStore } from '../../data/pay-cycle/pay-cycle.store';
import { FullScreenAnimationService } from '../../design-system/foundation/animation/full-screen-animation.service';

/** It rains money on the home page, once on each payday. */
@Service()
export class MoneyRainService {
  private readonly store = inject(Store);
  private readonly trackingService = inject(TrackingService);
  private readonly fullScreenAnimationService = inject(FullScreenAnimationService);
  private readonly payCycle = inject(PayCycleStore).activePayCycle;
  private readonly preferences = this.store.selectSignal(selectPayCyclePreferences);

  playOnPayday(): void {
    // The default counts a customer who never chose as having it switched on.
    const { showMoneyRain = true, moneyRainLatestPayday } = this.preferences() ?? {};
    // Without a next payday the comparison is with undefined and gives false, so nothing plays.
    const isPayday = getNextPayday(this.payCycle())?.daysUntilPayday === 0;
    // `isToday` goes by the device's local day. A rain stored yesterday at 23:50 local time
    // doesn't hold back one today.
    const hasRained = !!moneyRainLatestPayday && isToday(parseISO(moneyRainLatestPayday));
    if (isPayday && showMoneyRain && !hasRained) {
      // Taken before the animation starts, so one that runs past midnight still counts for the day
      // it began.
      const now = new Date().toISOString();
      this.trackingService.trackNamedEvent(
        AnalyticsEventType.pageView,
        'Pay cycle money rain animation shown',
      );
      this.preview(() => this.save({ moneyRainLatestPayday: now }));
    }
  }

  /**
   * Without `onDismiss` nothing is stored, so a mere preview doesn't use up the day's rain.
   */
  preview(onDismiss?: () => void): void {
    const animation = { light: 'purple-rain-light', dark: 'purple-rain-dark' } as const;
    void this.fullScreenAnimationService.show(animation, onDismiss);
  }

  /**
   * Tracks and saves at once. A form that saves later calls `trackSwitch` and `save` separately.
   */
  switch(showMoneyRain: boolean): void {
    this.trackSwitch(showMoneyRain);
    this.save({ showMoneyRain });
  }

  trackSwitch(isOn: boolean): void {
    this.trackingService.trackButton(`Click on money rain toggled ${isOn ? 'on' : 'off'}`);
  }

  /**
   * Sends just the fields given, so a caller can change one preference without knowing the others.
   */
  save(payCycle: Partial<AppPreferences['payCycle']>): void {
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({ payload: { payCycle } }),
    );
  }
}
