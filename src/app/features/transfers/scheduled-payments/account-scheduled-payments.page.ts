/*
 * Shows the scheduled transfers held in the insights part of the store, sorted by their next day,
 * and leads from there to adding one or to the details of one. The page keeps no copy of its own:
 * signals follow the store, and a refresh is merely dispatched, its result arriving through the
 * same selectors. A payment is handed to the details page through the store too, so it must be
 * selected before navigating. The flags for sending money are the exception, as they are read only
 * once.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { FeatureFlagService } from '../../../core/flags/feature-flag.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { InsightsActions } from '../../../data/insights/insights.actions';
import {
  selectInsightsError,
  selectInsightsRefreshing,
  selectScheduledTransfers,
} from '../../../data/insights/insights.selectors';
import { InternalOrExternal } from '../../../data/payments/payments';
import { SEND_MONEY } from '../../../data/payments/send-money-start';
import { dayOf } from '../../../data/scheduled-payments/scheduled-payment-helpers';
import type { ScheduledTransfer } from '../../../data/scheduled-payments/scheduled-transfer';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { ComingUpGroupComponent } from '../../../design-system/display/coming-up-group/coming-up-group.component';
import { EmptyTileComponent } from '../../../design-system/display/empty-tile/empty-tile.component';
import { InfoBoxComponent } from '../../../design-system/display/info-box/info-box.component';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { IconComponent } from '../../../design-system/foundation/icon/icon.component';
import { ScrollerComponent } from '../../../design-system/foundation/scroller/scroller.component';

/** All that is to leave the customer's accounts by itself, the soonest first. */
@Component({
  selector: 'page-account-scheduled-payments',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AlertTileComponent,
    ButtonComponent,
    ComingUpGroupComponent,
    ElasticPageComponent,
    EmptyTileComponent,
    IconComponent,
    InfoBoxComponent,
    ScrollerComponent,
  ],
  templateUrl: './account-scheduled-payments.page.html',
  styleUrl: './account-scheduled-payments.page.scss',
})
export class AccountScheduledPaymentsPage {
  private readonly store = inject(Store);
  private readonly sendMoney = inject(SEND_MONEY);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly featureFlagService = inject(FeatureFlagService);

  /**
   * Empty until the insights have arrived, which the sorted list below passes on as null, so that
   * "not known yet" stays apart from an empty list. Sorting is done with toSorted because the
   * array belongs to the store and must not be changed in place.
   */
  private readonly scheduled = this.store.selectSignal(selectScheduledTransfers);
  private readonly error = this.store.selectSignal(selectInsightsError);
  /**
   * Also used by isOld below: while a new attempt runs, an earlier error doesn't mark the list as
   * old, and it does so again only if the error is still there afterwards.
   */
  protected readonly loading = this.store.selectSignal(selectInsightsRefreshing);
  /** Null while nobody knows. */
  protected readonly payments = computed(
    () =>
      this.scheduled()?.scheduledTransferDetails.toSorted((a, b) =>
        dayOf(a.nextTransferDate)!.localeCompare(dayOf(b.nextTransferDate)!),
      ) ?? null,
  );
  /** The bank did not answer when it was asked last: whoever looks for a payment that was not confirmed must know. */
  protected readonly isOld = computed(() => !!this.error() && !this.loading());
  /**
   * A template reaches only members of its class, so the enum has to be a field to be named there.
   */
  protected readonly InternalOrExternal = InternalOrExternal;
  /**
   * One of the two flows is enough. The flags are read when the page is created, so a flag that
   * changes later has no effect until the page is opened anew.
   */
  protected readonly sendMoneyIsEnabled =
    this.featureFlagService.isFeatureEnabled('sendMoneyPayFlow') ||
    this.featureFlagService.isFeatureEnabled('sendMoneyTransferFlow');

  /**
   * Without an argument the flow starts with internalOrExternal undefined, so neither kind has
   * been chosen beforehand.
   */
  protected navigateToAddPayment(internalOrExternal?: InternalOrExternal): void {
    this.trackingService.trackButton('Add a scheduled Payment');
    void this.sendMoney.startSendMoney({ internalOrExternal });
  }

  protected openDetails(payload: ScheduledTransfer): void {
    // Dispatched before navigating, since the route carries no id: the details page finds its
    // payment only through this selection in the store.
    this.store.dispatch(InsightsActions.selectedScheduled({ payload }));
    void this.routingService.navigateForward(PageKey.InsightsScheduledPaymentDetails);
  }

  protected refresh(): void {
    this.store.dispatch(InsightsActions.refreshInsights());
  }
}
