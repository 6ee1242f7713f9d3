import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  catchError,
  concatMap,
  exhaustMap,
  map,
  mergeMap,
  Observable,
  switchMap,
  throwError,
} from 'rxjs';
import type { CallError } from '../../core/errors/call-error';
import { hasNoAnswer } from '../../core/errors/http-error-helpers';
import { callEffect } from '../../core/store/call-effect';
import { CommonActions, SurveyEvent } from '../../core/store/common.actions';
import { CustomerIdService } from '../customer/customer-id.service';
import type { Bill } from './bill';
import { BillActions, SpottedBillsActions } from './bills.actions';
import { BillsApiService } from './bills-api.service';
import { selectBills } from './bills.selectors';

const failed = ({ message }: CallError) => ({ payload: { errorMessage: message } });

@Service()
export class BillsEffects {
  private readonly actions$ = inject(Actions);
  private readonly billsService = inject(BillsApiService);
  private readonly customerIdService = inject(CustomerIdService);
  private readonly bills = inject(Store).selectSignal(selectBills);

  readonly getBills$ = callEffect(
    BillActions.getBills,
    switchMap,
    () => this.customerIdService.withId((id) => this.billsService.getBills(id)),
    {
      success: (payload) => BillActions.getBillsSuccess({ payload }),
      failure: (error) => BillActions.getBillsError(failed(error)),
    },
  );

  readonly createBill$ = callEffect(
    BillActions.createBill,
    exhaustMap,
    ({ payload }) => this.customerIdService.withId((id) => this.create(id, payload)),
    {
      success: (payload) => BillActions.createBillSuccess({ payload }),
      failure: (error) => BillActions.createBillError(failed(error)),
    },
  );

  readonly updateBill$ = callEffect(
    BillActions.updateBill,
    concatMap,
    ({ payload }) => this.customerIdService.withId((id) => this.update(id, payload)),
    {
      success: (_, { payload }) => BillActions.updateBillSuccess({ payload }),
      failure: (error) => BillActions.updateBillError(failed(error)),
    },
  );

  readonly deleteBill$ = callEffect(
    BillActions.deleteBill,
    concatMap,
    ({ payload }) => this.customerIdService.withId((id) => this.delete(id, payload)),
    {
      success: (_, { payload }) => BillActions.deleteBillSuccess({ billId: payload.billId! }),
      failure: (error) => BillActions.deleteBillError(failed(error)),
    },
  );

  readonly getSpottedBills$ = callEffect(
    SpottedBillsActions.getSpottedBills,
    switchMap,
    () => this.customerIdService.withId((id) => this.billsService.getSpottedBills(id)),
    {
      success: (payload) => SpottedBillsActions.getSpottedBillsSuccess({ payload }),
      failure: (error) => SpottedBillsActions.getSpottedBillsError(failed(error)),
    },
  );

  readonly processSpottedBills$ = callEffect(
    SpottedBillsActions.processSpottedBills,
    exhaustMap,
    ({ payload }) =>
      this.customerIdService.withId((id) => this.billsService.saveSpottedBills(id, payload)),
    {
      success: (_, { payload }) => SpottedBillsActions.processSpottedBillsSuccess({ payload }),
      failure: (error) => SpottedBillsActions.processSpottedBillsError(failed(error)),
    },
  );

  readonly processSpottedBillsSuccess$ = createEffect(() =>
    this.actions$.pipe(
      ofType(SpottedBillsActions.processSpottedBillsSuccess),
      mergeMap(() => [
        BillActions.getBills(),
        CommonActions.triggerSurvey({
          payload: { delay: 4000, event: SurveyEvent.SpottedBills },
        }),
      ]),
    ),
  );

  private create(customerId: string, bill: Bill): Observable<Bill> {
    const known = this.bills().map(({ billId }) => billId);
    return this.orAsk(customerId, this.billsService.createBill(customerId, bill), (bills) =>
      bills.find(
        ({ billId, name, amount, frequency }) =>
          !known.includes(billId) &&
          name === bill.name &&
          amount === bill.amount &&
          frequency === bill.frequency,
      ),
    );
  }

  private update(customerId: string, bill: Bill): Observable<unknown> {
    const { billId, name, amount, frequency, date, notify } = bill;
    return this.orAsk(customerId, this.billsService.updateBill(customerId, bill), (bills) =>
      bills.find(
        (other) =>
          other.billId === billId &&
          other.name === name &&
          other.amount === amount &&
          other.frequency === frequency &&
          other.date === date &&
          !!other.notify === !!notify,
      ),
    );
  }

  private delete(customerId: string, bill: Bill): Observable<unknown> {
    const billId = bill.billId!;
    return this.orAsk(customerId, this.billsService.deleteBill(customerId, billId), (bills) =>
      bills.every((other) => other.billId !== billId),
    );
  }

  /** Where no answer came, the bank may have done it all the same: its bills show whether it has. */
  private orAsk<T>(
    customerId: string,
    call$: Observable<T>,
    resultIn: (bills: Bill[]) => T | undefined,
  ): Observable<T> {
    return call$.pipe(
      catchError((error: unknown) =>
        hasNoAnswer(error)
          ? this.billsService.getBills(customerId).pipe(
              map((bills) => {
                const result = resultIn(bills);
                if (!result) {
                  throw error;
                }
                return result;
              }),
            )
          : throwError(() => error),
      ),
    );
  }
}
