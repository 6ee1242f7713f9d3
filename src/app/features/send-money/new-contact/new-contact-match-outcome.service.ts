/*
 * Gathers the typed details of a new BSB payee together with the answer about them, and writes the
 * bank's name back when it is to be used. Reading and writing both go through `newPayee` in the
 * send-money store, and the service keeps no state of its own. The two text helpers touch nothing
 * but the strings they are given.
 */
import { inject, Service } from '@angular/core';
import type { AccountValidationReply } from '../../../data/payments/payment-replies';
import { isConfirmationOfPayeeResponse } from '../../../data/payments/payment-helpers';
import { MatchResult } from '../../../data/payments/payments';
import { contactBsbDetails } from '../state/payee-details';
import { SendMoneyStore } from '../state/send-money.store';

/**
 * As built below, an error carries `errorCode` and no holder details, and other results carry the
 * holder details and no `errorCode`.
 */
export interface NewContactMatchOutcome extends Pick<
  AccountValidationReply,
  'customerAccountType' | 'displayAccountName' | 'errorCode' | 'matchResult'
> {
  accountName: string;
  accountNumber: string;
  bsb: string;
  nickname: string;
}

/** How the name of a new payee compares with their account, and what the customer makes of it. */
@Service()
export class NewContactMatchOutcomeService {
  private readonly sendMoneyStore = inject(SendMoneyStore);

  /** Null unless a BSB payee has been compared. */
  getNewContactMatchOutcome(): NewContactMatchOutcome | null {
    // Without a new payee both parts are empty, and the check below answers null instead of
    // failing on the way.
    const { contact = null, lookup } = this.sendMoneyStore.newPayee() ?? {};
    const { accountName, accountNumber, bsb, nickname } = contactBsbDetails(contact) ?? {};
    const reply = lookup?.lookupBsbResponse;
    if (!accountName || !accountNumber || !bsb || !isConfirmationOfPayeeResponse(reply)) {
      return null;
    }
    const { customerAccountType, displayAccountName, errorCode, matchResult } = reply;
    return {
      accountName,
      accountNumber,
      bsb,
      nickname: nickname ?? '',
      matchResult,
      ...(matchResult === MatchResult.ERROR
        ? { errorCode }
        : { customerAccountType, displayAccountName }),
    };
  }

  /**
   * The name comes from a function because `replace` gives `$` a special meaning in a replacement
   * string: 'Cash $$ Co' would come out as 'Cash $ Co'. Spaces inside the braces are allowed, and
   * each placeholder in the text is filled.
   */
  replaceNamePlaceholder = (text: string, name: string): string =>
    text.replace(/\{\{\s*name\s*\}\}/g, () => name);

  /** The bank's name for the account; `replaceContactName`: the contact is called that, too. */
  updateAccountNameInSendMoneyStore(
    { displayAccountName, matchResult }: NewContactMatchOutcome,
    replaceContactName: boolean,
  ): void {
    const newPayee = this.sendMoneyStore.newPayee();
    const [method, ...others] = newPayee?.contact.paymentMethods ?? [];
    // `!newPayee` has to come first: without a payee `method` is undefined, and reading its
    // `domestic` would throw.
    if (!newPayee || matchResult === MatchResult.ERROR || !displayAccountName || !method.domestic) {
      return;
    }
    // 'Ana Lee, Ben Roy, Cy Day and others' first loses its tail, then the last comma becomes
    // 'and': 'Ana Lee, Ben Roy and Cy Day'. A name without either comes back unchanged.
    const accountName = this.formatAccountNameToBeSaved(displayAccountName);
    // Copies each level down to `domestic`, so the old objects stay untouched. The name goes into
    // the first payment method; the other methods and the `lookup` are kept.
    this.sendMoneyStore.patchSendMoneyDetails({
      newPayee: {
        ...newPayee,
        contact: {
          ...newPayee.contact,
          ...(replaceContactName && { name: accountName }),
          paymentMethods: [{ ...method, domestic: { ...method.domestic, accountName } }, ...others],
        },
      },
    });
  }

  /** "Maya Chen, Tom Hall and others" becomes "Maya Chen and Tom Hall". */
  formatAccountNameToBeSaved = (name: string): string =>
    name.replace(/ and others$/, '').replace(/, (?=[^,]*$)/, ' and ');
}
