/*
 * Connects the iPhone's wallet, reached through the ApplePaymentPass plug-in, with the cards in
 * the store. init() has to finish first: it sets the flag without which no check starts and each
 * wallet call fails. Some methods dispatch actions to start or reset a step, while
 * checkCardInAppleWallet and addPaymentPass return observables that make the native call. To add a
 * card, startApplePayProvisionAction gathers card, device ids and tokens into the kind of payload
 * that addPaymentPass takes.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { defer, distinctUntilChanged, Observable, takeUntil } from 'rxjs';
import { HttpRequestInterceptor } from '../../core/api/http-request.interceptor';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { environment } from '../../core/config/environment';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { selectTokensState } from '../../core/store/tokens.slice';
import { ApplePaymentPass } from '../../device/apple-payment-pass';
import { cardHelper } from './card-helper';
import { ApplePaymentPassPayload, CardsActions } from './cards.actions';
import { selectAvailableCards, selectCardToCheckInAppleWallet } from './cards.selectors';
import { appleWalletErrorText, walletCardDescription } from './wallet-texts';

/** The wallet of this iPhone, and which of the customer's cards it can still take. Elsewhere it stays unavailable. */
@Service()
export class AppleWalletService {
  private readonly store = inject(Store);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly interceptor = inject(HttpRequestInterceptor);

  private readonly availableCards = this.store.selectSignal(selectAvailableCards);
  private readonly tokens = this.store.selectSignal(selectTokensState);
  private readonly storage = this.store.selectSignal(clientStorageSelectors.selectClientStorage);

  /**
   * Stays false until the plug-in has answered init(), and on platforms other than native iOS.
   */
  private isAvailable = false;

  /** Once after each log-in. It never fails. */
  async init(): Promise<void> {
    if (!this.appMetadataService.metadata.isIosNative) {
      return;
    }
    try {
      this.isAvailable = (await ApplePaymentPass.available()).value;
    } catch (error) {
      // An earlier log-in may have left this true, so a failure has to set it back.
      this.isAvailable = false;
      console.error('AppleWalletService.init()', error);
    }
  }

  /** Asks the wallet about each card that it has not been asked about, one after the other, until `stop$` emits. */
  checkAppleWalletAvailability(stop$: Observable<unknown>): void {
    // Read once, at the call: if init() isn't done by then, nothing is subscribed and nothing
    // catches up later.
    if (this.isAvailable) {
      // Comparing by cardId keeps a store update that leaves the same card selected from asking
      // about it twice.
      this.store
        .select(selectCardToCheckInAppleWallet)
        .pipe(
          distinctUntilChanged((a, b) => a?.cardId === b?.cardId),
          takeUntil(stop$),
        )
        .subscribe((card) => {
          // The wallet is asked by panReferenceId, so a card without one, or no card, dispatches
          // nothing.
          if (card?.panReferenceId) {
            const { cardId, panReferenceId } = card;
            this.store.dispatch(
              CardsActions.checkCardInAppleWallet({ payload: { cardId, panReferenceId } }),
            );
          }
        });
    }
  }

  /** Without a card id the first card is added. */
  startApplePayProvisionAction({
    cardId,
    callback,
  }: {
    cardId?: string | null;
    callback?: (payload: ApplePaymentPassPayload) => void;
  } = {}): void {
    const cards = this.availableCards();
    // An empty or null id counts as none. An id that isn't found doesn't fall back to the first
    // card but ends in the error below.
    const card = cardId ? cards.find((available) => available.cardId === cardId) : cards.at(0);
    if (!card) {
      this.store.dispatch(CardsActions.addApplePaymentPassError({ payload: appleWalletErrorText }));
      return;
    }
    // Ids that the storage doesn't have become null, so the payload has a value for each key.
    const { deviceUuid = null, hardwareId = null, userId = null } = this.storage();
    const payload = { ...card, deviceUuid, hardwareId, tokens: this.tokens(), userId };
    this.store.dispatch(CardsActions.addApplePaymentPass({ payload }));
    // Gets the same payload as the action, after the dispatch; it isn't called when no card was
    // found.
    callback?.(payload);
  }

  resetApplePayProvisionError(): void {
    this.store.dispatch(CardsActions.addApplePaymentPassReset());
  }

  checkCardInAppleWallet(primaryAccountIdentifier: string): Observable<unknown> {
    return this.askWallet(() => ApplePaymentPass.availableProvider({ primaryAccountIdentifier }));
  }

  addPaymentPass(card: ApplePaymentPassPayload): Observable<unknown> {
    // Passed as a function, so the headers are built only on subscription and after the
    // availability check.
    return this.askWallet(() =>
      ApplePaymentPass.addPaymentPass({
        url: `${environment.api}/card/apple-pay`,
        method: 'POST',
        headers: this.interceptor.generateRequestHeaders(
          card.tokens,
          card.deviceUuid,
          card.hardwareId,
        ),
        // The plug-in puts what the wallet hands over in place of these markers.
        body: {
          appleWalletEncrypt: {
            nonce: '$nonceString',
            nonceSignature: '$nonceSignature',
            publicCertificates: ['$certificates.0', '$certificates.1'],
          },
          cardId: card.cardId,
          userId: card.userId,
        },
        card: {
          cardholderName: card.nameOnCard,
          localizedDescription: walletCardDescription,
          paymentNetwork: cardHelper.mapCardTypeToPaymentNetwork(card.cardType ?? ''),
          primaryAccountIdentifier: card.panReferenceId,
          primaryAccountNumberSuffix: card.cardNumber,
        },
      }),
    );
  }

  /**
   * defer asks anew for each subscriber. Because the function is async, an unavailable wallet and
   * an exception thrown by the question both arrive as an error of the observable, not as a throw
   * at the caller.
   */
  private askWallet(question: () => Promise<unknown>): Observable<unknown> {
    return defer(async () => {
      if (!this.isAvailable) {
        throw new Error('Apple Pay unavailable');
      }
      return question();
    });
  }
}
