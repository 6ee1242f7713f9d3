/*
 * Compares a second entry with the password from the page before and saves that password. The
 * first entry arrives in the navigation state and is kept in a field, while the form here serves
 * only the comparison. After saving, the device's stored log-in data is switched to the password
 * method before the customer is taken on. A failure returns to this page with the stored message
 * or a default one.
 */
import { afterNextRender, Component, inject, viewChild } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog, DefaultErrorMessage } from '../../../core/errors/default-texts';
import { usernameOf } from '../../../core/helpers/encoded-json';
import { LoginMethod } from '../../../core/model/login';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { AuthActions } from '../../../core/store/auth.actions';
import { authSlice } from '../../../core/store/auth.slice';
import { injectSuccess } from '../../../core/store/outcome';
import { selectTokensState } from '../../../core/store/tokens.slice';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { PasswordInputComponent } from '../../../design-system/inputs/contact-inputs/password-input.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { DashboardNavigationService } from '../after-login/dashboard-navigation.service';
import { mfaLoginSlice } from '../state/mfa-login.slice';

/** The new password once more, in case of a typing error. */
@Component({
  selector: 'page-password-confirm',
  imports: [ActionPageComponent, InputAutofocusDirective, PasswordInputComponent],
  template: `
    <zt-action-page heading="Confirm your password" [controlGroup]="form" (action)="save()">
      <zt-password-input
        #field
        id="passwordConfirm"
        label="Confirm your password"
        labelForError="confirm password"
        autocomplete="new-password"
        [strongPassword]="false"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class SecurityPasswordConfirmPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly dashboardNavigationService = inject(DashboardNavigationService);
  private readonly successOf = injectSuccess();

  private readonly field = viewChild.required(PasswordInputComponent);
  protected readonly form = new FormGroup({});
  /**
   * Read once as the page is made, since the current navigation state belongs to the navigation
   * that opened it. The loading page brings further navigations, and save() still needs the value
   * then.
   */
  private readonly password = this.routingService.getCurrentNavigationStateValue('password', '');
  private readonly errorMessage = this.store.selectSignal(authSlice.selectSetPasswordErrorMessage);
  private readonly deviceUuid = this.store.selectSignal(mfaLoginSlice.selectDeviceUuid);
  private readonly tokens = this.store.selectSignal(selectTokensState);

  constructor() {
    // The required view query cannot be read in the constructor, so the validator is added after
    // the first render. Returning null means that the entries match.
    afterNextRender(() =>
      this.field().addValidator(
        'mismatch',
        ({ value }) => (value === this.password ? null : { mismatch: true }),
        'Password does not match',
      ),
    );
  }

  protected save(): void {
    void this.routingService.navigateToLoading({
      load: () =>
        this.successOf(
          AuthActions.setPassword({ payload: this.password }),
          AuthActions.setPasswordSuccess,
          AuthActions.setPasswordError,
        ),
      loadedAction: () => this.openHome(),
      errorAction: () => this.explain(),
    });
  }

  /** From now on this device asks for the password. */
  private openHome(): Promise<boolean> {
    // Both values are taken from the store before the actions below are dispatched.
    const deviceUuid = this.deviceUuid();
    const username = usernameOf(this.tokens().accessToken);
    this.store.dispatch(
      ClientStorageActions.setClientStorageItems({
        payload: {
          ...(deviceUuid && { deviceUuid }),
          ...(username && { username }),
          loginMethod: LoginMethod.password,
          providerAlias: 'v2',
          resetDeviceId: true,
        },
      }),
    );
    // The migration and password states are reset only after the storage action has been
    // dispatched, and before the customer leaves.
    this.store.dispatch(AuthActions.resetPrepareAuthMigration());
    this.store.dispatch(AuthActions.resetSetPassword());
    return this.dashboardNavigationService.navigateToRootOrFinCrimeBlockedPage();
  }

  private async explain(): Promise<void> {
    // Taken before going back, so the text does not depend on what the navigation does to the
    // store. An empty message falls back to the default as well.
    const message = this.errorMessage() || DefaultErrorMessage;
    await this.routingService.navigateBackward();
    await this.dialogService.show(
      { ...DefaultErrorDialog, message },
      { didDismiss: () => this.field().selectInput() },
    );
  }
}
