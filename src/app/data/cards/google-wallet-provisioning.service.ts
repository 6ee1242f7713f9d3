/*
 * Keeps what is known of the phone's Google wallet and makes the calls to GoogleWalletProvisioning
 * that depend on it. The wallet counts as usable only after init() has read it; refreshAll() waits
 * for that, reads it anew and dispatches a check for each available card, whose results come back
 * through the store. To add a card, provisionCardToWallet() first joins it with the wallet,
 * hardware and customer ids, and provisionCard() later hands the encrypted card to the wallet.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import {
  GoogleWalletErrorCode,
  GoogleWalletProvisioning,
  GoogleWalletTokenState,
  PushTokenizeRequest,
} from '../../device/google-wallet-provisioning';
import type { AvailableCard } from './card';
import { CardsActions } from './cards.actions';
import { selectAvailableCards } from './cards.selectors';
import type { GoogleWalletCard } from './google-wallet';

const { NO_CODE, TOKEN_STATE_UNTOKENIZED } = GoogleWalletTokenState;
/**
 * A token state outside this list counts as "not in the wallet" in checkCardInWallet().
 */
const tokenStates: readonly number[] = Object.values(GoogleWalletTokenState);

/**
 * The Google wallet of this phone, and which of the customer's cards it can still take. Off Android it is never
 * started and stays unusable. The flow itself (the funds, the bank's part, the dialogs) is in the effects.
 */
@Service()
export class GoogleWalletProvisioningService {
  private readonly store = inject(Store);
  private readonly appMetadataService = inject(AppMetadataService);

  private readonly availableCards = this.store.selectSignal(selectAvailableCards);
  private readonly customerId = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('customerId'),
  );

  /**
   * These three fields belong together: refreshWallet() fills them, and attempt() clears them all
   * when something fails.
   */
  private isAvailable = false;
  private walletId = '';
  private stableHardwareId = '';
  /**
   * Already resolved, so that refreshAll() can wait for it even if init() has not run; it then
   * stops because the wallet is not usable.
   */
  private started: Promise<void> = Promise.resolve();

  /** Once after each log-in. It never fails. */
  init(): Promise<void> {
    if (
      this.appMetadataService.metadata.isAndroidNative &&
      GoogleWalletProvisioning.isInstalled()
    ) {
      // The promise is kept so that a refreshAll() called during the start waits for its end.
      this.started = this.attempt('init', async () => {
        // Only a rejection matters here: it skips the refresh and leaves the wallet unusable. The
        // flag itself is set by refreshWallet().
        await GoogleWalletProvisioning.isAvailable();
        await this.refreshWallet();
      });
    }
    return this.started;
  }

  isUsable(): boolean {
    return this.isAvailable;
  }

  /** Looks at the wallet again and asks for each card whether it is there. */
  async refreshAll(): Promise<void> {
    await this.started;
    if (!this.isUsable()) {
      return;
    }
    this.store.dispatch(CardsActions.initCheckAllCardsInGoogleWallet());
    await this.attempt('refreshAll', () => this.refreshWallet());
    // attempt() swallows errors, so a refresh that failed shows only in this second look.
    if (!this.isUsable()) {
      return;
    }
    const cards = this.availableCards();
    cards.forEach((card) => this.store.dispatch(this.checkOf(card)));
    // Without cards no check would ever report back, and the effect that announces the end reacts
    // only to such reports.
    if (!cards.length) {
      this.store.dispatch(CardsActions.checkAllCardsInGoogleWalletComplete());
    }
  }

  /** The hardware id once there is a wallet; nothing when the customer changed their mind. */
  async createWallet(): Promise<string | undefined> {
    this.mustBeUsable('wallet creation not possible');
    const { cancelled, isOk } = await GoogleWalletProvisioning.createWallet();
    if (cancelled) {
      return undefined;
    }
    if (!isOk) {
      throw new Error('Error while creating the wallet');
    }
    await this.refreshWallet();
    // Both ids are needed to provision a card, so one without the other counts as no wallet.
    return (this.walletId && this.stableHardwareId) || undefined;
  }

  async checkCardInWallet(cardToken: string): Promise<boolean> {
    this.mustBeUsable('cannot check card in the wallet');
    if (!cardToken) {
      throw new Error('Token is missing');
    }
    // An unknown state, NO_CODE and "untokenized" all mean that the card is not there; any other
    // known state means that it is, even if the token is not yet active.
    const { tokenState } = await GoogleWalletProvisioning.checkCardStatus({ cardToken });
    return (
      tokenStates.includes(tokenState) &&
      tokenState !== NO_CODE &&
      tokenState !== TOKEN_STATE_UNTOKENIZED
    );
  }

  async provisionCard(request: PushTokenizeRequest): Promise<{ cancelled?: boolean } | null> {
    this.mustBeUsable('card provisioning not possible');
    return GoogleWalletProvisioning.pushTokenize(request);
  }

  /** The first card that the wallet can still take. */
  getNextCardToPushInWallet(): string | null {
    const next = this.availableCards().find((card) => card.canBeAddedToGoogleWallet);
    return (this.isUsable() && next?.cardId) || null;
  }

  /**
   * Without a wallet one is made first; the effects then go on to provision this same card.
   */
  startGoogleWalletProvisioning(cardId: string): void {
    if (this.isUsable() && cardId) {
      this.store.dispatch(
        this.walletId
          ? CardsActions.startGoogleWalletProvisioning({ cardId })
          : CardsActions.createGoogleWallet(cardId),
      );
    }
  }

  provisionCardToWallet(cardId: string): GoogleWalletCard {
    this.mustBeUsable('Google Pay is not available');
    const card = this.availableCards().find((available) => available.cardId === cardId);
    // The ids are checked in a fixed order, so with both missing the message is 'Wallet is not
    // created'. The errors are thrown at once and not as a rejected promise, so the caller has to
    // catch them itself.
    const { walletId: clientWalletAccountId, stableHardwareId } = this;
    if (!clientWalletAccountId || !stableHardwareId || !card) {
      throw new Error(
        !clientWalletAccountId
          ? 'Wallet is not created'
          : !stableHardwareId
            ? 'Hardware Id is missing'
            : 'Card not found',
      );
    }
    const customerId = this.customerId() ?? null;
    return { ...card, clientWalletAccountId, customerId, stableHardwareId };
  }

  resetGoogleWalletProvisioningError(): void {
    this.store.dispatch(CardsActions.addCardToGoogleWalletReset());
  }

  /**
   * Without a wallet no card can be in it, so the answer is given at once. A card that was checked
   * before and has a token is looked up directly in the wallet; for any other the bank is first
   * asked for the tokens.
   */
  private checkOf({ cardId, tokenReferenceId = '', ...card }: AvailableCard) {
    if (!this.walletId) {
      return CardsActions.checkCardInGoogleWalletComplete({
        payload: { cardId, canBeAddedToGoogleWallet: true, tokenReferenceId },
      });
    }
    return card.canBeAddedToGoogleWalletChecked && tokenReferenceId
      ? CardsActions.checkCardInGoogleWallet({
          payload: { cardId, googleTokens: [tokenReferenceId] },
        })
      : CardsActions.checkCardProvisioningTokens({ payload: { cardId } });
  }

  /** A phone without a wallet can make one. */
  private async refreshWallet(): Promise<void> {
    const wallet = await GoogleWalletProvisioning.getActiveWallet();
    this.isAvailable = wallet.isAvailable;
    // A wallet id from an earlier refresh stays when this answer brings none.
    if (wallet.walletTapAndPayStatusCode === GoogleWalletErrorCode.NO_CODE && wallet.walletID) {
      this.walletId = wallet.walletID;
    }
    // Once there is a wallet id, the hardware id has the last word: without it no card could be
    // provisioned, so the wallet counts as unusable.
    if (this.walletId) {
      const { hardwareId } = await GoogleWalletProvisioning.getStableHardwareId();
      this.stableHardwareId = hardwareId;
      this.isAvailable = Boolean(hardwareId);
    }
  }

  /**
   * Turns a failure into the state "no usable wallet", which is why init() and refreshAll() need
   * no error handling around the wallet calls.
   */
  private async attempt(name: string, work: () => Promise<void>): Promise<void> {
    try {
      await work();
    } catch (error) {
      console.error(`GoogleWalletProvisioningService.${name}()`, error);
      this.isAvailable = false;
      this.walletId = '';
      this.stableHardwareId = '';
    }
  }

  private mustBeUsable(message: string): void {
    if (!this.isUsable()) {
      throw new Error(message);
    }
  }
}
