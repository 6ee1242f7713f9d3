/*
 * Introduces the questions about source of funds and activity by listing the accounts they
 * concern. Two store selections feed the list: the customer's internal accounts and the ids of
 * those still missing answers. `accounts` is where they meet, and the page changes nothing in the
 * store.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BalanceFormattedPipe } from '../../../design-system/display/pipes/balance-formatted.pipe';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';
import { QuestionIntroComponent } from '../questions/question-intro.component';

/** The accounts that the next questions are about. */
@Component({
  selector: 'page-financial-crime-accounts-intro',
  imports: [
    AccountNumberPipe,
    ActionPageComponent,
    BalanceFormattedPipe,
    QuestionIntroComponent,
    ReadDigitsDirective,
  ],
  template: `
    <zt-action-page (action)="next()">
      <mb-question-intro
        image="accountsSpend"
        heading="The source of funds for your Moravel accounts"
      >
        <p>
          Next, we need to ask about your source of funds and expected activity for your Moravel
          accounts.
        </p>
      </mb-question-intro>
      <ul>
        @for (account of accounts(); track account.id) {
          <li>
            <div>
              <strong>{{ account.nickname || account.label }}</strong>
              <span [zt-read-digits]="'Acc ' + (account.number | accountNumber)"></span>
            </div>
            <b>{{ account.balance?.available | balanceFormatted: false }}</b>
          </li>
        }
      </ul>
    </zt-action-page>
  `,
  styleUrl: './financial-crime-accounts-intro.page.scss',
})
export class FinancialCrimeAccountsIntroPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly ownAccounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);
  private readonly ids = this.store.selectSignal(accountsFeature.selectAccountsMissingEaaSof);

  /**
   * Keeps the order of the customer's accounts, not that of the ids: accounts 1, 2 and 3 with ids
   * [3, 1] give 1 and 3. An id without a matching internal account is left out. Without a match
   * the list is empty, while the intro text and the button stay.
   */
  protected readonly accounts = computed(() =>
    this.ownAccounts().filter(({ id }) => this.ids().includes(id)),
  );

  /**
   * Goes on to the source of funds even if the list is empty; the choice to open this page is made
   * elsewhere.
   */
  protected next(): void {
    void this.routingService.navigateForward(PageKey.FinancialCrimeSourceOfFundsPage);
  }
}
