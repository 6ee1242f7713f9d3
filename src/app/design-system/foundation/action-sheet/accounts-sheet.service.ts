/*
 * Opens a multi-select sheet of accounts, waits until it has closed and turns the outcome into ids
 * or undefined. The sheet reports its end through a callback, which a promise wraps so that the
 * steps after it can simply follow.
 */
import { inject, Service } from '@angular/core';
import type { Account, ExternalAccountProvider } from '../../../data/accounts/account';
import { ActionSheetItemHelpers } from './account-items';
import { ActionSheetButtonRole } from './action-sheet-data';
import { ActionSheetV2Service } from './action-sheet-v2.service';

interface AccountsToChoose {
  internal: readonly Account[];
  external?: readonly Pick<ExternalAccountProvider, 'accounts'>[];
  /** Ids; none means all. */
  chosen: readonly string[];
}

/** Asks which accounts a sum or a chart counts. */
@Service()
export class AccountsSheetService {
  private readonly actionSheetService = inject(ActionSheetV2Service);

  /** The new choice; undefined when nothing has changed. */
  async choose(
    actionSheetId: string,
    { internal, external = [], chosen }: AccountsToChoose,
  ): Promise<{ ids: string[]; areAll: boolean } | undefined> {
    const items = ActionSheetItemHelpers.createActionSheetItemsForAllAccounts(
      internal,
      external,
      chosen,
    );
    // A dismissal without a result resolves to undefined, which then fails the test for the apply
    // role, so dragging the sheet away changes nothing.
    const result = await new Promise((resolve) => {
      void this.actionSheetService.create(
        {
          actionSheetId,
          title: 'Accounts',
          submitTitle: 'Save',
          multiSelect: true,
          items,
          getDynamicSubtitles: ({ items: ticked = [] }) => [
            `${ticked.filter(({ checked }) => checked).length} of ${ticked.length} accounts selected`,
          ],
        },
        { didDismiss: (dismissal) => resolve(dismissal?.buttonClicked) },
      );
    });
    const ids = ActionSheetItemHelpers.getAllCheckedSelectorItemsFromActionSheet(items);
    // Order does not count: "b", "a" and "a", "b" both become "a,b". The spread copies the
    // caller's list, because sort works in place.
    const isChanged = ids.toSorted().join() !== [...chosen].sort().join();
    return result === ActionSheetButtonRole.apply && isChanged
      ? { ids, areAll: ids.length === items.length }
      : undefined;
  }
}
