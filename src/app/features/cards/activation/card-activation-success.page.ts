/*
 * Confirms the activation and offers the phone wallets that suit the device and the card. The
 * offers are computed from app metadata and the selected card in the store, so they follow when
 * the cards are refreshed on entry. Apple and Samsung share a list of options, while Google has a
 * button of its own. The base class provides the store and the block on the back button, which is
 * lifted when the customer finishes.
 */
import { Component, computed, inject } from '@angular/core';
import { AppLauncher } from '@capacitor/app-launcher';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { ExternalLink } from '../../../core/content/external-link';
import { BackButtonBlockerBase } from '../../../core/overlays/back-button-blocker.base';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AppleWalletService } from '../../../data/cards/apple-wallet.service';
import { CardsActions } from '../../../data/cards/cards.actions';
import { selectSelectedCard } from '../../../data/cards/cards.selectors';
import { GoogleWalletProvisioningService } from '../../../data/cards/google-wallet-provisioning.service';
import { ConfirmationTileComponent } from '../../../design-system/display/confirmation-tile/confirmation-tile.component';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CardOptionId } from '../cards-page/cards-options.service';
import { tellAppleWalletFailures } from '../wallets/apple-wallet-failure';
import { WalletButtonComponent } from '../wallets/wallet-button.component';

/** The card can be used, and put into the phone. */
@Component({
  selector: 'page-card-activation-success',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ActionPageComponent,
    ConfirmationTileComponent,
    ListOptionsComponent,
    WalletButtonComponent,
  ],
  template: `
    <zt-action-page actionText="OK" [showHeader]="false" (action)="finish()">
      <zt-confirmation-tile
        displayMode="notification"
        title="Your card is now active"
        description="You can start using it as soon as there's money in your account."
      />
      @if (walletOptions().length) {
        <p>It's even easier to pay with your phone.</p>
        <zt-list-options [listOptions]="walletOptions()" (optionSelected)="add($event)" />
      }
      @if (hasGoogleWallet()) {
        <zt-google-pay-button [cardId]="card()?.cardId" (buttonClick)="addToGoogle($event)" />
      }
    </zt-action-page>
  `,
  styles: `
    zt-confirmation-tile {
      display: block;
      margin: var(--zt-space-14) 0 var(--zt-space-10);
    }

    p {
      margin-bottom: var(--zt-space-3);
    }

    zt-google-pay-button {
      margin-top: var(--zt-space-5);
    }
  `,
})
export class CardActivationSuccessPage extends BackButtonBlockerBase {
  private readonly routingService = inject(RoutingService);
  private readonly appleWalletService = inject(AppleWalletService);
  private readonly googleWalletProvisioningService = inject(GoogleWalletProvisioningService);
  private readonly appMetadataService = inject(AppMetadataService);

  /**
   * Can be undefined, hence the optional chaining wherever it is used.
   */
  protected readonly card = this.store.selectSignal(selectSelectedCard);
  /** A card that the wallet was not asked about may be offered. */
  protected readonly hasGoogleWallet = computed(
    () =>
      this.appMetadataService.metadata.isAndroidNative &&
      (this.card()?.canBeAddedToGoogleWallet ?? true),
  );
  /**
   * Builds the list from nothing, one or both options; when it is empty, the template hides the
   * sentence above it too. For Apple, only an explicit false on the card removes the offer, as
   * null or undefined falls back to true. An iPhone without Samsung Pay and a card with false thus
   * gives an empty list. The Samsung option depends on the device alone.
   */
  protected readonly walletOptions = computed((): ListOption[] => {
    const { isIosNative, hasSamsungPayApp } = this.appMetadataService.metadata;
    return [
      ...(isIosNative && (this.card()?.canBeAddedToAppleWallet ?? true)
        ? [
            {
              id: CardOptionId.setupApplePay,
              text: 'Add to Apple Wallet',
              prefixImage: 'applePayBorder' as const,
              prefixImageAltText: 'Apple Pay logo',
            },
          ]
        : []),
      ...(hasSamsungPayApp
        ? [
            {
              id: CardOptionId.setupSamsungPay,
              text: 'Add to Samsung Pay',
              prefixImage: 'samsungPay' as const,
              prefixImageAltText: 'Samsung Pay logo',
            },
          ]
        : []),
    ];
  });

  constructor() {
    super();
    // Called while the page is being constructed, when an injection context is available.
    tellAppleWalletFailures();
  }

  /**
   * Ionic calls this on each entry, also on a return to a page that was kept alive, where the
   * constructor doesn't run again. The refresh therefore brings the wallet flags up to date every
   * time.
   */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    this.store.dispatch(CardsActions.refreshCards());
  }

  protected add({ id }: ListOption): void {
    // The list holds two ids at most, so whatever isn't Apple Pay is Samsung Pay. A third option
    // would need a branch of its own here.
    if (id === CardOptionId.setupApplePay) {
      // Provisioning starts inside the app, whereas Samsung Pay is opened as a separate app
      // through its link.
      this.appleWalletService.startApplePayProvisionAction({ cardId: this.card()?.cardId });
    } else {
      void AppLauncher.openUrl({ url: ExternalLink.samsungPay });
    }
  }

  /**
   * The id comes with the button's event, so the card isn't looked up again.
   */
  protected addToGoogle(cardId: string): void {
    this.googleWalletProvisioningService.startGoogleWalletProvisioning(cardId);
  }

  protected async finish(): Promise<void> {
    // Lifts the block before the page is left, so that it doesn't stay in force on the next one.
    this.unblock();
    // Makes the cards page the root, so there is no way back into the finished activation.
    await this.routingService.navigateForward(PageKey.CardsPage, { routeAsRoot: true });
    // Comes last because this page still reads the selected card during the navigation. Without a
    // card the wallet flags fall back to true, and offers could appear just as the page goes away.
    this.store.dispatch(CardsActions.resetSelectedCard());
  }
}
