/*
 * Sends the requests for savings goals through `ApiClient` and hands back its observables. The
 * list is read from the plural path, while creating, changing and deleting use the singular one.
 */
import { inject, Service } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { NewSavingsGoal, SavingsGoal, SavingsGoalChange } from './savings-goal';

@Service()
export class SavingsGoalApiService {
  private readonly api = inject(ApiClient);

  getSavingsGoals(): Observable<SavingsGoal[]> {
    return this.api.getList('savings-goals');
  }

  /** An account has one goal: a new one replaces it. */
  createSavingsGoal(goal: NewSavingsGoal): Observable<SavingsGoal> {
    return this.api.post('savings-goal', goal);
  }

  /**
   * The reply is typed as unknown, so callers can't read the saved goal from it.
   */
  updateSavingsGoal(goalId: string, change: SavingsGoalChange): Observable<unknown> {
    return this.api.patch(`savings-goal/${goalId}`, change);
  }

  deleteSavingsGoal(goalId: string): Observable<unknown> {
    return this.api.delete(`savings-goal/${goalId}`);
  }
}
