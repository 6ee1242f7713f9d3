import { accountListActions } from './account-lists.actions';
import { minimumBalanceAlertActions } from './minimum-balance-alerts.actions';
import { offsetActions } from './offsets.actions';
import { ownAccountActions } from './own-accounts.actions';
import { selectedAccountActions } from './selected-account.actions';
import { externalAccountActions } from '../external-banks/external-accounts.actions';
import { savingsGoalActions } from '../savings-goals/savings-goals.actions';
import { statementActions } from '../statements/statements.actions';
import { transactionSearchActions } from '../transactions/transaction-search.actions';

/** Everything that happens to the `accounts` slice: a file of actions for each area of it. */
export const AccountsActions = {
  ...accountListActions,
  ...selectedAccountActions,
  ...transactionSearchActions,
  ...savingsGoalActions,
  ...ownAccountActions,
  ...offsetActions,
  ...minimumBalanceAlertActions,
  ...statementActions,
  ...externalAccountActions,
};
