/*
 * Lets the customer pick another account to receive what is left, then continues to the question
 * about the reason. The choice isn't sent from here: it goes into the store, where
 * CloseAccountService reads it when the closing starts. The check in that service leads here when
 * the available or the current balance is above zero. Title and options are computed from store
 * signals, so they follow a refreshed account list.
 */
import { Component, computed, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { formatters } from '../../../core/helpers/formatters';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { AccountType } from '../../../data/accounts/accounts';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { SelectComponent } from '../../../design-system/inputs/select/select.component';
import { shownAmount } from '../figures/shown-amount';

/** Where the money goes that is left in the account. */
@Component({
  selector: 'page-account-close-outstanding-balance',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, AlertTileComponent, SelectComponent],
  template: `
    <zt-action-page [controlGroup]="form" (action)="next()">
      <zt-alert-tile
        isFullWidth
        description="Your balance needs to be $0.00 before closing. Tell us where you'd like to send the remaining money."
        [title]="title()"
      />
      <zt-select
        id="accountToTransferOutstandingBalance"
        label="Send money to"
        placeholder="Account"
        [additionalErrorMessages]="{ required: 'Select where you want to send money' }"
        [options]="options()"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
  styles: `
    zt-select {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class AccountCloseOutstandingBalancePage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);

  protected readonly form = new FormGroup({});
  private readonly account = this.store.selectSignal(selectSelectedInternalAccount);
  private readonly accounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);

  /**
   * A missing balance counts as 0, and without an account the title is empty rather than a
   * sentence with gaps.
   */
  protected readonly title = computed(() => {
    const account = this.account();
    return account
      ? `You still have ${shownAmount(account.balance?.available ?? 0, account)} in your '${account.label}'`
      : '';
  });
  /**
   * The account being closed can't receive its own money, and loans are left out too. From the
   * account being closed, a savings account and a loan, only the savings account remains. The id
   * becomes the form's value; label and number are for show.
   */
  protected readonly options = computed(() =>
    this.accounts()
      .filter(({ id, type }) => id !== this.account()?.id && type !== AccountType.Loan)
      .map(({ id, label, number }) => ({
        text: label,
        textBottom: `Acc ${formatters.formatAccountNumber(number ?? '')}`,
        value: id,
      })),
  );

  protected next(): void {
    // The name must match the id of the select in the template. The cast only informs the compiler
    // and checks nothing at run time.
    const { accountToTransferOutstandingBalance: payload } = this.form.value as {
      accountToTransferOutstandingBalance: string;
    };
    // Stored before the navigation, so the choice is in place when the last page starts the
    // closing.
    this.store.dispatch(AccountsActions.setAccountToTransferOutstandingBalance({ payload }));
    void this.routingService.navigateForward(PageKey.AccountCloseOneLastThingPage);
  }
}
