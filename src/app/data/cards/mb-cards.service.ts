/*
 * Reveals a card's number and code on top of the inherited card calls. fetchCardDetails() draws a
 * passphrase, sends it encrypted with the bank's public key, and open() decrypts the reply with
 * the same passphrase, which lives only in that call's closure.
 */
import { inject, Service } from '@angular/core';
import { from, map, Observable, switchMap } from 'rxjs';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { AppErrorCode } from '../../core/errors/error-codes';
import type { CardDetails } from './card';
import { cardHelper } from './card-helper';
import { CardPublicKey, CardsApiService, EncryptedCardDetails } from './cards-api.service';

/**
 * As the passphrase is itself the AES key, its 32 characters make a 256-bit key.
 */
const passphraseLength = 32;

/** The calls for the cards, and the exchange that reveals a card's number and code. */
@Service()
export class MbCardsService extends CardsApiService {
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);

  /**
   * Number and code travel encrypted under a passphrase that is drawn for this request alone and that only
   * the bank can read.
   */
  fetchCardDetails(
    cardId: string,
    { key, keyIdentifier }: Partial<CardPublicKey>,
  ): Observable<CardDetails> {
    return from(import('./crypto-helpers')).pipe(
      switchMap(({ cryptoHelpers }) => {
        // Checked inside the stream, so that missing parameters reach the subscriber as an error
        // instead of being thrown at the caller.
        if (!cardId || !key || !keyIdentifier) {
          throw new Error('missing parameters');
        }
        const passphrase = drawPassphrase(passphraseLength);
        const encrypted = cryptoHelpers.encryptWithRsa(passphrase, key);
        const encryptedPassphrase = cryptoHelpers.encodeBase64MessageForUrl(encrypted) ?? '';
        return this.getCardDetails(cardId, { encryptedPassphrase, keyIdentifier }).pipe(
          map((reply) =>
            this.open(reply, cardId, (text) => cryptoHelpers.decryptWithAesCBC(text, passphrase)),
          ),
        );
      }),
    );
  }

  private open(
    { cardHolderName, encryptedCardNumber, encryptedCvv2, expiryDate }: EncryptedCardDetails,
    cardId: string,
    decrypt: (
      text: string,
    ) => ReturnType<typeof import('./crypto-helpers').cryptoHelpers.decryptWithAesCBC>,
  ): CardDetails {
    const number = decrypt(encryptedCardNumber);
    const ccv = decrypt(encryptedCvv2);
    // The check returns a description of what is wrong, or nothing. The details go to the error
    // log, while the caller gets only a general message.
    const trouble = cardHelper.verifyCardDecryption(number, ccv);
    if (trouble) {
      this.clientLogErrorsService.reportError({
        code: AppErrorCode.CardDetailsDecryptionError,
        message: `Decryption of card details has failed - ${trouble}`,
      });
      throw new Error('Decryption of card details has failed');
    }
    // The non-null assertions below rely on the check above reporting a null result as trouble.
    return {
      cardHolderName,
      cardId,
      cardNumber: number!.decryptedMessage,
      ccv2: ccv!.decryptedMessage,
      expiryDate,
    };
  }
}

/**
 * Draws twice as many bytes as characters wanted, to have enough left once + and / are dropped:
 * for 32 characters, 64 bytes give 88 signs of Base64. The padding at the end is cut off with the
 * surplus.
 */
function drawPassphrase(length = 16): string {
  const bytes = crypto.getRandomValues(new Uint8Array(length * 2));
  return btoa(String.fromCharCode(...bytes))
    .replace(/[+/]/g, '')
    .slice(0, length);
}
