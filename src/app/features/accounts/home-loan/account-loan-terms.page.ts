/*
 * Shows the terms of the selected home loan: its dates, the amount borrowed and the length. The
 * figures are computed from the account in the store and come out empty when it isn't a loan.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { format } from 'date-fns';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AccountType } from '../../../data/accounts/accounts';
import { selectSelectedInternalAccount } from '../../../data/accounts/accounts.selectors';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { FiguresComponent } from '../figures/figures.component';
import { shownAmount } from '../figures/shown-amount';

@Component({
  selector: 'page-account-loan-terms',
  hostDirectives: [HideTabBarDirective],
  imports: [FiguresComponent, PageComponent],
  template: `
    <zt-page heading="Loan terms" zt-moon-header="color-purple-darker" hasMoonHeader>
      @if (figures().length) {
        <mb-figures [figures]="figures()" />
      }
    </zt-page>
  `,
})
export class AccountLoanTermsPage {
  private readonly account = inject(Store).selectSignal(selectSelectedInternalAccount);

  protected readonly figures = computed(() => {
    const loan = this.account();
    // Also covers the time when no account is selected. The empty list makes the template leave
    // out the tile and keep the heading.
    if (loan?.type !== AccountType.Loan) {
      return [];
    }
    // A missing date passes through unformatted, as format() would throw on it.
    // '2031-03-05T00:00:00' becomes '5 Mar 2031'.
    const date = (value: string | undefined) => value && format(value, 'd MMM y');
    // An absent amount becomes undefined, since null would show a skeleton that never ends. A term
    // of 30 with the period 'YEARS' reads '30 years'. The last step turns empty texts and a term
    // of 0 into undefined, so that the tile shows just the label.
    return [
      { label: 'End contract date', text: date(loan.maturityDate) },
      {
        label: 'Amount borrowed',
        amount: loan.contractAmount == null ? undefined : shownAmount(loan.contractAmount, loan),
      },
      {
        label: 'Original loan term',
        text: loan.term && `${loan.term} ${loan.period?.toLowerCase()}`,
      },
      { label: 'Settlement date', text: date(loan.settlementDate) },
    ].map((figure) => ({ ...figure, text: figure.text || undefined }));
  });
}
