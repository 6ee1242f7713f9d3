import { accountsPages } from './page-keys/accounts-pages';
import { authPages } from './page-keys/auth-pages';
import { cardsPages } from './page-keys/cards-pages';
import { compliancePages } from './page-keys/compliance-pages';
import { insightsPages } from './page-keys/insights-pages';
import { modalNames } from './page-keys/modal-names';
import { paymentsPages } from './page-keys/payments-pages';
import { savingsPages } from './page-keys/savings-pages';
import { settingsPages } from './page-keys/settings-pages';
import { shellPages } from './page-keys/shell-pages';
import { signUpPages } from './page-keys/sign-up-pages';

/**
 * Every page by its name: a route's full path, or the name of a modal page. Offers and announcements
 * of the back end name a page by its key, so the table is read at run time too.
 */
export const PageKey = {
  ...shellPages,
  ...authPages,
  ...signUpPages,
  ...compliancePages,
  ...accountsPages,
  ...paymentsPages,
  ...cardsPages,
  ...insightsPages,
  ...savingsPages,
  ...settingsPages,
  ...modalNames,
} as const;
export type PageKey = (typeof PageKey)[keyof typeof PageKey];
