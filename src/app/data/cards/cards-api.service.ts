/*
 * Maps each card operation to a request of the bank's interface: a method picks verb and path,
 * hands its arguments on and returns the client's observable, without handling errors. Revealing a
 * card takes two calls in order, as the details query needs the identifier that comes with the
 * public key.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type {
  CardControlsRequest,
  CardProvisioningStatus,
  CardReplacementRequest,
  CardsReply,
} from './card';
import type { GooglePayReply, googleWallet } from './google-wallet';

export interface CardPublicKey {
  /** PEM text. */
  key: string;
  /**
   * Goes with the encrypted passphrase in the details query, to tell which key was used.
   */
  keyIdentifier: string;
}

/** Number and code are Base64 of what only this request's passphrase opens. */
export interface EncryptedCardDetails {
  cardHolderName: string;
  encryptedCardNumber: string;
  encryptedCvv2: string;
  expiryDate: string;
}

/** "valid", or why not. */
export interface CardNumberCheck {
  result: string;
}

/**
 * The whole reply may be null, so callers have to allow for that before they read the flag.
 */
export interface CardPinCheck {
  /** The PIN is the customer's date of birth. */
  isDob?: boolean;
}

export interface CardPin {
  cardId: string;
  pin: string;
}

@Service()
export class CardsApiService {
  private readonly api = inject(ApiClient);

  getCards(): Observable<CardsReply> {
    return this.api.get('cards');
  }

  getCardPublicKey(): Observable<CardPublicKey> {
    return this.api.get('card/publicKey');
  }

  getCardDetails(
    cardId: string,
    query: { encryptedPassphrase: string; keyIdentifier: string },
  ): Observable<EncryptedCardDetails> {
    return this.api.get(`card/${cardId}/details`, query);
  }

  validateCardNumber(body: {
    cardId: string;
    cardLastFourDigits: string;
  }): Observable<CardNumberCheck> {
    return this.api.post('card/number/verify', body);
  }

  /**
   * Carries the new PIN along, so a successful activation needs no changePin after it.
   */
  activateCard(body: CardPin): Observable<unknown> {
    return this.api.put('card/activate', body);
  }

  /** Fails where the bank refuses the PIN. */
  validatePin(body: { pin: string }): Observable<CardPinCheck | null> {
    return this.api.post('card/pin/validate', body, { mayBeEmpty: true });
  }

  changePin(body: CardPin): Observable<unknown> {
    return this.api.put('card/pin', body);
  }

  getCardProvisioningTokens(cardId: string): Observable<CardProvisioningStatus[]> {
    return this.api.getList(`card/${cardId}/provision/token`);
  }

  /**
   * The body's type is taken from the function that builds it, so a change there shows up here
   * when compiling.
   */
  provisionGooglePay(
    body: ReturnType<typeof googleWallet.buildProvisioningRequest>,
  ): Observable<GooglePayReply> {
    return this.api.post('card/google-pay', body);
  }

  /**
   * One path for both directions: true locks the card, false unlocks it.
   */
  toggleCardLock(cardId: string, body: { lock: boolean }): Observable<unknown> {
    return this.api.put(`card/${cardId}/lock`, body);
  }

  replaceCard(cardId: string, body: CardReplacementRequest): Observable<unknown> {
    return this.api.post(`card/${cardId}/request-replacement`, body, { mayBeEmpty: true });
  }

  /**
   * The reply may lack its controls, so a caller can't take the list for granted.
   */
  getCardControls(cardId: string): Observable<Partial<CardControlsRequest>> {
    return this.api.get(`card/${cardId}/card-controls`);
  }

  setCardControls(cardId: string, body: CardControlsRequest): Observable<unknown> {
    return this.api.post(`card/${cardId}/card-controls`, body, { mayBeEmpty: true });
  }
}
