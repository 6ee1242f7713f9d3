/*
 * Takes a new PIN for the selected card and has it changed. The child component collects the PIN
 * twice and emits it when both entries agree; this page then moves to a loading page, to which it
 * hands the request and what follows it. Success leads to the root page and a short message,
 * failure back to where the customer came from and an error. The child is reset whenever the page
 * is entered.
 */
import { Component, inject, viewChild } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectSuccess } from '../../../core/store/outcome';
import { CardsActions } from '../../../data/cards/cards.actions';
import { selectSelectedCardId } from '../../../data/cards/cards.selectors';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { SetPinComponent } from './set-pin.component';

/** Another PIN for the selected card. */
@Component({
  selector: 'page-card-choose-new-pin',
  hostDirectives: [HideTabBarDirective],
  imports: [PageComponent, SetPinComponent],
  template: `
    <zt-page hideBackButton showCancelButton largePadding contentStretch (cancelEvent)="goBack()">
      <zt-set-pin
        setPinLabel="Choose a new PIN"
        confirmPinLabel="Confirm new PIN"
        (completed)="changePin($event)"
      />
    </zt-page>
  `,
})
export class CardChooseNewPinPage implements ViewWillEnter {
  private readonly successOf = injectSuccess();
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly criticalErrorService = inject(CriticalErrorService);

  /** Of the card that the page was opened for. */
  private readonly cardId = inject(Store).selectSignal(selectSelectedCardId)() ?? '';
  /**
   * Can be required, because the child stands outside any condition in the template and exists by
   * the time the enter hook runs.
   */
  private readonly setPin = viewChild.required(SetPinComponent);

  ionViewWillEnter(): void {
    // Coming back after a failed change enters the page again, so the PIN has to be chosen and
    // confirmed anew.
    this.setPin().reset();
  }

  protected goBack(): void {
    void this.routingService.navigateBackward();
  }

  protected changePin(pin: string): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // A function, so the request isn't sent while these options are put together. The PIN lives
      // on in its closure and not in a field of the page.
      load: () =>
        this.successOf(
          CardsActions.changeCardPin({ payload: { cardId: this.cardId, pin } }),
          CardsActions.changeCardPinSuccess,
          CardsActions.changeCardPinError,
        ),
      loadedAction: () => this.finish(),
      // The error arrives without a type; `startAgain` uses it as the text to show.
      errorAction: (error) => this.startAgain(error as string),
    });
  }

  private async finish(): Promise<void> {
    // Awaited first, so the message appears over the root page and not over the loading page.
    await this.routingService.navigateToRoot();
    await this.dialogService.show({ title: 'Your PIN has been changed', withButtons: false });
  }

  private async startAgain(error: string): Promise<void> {
    // Going back comes first, so the error lies over the page where the customer can try again.
    await this.routingService.navigateBackward();
    await this.criticalErrorService.show({ error });
  }
}
