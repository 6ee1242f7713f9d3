import { Hono } from 'hono';

/** A bank of its own, with fresh data: the journeys take one for each test. */
export function createBank(): Hono {
  return new Hono().basePath('/api');
}
