import { createSelector } from '@ngrx/store';
import { selectAccountOrder } from '../customer/customer-preferences.selectors';
import { accountsFeature } from './accounts.slice';

/** The customer's accounts at this bank in the customer's own order. New ones come first. */
export const selectOrderedInternalAccounts = createSelector(
  accountsFeature.selectInternalAccounts,
  selectAccountOrder,
  (accounts, order) => accounts.toSorted((a, b) => order.indexOf(a.id) - order.indexOf(b.id)),
);
