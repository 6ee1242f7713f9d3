/*
 * Makes the to-do that asks for a transfer into an account. The tile's text shows the account's
 * numbers, and its tap opens an action sheet that copies them. The services are injected once,
 * when fundAccount runs in an injection context, and the tile and its handlers use them later. The
 * accounts are read as a signal inside tile, so a computed that calls tile runs again when they
 * change.
 */
import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { formatters } from '../../../core/helpers/formatters';
import { ClipboardService } from '../../../core/overlays/clipboard.service';
import { AccountType } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import type { ToDoKind } from './to-do-kind';

/** An account without money: its numbers are what the customer needs elsewhere. */
export function fundAccount(): ToDoKind {
  // Kept as a signal and not read here, because the accounts may arrive after this kind is made.
  const accounts = inject(Store).selectSignal(accountsFeature.selectInternalAccounts);
  const actionSheetService = inject(ActionSheetService);
  const clipboardService = inject(ClipboardService);

  // Gets the numbers as the record holds them, without the spaces and entities of the tile's
  // message.
  const showFundActions = (bsb: string, accountNumber: string) => {
    // The first two items pass true for doNotDismiss, the last one false, since after copying both
    // there is nothing left to pick.
    const copy = (text: string, value: string, copied: string, doNotDismiss: boolean) => ({
      text,
      value,
      doNotDismiss,
      handler: () => void clipboardService.copyToClipboard(copied),
    });
    void actionSheetService.create({
      actionSheetId: 'copy-account-details',
      title: 'Copy account details',
      hideTitle: true,
      items: [
        copy('Copy BSB', 'bsb', bsb, true),
        copy('Copy account number', 'accountNumber', accountNumber, true),
        copy('Copy both', 'both', `${bsb} ${accountNumber}`, false),
      ],
    });
  };

  return {
    // Without metadata both numbers become empty strings, so the tile is still made.
    tile: ({ actionMetadata: { bsb = '', accountNumber = '' } = {} }) => {
      const account = accounts().find(({ number }) => number === accountNumber);
      // An account that is not in the list, or of another type, is also called Spend.
      const name = account?.type === AccountType.Bills ? 'Bills' : 'Spend';
      return {
        highPriority: true,
        linkText: 'Copy account details',
        message: `Transfer some money into your ${name} account.`,
        messageTwo: [
          `BSB ${formatters.formatBsbNumber(bsb)}`,
          `Acc ${formatters.formatAccountNumber(accountNumber)}`,
        ]
          .map((number) => number.replaceAll(' ', '&nbsp;')) // stays on one line
          .join('&nbsp;&nbsp; '),
        action: () => showFundActions(bsb, accountNumber),
      };
    },
  };
}
