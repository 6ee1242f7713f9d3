/*
 * Asks for confirmation and then deletes an account's low-balance alert behind a loading page.
 * Progress is followed through three selectors of the accounts state, for deleting, deleted and
 * error, rather than through a promise. Success and failure both lead one page back and differ in
 * the dialog shown there.
 */
import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { DefaultErrorDialog } from '../../../core/errors/default-texts';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { AccountsActions } from '../../../data/accounts/accounts.actions';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';

@Service()
export class MinimumBalanceCancellationService {
  private readonly store = inject(Store);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /** Asks whether the account's low-balance alert shall go, and deletes it. */
  async ask(accountId: string): Promise<void> {
    const answer = await this.dialogService.query({
      type: 'info',
      title: 'Do you want to cancel this low balance alert?',
      message: 'You can still set a new low balance alert after you cancel this one.',
      buttonsStacked: true,
      buttons: [{ text: 'Yes' }, { text: 'No, go back', secondary: true }],
    });
    // Compares with the text of the button, so the two must be changed together. Going back or
    // closing the question deletes nothing.
    if (answer === 'Yes') {
      this.delete(accountId);
    }
  }

  private delete(accountId: string): void {
    void this.routingService.navigateToLoading({
      loading$: this.store.select(accountsFeature.selectMinimumBalanceAlertDeleting),
      loaded$: this.store.select(accountsFeature.selectMinimumBalanceAlertDeleted),
      error$: this.store.select(accountsFeature.selectMinimumBalanceAlertDeleteError),
      // The deletion starts here, from within the loading navigation, and its effect comes back
      // through the selectors above.
      loadingAction: () =>
        this.store.dispatch(AccountsActions.deleteMinimumBalanceAlert({ accountId })),
      // Reached when the state reports the alert as deleted, so a failed attempt is not tracked as
      // a cancellation.
      loadedAction: () => {
        this.trackingService.trackAnonymousEvent(
          AnalyticsCategory.minimumBalanceAlerts,
          'Cancel low balance alert',
          'Click - Cancel yes',
        );
        void this.goBackAndShow({ message: 'Cancelled', withButtons: false });
      },
      // Goes back as well, so the customer is not left on the loading page.
      errorAction: () => void this.goBackAndShow(DefaultErrorDialog),
    });
  }

  /**
   * The order matters: the dialog opens once the navigation is done and so appears over the page
   * the customer returns to.
   */
  private async goBackAndShow(dialog: DialogData): Promise<void> {
    await this.routingService.navigateBackward();
    await this.dialogService.show(dialog);
  }
}
