/*
 * Shows the customer's contact details in two groups and starts linking or unlinking from a tap on
 * a row. Aliases and accounts come from the store as signals, and the two lists are computed from
 * them, so they follow a change by themselves. A tap on an available row stores the alias and
 * moves on to the account page. A tap on an active one asks first, then unlinks behind the loading
 * page and ends in finish, whatever the outcome. The page itself requests the list only on a
 * retry.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { AnalyticsParameterKey } from '../../../core/model/analytics';
import { DialogService } from '../../../core/overlays/dialog.service';
import { ModalService } from '../../../core/overlays/modal.service';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { PageKey } from '../../../core/routing/page-key';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import {
  PayIdAnalyticsDetails,
  PayIdAnalyticsName,
} from '../../../device/telemetry/pay-id-analytics';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { PayIdAlias, payIdAliasHelpers, PayIdAliasStatus } from '../../../data/pay-id/pay-id';
import { PayIdService } from '../../../data/pay-id/pay-id.service';
import { PayIdActions, payIdSlice } from '../../../data/pay-id/pay-id.slice';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { FaqPage } from '../../../design-system/display/faq/faq.page';
import { GroupComponent } from '../../../design-system/display/group/group.component';
import { ListOptionsComponent } from '../../../design-system/display/list-options/list-options.component';
import { ElasticPageComponent } from '../../../design-system/foundation/elastic-page/elastic-page.component';
import { ChatWithUsComponent } from '../../settings/public-widgets';
import { aboutPayId } from './about-pay-id';
import { selectPayIdAccounts } from './pay-id-accounts';
import { activeOption, availableOption, PayIdOption } from './pay-id-options';

/** The customer's contact details: which of them are PayIDs, and which could be. */
@Component({
  selector: 'page-pay-id-dashboard',
  hostDirectives: [HideTabBarDirective],
  imports: [
    ChatWithUsComponent,
    AlertTileComponent,
    ElasticPageComponent,
    GroupComponent,
    ListOptionsComponent,
  ],
  template: `
    <zt-elastic-page
      heading="PayID"
      isNavbarHidden
      zt-automation-id="zt-page-pay-id-dashboard-contact"
      showInfoButton
      [hasPullToRefresh]="false"
      (infoButtonClick)="explain($event.event)"
    >
      <div class="content" zt-automation-id="zt-page-pay-id-dashboard-contact-content">
        @if (loadError()) {
          <zt-alert-tile
            retryable
            isIconOutlined
            description="Sorry, we're unable to display your PayIDs right now."
            (retry)="reload()"
          />
        }
        @if (active().length) {
          <zt-group groupHeading="Active PayIDs" zt-automation-id="unavailable-pay-id-group">
            <zt-list-options [listOptions]="active()" (optionSelected)="confirmUnlink($event)" />
          </zt-group>
        }
        @if (available().length) {
          <zt-group groupHeading="Available PayIDs" zt-automation-id="available-pay-id-group">
            <zt-list-options [listOptions]="available()" (optionSelected)="link($event)" />
          </zt-group>
        }
        <p class="font-secondary">
          These are your contact details for Moravel. Check them in your Profile in app Settings.
        </p>
        <zt-chat-with-us chatEvent="pay-id-dashboard" />
      </div>
    </zt-elastic-page>
  `,
  styles: `
    .content {
      display: grid;
      gap: var(--zt-space-5);
    }

    zt-group {
      margin: 0;
    }
  `,
})
export class PayIdDashboardPage {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly dialogService = inject(DialogService);
  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);
  private readonly payIdService = inject(PayIdService);

  private readonly aliases = this.store.selectSignal(payIdSlice.selectAliasAvailability);
  private readonly accounts = this.store.selectSignal(selectPayIdAccounts);
  /** The list is new after each change: it can be missing here. */
  protected readonly loadError = this.store.selectSignal(payIdSlice.selectAliasAvailabilityError);

  /**
   * Place counts within the filtered list, not the whole one: for unavailable, available,
   * unavailable the ids end in 0 and 1. The accounts are read inside too, so the rows are built
   * again when they change.
   */
  protected readonly active = computed(() =>
    this.withStatus(PayIdAliasStatus.unavailable).map((alias, place) =>
      activeOption(alias, place, this.accounts()),
    ),
  );
  /**
   * map passes the index as the second argument, which availableOption takes as the place for its
   * row id.
   */
  protected readonly available = computed(() =>
    this.withStatus(PayIdAliasStatus.available).map(availableOption),
  );

  protected explain(event: MouseEvent): void {
    void this.modalService.show({
      modalComponent: FaqPage,
      data: aboutPayId,
      event,
      options: { cssClass: 'full-height-modal' },
    });
  }

  protected reload(): void {
    this.store.dispatch(PayIdActions.getPayIdAliasAvailability());
  }

  /**
   * Takes just alias and type from the row and leaves its other data behind. The dispatch comes
   * before the navigation because the account page reads the selected alias from the store for its
   * question.
   */
  protected link({ data: { alias, type } }: PayIdOption): void {
    this.store.dispatch(PayIdActions.selectPayIdAlias({ alias: { alias, type } }));
    void this.routingService.navigateForward(PageKey.PayIdSelectAccountPage);
  }

  protected async confirmUnlink({ text, data }: PayIdOption): Promise<void> {
    // An active PayID that is registered elsewhere can't be unlinked here; its row says so in an
    // info box, and the tap ends without a dialog.
    if (!data.isMoravelRegistered) {
      return;
    }
    // The answer is compared with the button's text, so one constant serves both. With two
    // separate strings, a change to the label alone would make the comparison fail and the
    // unlinking would not start.
    const unlinkText = 'Yes, unlink';
    const answer = await this.dialogService.query({
      title: `Are you sure you want to unlink the PayID ${text}?`,
      type: 'error',
      buttonsStacked: true,
      buttons: [{ text: unlinkText }, { text: 'No, go back', secondary: true }],
    });
    if (answer === unlinkText) {
      this.unlink(data);
    }
  }

  /**
   * Both callbacks lead to finish, with the flag as the only difference; the error's own message
   * is not passed on, so the customer gets a fixed text.
   */
  private unlink({ alias, type }: PayIdAlias): void {
    void this.routingService.navigateToLoading({
      loadingText: 'Unlinking PayID...',
      load: () =>
        this.payIdService.change(PayIdActions.deregisterPayId({ alias: { alias, type } })),
      loadedAction: () => this.finish(type, true),
      errorAction: () => this.finish(type, false),
    });
  }

  /**
   * Tracks first, then leaves the loading page, then tells the customer; the await keeps the
   * dialog from opening before the navigation is done. Spreading false adds nothing to an object,
   * so the details key is there only on failure.
   */
  private async finish(type: PayIdAlias['type'], unlinked: boolean): Promise<void> {
    this.trackingService.trackAnonymousEventV2(
      unlinked ? AnalyticsEventType.actionSuccess : AnalyticsEventType.actionFailure,
      {
        [AnalyticsParameterKey.Name]: PayIdAnalyticsName.Unlink,
        [AnalyticsParameterKey.Value]: payIdAliasHelpers.getPayIdAliasTypeLabel({ type }),
        ...(!unlinked && {
          [AnalyticsParameterKey.Details]: PayIdAnalyticsDetails.OtpValidation,
        }),
      },
    );
    await this.routingService.navigateBackward();
    await this.dialogService.show(
      unlinked
        ? { title: 'PayID unlinked', withButtons: false }
        : {
            title: "PayID didn't unlink",
            message: 'Something unexpected happened. Please try again.',
            type: 'error',
          },
    );
  }

  /**
   * Falls back to an empty list while the store has no aliases. The template then hides both
   * groups, as a length of 0 counts as false there.
   */
  private withStatus(wanted: PayIdAliasStatus): PayIdAlias[] {
    return this.aliases()?.filter(({ status }) => status === wanted) ?? [];
  }
}
