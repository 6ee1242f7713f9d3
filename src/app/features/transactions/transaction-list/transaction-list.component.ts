import { NgTemplateOutlet } from '@angular/common';
import {
  afterRenderEffect,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { startOfTomorrow } from 'date-fns';
import { defer, repeat, timer } from 'rxjs';
import type { Transaction, TransactionDayGroup } from '../../../data/transactions/transaction';
import { transactionHelpers } from '../../../data/transactions/transaction-helpers';
import type { TransactionClick } from '../../../design-system/display/transaction-group/transaction-group.component';
import { TransactionItemComponent } from '../../../design-system/display/transaction-item/transaction-item.component';
import { DateWithTodayPipe } from '../../../design-system/foundation/pipes/date-with-today.pipe';
import { toTransactionRows, TransactionRow } from './transaction-rows';

/** Pixels above and below the screen that are always drawn. */
const buffer = 300;
/** What is drawn beyond that, the way the list is scrolled: few large steps leave the frames between them free. */
const ahead = 2000;
/** Until the page has opened, only the rows on the screen are drawn. */
const openingTime = 600;
/** Of a row with one line. Until a row has been on the screen, it counts as the usual height. */
const leastHeight = 64;
const usualHeight = 71;
const headingHeight = 48;
/** Of the rows that have been on the screen, also in an earlier list. */
const heights = new WeakMap<Transaction, number>();

interface RowView extends TransactionRow {
  /** The row that comes takes the elements of the one that goes. */
  place: number;
  heading?: string;
  description: string;
  initials: string;
}

/**
 * An account's transactions by day, thousands of them if need be: it draws only those near the screen,
 * in the `ion-content` around it, and uses their elements again and again. Rows are as high as their text.
 * What is on the screen stays in its place when rows are added above it.
 */
@Component({
  selector: 'mb-transaction-list',
  imports: [NgTemplateOutlet, TransactionItemComponent],
  providers: [DateWithTodayPipe],
  host: { '[style.height.px]': 'tops().at(-1)' },
  templateUrl: './transaction-list.component.html',
  styleUrl: './transaction-list.component.scss',
})
export class TransactionListComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly dateWithToday = inject(DateWithTodayPipe);

  readonly days = input.required<readonly TransactionDayGroup[]>();
  /** They stand first, in a group of their own. */
  readonly pendingRefunds = input<readonly Transaction[]>([]);

  /** Short bank names by bank id, for lists of several accounts: each row then says its day and its bank. */
  readonly bankNames = input<Readonly<Record<string, string>>>();
  /** By account id: a row says its account in place of its bank. */
  readonly accountNames = input<Readonly<Record<string, string>>>();

  readonly itemClicked = output<TransactionClick>();

  private readonly drawn = viewChild.required<ElementRef<HTMLElement>>('drawn');
  private readonly rows = computed(() => toTransactionRows(this.days(), this.pendingRefunds()));
  private readonly measurements = signal(0);
  /** Where each row begins, and where the last one ends. */
  protected readonly tops = computed(() => {
    this.measurements();
    const rows = this.rows();
    const tops = new Array<number>(rows.length + 1);
    tops[0] = 0;
    rows.forEach((row, i) => (tops[i + 1] = tops[i] + this.heightOf(row)));
    return tops;
  });

  private isOpen = false;
  /** How many rows are drawn. */
  private readonly count = signal(8);
  private readonly start = signal(0);
  private readonly firstDrawn = computed(() =>
    Math.max(0, Math.min(this.start(), this.rows().length - this.count())),
  );
  protected readonly drawnFrom = computed(() => this.tops()[this.firstDrawn()]);

  private readonly midnight = toSignal(defer(() => timer(startOfTomorrow())).pipe(repeat()));
  /** What is shown of a row: made once, until "Today" is another day. */
  private readonly views = computed(() => {
    this.midnight();
    this.count();
    return new WeakMap<TransactionRow, RowView>();
  });
  protected readonly visibleRows = computed(() => {
    const [first, count, views] = [this.firstDrawn(), this.count(), this.views()];
    return this.rows()
      .slice(first, first + count)
      .map((row, i) => {
        const view = views.get(row) ?? this.toView(row, (first + i) % count);
        views.set(row, view);
        return view;
      });
  });

  private drawnRows: readonly TransactionRow[] = [];
  private scroller: HTMLElement | undefined;
  /** The row at the upper edge of the screen, as it lay at the last look. */
  private anchor: { id: string; index: number; tops: number[] } | undefined;

  constructor() {
    afterRenderEffect({
      mixedReadWrite: () => {
        this.drawnRows = this.visibleRows();
        this.tops();
        untracked(() => this.settle());
      },
    });
    const resizing = new ResizeObserver(() => this.settle());
    resizing.observe(this.element);
    const opening = setTimeout(() => this.drawAhead(), openingTime);
    const listening = new AbortController();
    inject(DestroyRef).onDestroy(() => {
      resizing.disconnect();
      clearTimeout(opening);
      listening.abort();
    });
    void this.findScroller().then((scroller) => {
      this.scroller = scroller;
      scroller?.addEventListener('scroll', () => this.drawAhead(), {
        passive: true,
        signal: listening.signal,
      });
      this.settle();
    });
  }

  private async findScroller(): Promise<HTMLElement | undefined> {
    await Promise.resolve(); // until the list is in its page
    return this.element.closest('ion-content')?.getScrollElement();
  }

  private toView(row: TransactionRow, place: number): RowView {
    return {
      ...row,
      place,
      heading: row.day && this.dateWithToday.transform(row.day, 'EEE', 'd MMM y'),
      description: transactionHelpers.getTransactionGroupItemDescription(row.transaction),
      initials: transactionHelpers.getCounterpartInitials(row.transaction),
    };
  }

  private heightOf({ transaction, day }: TransactionRow): number {
    return heights.get(transaction) ?? usualHeight + (day ? headingHeight : 0);
  }

  /** Learns the heights of what has been drawn, and keeps the screen on the row where it was. */
  private settle(): void {
    if (!this.element.offsetHeight || !this.scroller) {
      return; // another page lies on top
    }
    this.measure();
    const { anchor } = this;
    if (anchor && anchor.tops !== this.tops()) {
      const index = this.rows().findIndex(({ transaction }) => transaction.id === anchor.id);
      const moved = index < 0 ? 0 : this.tops()[index] - anchor.tops[anchor.index];
      if (moved) {
        this.element.style.height = `${this.tops().at(-1)}px`; // or there may be no room to scroll
        this.scroller.scrollTop += moved;
      }
    }
    this.follow();
  }

  private measure(): void {
    const { children } = this.drawn().nativeElement;
    if (children.length !== this.drawnRows.length) {
      return; // other rows are about to be drawn
    }
    let changed = false;
    [...children].forEach((child, i) => {
      const row = this.drawnRows[i];
      const height = (child as HTMLElement).offsetHeight;
      changed ||= height !== this.heightOf(row);
      heights.set(row.transaction, height);
    });
    if (changed) {
      this.measurements.update((count) => count + 1);
    }
  }

  private drawAhead(): void {
    this.isOpen = true;
    this.follow();
  }

  /** Draws what has come near the screen. */
  private follow(): void {
    const height = this.scroller?.clientHeight;
    if (!height) {
      return;
    }
    const { top } = this.scroller!.getBoundingClientRect();
    const above = top - this.element.getBoundingClientRect().top;
    const tops = this.tops();
    const index = this.rowAt(above);
    const row = this.rows()[index];
    this.anchor = above > 0 && row ? { id: row.transaction.id, index, tops } : undefined;

    const edge = this.isOpen ? buffer : 0;
    const [first, last] = [this.firstDrawn(), this.firstDrawn() + this.count()];
    const endsEarly = last < this.rows().length && tops[last] < above + height + edge;
    const beginsLate = first > 0 && tops[first] > above - edge;
    if (endsEarly || beginsLate) {
      const drawn = height + (this.isOpen ? 2 * buffer + ahead : 0);
      this.count.set(Math.ceil(drawn / leastHeight) + 1);
      this.start.set(
        endsEarly ? this.rowAt(above - edge) : this.rowAt(above + height + edge) + 1 - this.count(),
      );
    }
  }

  /** The index of the row at this height of the list. */
  private rowAt(height: number): number {
    const tops = this.tops();
    let [low, high] = [0, Math.max(0, tops.length - 2)];
    while (low < high) {
      const middle = Math.ceil((low + high) / 2);
      [low, high] = tops[middle] <= height ? [middle, high] : [low, middle - 1];
    }
    return low;
  }
}
