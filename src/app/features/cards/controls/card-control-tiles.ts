/*
 * Turns the controls held on a card into the tiles of switches that a page can draw. A fixed list
 * of groups gives the texts and the order. The builder looks up each switch among the card's
 * controls, turns a block into a permission, and marks the switch as loading while its id is among
 * those being saved. Nothing is stored, so the result can be worked out again whenever the card or
 * that list changes.
 */
import type { Card } from '../../../data/cards/card';
import { CardControlType } from '../../../data/cards/cards';
import type { MultiToggleTile } from './multi-toggle-tile.component';

/**
 * A tile before the card is known: in place of toggles with a state it has only the ids to look
 * up.
 */
interface CardControlGroup extends Omit<MultiToggleTile, 'toggles'> {
  id: string;
  switches: { label: string; id: CardControlType }[];
}

/**
 * Home comes first. Both parameters have the same type, so swapped arguments would compile and put
 * the overseas control under "In Australia".
 */
const place = (home: CardControlType, abroad: CardControlType) => [
  { label: 'In Australia', id: home },
  { label: 'Overseas', id: abroad },
];

/** The kinds of use that the customer can allow or refuse. */
export const cardControlGroups: CardControlGroup[] = [
  {
    id: 'online-payments',
    titleIcon: 'click',
    title: 'Online payments',
    description:
      "Purchases made by entering card details on a website, app, POS machine or over the phone. Existing subscriptions aren't affected.",
    switches: [
      { label: 'Australian dollars', id: CardControlType.BLOCK_AUS_ONLINE_PURCHASES },
      { label: 'Foreign currency', id: CardControlType.BLOCK_INTL_ONLINE_PURCHASES },
    ],
  },
  {
    id: 'digital-wallet-payments',
    titleIcon: 'devices',
    title: 'Digital wallet payments',
    description:
      'Purchases and cash withdrawals using a digital wallet such as Apple, Google, Samsung, and Garmin Pay.',
    switches: place(
      CardControlType.BLOCK_AUS_MOBILE_TAP_AND_PAY,
      CardControlType.BLOCK_INTL_MOBILE_TAP_AND_PAY,
    ),
  },
  {
    id: 'physical-card-payments',
    titleIcon: 'card',
    title: 'Physical card payments',
    description: 'Payments made with your plastic card by tapping, swiping, or inserting the chip.',
    switches: place(
      CardControlType.BLOCK_AUS_IN_STORE_CARD_PURCHASES,
      CardControlType.BLOCK_INTL_IN_STORE_CARD_PURCHASES,
    ),
  },
  {
    id: 'atm-withdrawals',
    titleIcon: 'atm',
    title: 'ATM withdrawals',
    description: 'Taking cash out at an ATM with a physical card.',
    switches: place(
      CardControlType.BLOCK_AUS_ATM_CASH_WITHDRAWALS,
      CardControlType.BLOCK_INTL_ATM_CASH_WITHDRAWALS,
    ),
  },
];

/** The bank's controls block; the customer's switches allow. Groups that the card lacks are left out. */
export function buildControlTiles(
  cardControls: Card['cardControls'] = [],
  saving: readonly string[],
): MultiToggleTile[] {
  // A card that holds only the two ATM controls gives one tile, as the other three groups end up
  // without toggles. Without controls the list defaults to empty, and so does the result.
  return cardControlGroups
    .map(({ title, description, titleIcon, switches }) => ({
      title,
      description,
      titleIcon,
      toggles: switches.flatMap(({ id, label }) => {
        // Undefined when the card lacks this control. The empty array below then makes `flatMap`
        // drop the switch, so a tile may show one switch instead of two.
        const control = cardControls.find((held) => held.id === id);
        return control
          ? {
              toggleId: id,
              label,
              checked: !control.enabled,
              loading: saving.includes(id),
            }
          : [];
      }),
    }))
    .filter(({ toggles }) => toggles.length);
}
