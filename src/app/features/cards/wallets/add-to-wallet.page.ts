import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AppleWalletService } from '../../../data/cards/apple-wallet.service';
import { CardsActions } from '../../../data/cards/cards.actions';
import { selectCards } from '../../../data/cards/cards.selectors';
import { GoogleWalletProvisioningService } from '../../../data/cards/google-wallet-provisioning.service';
import { cardNotAddedToWalletDialog } from '../../../data/cards/wallet-texts';
import {
  ActionSheetHeaderType,
  ActionSheetTheme,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { AnalyticsCategory, AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { WalletButtonComponent } from './wallet-button.component';

/** The Spend card can pay from the phone before the plastic one has come. */
@Component({
  selector: 'page-add-to-wallet',
  imports: [ActionSheetComponent, WalletButtonComponent],
  template: `
    <zt-action-sheet-v2
      title="Add your digital card"
      secondaryButtonText="I'll do it later"
      [headerType]="headerType"
      [gradientType]="gradient"
      image="cardPhone"
      imageAltText="A card and a phone"
      [subTitles]="[subTitle]"
      (secondaryAction)="skip()"
    >
      @if (isIos) {
        <zt-apple-wallet-button [cardId]="cardId ?? 'first'" (buttonClick)="addToApple()" />
      } @else {
        <zt-google-pay-button [cardId]="cardId" (buttonClick)="addToGoogle($event)" />
      }
    </zt-action-sheet-v2>
  `,
})
export class AddToWalletPage {
  static readonly modalName = PageKey.AddToWallet;

  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly modalService = inject(ModalService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);
  private readonly appleWalletService = inject(AppleWalletService);
  private readonly googleWalletProvisioningService = inject(GoogleWalletProvisioningService);

  protected readonly headerType = ActionSheetHeaderType.GRADIENT_HEADER;
  protected readonly gradient = ActionSheetTheme.PURPLE_LIGHT;
  protected readonly isIos = inject(AppMetadataService).metadata.isIosNative;
  protected readonly subTitle = this.isIos
    ? 'Start spending with your digital wallet before your physical card arrives.'
    : 'Start spending before your physical card arrives. For more digital wallet options, view and add from the Cards page.';
  /** Of the first Spend account. */
  protected readonly cardId = this.findCard();

  constructor() {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.pushNotification,
      'Add digital card to wallet clicked',
      '',
    );
    const { addApplePaymentPassSuccess, addApplePaymentPassError } = CardsActions;
    const { addCardToGoogleWalletSuccess, addCardToGoogleWalletError } = CardsActions;
    const actions$ = this.actions$.pipe(takeUntilDestroyed());
    actions$
      .pipe(ofType(this.isIos ? addApplePaymentPassSuccess : addCardToGoogleWalletSuccess))
      .subscribe(() => {
        this.track(AnalyticsEventType.actionSuccess, 'successful');
        void this.modalService.dismiss();
      });
    actions$
      .pipe(ofType(this.isIos ? addApplePaymentPassError : addCardToGoogleWalletError))
      .subscribe(() => {
        this.track(AnalyticsEventType.actionFailure, 'failed');
        if (this.isIos) {
          this.offerRetry();
        }
      });
  }

  protected addToApple(): void {
    this.appleWalletService.startApplePayProvisionAction({ cardId: this.cardId });
  }

  protected addToGoogle(cardId: string): void {
    this.googleWalletProvisioningService.startGoogleWalletProvisioning(cardId);
  }

  protected skip(): void {
    this.track(AnalyticsEventType.buttonClick, 'skipped');
    void this.modalService.dismiss();
  }

  private findCard(): string | null {
    const account = this.store
      .selectSignal(accountsFeature.selectInternalAccounts)()
      .find(({ type }) => type === AccountType.Transaction);
    const cards = this.store.selectSignal(selectCards)();
    return (
      cards.find(({ accountIds }) => account && accountIds.includes(account.id))?.cardId ?? null
    );
  }

  private offerRetry(): void {
    this.store.dispatch(CardsActions.addApplePaymentPassReset());
    void this.dialogService.show({
      ...cardNotAddedToWalletDialog,
      buttonsStacked: true,
      buttons: [
        { text: 'Try Again', role: 'cancel', handler: () => this.addToApple() },
        { text: 'Remind me later', role: 'cancel', secondary: true, handler: () => this.skip() },
      ],
    });
  }

  private track(event: AnalyticsEventType, outcome: string): void {
    this.trackingService.trackAnonymousEventV2(event, {
      moravel_name: `Add digital card ${outcome}`,
      moravel_details: 'Push notification',
      moravel_value: this.isIos ? 'Apple wallet' : 'Google wallet',
    });
  }
}
