/*
 * Lays out an amount field and an account picker on one action page and keeps no state of its own.
 * Both fields work on the one form group that the parent passes in, while suggestions, accounts
 * and the preselected payer arrive as inputs. The amount field is kept from taking the focus once
 * the group holds an amount: null or an empty string lets it focus, "25" does not. The chosen
 * account and the page's action go out as events.
 */
import { Component, input, output } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { Account } from '../../../data/accounts/account';
import { ActionPageComponent } from '../../foundation/action-page/action-page.component';
import type { KeyboardSuggestion } from '../../foundation/action-page/keyboard-suggestion';
import { AccountSelectComponent } from '../account-select/account-select.component';
import { InputAutofocusDirective } from '../input-autofocus/input-autofocus.directive';
import { AmountInputComponent } from './amount-input.component';

/** A whole page that asks how much is to move, and from which own account. */
@Component({
  selector: 'zt-amount-and-payer-form',
  imports: [
    AccountSelectComponent,
    ActionPageComponent,
    AmountInputComponent,
    InputAutofocusDirective,
  ],
  template: `
    <zt-action-page
      theme="v2"
      [heading]="heading()"
      [controlGroup]="controlGroup()"
      [keyboardSuggestions]="suggestedAmounts()"
      (action)="next.emit()"
    >
      <zt-amount-input
        #field
        theme="v2"
        [zt-input-autofocus]="field"
        [disableAutoFocus]="!!controlGroup().value.amount"
        [controlGroup]="controlGroup()"
      />
      <zt-account-select
        id="fromAccount"
        label="From"
        [accountSelectorTitle]="accountSelectorTitle()"
        [controlGroup]="controlGroup()"
        [accounts]="accounts()"
        [defaultValue]="payer()"
        (selectAccount)="selectPayer.emit($event)"
      />
    </zt-action-page>
  `,
  styles: `
    :host {
      display: contents;
    }

    zt-account-select {
      display: block;
      margin-top: var(--zt-space-8);
    }
  `,
})
export class AmountAndPayerFormComponent {
  readonly heading = input.required<string>();
  /** Holds `amount` first, since the suggestions go to the first control, and gets `fromAccount`. */
  readonly controlGroup = input.required<FormGroup>();
  readonly suggestedAmounts = input<KeyboardSuggestion[]>([]);
  readonly accounts = input.required<Account[]>();
  /**
   * Handed to the account picker as its default. It may be null or left out, so the parent need
   * not know a payer yet.
   */
  readonly payer = input<Account | null>();
  readonly accountSelectorTitle = input<string>();

  /**
   * Passes on the picker's own event, for a parent that keeps track of the payer outside the form
   * group.
   */
  readonly selectPayer = output<Account>();
  /**
   * Carries no amount: the parent reads it from the form group it passed in.
   */
  readonly next = output<void>();
}
