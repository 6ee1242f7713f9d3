/*
 * Fetches the sensitive details of one card into the store on a tap, and clears them on the next.
 * Whether a card is revealed isn't kept here but follows from the id of the details in the store,
 * so one card at most is shown at a time. A tap that reveals also decides whether alert dots mark
 * the new details, and records new cards as seen. A failed request is told once, if the customer
 * is still on the spot.
 */
import { computed, inject, Injectable, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { injectOutcome } from '../../../core/store/outcome';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { AvailableCard } from '../../../data/cards/card';
import { CardExpiryRenewalService } from '../../../data/cards/card-expiry-renewal.service';
import { cardHelper } from '../../../data/cards/card-helper';
import { isConfirmed } from '../../../data/cards/card-renewal';
import { CardReplacementService } from '../../../data/cards/card-replacement.service';
import { CardsActions } from '../../../data/cards/cards.actions';
import {
  selectCardDetails,
  selectCardReplacements,
  selectCards,
} from '../../../data/cards/cards.selectors';
import { cardsSlice } from '../../../data/cards/cards.slice';

/** Shows the number, the expiry date and the code of a card, and hides them again. */
@Injectable()
export class CardReveal {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly dialogService = inject(DialogService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly trackingService = inject(TrackingService);
  private readonly cardExpiryRenewalService = inject(CardExpiryRenewalService);
  private readonly cardReplacementService = inject(CardReplacementService);

  private readonly storedCards = this.store.selectSignal(selectCards);
  private readonly replacements = this.store.selectSignal(selectCardReplacements);
  private readonly error = this.store.selectSignal(cardsSlice.selectCardDetailsError);
  readonly details = this.store.selectSignal(selectCardDetails);
  /** The card whose new expiry date and code the customer sees for the first time. */
  private readonly firstSeenCardId = signal<string | null>(null);
  /**
   * With no details loaded this compares undefined with null under strict equality, which is
   * false, so no dots appear.
   */
  readonly hasAlertDots = computed(() => this.details()?.cardId === this.firstSeenCardId());

  isShown(card: AvailableCard | undefined): boolean {
    return !!card && this.details()?.cardId === card.cardId;
  }

  toggle(card: AvailableCard): void {
    // A locked card takes this path even when nothing is shown, so its details are never requested
    // from here.
    if (this.isShown(card) || card.locked) {
      this.store.dispatch(CardsActions.getCardDetailsReset());
      this.track('Hide card details');
      return;
    }
    void this.reveal(card.cardId);
    this.track('Reveal card details');
    // Must come before storeSeenCard below: once the card is recorded as seen, hasNewDates could
    // answer false and the dots would be lost. The null clears the mark of a card revealed
    // earlier.
    this.firstSeenCardId.set(this.hasNewDates(card) ? card.cardId : null);
    // Wider than hasNewDates: a replacement counts too, and neither the flag nor toBeReissued is
    // asked, so a card can be recorded as seen without having had dots.
    const isNew =
      cardHelper.isCardUpdated(card) ||
      this.cardReplacementService.isCardReplacement(card, this.replacements(), this.storedCards());
    if (isNew) {
      this.cardExpiryRenewalService.storeSeenCard(card);
    }
  }

  private async reveal(cardId: string): Promise<void> {
    const isStillHere = this.whereabouts.note();
    // The result is ignored, but the wait matters: the error is read from the store afterwards.
    await this.outcomeOf(
      CardsActions.getCardDetails({ payload: cardId }),
      CardsActions.getCardDetailsSuccess,
      CardsActions.getCardDetailsError,
    );
    // After a second tap, too, the customer hears of it once.
    if (!this.error()) {
      return;
    }
    // The error action with a null payload serves to clear the error. After two quick taps two
    // calls wait here; the first finds the error, clears it and goes on, and the second finds none
    // and returns. Clearing comes before the test below, so no error is left over when the
    // customer has gone.
    this.store.dispatch(CardsActions.getCardDetailsError({ payload: null }));
    if (isStillHere()) {
      await this.dialogService.show({
        type: 'error',
        title: 'Oops!',
        message: "Sorry, we're unable to display your card details right now.",
        buttons: [{ text: 'OK', role: 'cancel' }],
      });
    }
  }

  /** Renewed, and not looked at since. */
  private hasNewDates(card: AvailableCard): boolean {
    // The answers are read at the tap, so a look recorded earlier counts. All four conditions must
    // hold, and a missing toBeReissued counts as false.
    const { cardNewDetailsSeenConfirmations } = this.cardExpiryRenewalService.answers();
    return (
      this.featureFlagService.isFeatureEnabled('cardExpiry', true) &&
      !!card.toBeReissued &&
      cardHelper.isCardUpdated(card) &&
      !isConfirmed(card, cardNewDetailsSeenConfirmations)
    );
  }

  /**
   * The event carries a category, an action and a fixed label, so neither the card's id nor its
   * number goes to analytics.
   */
  private track(action: string): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.cardDetails,
      action,
      AnalyticsDefaultLabel,
    );
  }
}
