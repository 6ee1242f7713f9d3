/*
 * Turns the fields of a push message into the stack of pages to open. generateDeepLinkFeature
 * looks the place up in a table, and the function found there builds the stack through stackOf,
 * with the message's ids in the state of the pages. Nothing navigates here: the result is plain
 * data. Entries that need an account id fall back to the account list when the message has none.
 */
import { NavigationActionSheet, type NavigationState } from '../../core/routing/navigation-entry';
import { PageKey } from '../../core/routing/page-key';
import { accountDetailsPath } from '../../core/routing/page-keys/accounts-pages';
import type { DeeplinkData } from '../../core/store/deeplink.slice';
import { AccountType } from '../accounts/accounts';

/** The places in the app that a push message can name. */
export const DeeplinkFeature = {
  accountList: 'account-list',
  activateCard: 'activate-card',
  billPlanner: 'bill-planner',
  deviceManagement: 'device-management',
  saveAccount: 'save-account',
  comingUp: 'coming-up',
  transactionView: 'transaction-view',
  minimumBalanceAlerts: 'minimum-balance-alerts',
  openDataSharing: 'open-data-sharing',
  payto: 'payto',
  spendAccount: 'spend-account',
  cards: 'cards',
  settingsContactUs: 'settings-contact-us',
  payCycle: 'pay-cycle',
  passkeyManagement: 'passkey-management',
  payId: 'payid',
  referAFriend: 'refer-a-friend',
  paymentLimits: 'payment-limits',
  interestRateBreakdown: 'interest-rate-breakdown',
  passkeyManagementPage: 'passkey-management-page',
  personalDetails: 'personal-details',
  travelNotification: 'travel-notification',
  offsetAccounts: 'offset-accounts',
  settingsStatements: 'settings-statements',
  paySomeoneOrBpay: 'pay-someone-or-bpay',
} as const;
/**
 * The values as a message spells them, not the keys: "payid", not "payId".
 */
export type DeeplinkFeature = (typeof DeeplinkFeature)[keyof typeof DeeplinkFeature];

/** What a push message says about where it leads. */
export interface DeepLinkFields {
  /**
   * One of the `DeeplinkFeature` values; with another text the whole message leads nowhere.
   */
  deep_link?: string;
  account_id?: string;
  action_sheet?: string;
  device_created_date?: string;
  device_id?: string;
  device_last_login_date?: string;
  device_name?: string;
  transaction_id?: string;
}

type Pages = DeeplinkData['navigationPages'];

/** The first page begins a new stack, the last one opens. */
export function stackOf(...pages: (string | [url: string, state: NavigationState])[]): Pages {
  return pages.map((page, index) => {
    const [url, state] = typeof page === 'string' ? [page] : page;
    // Without a state the key navigationOptions is left out, not set to undefined. stackOf('a',
    // ['b', { x: 1 }]) gives { url: 'a', isRoot: true } and { url: 'b', isRoot: false,
    // navigationOptions: { state: { x: 1 } } }.
    return { url, isRoot: index === 0, ...(state && { navigationOptions: { state } }) };
  });
}

const accounts = PageKey.AccountListPage;
const settings = PageKey.SettingsPage;
const home = PageKey.NavigationRootPage;
/**
 * Drops each entry with a falsy value, so a field that the message lacks does not reach the page
 * as a key holding undefined.
 */
const known = (fields: NavigationState): NavigationState =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value));

const detailsOf = ({ account_id }: DeepLinkFields) =>
  account_id ? stackOf(accounts, accountDetailsPath(account_id)) : stackOf(accounts);

/**
 * The page is told a type of account instead of an id, so these places need no field of the
 * message.
 */
const transactionsOf = (account_type: AccountType) =>
  stackOf(accounts, [PageKey.AccountTransactionsPage, { account_type }]);

/**
 * The state uses camel case where the message has device_id. Without that field the key deviceId
 * is still there, holding undefined, because this state does not pass through `known`.
 */
const deviceAccess = ({ device_id: deviceId }: DeepLinkFields, deviceType: 'DEVICE' | 'FIDO2') =>
  stackOf(settings, [PageKey.AccountAccess, { deviceId, deviceType }]);

/**
 * The Record type makes the compiler demand an entry for each `DeeplinkFeature`, so a new place
 * cannot be added without its pages. The entries are functions because a stack may depend on the
 * message. "transaction-view" grows with what is known: the list alone, then the account's
 * transactions with an account_id, then the details when there is a transaction_id too.
 */
const pages: Record<DeeplinkFeature, (fields: DeepLinkFields) => Pages> = {
  'account-list': () => stackOf(accounts),
  'activate-card': () => stackOf(PageKey.CardsPage),
  'bill-planner': () => stackOf(home, PageKey.BillPlannerPage),
  'device-management': (fields) => deviceAccess(fields, 'DEVICE'),
  'save-account': () => transactionsOf(AccountType.Savings),
  'coming-up': () => stackOf(accounts, PageKey.AccountScheduledPayments),
  'transaction-view': ({ account_id, transaction_id }) =>
    stackOf(
      accounts,
      ...(account_id
        ? ([[PageKey.AccountTransactionsPage, { account_id }]] as [string, NavigationState][])
        : []),
      ...(account_id && transaction_id
        ? ([[PageKey.AccountTransactionDetailsPage, { account_id, transaction_id }]] as [
            string,
            NavigationState,
          ][])
        : []),
    ),
  'minimum-balance-alerts': ({ account_id }) =>
    account_id
      ? stackOf(accounts, [
          PageKey.TransferAmountAndFromAccountPage,
          { isDeeplink: true, account_id },
        ])
      : stackOf(accounts),
  'open-data-sharing': () =>
    stackOf(settings, [PageKey.OpenBankingDashboardPage, { isDeeplink: true }]),
  payto: () => stackOf(settings, PageKey.PayToPage),
  'spend-account': () => transactionsOf(AccountType.Transaction),
  // The cards page is itself the root here; without an action sheet its state is an empty object.
  cards: ({ action_sheet }) => stackOf([PageKey.CardsPage, known({ action_sheet })]),
  'settings-contact-us': () => stackOf(settings, PageKey.SettingsContactUsPage),
  'pay-cycle': () =>
    stackOf(home, PageKey.InsightsInAndOutTrendPage, [
      PageKey.PayCycleManagePage,
      { deep_link: 'pay-cycle' },
    ]),
  'passkey-management': (fields) => deviceAccess(fields, 'FIDO2'),
  payid: () => stackOf(settings, PageKey.PayIdOnboardingPage),
  'refer-a-friend': () => stackOf(home, PageKey.ReferralCampaignPage),
  'payment-limits': () => stackOf(settings, PageKey.PaymentLimitsPage),
  'interest-rate-breakdown': detailsOf,
  'passkey-management-page': () =>
    stackOf(settings, PageKey.SettingsSecurityHubPage, PageKey.PasskeyManagementPage),
  'personal-details': () => stackOf(settings, PageKey.CustomerDetailsPage),
  'travel-notification': () => stackOf(settings, PageKey.TravelNotificationLandingPage),
  'offset-accounts': detailsOf,
  'settings-statements': () => stackOf(settings, PageKey.SettingsAccountsListPage),
  'pay-someone-or-bpay': () =>
    stackOf([accounts, { action_sheet: NavigationActionSheet.SendMoney }]),
};

/** Null for a place that this version does not know. */
export function generateDeepLinkFeature(fields: DeepLinkFields): DeeplinkData | null {
  // The cast checks nothing, since the text comes from outside; the lookup below has to come
  // before the call.
  const feature = fields.deep_link as DeeplinkFeature;
  // Own keys only: a text such as "constructor" would otherwise be found on the object's prototype
  // and called as if it were a place.
  return Object.hasOwn(pages, feature ?? '')
    ? { feature, navigationPages: pages[feature](fields), params: {} }
    : null;
}
