/*
 * Prepares the opening of a Spend account and moves the customer to the right page. `open` looks
 * the product up among those in the store, records it and the account type there, and only then
 * navigates, so that the next page finds both in place.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { AccountType } from '../accounts/accounts';
import { SharedAccountsActions } from '../shared-accounts/shared-accounts.slice';
import { ProductId } from './product';
import { getProductInfo } from './product-helpers';
import { ProductsActions, selectProducts } from './products.slice';

/** Leads customers without a Spend account to one. */
@Service()
export class SpendAccountOpener {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly products = this.store.selectSignal(selectProducts);

  /** Where the products are not known, the list of them loads them. */
  open(): void {
    // Empty when the product cannot be found, for instance before the products are loaded; this
    // value also decides the page below.
    const payload = getProductInfo(AccountType.Transaction, this.products(), ProductId.Spend);
    // Dispatched even without a product, so that an earlier selection does not linger.
    this.store.dispatch(ProductsActions.setSelectedProduct({ payload }));
    this.store.dispatch(SharedAccountsActions.setAccountType({ payload: AccountType.Transaction }));
    void this.routingService.navigateForward(
      payload ? PageKey.AccountProductInfoPage : PageKey.AccountProductsListPage,
    );
  }
}
