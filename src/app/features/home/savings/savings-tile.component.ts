/*
 * Shows the savings total, its change and a line chart for a period the customer can switch. The
 * balances and the period determine shown(), from which the amounts, start month, total and change
 * are all computed. hoverPoint is an index into that stretch; while it hits a balance, the total
 * and the change text speak of that balance instead of the whole period. A new period takes effect
 * here at once and is also saved, while newly chosen accounts are only saved, as accountIds is
 * read from the store.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { Store } from '@ngrx/store';
import { formatShortReadableDate } from '../../../core/helpers/date-helpers';
import { DefaultCurrency } from '../../../core/model/money';
import {
  AnalyticsCategory,
  AnalyticsDefaultLabel,
} from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { accountsFeature } from '../../../data/accounts/accounts.slice';
import { CustomerPreferencesActions } from '../../../data/customer/customer-preferences.actions';
import type { AppPreferences } from '../../../data/customer/customer-preferences';
import { selectSavingsGraphAccounts } from '../../../data/customer/customer-preferences.selectors';
import { SavingsGraphTimeFrame } from '../../../data/customer/preference-values';
import { InsightModuleHeaderComponent } from '../../../design-system/display/insight-module/insight-module-header.component';
import { money, splitCents } from '../../../design-system/display/money';
import { ToggleButtonComponent } from '../../../design-system/display/toggle-button/toggle-button.component';
import { AccountsSheetService } from '../../../design-system/foundation/action-sheet/accounts-sheet.service';
import { HomeAnalyticsAction } from '../home-analytics';
import { countOfAccounts } from '../dashboard/count-of-accounts';
import { ChartComponent } from './chart.component';
import { balancesOf, describeChange, monthOf, SavingsBalances } from './savings-over-time';

const { oneMonth, threeMonths, sixMonths, twelveMonths } = SavingsGraphTimeFrame;
const timeFrames = [
  { value: oneMonth, label: '1M', spokenLabel: '1 month' },
  { value: threeMonths, label: '3M', spokenLabel: '3 months' },
  { value: sixMonths, label: '6M', spokenLabel: '6 months' },
  { value: twelveMonths, label: '12M', spokenLabel: '12 months' },
];

/** What the chosen accounts hold together, and how that has changed. A finger on the line reads a day. */
@Component({
  selector: 'zt-savings-tile',
  imports: [ChartComponent, InsightModuleHeaderComponent, ToggleButtonComponent],
  templateUrl: './savings-tile.component.html',
  styleUrl: './savings-tile.component.scss',
})
export class SavingsTileComponent {
  private readonly store = inject(Store);
  private readonly accountsSheetService = inject(AccountsSheetService);
  private readonly trackingService = inject(TrackingService);

  readonly balances = input.required<SavingsBalances>();
  /** What the customer chose last. */
  readonly selectedPeriodLabel = input<string | null>();
  readonly currency = input<string>(DefaultCurrency);

  protected readonly timeFrames = timeFrames;
  private readonly accountIds = this.store.selectSignal(selectSavingsGraphAccounts);
  protected readonly badges = computed(() => countOfAccounts(this.accountIds()));

  /**
   * Writable, yet tied to the input: selectPeriod sets it directly, and a later change of
   * selectedPeriodLabel replaces that value. A label that is null or matches no entry gives one
   * month.
   */
  private readonly timeFrame = linkedSignal(
    () => timeFrames.find(({ value }) => value === this.selectedPeriodLabel())?.value ?? oneMonth,
  );
  /**
   * Null leaves no period selected when there is no line to draw. A new control is built whenever
   * the period or isEmpty changes, so a reference to an old one goes stale.
   */
  protected readonly timeFrameControl = computed(
    () => new FormControl(this.isEmpty() ? null : this.timeFrame()),
  );

  protected readonly shown = computed(() => balancesOf(this.balances(), this.timeFrame()));
  protected readonly amounts = computed(() => this.shown().map(({ amount }) => amount));
  /** Too few balances for a line. */
  protected readonly isEmpty = computed(() => this.shown().length < 2);
  protected readonly startMonth = computed(() =>
    this.isEmpty() ? '' : monthOf(this.shown()[0].date),
  );

  protected readonly hoverPoint = signal<number | null>(null);
  /**
   * Without a hover point, index -1 of an array gives undefined, unlike at(-1). An index past the
   * end does too, such as point 60 after a switch from 90 points to 30. Point 0 survives because
   * ?? replaces only null and undefined.
   */
  private readonly touched = computed(() => this.shown()[this.hoverPoint() ?? -1]);
  /**
   * Falls back from the touched balance to the latest one, then to 0 when there are none.
   */
  protected readonly total = computed(() =>
    splitCents(
      money((this.touched() ?? this.shown().at(-1))?.amount ?? 0, this.currency(), 'none'),
    ),
  );
  /**
   * A touched balance puts its date where the change otherwise stands, so no spoken "Increased by"
   * may go with it.
   */
  protected readonly change = computed(() => {
    const touched = this.touched();
    return touched
      ? { text: formatShortReadableDate(touched.date), spoken: '' }
      : describeChange(this.shown(), this.currency());
  });

  /**
   * The value must be one of those in timeFrames, as balancesOf looks it up without a fallback.
   * Choosing the current period again neither tracks nor saves.
   */
  protected selectPeriod(value: string): void {
    const selectedTimeFrame = value as SavingsGraphTimeFrame;
    if (selectedTimeFrame === this.timeFrame()) {
      return;
    }
    this.timeFrame.set(selectedTimeFrame);
    this.track(HomeAnalyticsAction.setPeriod, selectedTimeFrame);
    this.save({ selectedTimeFrame });
  }

  /**
   * The sheet gets the accounts as they stand at the tap. Opening it is tracked even when it
   * closes without a choice, in which case nothing is saved.
   */
  protected async chooseAccounts(): Promise<void> {
    this.track(HomeAnalyticsAction.accountPreferences);
    const chosen = await this.accountsSheetService.choose('saving-graph-manage', {
      internal: this.store.selectSignal(accountsFeature.selectInternalAccounts)(),
      external: this.store.selectSignal(accountsFeature.selectExternalAccounts)(),
      chosen: this.accountIds(),
    });
    if (chosen) {
      this.saveAccounts(chosen.ids, chosen.areAll);
    }
  }

  /**
   * Two accounts out of five are tracked as "Accounts selected: 2", all five as "Accounts
   * selected: all"; the ids are saved either way.
   */
  private saveAccounts(accounts: string[], areAll: boolean): void {
    const count = areAll ? 'all' : accounts.length;
    this.track(HomeAnalyticsAction.setPreference, `Accounts selected: ${count}`);
    this.save({ accounts });
  }

  private save(savingsGraph: Partial<AppPreferences['savingsGraph']>): void {
    this.store.dispatch(
      CustomerPreferencesActions.setPartialAppPreferences({ payload: { savingsGraph } }),
    );
  }

  private track(action: string, label: string = AnalyticsDefaultLabel): void {
    this.trackingService.trackAnonymousEvent(AnalyticsCategory.savingGraph, action, label);
  }
}
