/*
 * Turns the PayID actions into calls of PayIdService and reports each result as a success or error
 * action. What a call needs beyond its action is read from the store at that moment: the selected
 * alias and account, the id of the code, the audit data and the customer number. A link or unlink
 * that fails is first checked against the list of aliases, and counts as done if the list shows
 * it. Both load the list again after a success.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, switchMap } from 'rxjs';
import { DefaultErrorMessage, RetryLaterErrorMessage } from '../../core/errors/default-texts';
import { ErrorCodeMessage } from '../../core/errors/error-code-message';
import { httpErrorHelpers } from '../../core/errors/http-error-helpers';
import { orAsk } from '../../core/errors/or-ask';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { selectCustomerDetails } from '../customer/customer-details.selectors';
import {
  PayIdAlias,
  payIdAliasHelpers,
  PayIdAliasKey,
  PayIdAliasStatus,
  PayIdAliasType,
} from './pay-id';
import { PayIdService } from './pay-id.service';
import { PayIdActions, payIdSlice } from './pay-id.slice';

@Service()
export class PayIdEffects {
  private readonly payIdService = inject(PayIdService);
  private readonly store = inject(Store);
  private readonly audit = this.store.selectSignal(clientStorageSelectors.selectAudit);
  private readonly customer = this.store.selectSignal(selectCustomerDetails);
  private readonly state = this.store.selectSignal(payIdSlice.selectPayIdState);

  readonly getPayIdAliasAvailability$ = callEffect(
    PayIdActions.getPayIdAliasAvailability,
    switchMap,
    () => this.getAliases(),
    {
      success: (aliases) => PayIdActions.getPayIdAliasAvailabilitySuccess({ aliases }),
      failure: () => PayIdActions.getPayIdAliasAvailabilityError({ error: DefaultErrorMessage }),
    },
  );

  /**
   * With no alias selected, the phone type is used.
   */
  readonly generateOtpToken$ = callEffect(
    PayIdActions.generateOtpToken,
    switchMap,
    () =>
      this.payIdService.generateOtpToken(this.state().selectedAlias?.type ?? PayIdAliasType.phone),
    {
      success: ({ otpUuid }) => PayIdActions.generateOtpTokenSuccess({ otpUuid }),
      failure: () => PayIdActions.generateOtpTokenError({ error: RetryLaterErrorMessage }),
    },
  );

  readonly createPayId$ = callEffect(
    PayIdActions.createPayId,
    ignoreRepeats,
    ({ otpToken }) => {
      // An alias must be selected before createPayId is dispatched: the non-null assertions below
      // check nothing at run time.
      const { selectedAlias, selectedAccount: account, otpUuid } = this.state();
      return this.payIdService
        .createPayId(selectedAlias!, { account, otpToken, otpUuid })
        .pipe(this.orFindListed(selectedAlias!, ({ accountId }) => accountId === account));
    },
    {
      // The request for the list goes out before the success action, so the list is already
      // loading when that arrives.
      success: () => [
        // Who waits for the success waits for the new list too.
        PayIdActions.getPayIdAliasAvailability(),
        PayIdActions.createPayIdSuccess(),
      ],
      failure: (_, __, failed) => {
        const text = httpErrorHelpers.getErrorMessageByCode(
          failed,
          ErrorCodeMessage,
          DefaultErrorMessage,
        );
        // The text for a code can be a plain string or an object with a message, while the action
        // carries a string only.
        return PayIdActions.createPayIdError({
          error: typeof text === 'string' ? text : text.message,
        });
      },
    },
  );

  readonly deregisterPayId$ = callEffect(
    PayIdActions.deregisterPayId,
    ignoreRepeats,
    ({ alias }) =>
      this.payIdService
        .deregisterPayId(alias, this.auditBody())
        .pipe(this.orFindListed(alias, ({ status }) => status === PayIdAliasStatus.available)),
    {
      success: () => [
        PayIdActions.getPayIdAliasAvailability(),
        PayIdActions.deregisterPayIdSuccess(),
      ],
      failure: () => PayIdActions.deregisterPayIdError({ error: DefaultErrorMessage }),
    },
  );

  /**
   * Builds the check that follows a failed call. It finds the alias in a fresh list and lets
   * isDone judge it: linked to the chosen account for a creation, available again for a removal. A
   * refusal is checked too, as an earlier try may have done the work.
   */
  private orFindListed(changed: PayIdAliasKey, isDone: (listed: PayIdAlias) => boolean) {
    const { withoutHyphen } = payIdAliasHelpers;
    // Both sides are compared without hyphens, so that two spellings of one number match.
    const alias = withoutHyphen(changed);
    return orAsk(
      this.getAliases(),
      (aliases) => aliases.some((listed) => withoutHyphen(listed) === alias && isDone(listed)),
      { evenIfRefused: true },
    );
  }

  private getAliases(): Observable<PayIdAlias[]> {
    return this.payIdService.getPayIdAliasAvailability(this.auditBody());
  }

  private auditBody() {
    // The customer number must come after the spread, to replace any customerId in the stored
    // audit data.
    return { audit: { ...this.audit(), customerId: this.customer().externalCustomerNumber } };
  }
}
