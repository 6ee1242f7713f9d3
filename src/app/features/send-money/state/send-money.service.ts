import { effect, inject, Service, untracked } from '@angular/core';
import { Store } from '@ngrx/store';
import { defer, filter, ignoreElements, merge, type Observable, Subject, take } from 'rxjs';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import { PaymentErrorCode, PaymentLookupErrorCode } from '../../../core/errors/error-codes';
import type { ErrorText } from '../../../core/errors/error-code-message';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { AnalyticsParameterKey } from '../../../core/model/analytics';
import { TimeoutErrorName } from '../../../core/model/app-constants';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import type { Contact } from '../../../data/contacts/contact';
import { ContactsActions } from '../../../data/contacts/contacts.slice';
import { buildPayIdResolveRequest } from '../../../data/contacts/new-contact';
import { PaymentDialog } from '../../../data/payments/payment-dialogs';
import {
  ContactType,
  InternalOrExternal,
  PayIdType,
  SettlementSystem,
} from '../../../data/payments/payments';
import type { StepUpOtp } from '../../../data/security-code/step-up.service';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { contactBpayDetails, contactPayIdDetails } from './payee-details';
import * as requests from './payment-requests';
import type { StatusMessage } from './send-money-state';
import { SendMoneyStore } from './send-money.store';
import { UnconfirmedPaymentError } from './with-payment-operations';

interface SendOptions {
  /** In place of the store's own, which may change while the payment is being sent. */
  settlementSystem?: SettlementSystem | null;
  /** The customer has agreed to the payee's new name. */
  externalContactVarianceAcknowledged?: boolean;
}

/** Look-up failures that the page or the review deals with. */
const expectedLookupErrors: readonly (string | null)[] = [
  PaymentLookupErrorCode.PayIdNotFound,
  PaymentLookupErrorCode.BsbDoesNotSupportNpp,
  PaymentErrorCode.matrixInvalidBillerCode,
];

/** Turns the prepared payment into a request, and asks what must be asked before and after it. */
@Service()
export class SendMoneyService {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly audit = this.store.selectSignal(clientStorageSelectors.selectAudit);
  /** The customer left a payment that had its code already: the code dialog must not outlive it. */
  private readonly left = new Subject<true>();

  constructor() {
    this.watchLookups();
  }

  /** Resolves when the request has been handed on; what becomes of it, the store tells. */
  async processSendMoney(requestId?: string, options: SendOptions = {}): Promise<void> {
    const { internalOrExternal, sendMoneyRequestId } = this.sendMoneyStore;
    try {
      const id = requestId ?? sendMoneyRequestId();
      if (!id) {
        throw new Error('sendMoneyRequestId required');
      }
      this.sendMoneyStore.patchSendMoneyDetails({ sendMoneyRequestId: id });
      if (internalOrExternal() === InternalOrExternal.INTERNAL) {
        this.processInternalTransfer(id);
      } else if (internalOrExternal() === InternalOrExternal.EXTERNAL) {
        await this.processExternalPayment(id, options);
      } else {
        throw new Error('Internal or External type not set');
      }
    } catch {
      // What is missing says nothing to the customer.
      this.left.next(true);
      await this.dialogService.show({
        message: 'Payment aborted due to insufficient payment information. Please try again later.',
        type: 'error',
        buttons: [{ text: 'OK' }],
      });
      await this.routingService.navigateToRoot();
    }
  }

  /** Looks up a payee whom the customer knows already, while they go on. Never fails. */
  async lookupContact({ contactType, paymentMethods }: Contact): Promise<void> {
    const { biller, domestic } = paymentMethods[0] ?? {};
    try {
      if (contactType === ContactType.bsbAccount && domestic?.accountBsb) {
        await this.sendMoneyStore.lookupBsb({ bsb: domestic.accountBsb });
      } else if (contactType === ContactType.biller && biller?.bpayBillerCode) {
        await this.sendMoneyStore.lookupBpayBiller(biller.bpayBillerCode);
      } else if (domestic?.payIdIdentifier) {
        const payId = domestic.payIdIdentifier;
        const type =
          contactType === ContactType.payIdPhone
            ? PayIdType.Phone
            : (buildPayIdResolveRequest(payId)?.type ?? PayIdType.Organisation);
        await this.sendMoneyStore.lookupPayId({ payId, type });
      }
    } catch {
      // The store has kept the failure.
    }
  }

  /** After a payment: the receipt, or a word on the page where it can be seen. */
  async handleProcessSendMoneySuccess(): Promise<void> {
    const { internalOrExternal, isInternalTransfer, isScheduled } = this.sendMoneyStore;
    if (this.featureFlagService.isFeatureEnabled('sendMoneyPaymentReceipt')) {
      this.trackClick(SendMoneyAnalyticsLabel.completedTransfer);
      const shown = await this.routingService.navigateForward(PageKey.SendMoneyPaymentReceiptPage, {
        routeAsRoot: true,
      });
      if (shown) {
        return;
      }
    }
    const dialog = this.getProcessSendMoneySuccessDialogData(internalOrExternal(), isScheduled());
    if (isScheduled()) {
      this.trackClick(
        isInternalTransfer()
          ? SendMoneyAnalyticsLabel.completedTransferScheduled
          : SendMoneyAnalyticsLabel.completedPaymentScheduled,
      );
      await this.showScheduledPayments();
    } else {
      this.trackClick(SendMoneyAnalyticsLabel.completedTransfer);
      await this.routingService.navigateForward(PageKey.AccountListPage, { routeAsRoot: true });
    }
    void this.dialogService.show(dialog);
    this.sendMoneyStore.resetAllSendMoneyState();
  }

  /**
   * After a payment that isn't done. Unless the bank said no, it may go out: the customer must not return
   * to a page that would send it again.
   */
  async handleProcessSendMoneyError(): Promise<void> {
    const error = this.sendMoneyStore.processSendMoneyErrorMessage();
    const dialog =
      error === TimeoutErrorName
        ? PaymentDialog.paymentPendingDialog
        : error === UnconfirmedPaymentError
          ? PaymentDialog.paymentUnconfirmedDialog
          : null;
    if (!dialog) {
      await this.routingService.navigateBackward();
      return;
    }
    await this.routingService.navigateToRoot();
    void this.dialogService.show(dialog);
    this.sendMoneyStore.resetAllSendMoneyState();
  }

  getProcessSendMoneySuccessDialogData(kind: InternalOrExternal | null, isScheduled: boolean) {
    const title =
      kind === InternalOrExternal.INTERNAL
        ? isScheduled
          ? 'Transfer scheduled'
          : 'Money transferred'
        : isScheduled
          ? 'Payment scheduled'
          : 'Money sent';
    return { title, withButtons: false };
  }

  async showScheduledPayments(): Promise<void> {
    const navigationOptions = { animated: true, animationDirection: 'forward' } as const;
    await this.routingService.setNavigationStackAndNavigate([
      { url: PageKey.NavigationRootPage, isRoot: true, navigationOptions },
      {
        url: PageKey.AccountScheduledPayments,
        isRoot: false,
        navigationOptions: { ...navigationOptions, state: { activateScheduledTab: true } },
      },
    ]);
  }

  private processInternalTransfer(id: string): void {
    const details = this.sendMoneyStore.sendMoneyDetails();
    if (details.isScheduled) {
      this.sendMoneyStore.createScheduledInternalTransfer(
        requests.buildCreateScheduledInternalTransfer(details, id),
      );
    } else {
      this.sendMoneyStore.createImmediateInternalTransfer(
        requests.buildCreateImmediateInternalTransfer(details, this.audit(), id),
      );
    }
  }

  private async processExternalPayment(id: string, options: SendOptions): Promise<void> {
    const store = this.sendMoneyStore;
    const settlementSystem = options.settlementSystem ?? store.settlementSystem();
    const lookupFailed = store.lookupErrorCode() || store.lookupErrorMessage();
    const fallsBackToDirectEntry =
      settlementSystem === SettlementSystem.DE &&
      store.lookupErrorCode() === PaymentLookupErrorCode.BsbDoesNotSupportNpp;
    if (lookupFailed && !fallsBackToDirectEntry && !store.isNewContact()) {
      await this.explainFailedLookup();
      return;
    }
    if (this.checkExternalContactVariance()) {
      if (!options.externalContactVarianceAcknowledged) {
        await this.handleExternalContactVariance(id);
        return;
      }
      this.repairExternalContactVariance();
    }

    const details = { ...store.sendMoneyDetails(), settlementSystem };
    const { isScheduled, otp } = details;
    const { sendAgain } = this;
    if (store.isBpay()) {
      if (isScheduled) {
        store.createScheduledBpay(requests.buildCreateScheduledBpay(details, id));
      } else {
        store.createImmediateBpay(requests.buildCreateImmediateBpay(details, id));
      }
    } else if (isScheduled) {
      if (otp) {
        store.validateScheduledExternalPayment(
          requests.buildValidateScheduledExternalPayment(details, id),
        );
      } else {
        const envelope = requests.buildCreateScheduledExternalPayment(details, id);
        store.createScheduledExternalPayment({ ...envelope, sendAgain });
      }
    } else if (otp) {
      store.validateImmediateExternalPayment(
        requests.buildValidateImmediateExternalPayment(details, this.audit(), id),
      );
    } else {
      const envelope = requests.buildCreateImmediateExternalPayment(details, this.audit(), id);
      store.createImmediateExternalPayment({ ...envelope, sendAgain });
    }
  }

  /** With the customer's code: the same payment, under the same id. Ends when it has an outcome. */
  private readonly sendAgain = (otp: StepUpOtp): Observable<never> =>
    defer(() => {
      const { processSendMoneyErrorMessage$, processSendMoneySuccess$ } = this.sendMoneyStore;
      this.sendMoneyStore.patchSendMoneyDetails({ otp });
      void this.processSendMoney();
      return merge(processSendMoneySuccess$, processSendMoneyErrorMessage$, this.left).pipe(
        filter(Boolean),
        take(1),
        ignoreElements(),
      );
    });

  /** A saved payee who can't be found now: nothing is sent. */
  private async explainFailedLookup(): Promise<void> {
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
        return;
      }
    } else {
      await this.dialogService.query({
        ...toDialogText(lookupErrorMessage()),
        type: 'error',
        buttons: [{ text: 'Back' }],
      });
    }
    await this.leave();
  }

  /** Whether the payee has another name now than when the customer saved it. */
  private checkExternalContactVariance(): boolean {
    const { lookupBpayBillerResponse, lookupPayIdResponse, toExternalContact } =
      this.sendMoneyStore;
    const contact = toExternalContact();
    const biller = lookupBpayBillerResponse();
    const payId = lookupPayIdResponse();
    switch (contact?.contactType) {
      case ContactType.biller:
        return (
          !!biller &&
          biller.billerName?.toLowerCase() !==
            contactBpayDetails(contact)?.bpayBillerName?.toLowerCase()
        );
      case ContactType.payId:
      case ContactType.payIdPhone:
        return !!payId && payId.name !== contactPayIdDetails(contact)?.payIdResolvedName;
      default:
        return false;
    }
  }

  private handleExternalContactVariance(id: string): Promise<void> {
    const { isBpay, lookupBpayBillerResponse, lookupPayIdResponse } = this.sendMoneyStore;
    const name = isBpay() ? lookupBpayBillerResponse()?.billerName : lookupPayIdResponse()?.name;
    const kind = isBpay() ? 'BPAY biller' : 'PayID';
    return this.dialogService.show(
      {
        title: isBpay() ? "Biller's name has changed" : 'PayID has changed',
        message: `The name associated with this ${kind} has been changed to ${stringHelpers.escapeMarkup(name ?? '')}.<br><br>Is this correct?`,
        type: 'error',
        buttonsStacked: true,
        buttons: [
          {
            text: 'Yes',
            role: 'confirm',
            handler: async () => {
              await this.dialogService.dismiss();
              await this.processSendMoney(id, { externalContactVarianceAcknowledged: true });
            },
          },
          {
            text: 'Go back',
            role: 'back',
            secondary: true,
            handler: async () => {
              await this.dialogService.dismiss();
              await this.leave();
            },
          },
        ],
      },
      { didDismiss: ({ role }) => void (role === 'backdrop' && this.leave()) },
    );
  }

  /** The address book takes the payee's new name. Its other ways to be paid stay. */
  private repairExternalContactVariance(): void {
    const { lookupBpayBillerResponse, lookupPayIdResponse, toExternalContact } =
      this.sendMoneyStore;
    const contact = toExternalContact();
    const [method, ...others] = contact?.paymentMethods ?? [];
    if (!contact?.contactId || !method) {
      return;
    }
    const { biller, domestic } = method;
    const name = biller ? lookupBpayBillerResponse()?.billerName : lookupPayIdResponse()?.name;
    if (name) {
      const repaired = {
        ...method,
        description: name,
        ...(biller && { biller: { ...biller, bpayBillerName: name } }),
        ...(domestic && { domestic: { ...domestic, payIdResolvedName: name } }),
      };
      this.store.dispatch(
        ContactsActions.editContact({
          contact: { ...contact, name, paymentMethods: [repaired, ...others] },
        }),
      );
    }
  }

  private async leave(): Promise<void> {
    this.left.next(true);
    await this.routingService.navigateBackward();
  }

  /** Says that a look-up failed, where no page does. */
  private watchLookups(): void {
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
        { text: 'Cancel', role: 'leave', secondary: true, handler: () => this.cancelLookup() },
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

  private trackClick(label: SendMoneyAnalyticsLabel): void {
    this.trackingService.trackAnonymousEventV2(AnalyticsEventType.buttonClick, {
      [AnalyticsParameterKey.Name]: label,
    });
  }
}

const toDialogText = (text: StatusMessage) =>
  typeof text === 'string' || !text
    ? { message: text || DefaultErrorDialog.message }
    : { title: (text as ErrorText).header, message: (text as ErrorText).message };
