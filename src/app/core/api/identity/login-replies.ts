import type { TokensState } from '../../store/tokens.slice';

/** Names the customer for the calls that prove who they are; it opens nothing else. */
export interface WelcomeReply {
  accessToken: string;
  providerAlias: string;
}

/** What the answer to a challenge must quote. */
export interface ChallengeDetails {
  flowId: string;
  nonce: string;
  session: string;
  state: string;
}

/** The first factor was right, and a security code is on its way to the customer's phone. */
export interface SecurityCodeSent extends ChallengeDetails {
  accessToken: string;
  sessionToken: string;
  deviceId: string;
  maskedMobileNumber: string;
}

/** The customer is logged in. */
export interface SessionReply extends Partial<TokensState> {
  accessToken: string;
  refreshExpiresIn: number;
  authKey?: string;
  deviceId?: string;
  email?: string;
  mobileNumber?: string;
  /** Pairs this phone with the customer's login. */
  pairingKey?: string;
  userId?: string;
  username?: string;
}

/** What a phone has to sign with a passkey, if the customer has one. */
export interface PasskeyChallengeReply extends ChallengeDetails {
  accessToken?: string;
  deviceId: string;
  publicKeyCredentialRequestOptions: string | null;
}

/** Whether the customer is logged in, or has yet to answer a challenge. */
export function isSession(reply: object): reply is SessionReply {
  return 'refreshExpiresIn' in reply;
}

/** The reply to the earlier log-ins, by PIN or with the phone's biometrics. */
export interface EarlierSessionReply extends Partial<TokensState> {
  authKey: string;
  authKeyUuid: string;
  providerAlias?: string;
  refreshExpiresIn: number;
}
