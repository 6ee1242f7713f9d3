import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { defer, filter, ignoreElements, merge, type Observable, Subject, take } from 'rxjs';
import { PaymentLookupErrorCode } from '../../../core/errors/error-codes';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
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
import { openScheduledPayments } from '../../../data/scheduled-payments/open-scheduled-payments';
import type { StepUpOtp } from '../../../data/security-code/step-up.service';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { LookupFailuresService } from './lookup-failures.service';
import * as requests from './payment-requests';
import { getChangedName, withChangedName } from './renamed-payee';
import { SendMoneyStore } from './send-money.store';
import { UnconfirmedPaymentError } from './with-payment-operations';

interface SendOptions {
  /** In place of the store's own, which may change while the payment is being sent. */
  settlementSystem?: SettlementSystem | null;
  /** The customer has agreed to the payee's new name. */
  externalContactVarianceAcknowledged?: boolean;
}

/** Turns the prepared payment into a request, and asks what must be asked before and after it. */
@Service()
export class SendMoneyService {
  private readonly sendMoneyStore = inject(SendMoneyStore);
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly lookupFailures = inject(LookupFailuresService);
  private readonly audit = this.store.selectSignal(clientStorageSelectors.selectAudit);
  /** The customer left a payment that had its code already: the code dialog must not outlive it. */
  private readonly left = new Subject<true>();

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
      this.trackingService.trackButton(SendMoneyAnalyticsLabel.completedTransfer);
      const shown = await this.routingService.navigateForward(PageKey.SendMoneyPaymentReceiptPage, {
        routeAsRoot: true,
      });
      if (shown) {
        return;
      }
    }
    const dialog = this.getProcessSendMoneySuccessDialogData(internalOrExternal(), isScheduled());
    let hasArrived: boolean;
    if (isScheduled()) {
      this.trackingService.trackButton(
        isInternalTransfer()
          ? SendMoneyAnalyticsLabel.completedTransferScheduled
          : SendMoneyAnalyticsLabel.completedPaymentScheduled,
      );
      hasArrived = await openScheduledPayments(this.routingService);
    } else {
      this.trackingService.trackButton(SendMoneyAnalyticsLabel.completedTransfer);
      hasArrived = await this.routingService.navigateForward(PageKey.AccountListPage, {
        routeAsRoot: true,
      });
    }
    if (hasArrived) {
      void this.dialogService.show(dialog); // not to whoever holds the phone after the session has ended
    }
    this.sendMoneyStore.resetAllSendMoneyState();
  }

  /**
   * After a payment that isn't done. Unless the bank said no, it may go out: the customer must not return
   * to a page that would send it again, but see where it would be if it had arrived.
   */
  async handleProcessSendMoneyError(): Promise<void> {
    const error = this.sendMoneyStore.processSendMoneyErrorMessage();
    if (error === TimeoutErrorName) {
      await this.routingService.navigateToRoot();
      void this.dialogService.show(PaymentDialog.paymentPendingDialog);
    } else if (error !== UnconfirmedPaymentError) {
      await this.routingService.navigateBackward();
      return;
    } else if (this.sendMoneyStore.isScheduled()) {
      await openScheduledPayments(this.routingService);
      void this.dialogService.show(PaymentDialog.scheduleUnconfirmedDialog);
    } else {
      await this.routingService.navigateToRoot();
      void this.dialogService.show(PaymentDialog.paymentUnconfirmedDialog);
    }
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
      if (await this.lookupFailures.explainBeforePayment()) {
        await this.leave();
      }
      return;
    }
    const contact = store.toExternalContact();
    const changedName = getChangedName(
      contact,
      store.lookupBpayBillerResponse(),
      store.lookupPayIdResponse(),
    );
    if (changedName !== null) {
      if (!options.externalContactVarianceAcknowledged) {
        await this.askAboutChangedName(changedName, id);
        return;
      }
      if (contact?.contactId && changedName) {
        this.store.dispatch(
          ContactsActions.editContact({ contact: withChangedName(contact, changedName) }),
        );
      }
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

  private askAboutChangedName(name: string, id: string): Promise<void> {
    const isBpay = this.sendMoneyStore.isBpay();
    const kind = isBpay ? 'BPAY biller' : 'PayID';
    return this.dialogService.show({
      title: isBpay ? "Biller's name has changed" : 'PayID has changed',
      message: `The name associated with this ${kind} has been changed to ${plainTextToHtml(name)}.<br><br>Is this correct?`,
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
          role: 'cancel',
          secondary: true,
          isCancel: true,
          handler: () => this.leave(),
        },
      ],
    });
  }

  private async leave(): Promise<void> {
    this.left.next(true);
    await this.routingService.navigateBackward();
  }
}
