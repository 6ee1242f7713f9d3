import type { AvailableCard } from './card';

/** A card on its way into the Google wallet of this phone. */
export interface GoogleWalletCard extends AvailableCard {
  clientWalletAccountId: string;
  customerId: string | null;
  stableHardwareId: string;
}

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
