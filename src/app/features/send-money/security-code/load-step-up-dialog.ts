import type { Injector } from '@angular/core';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { StepUpService } from '../../../data/security-code/step-up.service';
import { DialogOtpStepUpComponent } from './dialog-otp-step-up.component';

/** No dialog for a request whose sender can't send it again: the code would lead nowhere. */
export function loadStepUpDialog(injector: Injector): DialogData | null {
  const request = injector.get(StepUpService).takeNext();
  return request ? { ...request, dialogComponent: DialogOtpStepUpComponent } : null;
}
