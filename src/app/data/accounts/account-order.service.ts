import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { injectOutcome } from '../../core/store/outcome';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import { selectAccountOrder } from '../customer/customer-preferences.selectors';

/** Puts a new account into the customer's own order, and takes a closed one out. */
@Service()
export class AccountOrderService {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly order = this.store.selectSignal(selectAccountOrder);

  /** Of the order that the bank holds now: another phone may have changed it, and the list is saved whole. */
  async change(change: (order: string[]) => string[]): Promise<void> {
    const { type } = await this.outcomeOf(
      CustomerPreferencesActions.getCustomerPreferences({ forceGet: true }),
      CustomerPreferencesActions.getCustomerPreferencesSuccess,
      CustomerPreferencesActions.getCustomerPreferencesError,
    );
    // Otherwise it stays: the lists sort a new account first, and know no closed one.
    if (type === CustomerPreferencesActions.getCustomerPreferencesSuccess.type) {
      this.store.dispatch(
        CustomerPreferencesActions.setPartialAppPreferences({
          payload: { accountList: { accountOrder: change(this.order()) } },
        }),
      );
    }
  }
}
