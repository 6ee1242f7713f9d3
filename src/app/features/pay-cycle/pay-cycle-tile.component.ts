/*
 * Renders the pay cycle as one tile that is a countdown, a payday message or an offer to set a
 * cycle up. The template picks between an error with retry, the tile and a skeleton, and an active
 * pay cycle wins over both loading and failure. Signals derived from the store feed the texts, so
 * the tile follows the store without subscriptions. A tap leads to the menu sheet when a cycle
 * exists and to the manage page when none does. Without the header, a first load shows nothing at
 * all instead of the skeleton.
 */
import { booleanAttribute, Component, computed, inject, input, output } from '@angular/core';
import { format } from 'date-fns';
import { currencyHelpers } from '../../core/helpers/currency-helpers';
import { ModalPagesService } from '../../core/overlays/modal-pages';
import { PageKey } from '../../core/routing/page-key';
import { RoutingService } from '../../core/routing/routing.service';
import { AnalyticsCategory } from '../../device/telemetry/analytics-names';
import { TrackingService } from '../../device/telemetry/tracking.service';
import {
  getAmountAndDateLabel,
  getNextPayday,
  getPayDayLabel,
  paydayDateFormat,
} from '../../data/insights/pay-day';
import { PayCycleStore } from '../../data/pay-cycle/pay-cycle.store';
import { ActionTileComponent } from '../../design-system/display/action-tile/action-tile.component';
import { AlertTileComponent } from '../../design-system/display/alert-tile/alert-tile.component';
import { ActionSheetService } from '../../design-system/foundation/action-sheet/action-sheet.service';
import { ButtonComponent } from '../../design-system/foundation/button/button.component';
import { IconComponent } from '../../design-system/foundation/icon/icon.component';
import { SkeletonComponent } from '../../design-system/foundation/skeleton/skeleton.component';

/** How long until the next pay; without a pay cycle the offer to set one up. */
@Component({
  selector: 'mb-pay-cycle-tile',
  imports: [
    ActionTileComponent,
    AlertTileComponent,
    ButtonComponent,
    IconComponent,
    SkeletonComponent,
  ],
  template: `
    @if (showHeader()) {
      <div class="header">
        <h2>Pay Cycle</h2>
        @if (payCycle()) {
          <zt-button
            isTransparent
            noPadding
            ariaLabel="pay cycle menu"
            [isBlock]="false"
            (buttonClick)="openMenu()"
          >
            <zt-icon iconName="dots" />
          </zt-button>
        }
      </div>
    }
    @if (hasFailed()) {
      <zt-alert-tile
        retryable
        retryLink
        [description]="errorText()"
        (retry)="store.getPayCycles()"
      />
    } @else if (!store.loading() || payCycle()) {
      <zt-action-tile
        expanded
        iconName="payday"
        [title]="texts().title"
        [description]="texts().description"
        [hasDismissAction]="hasDismiss() && !payCycle()"
        (tileClick)="open()"
        (dismissActionClick)="dismiss.emit()"
      />
    } @else if (showHeader()) {
      <zt-skeleton type="PayCycle" />
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .header {
      display: flex;
      align-items: center;
      justify-content: space-between;
      min-height: 44px;
    }
  `,
})
export class PayCycleTileComponent {
  private readonly routingService = inject(RoutingService);
  private readonly trackingService = inject(TrackingService);
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly modalPagesService = inject(ModalPagesService);
  protected readonly store = inject(PayCycleStore);

  readonly showHeader = input(true, { transform: booleanAttribute });
  readonly errorText = input("We're unable to show your pay cycle right now.");
  /** The offer can be taken away; the host remembers it. */
  readonly hasDismiss = input(false, { transform: booleanAttribute });

  /**
   * Emitted when the offer is dismissed. The template allows that just while there is no pay
   * cycle, and the tile does not hide itself: the host has to stop showing it.
   */
  readonly dismiss = output<void>();

  protected readonly payCycle = this.store.activePayCycle;
  /**
   * An error counts just while there is no cycle to show. If a reload fails after a cycle was
   * loaded, the tile keeps displaying that cycle instead of the alert.
   */
  protected readonly hasFailed = computed(() => !!this.store.loadError() && !this.payCycle());
  private readonly nextPayday = computed(() => getNextPayday(this.payCycle()));
  /**
   * Three outcomes follow from the next payday. With none, the setup offer is returned; with
   * daysUntilPayday 0, the payday message; with 3, a label built from 3 and the nickname, above
   * the formatted amount and date.
   */
  protected readonly texts = computed(() => {
    // The empty object lets the destructuring work without a pay cycle, and amount then falls back
    // to 0, which the setup texts do not use.
    const { amount = 0, nickname } = this.payCycle()?.data ?? {};
    const next = this.nextPayday();
    if (!next) {
      return {
        title: 'Set up your pay cycle',
        description: 'See your money insights aligned with your pay cycle.',
      };
    }
    // Compared strictly with 0, so the payday message is kept for the day itself and other day
    // counts go to the label helper.
    return next.daysUntilPayday === 0
      ? {
          title: "It's payday!",
          description: 'Split your income to Spend, Bills, and Save accounts for easy budgeting',
        }
      : {
          title: getPayDayLabel(next.daysUntilPayday, nickname),
          description: getAmountAndDateLabel(
            currencyHelpers.formatToCurrency(amount),
            next.payDate,
          ),
        };
  });

  protected open(): void {
    // The whole tile doubles as the menu button once a cycle exists, so the menu can be reached
    // even when the header with its dots is hidden.
    if (this.payCycle()) {
      void this.openMenu();
      return;
    }
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.payCycle,
      'Click on the empty pay cycle tile',
      'Start creating pay cycle flow',
    );
    void this.routingService.navigateForward(PageKey.PayCycleManagePage);
  }

  /**
   * Reached from the header's dots and from open. It builds one line such as day label • date •
   * frequency and passes it with the nickname to the sheet, under the same names as the title and
   * subTitles inputs of PayCycleSetupPage.
   */
  protected async openMenu(): Promise<void> {
    const { frequency, nickname } = this.payCycle()?.data ?? {};
    const next = this.nextPayday();
    // Without a next payday this stays falsy and the sheet gets an empty list of subtitles. The
    // day label is made without the nickname here, because the nickname is already the sheet's
    // title.
    const subTitle = next && [
      getPayDayLabel(next.daysUntilPayday),
      format(next.payDate, paydayDateFormat),
      frequency,
    ];
    // The inner await loads the page before the sheet is created, so the sheet never opens without
    // its content.
    await this.actionSheetService.create({
      actionSheetId: 'select-edit-pay-cycle',
      page: await this.modalPagesService.load('PayCycleSetup'),
      title: nickname,
      subTitles: subTitle ? [subTitle.join(' • ')] : [],
    });
  }
}
