/*
 * Shows the date range of the search in a row and lets the customer change it. A press runs
 * choose(), whose sheet either saves a range or moves on to openCalendar(), which in turn leads
 * back to choose(). The range under discussion travels through this loop as an argument, so the
 * applied signal and the parent stay untouched until apply() accepts it.
 */
import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { Store } from '@ngrx/store';
import { format, isSameDay, parseISO } from 'date-fns';
import { authSlice } from '../../../core/store/auth.slice';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { SmartSearchFilters } from '../../../data/transactions/smart-search';
import type { DatepickerDateRange } from '../../../design-system/display/date-picker/datepicker-options';
import { DatepickerService } from '../../../design-system/display/date-picker/datepicker.service';
import {
  type DateSelectorData,
  DateSelectorPage,
} from '../../../design-system/display/selector-sheets/date-selector.page';
import {
  ActionSheetId,
  type ActionSheetResult,
} from '../../../design-system/foundation/action-sheet/action-sheet-data';
import { ActionSheetService } from '../../../design-system/foundation/action-sheet/action-sheet.service';
import { FilterRowComponent } from './filter-row.component';

/**
 * Formats in local time and drops the clock: 5 March 2024, 23:30 gives "2024-03-05". It mirrors
 * parseISO, which reads such a string as local midnight, so a day survives the round trip.
 */
const day = (date: Date) => format(date, 'yyyy-MM-dd');

@Component({
  selector: 'mb-date-range-filter',
  imports: [FilterRowComponent],
  template: `
    <mb-filter-row label="Date Range" [value]="text()" (pressed)="choose()" />
  `,
})
export class DateRangeFilterComponent {
  private readonly actionSheetService = inject(ActionSheetService);
  private readonly datepickerService = inject(DatepickerService);
  private readonly trackingService = inject(TrackingService);
  private readonly authenticated = inject(Store).selectSignal(authSlice.selectAuthenticated);

  readonly initialFromDate = input.required<string>();
  readonly initialToDate = input.required<string>();
  readonly selectedDateRange = output<Pick<SmartSearchFilters, 'fromDate' | 'toDate'>>();

  /**
   * Writable, yet tied to the inputs: apply() can set it at once, and a new initial date from the
   * parent replaces whatever was set.
   */
  private readonly applied = linkedSignal<DatepickerDateRange>(() => ({
    beginDate: parseISO(this.initialFromDate()),
    endDate: parseISO(this.initialToDate()),
  }));
  /**
   * The year is left out, so 2023-12-20 to 2024-01-05 reads "20 Dec - 05 Jan".
   */
  protected readonly text = computed(() => {
    const { beginDate, endDate } = this.applied();
    return `${format(beginDate, 'dd MMM')} - ${format(endDate, 'dd MMM')}`;
  });

  /** In a sheet of usual spans. It leads to the calendar and back. */
  protected async choose(range = this.applied()): Promise<void> {
    // Decides by the button that closed the sheet. "select" opens the calendar, with the range the
    // sheet started from if none came back; "apply" counts only with a range. Any other way out
    // changes nothing.
    const didDismiss = (result?: ActionSheetResult & Pick<DateSelectorData, 'datepickerModel'>) => {
      const chosen = result?.datepickerModel as DatepickerDateRange | undefined;
      if (result?.buttonClicked === 'select') {
        void this.openCalendar(chosen ?? range);
      } else if (result?.buttonClicked === 'apply' && chosen) {
        this.apply(chosen);
      }
    };
    await this.actionSheetService.create(
      {
        page: DateSelectorPage,
        actionSheetId: ActionSheetId.SmartSearchDateFilter,
        title: 'Filter by date',
        submitTitle: 'Save',
        datepickerModel: range,
        googleAnalyticsTrackingData: {
          category: AnalyticsCategory.transactionsSearch,
          action: 'Date filter',
        },
      },
      { didDismiss },
      false,
    );
  }

  /**
   * Neither exit applies a range. A picked one returns to the sheet as its new proposal and still
   * has to be saved there, while a cancel brings back the range that the calendar was opened with.
   */
  private async openCalendar(range: DatepickerDateRange): Promise<void> {
    await this.datepickerService.show({
      isRange: true,
      datepickerDate: range,
      rangeLimit: { amount: 1, typeOfAmount: 'years' },
      rangeTitle: { fromTitle: 'Select a from date', toTitle: 'Select a to date' },
      title: 'Date range for search',
      onDateSelected: (picked) => {
        this.track('Open datepicker');
        void this.choose(picked);
      },
      // A session that ends closes the calendar, too.
      onCancel: () => void (this.authenticated() && this.choose(range)),
    });
  }

  private apply(range: DatepickerDateRange): void {
    const { beginDate, endDate } = this.applied();
    // Compares days, not moments, so the same dates with another time of day count as unchanged:
    // nothing is set, tracked or emitted then. A change of one end is enough to pass.
    if (!isSameDay(range.beginDate, beginDate) || !isSameDay(range.endDate, endDate)) {
      this.applied.set(range);
      this.track('Filtering');
      // The parent gets day strings, in the format that the inputs are parsed from, and always
      // both ends, even if only one has moved.
      this.selectedDateRange.emit({ fromDate: day(range.beginDate), toDate: day(range.endDate) });
    }
  }

  private track(label: string): void {
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.transactionsSearch,
      'Date filter',
      label,
    );
  }
}
