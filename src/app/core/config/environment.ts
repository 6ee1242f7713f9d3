import type { EnvironmentConfig } from './environment-config';

/** Development, the journeys and the tests. The production build takes environment.production.ts instead. */
export const environment: EnvironmentConfig = {
  environment: 'local',
  instance: 'live',
  version: '0.1.0',
  minBinaryVersion: '0.0.0',
  forcedMinBinaryVersion: '0.0.0',
  logging: { level: 'warn', tag: 'Moravel', timestamps: true },

  api: '/api',
  deepLinkPrefixes: ['moravel://', 'https://app.moravel.example'],
  iosStoreUrl: 'https://apps.moravel.example/ios',
  androidStoreUrl: 'https://apps.moravel.example/android',
  ferrowKelmisUrl: 'https://homeloans.moravel.example',
  fastLinkUrl: 'https://fastlink.moravel.example',
  lwcFeedbackUrl: 'https://merchants.moravel.example',

  featureFlagClientId: '',
  appsflyerAppId: '',
  appsflyerDevKey: '',
  appsflyerDebugMode: true,
  appsflyerEnabled: false,
  bypassAkamai: true,
  firebaseAnalyticsDisabled: false,
  fraudMonitorUrl: '',
  fraudMonitorCustomerId: '',
  intercomAppId: '',
  moEngageAppId: '',
  survicateWorkspaceKey: '',
  tealiumAccount: '',
  tealiumAndroidDataSource: '',
  tealiumIosDataSource: '',
  tealiumEnvironment: 'dev',
  tealiumLogLevel: 'dev',
  tealiumProfile: 'main',
  tealiumSessionTimeout: '1800000',
};
