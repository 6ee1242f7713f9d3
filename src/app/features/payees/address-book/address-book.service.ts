/*
 * Prepares the store for a payment or transfer and then opens the page where it continues. Each
 * start first clears the details of earlier transactions, then dispatches the payee or account,
 * and navigates last, so the next page finds its data in the store. Contacts are handled by their
 * kind, which decides the payee's shape and the first page. The service also offers the rename and
 * delete options for contact lists and saves a new payee without paying.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { UserCancelledErrorMessage } from '../../../core/errors/default-texts';
import { FeatureErrorCode } from '../../../core/errors/error-codes';
import { PaymentLoadingDelay } from '../../../core/model/app-constants';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { accountHelpers } from '../../../data/accounts/account-helpers';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import type { Contact } from '../../../data/contacts/contact';
import { contactHelpers } from '../../../data/contacts/contact-helpers';
import { ContactDeletionService } from '../../../data/contacts/contact-deletion.service';
import { ContactsActions } from '../../../data/contacts/contacts.slice';
import { createNewContact } from '../../../data/earlier-payment/payee-contact';
import type { PaymentPayee } from '../../../data/earlier-payment/payment-payee';
import { EarlierPaymentActions } from '../../../data/earlier-payment/payment.actions';
import { paymentSlice } from '../../../data/earlier-payment/payment.slice';
import { PaymentDialog } from '../../../data/payments/payment-dialogs';
import { ContactType, InternalOrExternal, PaymentType } from '../../../data/payments/payments';
import { SEND_MONEY } from '../../../data/payments/send-money-start';
import { ScheduledPaymentsActions } from '../../../data/scheduled-payments/scheduled-payments.actions';
import { TransfersActions } from '../../../data/transfers/transfers.actions';
import type { ItemOption } from '../../../design-system/display/contact-tile/account-list.component';
import { PaymentAnalyticsLabel } from '../earlier-payment-analytics';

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
  private readonly contactDeletionService = inject(ContactDeletionService);
  private readonly trackingService = inject(TrackingService);
  private readonly sendMoney = inject(SEND_MONEY);

  private readonly successOf = injectSuccess();
  private readonly payment = this.store.selectSignal(paymentSlice.selectPaymentState);
  private readonly ownAccounts = this.store.selectSignal(accountsFeature.selectInternalAccounts);

  /**
   * Shared by the lists that show contacts, so renaming and deleting behave the same wherever the
   * options are used.
   */
  readonly contactOptions: ItemOption[] = [
    {
      icon: 'edit',
      label: 'Rename contact',
      type: 'primary',
      onAction: (contact) => this.renameContact(contact),
    },
    {
      icon: 'trash',
      label: 'Delete contact',
      type: 'danger',
      onAction: (contact) => void this.contactDeletionService.confirmDelete(contact),
    },
  ];

  /** False where no own account can: the customer is offered one. */
  checkCanPayOthers(): boolean {
    // One suitable account is enough. The result is computed from the signal on each call, so a
    // newly opened account counts as soon as it is in the store.
    const canPay = this.ownAccounts().some(({ type }) =>
      accountHelpers.canAccountPayToExternal(type),
    );
    if (!canPay) {
      // This makes the check more than a question: a false result has already started the send
      // money flow. Callers should just return and show nothing of their own.
      void this.sendMoney.startSendMoney({ internalOrExternal: InternalOrExternal.EXTERNAL });
    }
    return canPay;
  }

  /**
   * Starts a payment to somebody not yet saved. It does not check for an account that can pay, so
   * callers do that first, as choosePaymentMethod does.
   */
  goToNewPayee(paymentType: PaymentType): void {
    // The table is partial. For a type without an entry both values are undefined, and then the
    // old details are cleared but no page opens.
    const [page, label] = newPayees[paymentType] ?? [];
    this.clearTransactionDetails();
    if (page && label) {
      this.store.dispatch(EarlierPaymentActions.setPaymentType({ payload: paymentType }));
      this.store.dispatch(EarlierPaymentActions.addAddingNewPayee());
      this.open(page, label);
    }
  }

  goToContactPayment(contact: Contact): void {
    // Checked before anything is cleared, so a refused payment leaves the current transaction
    // state as it was.
    if (!this.checkCanPayOthers()) {
      return;
    }
    this.clearTransactionDetails();
    // The first payment method alone is used. The empty object keeps the destructuring from
    // throwing when a contact has none.
    const { domestic, biller } = contact.paymentMethods[0] ?? {};
    const { contactId, name } = contact;
    switch (contactHelpers.getContactTileType(contact)) {
      case ContactType.bsbAccount: {
        // The assertion relies on the tile type: a contact classed as a BSB account is expected to
        // have domestic details. The same holds for the biller and PayID cases below.
        const { accountBsb: bsb = '', accountNumber } = domestic!;
        this.selectPayee(PaymentType.BSB, { contactId, accountName: name, accountNumber, bsb });
        // The stored contact brings just the BSB, so its details are looked up now, before the
        // amount page opens.
        this.store.dispatch(EarlierPaymentActions.lookupBSB({ payload: bsb }));
        this.open(
          PageKey.PaymentAmountAndFromAccountPage,
          PaymentAnalyticsLabel.existingBsbContact,
        );
        break;
      }
      case ContactType.biller: {
        const { bpayBillerCode, bpayBillerName, bpayCrn } = biller!;
        // The contact's name becomes the biller's nickname, while the biller keeps its own name. A
        // stored CRN fills both reference fields; without one the spread adds nothing and neither
        // key exists on the payee.
        this.selectPayee(PaymentType.BPay, {
          contactId,
          bpayBillerCode,
          bpayBillerName,
          bpayBillerNickname: name,
          ...(bpayCrn && { bpayCrn, bpayReferenceNumber: bpayCrn }),
        });
        // With a stored CRN the customer goes straight to the amount. Without one the reference
        // number page comes first, as the payment still needs it.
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
        // Both PayID kinds share this branch, since the type travels along with the value and
        // tells them apart later.
        const { payIdIdentifier: value, payIdType: type } = domestic!;
        this.selectPayee(PaymentType.PayId, { contactId, name, payIdNickname: name, type, value });
        // Opens the PayID page and not the amount page, unlike a BSB contact, which goes to the
        // amount directly.
        this.open(PageKey.PaymentPayIdPage, PaymentAnalyticsLabel.existingPayIdContact);
        break;
      }
    }
  }

  /**
   * Moves money between own accounts, so the check for paying others does not apply. The account
   * number is optional for callers and defaults to an empty string.
   */
  goToTransfer(accountId: string, accountNumber = ''): void {
    this.clearTransactionDetails();
    this.store.dispatch(
      TransfersActions.selectToAccount({ payload: { accountId, accountNumber } }),
    );
    this.open(PageKey.TransferAmountAndFromAccountPage, PaymentAnalyticsLabel.startTransfer);
  }

  /** Saves the payee of the payment without paying. A security code that the bank wants belongs to it. */
  saveContactWithoutPay(): void {
    // Built from the payment state as it is at this moment. If no contact can be made from it, the
    // customer gets a general error and no loading page is opened.
    const contact = createNewContact(this.payment());
    if (!contact) {
      void this.dialogService.show(PaymentDialog.genericErrorInfoDialog);
      return;
    }
    void this.routingService.navigateToLoading({
      backgroundColor: 'color-purple-darker',
      loadingText: 'Adding new contact ...',
      delayLoading: PaymentLoadingDelay,
      // The promise settles on whichever of the success and error actions arrives, which leads the
      // loading page to loadedAction or errorAction.
      load: () =>
        this.successOf(
          ContactsActions.createContact({ contact }),
          ContactsActions.createContactSuccess,
          ContactsActions.createContactError,
        ),
      loadedAction: () => this.contactAdded(),
      // The error reaches this callback untyped. The cast lets it be compared with the known
      // codes, and an unknown one ends in the general dialog.
      errorAction: (code) => this.addContactErrored(code as string),
    });
  }

  private renameContact(contact: Contact): void {
    // Selecting has to come before navigating, because the route's guard and the rename page both
    // read the selected contact.
    this.store.dispatch(ContactsActions.selectContact(contact));
    void this.routingService.navigateForward(PageKey.AddressBookRenamePayeePage);
  }

  /**
   * Transfers, payments and scheduled payments keep their state in separate places, so all three
   * are reset. Call it before selecting a payee or account, or the reset may undo the selection.
   */
  private clearTransactionDetails(): void {
    this.store.dispatch(TransfersActions.startTransfer());
    this.store.dispatch(EarlierPaymentActions.startTransaction());
    this.store.dispatch(ScheduledPaymentsActions.resetScheduledPaymentState());
  }

  private selectPayee(type: PaymentType, payee: PaymentPayee): void {
    this.store.dispatch(EarlierPaymentActions.selectPayee({ payload: payee }));
    this.store.dispatch(EarlierPaymentActions.setPaymentType({ payload: type }));
  }

  /**
   * The last step of each start: the store must be ready by now, as the page that opens works from
   * it.
   */
  private open(page: string, label: PaymentAnalyticsLabel): void {
    this.trackingService.trackButton(label);
    void this.routingService.navigateForward(page);
  }

  private async contactAdded(): Promise<void> {
    // Awaited so that the confirmation appears over the root page. Going to the root also leaves
    // the finished payee pages behind.
    await this.routingService.navigateToRoot();
    await this.dialogService.show(PaymentDialog.contactSavedDialog);
  }

  /**
   * Leaves the loading page first, so the customer is back at the details when the dialog appears.
   */
  private async addContactErrored(code: string): Promise<void> {
    await this.routingService.navigateBackward();
    // A cancellation was the customer's own choice, so it returns quietly. An already existing
    // payee gets its own dialog, and other codes share the general one.
    if (code !== UserCancelledErrorMessage) {
      await this.dialogService.show(
        code === FeatureErrorCode.PayeeAlreadyExists
          ? PaymentDialog.payeeExistsDialog
          : PaymentDialog.genericErrorInfoDialog,
      );
    }
  }
}
