/*
 * Shows the chosen categories as a row and lets them be changed in a modal. The choice is held
 * locally, starting from the input; a saved result replaces it and is emitted to the parent, while
 * a cancelled modal changes nothing.
 */
import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { ModalService } from '../../../core/overlays/modal.service';
import { categoryDataById } from '../../../data/transactions/transaction-categories';
import { CategoryPage, type CategoryPageResult } from './category.page';
import { FilterRowComponent } from './filter-row.component';

/** By the categories that the bank gives each payment. */
@Component({
  selector: 'mb-category-filter',
  imports: [FilterRowComponent],
  template: `
    <mb-filter-row label="Category" [value]="categoryFilterText()" (pressed)="choose()" />
  `,
})
export class CategoryFilterComponent {
  private readonly modalService = inject(ModalService);

  readonly initialCategories = input.required<readonly number[]>();
  readonly selectedCategoryIds = output<number[]>();

  /**
   * A new array from the parent overrides the local choice.
   */
  private readonly chosen = linkedSignal(() => this.initialCategories());
  protected readonly categoryFilterText = computed(() => {
    // Nothing chosen gives an empty text and a single id its category's name; [3, 7, 9] splits
    // into 3 and two others, which makes "3 categories".
    const [first, ...others] = this.chosen();
    if (first === undefined) {
      return '';
    }
    return others.length ? `${others.length + 1} categories` : categoryDataById(first).name;
  });

  protected async choose(): Promise<void> {
    await this.modalService.show<CategoryPageResult>({
      modalComponent: CategoryPage,
      data: { categorySelectItems: this.chosen() },
      didDismiss: (result) => {
        // An empty array passes this test, so saving with nothing ticked clears the filter. Only a
        // result without ids is ignored.
        if (result?.selectedCategoryIds) {
          this.chosen.set(result.selectedCategoryIds);
          this.selectedCategoryIds.emit(result.selectedCategoryIds);
        }
      },
    });
  }
}
