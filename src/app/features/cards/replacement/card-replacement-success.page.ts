/*
 * Tells the customer that the new card is ordered and offers the next step. The texts are built
 * from the answers in the navigation state, a wallet sentence worked out from the selected card,
 * and the contact hours from the CMS. With suspected fraud the main button opens the call sheet
 * and a second button finishes; otherwise the main button finishes. Finishing lifts the
 * back-button block, makes the cards page the root and then requests the cards again.
 */
import { Component, inject } from '@angular/core';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { CmsDataService } from '../../../core/content/cms-data.service';
import { BackButtonBlockerBase } from '../../../core/overlays/back-button-blocker.base';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountType } from '../../../data/accounts/accounts';
import type { CardReplacementState } from '../../../data/cards/card';
import { cardReplacementState } from '../../../data/cards/cards';
import { CardsActions } from '../../../data/cards/cards.actions';
import { selectSelectedCard, selectSelectedCardAccount } from '../../../data/cards/cards.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { CallUsService } from '../../settings/public-widgets';
import { resultContent } from './replacement-content';

/** The new card is ordered. After a theft the customer should call, too. */
@Component({
  selector: 'page-card-replacement-success',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, AnimationComponent, ButtonComponent],
  template: `
    <zt-action-page
      text-center
      hideBackButton
      [actionText]="answers.fraudSuspected ? 'Call us now' : 'OK, done'"
      (action)="answers.fraudSuspected ? callUs() : finish()"
    >
      <zt-animation file="tick" startOn="didEnter" />
      <h1>{{ content.heading }}</h1>
      <p>{{ content.firstParagraph }}</p>
      @if (content.secondParagraph) {
        <p>{{ content.secondParagraph }}</p>
      }
      @if (content.thirdParagraph) {
        <p [innerHTML]="content.thirdParagraph"></p>
      }
      @if (answers.fraudSuspected) {
        <zt-button zt-post-action isTertiary (buttonClick)="finish()">I'll do it later</zt-button>
      }
    </zt-action-page>
  `,
  styles: `
    zt-animation {
      display: block;
      width: 96px;
      height: 96px;
      margin: var(--zt-space-6) auto;
    }

    p {
      margin-top: var(--zt-space-4);
    }
  `,
})
export class CardReplacementSuccessPage extends BackButtonBlockerBase {
  private readonly routingService = inject(RoutingService);
  private readonly callUsService = inject(CallUsService);
  private readonly appMetadataService = inject(AppMetadataService);

  /**
   * Has to be set before the content, which is built from it. The template also reads
   * fraudSuspected from here to choose the buttons.
   */
  protected readonly answers = this.routingService.getCurrentNavigationStateValue(
    cardReplacementState,
    {} as CardReplacementState,
  );
  /**
   * Calls walletSentence() during construction, so the metadata service above and the store from
   * the base class must already be in place. The texts are then fixed for the life of the page.
   */
  protected readonly content = resultContent(
    this.answers,
    this.walletSentence(),
    inject(CmsDataService).cmsData.contactHours,
  );

  /**
   * Keeps the page and its block in place, so finish() is still there for afterwards.
   */
  protected callUs(): void {
    void this.callUsService.openActionSheet();
  }

  protected async finish(): Promise<void> {
    // Lifts the block that comes with the base class before the page is left.
    this.unblock();
    await this.routingService.navigateForward(PageKey.CardsPage, { routeAsRoot: true });
    // Sent once the navigation has settled, to fetch the cards as they are after the order.
    this.store.dispatch(CardsActions.getCards());
  }

  /**
   * Gives an empty string when no card is selected. resultContent() allows for that, and the
   * template then shows no empty paragraph.
   */
  private walletSentence(): string {
    const card = this.store.selectSignal(selectSelectedCard)();
    if (!card) {
      return '';
    }
    const { isAndroidNative, isIosNative } = this.appMetadataService.metadata;
    const account = this.store.selectSignal(selectSelectedCardAccount)();
    // Only a bills account gets its own word; a missing account falls back to purchases.
    const use = account?.type === AccountType.Bills ? 'bills' : 'purchases';
    // On Android this holds for any card. On iOS the card must be marked as addable or have no
    // panReferenceId. A card on iOS that has a panReferenceId and isn't marked gets the sentence
    // about updating within 24 hours instead.
    const canBeAdded =
      isAndroidNative || (isIosNative && (card.canBeAddedToAppleWallet || !card.panReferenceId));
    return canBeAdded
      ? `Add your card to ${isAndroidNative ? 'Google' : 'Apple'} Wallet now to pay for ${use} anytime.`
      : 'Cards saved to Apple Wallet will update and be ready to use in the next 24 hours.';
  }
}
