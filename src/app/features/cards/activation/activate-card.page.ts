/*
 * Asks for the last four digits of the card, has them checked and leads on to choosing a PIN. The
 * digits leave the input through completed and go to check, which opens a loading page, waits for
 * askBank and hands its answer to goOn. Failures and wrong digits travel the same way as ordinary
 * answers, so a single method decides where the customer goes next.
 */
import { Component, inject, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import type { ViewDidEnter } from '@ionic/angular';
import { Store } from '@ngrx/store';
import { CmsDataService } from '../../../core/content/cms-data.service';
import { CriticalErrorService } from '../../../core/overlays/critical-error.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { injectOutcome } from '../../../core/store/outcome';
import { cardHelper } from '../../../data/cards/card-helper';
import { CardImageKey } from '../../../data/cards/cards';
import { CardsActions } from '../../../data/cards/cards.actions';
import { selectCardNumberValidationError } from '../../../data/cards/cards.selectors';
import { FlipContentComponent } from '../../../design-system/foundation/layout-helpers/flip-content.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { CardInputComponent } from '../../../design-system/inputs/card-inputs/card-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';

/** What the bank says to the digits, or why it says nothing. */
type Answer = 'valid' | { title: string; message: string };

/**
 * For a check that went through but didn't find the digits valid; a failed check brings its own
 * message.
 */
const wrongDigits = 'Please check your debit card and enter the last 4 digits again.';

/** Shows that the customer holds the card. */
@Component({
  selector: 'page-activate-card',
  hostDirectives: [HideTabBarDirective],
  imports: [
    CardInputComponent,
    FlipContentComponent,
    ImgComponent,
    InputAutofocusDirective,
    PageComponent,
  ],
  template: `
    <zt-page hideBackButton showCancelButton largePadding (cancelEvent)="goBack()">
      <h1>Activate your card</h1>
      <p>Enter the last 4 digits of your debit card number.</p>
      <zt-flip-content
        flipOnceOnly
        [animationDuration]="600"
        [animationDelay]="700"
        [heightPercentage]="63.17"
      >
        <zt-img zt-flip-front [image]="picture.path" [imageAltText]="picture.alt" />
        <zt-card-input
          #digits
          zt-flip-back
          [zt-input-autofocus]="digits"
          [delayDuration]="1300"
          [controlGroup]="form"
          (completed)="check($event)"
        />
      </zt-flip-content>
    </zt-page>
  `,
  styles: `
    p {
      margin: var(--zt-space-3) 0 var(--zt-space-6);
    }

    zt-img {
      display: block;
    }
  `,
})
export class ActivateCardPage implements ViewDidEnter {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly routingService = inject(RoutingService);
  private readonly criticalErrorService = inject(CriticalErrorService);
  /**
   * A live view of the store, read by askBank after the outcome has arrived.
   */
  private readonly checkError = this.store.selectSignal(selectCardNumberValidationError);
  private readonly panel = viewChild.required(FlipContentComponent);

  /**
   * Handed to the input as its control group. The page doesn't read the digits from it but takes
   * them from the completed event.
   */
  protected readonly form = new FormGroup({});
  /**
   * Worked out once, when the page is created, from the card named in the navigation state. Field
   * initialisers run from top to bottom, so routingService has to be declared above.
   */
  protected readonly picture = cardHelper.getCardImageDetails(
    this.routingService.getCurrentNavigationStateValue('cardSelected', CardImageKey.PayAccount),
    inject(CmsDataService).version,
  );

  /**
   * Turns the picture over to the input once the page transition has ended. Starting it in the
   * constructor would fail, since a required viewChild can't be read before the view exists.
   */
  ionViewDidEnter(): void {
    this.panel().flipState.set('active');
  }

  protected goBack(): void {
    void this.routingService.navigateBackward();
  }

  /**
   * Runs as soon as the input reports completion; there is no button to confirm. No errorAction is
   * given, because askBank turns an error outcome into an answer and goOn deals with it.
   */
  protected check(payload: string): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      load: () => this.askBank(payload),
      loadedAction: (answer) => this.goOn(answer),
    });
  }

  private async askBank(payload: string): Promise<Answer> {
    const outcome = await this.outcomeOf(
      CardsActions.validateCardNumber({ payload }),
      CardsActions.validateCardNumberSuccess,
      CardsActions.validateCardNumberError,
    );
    // Taken before the reset is dispatched, since the signal would afterwards show the state that
    // the reset leaves.
    const message = this.checkError();
    // Dispatched after success and failure alike, so that the next attempt doesn't start with the
    // result of this one.
    this.store.dispatch(CardsActions.resetValidateCardNumber());
    // Comparing the type also narrows the payload: here it is the error text, used when the store
    // has no message, and below it is an object with a result.
    if (outcome.type === CardsActions.validateCardNumberError.type) {
      return { title: 'Error', message: message ?? outcome.payload };
    }
    // The success action only says that the check was carried out. Whether the digits were right
    // stands in result.
    return outcome.payload.result === 'valid' ? 'valid' : { title: '', message: wrongDigits };
  }

  private async goOn(answer: Answer): Promise<void> {
    if (answer === 'valid') {
      // Goes forward first and then takes this page out of the history, so that the way back from
      // the PIN doesn't lead to the digits again.
      await this.routingService.navigateForward(PageKey.CardSetPinPage);
      this.routingService.removeIfPageExists(PageKey.ActivateCardPage);
      return;
    }
    // Leaves the loading page before the message is shown, so the customer can close it and try
    // again.
    await this.routingService.navigateBackward();
    await this.criticalErrorService.show({ error: answer.message, config: answer });
  }
}
