/*
 * Shows the products a customer can open, in sections, and begins the opening of the one that is
 * tapped. Products and load error come from the store as signals, so the template moves by itself
 * between skeleton, error tile and product tiles. A tapped tile has to pass the feature flags
 * first. Then its product and account type go into the store, the tap is tracked, and the page
 * named by the tile opens.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ProductId, ProductVariant } from '../../../data/products/product';
import {
  buildProductInfoTiles,
  getProductInfo,
  ProductTile,
} from '../../../data/products/product-helpers';
import { ProductsActions, productsSlice } from '../../../data/products/products.slice';
import { SharedAccountsActions } from '../../../data/shared-accounts/shared-accounts.slice';
import { ActionTileComponent } from '../../../design-system/display/action-tile/action-tile.component';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { showFeatureUnavailable } from '../../../design-system/foundation/dialog/show-feature-unavailable';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';

/**
 * The pair is read by position, 0 for individual and 1 for shared, so the order matters. A shared
 * Save tile gives 'Shared save account', while an individual Spend tile gives the default label.
 * Products without an entry, such as Bills, fall back to the default label as well.
 */
const trackingLabels: Partial<Record<ProductId, [individual: string, shared: string]>> = {
  [ProductId.Save]: ['Click on save account', 'Shared save account'],
  [ProductId.Spend]: [AnalyticsDefaultLabel, 'Shared spend account'],
  [ProductId.RuvaVariable]: ['Ruva variable home loan', AnalyticsDefaultLabel],
  [ProductId.VodaVariable]: ['Voda variable home loan', AnalyticsDefaultLabel],
  [ProductId.VodaFixed]: ['Voda fixed home loan', AnalyticsDefaultLabel],
};

/** The accounts that the bank offers. */
@Component({
  selector: 'page-account-product-list',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, ActionTileComponent, AlertTileComponent, SkeletonComponent],
  template: `
    <zt-action-page
      heading="Add an account"
      hideBackButton
      showCancelButton
      [actionText]="null"
      [largePadding]="false"
      (cancelEvent)="goBack()"
    >
      @if (products().length) {
        @for (section of sections(); track section.heading) {
          <h2 [class.first]="$first">{{ section.heading }}</h2>
          <div class="zt-action-tiles">
            @for (tile of section.tiles; track tile.id) {
              <zt-action-tile
                expanded
                [title]="(tile.isShared ? 'Shared ' : '') + tile.title"
                [description]="tile.data.description"
                [additionalOptions]="tile.data.additionalOptions"
                [iconName]="tile.data.iconName"
                (tileClick)="selectProduct(tile)"
              />
            }
          </div>
        }
      } @else if (loadError()) {
        <zt-alert-tile
          retryable
          isIconOutlined
          description="Sorry, we're unable to display our accounts right now."
          (retry)="load()"
        />
      } @else {
        <p class="sr-only" role="status">Loading the accounts</p>
        <zt-skeleton type="TransactionItem" displayHeader [repeat]="3" />
      }
    </zt-action-page>
  `,
  styles: `
    h2 {
      margin: var(--zt-space-6) 0 var(--zt-space-3);
      &.first {
        margin-top: 0;
      }
    }
  `,
})
export class AccountProductListPage {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly trackingService = inject(TrackingService);

  /**
   * The template asks for products before it looks at the error, so products that are already in
   * the store stay on screen even if a later load fails.
   */
  protected readonly products = this.store.selectSignal(productsSlice.selectProducts);
  protected readonly loadError = this.store.selectSignal(productsSlice.selectProductsLoadError);
  protected readonly sections = computed(() => {
    // This list names what to leave out: with the flag off it holds Bills, with the flag on it is
    // empty. It is passed for the shared section alone, so an individual Bills product is not
    // affected by the flag.
    const withoutBills = this.featureFlagService.isFeatureEnabled('sharedBillsAccount')
      ? []
      : [ProductId.Bills];
    // Reads the products signal inside the computed, so the sections are built again when the
    // products change.
    const tiles = (variant: ProductVariant, excluded?: ProductId[]) =>
      buildProductInfoTiles(this.products(), variant, excluded);
    // A section without tiles is dropped, or its heading would stand above nothing. If there are
    // no individual products, 'Shared' becomes the first section and gets the heading style
    // without a top margin.
    return [
      { heading: 'Individual', tiles: tiles(ProductVariant.Individual) },
      { heading: 'Shared', tiles: tiles(ProductVariant.Shared, withoutBills) },
      { heading: 'Home loans', tiles: tiles(ProductVariant.HomeLoan) },
    ].filter((section) => section.tiles.length > 0);
  });

  /**
   * The error is looked at once, when the page is created. A failure after that is left to the
   * retry button of the alert tile. With neither products nor an error the page requests nothing
   * itself and shows the skeleton until the store changes.
   */
  constructor() {
    // They are loaded once per log-in, which may have failed.
    if (this.loadError()) {
      this.load();
    }
  }

  /**
   * Serves both the constructor and the retry button. The outcome isn't awaited here, but arrives
   * through the two store signals.
   */
  protected load(): void {
    this.store.dispatch(ProductsActions.getProducts());
  }

  protected selectProduct({ id, type, isShared, data }: ProductTile): void {
    // The two conditions are independent: a shared product needs the first flag, a Save product
    // the second, and a shared Save account needs both. An individual Spend account passes without
    // either. A product that isn't offered still has its tile, and tapping it shows the dialog and
    // leaves the store as it was.
    const isOffered =
      (!isShared || this.featureFlagService.isFeatureEnabled('sharedAccountsV2', true)) &&
      (id !== ProductId.Save ||
        this.featureFlagService.isFeatureEnabled('openAdditionalSaveAccount', true));
    if (!isOffered) {
      void showFeatureUnavailable(this.dialogService);
      return;
    }
    // Product and type are stored before the navigation below, so that the choice is in place when
    // the next page is created. The product is looked up by type and id together, as the same id
    // can occur as an individual and as a shared product.
    this.store.dispatch(
      ProductsActions.setSelectedProduct({ payload: getProductInfo(type, this.products(), id) }),
    );
    this.store.dispatch(SharedAccountsActions.setAccountType({ payload: type }));
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.internalAccount,
      'Click on product',
      trackingLabels[id]?.[isShared ? 1 : 0] ?? AnalyticsDefaultLabel,
    );
    // The target comes from the tile's own data, so a new product needs no case here.
    void this.routingService.navigateForward(data.pagePath);
  }

  protected goBack(): void {
    void this.routingService.navigateBackward();
  }
}
