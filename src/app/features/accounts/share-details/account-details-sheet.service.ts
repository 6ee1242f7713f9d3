/*
 * Opens the sharing sheet for an account that has both numbers, and loads the sheet's code just
 * when it is needed.
 */
import { inject, Injector, Service } from '@angular/core';
import type { Account } from '../../../data/accounts/account';

@Service()
export class AccountDetailsSheetService {
  private readonly injector = inject(Injector);

  /** Opens the sheet that shares the account's numbers. An account without them has none. */
  async copyAccountDetails(account?: Partial<Account> | null): Promise<HTMLIonModalElement | null> {
    // Empty strings count as missing too, and one missing number is enough. Callers must be ready
    // for null.
    if (!account?.bsb || !account.number) {
      return null;
    }
    const { ActionSheetV2Service } =
      await import('../../../design-system/foundation/action-sheet/action-sheet-v2.service');
    const { AccountDetailsSharePage } = await import('./account-details-share.page');
    // The service's class is known only after the import, and `inject` can't be called after an
    // await, hence the stored injector.
    return this.injector.get(ActionSheetV2Service).create({
      actionSheetId: 'account-details-share',
      page: AccountDetailsSharePage,
      account,
    });
  }
}
