/*
 * Fetches a one-time code when asked and stores the id of the new code, or a fixed text when that
 * fails.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { RetryLaterErrorMessage } from '../../core/errors/default-texts';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { OtpService } from './otp.service';
import { OtpActions, otpSlice } from './otp.slice';

@Service()
export class OtpEffects {
  private readonly otpService = inject(OtpService);
  /**
   * Read when the request is made, not when the action is created: `setGenerateOtpTokenData` has
   * to be dispatched before `generateOtpToken`, which carries no data itself.
   */
  private readonly data = inject(Store).selectSignal(otpSlice.selectOtpTokenData);

  readonly generateOtpToken$ = callEffect(
    OtpActions.generateOtpToken,
    ignoreRepeats,
    () => this.otpService.generateOtpToken(this.data()?.action ?? '', this.data()?.type ?? ''),
    {
      success: ({ otpUuid }) => OtpActions.generateOtpTokenSuccess({ payload: otpUuid }),
      failure: () => OtpActions.generateOtpTokenError({ payload: RetryLaterErrorMessage }),
      endedBy: [OtpActions.setGenerateOtpTokenData],
    },
  );
}
