/*
 * Shows the amount filter as a row and opens the amount modal when the row is pressed. What the
 * modal returns is compared with the filter in force, and only a real change is stored, tracked
 * and emitted. The row's text derives from the stored filter, so it changes at once, without
 * waiting for the parent to pass a new input.
 */
import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { currencyHelpers } from '../../../core/helpers/currency-helpers';
import { ModalService } from '../../../core/overlays/modal.service';
import { AnalyticsCategory } from '../../../device/telemetry/analytics-names';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import type { SmartSearchFilters } from '../../../data/transactions/smart-search';
import { AmountPage, smartSearchDirectionOptions } from './amount.page';
import { FilterRowComponent } from './filter-row.component';

export type AmountFilter = Pick<SmartSearchFilters, 'direction' | 'fromAmount' | 'toAmount'>;

@Component({
  selector: 'mb-amount-filter',
  imports: [FilterRowComponent],
  template: `
    <mb-filter-row label="Amount" [value]="text()" (pressed)="choose()" />
  `,
})
export class AmountFilterComponent {
  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);

  readonly initialAmount = input.required<AmountFilter>();
  readonly amountFilter = output<AmountFilter>();

  /**
   * Can be set locally, but a new initialAmount from the parent replaces whatever was chosen here.
   */
  private readonly applied = linkedSignal(() => this.initialAmount());
  protected readonly text = computed(() => toText(this.applied()));

  protected async choose(): Promise<void> {
    await this.modalService.show<AmountFilter>({
      modalComponent: AmountPage,
      data: this.applied(),
      // Without a direction it was closed, not saved.
      didDismiss: (result) => result?.direction && this.apply(result),
    });
  }

  private apply({ direction, fromAmount, toAmount }: AmountFilter): void {
    const before = this.applied();
    if (
      direction === before.direction &&
      fromAmount === before.fromAmount &&
      toAmount === before.toAmount
    ) {
      return;
    }
    // Each of the three, so that a bound that was cleared goes.
    const filter = { direction, fromAmount, toAmount };
    // Set before the tracking, whose label text() is derived from it.
    this.applied.set(filter);
    this.trackingService.trackAnonymousEvent(
      AnalyticsCategory.transactionsSearch,
      'Amount filter',
      this.text(),
    );
    this.amountFilter.emit(filter);
  }
}

function toText({ direction, fromAmount, toAmount }: AmountFilter): string {
  const label = smartSearchDirectionOptions.find(({ value }) => value === direction)?.label ?? '';
  // Only undefined means "no bound"; 0 is a bound and gets formatted like any other.
  const [from, to] = [fromAmount, toAmount].map((bound) =>
    bound === undefined ? '' : currencyHelpers.formatToCurrency(bound, true),
  );
  if (from && to) {
    return `${label} ${from} - ${to}`;
  }
  // At most one bound is left here. "Money in" with only a lower bound becomes "Money in > " and
  // the amount; with no bound the label stands alone, and without a direction either the text is
  // empty.
  return label + (from && ` > ${from}`) + (to && ` < ${to}`);
}
