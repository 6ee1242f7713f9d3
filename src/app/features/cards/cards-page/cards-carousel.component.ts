/*
 * Draws a slide for each entry in the given list and hands all slides the same details, lock
 * change and flags. It keeps no state: the front index and the data come from the parent, and
 * swipes, activations and finished animations go back to it as events. Copying a card number is
 * the one action completed here, with the clipboard and the analytics event.
 */
import { Component, inject, input, output } from '@angular/core';
import { ClipboardService } from '../../../core/overlays/clipboard.service';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { CardDetails } from '../../../data/cards/card';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { CarouselItemComponent } from '../../../design-system/display/carousel/carousel-item.component';
import { CarouselComponent } from '../../../design-system/display/carousel/carousel.component';
import { keyOf, ShownCard } from './card-list';
import { CardSlideComponent, LockChange } from './card-slide.component';

/** The customer's cards, one of them in front. */
@Component({
  selector: 'zt-cards-carousel',
  imports: [CardSlideComponent, CarouselComponent, CarouselItemComponent],
  template: `
    <zt-carousel
      label="Your cards"
      [activeIndex]="activeIndex()"
      (slideChanged)="cardChanged.emit($event)"
    >
      @for (card of cards(); track keyOf(card)) {
        <zt-carousel-item [label]="nameOf(card)">
          <mb-card-slide
            [card]="card"
            [cardDetails]="cardDetails()"
            [lockChange]="lockChange()"
            [cardArtUpliftEnabled]="cardArtUpliftEnabled()"
            [cardDetailsAlertDotsEnabled]="cardDetailsAlertDotsEnabled()"
            (activate)="selectCard.emit(card)"
            (animationComplete)="animationComplete.emit()"
            (copyCardNumber)="copy($event)"
          />
        </zt-carousel-item>
      }
    </zt-carousel>
  `,
})
export class CardsCarouselComponent {
  private readonly clipboardService = inject(ClipboardService);
  private readonly trackingService = inject(TrackingService);

  readonly cards = input.required<readonly ShownCard[]>();
  /**
   * A swipe doesn't change this input. It goes out as cardChanged, and the parent decides what
   * index to pass back.
   */
  readonly activeIndex = input(0);
  /**
   * Belongs to one card at most. It can go to all slides because each compares the id with its
   * own.
   */
  readonly cardDetails = input<CardDetails | null>(null);
  readonly lockChange = input<LockChange | null>(null);
  readonly cardArtUpliftEnabled = input(false);
  readonly cardDetailsAlertDotsEnabled = input(false);

  /** The index of the card that the customer brought to the front. */
  readonly cardChanged = output<number>();
  /** A card that the customer wants to activate. */
  readonly selectCard = output<ShownCard>();
  readonly animationComplete = output<void>();

  /**
   * Templates reach members of the class, not imports, hence this field. The key lets a slide keep
   * its element when the list is sorted anew.
   */
  protected readonly keyOf = keyOf;

  protected nameOf(card: ShownCard): string {
    const type = accountHelpers.getAccountTypeText(card.isJointCard, card.accountType);
    // The spaces are there so that a screen reader says the digits one by one: '1234' becomes '1 2
    // 3 4'. The null test comes first, as an account without a card has no number to split.
    return card.cardId === null
      ? `${type} account without a card`
      : `${type} card ending in ${[...card.cardNumber].join(' ')}`;
  }

  protected async copy(cardNumber: string): Promise<void> {
    // Awaited, so a copy that fails with a rejection isn't counted. The number goes to the
    // clipboard and isn't part of the event.
    await this.clipboardService.copyToClipboard(cardNumber);
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.cardDetails,
      'Copy card details',
      AnalyticsDefaultLabel,
    );
  }
}
