/** What the customer is asked to do on the home page, by the back end or by the app. */
export const HomeActionType = {
  ADD_TO_APPLE_WALLET: 'ADD_TO_APPLE_WALLET',
  ADD_TO_GOOGLE_PAY: 'ADD_TO_GOOGLE_PAY',
  PAY_ID_ACTION: 'PAY_ID_ACTION',
  FUND_ACTION: 'FUND_ACTION',
  ACTIVATE_CARD_ACTION: 'ACTIVATE_CARD_ACTION',
  BONUS_INTEREST_ACTION: 'BONUS_INTEREST_ACTION',
  LINK_EXTERNAL_ACCOUNT_ACTION: 'LINK_EXTERNAL_ACCOUNT_ACTION',
  ACTIVE_PUSH_NOTIFICATIONS: 'ACTIVE_PUSH_NOTIFICATIONS',
  VERIFY_EMAIL_ACTION: 'VERIFY_EMAIL_ACTION',
  FINANCIAL_CRIME: 'FINANCIAL_CRIME',
  FORCEUPGRADEIOS: 'FORCEUPGRADEIOS',
  FORCEUPGRADEIOSDEVICE: 'FORCEUPGRADEIOSDEVICE',
  FORCEUPGRADEANDROID: 'FORCEUPGRADEANDROID',
  PING_MIGRATION: 'PING_MIGRATION',
  CONFIRM_MAILING_ADDRESS_ACTION: 'CONFIRM_MAILING_ADDRESS_ACTION',
  PASSWORD_TO_PASSKEY: 'PASSWORD_TO_PASSKEY',
} as const;
export type HomeActionType = (typeof HomeActionType)[keyof typeof HomeActionType];

/** What somebody asks of the customer. The back end may name actions that this version does not know. */
export interface HomeToDo {
  /** Once dismissed, it stays away under this id. */
  actionId: string;
  /** A `HomeActionType`, in any letter case. */
  actionName: string;
  actionType: string;
  /** The heaviest comes first. */
  weight: number;
  actionMetadata?: {
    accountNumber?: string;
    bsb?: string;
    cardId?: string;
    amount?: number;
    cardLast4Digits?: string;
    confirmAddressDeadline?: string;
  };
}

/** Of those that weigh the same, these come before what the bank asks, and the app's other ones after it. */
export const firstToDoIds: string[] = ['PushNotifications', 'AppleWallet', 'GooglePay'];

/** The requests that the app itself adds; the heaviest comes first. */
export const builtInToDoRecords = (
  [
    ['PushNotifications', HomeActionType.ACTIVE_PUSH_NOTIFICATIONS, 0.1],
    ['PayID', HomeActionType.PAY_ID_ACTION, 0.1],
    ['EmailVerification', HomeActionType.VERIFY_EMAIL_ACTION, 0.9],
    ['AppleWallet', HomeActionType.ADD_TO_APPLE_WALLET, 0.95],
    ['GooglePay', HomeActionType.ADD_TO_GOOGLE_PAY, 0.95],
    ['ForceUpgradeiOS', HomeActionType.FORCEUPGRADEIOS, 0.99],
    ['ForceUpgradeiOS', HomeActionType.FORCEUPGRADEIOSDEVICE, 0.99],
    ['ForceUpgradeAndroid', HomeActionType.FORCEUPGRADEANDROID, 0.99],
    ['FinancialCrime', HomeActionType.FINANCIAL_CRIME, 10],
    ['PingMigration', HomeActionType.PING_MIGRATION, 11],
    ['PasswordToPasskey', HomeActionType.PASSWORD_TO_PASSKEY, 9],
  ] as const
).map(([actionId, actionName, weight]) => ({
  actionId,
  actionName,
  actionType: 'USER_ACTION' as const,
  weight,
}));
