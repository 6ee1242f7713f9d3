/*
 * Turns bill actions into requests and their outcomes into success or error actions, which the
 * reducer applies. The writing calls do not take a lost answer for a failure: they read the
 * matching list again and judge by it whether the change has arrived. An update also reads the
 * list beforehand, to put the customer's changes on top of what the bank holds now. Loads that
 * overlap with a successful write are outdated by it, so an old list cannot overwrite a newer
 * state.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { concatMap, map, mergeMap, Observable, switchMap } from 'rxjs';
import type { CallError } from '../../core/errors/call-error';
import { orAsk } from '../../core/errors/or-ask';
import { withChanges } from '../../core/helpers/with-changes';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { CommonActions, SurveyEvent } from '../../core/store/common.actions';
import { saveChange } from '../../core/store/save-change';
import { CustomerIdService } from '../customer/customer-id.service';
import type { Bill, SpottedBillDecisions } from './bill';
import { billDayOf } from './bill-dates';
import { BillActions, SpottedBillsActions } from './bills.actions';
import { BillsApiService } from './bills-api.service';
import { selectBills } from './bills.selectors';

const failed = ({ message }: CallError) => ({ payload: { errorMessage: message } });

/** Another device has untracked it, and maybe more. */
class BillGoneError extends Error {
  /**
   * The whole list as just read, without the bill. The failure handler puts it into the state,
   * which saves another request.
   */
  constructor(readonly held: Bill[]) {
    super();
  }
}

@Service()
export class BillsEffects {
  private readonly actions$ = inject(Actions);
  private readonly billsService = inject(BillsApiService);
  private readonly customerIdService = inject(CustomerIdService);
  private readonly bills = inject(Store).selectSignal(selectBills);

  /**
   * With `switchMap` a newer load replaces the one under way. The three successes outdate it too:
   * a list requested before a deletion could otherwise bring the deleted bill back.
   */
  readonly getBills$ = callEffect(
    BillActions.getBills,
    switchMap,
    () => this.customerIdService.withId((id) => this.billsService.getBills(id)),
    {
      success: (payload) => BillActions.getBillsSuccess({ payload }),
      failure: (error) => BillActions.getBillsError(failed(error)),
      outdatedBy: [
        BillActions.createBillSuccess,
        BillActions.updateBillSuccess,
        BillActions.deleteBillSuccess,
      ],
    },
  );

  readonly createBill$ = callEffect(
    BillActions.createBill,
    ignoreRepeats,
    ({ payload }) => this.customerIdService.withId((id) => this.create(id, payload)),
    {
      success: (payload) => BillActions.createBillSuccess({ payload }),
      failure: (error) => BillActions.createBillError(failed(error)),
      reload: () => BillActions.getBills(),
    },
  );

  /**
   * Updates run one after the other. Each begins by reading the list, so the second of two quick
   * edits builds on the saved result of the first instead of undoing it.
   */
  readonly updateBill$ = callEffect(
    BillActions.updateBill,
    concatMap,
    ({ payload, before }) =>
      this.customerIdService.withId((id) => this.update(id, before, payload)),
    {
      success: (payload) => BillActions.updateBillSuccess({ payload }),
      // If the bill is gone, the fresh list goes out first, so the bill has left the state by the
      // time the error is announced. Other failures leave the list alone and give only the error.
      failure: (error, _, thrown) => [
        ...(thrown instanceof BillGoneError
          ? [BillActions.getBillsSuccess({ payload: thrown.held })]
          : []),
        BillActions.updateBillError(failed(error)),
      ],
      reload: () => BillActions.getBills(),
    },
  );

  readonly deleteBill$ = callEffect(
    BillActions.deleteBill,
    concatMap,
    ({ payload }) => this.customerIdService.withId((id) => this.delete(id, payload)),
    {
      // The answer itself is not used: the id comes from the action, so the bill must have been
      // saved before.
      success: (_, { payload }) => BillActions.deleteBillSuccess({ billId: payload.billId! }),
      failure: (error) => BillActions.deleteBillError(failed(error)),
      reload: () => BillActions.getBills(),
    },
  );

  readonly getSpottedBills$ = callEffect(
    SpottedBillsActions.getSpottedBills,
    switchMap,
    () => this.customerIdService.withId((id) => this.billsService.getSpottedBills(id)),
    {
      success: (payload) => SpottedBillsActions.getSpottedBillsSuccess({ payload }),
      failure: (error) => SpottedBillsActions.getSpottedBillsError(failed(error)),
      outdatedBy: [SpottedBillsActions.processSpottedBillsSuccess],
    },
  );

  /**
   * The success action carries the decisions from the request, since the answer is not read.
   */
  readonly processSpottedBills$ = callEffect(
    SpottedBillsActions.processSpottedBills,
    ignoreRepeats,
    ({ payload }) => this.customerIdService.withId((id) => this.decide(id, payload)),
    {
      success: (_, { payload }) => SpottedBillsActions.processSpottedBillsSuccess({ payload }),
      failure: (error) => SpottedBillsActions.processSpottedBillsError(failed(error)),
      reload: () => BillActions.getBills(),
    },
  );

  /**
   * Accepted bills get into the state only through this reload, as the success action brings
   * decisions and no bills.
   */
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
    // The ids must be noted before the request goes out. If the answer is lost, a bill in the list
    // is taken for the new one only if its id is not among them and its content is alike. Without
    // the ids, an older bill with the same content would pass for the new one.
    const known = this.bills().map(({ billId }) => billId);
    return this.billsService
      .createBill(customerId, bill)
      .pipe(
        orAsk(this.billsService.getBills(customerId), (bills) =>
          bills.find((saved) => !known.includes(saved.billId) && isAlike(saved, bill)),
        ),
      );
  }

  private update(customerId: string, before: Bill, bill: Bill): Observable<Bill> {
    const held$ = this.billsService.getBills(customerId).pipe(
      map((bills) => {
        // Matched by id alone, since name, amount and the rest may have been changed elsewhere.
        const held = bills.find(({ billId }) => billId === bill.billId);
        if (!held) {
          // Thrown inside `map`, this becomes an error of `held$`, so there is nothing to change
          // and no save is sent.
          throw new BillGoneError(bills);
        }
        return held;
      }),
    );
    return saveChange(held$, {
      change: (held) => withChanges(held, before, bill, ['date', 'frequency']),
      save: (changed) => this.billsService.updateBill(customerId, changed),
      isSame: isAlike,
    });
  }

  /**
   * A list without the id proves the deletion, and so does an empty list, for which `every` is
   * true.
   */
  private delete(customerId: string, { billId }: Bill): Observable<unknown> {
    return this.billsService
      .deleteBill(customerId, billId!)
      .pipe(
        orAsk(
          this.billsService.getBills(customerId),
          (bills) => bills.every((other) => other.billId !== billId),
          { evenIfRefused: true },
        ),
      );
  }

  /** The bank offers a bill no longer once it has the customer's decision. */
  private decide(customerId: string, decisions: SpottedBillDecisions): Observable<unknown> {
    // Rejected ones count as well: the decisions have arrived only if none of either group is
    // still offered.
    const decided = [...decisions.accept, ...decisions.reject].map((bill) => bill.spottedBillId);
    return this.billsService
      .saveSpottedBills(customerId, decisions)
      .pipe(
        orAsk(this.billsService.getSpottedBills(customerId), (offered) =>
          offered.every(({ spottedBillId }) => !decided.includes(spottedBillId)),
        ),
      );
  }
}

/** In all that the customer can change. */
function isAlike(a: Bill, b: Bill): boolean {
  // Different spellings of the same content must not count as a change: a missing description
  // equals an empty one, a missing `notify` equals false, and dates are compared by `billDayOf`,
  // not by their text. In an array `JSON.stringify` writes undefined as null, so a missing
  // frequency equals null. The id is left out, as a bill being created has none yet.
  const [left, right] = [a, b].map(({ name, amount, frequency, date, description, notify }) =>
    JSON.stringify([name, amount, frequency, date && billDayOf(date), description || '', !!notify]),
  );
  return left === right;
}
