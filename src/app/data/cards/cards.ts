/**
 * Lists the fixed values that card data can take, each set as a constant object with a type of the
 * same name. The object serves comparisons at run time, and the type is derived from its values,
 * so a new entry extends both. Without as const the values would widen to string and the types
 * would accept any text. Plain literals such as 'normal' fit the types too.
 */
export const CardStatus = {
  normal: 'normal',
  inactive: 'inactive',
  missingSwitchToken: 'missingswitchtoken',
  warm: 'warm',
  deleted: 'deleted',
  lost: 'lost',
  stolen: 'stolen',
  expired: 'expired',
} as const;
export type CardStatus = (typeof CardStatus)[keyof typeof CardStatus];

/**
 * The reducer enters a new order as QUEUED; the next list that is loaded replaces that entry with
 * the bank's own.
 */
export const CardReplacementStatus = {
  CREATED: 'CREATED',
  QUEUED: 'QUEUED',
  CARD_CANCELLED: 'CARD_CANCELLED',
  COMPLETED: 'COMPLETED',
  FAILED: 'FAILED',
} as const;
export type CardReplacementStatus =
  (typeof CardReplacementStatus)[keyof typeof CardReplacementStatus];

/**
 * DAMAGED is the one reason that leaves the old card's status alone in the state; LOST and STOLEN
 * both turn it to lost.
 */
export const CardReplacementReason = {
  lost: 'LOST',
  stolen: 'STOLEN',
  damaged: 'DAMAGED',
} as const;
export type CardReplacementReason =
  (typeof CardReplacementReason)[keyof typeof CardReplacementReason];

/** Kinds of use that the customer can block. */
export const CardControlType = {
  BLOCK_AUS_ONLINE_PURCHASES: 'BLOCK_AUS_ONLINE_PURCHASES',
  BLOCK_INTL_ONLINE_PURCHASES: 'BLOCK_INTL_ONLINE_PURCHASES',
  BLOCK_AUS_MOBILE_TAP_AND_PAY: 'BLOCK_AUS_MOBILE_TAP_AND_PAY',
  BLOCK_INTL_MOBILE_TAP_AND_PAY: 'BLOCK_INTL_MOBILE_TAP_AND_PAY',
  BLOCK_AUS_IN_STORE_CARD_PURCHASES: 'BLOCK_AUS_IN_STORE_CARD_PURCHASES',
  BLOCK_INTL_IN_STORE_CARD_PURCHASES: 'BLOCK_INTL_IN_STORE_CARD_PURCHASES',
  BLOCK_AUS_ATM_CASH_WITHDRAWALS: 'BLOCK_AUS_ATM_CASH_WITHDRAWALS',
  BLOCK_INTL_ATM_CASH_WITHDRAWALS: 'BLOCK_INTL_ATM_CASH_WITHDRAWALS',
  TEMPORARY_CARD_BLOCK: 'TEMPORARY_CARD_BLOCK',
  BLOCK_ATM_CASH_WITHDRAWALS: 'BLOCK_ATM_CASH_WITHDRAWALS',
  BLOCK_AUS_CONTACTLESS_CARD_PURCHASES: 'BLOCK_AUS_CONTACTLESS_CARD_PURCHASES',
  BLOCK_INTL_CONTACTLESS_CARD_PURCHASES: 'BLOCK_INTL_CONTACTLESS_CARD_PURCHASES',
  TEMPORARY_CARD_BLOCK_EXCLUDE_RECURRING_AND_MOBILE_PAYMENTS:
    'TEMPORARY_CARD_BLOCK_EXCLUDE_RECURRING_AND_MOBILE_PAYMENTS',
} as const;
/**
 * Keys and values are identical in this set, so the key can be used wherever the value is
 * expected.
 */
export type CardControlType = (typeof CardControlType)[keyof typeof CardControlType];

/** The design that is printed on a card. */
export const CardArtName = {
  spendCardArtV1: 'spendCardArtV1',
  spendCardArtV2: 'spendCardArtV2',
  sharedSpendCardArtV1: 'sharedSpendCardArtV1',
  sharedSpendCardArtV2: 'sharedSpendCardArtV2',
  billsCardArtV1: 'billsCardArtV1',
  sharedBillsCardArtV1: 'sharedBillsCardArtV1',
} as const;
export type CardArtName = (typeof CardArtName)[keyof typeof CardArtName];

/** Why a card is a new one. */
export const CardRenewalType = { expired: 'expired', replaced: 'replaced' } as const;
export type CardRenewalType = (typeof CardRenewalType)[keyof typeof CardRenewalType];

/**
 * Here key and value differ: PaymentNetwork.Visa is 'VISA', and the type accepts 'VISA' but not
 * 'Visa'.
 */
export const PaymentNetwork = { Visa: 'VISA', Mastercard: 'MASTERCARD' } as const;
export type PaymentNetwork = (typeof PaymentNetwork)[keyof typeof PaymentNetwork];

export const CardImageKey = { PayAccount: 'PayAccount', JointAccount: 'JointAccount' } as const;
export type CardImageKey = (typeof CardImageKey)[keyof typeof CardImageKey];

/** What the customer is told about a card once. The names are stored on the device. */
export const CardEngagementType = {
  CardDetailsUpdated: 'cardDetailsUpdated',
  CardShouldHaveArrived: 'cardShouldHaveArrived',
  CardIsExpringInactiveCardUser: 'cardIsExpringInactiveCardUser',
} as const;
/**
 * Since the values are stored, changing one would stop it from matching what devices already hold;
 * the keys can be renamed freely.
 */
export type CardEngagementType = (typeof CardEngagementType)[keyof typeof CardEngagementType];

/** The navigation state in which the pages on the way to a new card hand on the customer's answers. */
export const cardReplacementState = 'cardReplacementState';
