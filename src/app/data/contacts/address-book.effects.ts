/*
 * Carries the contact actions to the back end and turns the outcomes into success or error
 * actions, from which the slice updates its flags and list. Creating and editing end by asking for
 * the whole list again, whereas a deletion hands on the id by which the slice drops the contact.
 * Two more effects dispatch nothing: they listen for those outcomes and tell the customer in a
 * dialog.
 */
import { inject, Service } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { concatMap, filter, map, mergeMap, switchMap, tap } from 'rxjs';
import { DefaultErrorDialog, UserCancelledErrorMessage } from '../../core/errors/default-texts';
import { FeatureErrorCode } from '../../core/errors/error-codes';
import { orAsk } from '../../core/errors/or-ask';
import { plainTextToHtml } from '../../core/helpers/plain-text';
import { withChanges } from '../../core/helpers/with-changes';
import { BackdropService } from '../../core/overlays/backdrop.service';
import { DialogService } from '../../core/overlays/dialog.service';
import { WhereaboutsService } from '../../core/routing/whereabouts.service';
import { callEffect, ignoreRepeats } from '../../core/store/call-effect';
import { saveChange } from '../../core/store/save-change';
import { HapticsService } from '../../device/haptics.service';
import { StepUpCancelled, StepUpService } from '../security-code/step-up.service';
import { ContactsApiService } from './contacts-api.service';
import { contactHelpers } from './contact-helpers';
import { ContactsActions } from './contacts.slice';

@Service()
export class AddressBookEffects {
  private readonly contactsService = inject(ContactsApiService);
  private readonly stepUpService = inject(StepUpService);
  private readonly dialogService = inject(DialogService);
  private readonly backdropService = inject(BackdropService);
  private readonly haptics = inject(HapticsService);
  private readonly whereabouts = inject(WhereaboutsService);

  /**
   * With switchMap a newer request for the list replaces the one under way. A list fetched before
   * a deletion could bring the deleted contact back, because getAllContactsSuccess replaces the
   * contacts whole; hence the two other actions that change them are named in outdatedBy.
   */
  readonly getAllContacts$ = callEffect(
    ContactsActions.getAllContacts,
    switchMap,
    () => this.contactsService.getContacts(),
    {
      // A reply without contacts counts as an empty list.
      success: ({ contacts = [] }) =>
        ContactsActions.getAllContactsSuccess({ contactsList: contacts }),
      failure: ({ message }) => ContactsActions.getAllContactsError({ error: message }),
      outdatedBy: [ContactsActions.deleteContactSuccess, ContactsActions.setContacts],
    },
  );

  readonly createContact$ = callEffect(
    ContactsActions.createContact,
    ignoreRepeats,
    ({ contact, afterPayment }) => {
      // The payee is looked up by its payment details, since a new contact has no id to search
      // for. Both saves below, with and without the code, are piped through it.
      const orFind = orAsk(this.contactsService.getContacts(), ({ contacts }) =>
        contacts?.find((held) => contactHelpers.isSamePayee(held, contact)),
      );
      // The first argument is the plain save; the second builds the save that carries the code,
      // once there is one.
      return this.stepUpService.withCode(
        this.contactsService.addContact(contact).pipe(orFind),
        (otp) => this.contactsService.validateContact({ contact, otp }).pipe(orFind),
        { inBackground: afterPayment },
      );
    },
    {
      // The order matters: createContactSuccess sets allContactsLoading to false and
      // getAllContacts starts the loading again. The other way round, the flag would be cleared
      // while the list is still on its way.
      success: (contact) => [
        ContactsActions.createContactSuccess({ contact }),
        ContactsActions.getAllContacts(),
      ],
      // Pages wait for a text: a failure without a code must have one too.
      failure: ({ code, message }, { afterPayment, contact }, failed) =>
        ContactsActions.createContactError({
          error: failed instanceof StepUpCancelled ? UserCancelledErrorMessage : code || message,
          unsaved: afterPayment ? contact.name || 'this payee' : undefined,
        }),
      reload: () => ContactsActions.getAllContacts(),
    },
  );

  /**
   * Only a create after a payment fills `unsaved`, so failures on a page that waits for them are
   * left to that page. A customer who gave no code, or whose payee is in the list already, is told
   * nothing here. The dialog is not awaited, so the stream goes on to the next failure meanwhile.
   */
  readonly tellOfUnsavedPayee$ = createEffect(
    () =>
      inject(Actions).pipe(
        ofType(ContactsActions.createContactError),
        filter(
          ({ error, unsaved }) =>
            !!unsaved &&
            error !== UserCancelledErrorMessage &&
            error !== FeatureErrorCode.PayeeAlreadyExists,
        ),
        tap(({ unsaved = '' }) => void this.tellOfUnsaved(unsaved)),
      ),
    { dispatch: false },
  );

  /** Without an answer the list tells whether the contact is gone. */
  readonly deleteContact$ = callEffect(
    ContactsActions.deleteContact,
    mergeMap,
    ({ contactId }) =>
      this.contactsService
        .deleteContact(contactId)
        .pipe(
          orAsk(
            this.contactsService.getContacts(),
            ({ contacts }) => contacts?.every((contact) => contact.contactId !== contactId),
            { evenIfRefused: true },
          ),
        ),
    {
      // The id comes from the action, as the result of the call is not used; the slice filters its
      // contacts by it.
      success: (_, { contactId }) => ContactsActions.deleteContactSuccess({ contactId }),
      failure: ({ message }) => ContactsActions.deleteContactError({ error: message }),
      reload: () => ContactsActions.getAllContacts(),
    },
  );

  /** The screen has been dimmed since the customer was asked. */
  readonly tellOfDeletion$ = createEffect(
    () =>
      inject(Actions).pipe(
        ofType(ContactsActions.deleteContactSuccess, ContactsActions.deleteContactError),
        tap(({ type }) => {
          // Both outcomes arrive in this one stream, so the action's type tells them apart.
          const isDeleted = type === ContactsActions.deleteContactSuccess.type;
          if (isDeleted) {
            void this.haptics.success();
          }
          // ContactDeletionService leaves the backdrop up once the customer has confirmed, so it
          // has to be hidden here, after either outcome and not before the dialog has gone.
          void this.dialogService.show(
            isDeleted ? { message: 'Contact deleted', withButtons: false } : DefaultErrorDialog,
            { didDismiss: () => this.backdropService.hide() },
          );
        }),
      ),
    { dispatch: false },
  );

  /**
   * With concatMap edits run one after another, so a second edit reads the list only after the
   * first has finished, and builds on what that one saved.
   */
  readonly editContact$ = callEffect(
    ContactsActions.editContact,
    concatMap,
    ({ contact, before }) => {
      // Reads the contact afresh, as it may have changed since the page took its copy. When the
      // list is absent or lacks the id, the copy from before the edit stands in.
      const held$ = this.contactsService
        .getContacts()
        .pipe(
          map(
            ({ contacts }) =>
              contacts?.find(({ contactId }) => contactId === contact.contactId) ?? before,
          ),
        );
      return saveChange(held$, {
        change: (held) => withChanges(held, before, contact),
        save: (changed) => this.contactsService.editContact(contact.contactId ?? '', changed),
      });
    },
    {
      // The reset must come first: it sets the edit flags back to idle and clears the selected
      // contact. After editContactSuccess it would wipe out the success that pages read.
      success: (payload) => [
        ContactsActions.editContactReset(),
        ContactsActions.editContactSuccess({ payload }),
        ContactsActions.getAllContacts(),
      ],
      failure: ({ message }) => ContactsActions.editContactError({ error: message }),
      reload: () => ContactsActions.getAllContacts(),
    },
  );

  /** By now the customer may be about to pay somebody else. */
  private async tellOfUnsaved(name: string): Promise<void> {
    // Waits before the dialog opens, so that it does not cut into whatever the customer is doing.
    await this.whereabouts.atRest();
    await this.dialogService.show({
      message: `We couldn't save ${plainTextToHtml(name)} to your contacts.`,
      type: 'info',
    });
  }
}
