/*
 * Closes the sign-up and helps the customer to get money into the new account by copying or
 * sharing its details. Whether a PayID was linked comes from the navigation state, set by the page
 * before, and only then is the selected alias taken from the store. In that case a dialog confirms
 * the link and confetti follows it. Each list option carries its own action, which the template
 * runs when the option is chosen.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ShareService } from '../../../device/share.service';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { payIdAliasHelpers } from '../../../data/pay-id/pay-id';
import { payIdSlice } from '../../../data/pay-id/pay-id.slice';
import {
  ListOption,
  ListOptionsComponent,
} from '../../../design-system/display/list-options/list-options.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import { LottieAnimationFile } from '../../../design-system/foundation/assets/lottie-animation-file';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { PaymentDetailsSheetService } from './payment-details-sheet.service';
import { selectSpendAccount } from './spend-account';

/**
 * Adds the action to the option itself, so the template can call run on whatever was chosen and
 * needs no switch over ids.
 */
interface DetailsOption extends ListOption {
  run: () => void;
}

/** The last page of a sign-up: now the money has to come. */
@Component({
  selector: 'page-post-signup-your-signup-is-done',
  imports: [ActionPageComponent, AnimationComponent, ImgComponent, ListOptionsComponent],
  template: `
    <zt-action-page
      zt-moon-header="color-neutral-0"
      hideBackButton
      actionText="Great! Let's go"
      (action)="openHome()"
    >
      <div zt-moon-header__content>
        <zt-img isBlock image="celebrate" zt-automation-id="welcome-header-image" />
        <h1 zt-automation-id="welcome-header-title">Your sign up is done!</h1>
      </div>
      <p>Send money to your Spend account to start spending with Moravel.</p>
      <zt-list-options [listOptions]="options()" (optionSelected)="$event.run()" />
    </zt-action-page>
    @if (celebrating()) {
      <zt-animation shouldHideAfterComplete startOn="didEnter" [file]="confetti" />
    }
  `,
  styles: `
    zt-img {
      width: 120px;
      margin: 0 auto var(--zt-space-4);
    }

    h1 {
      text-align: center;
    }

    p {
      margin: var(--zt-space-6) 0;
    }

    zt-animation {
      position: fixed;
      z-index: 1;
      inset: 0;
      pointer-events: none;
    }
  `,
})
export class PostSignupYourSignupIsDonePage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly shareService = inject(ShareService);
  private readonly paymentDetailsSheetService = inject(PaymentDetailsSheetService);

  protected readonly confetti = LottieAnimationFile.Confetti;
  /**
   * Starts as false, so the animation is not in the page at all until the dialog about the PayID
   * is about to close.
   */
  protected readonly celebrating = signal(false);
  private readonly account = this.store.selectSignal(selectSpendAccount);
  /**
   * An alias may be selected in the store without having been linked, as after "Remind me later",
   * so the store alone is not enough. Without the flag the default false applies and payId is
   * null. The value is read once and does not follow later changes.
   */
  private readonly payId = this.routingService.getCurrentNavigationStateValue('payIdCreated', false)
    ? this.store.selectSignal(payIdSlice.selectSelectedAlias)()
    : null;
  /**
   * Copying works with an account or a PayID, sharing only with an account. With both, the two
   * options show; with a PayID alone only the copy option does; with neither the list is empty.
   * The account is a signal, so the options follow when it arrives later.
   */
  protected readonly options = computed((): DetailsOption[] => [
    ...(this.account() || this.payId
      ? [
          {
            id: 'copy-account',
            text: 'Copy account details',
            iconRight: 'copy',
            run: () => this.copyAccountDetails(),
          },
        ]
      : []),
    ...(this.account()
      ? [
          {
            id: 'share-account',
            text: 'Share account details',
            iconRight: 'share-android',
            // An arrow function keeps this bound to the page when the template calls run on the
            // option.
            run: () => this.shareAccountDetails(),
          },
        ]
      : []),
  ]);

  constructor() {
    // Without a linked PayID there is no dialog, and so no confetti either, since only the closing
    // of the dialog sets it off.
    if (this.payId) {
      void this.dialogService.show(
        {
          title: `PayID linked to ${this.account()?.label ?? ''}`,
          message: `You can now get paid using ${payIdAliasHelpers.formatPayIdAlias(this.payId)}`,
        },
        { willDismiss: () => this.celebrating.set(true) },
      );
    }
  }

  protected openHome(): void {
    void this.routingService.navigateForward(PageKey.NavigationRootPage, { routeAsRoot: true });
  }

  /**
   * Passes on both sources as they are; the sheet leaves out the rows for whichever is missing.
   * With both, the PayID comes first, then the BSB, then the account number.
   */
  private copyAccountDetails(): void {
    this.paymentDetailsSheetService.open({
      account: this.account(),
      payId: this.payId,
      subTitles: ['Easily transfer from another bank or app'],
    });
  }

  private shareAccountDetails(): void {
    const { bsb, number } = this.account() ?? {};
    // The message needs both numbers, so with only one of them nothing is shared. The PayID is not
    // part of what is shared.
    if (bsb && number) {
      void this.shareService.share({
        chooserTitle: 'Share Account number and BSB',
        subject: 'My account details',
        message: accountHelpers.accountShareMessage({ bsb, number }),
      });
    }
  }
}
