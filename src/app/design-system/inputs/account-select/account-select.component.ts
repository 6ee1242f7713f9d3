/*
 * Turns accounts into the options of a general select and turns the chosen id back into an
 * account. The select holds the value; `selected` looks it up in `accounts`, and from there it
 * feeds both the balance line and the `selectAccount` output.
 */
import { Component, computed, effect, input, output, untracked, viewChild } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { AmountSign } from '../../../core/model/money';
import type { Account, AccountBalance } from '../../../data/accounts/account';
import { money } from '../../display/money';
import { AccountSelectorPage } from '../../display/selector-sheets/account-selector.page';
import { SelectComponent } from '../select/select.component';

/** The account that a payment or transfer leaves or reaches, with what is available there. */
@Component({
  selector: 'zt-account-select',
  imports: [SelectComponent],
  template: `
    <zt-select
      theme="v2"
      placeholder="Select account"
      [id]="id()"
      [label]="label()"
      [selectorTitle]="accountSelectorTitle()"
      [controlGroup]="controlGroup()"
      [options]="options()"
      [page]="selectorPage"
      [defaultValue]="defaultValue()?.id"
    />
    @if (selected()?.balance; as balance) {
      <p class="font-secondary">{{ available(balance) }} available</p>
    }
  `,
  styles: `
    p {
      margin-top: var(--zt-space-1);
    }
  `,
})
export class AccountSelectComponent {
  readonly controlGroup = input.required<FormGroup>();
  /** The control's name; it holds the account's id. */
  readonly id = input.required<string>();
  readonly label = input<string>();
  /** Of the sheet; the label if there is none. */
  readonly accountSelectorTitle = input<string>();
  readonly accounts = input<readonly Account[]>([]);
  /**
   * Only its id is passed on, so it has to be among `accounts` to count as selected.
   */
  readonly defaultValue = input<Account | null>();

  readonly selectAccount = output<Account>();

  private readonly select = viewChild(SelectComponent);

  protected readonly available = available;
  protected readonly selectorPage = AccountSelectorPage;
  /**
   * An account without a balance stays in the list, with amount and currency undefined.
   */
  protected readonly options = computed(() =>
    this.accounts().map(({ id, label, number, balance }) => ({
      text: label,
      accountNumber: number,
      balance: balance?.available,
      currency: balance?.currency,
      value: id,
    })),
  );
  /**
   * Undefined while the select is not yet there or its value matches no account; the balance line
   * is then absent.
   */
  protected readonly selected = computed(() =>
    this.accounts().find(({ id }) => id === this.select()?.value()),
  );

  constructor() {
    // Emits for a default as well as for a tap, and again if `accounts` brings a new object for
    // the same id.
    effect(() => {
      const account = this.selected();
      if (account) {
        untracked(() => this.selectAccount.emit(account));
      }
    });
  }
}

/**
 * An amount of -5 asks for the negative sign, 0 and 5 for none.
 */
const available = ({ available: amount, currency }: AccountBalance): string =>
  money(amount, currency, amount < 0 ? AmountSign.negative : AmountSign.none);
