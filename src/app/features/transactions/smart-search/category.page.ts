/*
 * A modal page on which categories are ticked, group by group. It works on its own list of ids,
 * which each tap replaces and which flows back into the groups to show what is ticked. Only "Save"
 * puts that list into the result; cancelling dismisses with an empty object.
 */
import { Component, inject, signal } from '@angular/core';
import { MODAL_DATA } from '../../../core/overlays/overlay-components';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { TransactionCategoryGroup } from '../../../data/transactions/transaction-categories';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { TransactionCategoryGroupComponent } from './transaction-category-group.component';

export interface CategoryPageResult {
  /** None when the page was closed without "Save". */
  selectedCategoryIds?: number[];
}

@Component({
  selector: 'page-transaction-category',
  imports: [ActionPageComponent, TransactionCategoryGroupComponent],
  template: `
    <zt-action-page
      heading="Filter by category"
      actionText="Save"
      stickyAction
      hideBackButton
      showCancelButton
      (action)="close({ selectedCategoryIds: selected() })"
      (cancelEvent)="close()"
    >
      @for (group of groups; track group.id) {
        <zt-transaction-category-group
          [categoryGroup]="group"
          [selectedCategories]="selected()"
          (selectItem)="toggle($event)"
        />
      }
    </zt-action-page>
  `,
})
export class CategoryPage {
  static readonly modalName = PageKey.CategoryPage;

  private readonly modalService = inject(ModalService);

  protected readonly groups = TransactionCategoryGroup;
  /**
   * A copy, so the opener's array stays as it is. The opener must pass a list, even an empty one,
   * as spreading undefined into an array throws.
   */
  protected readonly selected = signal<number[]>([
    ...(inject(MODAL_DATA)['categorySelectItems'] as readonly number[]),
  ]);

  protected toggle(id: number): void {
    // Builds a new array each time, because a signal compares by identity and would not notice a
    // change in place. From [4, 7], toggling 7 gives [4] and toggling 9 gives [4, 7, 9].
    this.selected.update((ids) =>
      ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id],
    );
  }

  protected close(result: CategoryPageResult = {}): void {
    void this.modalService.dismiss(result);
  }
}
