import type { LogLevel } from './app-logger.service';

export const EnvironmentName = {
  production: 'production',
  staff: 'staff',
  uat: 'uat',
  local: 'local',
  mock: 'mock',
  poc: 'poc',
  test: 'test',
} as const;
export type EnvironmentName = (typeof EnvironmentName)[keyof typeof EnvironmentName];

export const InstanceName = { live: 'live', beta: 'beta' } as const;
export type InstanceName = (typeof InstanceName)[keyof typeof InstanceName];

type TagManagerStage = 'dev' | 'qa' | 'prod';

/** Everything that differs between builds. An outside service whose key is empty is never started. */
export interface EnvironmentConfig {
  environment: EnvironmentName;
  instance: InstanceName;
  /** The version that the customer sees in the settings. */
  version: string;
  /** An installed app below this version is asked to update. */
  minBinaryVersion: string;
  /** An installed app below this version cannot be used. */
  forcedMinBinaryVersion: string;
  logging: { level: LogLevel; tag: string; timestamps: boolean };

  /** Base URL of the bank's back end, without a slash at its end. */
  api: string;
  /** 32 characters that the back end knows too: the start value of the cipher of revealed card details. */
  cardDetailsIv: string;
  deepLinkPrefixes: string[];
  /** The bank's own branch: the customer's own accounts are recognised by it. */
  ownBsb: string;
  /** The app's own pages in the two stores. */
  iosStoreUrl: string;
  androidStoreUrl: string;
  /** The sister brand's home-loan portal. */
  ferrowKelmisUrl: string;
  /** Base URL of the service that checks identities, without a slash at its end. */
  identityServiceUrl: string;
  /** The account-aggregation widget. */
  fastLinkUrl: string;
  /** Where customers correct the details of a merchant. */
  lwcFeedbackUrl: string;

  featureFlagClientId: string;

  appsflyerAppId: string;
  appsflyerDevKey: string;
  appsflyerDebugMode: boolean;
  appsflyerEnabled: boolean;
  bypassAkamai: boolean;
  firebaseAnalyticsDisabled: boolean;
  fraudMonitorUrl: string;
  fraudMonitorCustomerId: string;
  moEngageAppId: string;
  survicateWorkspaceKey: string;
  tealiumAccount: string;
  tealiumAndroidDataSource: string;
  tealiumIosDataSource: string;
  tealiumEnvironment: TagManagerStage;
  tealiumLogLevel: TagManagerStage | 'silent';
  tealiumProfile: string;
  /** Milliseconds, as text. */
  tealiumSessionTimeout: string;
}
