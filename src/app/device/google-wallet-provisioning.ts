import { sendNativeMessage } from './native-message';

/** Status codes of the phone's wallet. */
export const GoogleWalletErrorCode = {
  NO_CODE: 0,
  TAP_AND_PAY_NO_ACTIVE_WALLET: 15002,
  TAP_AND_PAY_TOKEN_NOT_FOUND: 15003,
  TAP_AND_PAY_INVALID_TOKEN_STATE: 15004,
  TAP_AND_PAY_ATTESTATION_ERROR: 15005,
  TAP_AND_PAY_UNAVAILABLE: 15009,
} as const;
export type GoogleWalletErrorCode =
  (typeof GoogleWalletErrorCode)[keyof typeof GoogleWalletErrorCode];

/** How far the wallet has come with a card. */
export const GoogleWalletTokenState = {
  NO_CODE: 0,
  TOKEN_STATE_UNTOKENIZED: 1,
  TOKEN_STATE_PENDING: 2,
  TOKEN_STATE_NEEDS_IDENTITY_VERIFICATION: 3,
  TOKEN_STATE_SUSPENDED: 4,
  TOKEN_STATE_ACTIVE: 5,
  TOKEN_STATE_FELICA_PENDING_PROVISIONING: 6,
} as const;
export type GoogleWalletTokenState =
  (typeof GoogleWalletTokenState)[keyof typeof GoogleWalletTokenState];

/** What the wallet takes. Missing parts of the address are empty texts. */
export interface PushTokenizeRequest {
  cardId: string;
  displayName: string;
  lastFourDigit: string;
  /** The card as the bank encrypted it for this wallet. */
  opc: string;
  userAddress: {
    address1: string;
    address2: string;
    administrativeArea: string;
    countryCode: string;
    locality: string;
    name: string;
    phone: string;
    postcode: string;
  };
}

const service = 'GoogleWalletProvisioning';
const ask = <Reply>(action: string, ...args: unknown[]) =>
  sendNativeMessage<Reply>(service, action, args);

/** The wallet of Android phones. */
export const GoogleWalletProvisioning = {
  isInstalled: (): boolean => service in window,
  isAvailable: () => ask<unknown>('isAvailable'),
  createWallet: () => ask<{ cancelled?: boolean; isOk?: boolean }>('createWallet'),
  getActiveWallet: () =>
    ask<{
      isAvailable: boolean;
      walletTapAndPayStatusCode: GoogleWalletErrorCode;
      walletID: string;
    }>('getActiveWallet'),
  getStableHardwareId: () => ask<{ hardwareId: string }>('getStableHardwareId'),
  listTokens: () => ask<unknown>('listTokens'),
  checkCardStatus: (query: { cardToken: string }) =>
    ask<{ tokenState: number }>('checkCardStatus', query),
  /** An empty answer means that the card was not added. */
  pushTokenize: (request: PushTokenizeRequest) =>
    ask<{ cancelled?: boolean } | null>('pushTokenize', request),
};
