/*
 * Suggests opening a Spend account and leads to the page of that product. The products come from
 * the store and are requested on opening if there are none; `spendData` picks the transaction
 * product out of them, and the sheet's list, links and terms appear once it is there. Accepting
 * puts the product and the account type into the store, then tracks, closes and navigates.
 * Declining only tracks and closes.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountType } from '../../../data/accounts/accounts';
import { getProductInfo } from '../../../data/products/product-helpers';
import { ProductsActions, productsSlice } from '../../../data/products/products.slice';
import { SharedAccountsActions } from '../../../data/shared-accounts/shared-accounts.slice';
import { ImageListComponent } from '../../../design-system/display/image-list/image-list.component';
import {
  ActionSheetHeaderType,
  ActionSheetTheme,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { AssetImage } from '../../../design-system/foundation/assets/asset-image';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';

/** For a customer without an account that can pay others. */
@Component({
  selector: 'page-send-money-prompt-create-spend-account',
  imports: [ActionSheetComponent, ImageListComponent, LinkExternalComponent],
  template: `
    <zt-action-sheet-v2
      title="Open a Spend account to pay someone or use BPAY"
      submitTitle="Open a Spend account"
      secondaryButtonText="I'll do it later"
      [headerType]="HeaderType.GRADIENT_HEADER"
      [gradientType]="Theme.PURPLE_LIGHT"
      [image]="image"
      (apply)="open()"
      (secondaryAction)="close()"
      (cancelEvent)="track(Label.promptCreateSpendAccountDismissed)"
    >
      @if (spendData(); as product) {
        <zt-image-list [imageList]="product.individualContent?.content" />
        @if (product.shouldDisplayInterestRateLink || product.shouldDisplayProductInfoLink) {
          <zt-link-external
            class="product"
            [linkHref]="product.productPage"
            (linkClick)="track(Label.promptCreateSpendAccountProductInfo)"
          >
            Product info
          </zt-link-external>
        }
        <p class="declaration">
          {{ product.individualContent?.termsContent }}
          @if (product.termsUrl) {
            <zt-link-external
              [linkHref]="product.termsUrl"
              (linkClick)="track(Label.promptCreateSpendAccountGeneralTerms)"
            >
              General Terms
            </zt-link-external>
          }
        </p>
      }
    </zt-action-sheet-v2>
  `,
  styles: `
    .product {
      display: block;
      margin-top: var(--zt-space-4);
    }

    .declaration {
      margin: var(--zt-space-4) 0 0;
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
      text-align: center;
    }
  `,
})
export class SendMoneyPromptCreateSpendAccountPage {
  static readonly modalName = PageKey.SendMoneyPromptCreateSpendAccountPage;

  private readonly store = inject(Store);
  private readonly modalService = inject(ModalService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly products = this.store.selectSignal(productsSlice.selectProducts);

  protected readonly HeaderType = ActionSheetHeaderType;
  protected readonly Theme = ActionSheetTheme;
  protected readonly Label = SendMoneyAnalyticsLabel;
  protected readonly image = AssetImage.sendMoney;
  protected readonly spendData = computed(() =>
    getProductInfo(AccountType.Transaction, this.products()),
  );

  constructor() {
    // Covers a list that was never loaded as well as an empty one. A filled list is reused without
    // another request.
    if (!this.products()?.length) {
      this.store.dispatch(ProductsActions.getProducts());
    }
  }

  protected open(): void {
    // Read once, so the store and the navigation below speak of the same product. It can be
    // undefined when the customer is quicker than the products.
    const product = this.spendData();
    // Both dispatches come before the navigation, so the next page finds the choice in the store
    // from the start.
    this.store.dispatch(ProductsActions.setSelectedProduct({ payload: product }));
    // This doesn't depend on the product list, so the account type is set even when no product was
    // found.
    this.store.dispatch(SharedAccountsActions.setAccountType({ payload: AccountType.Transaction }));
    this.track(SendMoneyAnalyticsLabel.promptCreateSpendAccountNavToCreate);
    void this.modalService.dismiss();
    // The product's own page path wins. Without a product, or without its content, the chain ends
    // in undefined and the customer lands on the list of account products. Only those two steps
    // are optional: content that is present must also have `infoTile.data`.
    void this.routingService.navigateForward(
      product?.individualContent?.infoTile.data.pagePath ?? PageKey.AccountProductsListPage,
    );
  }

  protected close(): void {
    this.track(SendMoneyAnalyticsLabel.promptCreateSpendAccountDismissed);
    void this.modalService.dismiss();
  }

  /**
   * The template calls this too, for the links and the cancel event, with labels that it reads
   * through the `Label` field.
   */
  protected track(label: SendMoneyAnalyticsLabel): void {
    this.trackingService.trackButton(label);
  }
}
