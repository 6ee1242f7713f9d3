/*
 * Takes a lock or unlock from the tap to the padlock's movement. After an optional question, the
 * change is dispatched, its outcome awaited and the result told in a dialog. On success the shared
 * lockChange signal goes from null to 'waiting' while the dialog is read, to 'playing' as it
 * closes, and back to null when finish is called. A success isn't announced once the customer has
 * moved on, whereas a failure still is.
 */
import { inject, Injectable, signal } from '@angular/core';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { injectOutcome } from '../../../core/store/outcome';
import { HapticsService } from '../../../device/haptics.service';
import type { AvailableCard } from '../../../data/cards/card';
import { CardStatusHelper } from '../../../data/cards/card-status-helper';
import { CardsActions } from '../../../data/cards/cards.actions';
import { CallUsService } from '../../settings/public-widgets';
import type { LockChange } from './card-slide.component';

/** Locks a card and unlocks it: asks, says what the bank did, and then lets the padlock move. */
@Injectable()
export class CardLock {
  private readonly outcomeOf = injectOutcome();
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly callUsService = inject(CallUsService);
  private readonly hapticsService = inject(HapticsService);

  /**
   * Written here alone; others read it through change. Null means that no padlock is about to
   * move.
   */
  private readonly lockChange = signal<LockChange | null>(null);
  /** For the card's picture. */
  readonly change = this.lockChange.asReadonly();

  async toggle({ cardId, cardStatus, locked }: AvailableCard): Promise<void> {
    // Cards in another state can't be locked or unlocked, so the tap ends without a request or a
    // message.
    if (!CardStatusHelper.isCardActive(cardStatus)) {
      return;
    }
    const lock = !locked;
    // The question comes up when locking with card controls on. Unlocking is sent at once: locked
    // is true, so lock becomes false and the first test holds.
    if (!lock || !this.hasControls()) {
      await this.send(cardId, lock);
      return;
    }
    // Both buttons have the role 'cancel', so the handler makes the difference: 'No, go back' has
    // none, and nothing is sent. On this path toggle doesn't wait for the request, which the
    // handler starts on its own.
    await this.dialogService.show({
      type: 'info',
      title: 'What happens when you temporarily lock this card?',
      message:
        'You won’t be able to use the card for any payments or withdrawals. Regular payments like subscriptions will continue as normal.',
      buttonsStacked: true,
      buttons: [
        { text: 'Lock card', role: 'cancel', handler: () => void this.send(cardId, lock) },
        { text: 'No, go back', role: 'cancel', secondary: true },
      ],
    });
  }

  /** The padlock rests, moved or not. */
  finish(): void {
    this.lockChange.set(null);
  }

  private async send(cardId: string, lock: boolean): Promise<void> {
    // Noted before the request, because by the time the bank answers the customer may be
    // elsewhere.
    const isStillHere = this.whereabouts.note();
    const { type } = await this.outcomeOf(
      CardsActions.toggleCardLock({ payload: { cardId, request: { lock } } }),
      CardsActions.toggleCardLockSuccess,
      CardsActions.toggleCardLockError,
    );
    if (type === CardsActions.toggleCardLockError.type) {
      // If the customer is still here, the left side is true and the message follows directly.
      // Otherwise atRest is awaited before the dialog opens.
      await (isStillHere() || this.whereabouts.atRest());
      this.tellFailure(lock);
    } else if (isStillHere()) {
      this.tellSuccess(cardId, lock);
    }
  }

  private tellSuccess(cardId: string, lock: boolean): void {
    // Set before the dialog opens. CardSlideComponent draws the opposite of the card's lock state
    // during 'waiting', so a card that was just locked still looks unlocked while the customer
    // reads.
    this.lockChange.set({ cardId, stage: 'waiting' });
    void this.hapticsService.success();
    void this.dialogService.show(lock ? this.lockedDialog() : this.unlockedDialog(cardId), {
      // The padlock starts to move as the dialog goes. The stage then stays at 'playing', with the
      // static padlock hidden, until finish is called.
      willDismiss: () => this.lockChange.set({ cardId, stage: 'playing' }),
    });
  }

  private tellFailure(lock: boolean): void {
    void this.dialogService.show({
      type: 'error',
      message: `Sorry, we weren't able to ${lock ? 'lock' : 'unlock'} your card at this time. Please try again later`,
      buttons: [{ text: 'OK', role: 'cancel' }],
    });
  }

  /**
   * With controls on, the customer has read what a lock does before confirming, so this text turns
   * to fraud. Without them no question was asked, and the limits of the lock are explained here.
   */
  private lockedDialog(): DialogData {
    return this.hasControls()
      ? {
          title: 'Card locked',
          message: 'Call us as soon as possible if you’ve noticed any fraud on your card.',
          buttonsStacked: true,
          buttons: [
            { text: 'OK, done', role: 'cancel' },
            {
              text: 'Call us',
              role: 'call',
              isLink: true,
              handler: () => void this.callUsService.openActionSheet(),
            },
          ],
        }
      : {
          title: 'Card locked',
          message:
            'Your physical card is locked. Call us to also lock digital wallet payments & direct debits.',
          buttons: [{ text: 'OK', role: 'cancel' }],
        };
  }

  /**
   * The card's id is needed for the link alone, which hands it to the controls page as navigation
   * state. Both forms let the padlock move through willDismiss in tellSuccess.
   */
  private unlockedDialog(selectedCardId: string): DialogData {
    return this.hasControls()
      ? {
          title: 'Card unlocked',
          message:
            "Your card is ready to use. All payment controls are now active. To toggle off any payment controls, go to 'Control card usage’.",
          buttonsStacked: true,
          buttons: [
            { text: 'OK, done', role: 'cancel' },
            {
              text: "Go to 'Control card usage'",
              role: 'cancel',
              isLink: true,
              handler: () =>
                void this.routingService.navigateForward(PageKey.ControlCardUsagePage, {
                  routeOptions: { state: { selectedCardId } },
                }),
            },
          ],
        }
      : { title: 'Card unlocked', withButtons: false };
  }

  /**
   * Asked afresh at each use, so the question before the request and the dialog after it follow
   * the flag as it stands at that moment.
   */
  private hasControls(): boolean {
    return this.featureFlagService.isFeatureEnabled('cxeCardControlsV2', true);
  }
}
