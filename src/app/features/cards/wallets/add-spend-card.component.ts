/*
 * Offers the wallet button that fits the phone and starts adding the customer's card. The card is
 * looked up once in the store at creation; a click hands its id to the Apple or Google service.
 * The outcome doesn't come back from that call but as a store action, which the constructor turns
 * into the outputs for the parent. On iOS a failure also opens a dialog, which leads to another
 * attempt or to the postponed output.
 */
import { Component, inject, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AppleWalletService } from '../../../data/cards/apple-wallet.service';
import { CardsActions } from '../../../data/cards/cards.actions';
import { selectAvailableCards } from '../../../data/cards/cards.selectors';
import { GoogleWalletProvisioningService } from '../../../data/cards/google-wallet-provisioning.service';
import { cardNotAddedToWalletDialog } from '../../../data/cards/wallet-texts';
import { WalletButtonComponent } from './wallet-button.component';

/** Puts the card of the first Spend account into the phone's wallet. Elsewhere than on a phone it is empty. */
@Component({
  selector: 'mb-add-spend-card',
  imports: [WalletButtonComponent],
  template: `
    @if (isIos) {
      <zt-apple-wallet-button [cardId]="cardId ?? 'first'" (buttonClick)="addToApple()" />
    } @else if (isAndroid) {
      <zt-google-pay-button [cardId]="cardId" (buttonClick)="addToGoogle($event)" />
    }
  `,
})
export class AddSpendCardComponent {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly appleWalletService = inject(AppleWalletService);
  private readonly googleWalletProvisioningService = inject(GoogleWalletProvisioningService);

  /**
   * Emitted on the success action, not on the click.
   */
  readonly added = output();
  /** The customer hears of it here, or from the flow of the Google wallet. */
  readonly failed = output();
  /** After a failure the customer leaves it at that. */
  readonly postponed = output();

  protected readonly isIos = inject(AppMetadataService).metadata.isIosNative;
  protected readonly isAndroid = inject(AppMetadataService).metadata.isAndroidNative;
  /**
   * Reads the store when the component is created, so accounts and cards must be loaded by then.
   * It also has to stand below the store field, since fields are set in order.
   */
  protected readonly cardId = this.findCard();

  constructor() {
    const { addApplePaymentPassSuccess, addApplePaymentPassError } = CardsActions;
    const { addCardToGoogleWalletSuccess, addCardToGoogleWalletError } = CardsActions;
    // Both subscriptions end with the component. takeUntilDestroyed without an argument needs the
    // injection context of the constructor.
    const actions$ = inject(Actions).pipe(takeUntilDestroyed());
    actions$
      .pipe(ofType(this.isIos ? addApplePaymentPassSuccess : addCardToGoogleWalletSuccess))
      .subscribe(() => this.added.emit());
    // The platform is fixed for the life of the component, so one success and one error action are
    // enough to listen to.
    actions$
      .pipe(ofType(this.isIos ? addApplePaymentPassError : addCardToGoogleWalletError))
      .subscribe(() => {
        // The parent hears of each failed attempt before the dialog opens, so a retry that fails
        // counts again.
        this.failed.emit();
        if (this.isIos) {
          this.offerRetry();
        }
      });
  }

  /**
   * Also used by the retry button of the dialog. The id can be null: on iOS the template falls
   * back to 'first' just to keep the button visible, and that text is never passed on.
   */
  protected addToApple(): void {
    this.appleWalletService.startApplePayProvisionAction({ cardId: this.cardId });
  }

  /**
   * Takes the id from the button, which exists only when there is one, so no null arrives here.
   */
  protected addToGoogle(cardId: string): void {
    this.googleWalletProvisioningService.startGoogleWalletProvisioning(cardId);
  }

  /**
   * Finds the first transaction account and then the first available card that belongs to it. The
   * signals are read once for their present value. Without a matching card the result is null, and
   * then the Google button isn't shown.
   */
  private findCard(): string | null {
    const account = this.store
      .selectSignal(accountsFeature.selectInternalAccounts)()
      .find(({ type }) => type === AccountType.Transaction);
    // Not one that was cancelled: the new card is what the customer is waiting for.
    const cards = this.store.selectSignal(selectAvailableCards)();
    return cards.find(({ accountId }) => accountId === account?.id)?.cardId ?? null;
  }

  /**
   * Resets the failed attempt in the store before the dialog can start a new one.
   */
  private offerRetry(): void {
    this.store.dispatch(CardsActions.addApplePaymentPassReset());
    void this.dialogService.show({
      ...cardNotAddedToWalletDialog,
      buttonsStacked: true,
      buttons: [
        { text: 'Try Again', role: 'cancel', handler: () => this.addToApple() },
        {
          text: 'Remind me later',
          role: 'cancel',
          secondary: true,
          isCancel: true,
          // Closing the page is left to the parent, which listens to this output.
          handler: () => this.postponed.emit(),
        },
      ],
    });
  }
}
