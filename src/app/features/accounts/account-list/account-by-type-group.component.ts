import {
  booleanAttribute,
  Component,
  computed,
  input,
  output,
  ViewEncapsulation,
} from '@angular/core';
import type { Account } from '../../../data/accounts/account';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import {
  hasExternalAccountError,
  isExternalAccountInProgress,
} from '../../../data/accounts/external-account-helpers';
import {
  accountNicknameMaxChars,
  BankProviderId,
  ownBankId,
} from '../../../data/accounts/accounts';
import { AmountSign } from '../../../core/model/money';
import { AccountIconComponent } from '../../../design-system/display/account-icon/account-icon.component';
import { money } from '../../../design-system/display/money';
import { AccountNumberPipe } from '../../../design-system/display/pipes/account-number.pipe';
import { BalanceFormattedPipe } from '../../../design-system/display/pipes/balance-formatted.pipe';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import { LottieAnimationFile } from '../../../design-system/foundation/assets/lottie-animation-file';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { LastUpdatedPipe } from '../../../design-system/foundation/pipes/last-updated.pipe';
import { TruncatePipe } from '../../../design-system/foundation/pipes/truncate.pipe';
import { RippleComponent } from '../../../design-system/foundation/ripples/ripple.component';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { ReadDigitsDirective } from '../../../design-system/inputs/read-digits/read-digits.directive';

/** Accounts of one type, whatever their bank, with what they come to. */
@Component({
  selector: 'zt-account-by-type-group',
  encapsulation: ViewEncapsulation.None,
  imports: [
    AccountIconComponent,
    AccountNumberPipe,
    AnimationComponent,
    BalanceFormattedPipe,
    IconComponent,
    LastUpdatedPipe,
    ReadDigitsDirective,
    RippleComponent,
    SkeletonComponent,
    TruncatePipe,
  ],
  templateUrl: './account-by-type-group.component.html',
  // The rows look like those of a bank's accounts.
  styleUrls: [
    '../../../design-system/display/account-group/account-group.component.scss',
    './account-by-type-group.component.scss',
  ],
})
export class AccountByTypeGroupComponent {
  readonly header = input('');
  readonly balance = input<number>();
  readonly balanceCurrency = input<string>();
  readonly accounts = input<readonly Account[]>([]);
  readonly accountNicknameMaxChars = input(accountNicknameMaxChars);
  readonly hideLastBalanceUpdateForProviderIds = input<readonly string[]>([]);
  readonly availableBalanceLoading = input(false, { transform: booleanAttribute });
  /** The accounts between which money is being dragged. Only the bank's own take part. */
  readonly draggingFrom = input<string | null>();
  readonly draggingTo = input<string | null>();

  readonly clickAccountItem = output<{ accountId: string; bankId: number }>();

  protected readonly ownBankId = ownBankId;
  protected readonly updatingAnimation = LottieAnimationFile.Updating;

  protected readonly rows = computed(() =>
    this.accounts().map((account) => {
      const isConnecting = isExternalAccountInProgress(account);
      return {
        account,
        isConnecting,
        hasError:
          account.providerId !== BankProviderId.Moravel1Ferrow &&
          hasExternalAccountError(account) &&
          !isConnecting,
        hasUpdateLine:
          account.bankId !== ownBankId &&
          !this.hideLastBalanceUpdateForProviderIds().includes(account.providerId ?? ''),
        mayHaveAvailable: accountHelpers.isAvailableBalanceAccountType(account),
        available: accountHelpers.hasRedrawAmount(account)
          ? money(account.balance?.available, account.balance?.currency, AmountSign.none)
          : '',
      };
    }),
  );
}
