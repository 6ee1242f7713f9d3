/*
 * Draws a list of days with the bills due on each, and emits a bill when it is clicked. It keeps
 * no state: order, grouping and the mark for the next day come from the parent.
 */
import { Component, input, output } from '@angular/core';
import type { TimelineItem } from '../../../data/bills/bill';
import { BillAmountPipe } from '../bill-amount.pipe';
import { BillPictureComponent } from '../bill-picture.component';
import { formatBillDueText } from '../due-text';

export interface TimelineDay {
  /**
   * Its time is the key by which the list tracks days, so no two days may share it.
   */
  date: Date;
  /** The first day from now on that has a bill. */
  isNext?: boolean;
  /**
   * Tracked by position, so the same bill may occur twice in a day.
   */
  items: TimelineItem[];
}

/** Days on a line, each with the bills that are due. */
@Component({
  selector: 'mb-bill-timeline',
  imports: [BillPictureComponent, BillAmountPipe],
  template: `
    <ol>
      @for (day of days(); track day.date.getTime()) {
        <li [attr.aria-current]="day.isNext ? 'date' : null">
          <h3 class="font-secondary">{{ dueText(day.date) }}</h3>
          @for (item of day.items; track $index) {
            @if (isClickable()) {
              <button type="button" zt-tap-state (click)="itemClicked.emit(item)">
                <mb-bill-picture [iconUrl]="item.merchantUrl" />
                <span class="name">{{ item.name }}</span>
                <span class="amount">{{ item.amount | billAmount }}</span>
              </button>
            } @else {
              <p>
                <span class="name">{{ item.name }}</span>
                <span class="amount">{{ item.amount | billAmount }}</span>
              </p>
            }
          }
        </li>
      }
    </ol>
  `,
  styleUrl: './bill-timeline.component.scss',
})
export class BillTimelineComponent {
  readonly days = input.required<TimelineDay[]>();
  /**
   * When false, bills are plain text without a picture or button, and itemClicked doesn't fire.
   */
  readonly isClickable = input(true);

  readonly itemClicked = output<TimelineItem>();

  /**
   * A template reaches only members of its class, hence the field for an imported function.
   */
  protected readonly dueText = formatBillDueText;
}
