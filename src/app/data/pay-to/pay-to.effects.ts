/*
 * Runs the HTTP calls behind the PayTo actions and reports each result as a success or error
 * action, which the slice then stores. Loading follows one pattern: the newest request for a list,
 * an agreement or the accounts replaces an older one. Sending an action is different: repeats are
 * ignored while one runs, and a failure is first checked against the agreement's current state. If
 * `isCarriedOut` finds the wish fulfilled, that agreement is passed on as a success.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, switchMap } from 'rxjs';
import { hasNoAnswer } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { PayToActionRequest, PayToActionType, PayToAgreement } from './pay-to-agreement';
import { PayToApiService } from './pay-to-api.service';
import { isCarriedOut } from './pay-to-outcome';
import { PayToActions, PayToNoAnswerError } from './pay-to.actions';
import { payToSlice } from './pay-to.slice';

@Service()
export class PayToEffects {
  private readonly payToService = inject(PayToApiService);
  private readonly store = inject(Store);
  /**
   * Read inside the callbacks, so each request carries the audit data of that moment and not of
   * the time this class was created.
   */
  private readonly audit = this.store.selectSignal(clientStorageSelectors.selectAudit);
  private readonly state = this.store.selectSignal(payToSlice.selectPayToState);

  /**
   * A list fetched before an action succeeded may still show the agreement as it was, hence
   * `outdatedBy`.
   */
  readonly getAgreements$ = callEffect(
    PayToActions.getPayToAgreements,
    switchMap,
    () => this.payToService.getAgreements(this.audit()),
    {
      success: (payload) => PayToActions.getPayToAgreementsSuccess({ payload }),
      failure: ({ message }) => PayToActions.getPayToAgreementsError({ payload: message }),
      outdatedBy: [PayToActions.payToActionSuccess],
    },
  );

  readonly loadMoreAgreements$ = callEffect(
    PayToActions.loadMorePayToAgreements,
    ignoreRepeats,
    ({ payload: page }) => this.payToService.getAgreements({ ...this.audit(), page }),
    {
      // The reply does not say which page it is, so the number is copied from the request for the
      // reducer to store.
      success: (reply, { payload: page }) =>
        PayToActions.loadMorePayToAgreementsSuccess({ payload: { ...reply, page } }),
      failure: ({ message }) => PayToActions.loadMorePayToAgreementsError({ payload: message }),
      endedBy: [PayToActions.getPayToAgreements], // a new list begins with its first page
    },
  );

  /**
   * If A is opened and then B, a late answer for A is dropped and cannot cover B.
   */
  readonly getAgreementDetails$ = callEffect(
    PayToActions.getPayToAgreementDetails,
    switchMap,
    ({ payload }) => this.payToService.getAgreementDetails(payload),
    {
      success: (payload) => PayToActions.getPayToAgreementDetailsSuccess({ payload }),
      failure: ({ message }) => PayToActions.getPayToAgreementDetailsError({ payload: message }),
    },
  );

  readonly getEligibleAccounts$ = callEffect(
    PayToActions.getPayToEligibleAccounts,
    switchMap,
    () => this.payToService.getEligibleAccounts(this.audit()),
    {
      success: (payload) => PayToActions.getPayToEligibleAccountsSuccess({ payload }),
      failure: ({ message }) => PayToActions.getPayToEligibleAccountsError({ payload: message }),
    },
  );

  /** It looks what became of the agreement before it reports a failure: another device may have been quicker. */
  readonly sendAction$ = callEffect(
    PayToActions.payToActionSend,
    ignoreRepeats,
    ({ payload: request }) =>
      this.proceed(request).pipe(
        orAsk(
          this.payToService.getAgreementDetails(request.id),
          (agreement) => (isCarriedOut(request, agreement) ? agreement : undefined),
          { evenIfRefused: true },
        ),
      ),
    {
      success: (payload) => PayToActions.payToActionSuccess({ payload }),
      // A missing answer gets its own code, because the action may have been carried out all the
      // same; a refusal keeps its message.
      failure: ({ message }, _, failed) =>
        PayToActions.payToActionError({
          payload: hasNoAnswer(failed) ? PayToNoAnswerError : message,
        }),
      // The customer may look at another one by now, or wait for it.
      reload: ({ payload: { id } }) => {
        // Asks for the details again only if the agreement acted on is still the one shown and is
        // not loading already. For an action on A while B is shown, the result is null.
        const { agreementDetails, agreementDetailsLoading } = this.state();
        return agreementDetails?.id === id && !agreementDetailsLoading
          ? PayToActions.getPayToAgreementDetails({ payload: id })
          : null;
      },
    },
  );

  /**
   * Cancel, Pause, Resume and Update ignore `actionId`; authorising and declining need the one of
   * the pending action.
   */
  private proceed({
    id,
    type,
    actionId = '',
    updateAgreement,
  }: PayToActionRequest): Observable<PayToAgreement> {
    // The cases cover all action types and there is no default, so under strict checks a new type
    // without a case does not compile.
    switch (type) {
      case PayToActionType.Authorise:
      case PayToActionType.AuthoriseChanges:
        return this.payToService.authorise(id, actionId);
      case PayToActionType.Decline:
      case PayToActionType.DeclineChanges:
        return this.payToService.decline(id, actionId);
      case PayToActionType.Cancel:
        return this.payToService.cancel(id);
      case PayToActionType.Pause:
        return this.payToService.pause(id);
      case PayToActionType.Resume:
        return this.payToService.resume(id);
      // The request type leaves `updateAgreement` optional, so whoever sends an Update must supply
      // it.
      case PayToActionType.Update:
        return this.payToService.updateAgreement(id, updateAgreement!);
    }
  }
}
