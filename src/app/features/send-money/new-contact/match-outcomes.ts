/*
 * Turns the answer about an account name into what the customer reads and may do next. One table
 * serves a new payee, with full texts and buttons, and is read through
 * `getNewContactMatchOutcomeMapping`; the other gives the review a short verdict for each match
 * result. Some titles of the first still hold the `{{name}}` placeholder, which whoever shows them
 * must fill in.
 */
import type { AccountValidationReply } from '../../../data/payments/payment-replies';
import {
  AccountValidationErrorCode,
  CustomerAccountType,
  MatchResult,
} from '../../../data/payments/payments';

/** What a button of an outcome does. */
export const MatchOutcomeButtonType = {
  Continue: 0,
  Dismiss: 1,
  /** Takes the name that the bank holds. */
  UpdateName: 2,
} as const;
/**
 * The union of the values above, 0 | 1 | 2, under the same name as the object. `Continue` is 0, so
 * a check for a missing type must compare with undefined and not rely on truthiness.
 */
export type MatchOutcomeButtonType =
  (typeof MatchOutcomeButtonType)[keyof typeof MatchOutcomeButtonType];

interface OutcomeIcon {
  name: string;
  type: 'success' | 'warning' | 'error';
}

/**
 * Some of these objects serve several rows of the table, so treat them as read-only: a change to
 * one would show in each row that shares it.
 */
export interface MatchOutcomeView {
  icon: OutcomeIcon;
  /** "{{name}}" stands for the name that the bank holds. */
  title: string;
  descriptions: string[];
  /** The first is the main one. */
  buttons: { text: string; type: MatchOutcomeButtonType }[];
  /** The payee may be saved. */
  hasToggle: boolean;
}

const success: OutcomeIcon = { name: 'check-filled', type: 'success' };
const warning: OutcomeIcon = { name: 'alert-filled', type: 'warning' };
const error: OutcomeIcon = { name: 'error-filled', type: 'error' };

/**
 * `next` and `continueAnyway` are two wordings of the same action, the second for outcomes that
 * leave a doubt. In the same way `editDetails` and `ok` both dismiss.
 */
const next = { text: 'Next', type: MatchOutcomeButtonType.Continue };
const continueAnyway = { text: 'Continue anyway', type: MatchOutcomeButtonType.Continue };
const editDetails = { text: 'Edit account details', type: MatchOutcomeButtonType.Dismiss };
const ok = { text: 'OK', type: MatchOutcomeButtonType.Dismiss };
/**
 * Offered only under titles that show the bank's name, so the customer sees which name they would
 * take.
 */
const updateName = { text: 'Update account name', type: MatchOutcomeButtonType.UpdateName };

/**
 * With 'Maya Chen' filled in, this reads "The account is in the name of Maya Chen".
 */
const accountInName = 'The account is in the name of {{name}}';
const noConfirmation = 'We could not confirm the account name match';

const safetyWarning =
  'With an increase in scams, please double check these details are correct before sending any money. We may not be able to recover money sent to the wrong account.';
const continueWarning =
  "Only continue if you're sure it's safe. We may not be able to recover money sent to the wrong account.";

/**
 * The only outcome that offers `next`: with the names in agreement there is nothing to correct, so
 * no button leads back to the details.
 */
const match: MatchOutcomeView = {
  icon: success,
  title: accountInName,
  descriptions: [safetyWarning],
  buttons: [next],
  hasToggle: true,
};
/**
 * `updateName` stands first and so is the main button; going on with the typed name is the second
 * choice.
 */
const closeMatch: MatchOutcomeView = {
  icon: warning,
  title: accountInName,
  descriptions: [
    "The account name you've entered doesn't exactly match the account. Please check the account name, BSB and account number you've entered are correct.",
    continueWarning,
  ],
  buttons: [updateName, continueAnyway],
  hasToggle: true,
};
/**
 * Serves an invalid BSB and a generic error as it stands, and is the base for an account that
 * isn't found: that row swaps title and descriptions but keeps icon, buttons and toggle, so a
 * change here reaches it too. A closed account has its own view, because it offers no way to
 * continue and no saving.
 */
const unconfirmed: MatchOutcomeView = {
  icon: error,
  title: noConfirmation,
  descriptions: [
    "Please check the account name, BSB and account number you've entered are correct, as we couldn't confirm these details.",
    continueWarning,
  ],
  buttons: [editDetails, continueAnyway],
  hasToggle: true,
};

/** By the comparison, then by who holds the account, or by why there is no comparison. */
const newContactMatchOutcomeTable: Record<
  MatchResult,
  Partial<Record<string, MatchOutcomeView>>
> = {
  [MatchResult.MATCH]: {
    [CustomerAccountType.INDIVIDUAL]: match,
    [CustomerAccountType.NON_INDIVIDUAL]: match,
  },
  [MatchResult.CLOSE_MATCH]: {
    [CustomerAccountType.INDIVIDUAL]: closeMatch,
    [CustomerAccountType.NON_INDIVIDUAL]: closeMatch,
  },
  [MatchResult.NOT_MATCH]: {
    // A person's name is nobody else's business.
    [CustomerAccountType.INDIVIDUAL]: {
      icon: error,
      title: 'The account name entered does not match the account',
      descriptions: [
        "Please check the account name, BSB and account number you've entered are correct.",
        continueWarning,
      ],
      buttons: [editDetails, continueAnyway],
      hasToggle: true,
    },
    [CustomerAccountType.NON_INDIVIDUAL]: {
      icon: error,
      title: accountInName,
      descriptions: [
        "The account name you've entered doesn't match the account. Please check the account name, BSB and account number you've entered are correct",
        continueWarning,
      ],
      buttons: [updateName, continueAnyway],
      hasToggle: true,
    },
  },
  [MatchResult.ERROR]: {
    [AccountValidationErrorCode.INVALID_BSB]: unconfirmed,
    [AccountValidationErrorCode.GENERIC]: unconfirmed,
    [AccountValidationErrorCode.ACCOUNT_NOT_FOUND]: {
      ...unconfirmed,
      title: 'No account found',
      descriptions: [
        "Please check the account name, BSB and account number you've entered are correct, as we couldn't find an account with these details.",
        continueWarning,
      ],
    },
    [AccountValidationErrorCode.ACCOUNT_CLOSED]: {
      icon: error,
      title: 'This account is no longer active',
      descriptions: ['Please check the account details directly with the payee and try again.'],
      buttons: [ok],
      hasToggle: false,
    },
  },
};

/** Null for an answer that the app doesn't know. */
export function getNewContactMatchOutcomeMapping({
  customerAccountType,
  errorCode,
  matchResult,
}: Pick<
  AccountValidationReply,
  'customerAccountType' | 'errorCode' | 'matchResult'
>): MatchOutcomeView | null {
  // The second key depends on the first: an error is looked up by its code, other results by who
  // holds the account. NOT_MATCH with NON_INDIVIDUAL finds the row that offers "Update account
  // name", while ERROR with ACCOUNT_CLOSED finds the one with nothing but "OK".
  const detail = matchResult === MatchResult.ERROR ? errorCode : customerAccountType;
  // The type promises a row for each `MatchResult`, but a reply may carry a value that isn't in
  // the table, and the first `?.` covers that. A known result with an unlisted detail ends as null
  // as well, so callers have to handle null.
  return newContactMatchOutcomeTable[matchResult]?.[detail ?? ''] ?? null;
}

export interface ReviewVerdict {
  /**
   * Left out for a match, the one verdict without a sign.
   */
  icon?: OutcomeIcon;
  message: string;
}

/**
 * Puts the finding in front of advice that is the same for the three doubtful results. MATCH has
 * its own text, as it has no finding to report.
 */
const verdict = (finding: string) =>
  `${finding} Please check the BSB and account number are correct as we use these details (not account name) to send payments. We may not be able to recover money sent to the wrong account.`;

/** The same in short, on the review. */
export const copReviewMatchOutcomeInfo: Record<MatchResult, ReviewVerdict> = {
  [MatchResult.MATCH]: {
    message:
      "Account names aren't used to send payments, so please check the BSB and account number are correct. We may not be able to recover money sent to the wrong account.",
  },
  [MatchResult.CLOSE_MATCH]: {
    icon: warning,
    message: verdict("The account name you've entered doesn't exactly match the account."),
  },
  [MatchResult.NOT_MATCH]: {
    icon: error,
    message: verdict("The account name you've entered does not match the account."),
  },
  [MatchResult.ERROR]: {
    icon: error,
    message: verdict(
      "We could not confirm the details of the account you're about to send money to.",
    ),
  },
};
