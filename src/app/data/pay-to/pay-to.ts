const commonStatuses = {
  ActionRequired: 'Action Required',
  Active: 'Active',
  AuthorisationTimedOut: 'Authorisation Timed Out',
  Cancelled: 'Cancelled',
  Expired: 'Expired',
  RecalledByPaymentInitiator: 'Recalled by Payment Initiator',
  TransferInitiated: 'Transfer Initiated',
  Transferred: 'Transferred',
} as const;

/** Where an agreement with a merchant to take payments stands. */
export const PayToAgreementStatus = {
  ...commonStatuses,
  PausedByCustomer: 'Paused by Customer',
  PausedByInitiator: 'Paused by Initiator',
  PausedByPaymentInstitution: 'Paused by Payment Institution',
} as const;
export type PayToAgreementStatus = (typeof PayToAgreementStatus)[keyof typeof PayToAgreementStatus];

/** The same for lists, where it does not matter who paused the agreement. */
export const PayToGroupedStatus = { ...commonStatuses, Paused: 'Paused' } as const;
export type PayToGroupedStatus = (typeof PayToGroupedStatus)[keyof typeof PayToGroupedStatus];

/** What the merchant asks the customer to agree to. */
export const PayToPendingActionType = {
  Amend: 'Amend',
  Create: 'Create',
  Port: 'Port',
  StatusChange: 'StatusChange',
} as const;
export type PayToPendingActionType =
  (typeof PayToPendingActionType)[keyof typeof PayToPendingActionType];

export const PayToPendingActionStatus = {
  Completed: 'Completed',
  Declined: 'Declined',
  Pending: 'Pending',
  Recalled: 'Recalled',
  TimedOut: 'TimedOut',
} as const;
export type PayToPendingActionStatus =
  (typeof PayToPendingActionStatus)[keyof typeof PayToPendingActionStatus];

export const PayToPaymentType = {
  Balloon: 'Balloon',
  Fixed: 'Fixed',
  Variable: 'Variable',
  UsageBased: 'Usage Based',
} as const;
export type PayToPaymentType = (typeof PayToPaymentType)[keyof typeof PayToPaymentType];

/** The tabs of the list of agreements. */
export const PayToAgreementTab = { Active: 'Active', Cancelled: 'Cancelled' } as const;
export type PayToAgreementTab = (typeof PayToAgreementTab)[keyof typeof PayToAgreementTab];

/** The customer's answer to a pending action. */
export const PayToResolution = { Confirm: 'Confirm', Decline: 'Decline' } as const;
export type PayToResolution = (typeof PayToResolution)[keyof typeof PayToResolution];

/** What the customer can do with an agreement. */
export const PayToStatusChange = { Cancel: 'Cancel', Pause: 'Pause', Resume: 'Resume' } as const;
export type PayToStatusChange = (typeof PayToStatusChange)[keyof typeof PayToStatusChange];
