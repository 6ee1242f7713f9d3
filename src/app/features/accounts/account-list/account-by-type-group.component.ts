/*
 * Presents one group of accounts under a header with its balance. The parent supplies all data
 * through inputs, and the component reports a chosen account through clickAccountItem. In between,
 * rows pairs each account with two flags, for an error and for a line about its last update, and
 * is derived again when the accounts or the listed providers change.
 */
import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import type { Account } from '../../../data/accounts/account';
import {
  hasExternalAccountError,
  isExternalAccountInProgress,
} from '../../../data/accounts/external-account-helpers';
import {
  accountNicknameMaxChars,
  BankProviderId,
  ownBankId,
} from '../../../data/accounts/accounts';
import { AccountRowComponent } from '../../../design-system/display/account-group/account-row.component';
import { BalanceFormattedPipe } from '../../../design-system/display/pipes/balance-formatted.pipe';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';

/** Accounts of one type, whatever their bank, with what they come to. */
@Component({
  selector: 'zt-account-by-type-group',
  encapsulation: ViewEncapsulation.None,
  imports: [AccountRowComponent, BalanceFormattedPipe, IconComponent],
  templateUrl: './account-by-type-group.component.html',
  styleUrl: './account-by-type-group.component.scss',
})
export class AccountByTypeGroupComponent {
  readonly header = input('');
  readonly balance = input<number>();
  readonly balanceCurrency = input<string>();
  readonly accounts = input<readonly Account[]>([]);
  readonly accountNicknameMaxChars = input(accountNicknameMaxChars);
  readonly hideLastBalanceUpdateForProviderIds = input<readonly string[]>([]);
  /**
   * With booleanAttribute the bare attribute in a template counts as true.
   */
  readonly availableBalanceLoading = input(false, { transform: booleanAttribute });
  /** The accounts between which money is being dragged. Only the bank's own take part. */
  readonly draggingFrom = input<string | null>();
  readonly draggingTo = input<string | null>();

  readonly clickAccountItem = output<{ accountId: string; bankId: number }>();

  /**
   * An error is flagged only outside the Moravel1Ferrow provider and not while the account is
   * still in progress. The bank's own accounts get no update line; others do unless their provider
   * is listed in hideLastBalanceUpdateForProviderIds.
   */
  protected readonly rows = computed(() =>
    this.accounts().map((account) => ({
      account,
      hasError:
        account.providerId !== BankProviderId.Moravel1Ferrow &&
        hasExternalAccountError(account) &&
        !isExternalAccountInProgress(account),
      hasUpdateLine:
        account.bankId !== ownBankId &&
        !this.hideLastBalanceUpdateForProviderIds().includes(account.providerId ?? ''),
    })),
  );
}
