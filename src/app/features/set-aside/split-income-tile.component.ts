/*
 * Offers to split an incoming payment and decides on a tap where that leads. The order of the
 * checks matters: first whether the money is available, then whether the intro is still due, then
 * whether a saved split fits a recognised pay, and last the edit page. A saved split opens as a
 * confirmation sheet, whose result can still send the customer on to the edit page.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { Store } from '@ngrx/store';
import { ModalService } from '../../core/overlays/modal.service';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { AnalyticsEventType } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import { selectSetAsidePreferences } from '../../data/customer/customer-preferences.selectors';
import { isRecognisedPay } from '../../data/set-aside/income-shares';
import { MoneySystemPreferencesStore } from '../../data/set-aside/money-system-preferences.store';
import type { Transaction } from '../../data/transactions/transaction';
import { transactionHelpers } from '../../data/transactions/transaction-helpers';
import { TransactionType } from '../../data/transactions/transactions';
import { ActionTileComponent } from '../../design-system/display/action-tile/action-tile.component';
import { IncomeAvailabilityService } from './income-availability.service';
import type { SplitToConfirm } from './set-aside-confirmation.page';

/** Dollars from which a payment can be split. */
const minimum = 5;

/** Offers to share out what has come in. */
@Component({
  selector: 'mb-account-split-income-tile',
  imports: [ActionTileComponent],
  template: `
    @if (canSplit()) {
      <zt-action-tile
        expanded
        iconName="split-income"
        title="Split income"
        description="Allocate your pay to Save, Bills, and Spend accounts for easy budgeting"
        automationId="zt-account-transaction-details-split-income-tile"
        (tileClick)="transactionSplitIncomeSelected()"
      />
    }
  `,
  styles: `
    zt-action-tile {
      display: block;
      margin-top: var(--zt-space-4);
    }
  `,
})
export class AccountSplitIncomeTileComponent implements OnInit {
  private readonly modalService = inject(ModalService);
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly incomeAvailability = inject(IncomeAvailabilityService);
  private readonly splitStore = inject(MoneySystemPreferencesStore);
  private readonly preferences = inject(Store).selectSignal(selectSetAsidePreferences);

  readonly transaction = input.required<Transaction>();

  /**
   * Cents are cut off before comparing, so 5.00 passes while 4.99 becomes 4 and does not. A
   * missing amount counts as 0, and negative amounts fail too.
   */
  protected readonly canSplit = computed(() => {
    const { type, value } = this.transaction();
    return (
      Math.trunc(Number(value?.amount ?? 0)) >= minimum &&
      type !== TransactionType.PendingRefund &&
      !transactionHelpers.isExternalTransaction(this.transaction())
    );
  });

  ngOnInit(): void {
    // A required input cannot be read in the constructor, as Angular throws before it is set, so
    // this check waits for ngOnInit.
    if (this.canSplit()) {
      // Another phone may have remembered one since the log-in, or the answer to this one got lost.
      this.splitStore.getMoneySystemPreferences();
    }
  }

  protected async transactionSplitIncomeSelected(): Promise<void> {
    const transaction = this.transaction();
    // Read at the time of the tap, so an answer to the request from ngOnInit is used if it has
    // arrived by then.
    const [setAsideAllocation] = this.splitStore.moneySystemPreferences();
    if (!this.incomeAvailability.check(transaction)) {
      this.trackingService.trackNamedEvent(
        AnalyticsEventType.buttonClick,
        'Set aside transaction details page salary insufficient funds',
      );
    } else if (this.preferences()?.splitIncomeFirstLanding) {
      // While the preferences are not there, the condition is undefined and the intro is passed
      // over.
      this.open(PageKey.SetAsideFeatureIntroPage);
    } else if (setAsideAllocation?.allocations && isRecognisedPay(transaction)) {
      this.trackEntry('saved allocation');
      // This split is already saved, so there is nothing to remember. The confirmation page still
      // replaces it if it has a notice about it.
      await this.confirm({
        setAsideAllocation,
        sourceTransaction: transaction,
        rememberSplit: false,
      });
    } else {
      this.trackEntry('no saved allocation');
      this.open(PageKey.SetAsideEditPage);
    }
  }

  private async confirm(data: SplitToConfirm): Promise<void> {
    // Imported on demand so that the page's code does not load with the tile. The import at the
    // top brings in a type only and leaves no trace at runtime.
    const { editSplit, SetAsideConfirmationPage } = await import('./set-aside-confirmation.page');
    await this.modalService.show<string>({
      modalComponent: SetAsideConfirmationPage,
      data,
      didDismiss: (result) => {
        // Cancelling dismisses the sheet without a result, and the customer then stays where the
        // tile is.
        if (result === editSplit) {
          this.open(PageKey.SetAsideEditPage);
        }
      },
    });
  }

  /**
   * The key 'transaction' is the one that the edit page and the intro read, and that the edit
   * route's guard asks for.
   */
  private open(page: string): void {
    void this.routingService.navigateForward(page, {
      routeOptions: { state: { transaction: this.transaction() } },
    });
  }

  private trackEntry(details: string): void {
    this.trackingService.trackNamedEvent(
      AnalyticsEventType.TileClick,
      'Set aside entry transaction details page',
      details,
    );
  }
}
