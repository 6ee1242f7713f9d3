/*
 * Presents the selected product and starts the opening of such an account. Product and accounts
 * come from the store; from them `limitError` decides whether "Next" is enabled and whether a
 * warning takes the place of the terms. "Next" looks up the naming page for the product type and
 * gives it to the opening service as the goal of the legal questions. Without a selected product
 * the page stays empty.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { ProductVariant } from '../../../data/products/product';
import {
  getAccountNumberLimitError,
  getProductInfoLinkText,
} from '../../../data/products/product-helpers';
import { selectSelectedProduct } from '../../../data/products/products.slice';
import { ImageListComponent } from '../../../design-system/display/image-list/image-list.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { InAppBrowserService } from '../../../design-system/foundation/links/in-app-browser.service';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { AccountOpeningService } from './account-opening.service';

/**
 * The page that ends the questions, by account type. It is partial on purpose: a type without an
 * entry, such as a loan, can't be opened through `next`.
 */
const namePages: Partial<Record<AccountType, string>> = {
  [AccountType.Transaction]: PageKey.AccountCreateSpendPage,
  [AccountType.Savings]: PageKey.AccountCreateSavePage,
  [AccountType.Bills]: PageKey.AccountCreateBillsPage,
};

/** What an account of the chosen kind is good for, and whether the customer can have one more. */
@Component({
  selector: 'page-account-product-info',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ActionPageComponent,
    ButtonComponent,
    IconComponent,
    ImageListComponent,
    InfoBoxComponent,
    LinkExternalComponent,
  ],
  template: `
    @if (product(); as product) {
      @let content = product.individualContent;
      <zt-action-page
        [heading]="product.name + (product.type === types.Loan ? ' home loan' : '')"
        [actionText]="product.termsUrl ? 'Next' : null"
        [actionButtonDisabled]="!!limitError()"
        (action)="next()"
      >
        <zt-image-list [imageList]="content?.content ?? []" />
        @if (product.shouldDisplayInterestRateLink || product.shouldDisplayProductInfoLink) {
          <zt-link-external
            class="info"
            [linkHref]="product.productPage"
            (linkClick)="track('Interest rates')"
          >
            {{ linkText() }}
          </zt-link-external>
        }
        <div zt-pre-action>
          @if (limitError(); as error) {
            <zt-info-box type="warning" [message]="error" />
          } @else if (content?.termsContent) {
            <p class="terms">
              {{ content?.termsContent }}
              @if (product.termsUrl) {
                <zt-link-external
                  [linkHref]="product.termsUrl"
                  (linkClick)="track('General terms')"
                >
                  General Terms
                </zt-link-external>
              }
            </p>
          }
          @if (content?.externalPathButtonText; as text) {
            <zt-button iconRight (buttonClick)="openExternalPage()">
              {{ text }}
              <zt-icon iconName="external-link" />
            </zt-button>
          }
        </div>
      </zt-action-page>
    }
  `,
  styles: `
    .info {
      display: block;
      margin-top: var(--zt-space-5);
    }
    .terms {
      margin-bottom: var(--zt-space-4);
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
      text-align: center;
    }
  `,
})
export class AccountProductInfoPage {
  private readonly store = inject(Store);
  private readonly accountOpening = inject(AccountOpeningService);
  private readonly inAppBrowserService = inject(InAppBrowserService);
  private readonly trackingService = inject(TrackingService);

  /**
   * A template sees only members of its class, so the enum is exposed here for the comparison with
   * `types.Loan` in the heading.
   */
  protected readonly types = AccountType;
  protected readonly product = this.store.selectSignal(selectSelectedProduct);
  /**
   * The customer's existing accounts, which are counted against the limit of the product.
   */
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  protected readonly linkText = computed(() => getProductInfoLinkText(this.product()?.type));
  /**
   * An empty string means no objection: the button stays enabled and the terms can show. Any text
   * disables the button and appears as the warning.
   */
  protected readonly limitError = computed(() => {
    const product = this.product();
    // Loans are exempt from the limit, and a missing product has none to check. `??` replaces only
    // a missing `maxAllowed`: undefined becomes Infinity, so no number of accounts reaches it,
    // while 0 would stay 0.
    return product?.type && product.type !== AccountType.Loan
      ? getAccountNumberLimitError(
          product.type,
          this.accounts(),
          { maxAllowed: product.maxAllowed ?? Infinity },
          ProductVariant.Individual,
        )
      : '';
  });

  /**
   * Nothing is opened directly. For a bills account the goal is `AccountCreateBillsPage`; the
   * service loads the lists of answers and opens the first question that is due, and the goal
   * travels in the navigation state until the expected-activity page opens it.
   */
  protected next(): void {
    // The fallback to savings satisfies the lookup when there is no product; the button that calls
    // this is rendered only with one.
    const navigateForwardPage = namePages[this.product()?.type ?? AccountType.Savings];
    if (navigateForwardPage) {
      this.accountOpening.startQuestions({ navigateForwardPage });
    }
  }

  /**
   * Reached from the extra button, which appears only if the product's content has a text for it.
   * This path leaves the opening flow alone: it starts no questions and changes no state here.
   */
  protected openExternalPage(): void {
    const product = this.product();
    this.inAppBrowserService.createLink(product?.individualContent?.pathToExternalPage, {
      pageName: product?.name,
    });
  }

  /**
   * Both links report the same category and action, so the label alone tells them apart: "Interest
   * rates" or "General terms". The first is sent whatever wording `linkText` gives the link.
   */
  protected track(label: string): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.internalAccount,
      'Click on product',
      label,
    );
  }
}
