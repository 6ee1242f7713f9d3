/** What the page of the identity-verification service tells the app that shows it. */
export const MoravelIdvEvents = {
  LOADED: 'LOADED',
  COMPLETE: 'COMPLETE',
  ERROR: 'ERROR',
  RELOAD: 'RELOAD',
  PROGRESS: 'PROGRESS',
  TIMEOUT: 'TIMEOUT',
  REDIRECT: 'REDIRECT',
  TRACK: 'TRACK',
} as const;
export type MoravelIdvEvents = (typeof MoravelIdvEvents)[keyof typeof MoravelIdvEvents];

export const MoravelIdvError = {
  GET_IDV: 'GET_IDV_ERROR',
  SESSION_START: 'SESSION_START_ERROR',
  SESSION_END: 'SESSION_END_ERROR',
  IFRAME_INJECT: 'IFRAME_INJECT_ERROR',
  VALIDATE_SCHEMA: 'UNABLE_TO_VALIDATE_SCHEMA',
} as const;
export type MoravelIdvError = (typeof MoravelIdvError)[keyof typeof MoravelIdvError];

export const MoravelIdvOnRedirectType = {
  ACTION_SHEET: 'ACTION_SHEET',
  CALL_US: 'CALL_US',
  EXTERNAL_LINK: 'EXTERNAL_LINK',
  PAGE_REDIRECT: 'PAGE_REDIRECT',
} as const;
export type MoravelIdvOnRedirectType =
  (typeof MoravelIdvOnRedirectType)[keyof typeof MoravelIdvOnRedirectType];

export const MoravelIdvRedirectEvent = {
  UNABLE_TO_JOIN_FRAUD: 'unable_to_join_moravel',
  DVS_UNAVAILABLE: 'dvs_unavailable',
  ID_LIMIT_REACHED: 'id_limit_reached',
  UNABLE_TO_JOIN_FOREIGN_PASSPORT: 'unable_to_join_foreign_passport',
} as const;
export type MoravelIdvRedirectEvent =
  (typeof MoravelIdvRedirectEvent)[keyof typeof MoravelIdvRedirectEvent];

export const MoravelIdvTrackingEventIds = {
  UNABLE_TO_JOIN_FRAUD: 'unable_to_join_moravel',
  UNABLE_TO_JOIN_VEVO: 'unable_to_join_moravel_vevo',
  DVS_UNAVAILABLE: 'dvs_unavailable',
  ID_LIMIT_REACHED: 'id_limit_reached',
  ID_VERIFICATION_FAILED: 'id_verification_failed',
  KYC_PASSED: 'kyc_passed',
  CUSTOM_PAGE_LOADED: 'custom_page_loaded',
} as const;
export type MoravelIdvTrackingEventIds =
  (typeof MoravelIdvTrackingEventIds)[keyof typeof MoravelIdvTrackingEventIds];

export interface IdvResult {
  idvResult: 'RED' | 'AMBER' | 'GREEN';
  status: 'FAIL' | 'SUCCESS';
}

export interface IdvFailure {
  message: string;
  reason: MoravelIdvError;
}

export interface IdvRedirect {
  type: MoravelIdvOnRedirectType;
  /** Of a page redirect. */
  eventName?: MoravelIdvRedirectEvent;
  /** Of an external link. */
  url?: string;
}

export interface IdvTrack {
  eventId: MoravelIdvTrackingEventIds;
  data?: { pageName?: string };
}

/** A check in a frame, and what the app does when the page in the frame reports. */
export interface IdvFlowConfig {
  type: string;
  /** Of the element that holds the frame; written by `open`. */
  selector?: string;
  /** Shown at once, without starting a session. */
  processUrl?: string;
  /** For the frame inside the page: the name of the theme. */
  nestedMessage?: unknown;
  nestedMessageLevel?: number;
  onComplete?: (result: IdvResult) => void;
  onError: (failure: IdvFailure) => void;
  onLoad?: (data?: { pageName?: string }) => void;
  onProgress?: (data: unknown) => void;
  /** The session has ended, or the bank refused the token. */
  onTimeout?: () => void;
  onRedirect?: (redirect: IdvRedirect) => void;
  onTrack?: (track: IdvTrack) => void;
}
