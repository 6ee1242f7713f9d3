/*
 * Keeps the notification preferences of a customer and the push subscriptions of their devices,
 * both in one record per customer. The preferences are read and written as a whole, the
 * subscriptions one device at a time.
 */
import { Hono } from 'hono';
import { perCustomer } from '../per-customer.ts';
import { fail } from '../replies.ts';
import type { BankEnv } from '../state.ts';

interface Subscription {
  preferences: { notification: Record<string, boolean> };
  push: { token?: string };
}

/** What the bank sends, and to which phones. `productNews` is no business of the app's: it must keep it. */
const notificationsOf = perCustomer(() => ({
  preferences: { marketingOptIn: true, productNews: true } as Record<string, boolean>,
  devices: new Map<string, Subscription>(),
}));

export function notifications(): Hono<BankEnv> {
  const path = '/customer/:customerId/notification-preferences';
  return new Hono<BankEnv>()
    .get(path, (c) => c.json(notificationsOf(c.var.customer).preferences))
    .put(path, async (c) => {
      // The body replaces the record, so a key that the caller leaves out is gone.
      notificationsOf(c.var.customer).preferences = await c.req.json<Record<string, boolean>>();
      return c.body(null, 204);
    })
    .put('/device/:deviceUuid/data', async (c) => {
      const subscription = await c.req.json<Subscription>();
      if (!subscription.push.token) {
        return fail(c, 400, 'Where to?');
      }
      // Keyed by device: registering again replaces the earlier subscription instead of adding
      // one.
      notificationsOf(c.var.customer).devices.set(c.req.param('deviceUuid'), subscription);
      return c.body(null, 204);
    });
}
