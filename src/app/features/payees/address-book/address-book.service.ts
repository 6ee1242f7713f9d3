import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureErrorCode } from '../../../core/errors/error-codes';
import { AnalyticsParameterKey } from '../../../core/model/analytics';
import { PaymentLoadingDelay } from '../../../core/model/app-constants';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { BackdropService } from '../../../core/overlays/backdrop.service';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import type { Contact } from '../../../data/contacts/contact';
import { contactHelpers } from '../../../data/contacts/contact-helpers';
import { ContactsActions, contactsFeature } from '../../../data/contacts/contacts.slice';
import { createNewContact } from '../../../data/earlier-payment/payee-contact';
import type { PaymentPayee } from '../../../data/earlier-payment/payment-payee';
import { TransactionsActions } from '../../../data/earlier-payment/payment.actions';
import { paymentSlice } from '../../../data/earlier-payment/payment.slice';
import { PaymentDialog } from '../../../data/payments/payment-dialogs';
import { ContactType, PaymentType } from '../../../data/payments/payments';
import { ScheduledPaymentsActions } from '../../../data/scheduled-payments/scheduled-payments.actions';
import { TransfersActions } from '../../../data/transfers/transfers.actions';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { ActionSheetPayeeDetailPage } from '../../../design-system/display/contact-tile/manage-contact.page';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { PaymentAnalyticsLabel } from '../../../device/telemetry/earlier-payment-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';

/** By the type of the payment: its first page, and what analytics call it. */
const newPayees: Partial<Record<PaymentType, [page: string, label: PaymentAnalyticsLabel]>> = {
  [PaymentType.BSB]: [PageKey.PaymentBsbAccountNumberPage, PaymentAnalyticsLabel.newBsbContact],
  [PaymentType.PayId]: [PageKey.PaymentPayIdPage, PaymentAnalyticsLabel.newPayIdContact],
  [PaymentType.BPay]: [PageKey.PaymentBpayBillerCodePage, PaymentAnalyticsLabel.newBpayContact],
};

/** Starts payments and transfers on the earlier pages, and looks after the customer's payees. */
@Service()
export class AddressBookService {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly backdropService = inject(BackdropService);
  private readonly trackingService = inject(TrackingService);

  private readonly payment = this.store.selectSignal(paymentSlice.selectPaymentState);

  goToNewPayee(paymentType: PaymentType): void {
    const [page, label] = newPayees[paymentType] ?? [];
    this.clearTransactionDetails();
    if (page && label) {
      this.store.dispatch(TransactionsActions.setPaymentType({ payload: paymentType }));
      this.store.dispatch(TransactionsActions.addAddingNewPayee());
      this.open(page, label);
    }
  }

  goToContactPayment(contact: Contact): void {
    this.clearTransactionDetails();
    this.store.dispatch(ContactsActions.selectContact(contact));
    const { domestic, biller } = contact.paymentMethods[0] ?? {};
    const { name } = contact;
    switch (contactHelpers.getContactTileType(contact)) {
      case ContactType.bsbAccount: {
        const { accountBsb: bsb = '', accountNumber } = domestic!;
        this.selectPayee(PaymentType.BSB, { accountName: name, accountNumber, bsb });
        this.store.dispatch(TransactionsActions.lookupBSB({ payload: bsb }));
        this.open(
          PageKey.PaymentAmountAndFromAccountPage,
          PaymentAnalyticsLabel.existingBsbContact,
        );
        break;
      }
      case ContactType.biller: {
        const { bpayBillerCode, bpayBillerName, bpayCrn } = biller!;
        this.selectPayee(PaymentType.BPay, {
          bpayBillerCode,
          bpayBillerName,
          bpayBillerNickname: name,
          ...(bpayCrn && { bpayCrn, bpayReferenceNumber: bpayCrn }),
        });
        this.open(
          bpayCrn
            ? PageKey.PaymentAmountAndFromAccountPage
            : PageKey.PaymentBpayReferenceNumberPage,
          PaymentAnalyticsLabel.existingBpayContact,
        );
        break;
      }
      case ContactType.payId:
      case ContactType.payIdPhone: {
        const { payIdIdentifier: value, payIdType: type } = domestic!;
        this.selectPayee(PaymentType.PayId, { name, payIdNickname: name, type, value });
        this.open(PageKey.PaymentPayIdPage, PaymentAnalyticsLabel.existingPayIdContact);
        break;
      }
    }
  }

  goToTransfer(accountId: string, accountNumber = ''): void {
    this.clearTransactionDetails();
    this.store.dispatch(
      TransfersActions.selectToAccount({ payload: { accountId, accountNumber } }),
    );
    this.open(PageKey.TransferAmountAndFromAccountPage, PaymentAnalyticsLabel.startTransfer);
  }

  /** Saves the payee of the payment without paying. A security code that the bank wants belongs to it. */
  saveContactWithoutPay(): void {
    const contact = createNewContact(this.payment());
    if (!contact) {
      void this.dialogService.show(PaymentDialog.genericErrorInfoDialog);
      return;
    }
    void this.routingService.navigateToLoading({
      backgroundColor: 'color-purple-darker',
      loadingText: 'Adding new contact ...',
      delayLoading: PaymentLoadingDelay,
      loading$: this.store.select(contactsFeature.selectContactCreating),
      loaded$: this.store.select(contactsFeature.selectContactCreated),
      error$: this.store.select(contactsFeature.selectContactCreatingError),
      loadingAction: () => this.store.dispatch(ContactsActions.createContact({ contact })),
      loadedAction: () => void this.contactAdded(),
      errorAction: (code) => void this.addContactErrored(code as string),
    });
  }

  async onManageContact(contact: Contact): Promise<void> {
    await this.backdropService.show();
    await this.actionSheetService.create(
      {
        actionSheetId: 'manage-contact',
        title: 'Manage contact',
        page: ActionSheetPayeeDetailPage,
        contact,
        items: [
          {
            text: 'Rename contact',
            value: 'rename',
            iconName: 'edit',
            handler: () => this.renameContact(contact),
          },
          {
            text: 'Delete contact',
            value: 'delete',
            iconName: 'trash',
            handler: () => this.confirmDelete(contact),
          },
        ],
      },
      { willDismiss: (result) => result?.item ?? this.backdropService.hide() },
    );
  }

  confirmDelete(contact: Contact): Promise<void> {
    return this.askToDelete(contact, {
      type: 'none',
      title: `Are you sure you want to delete ${contact.name}?`,
      buttons: [{ text: 'No, go back', secondary: true }, { text: 'Delete' }],
    });
  }

  /** Money goes to an own account by transfer: the payee is a mistake. */
  confirmDeleteInternalAccount(contact: Contact): Promise<void> {
    return this.askToDelete(contact, {
      type: 'error',
      title: "Looks like you've selected your own account",
      message: 'These account details match the details of one of your own accounts.',
      buttonsStacked: true,
      buttons: [{ text: 'Delete contact' }, { text: 'Cancel', secondary: true }],
    });
  }

  private renameContact(contact: Contact): void {
    this.backdropService.hide();
    this.store.dispatch(ContactsActions.selectContact(contact));
    void this.routingService.navigateForward(PageKey.AddressBookRenamePayeePage);
  }

  private async askToDelete(contact: Contact, question: DialogData): Promise<void> {
    await this.backdropService.show();
    const answer = await this.dialogService.query(question);
    if (answer?.startsWith('Delete') && contact.contactId) {
      this.store.dispatch(ContactsActions.deleteContact({ contactId: contact.contactId }));
    } else {
      this.backdropService.hide();
    }
  }

  private clearTransactionDetails(): void {
    this.store.dispatch(TransfersActions.startTransfer());
    this.store.dispatch(TransactionsActions.startTransaction());
    this.store.dispatch(ScheduledPaymentsActions.resetScheduledPaymentState());
    this.store.dispatch(ContactsActions.selectContact());
  }

  private selectPayee(type: PaymentType, payee: PaymentPayee): void {
    this.store.dispatch(TransactionsActions.selectPayee({ payload: payee }));
    this.store.dispatch(TransactionsActions.setPaymentType({ payload: type }));
  }

  private open(page: string, label: PaymentAnalyticsLabel): void {
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.buttonClick, {
      [AnalyticsParameterKey.Name]: label,
    });
    void this.routingService.navigateForward(page);
  }

  private async contactAdded(): Promise<void> {
    await this.routingService.navigateToRoot();
    await this.dialogService.show(PaymentDialog.contactSavedDialog);
    this.store.dispatch(ContactsActions.resetCreateContact());
  }

  private async addContactErrored(code: string): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show(
      code === FeatureErrorCode.PayeeAlreadyExists
        ? PaymentDialog.payeeExistsDialog
        : PaymentDialog.genericErrorInfoDialog,
    );
    this.store.dispatch(ContactsActions.resetCreateContact());
  }
}
