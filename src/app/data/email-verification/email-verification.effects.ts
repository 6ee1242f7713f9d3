/*
 * Turns two actions into work. A request to resend the verification email becomes a call to the
 * service, and its outcome is dispatched as a success or an error action. A successful change of
 * the customer's email address starts the matter over in both places that remember it, the resend
 * state in the slice and the dismissed flag in client storage.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { mergeMap } from 'rxjs';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { CustomerDetailsActions } from '../customer/customer-details.actions';
import { EmailVerificationService } from './email-verification.service';
import { EmailVerificationActions } from './email-verification.slice';

@Service()
export class EmailVerificationEffects {
  private readonly emailVerificationService = inject(EmailVerificationService);

  readonly resendVerificationEmail$ = callEffect(
    EmailVerificationActions.resendVerificationEmail,
    ignoreRepeats,
    () => this.emailVerificationService.resendVerificationEmail(),
    {
      // The answer itself is dropped, since the state records only that the call succeeded.
      success: () => EmailVerificationActions.resendVerificationEmailSuccess(),
      failure: ({ message }) =>
        EmailVerificationActions.resendVerificationEmailError({ payload: message }),
    },
  );

  /** No email has reached the new address yet. */
  readonly startAgain$ = createEffect(() =>
    inject(Actions).pipe(
      ofType(CustomerDetailsActions.updateCustomerEmailSuccess),
      mergeMap(() => [
        EmailVerificationActions.resendVerificationEmailReset(),
        ClientStorageActions.setClientStorageItems({
          payload: { hasDismissedVerifyEmailTodo: false },
        }),
      ]),
    ),
  );
}
