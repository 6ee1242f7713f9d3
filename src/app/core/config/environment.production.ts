import type { EnvironmentConfig } from './environment-config';

export const environment: EnvironmentConfig = {
  environment: 'production',
  instance: 'live',
  version: '0.1.0',
  minBinaryVersion: '0.0.0',
  forcedMinBinaryVersion: '0.0.0',
  logging: { level: 'silent', tag: 'Moravel', timestamps: false },

  // SETTING: right for a browser build served beside the back end; phone builds need the full https address.
  api: '/api',

  // SETTING: without it no card's number can be revealed.
  cardDetailsIv: '',

  // SETTINGS of the operator. Fill them in before a release: what is empty stays switched off.
  deepLinkPrefixes: [],
  ownBsb: '',
  iosStoreUrl: '',
  androidStoreUrl: '',
  ferrowKelmisUrl: '',
  identityServiceUrl: '',
  fastLinkUrl: '',
  lwcFeedbackUrl: '',
  featureFlagClientId: '',
  appsflyerAppId: '',
  appsflyerDevKey: '',
  fraudMonitorUrl: '',
  fraudMonitorCustomerId: '',
  moEngageAppId: '',
  survicateWorkspaceKey: '',
  tealiumAccount: '',
  tealiumAndroidDataSource: '',
  tealiumIosDataSource: '',

  appsflyerDebugMode: false,
  appsflyerEnabled: true,
  bypassAkamai: false,
  firebaseAnalyticsDisabled: false,
  tealiumEnvironment: 'prod',
  tealiumLogLevel: 'prod',
  tealiumProfile: 'main',
  tealiumSessionTimeout: '1800000',
};
