import { CardArtName, CardStatus } from './cards';
import { AccountType } from '../accounts/accounts';

type Status = string | null | undefined;

export const CardStatusHelper = {
  isCardActive: (status: Status) => status === CardStatus.normal || status === CardStatus.warm,
  isCardInactive: (status: Status) => status === CardStatus.inactive,
  isCardExpired: (status: Status) => status === CardStatus.expired,
  isCardReplacing: (status: Status) => status === CardStatus.lost || status === CardStatus.stolen,
};

const newArt: (CardArtName | undefined)[] = [
  CardArtName.spendCardArtV2,
  CardArtName.sharedSpendCardArtV2,
  CardArtName.billsCardArtV1,
  CardArtName.sharedBillsCardArtV1,
];

/** Whether a card has the new design: its own name tells, or with the flag off the kind of its account. */
export function useNewCardArt(
  flag: boolean,
  card: { cardArtName?: CardArtName; accountType?: AccountType },
): boolean {
  return flag ? newArt.includes(card.cardArtName) : card.accountType === AccountType.Bills;
}
