/*
 * Fetches flag values from LaunchDarkly and brings them into the `FeatureFlags` shape, so the flag
 * service can lay them over its own.
 */
import { createClient } from '@launchdarkly/js-client-sdk';
import type { FeatureFlags } from './feature-flag.service';

/** Asks the outside flag service once. It learns nothing about the customer. */
export async function loadOutsideFlags(clientId: string): Promise<FeatureFlags> {
  const client = createClient(
    clientId,
    { kind: 'user', anonymous: true },
    { streaming: false, sendEvents: false },
  );
  // The limit is in seconds. Any status but "complete" gives an empty record, which overrides no
  // flag.
  const { status } = await client.start({ timeout: 5 });
  const flags = status === 'complete' ? client.allFlags() : {};
  return Object.fromEntries(Object.entries(flags).map(([key, value]) => [key, toFlag(value)]));
}

/**
 * Whatever is not a boolean counts as on: `{ a: 1 }` becomes enabled with the value `{"a":1}`.
 */
function toFlag(value: unknown) {
  return typeof value === 'boolean'
    ? { enabled: value }
    : { enabled: true, value: typeof value === 'string' ? value : JSON.stringify(value) };
}
