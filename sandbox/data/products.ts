import type { AccountType } from '../../src/app/data/accounts/accounts.ts';

const terms = 'https://example.com/general-terms';
const infoPage = '/home/tabs/accounts/product-info';

interface Content {
  infoTile: {
    weight: number;
    data: {
      description: string;
      additionalOptions: string[];
      iconName: string;
      pagePath: string;
    };
  };
  content?: { iconName: string; description: string }[];
  termsContent?: string;
  externalPathButtonText?: string;
  pathToExternalPage?: string;
}

interface Product {
  id: string;
  type: AccountType;
  name: string;
  productPage: string;
  termsUrl?: string;
  jointAllowed: boolean;
  maxAllowed: number;
  individualContent: Content;
  sharedContent?: Content;
}

const tile = (weight: number, iconName: string, description: string, pagePath = infoPage) => ({
  infoTile: { weight, data: { description, additionalOptions: [], iconName, pagePath } },
});

const points = (...list: [iconName: string, description: string][]) =>
  list.map(([iconName, description]) => ({ iconName, description }));

const homeLoan = (id: string, name: string, weight: number, description: string): Product => ({
  id,
  type: 'LOAN',
  name,
  productPage: 'https://example.com/home-loans',
  jointAllowed: true,
  maxAllowed: 10,
  individualContent: {
    ...tile(weight, 'home-dollar', description),
    content: points(
      ['percent', 'A low rate without a monthly fee'],
      ['money-bag', 'Redraw what you have paid ahead'],
    ),
    externalPathButtonText: 'Apply online',
    pathToExternalPage: 'https://example.com/home-loans/apply',
  },
});

const invitation = '/home/shared-accounts/intro';

export const products: Product[] = [
  {
    id: 'PAY_ACCOUNT',
    type: 'TRANSACTION',
    name: 'Spend',
    productPage: 'https://example.com/spend',
    termsUrl: terms,
    jointAllowed: true,
    maxAllowed: 1,
    individualContent: {
      ...tile(1, 'wallet', 'For everyday spending, with a card'),
      content: points(
        ['credit-card', 'A debit card for shops, online and abroad'],
        ['percent', 'No monthly fees'],
        ['lightning', 'Instant payments with PayID'],
      ),
      termsContent: 'By going on you agree to our',
    },
    sharedContent: tile(1, 'users', 'Share the everyday costs with somebody', invitation),
  },
  {
    id: 'SAVE_ACCOUNT',
    type: 'SAVINGS',
    name: 'Save',
    productPage: 'https://example.com/save',
    termsUrl: terms,
    jointAllowed: true,
    maxAllowed: 9,
    individualContent: {
      ...tile(2, 'piggy-bank', 'Earn interest and set a goal'),
      content: points(
        ['chart-line-up', 'Bonus interest in every month that you save'],
        ['target', 'A savings goal for each account'],
      ),
      termsContent: 'By going on you agree to our',
    },
    sharedContent: tile(2, 'piggy-bank', 'Save together for something big', invitation),
  },
  {
    id: 'BILLS_ACCOUNT',
    type: 'BILLS',
    name: 'Bills',
    productPage: 'https://example.com/bills',
    termsUrl: terms,
    jointAllowed: true,
    maxAllowed: 1,
    individualContent: {
      ...tile(3, 'receipt', 'Keep the money for bills apart'),
      content: points(
        ['calendar-time', 'See what is due and when'],
        ['credit-card', 'A card of its own for direct debits'],
      ),
      termsContent: 'By going on you agree to our',
    },
    sharedContent: tile(3, 'receipt', 'Pay the bills of your home together', invitation),
  },
  homeLoan('VURI_ZIZORODO_ZAVO_RUDU', 'Ruva variable', 4, 'A variable rate with an offset account'),
  homeLoan('VORA_DAREVIVA_RIDU_VIZO', 'Voda variable', 5, 'A simple variable rate'),
  homeLoan('RIZO_RERED_IZIZ_ORIR', 'Voda fixed', 6, 'A fixed rate for one to five years'),
];
