/*
 * Lets customers drag their accounts into an order and saves it with each drop. The list is read
 * from the store already ordered, and a drop sends the new order of ids back as a customer
 * preference. There is no save button and no draft kept in this class.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { accountNicknameMaxChars } from '../../../data/accounts/accounts';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import { selectOrderedInternalAccounts } from '../../../data/accounts/ordered-accounts';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { ReorderListComponent } from '../../../design-system/display/reorder-list/reorder-list.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { TruncatePipe } from '../../../design-system/foundation/pipes/truncate.pipe';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';

/** Where customers drag their accounts into the order of the account list. Each drop is saved. */
@Component({
  selector: 'page-account-order',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccountNumberPipe,
    PageComponent,
    ReadDigitsDirective,
    ReorderListComponent,
    TruncatePipe,
  ],
  templateUrl: './account-order.page.html',
  styleUrl: './account-order.page.scss',
})
export class AccountOrderPage {
  private readonly store = inject(Store);

  protected readonly accounts = this.store.selectSignal(selectOrderedInternalAccounts);
  /**
   * The limit for nicknames is also the limit for names shown here, so the two can't drift apart.
   */
  protected readonly maxNameLength = accountNicknameMaxChars;

  /**
   * Takes the complete list in its new order, as the saved value is a full list of ids and not a
   * single move. Dragging c to the front of a, b, c saves c, a, b.
   */
  protected save(accounts: readonly { id: string }[]): void {
    const accountOrder = accounts.map(({ id }) => id);
    // A partial update that names just the account order.
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { accountList: { accountOrder } },
      }),
    );
  }
}
