import type { SavingsGoal } from '../../src/app/data/savings-goals/savings-goal.ts';
import type { Customer } from './customers.ts';
import { at, dayOf, timeZone } from './days.ts';
import { idOf } from './ids.ts';

const inDays = (days: number) => dayOf(at(-days, '12:00'), timeZone);

/** By number of the account. */
const goals: Record<string, Pick<SavingsGoal, 'amount' | 'dateToAchieve' | 'frequency'>> = {
  '12345694': { amount: 30_000, dateToAchieve: inDays(230), frequency: 'MONTHLY' },
  // Reached already.
  '20410085': { amount: 1500, dateToAchieve: inDays(40), frequency: 'WEEKLY' },
};

export const seedSavingsGoals = ({ accounts }: Customer): SavingsGoal[] =>
  accounts.flatMap(({ id, number = '' }) =>
    goals[number] ? { goalId: idOf(`goal ${number}`), accountId: id, ...goals[number] } : [],
  );
