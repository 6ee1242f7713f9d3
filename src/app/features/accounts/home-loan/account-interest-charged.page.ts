/*
 * Shows the interest charged on the selected home loan for this and the last financial year. Both
 * figures are computed from the account in the store and follow it when it changes.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountType } from '../../../data/accounts/accounts';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { FiguresComponent } from '../figures/figures.component';
import { shownAmount } from '../figures/shown-amount';

/** What a home loan costs. */
@Component({
  selector: 'page-account-interest-charged',
  hostDirectives: [HideTabBarDirective],
  imports: [FiguresComponent, PageComponent],
  template: `
    <zt-page heading="Interest charged" zt-moon-header="color-purple-darker" hasMoonHeader>
      <mb-figures [figures]="figures()" />
    </zt-page>
  `,
})
export class AccountInterestChargedPage {
  private readonly account = inject(Store).selectSignal(selectSelectedInternalAccount);

  protected readonly figures = computed(() => {
    const account = this.account();
    // Checking the type narrows the account to a loan, the kind read for debitInterest here. For
    // another type, or with no account selected, both labels stay without an amount.
    const interest = account?.type === AccountType.Loan ? account.debitInterest : undefined;
    // Compares with undefined and not for truthiness, so that interest of 0 is still shown as an
    // amount. The result is undefined and never null, as null would make the figures tile show a
    // skeleton.
    const amount = (value: number | undefined) =>
      value === undefined || !account ? undefined : shownAmount(value, account);
    return [
      { label: 'This financial year', amount: amount(interest?.interestPaidYtd) },
      { label: 'Last financial year', amount: amount(interest?.interestPaidLastYear) },
    ];
  });
}
