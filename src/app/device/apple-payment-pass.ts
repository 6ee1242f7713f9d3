import { registerPlugin, WebPlugin } from '@capacitor/core';

export interface PaymentPassCard {
  cardholderName?: string;
  localizedDescription: string;
  paymentNetwork: string;
  primaryAccountIdentifier?: string;
  primaryAccountNumberSuffix?: string;
}

/** The plug-in sends the request to the bank itself, with what the wallet hands over in place of its markers. */
export interface AddPaymentPassRequest {
  url: string;
  method: 'POST';
  headers: Record<string, string>;
  body: object;
  card: PaymentPassCard;
}

export interface ApplePaymentPassPlugin {
  available(): Promise<{ value: boolean }>;
  /** Fails where the wallet can't take the card, for instance because it has it. */
  availableProvider(query: { primaryAccountIdentifier: string }): Promise<unknown>;
  addPaymentPass(request: AddPaymentPassRequest): Promise<unknown>;
}

class ApplePaymentPassWeb extends WebPlugin implements ApplePaymentPassPlugin {
  async available(): Promise<{ value: boolean }> {
    return { value: false };
  }

  async availableProvider(): Promise<never> {
    throw this.unavailable('A browser has no wallet.');
  }

  async addPaymentPass(): Promise<never> {
    throw this.unavailable('A browser has no wallet.');
  }
}

/** The wallet of iPhones. */
export const ApplePaymentPass = registerPlugin<ApplePaymentPassPlugin>('ApplePaymentPass', {
  web: () => new ApplePaymentPassWeb(),
});
