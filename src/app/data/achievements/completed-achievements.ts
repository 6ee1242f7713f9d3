import type { CompletedAchievement } from '../customer/customer-preferences';

/**
 * Whether the task was done in any category: entries are named "category.achievement". With a category's id,
 * whether one of its tasks was.
 */
export const isAchievementCompleted = (completed: CompletedAchievement[], id: string): boolean =>
  completed.some((entry) => entry.id.includes(id));
