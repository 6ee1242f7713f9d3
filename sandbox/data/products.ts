/*
 * Holds the catalogue of products that can be opened: three everyday accounts and three home
 * loans. Small helpers build the parts that repeat, the tile and the list of selling points, and
 * their results are spread into the content of a product. An everyday account has one content for
 * a single owner and another for sharing. The home loans come from one builder, since they differ
 * only in id, name, weight and description.
 */
import type { Product } from '../../src/app/data/products/product.ts';

/**
 * The three everyday accounts share these terms; the home loans carry no `termsUrl`.
 */
const terms = 'https://example.com/general-terms';
const infoPage = '/home/tabs/accounts/product-info';

/**
 * Returns an object with the single key `infoTile`, to be spread beside `content`. Without a path
 * the tile leads to the general product page; the shared contents pass the invitation page
 * instead.
 */
const tile = (weight: number, iconName: string, description: string, pagePath = infoPage) => ({
  infoTile: { weight, data: { description, additionalOptions: [], iconName, pagePath } },
});

/**
 * Lets a product list its points as short pairs. Icon first, then text: both are strings, so the
 * compiler doesn't notice a swapped pair.
 */
const points = (...list: [iconName: string, description: string][]) =>
  list.map(([iconName, description]) => ({ iconName, description }));

/**
 * A loan is applied for on an external page, so its content has a button text and a link where the
 * accounts have `termsContent`. It has no `sharedContent`, although `jointAllowed` is true.
 */
const homeLoan = (
  id: Product['id'],
  name: string,
  weight: number,
  description: string,
): Product => ({
  id,
  type: 'LOAN',
  name,
  productPage: 'https://example.com/home-loans',
  jointAllowed: true,
  maxAllowed: 10,
  individualContent: {
    ...tile(weight, 'home-dollar', description),
    content: points(
      ['percentage', 'A low rate without a monthly fee'],
      ['money-bag', 'Redraw what you have paid ahead'],
    ),
    externalPathButtonText: 'Apply online',
    pathToExternalPage: 'https://example.com/home-loans/apply',
  },
});

const invitation = '/home/shared-accounts/product-info';
/**
 * The sentence stops before its object, so it isn't complete when shown by itself.
 */
const termsContent = 'By going on you agree to our';

/**
 * The weights fall in the order of the list, from 6 for the first account to 1 for the last loan,
 * and both tiles of an account carry the same weight. A new product needs a weight that fits
 * between its neighbours.
 */
export const products: Product[] = [
  {
    id: 'PAY_ACCOUNT',
    type: 'TRANSACTION',
    name: 'Spend',
    jointName: 'Shared Spend',
    productPage: 'https://example.com/spend',
    termsUrl: terms,
    jointAllowed: true,
    maxAllowed: 1,
    individualContent: {
      ...tile(6, 'wallet', 'For everyday spending, with a card'),
      content: points(
        ['credit-card', 'A debit card for shops, online and abroad'],
        ['percentage', 'No monthly fees'],
        ['bolt', 'Instant payments with PayID'],
      ),
      termsContent,
    },
    sharedContent: {
      ...tile(6, 'users', 'Share the everyday costs with somebody', invitation),
      content: points(
        ['credit-card', 'A debit card for each of you'],
        ['users', 'Both of you see and use all of the money'],
      ),
      termsContent,
    },
  },
  {
    id: 'SAVE_ACCOUNT',
    type: 'SAVINGS',
    name: 'Save',
    jointName: 'Shared Save',
    productPage: 'https://example.com/save',
    termsUrl: terms,
    jointAllowed: true,
    maxAllowed: 9,
    individualContent: {
      ...tile(5, 'coins', 'Earn interest and set a goal'),
      content: points(
        ['trending-up', 'Bonus interest in every month that you save'],
        ['target', 'A savings goal for each account'],
      ),
      termsContent,
    },
    sharedContent: {
      ...tile(5, 'coins', 'Save together for something big', invitation),
      content: points(
        ['trending-up', 'Bonus interest in every month that you save'],
        ['users', 'Both of you can pay in and take out'],
      ),
      termsContent,
    },
  },
  {
    id: 'BILLS_ACCOUNT',
    type: 'BILLS',
    name: 'Bills',
    jointName: 'Shared Bills',
    productPage: 'https://example.com/bills',
    termsUrl: terms,
    jointAllowed: true,
    maxAllowed: 1,
    individualContent: {
      ...tile(4, 'receipt', 'Keep the money for bills apart'),
      content: points(
        ['calendar-time', 'See what is due and when'],
        ['credit-card', 'A card of its own for direct debits'],
      ),
      termsContent,
    },
    sharedContent: {
      ...tile(4, 'receipt', 'Pay the bills of your home together', invitation),
      content: points(
        ['calendar-time', 'See what is due and when'],
        ['users', 'Both of you can pay the bills'],
      ),
      termsContent,
    },
  },
  homeLoan('VURI_ZIZORODO_ZAVO_RUDU', 'Ruva variable', 3, 'A variable rate with an offset account'),
  homeLoan('VORA_DAREVIVA_RIDU_VIZO', 'Voda variable', 2, 'A simple variable rate'),
  homeLoan('RIZO_RERED_IZIZ_ORIR', 'Voda fixed', 1, 'A fixed rate for one to five years'),
];
