import { computed, Directive, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { Store } from '@ngrx/store';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { AccountType, ownBankId } from '../../../data/accounts/accounts';
import { selectAccountById } from '../../../data/accounts/accounts.selectors';
import { accountsFeature } from '../../../data/accounts/accounts.slice';

/**
 * For pages below `:accountId`. They show the account of their own address: the selected one may have
 * changed while another page lay over them. Whenever they are entered, their account is selected again for
 * the pages that they open.
 */
@Directive({
  hostDirectives: [HideTabBarDirective],
  host: { '(ionViewWillEnter)': 'select()' },
})
export class AccountOfRouteDirective {
  private readonly store = inject(Store);
  readonly accountId = inject(ActivatedRoute).snapshot.paramMap.get('accountId') ?? '';

  private readonly known = this.store.selectSignal(selectAccountById(this.accountId));
  private readonly loaded = this.store.selectSignal(accountsFeature.selectAllAccountsLoaded);
  private readonly loadError = this.store.selectSignal(accountsFeature.selectAllAccountsLoadError);

  /** Of a home loan the summary says too little: only the full list has its rate and repayments. */
  readonly account = computed(() => {
    const account = this.known();
    const isOutline =
      account?.type === AccountType.Loan && !account.debitInterest && !account.externalInfo;
    return isOutline && !this.loaded() ? undefined : account;
  });

  /** The account can't be shown: the load has failed, or the customer has no such account. */
  readonly isMissing = computed(() => !this.account() && (this.loaded() || !!this.loadError()));

  load(): void {
    this.store.dispatch(AccountsActions.getAllAccounts());
  }

  protected select(): void {
    const { accountId } = this;
    this.store.dispatch(AccountsActions.selectAccount({ accountId }));
    if (this.known() && this.known()?.bankId !== ownBankId) {
      this.store.dispatch(AccountsActions.selectExternalAccount({ accountId }));
    }
  }
}
