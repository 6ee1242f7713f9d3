/*
 * Edits the name of the contact selected in the store and saves it through an action whose outcome
 * is awaited. The contact is read once when the page is built, so the selection has to be in place
 * before navigating here. While the edit is running, the saving signal disables going back and
 * puts the page in its loading state. Afterwards finish decides where to go and which dialog to
 * show, but just if the customer is still on this page.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { DefaultErrorMessage } from '../../../core/errors/default-texts';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { injectOutcome } from '../../../core/store/outcome';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { contactHelpers } from '../../../data/contacts/contact-helpers';
import { ContactsActions, contactsFeature } from '../../../data/contacts/contacts.slice';
import { ContactType } from '../../../data/payments/payments';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { InputAutofocusDirective } from '../../../design-system/inputs/input-autofocus/input-autofocus.directive';
import { PayeeNicknameInputComponent } from '../../../design-system/inputs/payment-inputs/payee-nickname-input.component';

/** Another name for the payee that is selected. Send money opens it too. */
@Component({
  selector: 'page-address-book-rename-payee',
  imports: [ActionPageComponent, InputAutofocusDirective, PayeeNicknameInputComponent],
  template: `
    <zt-action-page
      theme="v2"
      heading="Rename contact"
      actionText="Save"
      [controlGroup]="form"
      [loading]="saving()"
      [disableBackButton]="saving()"
      [actionButtonDisabled]="unchanged()"
      (action)="save()"
    >
      <zt-payee-nickname-input
        #field
        theme="v2"
        [zt-input-autofocus]="field"
        [controlGroup]="form"
      />
    </zt-action-page>
  `,
})
export class AddressBookRenamePayeePage {
  private readonly store = inject(Store);
  private readonly outcomeOf = injectOutcome();
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);

  /**
   * The trailing call reads the signal once, so this is a snapshot and not a signal. Later changes
   * in the store leave it alone, which keeps the old name available for comparing and for the
   * before value in save.
   */
  private readonly contact = this.store.selectSignal(contactsFeature.selectSelectedContact)();
  protected readonly saving = this.store.selectSignal(contactsFeature.selectContactEditing);

  private readonly nickname = new FormControl(this.contact?.name ?? '', { nonNullable: true });
  protected readonly form = new FormGroup({ payeeNickname: this.nickname });
  /**
   * The valueChanges stream does not emit the value a control starts with, so it is given here as
   * the initial value. Turning the stream into a signal lets unchanged recompute as the customer
   * types.
   */
  private readonly typed = toSignal(this.nickname.valueChanges, {
    initialValue: this.nickname.value,
  });
  /**
   * Surrounding spaces do not count as a change: with the name Sam, typing Sam and a space still
   * leaves Save disabled. Without a contact the comparison is never true, and save returns early
   * instead.
   */
  protected readonly unchanged = computed(() => this.typed().trim() === this.contact?.name);

  protected async save(): Promise<void> {
    if (!this.contact) {
      return;
    }
    const type = contactHelpers.getContactTileType(this.contact);
    // Looks the enum up backwards, from value to key, so that analytics receive a readable name
    // instead of the raw value.
    const typeName = Object.entries(ContactType).find(([, value]) => value === type)?.[0];
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.managePayee,
      'Contact renamed',
      `Contact type: ${typeName}`,
    );
    // Taken before the wait, so that the check afterwards can tell whether the customer has moved
    // on meanwhile.
    const isStillHere = this.whereabouts.note();
    const { type: outcome } = await this.outcomeOf(
      ContactsActions.editContact({
        contact: { ...this.contact, name: this.nickname.value.trim() },
        before: this.contact,
      }),
      ContactsActions.editContactSuccess,
      ContactsActions.editContactError,
    );
    // Without this check a late answer could navigate away from, or put a dialog over, a page that
    // has nothing to do with the renaming.
    if (isStillHere()) {
      await this.finish(outcome === ContactsActions.editContactSuccess.type);
    }
  }

  /**
   * Navigation comes first and is awaited, so the dialog appears over the page the customer ends
   * on. After a failure there is no navigation, and the typed name stays in the form for another
   * try.
   */
  private async finish(saved: boolean): Promise<void> {
    if (saved && this.routingService.getPreviousPage()?.url === PageKey.AddressBookSearchPage) {
      // What was searched for may have gone with the old name.
      await this.routingService.navigateBackToPageInHistory(PageKey.AddressBookPage);
    } else if (saved) {
      // Any other previous page is simply returned to, which also suits callers outside the
      // address book.
      await this.routingService.navigateBackward();
    }
    await this.dialogService.show(
      saved
        ? { title: 'Saved', withButtons: false }
        : { type: 'error', message: DefaultErrorMessage, buttons: [{ text: 'Try again' }] },
    );
  }
}
