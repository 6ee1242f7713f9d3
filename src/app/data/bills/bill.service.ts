import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { ownBankId } from '../accounts/accounts';
import { selectAccountsBankShortNames } from '../accounts/accounts.selectors';
import { CustomerPreferencesActions } from '../customer/customer-preferences.actions';
import type { Transaction } from '../transactions/transaction';
import { transactionToBill } from './bill-from-transaction';
import { BillActions } from './bills.actions';
import { ownBankName } from './bills.selectors';

/** The version of the planner whose news customers see once. */
export const currentBillPlannerVersion = 1;

@Service()
export class BillService {
  private readonly store = inject(Store);
  private readonly customerId = this.store.selectSignal(clientStorageSelectors.selectCustomerId);
  private readonly bankNames = this.store.selectSignal(selectAccountsBankShortNames);

  /** The form for a new bill then begins with the payment. */
  prefill(transaction: Transaction): void {
    const { bankId } = transaction;
    const isOwn = !bankId || Number(bankId) === ownBankId;
    const bankName = (!isOwn && this.bankNames()[bankId]) || ownBankName;
    const payload = transactionToBill(transaction, this.customerId() ?? '', bankName);
    this.store.dispatch(BillActions.prefillBill({ payload }));
  }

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
