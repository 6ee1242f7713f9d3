/*
 * Sends the typed password for checking and goes on to the security code page once it is accepted.
 * The password input fills the initially empty form, and next() reads the value from there. A
 * failure leaves its code in the log-in slice, which feeds both the info box in the template and
 * the choice made in explain(). That method closes the loading page first and then shows a user
 * name check, an error dialog, or nothing more than the box.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { AppMetadataService } from '../../../core/config/app-metadata.service';
import { FeatureErrorCode, IdentityErrorCode } from '../../../core/errors/error-codes';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { MfaLoginActions } from '../../../core/store/mfa-login.actions';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { PasswordInputComponent } from '../../../design-system/inputs/contact-inputs/password-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { LoginDialogsService } from '../state/login-dialogs.service';
import { MfaLoginConstants } from '../state/mfa-login-constants';
import { mfaLoginSlice } from '../state/mfa-login.slice';
import { needsNewPassword, newPasswordText, resetPasswordLink } from './new-password';

/** The password of the online banking, as the first factor. */
@Component({
  selector: 'page-mfa-login-password-input',
  imports: [
    ActionPageComponent,
    InfoBoxComponent,
    InputAutofocusDirective,
    LinkExternalComponent,
    PasswordInputComponent,
  ],
  template: `
    <zt-action-page heading="Your password" [controlGroup]="form" (action)="next()">
      <div zt-intro-text>
        @if (locked()) {
          <zt-info-box type="error" [message]="lockedText" />
        }
        <p>Please enter the password you usually use to log in to your online banking.</p>
      </div>
      <zt-password-input
        #field
        label="Password"
        autocomplete="current-password"
        [strongPassword]="false"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
      <zt-link-external [linkHref]="resetPasswordLink">Reset password</zt-link-external>
    </zt-action-page>
  `,
  styles: `
    zt-info-box {
      display: block;
      margin-bottom: var(--zt-space-4);
    }
  `,
})
export class MfaLoginPasswordInputPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly loginDialogsService = inject(LoginDialogsService);
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly successOf = injectSuccess();

  /**
   * A required view query throws when it is read before the view exists, so it is read only in
   * callbacks that run after a dialog has closed.
   */
  private readonly field = viewChild.required(PasswordInputComponent);
  /**
   * Starts without controls; the password input receives the group through controlGroup. That is
   * why its type knows no password and next() needs a cast.
   */
  protected readonly form = new FormGroup({});
  protected readonly resetPasswordLink = resetPasswordLink();
  protected readonly lockedText = newPasswordText;
  private readonly errorCode = this.store.selectSignal(mfaLoginSlice.selectChallengePasswordError);
  /**
   * Follows the error code in the store, so the box appears and disappears without a call from
   * explain().
   */
  protected readonly locked = computed(() => needsNewPassword(this.errorCode()));

  protected next(): void {
    const { password } = this.form.value as { password: string };
    // The device name travels with the password in the same challenge.
    const { deviceName } = this.appMetadataService.metadata;
    void this.routingService.navigateToLoading({
      load: () =>
        this.successOf(
          MfaLoginActions.challengePassword({ payload: { deviceName, password } }),
          MfaLoginActions.challengePasswordSuccess,
          MfaLoginActions.challengePasswordError,
        ),
      loadedAction: () => this.routingService.navigateForward(PageKey.MfaLoginSecurityCodePage),
      errorAction: () => this.explain(),
    });
  }

  private async explain(): Promise<void> {
    // Going back is awaited so that the dialog opens over this page and the field can be selected
    // when it closes.
    await this.routingService.navigateBackward();
    const errorCode = this.errorCode();
    if (errorCode === FeatureErrorCode.SharedMobileNumber) {
      await this.loginDialogsService.showCheckUsername();
    } else if (!needsNewPassword(errorCode)) {
      await this.dialogService.show(
        { type: 'error', withButtons: true, ...this.dialogFor(errorCode) },
        { didDismiss: () => this.field().selectInput() },
      );
    }
  }

  /**
   * Maps the code to a dialog. A null code or one without a case of its own ends in the general
   * text, so there is something to show for each failure that gets this far.
   */
  private dialogFor(errorCode: string | null): DialogData {
    const { wrongPasswordDialog, tooManyAttemptsDialog, somethingWentWrongDialog } =
      MfaLoginConstants;
    switch (errorCode) {
      case IdentityErrorCode.invalidPassword:
        return wrongPasswordDialog;
      case IdentityErrorCode.userDisabled:
        // Builds a copy because the handler needs this page's routing service; writing it into the
        // shared constant would change the dialog for its other users. Each button of the copy
        // gets the same handler and leads to the call page.
        return {
          ...tooManyAttemptsDialog,
          buttons: tooManyAttemptsDialog.buttons.map((button) => ({
            ...button,
            handler: () => this.routingService.navigateForward(PageKey.MfaLoginCallUsPage),
          })),
        };
      default:
        return somethingWentWrongDialog;
    }
  }
}
