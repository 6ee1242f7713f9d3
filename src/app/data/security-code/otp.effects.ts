import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatLatestFrom, mapResponse } from '@ngrx/operators';
import { Store } from '@ngrx/store';
import { exhaustMap } from 'rxjs';
import { RetryLaterErrorMessage } from '../../core/errors/default-texts';
import { OtpService } from './otp.service';
import { OtpActions, otpSlice } from './otp.slice';

@Service()
export class OtpEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly otpService = inject(OtpService);

  readonly generateOtpToken$ = createEffect(() =>
    this.actions$.pipe(
      ofType(OtpActions.generateOtpToken),
      concatLatestFrom(() => this.store.select(otpSlice.selectOtpTokenData)),
      exhaustMap(([, data]) =>
        this.otpService.generateOtpToken(data?.action ?? '', data?.type ?? '').pipe(
          mapResponse({
            next: ({ otpUuid }) => OtpActions.generateOtpTokenSuccess({ payload: otpUuid }),
            error: () => OtpActions.generateOtpTokenError({ payload: RetryLaterErrorMessage }),
          }),
        ),
      ),
    ),
  );
}
