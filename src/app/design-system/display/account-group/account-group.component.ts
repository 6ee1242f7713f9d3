/*
 * Turns the accounts of one bank into rows and decides whether the group is still being connected
 * or has an error to show. Everything shown is computed from the inputs, so the group holds no
 * state of its own. Taps leave as outputs, with the account's id or the provider's, and the parent
 * decides what they lead to.
 */
import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import { Account } from '../../../data/accounts/account';
import {
  externalAccountErrorMessage,
  hasExternalAccountError,
  isExternalAccountInProgress,
  platformSpecificInfoMessages,
} from '../../../data/accounts/external-account-helpers';
import {
  accountNicknameMaxChars,
  ExternalAccountErrorCode,
  PlatformType,
} from '../../../data/accounts/accounts';
import { AccountRowComponent } from './account-row.component';

/** The accounts that a customer has at one bank, under the bank's name. */
@Component({
  selector: 'zt-account-group',
  encapsulation: ViewEncapsulation.None,
  imports: [AccountRowComponent],
  templateUrl: './account-group.component.html',
  styleUrl: './account-group.component.scss',
})
export class AccountGroupComponent {
  readonly accounts = input<readonly Account[]>([]);
  /** The bank's name; error messages name it too. */
  readonly header = input('');
  readonly hasHeader = input(true);
  readonly isVorneskBank = input(false, { transform: booleanAttribute });
  readonly providerId = input<string | null>();
  readonly canManage = input(true);
  /**
   * With 'icon' a tap on the heading manages the accounts, too; with 'text' the heading does
   * nothing.
   */
  readonly canManageLinkType = input<'icon' | 'text'>('icon');
  readonly canOrder = input(false, { transform: booleanAttribute });
  readonly hasChevron = input(false, { transform: booleanAttribute });
  readonly showPositiveSign = input(true);
  readonly showAccountErrorIcon = input(false, { transform: booleanAttribute });
  readonly showExternalAccountError = input(false, { transform: booleanAttribute });
  readonly showLastBalanceUpdated = input(true);
  readonly showProviderError = input(true);
  readonly useAccountNickname = input(false, { transform: booleanAttribute });
  /**
   * The default is the imported constant of the same name, not the field itself.
   */
  readonly accountNicknameMaxChars = input(accountNicknameMaxChars);
  /** For accounts of these providers the message of another error is shown. */
  readonly externalProviderAccountErrorMessageStatusCodeOverrides = input<
    ReadonlyMap<string, ExternalAccountErrorCode>
  >(new Map());
  /**
   * Picks the info message alone; the error texts go by `platformType`, so a change of platform
   * needs both.
   */
  readonly platform = input<PlatformType>(PlatformType.APP);
  /** Chooses the wording of errors. */
  readonly platformType = input<PlatformType>(PlatformType.APP);
  readonly availableBalanceLoading = input(false, { transform: booleanAttribute });
  readonly draggingFrom = input<string | null>();
  readonly draggingTo = input<string | null>();

  readonly clickAccountItem = output<string>();
  readonly clickOrderAccount = output<void>();
  readonly clickManageAccount = output<string | null | undefined>();
  readonly clickProviderError = output<void>();

  /**
   * The length is tested separately because `some` is false for an empty list, and a group without
   * accounts counts as in progress. One connecting account is enough for the whole group.
   */
  protected readonly inProgress = computed(
    () =>
      this.accounts().length === 0 ||
      this.accounts().some((account) => isExternalAccountInProgress(account)),
  );
  /**
   * Waits until no account is connecting: one with an error beside one in progress gives false.
   */
  protected readonly showsProviderError = computed(
    () =>
      this.showProviderError() &&
      !this.inProgress() &&
      this.accounts().some((account) => hasExternalAccountError(account)),
  );
  protected readonly infoMessage = computed(() => platformSpecificInfoMessages[this.platform()]);

  /**
   * Accounts without an id get no row, though `inProgress` still looks at them. An empty nickname
   * falls back to the label, since `||` skips it. `hasError` goes by the account's own state,
   * while the message may be that of an overriding code.
   */
  protected readonly rows = computed(() =>
    this.accounts()
      .filter(({ id }) => id)
      .map((account) => ({
        account,
        name: (this.useAccountNickname() && account.nickname) || account.label,
        hasError: hasExternalAccountError(account),
        errorMessage: this.errorMessageOf(account),
      })),
  );

  protected clickHeader(): void {
    // The customer's accounts at the bank itself and groups without a provider have nothing to
    // manage from the heading.
    if (!this.isVorneskBank() && this.providerId() && this.canManageLinkType() === 'icon') {
      this.clickManage();
    }
  }

  protected clickManage(event?: Event): void {
    // A tap on the link would otherwise go on to the heading and emit a second time. It is stopped
    // even when managing is switched off. `clickHeader` calls without an event, hence the `?.`.
    event?.stopPropagation();
    if (this.canManage()) {
      this.clickManageAccount.emit(this.providerId());
    }
  }

  private errorMessageOf(account: Account): string | undefined {
    const code = this.externalProviderAccountErrorMessageStatusCodeOverrides().get(
      account.providerId ?? '',
    );
    // With an override of 1004, an account with 7004 gets the message for 1004. The code goes into
    // a copy, so the account that came in keeps its own.
    const info = code ? { ...account.externalInfo, statusCode: code } : account.externalInfo;
    return externalAccountErrorMessage(info, this.header(), this.platformType()).message;
  }
}
