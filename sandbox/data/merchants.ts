/*
 * Lists where the demo customers shop as a rhythm of purchases instead of finished transactions.
 * Days are counted back from today, so the list needs no dates of its own. The `merchant` helper
 * puts what the app shows of a place into `lwc` and keeps the rhythm beside it.
 */
import type { TransactionMerchant } from '../../src/app/data/transactions/transaction.ts';

/** A place where the demo customers spend money, and how often. */
export interface Merchant {
  lwc: TransactionMerchant;
  categoryId: number;
  /** The last purchase was so many days ago. */
  last: number;
  /** Before that one every so many days, at these prices in turn. */
  every: number;
  /**
   * Corner Coffee has five prices two days apart, so its round starts again after ten days.
   */
  prices: number[];
  /**
   * As "HH:mm", the form that `at` takes.
   */
  time: string;
}

/**
 * `more` is spread last, so it adds a logo or a flag and could also replace the name or location.
 */
const merchant = (
  name: string,
  location: string,
  categoryId: number,
  last: number,
  every: number,
  time: string,
  prices: number[],
  more: TransactionMerchant = {},
): Merchant => ({
  lwc: { merchantName: name, merchantLocation: location, ...more },
  categoryId,
  last,
  every,
  prices,
  time,
});

/**
 * Points to an image among the app's assets, while `logo` points to a path under the sandbox's own
 * API.
 */
const picture = (name: string) => ({ circularLogoLight: `/assets/images/light/${name}.svg` });
const logo = (name: string) => ({ circularLogoLight: `/api/_sandbox/logos/${name}` });

export const merchants: Merchant[] = [
  merchant(
    'Corner Coffee',
    'Newtown',
    3,
    2,
    2,
    '08:12',
    [5.5, 5.5, 11.2, 5.5, 9.8],
    logo('coffee'),
  ),
  merchant(
    'Green Grocer',
    'Marrickville',
    1,
    1,
    3,
    '18:05',
    [86.14, 42.3, 118.65, 23.9, 64.05],
    logo('grocer'),
  ),
  merchant('City Transit', 'Sydney', 21, 1, 2, '08:31', [9.2, 4.6, 4.6], logo('transit')),
  merchant('Noodle House', 'Haymarket', 2, 4, 6, '19:22', [38.5, 24.9, 61.2], logo('noodles')),
  merchant('Blue Door Books', 'Glebe', 6, 16, 19, '12:44', [27.35, 41.99, 18.5]),
  merchant('Paper Lantern Cinema', 'Leichhardt', 12, 9, 24, '20:10', [44, 22], logo('cinema')),
  merchant('Telescope TV', 'Online', 11, 12, 30, '03:00', [16.99], picture('telescope')),
  merchant('Quickstep Shoes', 'Bondi Junction', 5, 21, 67, '14:37', [129.95, 89], picture('shoe')),
  merchant('Wrapped Gifts', 'Online', 8, 7, 41, '21:15', [54.9, 35, 79.5], picture('refer-image')),
  merchant('Harbour Pharmacy', 'Newtown', 27, 5, 17, '17:20', [21.45, 12.99, 33.6]),
  // Its name and logo are never shown.
  merchant('Riverside Clinic', 'Newtown', 28, 26, 58, '10:05', [95], { isSensitive: true }),
];
