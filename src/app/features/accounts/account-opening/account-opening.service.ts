import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AccountType } from '../../../data/accounts/accounts';
import { selectCustomerFatcaCrsProvided } from '../../../data/customer/customer-details.selectors';
import { selectSelectedProduct } from '../../../data/products/products.slice';
import { injectAccountQuestions } from '../../../data/reference-data/load-legal-questions';

/**
 * The questions that the law asks before an account is opened. Their pages hand on the navigation state:
 * `navigateForwardPage` is the page that follows the last question.
 */
@Service()
export class AccountOpeningService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly loadQuestions = injectAccountQuestions();
  private readonly product = this.store.selectSignal(selectSelectedProduct);
  private readonly hasTaxDeclaration = this.store.selectSignal(selectCustomerFatcaCrsProvided);

  /** Loads the lists of answers, then asks the first question that is open; `open` may put a page before it. */
  startQuestions(
    state: { navigateForwardPage: string; isSharedAccountFlow?: boolean },
    open: (page: string) => Promise<unknown> = (page) => this.open(page, state),
  ): void {
    void this.routingService.navigateToLoading({
      load: this.loadQuestions,
      loadedAction: () =>
        open(
          this.hasTaxDeclaration()
            ? this.pageAfterTaxes()
            : PageKey.AccountDeclareYourTaxResidencyPage,
        ),
    });
  }

  /** Opens the next page with the state of this one. */
  next(page: string): void {
    void this.open(page, this.routingService.getCurrentNavigationOptions()?.state);
  }

  nextAfterTaxes(): void {
    this.next(this.pageAfterTaxes());
  }

  /** A card goes to the mailing address. */
  private pageAfterTaxes(): string {
    return this.product()?.type === AccountType.Transaction
      ? PageKey.AccountCheckAddressPage
      : PageKey.AccountLegalBitIntroPage;
  }

  private open(page: string, state?: Record<string, unknown>): Promise<boolean> {
    return this.routingService.navigateForward(page, { routeOptions: { state } });
  }
}
