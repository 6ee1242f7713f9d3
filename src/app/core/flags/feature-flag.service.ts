import { computed, inject, Service, signal } from '@angular/core';
import {
  BehaviorSubject,
  catchError,
  EMPTY,
  map,
  merge,
  Observable,
  of,
  Subject,
  Subscription,
  switchMap,
  takeUntil,
  tap,
  timeout,
  timer,
} from 'rxjs';
import { ApiClient } from '../api/api-client';
import { AppLogger } from '../config/app-logger.service';
import { environment } from '../config/environment';
import { retryWithBackoff } from '../store/stream-operators';
import type { FeatureFlagKey } from './feature-flag-key';

export interface FeatureFlag {
  enabled: boolean;
  /** Some flags carry a text, a few of them JSON. */
  value?: string;
}

export type FeatureFlags = Partial<Record<string, FeatureFlag>>;

type FlagSource = 'environment' | 'identity';

const refreshInterval = 600_000;
/** Milliseconds for which a log-in waits for flags, all attempts together. */
const patience = 10_000;

/** Which features are on. In a template or a `computed` the answers follow later changes. */
@Service()
export class FeatureFlagService {
  private readonly api = inject(ApiClient);
  private readonly appLogger = inject(AppLogger);

  private readonly loaded = {
    environment: signal<FeatureFlags>({}),
    identity: signal<FeatureFlags>({}),
    outside: signal<FeatureFlags>({}),
  };
  private readonly flags = computed(() => ({
    ...this.loaded.environment(),
    ...this.loaded.identity(),
    ...this.loaded.outside(),
  }));
  private readonly initialised = {
    environment: new BehaviorSubject(false),
    identity: new BehaviorSubject(false),
  };
  private readonly stopped = new Subject<void>();
  private refresh?: Subscription;
  private outsideServiceStarted = false;

  /** True from the first answer about the app's own flags, also when that was a failure. */
  readonly environmentFeatureFlagsInitialised$ = this.initialised.environment.asObservable();
  /** The same for the flags of the logged-in customer. */
  readonly identityFeatureFlagsInitialised$ = this.initialised.identity.asObservable();

  isFeatureEnabled(key: FeatureFlagKey, defaultValue = false): boolean {
    return this.flags()[key]?.enabled ?? defaultValue;
  }

  getFeatureFlagValue(key: FeatureFlagKey, defaultValue: string): string {
    const flag = this.flags()[key];
    return (flag?.enabled ? flag.value : undefined) ?? defaultValue;
  }

  /** The flag's value as a document, whether the flag is on or off. */
  getFeatureFlagJsonValue<T>(key: FeatureFlagKey, defaultValue: T): T {
    try {
      return JSON.parse(this.flags()[key]?.value ?? '') as T;
    } catch {
      return defaultValue;
    }
  }

  /** Emits once. A failed load leaves the defaults in force: the app starts without flags, too. */
  initialiseEnvironmentFeatureFlags(): Observable<void> {
    return this.initialise('environment');
  }

  initialiseIdentityFeatureFlags(): Observable<void> {
    return this.initialise('identity').pipe(takeUntil(this.stopped));
  }

  /** Ends the customer's flags at logout. */
  stopFeatureFlagSubject(stop: boolean): void {
    if (stop) {
      this.stopped.next();
      this.refresh?.unsubscribe();
      this.loaded.identity.set({});
      this.initialised.identity.next(false);
    }
  }

  private initialise(source: FlagSource): Observable<void> {
    return this.load(source).pipe(
      retryWithBackoff(),
      timeout(patience),
      catchError(() => of(undefined)),
      tap(() => {
        this.initialised[source].next(true);
        this.refreshRegularly();
        this.startOutsideService();
      }),
    );
  }

  private load(source: FlagSource): Observable<void> {
    return this.api
      .get<FeatureFlags>(`feature-flags/${source}`)
      .pipe(map((flags) => this.loaded[source].set(flags)));
  }

  private refreshRegularly(): void {
    const sources = (['environment', 'identity'] as const).filter(
      (source) => this.initialised[source].value,
    );
    this.refresh?.unsubscribe();
    this.refresh = timer(refreshInterval, refreshInterval)
      .pipe(
        switchMap(() =>
          merge(...sources.map((source) => this.load(source).pipe(catchError(() => EMPTY)))),
        ),
      )
      .subscribe();
  }

  /** The outside service is asked only when the bank's own flag says so; its answers win. */
  private startOutsideService(): void {
    const clientId = environment.featureFlagClientId;
    if (this.outsideServiceStarted || !clientId || !this.isFeatureEnabled('launchDarkly')) {
      return;
    }
    this.outsideServiceStarted = true;
    import('./outside-flags')
      .then(({ loadOutsideFlags }) => loadOutsideFlags(clientId))
      .then((flags) => this.loaded.outside.set(flags))
      .catch(() => this.appLogger.warn('The outside flag service does not answer.'));
  }
}
