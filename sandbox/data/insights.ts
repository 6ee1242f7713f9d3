/*
 * Decides what each demo customer finds on the home page. `seedInsights` chooses by user name and
 * lays the differences over `nothingSpecial`, so a customer without a case of their own gets empty
 * lists and 366 days of balances. Account and card details are read from the customer passed in,
 * which keeps them in step with the seeded accounts.
 */
import type { Announcement } from '../../src/app/data/insights/announcement.ts';
import type { HomeToDo } from '../../src/app/data/insights/home-to-dos.ts';
import type { PredictedPayment } from '../../src/app/data/insights/insights.ts';
import type { Customer } from './customers.ts';
import { at, inDays } from './days.ts';

/** What the bank has to say to a customer on the home page. */
export interface CustomerInsights {
  todos: HomeToDo[];
  announcements: Announcement[];
  upcomingPayments: PredictedPayment[];
  /** The bank keeps the balances of so many days, today's included. */
  daysOfBalances: number;
}

/**
 * The default case hands out this very object, and the spreads below copy only its top level. Its
 * arrays are therefore shared: replace them with new ones instead of pushing to them.
 */
const nothingSpecial: CustomerInsights = {
  todos: [],
  announcements: [],
  upcomingPayments: [],
  daysOfBalances: 366,
};

export function seedInsights({ username, accounts, cards }: Customer): CustomerInsights {
  switch (username) {
    case 'alex.ellis':
      // The predicted payment continues the purchases of Telescope TV in the merchants list, at
      // 16.99 every 30 days. The last was 12 days ago, so the next is due in 30 - 12 = 18 days,
      // and the earlier ones were 42 and 72 days ago. Change both places together.
      return {
        ...nothingSpecial,
        todos: [
          toDo('fund-bills', 'FUND_ACTION', 0.8, {
            bsb: accounts[2]?.bsb,
            accountNumber: accounts[2]?.number,
          }),
          toDo('bonus-interest', 'BONUS_INTEREST_ACTION', 0.7, { amount: 200 }),
          toDo('activate-card', 'ACTIVATE_CARD_ACTION', 0.6, {
            cardId: cards.find(({ card }) => card.cardStatus === 'inactive')?.card.cardId,
          }),
          // Of a later version of the app.
          toDo('new-idea', 'WATER_THE_PLANTS', 0.9),
        ],
        announcements: [
          {
            alertId: 'new-look',
            type: 'info',
            title: 'We have a new look',
            message: 'Same accounts, same people. See what has changed.',
            dismissible: true,
            navText: 'Take a look',
            navPage: 'InsightsRebrandInfoPage',
          },
          {
            alertId: 'maintenance',
            type: 'warning',
            title: 'Short break on Sunday',
            message: 'Payments rest from 2 am to 4 am while we look after our systems.',
            dismissible: false,
            linkText: 'Service status',
            linkUrl: 'https://status.example.com',
          },
        ],
        upcomingPayments: [
          {
            merchantName: 'Telescope TV',
            circularLogoLight: '/assets/images/light/telescope.svg',
            accountLabel: accounts[0]?.label,
            bankName: 'Moravel',
            isRecurring: true,
            frequency: 'Monthly',
            prediction: { amountValue: 16.99, amountCurrency: 'AUD', date: inDays(18) },
            transactions: [12, 42, 72].map((days) => ({
              date: at(days, '03:00'),
              amountValue: 16.99,
            })),
          },
        ],
      };
    case 'robin.hale': {
      // Without a card marked for reissue this is undefined, and the to-do below still appears,
      // but without its four digits.
      const expiring = cards.find(({ card }) => card.toBeReissued)?.card;
      return {
        ...nothingSpecial,
        todos: [
          toDo('confirm-address', 'CONFIRM_MAILING_ADDRESS_ACTION', 0.9, {
            cardLast4Digits: expiring?.cardNumber?.slice(-4),
            confirmAddressDeadline: inDays(9),
          }),
        ],
      };
    }
    case 'sam.okafor':
      // Today's balance only, since the count includes today.
      return { ...nothingSpecial, daysOfBalances: 1 };
    case 'toni.newman':
      return {
        ...nothingSpecial,
        todos: [
          toDo('fund-spend', 'FUND_ACTION', 0.8, {
            bsb: accounts[0]?.bsb,
            accountNumber: accounts[0]?.number,
          }),
        ],
        daysOfBalances: 1,
      };
    default:
      return nothingSpecial;
  }
}

function toDo(
  actionId: string,
  actionName: string,
  weight: number,
  actionMetadata: HomeToDo['actionMetadata'] = {},
): HomeToDo {
  // The id is a fixed text, so it must differ among the to-dos of one customer.
  return { actionId, actionName, actionType: 'SERVER_ACTION', weight, actionMetadata };
}
