import { type PushAttributes, PushPreferenceAttribute } from '../../device/mo-engage.service';

/** What the bank may send push messages about. The values are the fields of the stored record. */
export const PushPreferenceId = {
  /** Any at all; follows from the others. */
  pushEnabled: 'pushEnabled',
  pushDepositWithdrawal: 'pushDepositWithdrawal',
  pushOutages: 'pushOutages',
  pushBankingInsights: 'pushBankingInsights',
  pushMinimumBalanceAlert: 'pushMinimumBalanceAlert',
  pushDataSharing: 'pushDataSharing',
  pushDeviceSecurity: 'pushDeviceSecurity',
  pushNewsAndPromos: 'pushNewsAndPromos',
} as const;
export type PushPreferenceId = (typeof PushPreferenceId)[keyof typeof PushPreferenceId];

export type PushPreferences = Record<PushPreferenceId, boolean>;

export const PushPermissionStatus = {
  Granted: 'Granted',
  Denied: 'Denied',
  NotPrompted: 'NotPrompted',
} as const;
export type PushPermissionStatus = (typeof PushPermissionStatus)[keyof typeof PushPermissionStatus];

export const PushUpdateStatus = {
  Idle: 'Idle',
  InProgress: 'InProgress',
  Success: 'Success',
  Error: 'Error',
} as const;
export type PushUpdateStatus = (typeof PushUpdateStatus)[keyof typeof PushUpdateStatus];

/** Why there is no push token. */
export const PushPermissionError = {
  userDisabledPermission: 'User disabled push notification',
  tokenNotGeneratedYet: 'Remote push notification token not generated yet',
  platformNotSupported: 'Push notification platform not supported',
} as const;

const ids = Object.values(PushPreferenceId);
const all = (value: boolean) =>
  Object.fromEntries(ids.map((id) => [id, value])) as unknown as PushPreferences;
export const allPushPreferencesEnabled = all(true);
export const allPushPreferencesDisabled = all(false);

const attributes: Partial<Record<PushPreferenceId, PushPreferenceAttribute>> = {
  [PushPreferenceId.pushBankingInsights]: PushPreferenceAttribute.FEATURES_AND_TIPS,
  [PushPreferenceId.pushDataSharing]: PushPreferenceAttribute.DATA_SHARING,
  [PushPreferenceId.pushDepositWithdrawal]: PushPreferenceAttribute.PAYMENTS,
  [PushPreferenceId.pushDeviceSecurity]: PushPreferenceAttribute.DEVICE_SECURITY,
  [PushPreferenceId.pushMinimumBalanceAlert]: PushPreferenceAttribute.LOW_BALANCE_ALERT,
  [PushPreferenceId.pushNewsAndPromos]: PushPreferenceAttribute.NEWS_AND_PROMOS,
};

/** The choices under the names of the engagement service, as far as it has one. */
export function toPushAttributes(choices: Partial<PushPreferences>): PushAttributes {
  const entries = ids.flatMap((id) => {
    const name = attributes[id];
    return name && id in choices ? [[name, choices[id]]] : [];
  });
  return Object.fromEntries(entries) as PushAttributes;
}

/** Push messages are on while any topic is. */
export function withPushEnabled(choices: PushPreferences): PushPreferences {
  const pushEnabled = ids.some((id) => id !== PushPreferenceId.pushEnabled && choices[id]);
  return { ...choices, pushEnabled };
}

/** The record of the device, which may be older than some topics. One that is broken counts as all off. */
export function readPushPreferences(stored: unknown): PushPreferences {
  const record = (typeof stored === 'object' ? stored : null) as Record<string, unknown> | null;
  const values = ids.map((id) => [id, record?.[id] ?? false] as const);
  if (values.some(([, value]) => typeof value !== 'boolean')) {
    return allPushPreferencesDisabled;
  }
  return {
    ...(Object.fromEntries(values) as PushPreferences),
    pushNewsAndPromos: (record?.['pushNewsAndPromos'] ??
      record?.['pushEnabled'] ??
      false) as boolean,
  };
}
