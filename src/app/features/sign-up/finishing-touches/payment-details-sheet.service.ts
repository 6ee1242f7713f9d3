/*
 * Builds the list of payment details that can be copied and opens it as an action sheet. The
 * caller passes an account, a PayID or both, and each adds its own rows, the PayID first. Rows
 * show the formatted value but copy the plain one to the clipboard.
 */
import { inject, Service } from '@angular/core';
import { formatters } from '../../../core/helpers/formatters';
import { NumberMaskKind } from '../../../core/model/input-kinds';
import { ClipboardService } from '../../../core/overlays/clipboard.service';
import type { Account } from '../../../data/accounts/account';
import { type PayIdAliasKey, payIdAliasHelpers } from '../../../data/pay-id/pay-id';
import type { ActionSheetItem } from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';

/**
 * All fields are optional, since the pages that open the sheet may know only the account or only
 * the PayID.
 */
interface PaymentDetails {
  account?: Account;
  payId?: PayIdAliasKey | null;
  subTitles?: string[];
  /** What stands before "BSB" and "account number" in the list. */
  verb?: string;
}

/** The sheet from which a new customer copies what others need to pay them. */
@Service()
export class PaymentDetailsSheetService {
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly clipboardService = inject(ClipboardService);

  open({ account, payId, subTitles, verb }: PaymentDetails): void {
    const { bsb, number } = account ?? {};
    // Takes the shown and the copied text apart: textRight is for reading, while copied is kept by
    // the handler until the row is tapped.
    const item = (text: string, value: string, textRight: string, copied: string) => ({
      text,
      value,
      textRight,
      handler: () => void this.clipboardService.copyToClipboard(copied),
    });
    const items: ActionSheetItem[] = [];
    if (payId) {
      items.push(item('PayID', 'payid', payIdAliasHelpers.formatPayIdAlias(payId), payId.alias));
    }
    // BSB and account number are of use only together, so if one is missing neither row is added.
    // With the verb "Copy" the rows read "Copy BSB" and "Copy account number"; without a verb they
    // read "BSB" and "Account number".
    if (bsb && number) {
      const shownBsb = formatters.numberMaskFormatter(bsb, NumberMaskKind.BSB);
      const shownNumber = formatters.numberMaskFormatter(number, NumberMaskKind.FourDigits);
      items.push(
        item(verb ? `${verb} BSB` : 'BSB', 'bsb', shownBsb, bsb),
        item(
          verb ? `${verb} account number` : 'Account number',
          'account number',
          shownNumber,
          number,
        ),
      );
    }
    // With no rows there is nothing to copy, so no sheet opens and the caller is not told.
    if (items.length) {
      void this.actionSheetService.create({
        actionSheetId: 'select-account-share',
        title: 'Copy payment details',
        subTitles,
        items,
      });
    }
  }
}
