import { inject, Service } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { Store } from '@ngrx/store';
import { filter, firstValueFrom } from 'rxjs';
import { BackButtonPriority } from '../../core/overlays/back-button-priority';
import { BackdropService } from '../../core/overlays/backdrop.service';
import type { DialogData } from '../../core/overlays/dialog-data';
import { DialogService } from '../../core/overlays/dialog.service';
import { InAppLoaderService } from '../../core/overlays/in-app-loader.service';
import type { Contact } from './contact';
import { ContactsActions, contactsFeature } from './contacts.slice';

const deleteText = 'Delete';
const deleteContactText = 'Delete contact';

/** Asks before a payee is deleted. */
@Service()
export class ContactDeletionService {
  private readonly store = inject(Store);
  private readonly platform = inject(Platform);
  private readonly dialogService = inject(DialogService);
  private readonly backdropService = inject(BackdropService);
  private readonly inAppLoaderService = inject(InAppLoaderService);

  confirmDelete(contact: Contact): Promise<void> {
    return this.ask(contact, {
      type: 'error',
      icon: 'alert',
      title: `Are you sure you want to delete ${contact.name}?`,
      buttons: [{ text: deleteText }, { text: 'No, go back', secondary: true }],
    });
  }

  /** Money goes to an own account by transfer: the payee is a mistake. */
  confirmDeleteInternalAccount(contact: Contact): Promise<void> {
    return this.ask(contact, {
      type: 'error',
      title: "Looks like you've selected your own account",
      message: 'These account details match the details of one of your own accounts.',
      buttons: [{ text: deleteContactText }, { text: 'Cancel', secondary: true }],
    });
  }

  /** The screen stays dimmed until the outcome has been told. */
  private async ask(contact: Contact, question: DialogData): Promise<void> {
    await this.backdropService.show();
    const answer = await this.dialogService.query({ ...question, buttonsStacked: true });
    if (contact.contactId && (answer === deleteText || answer === deleteContactText)) {
      await this.delete(contact.contactId);
    } else {
      this.backdropService.hide();
    }
  }

  /** On a bad line it takes a while. */
  private async delete(contactId: string): Promise<void> {
    const loader = this.inAppLoaderService.show({
      data: {
        loadingText: 'Just a sec...',
        textColor: 'color-neutral-0',
        backgroundColor: '', // the screen is dimmed already
      },
    });
    const back = this.platform.backButton.subscribeWithPriority(
      BackButtonPriority.Held,
      () => undefined,
    );
    this.store.dispatch(ContactsActions.deleteContact({ contactId }));
    // A log-out ends it, too: the loader would lie over the start page for ever.
    await firstValueFrom(
      this.store
        .select(contactsFeature.selectContactDeleting)
        .pipe(filter((deleting) => !deleting)),
    );
    back.unsubscribe();
    await (await loader).dismiss();
  }
}
