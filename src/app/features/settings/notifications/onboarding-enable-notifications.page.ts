/*
 * Offers push messages during sign-up and then moves on to the ID page, whatever the answer. Yes
 * first needs a push token, then switches the messages on behind a loading screen; Later, a
 * missing token and a consent that is not accepted all meet in one method that stores the refusal.
 * Both outcomes end in the same navigation step, which shows a dialog if it was given one.
 */
import { Component, inject } from '@angular/core';
import type { DialogData } from '../../../core/overlays/dialog-data';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import {
  CommonAnalyticsLabel,
  OnboardingAnalyticsAction,
} from '../../../device/telemetry/onboarding-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { PushConsentService } from '../../../data/notifications/push-consent.service';
import {
  notificationsEnabledDialog,
  setUpLaterDialog,
} from '../../../data/notifications/push-dialogs';
import { PushNotificationStore } from '../../../data/notifications/push-notification.store';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';

/** Asks an applicant for the permission to send push messages, before the sign-up goes on. */
@Component({
  selector: 'page-onboarding-enable-notifications',
  imports: [ActionPageComponent, ButtonComponent, ImgComponent],
  template: `
    <zt-action-page hideBackButton contentVerticallyCentered actionText="Yes" (action)="onYes()">
      <zt-img isBlock image="pushNotificationIcon" imageAltText="Push Notifications" />
      <h1>Get notifications from Moravel?</h1>
      <p>Enable push notifications to stay on top of your money and get the most from our app</p>
      <p zt-pre-action class="font-secondary">
        You can turn off push notifications at any time in 'Settings'
      </p>
      <zt-button zt-pre-action-inline isSecondary (buttonClick)="continueWithoutNotification()">
        Later
      </zt-button>
    </zt-action-page>
  `,
  styles: `
    zt-img {
      width: 120px;
      height: 120px;
      margin: 0 auto var(--zt-space-6);
    }

    h1,
    p {
      text-align: center;
    }

    p {
      margin-block: var(--zt-space-2);
    }
  `,
})
export class OnboardingEnableNotificationsPage {
  private readonly push = inject(PushNotificationStore);
  private readonly pushConsentService = inject(PushConsentService);
  private readonly dialogService = inject(DialogService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);

  /**
   * A falsy token takes the same way as Later, but with a dialog about setting up later. Such a
   * tap is tracked twice, first as yes and then as cancel.
   */
  protected async onYes(): Promise<void> {
    this.track(CommonAnalyticsLabel.yes);
    if (await this.push.fetchPushToken()) {
      this.enableNotifications();
    } else {
      await this.continueWithoutNotification(setUpLaterDialog);
    }
  }

  /**
   * The template calls this without a dialog, so a customer who chose Later goes on without a
   * message. The preference is written before the navigation starts.
   */
  protected async continueWithoutNotification(dialog?: DialogData): Promise<void> {
    this.track(CommonAnalyticsLabel.cancel);
    this.push.updatePushNotificationPreferences({ subscription: { pushEnabled: false } });
    await this.goOn(dialog);
  }

  /**
   * The result of load decides the ending in loadedAction. The empty options leave out the success
   * and error dialogs that the settings page asks for, because the outcome is told here by the
   * dialog passed on. If consent is not accepted, pushEnabled is set to false again after the
   * attempt to enable everything.
   */
  private enableNotifications(): void {
    void this.routingService.navigateToLoading({
      load: () => {
        this.push.enableAllPushNotifications({});
        return this.pushConsentService.isAccepted();
      },
      loadedAction: (isAccepted) =>
        isAccepted
          ? this.goOn(notificationsEnabledDialog)
          : this.continueWithoutNotification(setUpLaterDialog),
    });
  }

  /**
   * Navigation is awaited before the dialog opens, so that the dialog appears over the ID page and
   * not over the page being left.
   */
  private async goOn(dialog?: DialogData): Promise<void> {
    await this.routingService.navigateForward(PageKey.OnboardingYourIdPage, { routeAsRoot: true });
    if (dialog) {
      await this.dialogService.show(dialog);
    }
  }

  private track(label: string): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.onboarding,
      OnboardingAnalyticsAction.getNotifications,
      label,
    );
  }
}
