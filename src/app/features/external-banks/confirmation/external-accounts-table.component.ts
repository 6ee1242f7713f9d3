/*
 * Renders a bank's accounts as a two-column table, name first and number second. Both inputs come
 * from the parent and nothing is fetched, changed or sent back. The table, caption included,
 * exists only while there is at least one account, so an empty list leaves no trace on the page.
 */
import { Component, input } from '@angular/core';
import type { Account } from '../../../data/accounts/account';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';

/** The accounts that were connected at one bank. */
@Component({
  selector: 'zt-external-accounts-table',
  imports: [AccountNumberPipe, ReadDigitsDirective],
  template: `
    @if (accounts().length) {
      <table class="zt-table zt-table--with-caption zt-external-accounts-table">
        <caption>
          <span role="text">
            <span class="sr-only">Connected</span>
            {{ institution() }}
            <span class="sr-only">accounts</span>
          </span>
        </caption>
        <thead class="sr-only">
          <tr>
            <th scope="col">Account name</th>
            <th scope="col">Account number</th>
          </tr>
        </thead>
        <tbody>
          @for (account of accounts(); track account.number) {
            <tr>
              <td [attr.zt-automation-id]="'external-account-name-' + $index">
                {{ account.label }}
              </td>
              <td
                [attr.zt-automation-id]="'external-account-number-' + $index"
                [zt-read-digits]="account.number | accountNumber"
              ></td>
            </tr>
          }
        </tbody>
      </table>
    }
  `,
  styles: `
    table {
      width: 100%;
      border-radius: var(--zt-radius-tile);
      background: var(--zt-foreground);
      border-collapse: collapse;
    }

    caption {
      padding: var(--zt-space-3) 0;
      font-weight: 500;
      text-align: start;
    }

    td {
      padding: var(--zt-space-4);
    }

    td + td {
      color: var(--zt-text-secondary);
      text-align: end;
    }
  `,
})
export class ExternalAccountsTableComponent {
  /**
   * Stands in the caption between two words that only screen readers get. With the default of an
   * empty string the caption still reads as "Connected accounts".
   */
  readonly institution = input('');
  /**
   * Rows are tracked by number, so numbers must be unique within one list. Automation ids count
   * from zero: two accounts give external-account-name-0 and external-account-name-1.
   */
  readonly accounts = input<readonly Pick<Account, 'label' | 'number'>[]>([]);
}
