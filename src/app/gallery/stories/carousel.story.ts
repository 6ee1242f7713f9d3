/*
 * Places a card, the details side of a card and a joint card in one carousel. The active position
 * makes a round trip: the signal feeds activeIndex, and slideChanged writes the new position back.
 * That keeps the story's value in step when the slide is changed from within the carousel.
 */
import { Component, signal } from '@angular/core';
import { CardDetailsComponent } from '../../design-system/display/card/card-details.component';
import { CardComponent } from '../../design-system/display/card/card.component';
import { CarouselItemComponent } from '../../design-system/display/carousel/carousel-item.component';
import { CarouselComponent } from '../../design-system/display/carousel/carousel.component';

@Component({
  selector: 'story-carousel',
  imports: [CardComponent, CardDetailsComponent, CarouselComponent, CarouselItemComponent],
  template: `
    <zt-carousel label="Cards" [activeIndex]="inFront()" (slideChanged)="inFront.set($event)">
      <zt-carousel-item label="Spend card">
        <zt-card useNewCardArt cardNumber="1234" accountType="TRANSACTION" />
      </zt-carousel-item>
      <zt-carousel-item label="Its back">
        <zt-card-details
          useNewCardArt
          cardDetailsAlertDotsEnabled
          accountType="TRANSACTION"
          cardHolderName="RUBY ELLIS"
          cardNumber="4000000000001234"
          expiryDate="11/28"
          cvv="042"
        />
      </zt-carousel-item>
      <zt-carousel-item label="Shared Bills card">
        <zt-card useNewCardArt isJoint cardNumber="5678" accountType="BILLS" />
      </zt-carousel-item>
    </zt-carousel>
  `,
  styles: `
    :host {
      display: block;
      max-width: 390px;
    }
  `,
})
export class CarouselStory {
  /**
   * Starts at 1 rather than 0, so the carousel is asked to open away from index 0.
   */
  protected readonly inFront = signal(1);
}
