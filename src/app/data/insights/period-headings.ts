import type { PeriodPreferences } from '../customer/customer-preferences';
import { payCycleLabel } from '../customer/preference-values';
import { InsightsHelper } from './insights-periods';
import { getPayCyclePeriods, type PayCycle } from './pay-day';

type Preference = Partial<PeriodPreferences> | null | undefined;

/** How the periods that the customer chose are called. */
export const PeriodHeadingHelper = {
  /** "This month" or "This pay cycle"; without the prefix "Monthly" or "Pay cycle". */
  getMainHeading(
    preference: Preference,
    defaultHeading: string,
    addFrequencyPrefix = true,
    prefix = 'This',
  ): string {
    if (!preference?.frequency) {
      return defaultHeading;
    }
    const followsPayCycle = preference.frequencyPreferenceIsPayCycle;
    if (!addFrequencyPrefix) {
      return followsPayCycle ? payCycleLabel : preference.frequency;
    }
    const period = followsPayCycle
      ? payCycleLabel.toLowerCase()
      : InsightsHelper.getFrequencyForMainHeading(preference.frequency);
    return `${prefix} ${period}`;
  },

  /** The days of the current period: "Mon 1 Dec - Wed 31 Dec". */
  getDateHeading(preference: Preference, payCycle?: PayCycle): string {
    const { frequency = 'Monthly', value = '1', frequencyPreferenceIsPayCycle } = preference ?? {};
    return InsightsHelper.getTileDateHeading(
      (frequencyPreferenceIsPayCycle && getPayCyclePeriods(payCycle)) || { frequency, value },
    );
  },
};
