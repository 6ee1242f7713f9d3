/*
 * Gathers the filters of the search in one sheet and hands the edits to the code that opened it.
 * The rows start from the filters in the modal data and report their part to change(), which
 * merges it into one pending object. Nothing leaves the page before close() dismisses the modal.
 */
import { Component, inject } from '@angular/core';
import { MODAL_DATA } from '../../../core/overlays/overlay-components';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { TransactionEnrichmentStore } from '../../../data/insights/transaction-enrichment.store';
import type { SmartSearchFilters } from '../../../data/transactions/smart-search';
import { ActionSheetComponent } from '../../../design-system/foundation/action-sheet/action-sheet.component';
import { AmountFilterComponent } from './amount-filter.component';
import { CategoryFilterComponent } from './category-filter.component';
import {
  AccountFilterComponent,
  SpendingFootprintFilterComponent,
  TransactionTypeFilterComponent,
} from './choice-filters';
import { DateRangeFilterComponent } from './date-range-filter.component';

/**
 * Apply without any edit gives { changes: {} }, a cancel gives {} and a reset gives { reset: true
 * }, so the receiver can tell the three apart.
 */
export interface SmartSearchFilterResult {
  /** Back to the filters that the search began with. */
  reset?: true;
  changes?: Partial<SmartSearchFilters>;
}

/** All filters of the search. What the customer changes counts with "Apply filter". */
@Component({
  selector: 'page-smart-search-filter',
  imports: [
    AccountFilterComponent,
    ActionSheetComponent,
    AmountFilterComponent,
    CategoryFilterComponent,
    DateRangeFilterComponent,
    SpendingFootprintFilterComponent,
    TransactionTypeFilterComponent,
  ],
  template: `
    <zt-action-sheet
      title="Filter by"
      enableClear
      clearTitle="Reset to default"
      submitTitle="Apply filter"
      (clear)="close({ reset: true })"
      (apply)="close({ changes })"
      (cancelEvent)="close()"
    >
      <mb-date-range-filter
        [initialFromDate]="filters.fromDate"
        [initialToDate]="filters.toDate"
        (selectedDateRange)="change($event)"
      />
      <mb-account-filter
        [initialSelection]="filters.accountIds"
        (selectedAccountIds)="change({ accountIds: $event })"
      />
      <mb-amount-filter [initialAmount]="filters" (amountFilter)="change($event)" />
      @if (hasCategories()) {
        <mb-category-filter
          [initialCategories]="filters.categories"
          (selectedCategoryIds)="change({ categories: $event })"
        />
      } @else {
        <mb-spending-footprint-filter
          [initialSelection]="filters.spendingFootprintSubCategories"
          (selectedSpendingFootprintSubCategories)="
            change({ spendingFootprintSubCategories: $event })
          "
        />
      }
      <mb-transaction-type-filter
        [initialSelection]="filters.excludeTransactionTypes"
        (selectedTransactionTypes)="change({ excludeTransactionTypes: $event })"
      />
    </zt-action-sheet>
  `,
})
export class SmartSearchFilterPage {
  static readonly modalName = PageKey.SmartSearchFilterPage;

  private readonly modalService = inject(ModalService);
  /**
   * Picks which of two rows the template creates: categories if this is true, otherwise the
   * spending footprint. They write to different keys of the changes.
   */
  protected readonly hasCategories = inject(TransactionEnrichmentStore).isCashFlowAvailable;

  /**
   * The cast switches off type checking, so the opener must supply a complete object under this
   * key. The template reads its fields right away, and edits are never written back to it.
   */
  protected readonly filters: SmartSearchFilters = inject(MODAL_DATA)['filters'] as never;
  protected changes: Partial<SmartSearchFilters> = {};

  protected change(changes: Partial<SmartSearchFilters>): void {
    // Merges by key, and the later value wins. New accountIds replace the earlier list as a whole,
    // while a fromDate chosen before stays.
    this.changes = { ...this.changes, ...changes };
  }

  protected close(result: SmartSearchFilterResult = {}): void {
    void this.modalService.dismiss(result);
  }
}
