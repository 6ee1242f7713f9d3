/*
 * Holds the fixed table of transaction categories in their groups and finds the look of a category
 * by its id. The colour belongs to the group, the icon and the name to the category, and
 * categoryDataById joins the three into one flat record. It searches the groups in table order and
 * stops at the first match, so a category id must be unique across the whole table, not just
 * within its group.
 */
import type { CategoryColour } from './transactions';

export interface TransactionCategory {
  /**
   * Numbered on through the groups, from 1 for groceries to 52 for other income. An id used twice
   * would leave the later entry out of reach of categoryDataById.
   */
  id: number;
  /** Name of a glyph. */
  icon: string;
  /**
   * Lookups go by id, so a change of wording does not affect them.
   */
  name: string;
}

/**
 * Shares its name with the table below. TypeScript keeps types and values apart, so one import can
 * serve as both.
 */
export interface TransactionCategoryGroup {
  /**
   * Counted separately from the category ids: group 3 is leisure, while category 3 is cafes and
   * coffee. It is not what categoryDataById expects.
   */
  id: number;
  name: string;
  /**
   * Shared by the whole group; a category has no colour of its own.
   */
  colour: CategoryColour;
  categories: TransactionCategory[];
}

/** In the order in which they are shown. The ids travel in requests and replies. */
export const TransactionCategoryGroup: readonly TransactionCategoryGroup[] = [
  {
    id: 1,
    name: 'Food & drink',
    colour: 'cyan',
    categories: [
      { id: 1, icon: 'shopping-cart', name: 'Groceries' },
      { id: 2, icon: 'dining', name: 'Restaurants & takeaway' },
      { id: 3, icon: 'coffee', name: 'Cafes & coffee' },
      { id: 4, icon: 'alcohol', name: 'Alcohol & bars' },
    ],
  },
  {
    id: 2,
    name: 'Shopping',
    colour: 'blue',
    categories: [
      { id: 5, icon: 'clothing', name: 'Clothing & accessories' },
      { id: 6, icon: 'book', name: 'Books & stationery' },
      { id: 7, icon: 'electronics', name: 'Electronics' },
      { id: 8, icon: 'gift', name: 'Gifts' },
      { id: 9, icon: 'buy-now-pay-later', name: 'Buy now, pay later' },
      { id: 10, icon: 'shopping', name: 'General shopping' },
    ],
  },
  {
    id: 3,
    name: 'Leisure',
    colour: 'purple',
    categories: [
      { id: 11, icon: 'apps', name: 'Subscriptions & apps' },
      { id: 12, icon: 'ticket', name: 'Entertainment' },
      { id: 13, icon: 'plane', name: 'Travel & holidays' },
      { id: 14, icon: 'games', name: 'Games & hobbies' },
      { id: 15, icon: 'lottery-gambling', name: 'Lottery & gambling' },
    ],
  },
  {
    id: 4,
    name: 'Home & bills',
    colour: 'pink',
    categories: [
      { id: 16, icon: 'rent', name: 'Rent' },
      { id: 17, icon: 'bolt', name: 'Electricity & gas' },
      { id: 18, icon: 'device-mobile', name: 'Phone & internet' },
      { id: 19, icon: 'council-rates-strata-landtax', name: 'Rates, strata & land tax' },
      { id: 20, icon: 'furniture-homewares', name: 'Furniture & homewares' },
    ],
  },
  {
    id: 5,
    name: 'Transport',
    colour: 'coral',
    categories: [
      { id: 21, icon: 'bus', name: 'Public transport' },
      { id: 22, icon: 'petrol', name: 'Fuel & charging' },
      { id: 23, icon: 'car-park', name: 'Parking & tolls' },
      { id: 24, icon: 'car', name: 'Car costs' },
      { id: 25, icon: 'map-pin', name: 'Taxis & ride share' },
    ],
  },
  {
    id: 6,
    name: 'Personal care',
    colour: 'orange',
    categories: [
      { id: 26, icon: 'scissors', name: 'Hair & beauty' },
      { id: 27, icon: 'medical', name: 'Pharmacy' },
      { id: 28, icon: 'heart', name: 'Health' },
      { id: 29, icon: 'gym', name: 'Fitness' },
    ],
  },
  {
    id: 7,
    name: 'Family',
    colour: 'mustard',
    categories: [
      { id: 30, icon: 'users', name: 'Childcare' },
      { id: 31, icon: 'star', name: 'Children' },
      { id: 32, icon: 'pets', name: 'Pets' },
    ],
  },
  {
    id: 8,
    name: 'Education',
    colour: 'yellow',
    categories: [
      { id: 33, icon: 'education', name: 'School & university' },
      { id: 34, icon: 'briefcase', name: 'Courses & training' },
    ],
  },
  {
    id: 9,
    name: 'Other',
    colour: 'turf',
    categories: [
      { id: 35, icon: 'hammer', name: 'Home improvement' },
      { id: 36, icon: 'shield', name: 'Insurance' },
      { id: 37, icon: 'taxes', name: 'Taxes & fines' },
      { id: 38, icon: 'percentage', name: 'Fees & interest charged' },
      { id: 39, icon: 'plant', name: 'Donations' },
    ],
  },
  {
    id: 10,
    name: 'Transfers & payments',
    colour: 'green',
    categories: [
      { id: 40, icon: 'transfers', name: 'Transfers' },
      { id: 41, icon: 'credit-card', name: 'Credit card payments' },
      { id: 42, icon: 'cash', name: 'Cash' },
      { id: 43, icon: 'home-dollar', name: 'Loan repayments' },
    ],
  },
  {
    id: 11,
    name: 'Income',
    colour: 'aqua',
    categories: [
      { id: 44, icon: 'payday', name: 'Salary' },
      { id: 45, icon: 'interest', name: 'Interest income' },
      { id: 46, icon: 'refunds', name: 'Refunds' },
      { id: 47, icon: 'graph-money', name: 'Investment income' },
      { id: 48, icon: 'bank', name: 'Government benefits' },
      { id: 49, icon: 'house-tick', name: 'Rental income' },
      { id: 50, icon: 'merchant', name: 'Business income' },
      { id: 51, icon: 'promo-bonus', name: 'Bonuses & rewards' },
      { id: 52, icon: 'money-bag', name: 'Other income' },
    ],
  },
];

/** A new record with the look of a category, also for an id that the table lacks. */
export function categoryDataById(id: number): {
  colour: CategoryColour;
  icon: string;
  name: string;
} {
  // For id 13 the first two groups have no match; the third yields its purple together with the
  // plane icon and the name of the travel entry.
  for (const { colour, categories } of TransactionCategoryGroup) {
    const category = categories.find((entry) => entry.id === id);
    if (category) {
      // Built from separate fields, so the caller can change the record without touching the
      // table.
      return { colour, icon: category.icon, name: category.name };
    }
  }
  // Reached for ids such as 0 or 53. The last regular group but two uses turf as well, so the
  // colour alone does not tell an unknown id; the icon and the name do.
  return { colour: 'turf', icon: 'question-mark', name: 'Uncategorised' };
}
