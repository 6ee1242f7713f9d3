import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { ClientLogErrorsService } from '../../core/errors/client-log-errors.service';
import { AppErrorCode } from '../../core/errors/error-codes';
import { DialogService } from '../../core/overlays/dialog.service';
import { ClientStorageActions } from '../../core/storage/client-storage.actions';
import { pushPermissionRequiredDialog, pushUpdateFailedDialog } from './push-dialogs';
import { PushNotificationService } from './push-notification.service';
import { PushPermissionError } from './push-preferences';

/** The token under which the bank reaches this phone, with the customer's permission. */
@Service()
export class PushTokenService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly clientLogErrorsService = inject(ClientLogErrorsService);
  private readonly pushNotificationService = inject(PushNotificationService);

  /** Asks for the permission, and remembers the answer: the phone asks once. */
  async grantPushPermission(): Promise<boolean> {
    const granted = (await this.pushNotificationService.getPermission()) ?? false;
    this.store.dispatch(
      ClientStorageActions.setClientStorageItems({
        payload: { haveDoneGrantPushNotificationPermission: granted },
      }),
    );
    return granted;
  }

  /** Fails with one of `PushPermissionError`. Unless silent, a dialog then tells the customer why. */
  async getPushToken(isPermitted: boolean, silent = true): Promise<string> {
    const explain = silent ? () => undefined : this.dialogService.show.bind(this.dialogService);
    if (!isPermitted) {
      await this.grantPushPermission();
    }
    if (!(await this.pushNotificationService.hasPermission())) {
      await explain(pushPermissionRequiredDialog);
      throw new Error(PushPermissionError.userDisabledPermission);
    }
    try {
      return await this.pushNotificationService.getToken();
    } catch (error) {
      this.clientLogErrorsService.reportError({
        code: AppErrorCode.PushNotificationError,
        message: `GetToken Error - ${(error as Error).message}`,
      });
      await explain(pushUpdateFailedDialog);
      throw error;
    }
  }
}
