/*
 * Turns one period of the bill planner into a heading, an amount and a list of days that can be
 * folded. The position in the planner decides the look: the current period gets the large amount
 * and an open accordion, later ones a plain total and a closed one. The period's groups become day
 * objects for mb-bill-timeline, whose clicks are passed on unchanged.
 */
import { Component, computed, input, output } from '@angular/core';
import { format, parseISO } from 'date-fns';
import type { TimelineItem, TimelinePeriod } from '../../../data/bills/bill';
import { BillPlannerTab } from '../../../data/customer/preference-values';
import { splitCents } from '../../../design-system/display/money';
import { AccordionItemComponent } from '../../../design-system/foundation/accordion/accordion-item.component';
import { AccordionComponent } from '../../../design-system/foundation/accordion/accordion.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PeriodPipe } from '../../../design-system/foundation/pipes/period.pipe';
import { BillAmountPipe } from '../bill-amount.pipe';
import { BillTimelineComponent } from './bill-timeline.component';

/**
 * Lets the class format amounts as the template does. It is created when the module loads, outside
 * an injection context, so BillAmountPipe can't use inject() while it is constructed.
 */
const currency = new BillAmountPipe();

/** What is to pay in a month or pay cycle, and on which days. */
@Component({
  selector: 'mb-bill-timeline-period',
  imports: [
    BillAmountPipe,
    AccordionComponent,
    AccordionItemComponent,
    BillTimelineComponent,
    LinkComponent,
    PeriodPipe,
  ],
  template: `
    <header>
      <h2>{{ title() }}</h2>
      <p class="font-secondary amount">{{ timeline() | period }}</p>
    </header>
    @if (index() === 0) {
      <div class="zt-envelope--lit on-lit">
        <span>Estimated left to pay</span>
        <p class="amount amount--hero">
          <span [textContent]="total().dollars"></span>
          <small [textContent]="total().cents"></small>
        </p>
      </div>
    } @else {
      <div class="total zt-envelope--featured">
        <span>Estimated to pay</span>
        <p class="amount">{{ timeline().totalBillsAmount | billAmount }}</p>
      </div>
    }
    <zt-accordion class="zt-envelope--featured" [allExpanded]="index() === 0">
      <zt-accordion-item [title]="timeline().timelineItemCount + ' coming up'">
        @if (days().length) {
          <mb-bill-timeline [days]="days()" (itemClicked)="itemClicked.emit($event)" />
        } @else {
          <p>No bills this {{ unit() }}</p>
          <zt-link hasIcon iconLeft iconName="plus" (linkClick)="trackNewBill.emit()">
            Track new bill
          </zt-link>
        }
      </zt-accordion-item>
    </zt-accordion>
  `,
  styleUrl: './bill-timeline-period.component.scss',
})
export class BillTimelinePeriodComponent {
  /**
   * The count in the accordion title comes from timelineItemCount, whereas the choice between list
   * and empty text depends on timelineItemGroup.
   */
  readonly timeline = input.required<TimelinePeriod>();
  /** In the planner; 0 is now. */
  readonly index = input(0);
  /** The first day with a bill, "yyyy-MM-dd". */
  readonly upcomingDate = input<string>();
  /**
   * Changes the wording only; the period's dates and bills arrive ready made in timeline.
   */
  readonly timelineType = input<BillPlannerTab>(BillPlannerTab.MONTHLY);

  readonly itemClicked = output<TimelineItem>();
  /**
   * Offered only in a period without days.
   */
  readonly trackNewBill = output<void>();

  private readonly isMonthly = computed(() => this.timelineType() === BillPlannerTab.MONTHLY);
  protected readonly unit = computed(() => (this.isMonthly() ? 'month' : 'pay cycle'));
  /**
   * Index 0 gives "This month" and 1 "Next pay cycle", depending on the unit. From 2 on the lookup
   * is undefined, and the title is the full name of the month in which the period starts, or just
   * "Pay cycle", where the dates below the title tell the periods apart.
   */
  protected readonly title = computed(() => {
    const when = ['This', 'Next'][this.index()];
    if (when) {
      return `${when} ${this.unit()}`;
    }
    return this.isMonthly() ? format(this.timeline().startDate, 'MMMM') : 'Pay cycle';
  });
  /**
   * Splits the formatted text, not the number, so the large amount follows the same formatting as
   * the total of later periods. Being computed, it does no work where index isn't 0 and the
   * template doesn't read it.
   */
  protected readonly total = computed(() =>
    splitCents(currency.transform(this.timeline().totalBillsAmount)),
  );
  /**
   * Keeps the order of the groups and doesn't sort them.
   */
  protected readonly days = computed(() =>
    [...this.timeline().timelineItemGroup].map(([key, items]) => ({
      date: parseISO(key),
      isNext: key === this.upcomingDate(),
      items,
    })),
  );
}
