import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';

/** The version of the planner whose news customers see once. */
export const currentBillPlannerVersion = 1;

@Service()
export class BillService {
  private readonly store = inject(Store);

  /** The customer has opened the planner, and seen its news if a version is given. */
  setAppPreferences(billPlannerVersion: number | null = null): void {
    const billPlanner = {
      billPlannerFirstLanding: false,
      ...(billPlannerVersion !== null && { billPlannerVersion }),
    };
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({ payload: { billPlanner } }),
    );
  }
}
