/*
 * Wraps the linking component as the last step of creating a PayID and decides what follows
 * success. It supplies the texts and the event name; when linked is emitted, celebrate moves to
 * the dashboard, confirms with a dialog and tracks the event, in that order.
 */
import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { DialogService } from '../../../core/overlays/dialog.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { TrackingContentId, TrackingEventName } from '../../../device/telemetry/analytics-names';
import { PayIdAnalyticsName } from '../../../device/telemetry/pay-id-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { payIdSlice } from '../../../data/pay-id/pay-id.slice';
import { payIdAliasHelpers } from '../../../data/pay-id/pay-id';
import { LinkPayIdComponent } from './link-pay-id.component';

@Component({
  selector: 'page-pay-id-enter-security-code',
  hostDirectives: [HideTabBarDirective],
  imports: [LinkPayIdComponent],
  template: `
    <mb-link-pay-id
      actionText="Create PayID"
      loadingText="Creating PayID"
      [eventName]="eventName"
      (linked)="celebrate()"
    />
  `,
})
export class PayIdEnterSecurityCodePage {
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly trackingService = inject(TrackingService);

  protected readonly eventName = PayIdAnalyticsName.Link;
  private readonly alias = inject(Store).selectSignal(payIdSlice.selectSelectedAlias);

  protected async celebrate(): Promise<void> {
    // Read before the first await, so a selection that changes during the navigation can't alter
    // the message.
    const alias = this.alias();
    // Settings comes first and the dashboard last; the account and code steps are not in the list,
    // and the forward animation is set on the dashboard alone.
    await this.routingService.setNavigationStackAndNavigate([
      { url: PageKey.SettingsPage, isRoot: false },
      {
        url: PageKey.PayIdDashboardPage,
        isRoot: false,
        navigationOptions: { animated: true, animationDirection: 'forward' },
      },
    ]);
    await this.dialogService.show({
      title: 'PayID created',
      message: `You can now get paid using ${alias ? payIdAliasHelpers.formatPayIdAlias(alias) : ''}`,
    });
    // Sent only after show has resolved; a rejected navigation or dialog skips it.
    this.trackingService.trackEvent(TrackingEventName.Payid, {
      contentId: TrackingContentId.Customer,
    });
  }
}
