/*
 * Asks the offers store for its offers on creation and shows them as tiles in a scroller, or
 * nothing while there are none. A tap is tracked first, and then opens the page of the offer if it
 * names one.
 */
import { Component, inject } from '@angular/core';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { OffersStore } from '../../../data/promotions/offers.store';
import type { Offer } from '../../../data/promotions/promotion';
import { ProductTileComponent } from '../../../design-system/display/product-tile/product-tile.component';
import type { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { ScrollerComponent } from '../../../design-system/foundation/scroller/scroller.component';

/**
 * A single offer gets a horizontal tile that fills the row; two or more sit side by side at their
 * usual width.
 */
@Component({
  selector: 'mb-offers-module',
  imports: [ProductTileComponent, ScrollerComponent],
  template: `
    @if (offers().length) {
      <zt-scroller hideHorizontalScrollBar>
        @for (offer of offers(); track offer.id) {
          <zt-product-tile
            [class.single]="offers().length === 1"
            [title]="offer.title"
            [description]="offer.data.description"
            [imagePath]="image(offer)"
            [imageAltText]="offer.data.imageAltText"
            [isHorizontal]="offers().length === 1"
            (tileClick)="open(offer)"
          />
        }
      </zt-scroller>
    }
  `,
  styles: `
    .single {
      flex: 1;
      max-width: none;
    }
  `,
})
export class OffersModuleComponent {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly store = inject(OffersStore);

  /**
   * The signal of the store itself, not a copy, so the tiles appear as soon as the store has them.
   */
  protected readonly offers = this.store.offers;
  /**
   * The cast only tells the compiler that the id names an image. At run time the id passes through
   * as it is.
   */
  protected readonly image = ({ data }: Offer) => data.imageId as AssetImage;

  constructor() {
    this.store.getOffers();
  }

  protected open({ data, id }: Offer): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.insightsAndOffers,
      'Insights and Offers Dashboard Tiles',
      id,
    );
    // An offer without a path is tracked all the same, but its tap leads nowhere.
    if (data.pagePath) {
      void this.routingService.navigateForward(data.pagePath);
    }
  }
}
