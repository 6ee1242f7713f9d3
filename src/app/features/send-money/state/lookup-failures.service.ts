import { effect, inject, Service, untracked } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { PaymentErrorCode, PaymentLookupErrorCode } from '../../../core/errors/error-codes';
import type { ErrorText } from '../../../core/errors/error-code-message';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { ContactsActions } from '../../../data/contacts/contacts.slice';
import type { StatusMessage } from './send-money-state';
import { SendMoneyStore } from './send-money.store';

/** Look-up failures that the page or the review deals with. */
const expectedLookupErrors: readonly (string | null)[] = [
  PaymentLookupErrorCode.PayIdNotFound,
  PaymentLookupErrorCode.BsbDoesNotSupportNpp,
  PaymentErrorCode.matrixInvalidBillerCode,
];

/** Says that a payee could not be looked up, where no page does: at once, or before money is sent. */
@Service()
export class LookupFailuresService {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);

  constructor() {
    effect((onCleanup) => {
      const code = this.sendMoneyStore.lookupErrorCode();
      const message = this.sendMoneyStore.lookupErrorMessage();
      if (!code && !message) {
        return;
      }
      const dialog = untracked(() =>
        this.isExplained(code) ? null : this.createLookupErrorDialog(message),
      );
      let outdated = false;
      void dialog?.then((created) => (outdated ? created.remove() : created.present()));
      onCleanup(() => {
        outdated = true;
        void dialog?.then((created) => created.dismiss());
      });
    });
  }

  /** For a saved payee who can't be found now, whom nothing is sent to. True: back to the payment. */
  async explainBeforePayment(): Promise<boolean> {
    const { isPayId, lookupErrorCode, lookupErrorMessage, toExternalContact } = this.sendMoneyStore;
    if (isPayId() && lookupErrorCode() === PaymentLookupErrorCode.PayIdNotFound) {
      const answer = await this.dialogService.query({
        title: 'PayID not found',
        message: 'Please check the details or try sending money with their bank account details.',
        type: 'error',
        buttonsStacked: true,
        buttons: [{ text: 'Delete contact' }, { text: 'Back', secondary: true }],
      });
      const contactId = toExternalContact()?.contactId;
      if (answer === 'Delete contact' && contactId) {
        this.store.dispatch(ContactsActions.deleteContact({ contactId }));
        await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
        return false;
      }
    } else {
      await this.dialogService.query({
        ...toDialogText(lookupErrorMessage()),
        type: 'error',
        buttons: [{ text: 'Back' }],
      });
    }
    return true;
  }

  private isExplained(code: string | null): boolean {
    const page = this.routingService.getCurrentNavigation()?.url;
    return (
      !this.sendMoneyStore.lookupDetail() ||
      expectedLookupErrors.includes(code) ||
      page === PageKey.SendMoneyNewPayIdContactPage ||
      (code === PaymentLookupErrorCode.BsbNotFound && page === PageKey.SendMoneyNewBsbContactPage)
    );
  }

  private createLookupErrorDialog(message: StatusMessage): Promise<HTMLIonPopoverElement> {
    return this.dialogService.create({
      ...DefaultErrorDialog,
      ...(message && toDialogText(message)),
      buttonsStacked: true,
      buttons: [
        { text: 'Retry', role: 'retry', handler: () => this.retryLookup() },
        {
          text: 'Cancel',
          role: 'leave',
          secondary: true,
          isCancel: true,
          handler: () => this.cancelLookup(),
        },
      ],
    });
  }

  private async retryLookup(): Promise<void> {
    const store = this.sendMoneyStore;
    const [biller, payId, bsb] = [
      store.lookupBpayBillerDetails(),
      store.lookupPayIdDetails(),
      store.lookupBsbDetails(),
    ];
    // The dialog goes with the failure.
    store.resetLookupState();
    const lookup = biller
      ? store.lookupBpayBiller(biller)
      : payId
        ? store.lookupPayId(payId)
        : bsb && store.lookupBsb({ bsb: bsb.bsb });
    if (lookup) {
      lookup.catch(() => undefined);
      await this.routingService.navigateToLoading({
        loading$: store.lookupLoading$,
        loaded$: store.lookupSuccess$,
        error$: store.lookupErrorMessage$,
        animated: false,
        loadedAction: () => void this.routingService.navigateBackward(false),
        errorAction: () => void this.routingService.navigateBackward(false),
      });
    }
  }

  private async cancelLookup(): Promise<void> {
    this.sendMoneyStore.resetLookupState();
    await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
  }
}

const toDialogText = (text: StatusMessage) =>
  typeof text === 'string' || !text
    ? { message: text || DefaultErrorDialog.message }
    : { title: (text as ErrorText).header, message: (text as ErrorText).message };
