import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { Bill, BillsPreferences, SpottedBill, SpottedBillDecisions } from './bill';

const bill = props<{ payload: Bill }>;
const billOrNone = props<{ payload: Bill | null }>;
const decisions = props<{ payload: SpottedBillDecisions }>;
const failure = props<{ payload: { errorMessage: string } }>;

export const BillActions = createActionGroup({
  source: 'Bill',
  events: {
    GetBills: emptyProps(),
    GetBillsSuccess: props<{ payload: Bill[] }>(),
    GetBillsError: failure(),

    CreateBill: bill(),
    CreateBillSuccess: bill(),
    CreateBillError: failure(),
    /** `before`: the copy that was changed. Only the difference is saved. */
    UpdateBill: props<{ payload: Bill; before: Bill }>(),
    UpdateBillSuccess: bill(),
    UpdateBillError: failure(),
    DeleteBill: bill(),
    DeleteBillSuccess: props<{ billId: string }>(),
    DeleteBillError: failure(),

    /** To look at it, change or delete it. */
    SelectBill: billOrNone(),
    /** What a new bill begins with: a payment, for instance. */
    PrefillBill: billOrNone(),

    /** Begins the planner's periods anew. */
    UpdateBillPlannerPreferences: props<{ payload: BillsPreferences }>(),
    AddNextBillPeriods: emptyProps(),

    ResetBillsState: emptyProps(),
  },
});

export const SpottedBillsActions = createActionGroup({
  source: 'SpottedBills',
  events: {
    GetSpottedBills: emptyProps(),
    GetSpottedBillsSuccess: props<{ payload: SpottedBill[] }>(),
    GetSpottedBillsError: failure(),

    ProcessSpottedBills: decisions(),
    ProcessSpottedBillsSuccess: decisions(),
    ProcessSpottedBillsError: failure(),

    ResetSpottedBillsState: emptyProps(),
  },
});
