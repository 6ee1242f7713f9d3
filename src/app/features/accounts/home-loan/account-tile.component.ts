/*
 * Renders an account as a row of name, number and balance, with icon, badge, account type, alert
 * and tick box as optional parts. The parent switches those parts on through inputs, and computed
 * signals derive the texts from the account, so a new account object refreshes them. A tick
 * travels the other way: the checkbox event sets the checked model, which the parent hears as
 * checkedChange.
 */
import { booleanAttribute, Component, computed, input, model } from '@angular/core';
import { AmountSign } from '../../../core/model/money';
import type { Account } from '../../../data/accounts/account';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { accountNicknameMaxChars } from '../../../data/accounts/accounts';
import { AccountIconComponent } from '../../../design-system/display/account-icon/account-icon.component';
import { CheckboxComponent } from '../../../design-system/display/checkbox/checkbox.component';
import { money } from '../../../design-system/display/money';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BalanceFormattedPipe } from '../../../design-system/display/pipes/balance-formatted.pipe';
import { BadgeComponent } from '../../../design-system/foundation/badge/badge.component';
import { TruncatePipe } from '../../../design-system/foundation/pipes/truncate.pipe';
import { ErrorMessageComponent } from '../../../design-system/inputs/error-message/error-message.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';

/** One account with its balance; with a tick box it can be chosen. */
@Component({
  selector: 'zt-account-tile',
  imports: [
    AccountIconComponent,
    AccountNumberPipe,
    BadgeComponent,
    BalanceFormattedPipe,
    CheckboxComponent,
    ErrorMessageComponent,
    ReadDigitsDirective,
    TruncatePipe,
  ],
  host: {
    '[attr.zt-automation-id]': "'zt-account-tile-' + account().id",
    '[class.disabled]': 'disabled()',
  },
  template: `
    @if (withIcon()) {
      <zt-account-icon [account]="account()" />
    }
    <div class="texts">
      <p class="name">
        {{ name() | truncate: maxNameLength }}
        @if (withBadge()) {
          <zt-badge label="New" theme="orange" [isCapitalized]="false" />
        }
      </p>
      <p class="font-secondary">
        Acc
        <span [zt-read-digits]="account().number | accountNumber"></span>
        {{ withAccountType() ? ' · ' + accountTypeLabel() : '' }}
      </p>
      @if (alertMessage()) {
        <zt-error-message [errorMessage]="alertMessage()" />
      }
    </div>
    <div class="balances">
      <span class="amount">{{ account() | balanceFormatted }}</span>
      @if (available(); as available) {
        <span class="font-secondary">Available {{ available }}</span>
      }
    </div>
    @if (withCheckbox()) {
      <zt-checkbox
        rounded
        [srOnlyLabel]="true"
        [id]="'offset-' + account().id"
        [label]="'Set ' + name() + ' account as an offset for this home loan'"
        [required]="false"
        [disabled]="disabled()"
        [checked]="checked()"
        (valueChanged)="checked.set($any($event.target).checked)"
      />
    }
  `,
  styleUrl: './account-tile.component.scss',
})
export class AccountTileComponent {
  readonly account = input.required<Account>();
  /**
   * Puts the disabled class on the host and is handed on to the checkbox. The booleanAttribute
   * transform lets a bare attribute count as true, so a parent can write withIcon or withCheckbox
   * without a value.
   */
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly withAccountType = input(false, { transform: booleanAttribute });
  readonly withBadge = input(false, { transform: booleanAttribute });
  readonly withCheckbox = input(false, { transform: booleanAttribute });
  readonly withIcon = input(false, { transform: booleanAttribute });
  readonly alertMessage = input<string>();
  /**
   * The parent's value comes in by [checked] and the user's tick goes out as checkedChange.
   * Setting the value it already holds emits nothing.
   */
  readonly checked = model(false);

  protected readonly maxNameLength = accountNicknameMaxChars;
  /**
   * With || an empty nickname falls back to the label too, where ?? would leave the name blank.
   * The template cuts the name to maxNameLength, but the checkbox label gets it in full.
   */
  protected readonly name = computed(() => this.account().nickname || this.account().label);
  protected readonly accountTypeLabel = computed(() =>
    accountHelpers.getAccountTypeText(this.account().isJointAccount, this.account().type),
  );
  /**
   * Null hides the Available line, which is meant for accounts with a redraw amount. The balance
   * may be missing, hence the optional chaining, and the template tests for truthiness, so an
   * empty text would hide the line as well.
   */
  protected readonly available = computed(() => {
    const { balance } = this.account();
    return accountHelpers.hasRedrawAmount(this.account())
      ? money(balance?.available, balance?.currency, AmountSign.none)
      : null;
  });
}
