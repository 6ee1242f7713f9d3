import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type {
  PayToActionRequest,
  PayToAgreement,
  PayToAgreementsPage,
  PayToEligibleAccount,
} from './pay-to-agreement';

const text = props<{ payload: string }>;

/** The error of an action that nobody answered: it was not refused. */
export const PayToNoAnswerError = 'NoAnswer';

export const PayToActions = createActionGroup({
  source: 'PayTo',
  events: {
    /** The first page again. */
    GetPayToAgreements: emptyProps(),
    GetPayToAgreementsSuccess: props<{ payload: PayToAgreementsPage }>(),
    GetPayToAgreementsError: text(),

    /** The payload is the number of the page. */
    LoadMorePayToAgreements: props<{ payload: number }>(),
    LoadMorePayToAgreementsSuccess: props<{ payload: PayToAgreementsPage & { page?: number } }>(),
    LoadMorePayToAgreementsError: text(),

    GetPayToAgreementDetails: text(),
    GetPayToAgreementDetailsSuccess: props<{ payload: PayToAgreement }>(),
    GetPayToAgreementDetailsError: text(),

    GetPayToEligibleAccounts: emptyProps(),
    GetPayToEligibleAccountsSuccess: props<{ payload: PayToEligibleAccount[] }>(),
    GetPayToEligibleAccountsError: text(),

    /** Only one runs at a time. */
    PayToActionSend: props<{ payload: PayToActionRequest }>(),
    PayToActionSuccess: props<{ payload: PayToAgreement }>(),
    /** With `PayToNoAnswerError` when nobody answered. */
    PayToActionError: text(),

    ResetPayToState: emptyProps(),
  },
});
