import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { filter, Observable, takeUntil } from 'rxjs';
import { ApiClient } from '../../core/api/api-client';
import { DefaultErrorDialog } from '../../core/errors/default-texts';
import { DialogService } from '../../core/overlays/dialog.service';
import { RoutingService } from '../../core/routing/routing.service';
import { OtpActions } from './otp.slice';

const okButton = { text: 'OK', role: 'cancel' };

/** For the pages that ask for a one-time code. */
@Service()
export class OtpService {
  private readonly api = inject(ApiClient);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly store = inject(Store);

  generateOtpToken(action: string, type: string): Observable<{ otpUuid: string }> {
    return this.api.post('otp/generate', { action, type });
  }

  /** Until `end$`: leaves the page when no code could be sent, and says so. */
  initOtpGenerateErrorSubscription(error$: Observable<string | null>, end$: Observable<unknown>) {
    return error$.pipe(filter(Boolean), takeUntil(end$)).subscribe(() => {
      void this.dialogService.show({ ...DefaultErrorDialog, buttons: [okButton] });
      void this.routingService.navigateBackward();
      this.store.dispatch(OtpActions.resetGenerateOtpToken());
    });
  }

  /** Leaves the code page at once, and the page before it when the dialog has been closed. */
  async navigateBackAndPresentErrorDialog(message: string): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show(
      { ...DefaultErrorDialog, message, buttons: [okButton] },
      { didDismiss: () => void this.routingService.navigateBackward() },
    );
  }
}
