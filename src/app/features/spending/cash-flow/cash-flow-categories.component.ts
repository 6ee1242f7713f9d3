/*
 * Prepares a period's category groups for its template and loads nothing itself: figures, loading
 * state and error come from the parent, and a wish to try again goes back to it. When there are no
 * groups, it puts one made-up group in their place, so the template can draw the same structure in
 * both cases.
 */
import { Component, computed, input, output } from '@angular/core';
import { stringHelpers } from '../../../core/helpers/string-helpers';
import type { CashFlowCategoryGroup } from '../../../data/cash-flow/cash-flow';
import { categoryDataById } from '../../../data/transactions/transaction-categories';
import type { AmountTransactionType } from '../../../data/transactions/transactions';
import { AlertTileComponent } from '../../../design-system/display/alert-tile/alert-tile.component';
import { TransactionCategoryIconComponent } from '../../../design-system/foundation/icon/transaction-category-icon.component';
import { CurrencyWithSymbolPipe } from '../../../design-system/foundation/pipes/currency-with-symbol.pipe';
import { SkeletonComponent } from '../../../design-system/foundation/skeleton/skeleton.component';
import { BreakdownHintComponent } from './breakdown-hint.component';

/** Drawn in grey while there is nothing: salary, investments, interest; groceries, subscriptions, clothing. */
const examples = { incoming: [44, 47, 45], outgoing: [1, 11, 5] };

/** A period's money by category. */
@Component({
  selector: 'zt-cash-flow-categories',
  imports: [
    AlertTileComponent,
    BreakdownHintComponent,
    CurrencyWithSymbolPipe,
    SkeletonComponent,
    TransactionCategoryIconComponent,
  ],
  templateUrl: './cash-flow-categories.component.html',
  styleUrl: './cash-flow-categories.component.scss',
})
export class CashFlowCategoriesComponent {
  readonly categoryGroups = input.required<readonly CashFlowCategoryGroup[]>();
  readonly isLoading = input.required<boolean>();
  readonly error = input<string | null>(null);
  readonly direction = input.required<AmountTransactionType>();

  readonly retry = output<void>();

  /**
   * Goes by length alone, so it is also true when the parent passes an empty list because its
   * figures are not there yet. Loading and error have inputs of their own to tell those cases
   * apart.
   */
  protected readonly isEmpty = computed(() => this.categoryGroups().length === 0);
  /**
   * For 'outgoing' with no groups this gives a single unnamed group with the categories 1, 11 and
   * 5, each with amount 0 and no transactions. Real groups are passed on unchanged.
   */
  protected readonly groups = computed((): readonly CashFlowCategoryGroup[] =>
    this.isEmpty()
      ? [
          {
            categoryGroupId: 0,
            categoryGroupName: '',
            amount: 0,
            categories: examples[this.direction()].map((categoryId) => ({
              categoryId,
              categoryName: categoryDataById(categoryId).name,
              amount: 0,
              transactionCount: 0,
            })),
          },
        ]
      : this.categoryGroups(),
  );

  protected readonly count = (count: number) =>
    `${count} ${stringHelpers.makePlural('transaction', count)}`;
}
