/*
 * Lists the push topics and the bill reminders entry as plain data for the settings page. That
 * page filters and copies the list but keeps its order, so moving an entry here moves it on the
 * screen.
 */
import { ExternalLink } from '../../../core/content/external-link';
import { PageKey } from '../../../core/routing/page-key';
import { PushPreferenceId } from '../../../data/notifications/push-preferences';
import type { ToggleTileLink } from '../../../design-system/foundation/toggle-tile/toggle-tile.component';

/**
 * One toggle of the settings page.
 */
interface PushOption {
  /**
   * Must be unique, as the list is tracked by it. It also selects the stored choice, the branch
   * that saves a change and the automation id.
   */
  id: PushPreferenceId;
  title: string;
  subText: string;
  /**
   * Left out for topics without further reading; the tile then receives undefined. Data sharing is
   * the one entry that sets it.
   */
  link?: ToggleTileLink;
}

/** What the bank may send push messages about, in the order of the settings. */
export const pushOptions: PushOption[] = [
  {
    id: PushPreferenceId.pushDepositWithdrawal,
    title: 'Incoming and outgoing payments',
    subText: 'Including deposits, card payments, direct debits and bill reminders.',
  },
  {
    id: PushPreferenceId.pushMinimumBalanceAlert,
    title: 'Low balance alert',
    subText: 'If your account balance is below the nominated amount you set.',
  },
  {
    id: PushPreferenceId.pushBankingInsights,
    title: 'Features and tips',
    subText: 'Discover features and tips to help you get better with your money.',
  },
  {
    id: PushPreferenceId.pushDeviceSecurity,
    title: 'Security and login',
    subText: 'When you add a passkey, update a password, or register a new device.',
  },
  {
    id: PushPreferenceId.pushDataSharing,
    title: 'Data sharing',
    subText: "If you've enabled data to be shared.",
    link: {
      text: 'Consumer Data Right Policy',
      href: ExternalLink.consumerDataRightPolicy,
      hasIcon: true,
    },
  },
  {
    id: PushPreferenceId.pushOutages,
    title: 'Chat updates',
    subText: 'Get notified when our team replies to your chat enquiries',
  },
  {
    id: PushPreferenceId.pushNewsAndPromos,
    title: 'News and promos',
    subText: 'Get notified about Moravel products and promotions we think you’ll like.',
  },
];

/** Finer choices about payments. */
export const billRemindersOption = {
  id: 'bill-reminders',
  text: 'Bill reminders',
  page: PageKey.BillRemindersPage,
};
