/*
 * Lets the customer settle on a span of time and hands it back when the modal is dismissed. The
 * `range` signal is the single draft: pills replace it, clearing empties it, and both the active
 * pill and the "From" and "To" rows are computed from it. Choosing a pill does not dismiss the
 * sheet; `close` does, with the role of the button and, except on cancel, the draft.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { format, isSameDay, isToday, subMonths } from 'date-fns';
import { AusLongDateFormat } from '../../../core/model/dates';
import { MODAL_DATA } from '../../../core/overlays/overlay-components';
import { ModalService } from '../../../core/overlays/modal.service';
import type { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { ActionSheetButtonRole } from '../../foundation/action-sheet/action-sheet-data';
import { ActionSheetComponent } from '../../foundation/action-sheet/action-sheet.component';
import { IconComponent } from '../../foundation/icon/icon.component';
import { ScrollerComponent } from '../../foundation/scroller/scroller.component';
import type { DatepickerDateRange } from '../date-picker/datepicker-options';
import { PillComponent } from '../pill/pill.component';

export interface DateSelectorData {
  title?: string;
  submitTitle?: string;
  enableClear?: boolean;
  /**
   * The range to begin with. Either end may be missing; its row then shows a chevron instead of a
   * date.
   */
  datepickerModel?: Partial<DatepickerDateRange> | null;
  /**
   * Events are sent only when both the category and the action are given.
   */
  googleAnalyticsTrackingData?: { category?: AnalyticsCategory; action?: string };
}

/**
 * `months` is the length of the span and also the key that tells the pills apart, so no two
 * periods may share it.
 */
const periods = [
  { label: 'Last month', months: 1 },
  { label: 'Last 3 months', months: 3 },
  { label: 'Last 6 months', months: 6 },
  { label: 'Last year', months: 12 },
];

/**
 * A sheet to choose a span of time. "From" and "To" close it with `select`: the opener then asks for the
 * days in a calendar.
 */
@Component({
  selector: 'page-date-selector',
  imports: [ActionSheetComponent, IconComponent, PillComponent, ScrollerComponent],
  template: `
    <zt-action-sheet
      [title]="data.title"
      [submitTitle]="data.submitTitle"
      [enableClear]="data.enableClear"
      (apply)="close('apply')"
      (cancelEvent)="close('cancel')"
      (clear)="range.set(null)"
    >
      <zt-scroller hideHorizontalScrollBar>
        @for (period of periods; track period.months) {
          <zt-pill
            [placeholder]="period.label"
            [active]="period.months === activeMonths()"
            (pillClick)="choose(period.months)"
          />
        }
      </zt-scroller>
      @for (end of ends(); track end.label) {
        <button type="button" zt-tap-state (click)="close('select')">
          <span>{{ end.label }}</span>
          @if (end.date) {
            {{ end.date }}
          } @else {
            <zt-icon iconName="chevron-right" />
          }
        </button>
      }
    </zt-action-sheet>
  `,
  styles: `
    zt-scroller {
      display: block;
      margin-block: var(--zt-space-3);
    }
    zt-pill {
      display: grid;
      min-width: 37%; // the third is cut on every phone: there are more
    }
    button {
      display: flex;
      justify-content: space-between;
      align-items: center;
      width: 100%;
      min-height: 58px;
      padding: 0;
      background: none;
      color: var(--zt-link);
      font: inherit;
    }
    button + button {
      border-top: 1px solid var(--zt-line);
    }
    span,
    zt-icon {
      color: var(--zt-text-secondary);
    }
  `,
})
export class DateSelectorPage {
  static readonly modalName = 'DateSelector';

  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);

  protected readonly data: DateSelectorData = inject(MODAL_DATA) as never;
  protected readonly periods = periods;
  /**
   * Starts as the opener's range and is replaced, not mutated, so the opener's own object stays as
   * it was after a cancel.
   */
  protected readonly range = signal(this.data.datepickerModel);

  /**
   * Derived from the dates rather than remembered, so a range that the opener passes in lights its
   * pill as well. The range must end today and begin on the same calendar day that `choose` would
   * give. On 31 May "Last month" begins on 30 April, because `subMonths` stops at the last day of
   * a shorter month.
   */
  protected readonly activeMonths = computed(() => {
    const { beginDate, endDate } = this.range() ?? {};
    return beginDate && endDate && isToday(endDate)
      ? periods.find(({ months }) => isSameDay(beginDate, subMonths(new Date(), months)))?.months
      : undefined;
  });
  /**
   * A missing end leaves `date` falsy, which the template takes as the sign to draw the chevron.
   */
  protected readonly ends = computed(() => {
    const { beginDate, endDate } = this.range() ?? {};
    return [
      { label: 'From', date: beginDate && format(beginDate, AusLongDateFormat) },
      { label: 'To', date: endDate && format(endDate, AusLongDateFormat) },
    ];
  });

  /**
   * Both ends come from one reading of the clock. On 15 August, 3 months give 15 May to 15 August.
   */
  protected choose(months: number): void {
    const endDate = new Date();
    this.range.set({ beginDate: subMonths(endDate, months), endDate });
    const { category, action } = this.data.googleAnalyticsTrackingData ?? {};
    if (category && action) {
      this.trackingService.trackAnonymousEvent(category, action, `Click ${months} months pill`);
    }
  }

  /**
   * Spreading false, null or undefined adds nothing, so `datepickerModel` is absent after a cancel
   * and also when the range was cleared. Apply after a clear therefore dismisses with `{
   * buttonClicked: 'apply' }` alone, and the opener has to read the missing key as no range.
   */
  protected close(buttonClicked: ActionSheetButtonRole): void {
    const range = this.range();
    void this.modalService.dismiss({
      buttonClicked,
      ...(buttonClicked !== 'cancel' && range && { datepickerModel: range }),
    });
  }
}
