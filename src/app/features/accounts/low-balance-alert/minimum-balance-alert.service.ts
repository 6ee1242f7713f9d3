import { inject, Service } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, firstValueFrom, interval, map, startWith } from 'rxjs';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { pushPermissionRequiredDialog } from '../../../data/notifications/push-dialogs';
import { PushNotificationStore } from '../../../data/notifications/push-notification.store';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';

interface Alert {
  accountId: string | null;
  amount: number;
  /** The account has an alert already. */
  isEditAlert: boolean;
}

/** How saving ended. */
type Outcome = 'saved' | 'declined' | 'notPermitted' | 'failed';

const questions = {
  push: {
    name: 'Enable Push Notifications',
    title: 'Enable push notifications',
    message: "You'll need to enable push notifications before we can send you low balance alerts.",
  },
  alerts: {
    name: 'Enable Low Balance Alert Notifications',
    title: 'Enable low balance alerts',
    message: "You'll need to enable notifications for low balance alerts.",
  },
};

/** Sets an account's low-balance alert, once messages can reach the phone, and deletes it. */
@Service()
export class MinimumBalanceAlertService {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly pushNotificationStore = inject(PushNotificationStore);

  save(alert: Alert): void {
    void this.routingService.navigateToLoading({
      promise: this.enableAndSend(alert),
      loadedAction: (outcome) => void this.finish(alert, outcome as Outcome),
      errorAction: () => void this.finish(alert, 'failed'),
    });
  }

  /** Asks first. */
  async cancel(accountId: string): Promise<void> {
    const answer = await this.dialogService.query({
      type: 'info',
      title: 'Do you want to cancel this low balance alert?',
      message: 'You can still set a new low balance alert after you cancel this one.',
      buttonsStacked: true,
      buttons: [{ text: 'Yes' }, { text: 'No, go back', secondary: true }],
    });
    if (answer === 'Yes') {
      this.delete(accountId);
    }
  }

  private async enableAndSend(alert: Alert): Promise<Outcome> {
    const push = this.pushNotificationStore;
    if (!alert.accountId) {
      return 'failed';
    }
    if (!push.hasPermission() && !(await push.fetchPushToken())) {
      return 'notPermitted';
    }
    const { pushEnabled, pushMinimumBalanceAlert } = push.pushNotificationPreferences();
    if (!pushEnabled || !pushMinimumBalanceAlert) {
      if (!(await this.offerToEnable(pushEnabled ? questions.alerts : questions.push))) {
        return 'declined';
      }
      if (pushEnabled) {
        push.updatePushNotificationPreferences({ subscription: { pushMinimumBalanceAlert: true } });
      } else {
        push.enableAllPushNotifications({});
      }
      await settled(push.isPushUpdateInProgress);
      if (!push.hasPushUpdatedSuccess()) {
        return 'failed';
      }
    }
    return this.send({ ...alert, accountId: alert.accountId });
  }

  /** Whoever taps beside the question does not want it. */
  private async offerToEnable({ name, ...question }: typeof questions.push): Promise<boolean> {
    const answer = await this.dialogService.query({
      type: 'info',
      ...question,
      buttonsStacked: true,
      buttons: [{ text: 'Enable' }, { text: 'No, go back', secondary: true }],
    });
    const isEnabled = answer === 'Enable';
    this.track('Set low balance alert', `${name} - ${isEnabled ? 'Allow' : "Don't Allow"}`);
    return isEnabled;
  }

  private async send({ accountId, amount, isEditAlert }: Alert & { accountId: string }) {
    const outcome = firstValueFrom(
      this.actions$.pipe(
        ofType(
          AccountsActions.createMinimumBalanceAlertSuccess,
          AccountsActions.updateMinimumBalanceAlertSuccess,
          AccountsActions.createMinimumBalanceAlertError,
          AccountsActions.updateMinimumBalanceAlertError,
        ),
        map((answer): Outcome => ('error' in answer ? 'failed' : 'saved')),
      ),
    );
    const payload = { accountId, amount };
    this.store.dispatch(
      isEditAlert
        ? AccountsActions.updateMinimumBalanceAlert({ payload })
        : AccountsActions.createMinimumBalanceAlert({ payload }),
    );
    return outcome;
  }

  private async finish({ accountId, isEditAlert }: Alert, outcome: Outcome): Promise<void> {
    switch (outcome) {
      case 'saved':
        this.track(`${isEditAlert ? 'Edit' : 'Set'} low balance alert`, 'Click set');
        await this.routingService.navigateBackToPageInHistory(
          PageKey.AccountTransactionsPage,
          PageKey.AccountListPage,
        );
        await this.dialogService.show({ message: 'Done', withButtons: false });
        break;
      case 'declined':
        await this.routingService.navigateBackward();
        break;
      default:
        await this.routingService.navigateBackToPageInHistory(
          `${PageKey.AccountListPage}/${accountId}/details`,
          PageKey.AccountListPage,
        );
        await this.dialogService.show(
          outcome === 'notPermitted' ? pushPermissionRequiredDialog : DefaultErrorDialog,
        );
    }
  }

  private delete(accountId: string): void {
    void this.routingService.navigateToLoading({
      loading$: this.store.select(accountsFeature.selectMinimumBalanceAlertDeleting),
      loaded$: this.store.select(accountsFeature.selectMinimumBalanceAlertDeleted),
      error$: this.store.select(accountsFeature.selectMinimumBalanceAlertDeleteError),
      loadingAction: () =>
        this.store.dispatch(AccountsActions.deleteMinimumBalanceAlert({ accountId })),
      loadedAction: () => {
        this.track('Cancel low balance alert', 'Click - Cancel yes');
        void this.goBackAndShow({ message: 'Cancelled', withButtons: false });
      },
      errorAction: () => void this.goBackAndShow(DefaultErrorDialog),
    });
  }

  private async goBackAndShow(dialog: DialogData): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show(dialog);
  }

  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.minimumBalanceAlerts, action, label);
  }
}

/** Signals tell only their newest value, so that a short time of work would go unnoticed. */
const settled = (isBusy: () => boolean) =>
  firstValueFrom(
    interval(50).pipe(
      startWith(0),
      filter(() => !isBusy()),
    ),
  );
