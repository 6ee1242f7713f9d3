/*
 * Shows a customer what is at stake: the total balance of the everyday accounts and a fixed list
 * of consequences. The total follows the accounts in the store. While it is null, its section is
 * left out and the list still shows.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { BalanceFormattedPipe } from '../../../design-system/display/pipes/balance-formatted.pipe';

/**
 * Accounts of another type don't count towards the total. Typed as plain strings so that
 * `includes` accepts whatever type an account has.
 */
const moneyTypes: readonly string[] = [
  AccountType.Transaction,
  AccountType.Savings,
  AccountType.Bills,
];

/** What customers can't get at if they don't answer, and what else happens then. */
@Component({
  selector: 'mb-access-at-risk',
  imports: [BalanceFormattedPipe],
  template: `
    @if (total(); as total) {
      <section class="balance">
        <h2>Total Moravel balance</h2>
        <p>{{ total.amount | balanceFormatted: false : false : total.currency }}</p>
      </section>
    }
    <section>
      <h2>You might lose access, which means:</h2>
      <ul>
        @for (consequence of consequences; track consequence) {
          <li>{{ consequence }}</li>
        }
      </ul>
    </section>
  `,
  styleUrl: './access-at-risk.component.scss',
})
export class AccessAtRiskComponent {
  private readonly accounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);

  /** Null until accounts are known. */
  protected readonly total = computed(() =>
    accountHelpers.getAccountsTotal(
      this.accounts().filter(({ type }) => moneyTypes.includes(type)),
    ),
  );
  /**
   * The template tracks these by their text, so two entries must not be the same.
   */
  protected readonly consequences = [
    "You can't receive or transfer money",
    "All direct debits incl. home loan repayments won't go through",
    'Your cards will be locked',
    'Scheduled and PayTo payments are paused',
    "You can't open any new or access shared accounts",
  ];
}
