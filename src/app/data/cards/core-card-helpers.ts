/*
 * Chooses the style name of a card by account type and ownership, and passes on the account
 * helpers' type text.
 */
import { AccountType } from '../accounts/accounts';
import { accountHelpers } from '../accounts/account-helpers';

export const coreCardHelpers = {
  /** Which of its colours a card has. */
  getCardColorStyle(isJoint: boolean, accountType?: AccountType, useNewCardArt = false): string {
    const [shared, own] =
      accountType === AccountType.Bills ? ['bills-joint', 'bills-individual'] : ['joint', 'normal'];
    // A joint Bills card with new art gives 'bills-joint--new-style'.
    return `${isJoint ? shared : own}${useNewCardArt ? '--new-style' : ''}`;
  },

  getAccountTypeText: accountHelpers.getAccountTypeText,
};
