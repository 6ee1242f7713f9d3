/*
 * Decides which verdict on the payee's name the review shows, or that it shows none. Once the
 * conditions for a verdict are met, the name given to the look-up is compared with the name now on
 * the payee. If they differ the result counts as a match, otherwise the result of the reply
 * stands, and either way it picks the text from `copReviewMatchOutcomeInfo`.
 */
import { inject, Service } from '@angular/core';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import type { Contact } from '../../../data/contacts/contact';
import { isConfirmationOfPayeeResponse } from '../../../data/payments/payment-helpers';
import type { AccountValidationReply } from '../../../data/payments/payment-replies';
import { ContactType, InternalOrExternal, MatchResult } from '../../../data/payments/payments';
import { contactBsbDetails } from '../state/payee-details';
import type { BsbLookupDetails, SendMoneyState } from '../state/send-money-state';
import { copReviewMatchOutcomeInfo, type ReviewVerdict } from './match-outcomes';

export interface ReviewMatchOutcome {
  matchOutcomeInfo: ReviewVerdict;
  /**
   * The result as shown, which can be MATCH while the reply itself says otherwise.
   */
  uiMatchResult: MatchResult;
}

/** What the review says about the payee's name. */
@Service()
export class SendMoneyMatchOutcomeService {
  private readonly featureFlagService = inject(FeatureFlagService);

  /** Null unless the name of a BSB payee was compared. */
  getCoPMatchOutcome(
    internalOrExternal: InternalOrExternal | null,
    lookupBsbDetails: BsbLookupDetails | null,
    lookupBsbResponse: SendMoneyState['lookupBsbResponse'],
    payee: Contact | null,
  ): ReviewMatchOutcome | null {
    // One failed condition is enough for null, so a transfer to oneself gets no verdict even if a
    // reply is at hand. Only the first payment method is looked at for domestic details.
    if (
      !this.featureFlagService.isFeatureEnabled('enableConfirmationOfPayee') ||
      !isConfirmationOfPayeeResponse(lookupBsbResponse) ||
      internalOrExternal !== InternalOrExternal.EXTERNAL ||
      payee?.contactType !== ContactType.bsbAccount ||
      !payee.paymentMethods[0]?.domestic
    ) {
      return null;
    }
    const uiMatchResult = this.getEffectiveMatchResult(
      lookupBsbResponse,
      this.doesInputAccountNameMatchLookupBsbName(lookupBsbDetails, payee),
    );
    return { matchOutcomeInfo: copReviewMatchOutcomeInfo[uiMatchResult], uiMatchResult };
  }

  /**
   * CLOSE_MATCH with a replaced name becomes MATCH, and without one stays CLOSE_MATCH. The reply
   * itself isn't changed.
   */
  private getEffectiveMatchResult = (
    { matchResult }: AccountValidationReply,
    isNameReplaced: boolean,
  ): MatchResult => (isNameReplaced ? MatchResult.MATCH : matchResult);

  /** True when the customer took the name that the bank holds. */
  private doesInputAccountNameMatchLookupBsbName(
    lookupBsbDetails: BsbLookupDetails | null,
    payee: Contact,
  ): boolean {
    // Entered 'Jon Smyth' and paid 'Jonathan Smith' differ, which gives true. 'jon smyth ' and
    // 'Jon Smyth' count as equal and give false. A name missing on either side also gives false,
    // so the result of the reply is kept.
    const entered = lookupBsbDetails?.accountName;
    const paid = contactBsbDetails(payee)?.accountName;
    return !!entered && !!paid && normalised(entered) !== normalised(paid);
  }
}

/**
 * Evens out case and outer spaces only; a double space inside a name still counts as a difference.
 */
const normalised = (name: string) => name.trim().toLowerCase();
