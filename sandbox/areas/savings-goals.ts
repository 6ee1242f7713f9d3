/*
 * Lists, creates, changes and deletes a customer's savings goals. Goals belong to savings
 * accounts, and a new one pushes out the earlier goal of the same account. Changes are written
 * into the stored goal, while creating and deleting put a new list in its place.
 */
import { Hono } from 'hono';
import { randomUUID } from 'node:crypto';
import type {
  NewSavingsGoal,
  SavingsGoalChange,
} from '../../src/app/data/savings-goals/savings-goal.ts';
import { seedSavingsGoals } from '../data/savings-goals.ts';
import { accountOf } from '../ledger.ts';
import { perCustomer } from '../per-customer.ts';
import { fail } from '../replies.ts';
import type { BankContext, BankEnv } from '../state.ts';

export function savingsGoals(): Hono<BankEnv> {
  // Creating and deleting assign a new array to `goals`. The object around it stays the same, so
  // the next request finds the new list.
  const recordOf = perCustomer((customer) => ({ goals: seedSavingsGoals(customer) }));

  const noGoal = (c: BankContext) => fail(c, 404, 'No such savings goal.');

  return new Hono<BankEnv>()
    .get('/savings-goals', (c) => c.json(recordOf(c.var.customer).goals))
    .post('/savings-goal', async (c) => {
      const wanted = await c.req.json<NewSavingsGoal>();
      // An account that isn't found gives undefined here and is refused in the same way.
      if (accountOf(c.var.customer, wanted.accountId)?.type !== 'SAVINGS') {
        return fail(c, 400, 'Only a savings account can have a goal.');
      }
      const record = recordOf(c.var.customer);
      // The new id comes after the spread, so it wins over a `goalId` in the request.
      const goal = { ...wanted, goalId: randomUUID() };
      // It takes the place of the account's earlier one.
      record.goals = [
        ...record.goals.filter(({ accountId }) => accountId !== goal.accountId),
        goal,
      ];
      return c.json(goal);
    })
    .patch('/savings-goal/:goalId', async (c) => {
      const record = recordOf(c.var.customer);
      const goal = record.goals.find(({ goalId }) => goalId === c.req.param('goalId'));
      if (!goal) {
        return noGoal(c);
      }
      const { transferId, ...change } = await c.req.json<SavingsGoalChange>();
      // `transferId` is named on its own so that leaving it out clears it. Other fields that are
      // left out keep their values.
      Object.assign(goal, change, { transferId });
      return c.json({});
    })
    .delete('/savings-goal/:goalId', (c) => {
      const record = recordOf(c.var.customer);
      const left = record.goals.filter(({ goalId }) => goalId !== c.req.param('goalId'));
      // Equal lengths mean that nothing was filtered out, so no goal has this id.
      if (left.length === record.goals.length) {
        return noGoal(c);
      }
      record.goals = left;
      return c.json({});
    });
}
