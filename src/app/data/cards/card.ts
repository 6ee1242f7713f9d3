import type { AccountType } from '../accounts/accounts';
import type {
  CardArtName,
  CardReplacementReason,
  CardReplacementStatus,
  CardStatus,
} from './cards';

/** A debit card as the bank lists it. */
export interface Card extends CardWalletState {
  cardId: string;
  /** Only the last four digits are of use. */
  cardNumber: string;
  cardStatus: CardStatus;
  /** Dates are ISO texts, with or without a time. */
  expiryDate?: string;
  /** Of the card that a reissue replaces. */
  previousExpiryDate?: string;
  lastProductionDate?: string;
  toBeReissued?: boolean;
  accountIds: string[];
  nameOnCard?: string;
  /** Such as "Visa Debit". */
  cardType?: string;
  cardArtName?: CardArtName;
  /** By which the phones' wallets know the card. */
  panReferenceId?: string;
  locked?: boolean;
  cardControls?: CardControl[];
  isEligibleForReplacement?: boolean;
}

/** What the app finds out about a card and the phone's wallet. It goes with the next load. */
interface CardWalletState {
  canBeAddedToAppleWallet?: boolean;
  canBeAddedToAppleWalletChecked?: boolean;
  canBeAddedToGoogleWallet?: boolean;
  canBeAddedToGoogleWalletChecked?: boolean;
  /** Of the card in the Google wallet, empty if it is not there. */
  tokenReferenceId?: string;
}

/** Enabled means that this kind of use is blocked. */
export interface CardControl {
  /** A `CardControlType`. */
  id: string;
  enabled: boolean;
}

export interface CardControlsRequest {
  controls: CardControl[];
}

export interface CardReplacement {
  prevCardId: string;
  status: CardReplacementStatus;
  reason?: CardReplacementReason;
  dateLodged?: string;
  fraudSuspected?: boolean;
}

export interface CardsReply {
  cards: Card[];
  cardReplacements?: CardReplacement[];
}

/** What is revealed of one card. In memory only, for as long as it is shown. */
export interface CardDetails {
  cardHolderName: string;
  cardId: string;
  /** 16 digits. */
  cardNumber: string;
  ccv2: string;
  expiryDate: string;
}

/** An active account with its card, whose number is cut to the last four digits. */
export interface AvailableCard extends Card, CardAccount {
  /** What the account has to spend; null where it has no balance. */
  balance: number | null;
}

export interface CardAccount {
  accountId: string;
  accountBsb?: string;
  accountLabel: string;
  accountNumber?: string;
  accountType: AccountType;
  isJointCard: boolean;
}

/** Stands for an account that has no valid card. */
export interface AccountWithoutCard extends CardAccount {
  cardId: null;
  cardStatus: 'expired';
}

export interface CardReplacementRequest {
  reason: CardReplacementReason;
  fraudSuspected?: boolean;
}

/** What the customer has answered so far, on the way to a new card. */
export interface CardReplacementState {
  /** The customer may look at another card while the bank is asked for the address. */
  cardId: string;
  /** Absent for cards that can't be damaged: those of Bills accounts live in the phone. */
  reason?: CardReplacementReason;
  fraudSuspected?: boolean;
}

/** A phone that a card was given to. */
export interface CardProvisioningStatus {
  schemeTokenReferenceId?: string;
  wallet: string;
}
