import { Component, inject } from '@angular/core';
import type { ReorderEndCustomEvent } from '@ionic/angular';
import { IonReorder } from '@ionic/angular/ion-reorder';
import { IonReorderGroup } from '@ionic/angular/ion-reorder-group';
import { Store } from '@ngrx/store';
import { accountNicknameMaxChars } from '../../../data/accounts/accounts';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { TruncatePipe } from '../../../design-system/foundation/pipes/truncate.pipe';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import { selectOrderedInternalAccounts } from './ordered-accounts';

/** Where customers drag their accounts into the order of the account list. Each drop is saved. */
@Component({
  selector: 'page-account-order',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AccountNumberPipe,
    IconComponent,
    IonReorder,
    IonReorderGroup,
    PageComponent,
    ReadDigitsDirective,
    TruncatePipe,
  ],
  templateUrl: './account-order.page.html',
  styleUrl: './account-order.page.scss',
})
export class AccountOrderPage {
  private readonly store = inject(Store);

  protected readonly accounts = this.store.selectSignal(selectOrderedInternalAccounts);
  protected readonly maxNameLength = accountNicknameMaxChars;

  protected drop({ detail: { from, to, complete } }: ReorderEndCustomEvent): void {
    this.move(from, to);
    complete(false); // the rows follow the saved order
  }

  protected move(from: number, to: number): void {
    const accountOrder = this.accounts().map(({ id }) => id);
    accountOrder.splice(to, 0, ...accountOrder.splice(from, 1));
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { accountList: { accountOrder } },
      }),
    );
  }
}
