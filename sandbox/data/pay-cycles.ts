/*
 * Gives a customer the seeded pay cycle that belongs to the user name, as a list of one, or an
 * empty list for a name without a seed. The id is made from the same name.
 */
import { TZDate } from '@date-fns/tz';
import type { PayCycle, PayCycleData } from '../../src/app/data/insights/pay-day.ts';
import { at, timeZone } from './days.ts';
import { idOf } from './ids.ts';

/**
 * The entries are functions, so that start dates and the weekday are worked out when a customer is
 * seeded and not when the module loads.
 */
const seeds: Record<string, () => PayCycleData> = {
  // The salary arrives every second week, next in eight days.
  'alex.ellis': () => ({
    amount: 2620,
    frequency: 'Fortnightly',
    nickname: 'Harbour Design',
    startDate: at(6, '00:00'),
  }),
  'sam.okafor': () => ({
    amount: 3960,
    frequency: 'Monthly',
    nickname: 'Northside Clinic',
    day: 31,
    startDate: at(90, '00:00'),
  }),
  // It is payday, whenever somebody looks.
  'max.busy': () => ({
    amount: 1400,
    frequency: 'Weekly',
    nickname: 'Pay day',
    weekday: TZDate.tz(timeZone).getDay(),
    startDate: at(70, '00:00'),
  }),
};

export function seedPayCycles(username: string, customerId: string): PayCycle[] {
  const data = seeds[username]?.();
  return data ? [{ customerId, payCycleId: idOf(`pay cycle of ${username}`), data }] : [];
}
