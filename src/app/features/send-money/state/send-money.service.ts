/*
 * Sends a prepared payment and deals with what surrounds it: payee look-ups, questions before
 * sending, and the pages and dialogs afterwards. `sendMoney()` hands the payment to
 * `processSendMoney()`, which picks the request by kind, schedule and payee, and then waits for
 * the store to report an outcome. Requests are built from the payment passed in, while progress
 * and results are read from the store. The two handlers for success and failure read what they
 * need from that store before they reset it.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { filter, firstValueFrom, merge } from 'rxjs';
import { PaymentLookupErrorCode } from '../../../core/errors/error-codes';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';
import { SendMoneyAnalyticsLabel } from '../../../device/telemetry/payments-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Contact } from '../../../data/contacts/contact';
import { ContactsActions } from '../../../data/contacts/contacts.slice';
import { buildPayIdResolveRequest } from '../../../data/contacts/new-contact';
import { PaymentLimitsStore } from '../../../data/payment-limits/payment-limits.store';
import { IncompletePaymentMessage, PaymentDialog } from '../../../data/payments/payment-dialogs';
import {
  dialogIfMade,
  failureOf,
  type PaymentFailure,
} from '../../../data/payments/payment-failure';
import { ContactType, InternalOrExternal, PayIdType } from '../../../data/payments/payments';
import { openScheduledPayments } from '../../../data/scheduled-payments/open-scheduled-payments';
import { LookupFailuresService } from './lookup-failures.service';
import * as requests from './payment-requests';
import { getChangedName, withChangedName } from './renamed-payee';
import type { SendMoneyDetails, StatusMessage } from './send-money-state';
import { SendMoneyStore } from './send-money.store';
import { lookupFailure } from './with-payee-lookups';

/** Where the payee is shown, and a failed look-up can be told. */
const payeePages: readonly string[] = [
  PageKey.SendMoneyPayFromPage,
  PageKey.SendMoneyAmountPage,
  PageKey.SendMoneyReviewPage,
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
  private readonly lookupFailures = inject(LookupFailuresService);
  private readonly paymentLimitsStore = inject(PaymentLimitsStore);
  private readonly audit = this.store.selectSignal(clientStorageSelectors.selectAudit);

  /**
   * Resolves when the money has left; otherwise rejects with the `PaymentFailure`. Whoever gives no security code is back
   * on the review by then, and nobody waits.
   */
  async sendMoney(payment: SendMoneyDetails): Promise<void> {
    const store = this.sendMoneyStore;
    await this.processSendMoney(payment);
    // The filter looks at the current signals and not at the emitted value. An emission without a
    // success or an error message is passed over, and the wait goes on.
    await firstValueFrom(
      merge(store.processSendMoneySuccess$, store.processSendMoneyErrorMessage$).pipe(
        // The streams begin with what became of the payment before.
        filter(() => store.processSendMoneySuccess() || !!store.processSendMoneyErrorMessage()),
      ),
    );
    // Without a recorded status the outcome counts as unknown, not as refused, because the money
    // may have left.
    const status = store.paymentStatus() ?? 'unknown';
    if (status !== 'sent') {
      throw {
        status,
        payload: store.processSendMoneyErrorMessage(),
      } satisfies PaymentFailure<StatusMessage>;
    }
  }

  /**
   * The payment as it stood when the customer tapped: whatever is written into the store meanwhile, nothing else is
   * sent. Resolves when the request has been handed on; what becomes of it, the store tells.
   */
  async processSendMoney(payment: SendMoneyDetails): Promise<void> {
    const { internalOrExternal, sendMoneyRequestId } = payment;
    // The store gets the id of this very payment, which may differ from what was written there
    // since the tap.
    this.sendMoneyStore.patchSendMoneyDetails({ sendMoneyRequestId });
    try {
      if (internalOrExternal === InternalOrExternal.INTERNAL) {
        this.processInternalTransfer(payment);
      } else if (internalOrExternal === InternalOrExternal.EXTERNAL) {
        await this.processExternalPayment(payment);
      } else {
        // Caught just below, like an error from building a request, so the customer sees the same
        // dialog in both cases.
        throw new Error('Internal or External type not set');
      }
    } catch {
      // Waits for the dialog, then ends the waiting state and returns to the root page. The error
      // isn't thrown again, so the returned promise resolves here too.
      await this.dialogService.show({
        message: IncompletePaymentMessage,
        type: 'error',
        buttons: [{ text: 'OK' }],
      });
      this.routingService.stopWaiting();
      await this.routingService.navigateToRoot();
    }
  }

  /** Looks up the payee of this payment, whom the customer knows already, while they go on. */
  async lookupContact(payee: Contact): Promise<void> {
    // The failure and the page are read only after the look-up has ended. The customer may have
    // moved on in the meantime, and the page that counts is the one open now.
    await this.followLookup(payee);
    const failure = this.sendMoneyStore.lookupFailure();
    const page = this.routingService.getCurrentNavigation()?.url ?? '';
    // Other failures aren't told at this point. `processExternalPayment()` comes back to them when
    // the customer wants to pay.
    const isTold = failure?.isUnexpected || failure?.code === PaymentLookupErrorCode.BsbNotFound;
    if (failure && isTold && payeePages.includes(page)) {
      await this.lookupFailures.offerRetry(failure.message, () =>
        this.routingService.navigateToLoading({
          // The retry calls `followLookup()` and not `lookupContact()`, so a second failure
          // doesn't open this dialog again from here. The loading page gives way to the page
          // before it.
          load: () => this.followLookup(payee),
          animated: false,
          loadedAction: () => this.routingService.navigateBackward(false),
        }),
      );
    }
  }

  /** After a payment: the receipt, or a word on the page where it can be seen. */
  async handleProcessSendMoneySuccess(): Promise<void> {
    const { internalOrExternal, isInternalTransfer, isScheduled } = this.sendMoneyStore;
    if (this.featureFlagService.isFeatureEnabled('sendMoneyPaymentReceipt')) {
      this.trackingService.trackButton(SendMoneyAnalyticsLabel.completedTransfer);
      // If the receipt opens, the method ends without resetting the store. If the navigation
      // fails, the dialog below tells of the success instead.
      const shown = await this.routingService.navigateForward(PageKey.SendMoneyPaymentReceiptPage, {
        routeAsRoot: true,
      });
      if (shown) {
        return;
      }
    }
    // Built before the reset at the end. `isScheduled` and `internalOrExternal` are signals, so
    // reading them after it would describe the cleared state: a scheduled transfer would no longer
    // be called "Transfer scheduled".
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
  async handleProcessSendMoneyError(error: unknown): Promise<void> {
    // Kept as a plain value, so the dialog and the target page are chosen from the same answer.
    const isScheduled = this.sendMoneyStore.isScheduled();
    const { paymentUnconfirmedDialog, scheduleUnconfirmedDialog } = PaymentDialog;
    const dialog = dialogIfMade(
      failureOf(error),
      isScheduled ? scheduleUnconfirmedDialog : paymentUnconfirmedDialog,
    );
    // No dialog means that the payment was refused. The customer goes back one page and the store
    // keeps its data, so the payment can be changed and tried again.
    if (!dialog) {
      // Limits are fetched again only if they had been loaded before.
      if (this.paymentLimitsStore.paymentLimits()) {
        this.paymentLimitsStore.getPaymentLimits(); // another device may have used or changed them
      }
      await this.routingService.navigateBackward();
      return;
    }
    // Navigation comes first, so the dialog appears over the page where the payment would be seen.
    // The reset follows, which leaves nothing prepared that could be sent twice.
    await (isScheduled
      ? openScheduledPayments(this.routingService)
      : this.routingService.navigateToRoot());
    void this.dialogService.show(dialog);
    this.sendMoneyStore.resetAllSendMoneyState();
  }

  getProcessSendMoneySuccessDialogData(kind: InternalOrExternal | null, isScheduled: boolean) {
    // A kind of null gets the wording of a payment, since only INTERNAL is tested for.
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

  private async followLookup({ contactType, paymentMethods }: Contact): Promise<void> {
    // Uses the first payment method only. A contact that fits none of the branches is not looked
    // up, and the promise resolves at once.
    const { biller, domestic } = paymentMethods[0] ?? {};
    const store = this.sendMoneyStore;
    if (contactType === ContactType.bsbAccount && domestic?.accountBsb) {
      await store.followLookup(store.lookupBsb({ bsb: domestic.accountBsb }));
    } else if (contactType === ContactType.biller && biller?.bpayBillerCode) {
      await store.followLookup(store.lookupBpayBiller(biller.bpayBillerCode));
    } else if (domestic?.payIdIdentifier) {
      const payId = domestic.payIdIdentifier;
      // A phone number is known by the contact type. For the rest the type is worked out from the
      // PayID itself, and Organisation is used when that gives nothing.
      const type =
        contactType === ContactType.payIdPhone
          ? PayIdType.Phone
          : (buildPayIdResolveRequest(payId)?.type ?? PayIdType.Organisation);
      await store.followLookup(store.lookupPayId({ payId, type }));
    }
  }

  private processInternalTransfer(payment: SendMoneyDetails): void {
    if (payment.isScheduled) {
      this.sendMoneyStore.createScheduledInternalTransfer(
        requests.buildCreateScheduledInternalTransfer(payment),
      );
    } else {
      this.sendMoneyStore.createImmediateInternalTransfer(
        requests.buildCreateImmediateInternalTransfer(payment, this.audit()),
      );
    }
  }

  private async processExternalPayment(payment: SendMoneyDetails): Promise<void> {
    const store = this.sendMoneyStore;
    const { isNewContact, isScheduled, toExternalContact: contact } = payment;
    // The checks run in a fixed order: failed look-up, changed name, then the request. Either
    // check ends the method, so nothing is sent in the same run.
    const failure = lookupFailure(payment);
    if (failure && !isNewContact) {
      // Whatever the customer answers, this payment isn't sent. The answer only decides whether
      // they are taken back a page.
      if (await this.lookupFailures.explainBeforePayment(failure, contact!)) {
        await this.routingService.navigateBackward();
      }
      return;
    }
    const changedName = getChangedName(payment);
    if (changedName) {
      // The request isn't lost: on "Yes" the dialog starts `processSendMoney()` again with the new
      // name.
      await this.askAboutChangedName(changedName, payment);
      return;
    }

    if (contact?.contactType === ContactType.biller) {
      if (isScheduled) {
        store.createScheduledBpay(requests.buildCreateScheduledBpay(payment));
      } else {
        store.createImmediateBpay(requests.buildCreateImmediateBpay(payment));
      }
    } else if (isScheduled) {
      store.createScheduledExternalPayment({
        ...requests.buildCreateScheduledExternalPayment(payment),
        // Builds the second request once there is a security code. It uses the same `payment` as
        // the first, so later changes in the store can't slip in between the two.
        validation: (otp) => requests.buildValidateScheduledExternalPayment({ ...payment, otp }),
      });
    } else {
      // Read once, so the payment and its validation carry the same audit data.
      const audit = this.audit();
      store.createImmediateExternalPayment({
        ...requests.buildCreateImmediateExternalPayment(payment, audit),
        validation: (otp) =>
          requests.buildValidateImmediateExternalPayment({ ...payment, otp }, audit),
      });
    }
  }

  private askAboutChangedName(name: string, payment: SendMoneyDetails): Promise<void> {
    const contact = payment.toExternalContact!;
    const isBpay = contact.contactType === ContactType.biller;
    const kind = isBpay ? 'BPAY biller' : 'PayID';
    // The message contains markup of its own, so the name is converted to HTML before it is put
    // in.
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
            const toExternalContact = withChangedName(contact, name);
            // Only a contact with an id is stored in the address book and can be edited there.
            // Others get the new name just for this payment.
            if (contact.contactId) {
              this.store.dispatch(
                ContactsActions.editContact({ contact: toExternalContact, before: contact }),
              );
            }
            this.sendMoneyStore.patchSendMoneyDetails({ toExternalContact });
            // The changed contact must be passed along as well as patched into the store, because
            // `processSendMoney()` works from its argument. With the old contact, the name check
            // would compare the same names again.
            await this.processSendMoney({ ...payment, toExternalContact });
          },
        },
        {
          text: 'Go back',
          role: 'cancel',
          secondary: true,
          isCancel: true,
          handler: () => this.routingService.navigateBackward(),
        },
      ],
    });
  }
}
