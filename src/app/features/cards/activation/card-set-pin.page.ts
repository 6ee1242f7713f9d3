/*
 * Collects a PIN from the set-PIN component and sends it, with the selected card's id, as one
 * activation request while a loading page covers the wait. Success leads forward to the
 * confirmation page and drops the activation pages from the history. Failure leads back here and
 * shows the error. Both endings dispatch the same reset, so the activation state in the store
 * doesn't outlast the attempt.
 */
import { Component, inject, viewChild } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectSuccess } from '../../../core/store/outcome';
import { CardsActions } from '../../../data/cards/cards.actions';
import {
  selectCardActivationError,
  selectSelectedCardId,
} from '../../../data/cards/cards.selectors';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { SetPinComponent } from '../pin/set-pin.component';

/** The PIN with which the selected card becomes active. */
@Component({
  selector: 'page-card-set-pin',
  hostDirectives: [HideTabBarDirective],
  imports: [PageComponent, SetPinComponent],
  template: `
    <zt-page largePadding contentStretch>
      <zt-set-pin
        setPinLabel="Choose a card PIN"
        confirmPinLabel="Confirm card PIN"
        (completed)="activate($event)"
      />
    </zt-page>
  `,
})
export class CardSetPinPage implements ViewWillEnter {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  private readonly successOf = injectSuccess();

  /** Of the card that the page was opened for. */
  private readonly cardId = this.store.selectSignal(selectSelectedCardId)() ?? '';
  private readonly activationError = this.store.selectSignal(selectCardActivationError);
  private readonly setPin = viewChild.required(SetPinComponent);

  ionViewWillEnter(): void {
    // Ionic keeps a page alive beneath the one pushed over it, so this also runs on the way back
    // from the loading page and clears the PIN of a failed attempt.
    this.setPin().reset();
  }

  protected activate(payload: string): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // Handed over as a function, so the request starts when the routing service calls it.
      load: () =>
        this.successOf(
          CardsActions.activateCard({ cardId: this.cardId, payload }),
          CardsActions.activateCardSuccess,
          CardsActions.activateCardError,
        ),
      loadedAction: () => this.finish(),
      errorAction: (error) => this.startAgain(error as string),
    });
  }

  private async finish(): Promise<void> {
    await this.routingService.navigateForward(PageKey.CardActivationSuccessPage);
    this.store.dispatch(CardsActions.resetActivateCard());
    // Comes last, once the success page is in front, so that going back from there can't lead to a
    // PIN form for a card that is already active.
    this.routingService.removeIfPagesExist([PageKey.ActivateCardPage, PageKey.CardSetPinPage]);
  }

  private async startAgain(error: string): Promise<void> {
    await this.routingService.navigateBackward();
    // The error passed in is used when the store holds none. The reset waits until the customer
    // closes the message.
    await this.criticalErrorService.show({
      error: this.activationError() ?? error,
      closed: () => this.store.dispatch(CardsActions.resetActivateCard()),
    });
  }
}
