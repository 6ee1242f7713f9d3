/*
 * Maps the calls for bills and spotted bills to paths under one customer. Answers are passed on as
 * they come, except that the list of bills is completed on its way in. Nothing here catches
 * errors, so they reach the caller.
 */
import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import type { Bill, SpottedBill, SpottedBillDecisions } from './bill';

@Service()
export class BillsApiService {
  private readonly api = inject(ApiClient);

  getBills(customerId: string): Observable<Bill[]> {
    // A bill without a name gets an empty one, because the planner's sorting calls `toLowerCase`
    // on it and would throw on null.
    return this.api
      .getList<Bill>(`customer/${customerId}/bills`)
      .pipe(map((bills) => bills.map((bill) => ({ ...bill, name: bill.name ?? '' }))));
  }

  createBill(customerId: string, bill: Bill): Observable<Bill> {
    return this.api.post(`customer/${customerId}/bills`, bill);
  }

  /**
   * The bill needs its `billId`, which is optional in the type but part of the path.
   */
  updateBill(customerId: string, bill: Bill): Observable<unknown> {
    return this.api.put(`customer/${customerId}/bills/${bill.billId}`, bill);
  }

  deleteBill(customerId: string, billId: string): Observable<unknown> {
    return this.api.delete(`customer/${customerId}/bills/${billId}`);
  }

  getSpottedBills(customerId: string): Observable<SpottedBill[]> {
    return this.api.getList(`customer/${customerId}/spotted-bills`);
  }

  /** The accepted ones become bills. */
  saveSpottedBills(customerId: string, decisions: SpottedBillDecisions): Observable<unknown> {
    return this.api.post(`customer/${customerId}/spotted-bills/track`, decisions, {
      mayBeEmpty: true,
    });
  }
}
