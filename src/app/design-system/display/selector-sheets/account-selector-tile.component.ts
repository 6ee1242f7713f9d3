/*
 * Draws one account as a row, with the texts at the start and the amounts at the end. The row
 * takes its content from `item`, holds no state of its own and stays empty while there is no item.
 * Optional parts drop out one by one when their value is missing. Selection and compactness come
 * from the parent and also become host classes, which the styles build on.
 */
import { booleanAttribute, Component, input } from '@angular/core';
import { currencyFormatter } from '../../../core/helpers/currency-helpers';
import { DefaultCurrency } from '../../../core/model/money';
import type { ActionSheetItem } from '../../foundation/action-sheet/action-sheet-data';
import { IconComponent } from '../../foundation/icon/icon.component';
import { ReadDigitsDirective } from '../../inputs/read-digits/read-digits.directive';
import { AccountNumberPipe } from '../pipes/account-number.pipe';

/**
 * The tile itself reads neither `value` nor `handler`; they are there for the sheet that lists the
 * accounts.
 */
export interface AccountSelectorItem extends Pick<ActionSheetItem, 'text' | 'value' | 'handler'> {
  accountNumber?: string;
  /** What else the account is known by, such as its PayID. */
  identifier?: string;
  /**
   * Zero is an amount and is shown; null or undefined leaves the place empty.
   */
  balance?: number | null;
  /**
   * Shown in small type under the balance, after the word "Available", and independent of whether
   * there is a balance.
   */
  redrawBalance?: number | null;
  /**
   * Applies to both amounts.
   */
  currency?: string;
}

/** An account to pick: what it is called, its number, and what is on it. */
@Component({
  selector: 'zt-account-selector-tile',
  imports: [AccountNumberPipe, IconComponent, ReadDigitsDirective],
  template: `
    @if (item(); as item) {
      <span class="texts">
        <span class="name">
          {{ item.text }}
          @if (selected()) {
            <zt-icon iconName="check" />
          }
        </span>
        @if (item.accountNumber) {
          <small [zt-read-digits]="item.accountNumber | accountNumber"></small>
        }
        @if (item.identifier) {
          <small>{{ item.identifier }}</small>
        }
      </span>
      <span class="money">
        @if (isNumber(item.balance)) {
          {{ amount(item.balance!) }}
        }
        @if (isNumber(item.redrawBalance)) {
          <small>
            Available
            {{ amount(item.redrawBalance!) }}
          </small>
        }
      </span>
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--zt-space-3);
      align-items: center;
      min-height: 64px;
      padding-block: var(--zt-space-3);
      text-align: start;
    }
    :host(.compact) {
      min-height: 58px;
      padding-block: var(--zt-space-2);
    }
    .texts {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }
    .name {
      font-weight: 500;
    }
    :host(.selected) .name {
      color: var(--zt-link);
    }
    .money {
      text-align: end;
    }
    small {
      display: block;
      color: var(--zt-text-secondary);
      font: var(--zt-font-secondary);
      font-variant-numeric: tabular-nums;
    }
  `,
  host: { '[class.compact]': 'isCompact()', '[class.selected]': 'selected()' },
})
export class AccountSelectorTileComponent {
  readonly item = input<AccountSelectorItem | null>();
  /**
   * The transform lets the bare attribute count as true.
   */
  readonly selected = input(false, { transform: booleanAttribute });
  readonly isCompact = input(false, { transform: booleanAttribute });

  /**
   * Templates cannot reach globals, so the check is handed to them as a member. It does not
   * convert its argument: null, undefined and NaN fail, 0 passes. It does not narrow the type
   * either, hence the `!` after the amounts in the template.
   */
  protected readonly isNumber = Number.isFinite;

  /**
   * Takes the currency from the current item, not from the caller, and falls back to
   * `DefaultCurrency` when the item names none.
   */
  protected amount(value: number): string | null {
    const currency = this.item()?.currency ?? DefaultCurrency;
    return currencyFormatter.transform(value, currency, 'symbol-narrow');
  }
}
