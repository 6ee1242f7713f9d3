/*
 * Takes the customer into the travel notice and out of it again, tying the store's two requests to
 * navigation, dialogs and tracking. Each request is handed to the routing service as `load`, along
 * with the action that follows it. The requests leave nothing to pass on by hand: the limit is
 * read from the store afterwards, and the trip is sent from what the store has collected.
 */
import { inject, Service } from '@angular/core';
import { hasNoAnswer } from '../../core/errors/http-error-helpers';
import type { DialogData } from '../../core/overlays/dialog-data';
import { DialogService } from '../../core/overlays/dialog.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { AnalyticsCategory } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { TravelNotificationStore } from './travel-notification.store';

/**
 * The text of its one button is also the label that `tellDailyLimit` tracks, so the two change
 * together.
 */
export const dailyLimitDialog: DialogData = {
  title: 'Daily trip notification limit reached',
  message: 'Hey frequent traveller, you can add up to 10 trips per day. Add more trips tomorrow.',
  type: 'error',
  buttons: [{ text: 'Got it', role: 'cancel' }],
};

/** The way into the travel notice, and its end. */
@Service()
export class TravelNotificationService {
  private readonly travelNotificationStore = inject(TravelNotificationStore);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);

  /** Asks first whether the bank takes another trip today. */
  navigate(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Just a sec...',
      // Sets the limit flag in the store, which `loadAction` reads; run in another order, the flag
      // would still be that of an earlier answer or the initial false.
      load: () => this.travelNotificationStore.getTravelNotificationCount(),
      loadedAction: () => this.loadAction(),
    });
  }

  submit(): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Trip details now boarding...',
      load: () => this.travelNotificationStore.createTravelNotification(),
      loadedAction: () => this.travelNotificationCreateSuccess(),
      // The failure is passed on because the wording of the dialog depends on its kind.
      errorAction: (failed) => this.travelNotificationCreateError(failed),
    });
  }

  /**
   * The event is tracked as soon as the dialog is asked for, without waiting for the tap.
   */
  tellDailyLimit(): void {
    void this.dialogService.show(dailyLimitDialog);
    this.track('Max daily notifications', 'Got it');
  }

  private async loadAction(): Promise<void> {
    if (this.travelNotificationStore.travelNotificationCountLimitExceeded()) {
      // Awaited, so that the step back is over before the dialog opens.
      await this.routingService.navigateBackward();
      this.tellDailyLimit();
    } else {
      await this.routingService.navigateForward(PageKey.TravelNotificationLandingPage);
    }
  }

  private async travelNotificationCreateSuccess(): Promise<void> {
    this.track('Travel notification success', 'OK');
    // Comes after the request has succeeded, as the request is built from these very fields.
    // Without it the next trip would start with this one's countries, dates and contacts.
    this.travelNotificationStore.resetTravelDetails();
    // Not awaited: the way to the root page goes on while the dialog is still open.
    void this.dialogService.show({
      title: 'Enjoy your trip!',
      message: 'Ready for takeoff! Get in touch with us if your travel plans change.',
      withButtons: true,
    });
    await this.routingService.navigateToRoot();
  }

  /** What was entered stays for the next attempt. The bank has no list of trips to look into. */
  private async travelNotificationCreateError(failed: unknown): Promise<void> {
    this.track('Travel notification error', 'OK');
    // Without an answer the trip may or may not have arrived, so the text claims neither; with
    // one, it says that the trip wasn't received. Type and buttons are the same for both.
    void this.dialogService.show({
      ...(hasNoAnswer(failed)
        ? {
            title: 'Trip not confirmed',
            message:
              "We can't tell if we've received your travel plans. Please add them again to be sure.",
          }
        : {
            title: 'Trip not submitted',
            message:
              "We didn't receive your travel plans for some reason. Please try to add again.",
          }),
      type: 'error',
      withButtons: true,
    });
    await this.routingService.navigateToRoot();
  }

  /**
   * Anonymous, and the callers pass fixed words as action and label, nothing that the customer
   * entered.
   */
  private track(action: string, label: string): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.travelNotifications, action, label);
  }
}
