/*
 * Asks for the final confirmation, then orders the replacement card while a loading page is shown.
 * The answers of the earlier steps arrive in the navigation state and determine both the texts and
 * the request. On success the answers go on to the success page, and the steps of the order are
 * taken out of the page history. On failure the page tries to lock the card, tells the customer to
 * call and leads back to the cards page.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { CardOrderNotConfirmedMessage } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectOutcome, injectSuccess } from '../../../core/store/outcome';
import type { CardReplacementState } from '../../../data/cards/card';
import { cardReplacementState } from '../../../data/cards/cards';
import { CardsActions } from '../../../data/cards/cards.actions';
import { selectCards } from '../../../data/cards/cards.selectors';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { CallUsService } from '../../settings/public-widgets';
import { confirmationContent } from './replacement-content';

/** The last word before the card is cancelled and a new one ordered. */
@Component({
  selector: 'page-card-replacement-confirm',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, InfoBoxComponent],
  template: `
    <zt-action-page
      headerTitle="Replace card"
      [heading]="content.heading"
      [actionText]="content.cta"
      (action)="replaceCard()"
    >
      <p>{{ content.firstParagraph }}</p>
      @if (content.secondParagraph) {
        <p>{{ content.secondParagraph }}</p>
      }
      <zt-info-box
        title="What about my regular card payments?"
        message="Some merchants will receive your new card details. Keep an eye on upcoming payments and update as necessary."
      />
    </zt-action-page>
  `,
  styles: `
    p + p {
      margin-top: var(--zt-space-4);
    }

    zt-info-box {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class CardReplacementConfirmPage {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly callUsService = inject(CallUsService);

  /**
   * Read under the same key that the earlier steps write to. The default is an empty object, so
   * the fields below can be read without a check.
   */
  private readonly answers = this.routingService.getCurrentNavigationStateValue(
    cardReplacementState,
    {} as CardReplacementState,
  );
  /**
   * Texts and request come from one call, so what the customer reads and what is ordered rest on
   * the same answers.
   */
  protected readonly content = confirmationContent(this.answers);
  private readonly cardId = this.answers.cardId;
  private readonly cards = this.store.selectSignal(selectCards);

  protected replaceCard(): void {
    void this.routingService.navigateToLoading({
      loadingText: this.content.loadingText,
      // Names the action that places the order and the two that can answer it. A success leads to
      // showResult(), a failure to lockInstead().
      load: () =>
        this.successOf(
          CardsActions.replaceCard({ cardId: this.cardId, payload: this.content.request }),
          CardsActions.replaceCardSuccess,
          CardsActions.replaceCardError,
        ),
      loadedAction: () => this.showResult(),
      // The cast is not checked at run time. lockInstead() only compares the value with one known
      // message, and anything else gets the general title.
      errorAction: (error) => this.lockInstead(error as string),
    });
  }

  private async showResult(): Promise<void> {
    // Awaited first, so that this page is no longer the current one when it is removed below. The
    // list covers all routes to this point: a damaged card, for instance, skips the fraud page, so
    // some entries may not be in the history.
    await this.routingService.navigateForward(PageKey.CardsReplacementSuccess, {
      routeOptions: { state: { [cardReplacementState]: this.answers } },
    });
    // Nobody comes back to order again.
    this.routingService.removeIfPagesExist([
      PageKey.CardsReplacementOptions,
      PageKey.CardsReplacementFraud,
      PageKey.CustomerDetailsChangeAddressPage,
      PageKey.CardsReplacementConfirm,
    ]);
  }

  /** A card that the customer wants to be rid of must not stay usable while nobody has cancelled it. */
  private async lockInstead(error: string): Promise<void> {
    // Taken before the lock is sent, so it shows the state before this attempt. Read afterwards,
    // the card could already appear locked because of this very call, and the sentence about
    // locking would be lost. A card that isn't found counts as not locked before.
    const card = this.cards().find(({ cardId }) => cardId === this.cardId);
    // Another phone may have unlocked it since.
    const lockedNow = (await this.lock()) && !card?.locked;
    const message = 'Please call us to cancel and replace your card.';
    await this.dialogService.show(
      {
        type: 'error',
        title:
          error === CardOrderNotConfirmedMessage ? error : "We can't replace your card right now",
        message: lockedNow
          ? `${message} We've locked your card to prevent any unauthorised use (you can unlock it anytime in the app).`
          : message,
        buttonsStacked: true,
        buttons: [
          {
            text: 'Call us',
            role: 'cancel',
            // Neither button navigates by itself. didDismiss below leads to the cards page, which
            // is why the second button needs no handler.
            handler: () => void this.callUsService.openActionSheet(),
          },
          { text: "I'll do it later", role: 'cancel', secondary: true },
        ],
      },
      {
        // Also after a tap beside the dialog.
        didDismiss: () =>
          void this.routingService.navigateForward(PageKey.CardsPage, { routeAsRoot: true }),
      },
    );
  }

  /**
   * Tells success from failure by the type of the action that comes back. A failed lock gives
   * false, and lockInstead() then shows its dialog without claiming that the card was locked.
   */
  private async lock(): Promise<boolean> {
    const { cardId } = this;
    const { type } = await this.outcomeOf(
      CardsActions.toggleCardLock({ payload: { cardId, request: { lock: true } } }),
      CardsActions.toggleCardLockSuccess,
      CardsActions.toggleCardLockError,
    );
    return type === CardsActions.toggleCardLockSuccess.type;
  }
}
