/*
 * Drives the flag service through a stubbed `ApiClient` whose `get` answers, fails or stays
 * silent. The cases cover reading flags, starting without them, and the logout that clears the
 * customer's flags or overtakes their load.
 */
import { TestBed } from '@angular/core/testing';
import { NEVER, of, throwError } from 'rxjs';
import { ApiClient } from '../api/api-client';
import { FeatureFlags, FeatureFlagService } from './feature-flag.service';

function setUp(get: (path: string) => unknown) {
  TestBed.configureTestingModule({ providers: [{ provide: ApiClient, useValue: { get } }] });
  return TestBed.inject(FeatureFlagService);
}

/**
 * `launchDarkly` is not among these, so loading them does not start the outside service.
 */
const flags: FeatureFlags = {
  payTo: { enabled: true, value: 'on' },
  fileCleanup: { enabled: false, value: '{"files":[]}' },
  promotion: { enabled: true, value: 'no JSON' },
};

it.each([
  ['on', 'payTo', true, 'on', 'default'],
  ['off, with a document', 'fileCleanup', false, 'default', { files: [] }],
  ['on, with a broken document', 'promotion', true, 'no JSON', 'default'],
  ['unknown', 'smartSearch', true, 'default', 'default'],
] as const)('reads a flag that is %s', (_, key, enabled, value, json) => {
  const service = setUp(() => of(flags));
  // `of` answers synchronously, so the flags are in place before the next line reads them.
  service.initialiseEnvironmentFeatureFlags().subscribe();
  // The default is `true`, so the `false` of `fileCleanup` can only come from the flag itself.
  expect(service.isFeatureEnabled(key, true)).toBe(enabled);
  expect(service.getFeatureFlagValue(key, 'default')).toBe(value);
  expect(service.getFeatureFlagJsonValue<unknown>(key, 'default')).toEqual(json);
});

// A failing load is given up within 3 seconds, retries included; a silent one ends only at the
// service's limit of 10 seconds.
it.each([
  ['cannot be loaded', throwError(() => new Error()), 3000],
  ['do not come', NEVER, 10_000],
])('lets the app go on when the flags %s', async (_, reply, wait) => {
  // Fake timers must be in place before the load starts, or its waits would run on the real clock.
  vi.useFakeTimers();
  const service = setUp(() => reply);
  const started = vi.fn();
  service.initialiseEnvironmentFeatureFlags().subscribe(started);
  await vi.advanceTimersByTimeAsync(wait);
  expect(started).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

it("forgets the customer's flags at logout", () => {
  const service = setUp((path) => (path.endsWith('identity') ? of(flags) : NEVER));
  const states: boolean[] = [];
  service.identityFeatureFlagsInitialised$.subscribe((state) => states.push(state));
  service.initialiseIdentityFeatureFlags().subscribe();
  service.stopFeatureFlagSubject(true);
  expect(service.isFeatureEnabled('payTo')).toBe(false);
  // The first `false` is the state at subscription, `true` follows the load, and the last `false`
  // comes from the logout.
  expect(states).toEqual([false, true, false]);
});

it('drops a load that the logout has overtaken', async () => {
  vi.useFakeTimers();
  const get = vi.fn(() => throwError(() => new Error()));
  const service = setUp(get);
  const states: boolean[] = [];
  service.identityFeatureFlagsInitialised$.subscribe((state) => states.push(state));
  service.initialiseIdentityFeatureFlags().subscribe();
  service.stopFeatureFlagSubject(true);
  await vi.advanceTimersByTimeAsync(3000);
  // Two times `false`: the state at subscription and the logout. Had the load lived on, its
  // failure would have ended in `true`, marking flags as ready for a customer who has left.
  expect([get.mock.calls.length, states]).toEqual([1, [false, false]]);
  vi.useRealTimers();
});
