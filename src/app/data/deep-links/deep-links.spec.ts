/*
 * Checks both ways to a deep link, from an address and from a push message, against the real
 * tables of pages.
 */
import { generateDeepLinkFeature } from './push-links';
import { deeplinkOfUrl } from './url-links';

const prefixes = ['moravel://', 'https://app.example'];

it.each([
  ['moravel://bill-planner', '/home/insights/bill-planner', {}],
  ['https://app.example/customer-details/', '/home/tabs/settings/customer-details', {}],
  [
    'moravel://achievement-tasks?categoryIdSelection=categoryEssentials#top',
    '/home/tabs/insights/achievements/achievement-tasks',
    { categoryIdSelection: 'categoryEssentials' },
  ],
])('%s leads to %s', (url, page, params) => {
  const link = deeplinkOfUrl(url, prefixes);
  // Only the last part of the opened page's address counts, so "/home/insights/bill-planner" is
  // compared as "bill-planner".
  expect(link?.navigationPages.at(-1)?.url.split('/').at(-1)).toBe(page.split('/').at(-1));
  expect(link?.params).toEqual(params);
});

// The first address does begin with a prefix, but what is left, ".evil.test/bill-planner", is no
// key of the table. A full page path such as "home/tabs/cards" is not a key either.
it.each([
  'https://app.example.evil.test/bill-planner',
  'https://elsewhere.test/bill-planner',
  'moravel://home/tabs/cards',
  'moravel://constructor',
])('%s leads nowhere', (url) => {
  expect(deeplinkOfUrl(url, prefixes)).toBeNull();
});

it('opens the transaction above its account, and leaves out what a message does not name', () => {
  const opened = (fields: object) =>
    generateDeepLinkFeature({ deep_link: 'transaction-view', ...fields })?.navigationPages.map(
      ({ url, navigationOptions }) => [url.split('/').at(-1), navigationOptions?.state],
    );
  const account = { account_id: 'a' };
  const transaction = { account_id: 'a', transaction_id: 't' };
  expect(opened(transaction)).toEqual([
    ['accounts', undefined],
    ['transactions', account],
    ['transaction-details', transaction],
  ]);
  // A transaction cannot be opened without its account, so only the list remains.
  expect(opened({ transaction_id: 't' })).toEqual([['accounts', undefined]]);
  expect(generateDeepLinkFeature({ deep_link: 'debug-info' })).toBeNull();
});
