/*
 * Offers a bottom sheet of actions for one scheduled payment and carries out the action the
 * customer picks. The payment's own state and the feature flags decide which entries are on the
 * sheet, and each handler reports the click for analytics before doing its work. Switching the
 * account is handed to another service, editing goes through the store to a separate page, and
 * cancelling runs here to its end. Cancelling waits for answers, so it checks whether the customer
 * is still on the same page before it navigates or chooses a message.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { plainTextToHtml } from '../../../core/helpers/plain-text';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { WhereaboutsService } from '../../../core/routing/whereabouts.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { Account } from '../../../data/accounts/account';
import { InsightsActions } from '../../../data/insights/insights.actions';
import { PaymentDialog } from '../../../data/payments/payment-dialogs';
import { getTransactionDisplayName } from '../../../data/payments/upcoming-payments-helpers';
import { EditScheduledPaymentActions } from '../../../data/scheduled-payments/edit-scheduled-payment.slice';
import { MbScheduledPaymentsService } from '../../../data/scheduled-payments/mb-scheduled-payments.service';
import {
  getScheduledKindWord,
  scheduledPaymentHelpers,
} from '../../../data/scheduled-payments/scheduled-payment-helpers';
import type { ScheduledTransfer } from '../../../data/scheduled-payments/scheduled-transfer';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ReschedulePaymentService } from './reschedule-payment.service';

/** What the customer can do with a scheduled payment. */
@Service()
export class ScheduledPaymentsActionsService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly whereabouts = inject(WhereaboutsService);
  private readonly trackingService = inject(TrackingService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly mbScheduledPaymentsService = inject(MbScheduledPaymentsService);
  private readonly reschedulePaymentService = inject(ReschedulePaymentService);

  optionsButtonClick(account: Account, payment: ScheduledTransfer): void {
    const kind = getScheduledKindWord(payment);
    const isOn = (flag: 'reschedulePayment' | 'editSchedule') =>
      this.featureFlagService.isFeatureEnabled(flag, true);
    // Each entry carries its own condition, and the filter below drops those that fail. With both
    // flags on and canCancel true, a home loan repayment gets the switch and cancel entries but no
    // edit entry; with canCancel false, only an edit entry can be left.
    const options = [
      {
        isOffered: payment.canCancel && isOn('reschedulePayment'),
        text: 'Switch where you pay from',
        value: 'reschedulePayment',
        handler: () => this.handleRescheduleAction(payment),
      },
      {
        isOffered: isOn('editSchedule') && !scheduledPaymentHelpers.isHomeLoanRepayment(payment),
        text: `Edit ${kind}`,
        value: 'editPayment',
        handler: () => this.handleEditAction(payment),
      },
      {
        isOffered: payment.canCancel,
        text: `Cancel ${kind}`,
        value: 'cancelPayment',
        handler: () => void this.handleCancelAction(account, payment),
      },
    ];
    void this.actionSheetService.create({
      actionSheetId: 'zt-scheduled-payment-details-options',
      items: options.filter(({ isOffered }) => isOffered),
    });
  }

  private handleRescheduleAction(payment: ScheduledTransfer): void {
    this.track('Reschedule');
    this.reschedulePaymentService.showRescheduleScheduledPaymentSheet(payment);
  }

  private handleEditAction(payment: ScheduledTransfer): void {
    this.track('Edit');
    // The reset comes first so that nothing from an earlier edit stays behind, and the payment is
    // put in the store before the navigation starts. In the reverse order the reset would come
    // after the payment was set.
    this.store.dispatch(EditScheduledPaymentActions.resetEditScheduledPaymentState());
    this.store.dispatch(
      EditScheduledPaymentActions.editScheduledPaymentSetState({ payload: payment }),
    );
    void this.routingService.navigateForward(PageKey.InsightsEditScheduledPayment);
  }

  private async handleCancelAction(account: Account, payment: ScheduledTransfer): Promise<void> {
    this.track('Cancel');
    // Taken before the first await, because the customer can move to another page while the
    // confirmation or the request is open. The function it returns is called later to compare.
    const isStillHere = this.whereabouts.note();
    const isCancelled = await this.mbScheduledPaymentsService.showConfirmCancelPayment(
      account,
      payment,
    );
    // What another device has cancelled can't be cancelled again, and needs no other try.
    const isOutdated = !isCancelled && (await this.mbScheduledPaymentsService.isOutdated(payment));
    // Runs even when the customer has left the page, since the insights data is out of date either
    // way.
    if (isCancelled) {
      this.store.dispatch(InsightsActions.refreshInsights());
    }
    // Read once and kept, because the step back below changes the page itself; asking again after
    // it would no longer tell whether the customer had stayed.
    const isHere = isStillHere();
    if (isHere) {
      void this.routingService.navigateBackward();
    }
    // When the payment was cancelled but the customer has moved on, none of the branches applies
    // and no message is shown.
    if (isOutdated && isHere) {
      await this.dialogService.show(PaymentDialog.scheduleChangedDialog);
    } else if (!isCancelled) {
      // The name is free text that goes into a message shown as HTML, so characters such as & or <
      // have to be converted to appear as typed.
      const name = plainTextToHtml(getTransactionDisplayName(payment));
      await this.whereabouts.tellFailure(isHere, `We couldn't cancel “${name}”.`);
    } else if (isHere) {
      await this.dialogService.show({ message: 'Cancelled', withButtons: false });
    }
  }

  private track(label: string): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.comingUp,
      'Click on scheduled',
      label,
    );
  }
}
