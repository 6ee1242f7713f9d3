/*
 * Tells the customer that a payee look-up failed and carries out what they choose. One dialog
 * offers a retry or leaves for the account list; the other explains the failure for a saved
 * contact and answers whether the caller may return to the payment. Both turn the status message
 * into dialog text in the same way.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { PaymentLookupErrorCode } from '../../../core/errors/error-codes';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import type { Contact } from '../../../data/contacts/contact';
import { ContactsActions } from '../../../data/contacts/contacts.slice';
import type { StatusMessage } from './send-money-state';
import type { LookupFailure } from './with-payee-lookups';

/** Says that a payee could not be looked up. */
@Service()
export class LookupFailuresService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);

  /** On the page that the payee belongs to. Whoever doesn't try again gives up the payment. */
  offerRetry(message: StatusMessage, retry: () => unknown): Promise<void> {
    // Later spreads win, so the message's own title and text replace the defaults.
    return this.dialogService.show({
      ...DefaultErrorDialog,
      ...toDialogText(message),
      buttonsStacked: true,
      buttons: [
        {
          text: 'Retry',
          role: 'retry',
          handler: async () => {
            // Awaited first, so that this dialog is gone before the retry can open another.
            await this.dialogService.dismiss();
            await retry();
          },
        },
        {
          text: 'Cancel',
          role: 'cancel',
          secondary: true,
          isCancel: true,
          handler: () =>
            this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true }),
        },
      ],
    });
  }

  /** For a saved payee who can't be found now, whom nothing is sent to. True: back to the payment. */
  async explainBeforePayment(
    { code, message }: LookupFailure,
    { contactId }: Contact,
  ): Promise<boolean> {
    if (code !== PaymentLookupErrorCode.PayIdNotFound) {
      await this.dialogService.query({
        ...toDialogText(message),
        type: 'error',
        buttons: [{ text: 'Back' }],
      });
      // Other failures offer nothing but Back, so the answer needs no check.
      return true;
    }
    const answer = await this.dialogService.query({
      title: 'PayID not found',
      message: 'Please check the details or try sending money with their bank account details.',
      type: 'error',
      buttonsStacked: true,
      buttons: [{ text: 'Delete contact' }, { text: 'Back', secondary: true }],
    });
    // The answer is compared with the button's text, so both must change together. A contact
    // without an id can't be deleted and counts as going back.
    if (answer !== 'Delete contact' || !contactId) {
      return true;
    }
    this.store.dispatch(ContactsActions.deleteContact({ contactId }));
    this.routingService.stopWaiting();
    await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
    // Tells the caller that the payment was left: the contact's deletion is dispatched and the
    // account list is already the root page.
    return false;
  }
}

/**
 * Null and the empty string both fall back to the default message; a string gives no title.
 */
const toDialogText = (text: StatusMessage) =>
  typeof text === 'string' || !text
    ? { message: text || DefaultErrorDialog.message }
    : { title: text.header, message: text.message };
