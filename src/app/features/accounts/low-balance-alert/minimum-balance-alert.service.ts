/*
 * Saves and deletes low-balance alerts behind a loading page. A save first obtains consent for
 * push messages, then dispatches the create or update action and waits for its result; the
 * outcome, one word, is passed to finish, which chooses where to go and what to show. Deleting
 * asks the customer first and follows the same path without the consent. In every ending the
 * navigation is awaited before a dialog opens.
 */
import { inject, Service } from '@angular/core';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { accountDetailsPath } from '../../../core/routing/page-keys/accounts-pages';
import { RoutingService } from '../../../core/routing/routing.service';
import { injectSuccess } from '../../../core/store/outcome';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { pushPermissionRequiredDialog } from '../../../data/notifications/push-dialogs';
import {
  type PushConsent,
  PushConsentService,
} from '../../../data/notifications/push-consent.service';
import { PushPreferenceId } from '../../../data/notifications/push-preferences';

/**
 * A request to save. The account id may be null, and enableAndSend is where that is caught.
 */
interface Alert {
  accountId: string | null;
  amount: number;
  /** The account has an alert already. */
  isEditAlert: boolean;
}

/** How saving ended. */
type Outcome = 'saved' | Exclude<PushConsent, 'given'>;

/**
 * Texts for the two things that may have to be switched on: push as a whole and this one kind of
 * message. The names go into the analytics label.
 */
const questions = {
  push: {
    name: 'Enable Push Notifications',
    title: 'Enable push notifications',
    message: "You'll need to enable push notifications before we can send you low balance alerts.",
  },
  preference: {
    name: 'Enable Low Balance Alert Notifications',
    title: 'Enable low balance alerts',
    message: "You'll need to enable notifications for low balance alerts.",
  },
};

/** Sets an account's low-balance alert, once messages can reach the phone, and deletes it. */
@Service()
export class MinimumBalanceAlertService {
  private readonly successOf = injectSuccess();
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly pushConsentService = inject(PushConsentService);

  /**
   * Returns at once. A refusal of consent is a normal outcome and arrives in loadedAction; only a
   * rejected load reaches errorAction and becomes failed.
   */
  save(alert: Alert): void {
    void this.routingService.navigateToLoading({
      load: () => this.enableAndSend(alert),
      loadedAction: (outcome) => this.finish(alert, outcome),
      errorAction: () => this.finish(alert, 'failed'),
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
    // Any other answer, including none, leaves the alert in place.
    if (answer === 'Yes') {
      this.delete(accountId);
    }
  }

  private async enableAndSend(alert: Alert): Promise<Outcome> {
    // Checked before the consent, so nobody is asked to enable messages for an alert that cannot
    // be saved.
    if (!alert.accountId) {
      return 'failed';
    }
    const consent = await this.pushConsentService.obtain(PushPreferenceId.pushMinimumBalanceAlert, {
      ...questions,
      // Runs for an answered question and gives labels such as "Enable Push Notifications - Don't
      // Allow".
      answered: ({ name }, isEnabled) =>
        this.track('Set low balance alert', `${name} - ${isEnabled ? 'Allow' : "Don't Allow"}`),
    });
    // Nothing has been sent at this point, so the reason can go straight back as the outcome.
    if (consent !== 'given') {
      return consent;
    }
    // The check above narrows the property but not the whole object, so the id is set again to
    // satisfy the parameter type.
    await this.send({ ...alert, accountId: alert.accountId });
    return 'saved';
  }

  /**
   * Waits until the success or the error action answers the one dispatched. An error rejects,
   * which save turns into the failed outcome.
   */
  private async send({ accountId, amount, isEditAlert }: Alert & { accountId: string }) {
    const payload = { accountId, amount };
    await (isEditAlert
      ? this.successOf(
          AccountsActions.updateMinimumBalanceAlert({ payload }),
          AccountsActions.updateMinimumBalanceAlertSuccess,
          AccountsActions.updateMinimumBalanceAlertError,
        )
      : this.successOf(
          AccountsActions.createMinimumBalanceAlert({ payload }),
          AccountsActions.createMinimumBalanceAlertSuccess,
          AccountsActions.createMinimumBalanceAlertError,
        ));
  }

  private async finish({ accountId, isEditAlert }: Alert, outcome: Outcome): Promise<void> {
    switch (outcome) {
      case 'saved':
        // Tracked on success only, as "Edit low balance alert" or "Set low balance alert".
        this.track(`${isEditAlert ? 'Edit' : 'Set'} low balance alert`, 'Click set');
        // Goes back past the amount page to the transactions, with the account list as the second
        // choice.
        await this.routingService.navigateBackToPageInHistory(
          PageKey.AccountTransactionsPage,
          PageKey.AccountListPage,
        );
        await this.dialogService.show({ message: 'Done', withButtons: false });
        break;
      // The customer has just said no, so one step back is enough and no dialog follows.
      case 'declined':
        await this.routingService.navigateBackward();
        break;
      // Takes failed and notPermitted alike; they differ only in the dialog. The account id may be
      // null here, since a save without an account ends as failed too.
      default:
        await this.routingService.navigateBackToPageInHistory(
          accountDetailsPath(accountId),
          PageKey.AccountListPage,
        );
        await this.dialogService.show(
          outcome === 'notPermitted' ? pushPermissionRequiredDialog : DefaultErrorDialog,
        );
    }
  }

  private delete(accountId: string): void {
    void this.routingService.navigateToLoading({
      load: () =>
        this.successOf(
          AccountsActions.deleteMinimumBalanceAlert({ accountId }),
          AccountsActions.deleteMinimumBalanceAlertSuccess,
          AccountsActions.deleteMinimumBalanceAlertError,
        ),
      // Tracked once the deletion has succeeded, not when it is asked for. The returned promise
      // lets the caller wait for the navigation and the dialog.
      loadedAction: () => {
        this.track('Cancel low balance alert', 'Click - Cancel yes');
        return this.goBackAndShow({ message: 'Cancelled', withButtons: false });
      },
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
