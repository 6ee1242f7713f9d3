/*
 * Draws one account as a list item with a single button over its whole width, holding the icon,
 * name, number, age of the balance and the amounts. The parent supplies the account and the name
 * to show; the row itself works out whether the account is the bank's own, is still connecting or
 * can have an available balance. The template combines these with the inputs to choose between
 * text, animation and skeleton. A tap on the row ends in `chosen`.
 */
import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { AmountSign } from '../../../core/model/money';
import type { Account } from '../../../data/accounts/account';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { accountNicknameMaxChars, ownBankId } from '../../../data/accounts/accounts';
import { isExternalAccountInProgress } from '../../../data/accounts/external-account-helpers';
import { AnimationComponent } from '../../foundation/animation/animation.component';
import { LottieAnimationFile } from '../../foundation/assets/lottie-animation-file';
import { LastUpdatedPipe } from '../../foundation/pipes/last-updated.pipe';
import { TruncatePipe } from '../../foundation/pipes/truncate.pipe';
import { RippleComponent } from '../../foundation/ripples/ripple.component';
import { SkeletonComponent } from '../../foundation/skeleton/skeleton.component';
import { ReadDigitsDirective } from '../../inputs/read-digits/read-digits.directive';
import { AccountIconComponent } from '../account-icon/account-icon.component';
import { money } from '../money';
import { AccountNumberPipe } from '../pipes/account-number.pipe';
import { BalanceFormattedPipe } from '../pipes/balance-formatted.pipe';

/**
 * An account in a `zt-account-group__account-list`. Its content stands below the name, beside it when marked
 * `zt-account-row-mark`, and at the end when marked `zt-account-row-end`.
 */
@Component({
  selector: 'li[zt-account-row]',
  encapsulation: ViewEncapsulation.None,
  imports: [
    AccountIconComponent,
    AccountNumberPipe,
    AnimationComponent,
    BalanceFormattedPipe,
    LastUpdatedPipe,
    ReadDigitsDirective,
    RippleComponent,
    SkeletonComponent,
    TruncatePipe,
  ],
  host: {
    class: 'zt-account-group__item',
    // By these the drag finds the accounts between which money can move.
    '[attr.data-account-id]': 'isOwn() ? account().id : null',
    '[attr.data-account-type]': 'isOwn() ? account().type : null',
  },
  template: `
    <button
      type="button"
      role="link"
      class="zt-account-group__item-link"
      [class.--dragging-from]="draggingFrom() === account().id"
      [class.--dragging-to]="draggingTo() === account().id"
      (click)="chosen.emit()"
    >
      <zt-account-icon [account]="account()" />
      <span class="zt-account-group__account-info">
        <span class="zt-account-group__account-title">
          {{ name() | truncate: accountNicknameMaxChars() }}
          <ng-content select="[zt-account-row-mark]" />
        </span>
        @if (account().number) {
          <span
            class="zt-account-group__account-sub-title"
            zt-automation-id="zt-account-group-account-sub-title"
            [zt-read-digits]="'Acc ' + (account().number | accountNumber)"
          ></span>
        }
        @if (hasUpdateLine()) {
          @if (isConnecting()) {
            <span>We're still connecting your account</span>
          } @else if (account().externalInfo?.isUpdating) {
            <span
              class="zt-account-group__account-updating"
              zt-automation-id="zt-account-group-account-updating"
            >
              Updating
              <zt-animation
                class="zt-account-group__updating-animation"
                [file]="updatingAnimation"
                [loop]="true"
              />
            </span>
          } @else {
            <span
              class="zt-account-group__account-updated"
              zt-automation-id="zt-account-group-account-updated"
            >
              {{ account().lastBalanceRefresh | lastUpdated }}
            </span>
          }
        }
        <ng-content />
      </span>
      <span class="zt-account-group__balances amount">
        <span zt-automation-id="zt-account-group__account-balance">
          {{ account() | balanceFormatted: true : showPositiveSign() }}
        </span>
        @if (mayHaveAvailable() && availableBalanceLoading()) {
          <zt-skeleton class="zt-account-group__available-balance-loading" />
        } @else if (available()) {
          <span class="zt-account-group__available-balance" zt-automation-id="redraw-amount">
            Available {{ available() }}
          </span>
        }
      </span>
      <ng-content select="[zt-account-row-end]" />
      <zt-ripple />
    </button>
  `,
  styleUrl: './account-row.component.scss',
})
export class AccountRowComponent {
  /**
   * Required, so the computed values below read it without a null check.
   */
  readonly account = input.required<Account>();
  /**
   * Passed in beside the account because the group decides between nickname and label.
   */
  readonly name = input.required<string>();
  /**
   * Cuts whatever name is given, so a long label is shortened just like a nickname.
   */
  readonly accountNicknameMaxChars = input(accountNicknameMaxChars);
  /** How old the balance is. */
  readonly hasUpdateLine = input(false, { transform: booleanAttribute });
  /**
   * Affects the main balance only; the available amount is formatted with no sign in any case.
   */
  readonly showPositiveSign = input(true);
  /**
   * Shows a skeleton in place of the available amount, and only for accounts that may have one, so
   * other rows don't flicker. It wins over an amount that is already known.
   */
  readonly availableBalanceLoading = input(false, { transform: booleanAttribute });
  /**
   * Compared with the account's id: the row that matches gets the `--dragging-from` class, and
   * null marks none.
   */
  readonly draggingFrom = input<string | null>();
  /**
   * The same for the row that the drag is heading to, with `--dragging-to`.
   */
  readonly draggingTo = input<string | null>();

  /**
   * Carries no value, since the parent that made the row knows its account.
   */
  readonly chosen = output();

  /**
   * A template reaches members of its class but not imports, so the enum value needs a field.
   */
  protected readonly updatingAnimation = LottieAnimationFile.Updating;
  /**
   * Decides whether the host element carries the account's id and type. For accounts at other
   * banks both bindings are null, which removes the attributes, so the drag can't find those rows.
   */
  protected readonly isOwn = computed(() => this.account().bankId === ownBankId);
  /**
   * Comes first in the update line: a connecting account says so even when it is also marked as
   * updating, and the time of the last refresh shows only if neither holds.
   */
  protected readonly isConnecting = computed(() => isExternalAccountInProgress(this.account()));
  /**
   * Goes by the kind of account and governs the skeleton alone; whether an amount appears
   * afterwards is up to `available`.
   */
  protected readonly mayHaveAvailable = computed(() =>
    accountHelpers.isAvailableBalanceAccountType(this.account()),
  );
  /**
   * An empty text is falsy, so the template then leaves out the whole "Available" part instead of
   * showing the word without an amount. A loan with redraw and 1000 AUD available reads "Available
   * $1,000.00".
   */
  protected readonly available = computed(() => {
    // The balance can be absent, as for an external account that came without one, hence the `?.`
    // on both of its fields.
    const { balance } = this.account();
    return accountHelpers.hasRedrawAmount(this.account())
      ? money(balance?.available, balance?.currency, AmountSign.none)
      : '';
  });
}
