/*
 * Shapes the data that passes between the bank and the Google wallet. A GoogleWalletCard becomes
 * the request with which the bank encrypts the card, and the bank's reply together with that card
 * becomes the request to the wallet. getTokens() serves the check beforehand: it picks the tokens
 * to look up in the wallet.
 */
import type { PushTokenizeRequest } from '../../device/google-wallet-provisioning';
import type { AvailableCard, CardProvisioningStatus } from './card';
import { cardHelper } from './card-helper';
import { walletCardDescription } from './wallet-texts';

/** A card on its way into the Google wallet of this phone. */
export interface GoogleWalletCard extends AvailableCard {
  clientWalletAccountId: string;
  /**
   * Null when client storage holds no customer id; the request to the bank is still built.
   */
  customerId: string | null;
  stableHardwareId: string;
}

/**
 * Everything is optional, but only the cipher text is indispensable: without it there is nothing
 * to hand to the wallet.
 */
export interface GooglePayReply {
  opc?: { opcCipherText?: string };
  cardHolderAddress?: {
    address1?: string;
    address2?: string;
    state?: string;
    country?: string;
    suburb?: string;
    name?: string;
    mobilePhoneNumber?: string;
    postcode?: string;
  };
}

export const googleWallet = {
  /** The ids under which Google's wallets know the card. */
  getTokens: (statuses: readonly CardProvisioningStatus[]): string[] =>
    statuses
      .filter(({ wallet }) => wallet?.toLowerCase().includes('google'))
      .flatMap(({ schemeTokenReferenceId }) => schemeTokenReferenceId ?? [])
      .filter(Boolean),

  /** What the bank needs to encrypt the card for the wallet. */
  buildProvisioningRequest: (card: GoogleWalletCard) => ({
    card: {
      cardholderName: card.nameOnCard,
      clientDeviceId: card.stableHardwareId,
      clientWalletAccountId: card.clientWalletAccountId,
      panReferenceId: card.panReferenceId,
      scheme: cardHelper.mapCardTypeToPaymentNetwork(card.cardType ?? ''),
    },
    cardId: card.cardId,
    customerId: card.customerId,
  }),

  /** Null where the bank sent no card. */
  buildPushTokenizeRequest(
    { cardId, cardNumber }: GoogleWalletCard,
    reply: GooglePayReply | null,
  ): PushTokenizeRequest | null {
    const opc = reply?.opc?.opcCipherText;
    // A missing address does not stop the card: its parts become empty texts, so the wallet
    // request has the same shape either way.
    const address = reply?.cardHolderAddress ?? {};
    return opc
      ? {
          cardId,
          displayName: walletCardDescription,
          lastFourDigit: cardNumber,
          opc,
          userAddress: {
            address1: address.address1 ?? '',
            address2: address.address2 ?? '',
            administrativeArea: address.state ?? '',
            countryCode: address.country ?? '',
            locality: address.suburb ?? '',
            name: address.name ?? '',
            phone: address.mobilePhoneNumber ?? '',
            postcode: address.postcode ?? '',
          },
        }
      : null;
  },
};
