import { NgTemplateOutlet } from '@angular/common';
import {
  booleanAttribute,
  Component,
  computed,
  contentChild,
  effect,
  input,
  output,
  TemplateRef,
} from '@angular/core';
import { IconComponent } from '../icon/icon.component';
import { pageNumbers } from './page-numbers';

/**
 * A grid of items, one page at a time. The page gives `<ng-template #itemTemplate let-item>` and keeps
 * `currentPage`: the widget only tells which one the customer asks for.
 */
@Component({
  selector: 'zt-pagination',
  imports: [IconComponent, NgTemplateOutlet],
  templateUrl: './pagination.component.html',
  styleUrl: './pagination.component.scss',
})
export class PaginationComponent<T> {
  readonly items = input<readonly T[]>([]);
  readonly currentPage = input(1);
  readonly itemsPerPage = input(10);
  /** Where the server cuts the pages: how many items there are in all. `items` is then one page. */
  readonly totalItems = input<number>();
  /** The most page numbers shown, gaps included. */
  readonly maxSize = input(7);
  /** No controls while there is only one page. */
  readonly autoHide = input(true, { transform: booleanAttribute });
  readonly directionLinks = input(true, { transform: booleanAttribute });
  /** On narrow screens a counter in place of the numbers. */
  readonly responsive = input(false, { transform: booleanAttribute });
  readonly previousLabel = input('Prev');
  readonly nextLabel = input('Next');
  readonly screenReaderPaginationLabel = input('Pagination');
  readonly screenReaderPageLabel = input('Page');
  readonly screenReaderCurrentLabel = input("You're on page");
  readonly buttonSize = input<'small' | 'medium' | 'large' | 'x-large'>('medium');
  readonly itemsPerRowSmall = input(1);
  readonly itemsPerRowMedium = input(2);
  readonly itemsPerRowLarge = input(4);
  readonly itemsPerRowXLarge = input(5);

  readonly pageChange = output<number>();
  /** The nearest page that exists, when `currentPage` does not. */
  readonly pageBoundsCorrection = output<number>();

  protected readonly itemTemplate = contentChild<TemplateRef<unknown>>('itemTemplate');
  protected readonly firstIndex = computed(() => this.itemsPerPage() * (this.currentPage() - 1));
  protected readonly shownItems = computed(() => {
    const items = this.items();
    const total = this.totalItems() ?? items.length;
    return total === items.length
      ? items.slice(this.firstIndex(), this.firstIndex() + this.itemsPerPage())
      : items;
  });
  protected readonly lastPage = computed(() =>
    Math.max(1, Math.ceil((this.totalItems() ?? this.items().length) / this.itemsPerPage())),
  );
  protected readonly entries = computed(() =>
    pageNumbers(this.currentPage(), this.lastPage(), this.maxSize()),
  );

  constructor() {
    effect(() => {
      const nearest = Math.min(Math.max(this.currentPage(), 1), this.lastPage());
      // Before the items are there, every page but the first would seem too far.
      if (nearest !== this.currentPage() && this.items().length) {
        this.pageBoundsCorrection.emit(nearest);
      }
    });
  }
}
