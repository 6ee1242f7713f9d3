/*
 * Runs passkey registration behind the loading page and reports a failure. The create method hands
 * the loading page the work and two follow-ups: the caller's callback for success and explain for
 * failure. The reason for a failure isn't passed along; explain reads it from the auth state in
 * the store.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import {
  DefaultErrorDialog,
  DefaultErrorMessage,
  UserCancelledErrorMessage,
} from '../../../core/errors/default-texts';
import { IdentityErrorCode } from '../../../core/errors/error-codes';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { AuthActions } from '../../../core/store/auth.actions';
import { authSlice } from '../../../core/store/auth.slice';
import { injectSuccess } from '../../../core/store/outcome';
import { CallUsService } from '../help/call-us.service';

/** Makes a passkey for this device, behind the loading page. */
@Service()
export class PasskeyCreationService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly callUsService = inject(CallUsService);
  private readonly successOf = injectSuccess();

  private readonly auth = this.store.selectSignal(authSlice.selectAuthState);

  /** `created` has to leave the loading page. After a failure the page before it returns, and a dialog says why. */
  create(created: () => Promise<unknown>, loadingText = 'Just a sec...'): void {
    void this.routingService.navigateToLoading({
      loadingText,
      // One action counts as success, while an error from either step, registering or activating,
      // counts as failure.
      load: () =>
        this.successOf(
          AuthActions.registerPasskeyAndPair(),
          AuthActions.activatePasskeySuccess,
          AuthActions.registerPasskeyError,
          AuthActions.activatePasskeyError,
        ),
      loadedAction: created,
      errorAction: () => this.explain(),
    });
  }

  /**
   * The first non-empty text wins: registration error, activation error, default. With no
   * registration error and 'Try later' from activation, the message is 'Try later'. The device
   * limit code is tested first; after that, a cancelled attempt goes back without a dialog.
   */
  private async explain(): Promise<void> {
    // Awaited, so that the dialog opens over the page the customer came from.
    await this.routingService.navigateBackward();
    const { activatePasskeyErrorMessage, activatePasskeyErrorTitle } = this.auth();
    const { registerPasskeyError, registerPasskeyErrorCode } = this.auth();
    const message = registerPasskeyError || activatePasskeyErrorMessage || DefaultErrorMessage;
    if (registerPasskeyErrorCode === IdentityErrorCode.fido2DeviceLimitExceeded) {
      await this.dialogService.show({
        type: 'error',
        title: 'Call us to add a passkey',
        message,
        buttonsStacked: true,
        buttons: [
          {
            text: 'Call us',
            role: 'cancel',
            handler: () => this.callUsService.openActionSheet(),
          },
          { text: 'Maybe later', role: 'cancel', secondary: true },
        ],
      });
    } else if (message !== UserCancelledErrorMessage) {
      // The defaults are spread first, so the title and message after them win.
      await this.dialogService.show({
        ...DefaultErrorDialog,
        title: activatePasskeyErrorTitle || DefaultErrorDialog.title,
        message,
      });
    }
  }
}
