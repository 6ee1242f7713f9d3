import type { Injector, Type } from '@angular/core';
import { Store } from '@ngrx/store';
import { stepUpSlice } from '../../../core/store/step-up.slice';
import { StepUpService } from '../../../data/security-code/step-up.service';
import { DialogOtpStepUpComponent } from './dialog-otp-step-up.component';

/** No dialog for a request whose sender can't send it again: the code would lead nowhere. */
export function loadStepUpDialog(injector: Injector): Type<unknown> | null {
  const otpUuid = injector.get(Store).selectSignal(stepUpSlice.selectOtpUuid)();
  return injector.get(StepUpService).isAwaited(otpUuid) ? DialogOtpStepUpComponent : null;
}
