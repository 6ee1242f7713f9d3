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
    try {
      if (!isPermitted) {
        await this.grantPushPermission();
      }
      if (await this.pushNotificationService.hasPermission()) {
        return await this.pushNotificationService.getToken().catch(this.report('GetToken Error'));
      }
    } catch (error) {
      await explain(pushUpdateFailedDialog);
      return this.report('Unknown Error')(error);
    }
    await explain(pushPermissionRequiredDialog);
    throw new Error(PushPermissionError.userDisabledPermission);
  }

  /** Whoever reads the reports finds a missing token under both names. */
  private report(name: string) {
    return (error: unknown): never => {
      this.clientLogErrorsService.reportError({
        code: AppErrorCode.PushNotificationError,
        message: `${name} - ${(error as Error).message}`,
      });
      throw error;
    };
  }
}
