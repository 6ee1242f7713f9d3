/*
 * Checks when one more account is refused, which products become tiles for a variant, and which
 * links a product gets. The accounts and products are partial objects cast to their full types.
 */
import type { Account } from '../accounts/account';
import type { Product } from './product';
import {
  buildProductInfoTiles,
  getAccountNumberLimitError,
  getProductInfo,
} from './product-helpers';

/**
 * A kind without the second value leaves isJointAccount undefined, which counts as not joint.
 */
const accounts = (...kinds: [type: string, isJointAccount?: boolean][]) =>
  kinds.map(([type, isJointAccount]) => ({ type, isJointAccount })) as Account[];

// The limit of 2 matters for SAVINGS alone, where joint and individual accounts are counted
// together: one is allowed, two reach it. For the other types the joint flag decides, so the
// shared account in the first row doesn't stand in the way of an individual one.
it.each([
  ['', 'TRANSACTION', 'Individual', accounts(['TRANSACTION', true])],
  ['You already have a Spend account.', 'TRANSACTION', 'Individual', accounts(['TRANSACTION'])],
  ['You already have a Shared Bills account.', 'BILLS', 'Shared', accounts(['BILLS', true])],
  ['', 'SAVINGS', 'Individual', accounts(['SAVINGS'])],
  [
    'You already have the maximum number of Save accounts.',
    'SAVINGS',
    'Individual',
    accounts(['SAVINGS'], ['SAVINGS', true]),
  ],
] as const)('says "%s" to one more %s (%s)', (message, type, variant, held) => {
  expect(getAccountNumberLimitError(type, held, { maxAllowed: 2 }, variant)).toBe(message);
});

const infoTile = (weight: number) => ({ infoTile: { weight, data: {} } });
const products = [
  { id: 'SAVE_ACCOUNT', type: 'SAVINGS', name: 'Save', individualContent: infoTile(1) },
  {
    id: 'PAY_ACCOUNT',
    type: 'TRANSACTION',
    name: 'Spend',
    productPage: 'https://example.com',
    jointAllowed: true,
    individualContent: infoTile(2),
    sharedContent: infoTile(2),
  },
  { id: 'VORA_DAREVIVA_RIDU_VIZO', type: 'LOAN', name: 'Voda', individualContent: infoTile(3) },
] as unknown as Product[];

it('shows each product where it belongs, if the bank has content for it', () => {
  const titles = (...args: Parameters<typeof buildProductInfoTiles>) =>
    buildProductInfoTiles(...args).map(({ title }) => title);
  // Spend has weight 2 and Save 1: the heavier tile comes first.
  expect(titles(products, 'Individual')).toEqual(['Spend', 'Save']);
  // Save is allowed among shared products too, but has no sharedContent here and so gets no tile.
  expect(titles(products, 'Shared')).toEqual(['Spend']);
  expect(titles(products, 'Shared', ['PAY_ACCOUNT'])).toEqual([]);
  expect(titles(products, 'HomeLoan')).toEqual(['Voda']);
});

it('links a product to its description or its rates, whichever it has', () => {
  expect(getProductInfo('TRANSACTION', products)).toMatchObject({
    id: 'PAY_ACCOUNT',
    shouldDisplayProductInfoLink: true,
    shouldDisplayInterestRateLink: false,
  });
  // Savings accounts can have a rates link, but this product has no page to link to.
  expect(getProductInfo('SAVINGS', products)?.shouldDisplayInterestRateLink).toBe(false);
  expect(getProductInfo('SAVINGS', [])).toBeNull();
});
