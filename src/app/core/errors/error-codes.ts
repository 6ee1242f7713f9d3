/** Faults of the app itself, as the client error reports name them. */
export const AppErrorCode = {
  ClientStorageError: 'APP-100',
  PushNotificationError: 'APP-104',
  StatementsError: 'APP-105',
  CardDetailsDecryptionError: 'APP-110',
  TransferServiceError: 'APP-111',
  SmartSearchError: 'APP-112',
  YodleeIFrameNotLoaded: 'APP-113',
  KycNotVerified: 'APP-114',
  FinancialCrimeRefreshInvalidAddress: 'APP-115',
  PasskeysPlugin: 'APP-119',
  TealiumServiceError: 'APP-120',
  DashboardLoadingTime: 'APP-121',
  DevicePairingError: 'APP-122',
  IdvCustomPageLoad: 'APP-123',
  ConfigurePingMfa: 'APP-124',
  GenerateMobilePayloadPingMfa: 'APP-125',
  PingMfaSendLogsError: 'APP-126',
  FraudMonitorError: 'APP-127',
  StateError: 'APP-128',
} as const;
/**
 * Shares its name with the constant, so one import brings both the values and the type. It limits
 * what a client error report accepts as its code.
 */
export type AppErrorCode = (typeof AppErrorCode)[keyof typeof AppErrorCode];

/** Codes with which the back end refuses a feature. */
export const FeatureErrorCode = {
  AuthenticationKillSwitch: 'FEA-401',
  OnboardingKillSwitch: 'FEA-402',
  InvalidOtp: 'FEA-424',
  PayeeAlreadyExists: 'FEA-426',
  /** Several customers share the mobile number. */
  SharedMobileNumber: 'FEA-427',
  OnboardingBlockedSuspectedFraud: 'FEA-430',
  OnboardingSecondId: 'FEA-432',
  OnboardingUserDetailsExpired: 'FEA-433',
  OnboardingVersionOutdated: 'FEA-434',
} as const;
/**
 * Built from the values, not the keys: 'FEA-424' is assignable, 'InvalidOtp' is not.
 */
export type FeatureErrorCode = (typeof FeatureErrorCode)[keyof typeof FeatureErrorCode];

/**
 * Three of these have their own text in ErrorCodeMessage: passwordTooManyAttempts,
 * pairedDeviceLimitExceeded and fido2DeviceLimitExceeded. For the others, the default lookup falls
 * back to the caller's text or the reply's message.
 */
export const IdentityErrorCode = {
  invalidPassword: 'IDENTITY-INVALID_PASSWORD',
  userDisabled: 'IDENTITY-USER_DISABLED',
  passwordTooManyAttempts: 'IDENTITY-PASSWORD_TOO_MANY_ATTEMPTS',
  passwordChangeRequired: 'IDENTITY-PASSWORD_CHANGE_REQUIRED',
  cardTooManyAttempts: 'IDENTITY-CARD_TOO_MANY_ATTEMPTS',
  cardIncorrectStatus: 'IDENTITY-CARD_INCORRECT_STATUS',
  pairedDeviceLimitExceeded: 'IDENTITY-PAIRED_DEVICE_LIMIT_EXCEEDED',
  fido2DeviceLimitExceeded: 'IDENTITY-FIDO2_DEVICE_LIMIT_EXCEEDED',
} as const;
/**
 * Follows the object above when a code is added; without its `as const` this would widen to plain
 * string.
 */
export type IdentityErrorCode = (typeof IdentityErrorCode)[keyof typeof IdentityErrorCode];

/**
 * 'OBP-40100' and 'OBP-40101' also stand in PaymentLookupErrorCode. ErrorCodeMessage is keyed by
 * the string, so the texts entered there for the look-ups also apply to a payment that fails with
 * the same code.
 */
export const PaymentErrorCode = {
  matrixInvalidBillerCode: 'MATRIX-INVALID_BILLER_CODE',
  matrixInsufficientFunds: 'MATRIX-INSUFFICIENT_FUNDS',
  invalidBsbErrorCode: 'OBP-40101',
  specifiedNPPOverlayNotSupportedByRecipient: 'OBP-40100',
} as const;
export type PaymentErrorCode = (typeof PaymentErrorCode)[keyof typeof PaymentErrorCode];

/** Answers of the payee look-ups. */
export const PaymentLookupErrorCode = {
  PayIdNotFound: 'OBP-40102',
  BsbDoesNotSupportNpp: 'OBP-40100',
  BsbNotFound: 'OBP-40101',
} as const;
/**
 * Overlaps with PaymentErrorCode in two values, so the compiler accepts those under either type;
 * 'OBP-40102' belongs to this one alone.
 */
export type PaymentLookupErrorCode =
  (typeof PaymentLookupErrorCode)[keyof typeof PaymentLookupErrorCode];
