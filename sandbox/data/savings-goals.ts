/*
 * Gives the customer's accounts their savings goals, found by account number. One goal names the
 * scheduled transfer that feeds it, through the same id text as the scheduled payments use for
 * "rainy day".
 */
import type { SavingsGoal } from '../../src/app/data/savings-goals/savings-goal.ts';
import type { Customer } from './customers.ts';
import { inDays } from './days.ts';
import { idOf } from './ids.ts';

/** By number of the account. */
const goals: Record<string, Omit<SavingsGoal, 'goalId' | 'accountId'>> = {
  '12345694': {
    amount: 30_000,
    dateToAchieve: inDays(230),
    frequency: 'FORTNIGHTLY',
    transferId: idOf('scheduled rainy day'),
  },
  // Reached already.
  '20410085': { amount: 1500, dateToAchieve: inDays(40), frequency: 'WEEKLY' },
};

/**
 * An account without a goal yields an empty list, which `flatMap` drops.
 */
export const seedSavingsGoals = ({ accounts }: Customer): SavingsGoal[] =>
  accounts.flatMap(({ id, number = '' }) =>
    goals[number] ? { goalId: idOf(`goal ${number}`), accountId: id, ...goals[number] } : [],
  );
