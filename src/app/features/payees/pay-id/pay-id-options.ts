/*
 * Turns PayID aliases into rows for the dashboard's lists. A shared base sets the id, text and
 * icon, and the two exported builders spread it and add what differs: a link label, or the account
 * text with its unlink label and info box.
 */
import { InfoType } from '../../../core/model/widgets';
import { formatters } from '../../../core/helpers/formatters';
import type { Account } from '../../../data/accounts/account';
import { PayIdAlias, payIdAliasHelpers, PayIdAliasType } from '../../../data/pay-id/pay-id';
import type { ListOption } from '../../../design-system/display/list-options/list-options.component';

/** A row of the PayID list. */
export interface PayIdOption extends ListOption {
  /**
   * The alias itself travels with the row, so a tap hands it back without a lookup.
   */
  data: PayIdAlias;
}

const option = (alias: PayIdAlias, id: string): PayIdOption => ({
  id,
  text: payIdAliasHelpers.formatPayIdAlias(alias),
  icon: alias.type === PayIdAliasType.email ? 'email' : 'device-mobile',
  bigIconWithBg: true,
  hideIconRight: true,
  data: alias,
});

export const availableOption = (alias: PayIdAlias, place: number): PayIdOption => ({
  ...option(alias, `available-payID-${place}`),
  textRight: 'Link',
});

export function activeOption(
  alias: PayIdAlias,
  place: number,
  accounts: readonly Account[],
): PayIdOption {
  const account = accounts.find(({ id }) => id === alias.accountId);
  return {
    ...option(alias, `active-payID-${place}`),
    subText: account ? linkedTo(account) : 'Registered with another financial institution',
    ...(alias.accountId && { textRight: 'Unlink' }),
    ...(!alias.isMoravelRegistered && {
      infoBoxType: InfoType.DefaultLowPriority,
      infoBoxMessage:
        "To unlink this PayID, you'll need to contact the institution it's registered with.",
    }),
  };
}

/** Mark-up, in which the customer's own words must stay words. */
function linkedTo({ nickname, label, bsb = '', number = '' }: Account): string {
  // Ampersands go first: in the other order, the ampersand of the entity made for a less-than sign
  // would be escaped again, and the customer would see the entity instead of the sign. An empty
  // nickname falls back to the label too.
  const name = (nickname || label).replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  return `Linked to '${name}' <br> Acc ${whole(formatters.formatBsbNumber(bsb))} ${whole(formatters.formatAccountNumber(number))}`;
}

const whole = (digits: string) => `<span class="amount">${digits}</span>`;
