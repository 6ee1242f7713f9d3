/*
 * Offers up to three shortcuts above the planner: reviewing spotted bills, setting up a pay cycle
 * and connecting other banks. One computed list describes all tiles with their conditions, a
 * second keeps those to be shown, and the host element hides itself when that is empty. Conditions
 * draw on the stored visibility flags, the accounts, the spotted bills and the pay cycle store, so
 * a tile goes away by itself once its reason is gone. Dismissing writes a flag to the preferences,
 * and the tile disappears when that flag comes back through the selector.
 */
import { Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { AnalyticsEventType } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { BankProviderId } from '../../../data/accounts/accounts';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { selectSpottedBillsOfKnownAccounts } from '../../../data/bills/spotted-bills.slice';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import { selectBillPlannerActionTilesVisibility } from '../../../data/customer/customer-preferences.selectors';
import { BillPlannerActionTile } from '../../../data/customer/preference-values';
import { PayCycleStore } from '../../../data/pay-cycle/pay-cycle.store';
import { ActionTileComponent } from '../../../design-system/display/action-tile/action-tile.component';
import { ActionSheetV2Service } from '../../../design-system/foundation/action-sheet/action-sheet-v2.service';
import { ScrollerComponent } from '../../../design-system/foundation/scroller/scroller.component';
import { BillsAnalyticsDetails, BillsAnalyticsName } from '../bills-analytics';
import { SpottedBillsActionPage } from './spotted-bills-action.page';

/**
 * One tile with its condition and its action. Keeping these together means a new tile needs only
 * another entry in the list, and the template stays as it is.
 */
interface PlannerTile {
  /**
   * Serves as the tracking key in the template and as the key of the visibility flag when
   * dismissed, so it has to be unique in the list.
   */
  tileName: BillPlannerActionTile;
  isShown: boolean;
  title: string;
  description: string;
  iconName: string;
  automationId: string;
  /**
   * Called by the template without awaiting, so an action that is asynchronous has to discard its
   * promise itself.
   */
  open: () => void;
}

/** What makes the planner more useful. Most of it can be dismissed for good. */
@Component({
  selector: 'mb-planner-tiles',
  imports: [ActionTileComponent, ScrollerComponent],
  host: { '[hidden]': '!tiles().length' },
  template: `
    <zt-scroller hideHorizontalScrollBar zt-automation-id="mb-bill-planner-tiles-scroller">
      @for (tile of tiles(); track tile.tileName) {
        <zt-action-tile
          expanded
          [class.only]="tiles().length === 1"
          [title]="tile.title"
          [description]="tile.description"
          [iconName]="tile.iconName"
          [automationId]="tile.automationId"
          [hasDismissAction]="tile.tileName !== spotted"
          (tileClick)="tile.open()"
          (dismissActionClick)="dismiss(tile.tileName)"
        />
      }
    </zt-scroller>
  `,
  styles: `
    zt-scroller zt-action-tile {
      flex: 0 0 90%;
      max-width: none;

      &.only {
        flex-basis: 100%;
      }
    }
  `,
})
export class PlannerTilesComponent {
  private readonly store = inject(Store);
  private readonly routingService = inject(RoutingService);
  private readonly actionSheetService = inject(ActionSheetV2Service);
  private readonly payCycleStore = inject(PayCycleStore);
  private readonly trackingService = inject(TrackingService);

  /**
   * The template can't reach an imported enum, so the value is exposed as a field. It is compared
   * there to take the dismiss action away from the review tile.
   */
  protected readonly spotted = BillPlannerActionTile.SPOTTED_BILLS_REVIEW;
  private readonly visibility = this.store.selectSignal(selectBillPlannerActionTilesVisibility);
  private readonly spottedBills = this.store.selectSignal(selectSpottedBillsOfKnownAccounts);
  /**
   * Until the accounts have loaded, an empty bank list proves nothing. Without this check the
   * connect tile could appear briefly for customers who have already connected a bank.
   */
  private readonly accountsLoaded = this.store.selectSignal(
    accountsFeature.selectAllAccountsLoaded,
  );
  private readonly banks = this.store.selectSignal(accountsFeature.selectExternalAccounts);

  /**
   * Refers to a field declared further down. That works because a computed runs its function when
   * first read, by which time the class has been constructed.
   */
  protected readonly tiles = computed(() => this.all().filter(({ isShown }) => isShown));
  /**
   * The order of the entries is the order on screen. A change in any signal read here rebuilds the
   * list, while tracking by tileName lets the rendered tiles stay in place.
   */
  private readonly all = computed((): PlannerTile[] => {
    const count = this.spottedBills().length;
    // True as soon as one external account has another provider than the one named here. An empty
    // list gives false, and so does a list holding only accounts of that provider, so in both
    // cases the connect tile may still be shown.
    const hasBank = this.banks().some(
      ({ providerId }) => providerId !== BankProviderId.Moravel1Ferrow,
    );
    // The review tile depends on the count alone: with 0 spotted bills it is left out, with 2 it
    // is shown whatever the visibility flags say. The other two need their flag and a loaded
    // state, so that they don't appear on incomplete data.
    return [
      {
        tileName: BillPlannerActionTile.SPOTTED_BILLS_REVIEW,
        isShown: count > 0,
        title: `Review ${count} spotted ${stringHelpers.makePlural('bill', count)}`,
        description: "Track bills fast 'cos we already found them. It's a bit of bill magic. 🔮",
        iconName: 'bills',
        automationId: 'zt-action-tile-bill-planner-spotted-bill-review',
        open: () => this.reviewSpottedBills(),
      },
      {
        tileName: BillPlannerActionTile.PAYCYCLE,
        isShown:
          this.visibility().PAYCYCLE &&
          this.payCycleStore.loaded() &&
          !this.payCycleStore.isPayCycleSet(),
        title: 'Set up your pay cycle',
        description: 'See tracked bills and app features aligned with your pay cycle.',
        iconName: 'payday',
        automationId: 'zt-action-tile-bill-planner-add-paycycle',
        // An arrow function keeps this bound when the template calls open on the tile object.
        open: () => this.setUpPayCycle(),
      },
      {
        tileName: BillPlannerActionTile.CONNECT_ACCOUNTS,
        isShown: this.visibility().CONNECT_ACCOUNTS && this.accountsLoaded() && !hasBank,
        title: 'Spot your bills across banks',
        description: 'Connect your other bank accounts to spot your regular bills.',
        iconName: 'bank',
        automationId: 'zt-action-tile-bill-planner-spotted-bill-connect-account',
        open: () => void this.offerToConnect(),
      },
    ];
  });

  /**
   * Copies all flags and turns one off, so the others are sent unchanged. From PAYCYCLE true and
   * CONNECT_ACCOUNTS true, dismissing the pay cycle tile sends false and true. The enum's value
   * must equal the flag's name, as the conditions above read the flags by name.
   */
  protected dismiss(tileName: BillPlannerActionTile): void {
    const actionTilesVisibility = { ...this.visibility(), [tileName]: false };
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({
        payload: { billPlanner: { actionTilesVisibility } },
      }),
    );
  }

  /**
   * Sends two events for one tap: the general tile click, and a button event with the review
   * dialog as its detail.
   */
  private reviewSpottedBills(): void {
    this.tileClicked(BillsAnalyticsName.SpottedBillsReviewActionTile);
    void this.routingService.navigateForward(PageKey.SpottedBillsPage);
    this.trackingService.trackButton(
      BillsAnalyticsName.ReviewBillsButton,
      BillsAnalyticsDetails.SpottedBillsReviewDialog,
    );
  }

  /** The first time it begins with an introduction, and ends here again. */
  private setUpPayCycle(): void {
    this.tileClicked(BillsAnalyticsName.PayCycleActionTile);
    void this.routingService.navigateForward(PageKey.PayCycleManagePage);
  }

  /**
   * Unlike the other two tiles, this one doesn't leave the page at once. It opens a sheet, and
   * SpottedBillsActionPage takes the customer on if the offer is accepted.
   */
  private async offerToConnect(): Promise<void> {
    this.tileClicked(BillsAnalyticsName.ConnectAccountsActionTile);
    await this.actionSheetService.create({
      actionSheetId: 'spotted-bills-action',
      page: SpottedBillsActionPage,
    });
  }

  /**
   * Tiles report as tile clicks, apart from the button events sent through trackButton.
   */
  private tileClicked(name: BillsAnalyticsName): void {
    this.trackingService.trackNamedEvent(AnalyticsEventType.TileClick, name);
  }
}
