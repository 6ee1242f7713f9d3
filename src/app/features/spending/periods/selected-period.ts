import { computed, type Signal, signal } from '@angular/core';
import type { InOutPeriodTotals } from '../../../data/insights/insights';

/** The period that a page shows: the customer's choice as long as it is among the periods, else the current one. */
export function selectPeriod(periods: Signal<readonly InOutPeriodTotals[]>, firstDay = '') {
  const chosen = signal(firstDay);
  const index = computed(() => {
    const found = periods().findIndex(({ periodStart }) => periodStart === chosen());
    return found < 0 ? periods().length - 1 : found;
  });
  return {
    index,
    value: computed((): InOutPeriodTotals | undefined => periods()[index()]),
    choose: ({ periodStart }: InOutPeriodTotals) => chosen.set(periodStart),
  };
}
