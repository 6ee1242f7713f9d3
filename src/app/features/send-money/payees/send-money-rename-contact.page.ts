/*
 * Renames the contact that is selected in the contacts slice of the NgRx store. The form starts
 * with the present name; a save tracks an event and dispatches `editContact`, and an effect then
 * waits for the slice to signal success or an error. Success navigates back, shows a notice and
 * resets the editing state. Failure shows a dialog and leaves the page and its form in place.
 */
import { Component, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { DefaultErrorMessage } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { ContactsActions, contactsFeature } from '../../../data/contacts/contacts.slice';
import { ContactType } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { PayeeNicknameInputComponent } from '../../../design-system/inputs/payment-inputs/payee-nickname-input.component';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';

/** Another name for a payee in the address book. */
@Component({
  selector: 'zt-send-money-rename-contact',
  imports: [ActionPageComponent, InputAutofocusDirective, PayeeNicknameInputComponent],
  template: `
    <zt-action-page
      headerTitle="Rename contact"
      actionText="Save"
      theme="v2"
      [controlGroup]="contactForm"
      [actionButtonDisabled]="isUnchanged()"
      [loading]="contactEditing()"
      (action)="save()"
    >
      <zt-payee-nickname-input
        #nickname
        label="Nickname"
        theme="v2"
        [showLabel]="true"
        [controlGroup]="contactForm"
        [zt-input-autofocus]="nickname"
      />
    </zt-action-page>
  `,
})
export class SendMoneyRenameContactPage {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /** A save empties the selection. */
  private readonly contact = this.store.selectSignal(contactsFeature.selectSelectedContact)();
  protected readonly contactEditing = this.store.selectSignal(contactsFeature.selectContactEditing);
  private readonly failed = this.store.selectSignal(contactsFeature.selectContactEditingError);
  private readonly succeeded = this.store.selectSignal(contactsFeature.selectContactEditingSuccess);
  /**
   * Empty without a selected contact, in which case `save` returns early as well.
   */
  private readonly initialName = this.contact?.name ?? '';
  /** What the slice tells before that is about an earlier change. */
  private saving = false;

  protected readonly contactForm = new FormGroup({
    payeeNickname: new FormControl(this.initialName),
  });
  /**
   * `valueChanges` emits on later edits alone, so the signal needs the starting value. As a signal
   * the text can drive the `computed` below, which wouldn't react to the control's plain `value`.
   */
  private readonly typed = toSignal(this.contactForm.controls.payeeNickname.valueChanges, {
    initialValue: this.initialName,
  });
  /**
   * Empty text and bare spaces count as unchanged too, which keeps the button disabled. Typing the
   * initial name again disables it once more.
   */
  protected readonly isUnchanged = computed(
    () => !this.typed()?.trim() || this.typed() === this.initialName,
  );

  constructor() {
    effect(() => {
      // Both signals are read before `saving` is tested. That flag is a plain field, so if it came
      // first and were false, the effect would have read no signal and would not run again.
      const [succeeded, failed] = [this.succeeded(), this.failed()];
      if (this.saving && (succeeded || failed)) {
        // Cleared before acting, so that one save reports one outcome, even when the reset in
        // `leave` changes the signals again.
        this.saving = false;
        // Untracked, so that signals read while navigating or opening a dialog don't become
        // dependencies of this effect.
        untracked(() => void (succeeded ? this.leave() : this.reportFailure()));
      }
    });
  }

  protected save(): void {
    const name = this.contactForm.value.payeeNickname;
    if (!this.contact || !name) {
      return;
    }
    // Finds the key that belongs to the contact's type, so the event carries a readable name
    // instead of the raw value.
    const type = Object.entries(ContactType).find(
      ([, value]) => value === this.contact?.contactType,
    );
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.managePayee,
      'Contact renamed',
      `Contact type: ${type?.[0]}`,
    );
    this.store.dispatch(ContactsActions.editContact({ contact: { ...this.contact, name } }));
    // Effects run later and not within the dispatch, so the flag is up in time.
    this.saving = true;
  }

  /**
   * The way back is awaited, so the notice appears after it. The notice isn't awaited, so the
   * reset doesn't wait for it to close.
   */
  private async leave(): Promise<void> {
    await this.routingService.navigateBackward();
    void this.dialogService.show({ title: 'Saved', withButtons: false });
    this.store.dispatch(ContactsActions.editContactReset());
  }

  /**
   * The button has no handler of its own: a new attempt takes another press on Save, with the
   * typed name still in the form.
   */
  private reportFailure(): Promise<void> {
    return this.dialogService.show({
      type: 'error',
      message: DefaultErrorMessage,
      buttons: [{ text: 'Try again', role: 'cancel' }],
    });
  }
}
