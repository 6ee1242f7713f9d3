/*
 * Takes notice of trips, up to a limit for each customer. Both routes read one list per customer,
 * and perCustomer must hand back the same array each time for a pushed trip to count.
 */
import { Hono } from 'hono';
import { perCustomer } from '../per-customer.ts';
import { refuse } from '../replies.ts';
import type { BankEnv } from '../state.ts';

interface Trip {
  countries: string[];
  startDate: string;
  endDate?: string;
  contactEmail?: string;
  contactPhoneNumber?: string;
}

/**
 * Also the number of trips Robin starts with, which puts that customer right at the limit. The
 * refusal below spells out the 10 and has to change with it.
 */
const tripsPerDay = 10;
/** Robin has told of all the trips that a day allows. */
const frequentTraveller = 'robin.hale';

/** Where the customers will use their cards. */
export function travelNotices(): Hono<BankEnv> {
  const tripsOf = perCustomer(({ username }): Trip[] =>
    Array.from({ length: username === frequentTraveller ? tripsPerDay : 0 }, () => ({
      countries: ['NZL'],
      startDate: '2026-01-01',
    })),
  );
  return new Hono<BankEnv>()
    .get('/customer/:customerId/travel-notifications/count', (c) =>
      c.json({ dailyLimitReached: tripsOf(c.var.customer).length >= tripsPerDay }),
    )
    .post('/customer/:customerId/travel-notifications', async (c) => {
      const trips = tripsOf(c.var.customer);
      const trip = await c.req.json<Trip>();
      // Comes before the check of the trip, so at the limit even an incomplete one gets this
      // refusal.
      if (trips.length >= tripsPerDay) {
        return refuse(c, 'TRAVEL-LIMIT_REACHED', 'You can add up to 10 trips per day.');
      }
      // Looks at the form of the first day, and a missing one fails too.
      if (!trip.countries?.length || !/^\d{4}-\d\d-\d\d$/.test(trip.startDate)) {
        return refuse(c, 'TRAVEL-INCOMPLETE', 'The trip has no country or no first day.');
      }
      trips.push(trip);
      return c.json(trip, 201);
    });
}
