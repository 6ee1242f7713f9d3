/*
 * Lets the customer type a new email address, saves it through a store action and leads on to the
 * verification page. The form's value becomes a signal, which is compared with the stored address
 * to enable the save button. Saving waits for the success or the error action, and just a success
 * goes on to the verification. While the store reports a save in progress, the page shows it and
 * the back button is disabled.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { CustomerDetailsActions } from '../../../data/customer/customer-details.actions';
import {
  selectCustomerEmail,
  selectUpdateEmailLoading,
} from '../../../data/customer/customer-details.selectors';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { EmailInputComponent } from '../../../design-system/inputs/contact-inputs/email-input.component';
import { CustomerDetailsAnalyticsAction } from '../customer-details-analytics';

/** The customer also logs in with this address, and proves it by an email. */
@Component({
  selector: 'page-change-email',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, EmailInputComponent, InputAutofocusDirective],
  template: `
    <zt-action-page
      theme="v2"
      headerTitle="Change your email address"
      actionText="Save"
      [controlGroup]="form"
      [actionButtonDisabled]="!isChanged()"
      [loading]="saving()"
      [disableBackButton]="saving()"
      (action)="save()"
    >
      <zt-email-input
        #field
        id="emailAddress"
        theme="v2"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
        [defaultValue]="email()"
        [maxLength]="40"
      />
    </zt-action-page>
  `,
})
export class ChangeEmailPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);

  protected readonly email = this.store.selectSignal(selectCustomerEmail);
  protected readonly saving = this.store.selectSignal(selectUpdateEmailLoading);
  /**
   * Starts without controls and is handed to both the page frame and the email input. The typed
   * text is read from it under emailAddress, the id given to the input, so the two names must
   * match.
   */
  protected readonly form = new FormGroup({});
  /**
   * Undefined until the form reports its first value, since no initial value is given. The readers
   * therefore use optional access.
   */
  private readonly typed = toSignal<{ emailAddress?: string }>(this.form.valueChanges);
  /**
   * False before the first value, for an empty field and for the stored address itself. The
   * comparison is exact, so a change from upper to lower case alone counts as a change.
   */
  protected readonly isChanged = computed(() => {
    const typed = this.typed()?.emailAddress;
    return !!typed && typed !== this.email();
  });

  /**
   * The check for an empty value also narrows the type, as the action needs a string. The button
   * is already disabled in that case, but this method does not rely on it.
   */
  protected async save(): Promise<void> {
    const payload = this.typed()?.emailAddress;
    if (!payload) {
      return;
    }
    // Takes the action to dispatch together with the two that can end it and the message for a
    // failure. If the result is falsy, nothing more happens here and the form keeps what was
    // typed.
    const isSaved = await this.whereabouts.carryOut(
      CustomerDetailsActions.updateCustomerEmail({ payload }),
      CustomerDetailsActions.updateCustomerEmailSuccess,
      CustomerDetailsActions.updateCustomerEmailError,
      "We couldn't save your new email address.",
    );
    if (isSaved) {
      this.showVerification();
    }
  }

  /**
   * The dialog is not awaited, so tracking and navigation go on while it is showing.
   */
  private showVerification(): void {
    void this.dialogService.show({ title: 'Email updated', withButtons: false });
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.customerDetails,
      CustomerDetailsAnalyticsAction.editEmailAddressSuccess,
      '',
    );
    // The stack is rebuilt and not extended. Going back from the verification page leads to the
    // customer details, then to the settings and the root, and not to the form or the PayID
    // warning.
    void this.routingService.setNavigationStackAndNavigate([
      { url: PageKey.NavigationRootPage, isRoot: true },
      { url: PageKey.SettingsPage, isRoot: false },
      { url: PageKey.CustomerDetailsPage, isRoot: false },
      { url: PageKey.EmailVerificationConfirmation, isRoot: false },
    ]);
  }
}
