/*
 * Names what can happen during the compliance refresh: answers given one by one, answers filled in
 * from the bank's record, progress, and the final submission with its outcome. The reducer puts
 * the answers in the state, and the effects react to the submission. That action carries the whole
 * set of answers, so the request is built from its payload.
 */
import { createActionGroup, emptyProps, props } from '@ngrx/store';
import type { EmploymentStatus } from '../../core/model/question-options';
import type { ComplianceAnswers } from './compliance-answers';

/**
 * Ties a payload to the type of the answer with that name, so that changing the type in
 * ComplianceAnswers changes the action too.
 */
const answer = <Name extends keyof ComplianceAnswers>() =>
  props<{ payload: ComplianceAnswers[Name] }>();

export const FinancialCrimeActions = createActionGroup({
  source: 'FinancialCrime',
  events: {
    ResetFinancialCrimeInLifeRefreshDetails: emptyProps(),
    /** The first answer. From then on nothing is filled in from the customer's record. */
    SetFinancialCrimeCreditBureauConsent: answer<'creditBureauConsent'>(),
    /** What the bank knows already. */
    SetFinancialCrimeData: props<{ payload: Partial<ComplianceAnswers> }>(),
    SetFinancialCrimeOccupation: props<{ payload: { description: string | null; id: number } }>(),
    /** Nothing keeps it: it follows from the occupation. */
    SetFinancialCrimeEmploymentStatus: props<{ payload: EmploymentStatus }>(),
    SetFinancialCrimeSourceOfFunds: answer<'sourceOfFunds'>(),
    SetFinancialCrimeSourceOfWealth: answer<'sourceOfWealth'>(),
    SetFinancialCrimeCitizenship: answer<'citizenship'>(),
    SetFinancialCrimeCitizenshipOtherCountry: answer<'otherCitizenship'>(),
    SetFinancialCrimeAddresses: props<{
      /**
       * The reducer spreads this payload over the state, so its names must be those of the state's
       * fields.
       */
      payload: Pick<ComplianceAnswers, 'primaryAddress' | 'residentialAddress' | 'sameAddress'>;
    }>(),
    /** A `FinancialCrimeProgressSection`. */
    SetFinancialCrimeProgressStep: props<{ payload: number }>(),
    SetFinancialCrimeAccountActivity: props<{
      payload: Pick<ComplianceAnswers, 'moneyIn' | 'moneyOut'>;
    }>(),
    SetFinancialCrimeNatureAndPurposeOfRelationship: answer<'natureAndPurposeOfRelationship'>(),
    UpdateCustomerRefreshStatus: props<{ payload: ComplianceAnswers }>(),
    UpdateCustomerRefreshStatusSuccess: emptyProps(),
    UpdateCustomerRefreshStatusError: props<{ payload: string }>(),
  },
});
