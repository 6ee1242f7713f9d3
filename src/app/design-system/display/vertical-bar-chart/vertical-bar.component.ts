/*
 * Turns the datasets of one period into bars with a sign, a colour and a height. The heights
 * depend on `isGraphIntoView`, which an `IntersectionObserver` writes: they are 0 out of view, and
 * the computed list gives the real ones once the bars are visible. Leaving the view sets them back
 * to 0, so they can grow again.
 */
import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  OnInit,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { linearPercentage } from '../../../core/helpers/bar-scales';
import { AmountSign, DefaultCurrency } from '../../../core/model/money';
import { CurrencyWithSymbolPipe } from '../../foundation/pipes/currency-with-symbol.pipe';
import { BaseVerticalBar } from './base-vertical-bar';
import { MoneyFlowLabel, VerticalBarDataset } from './vertical-bar-data';

/** One period of the chart. Its bars grow when they come into view. */
@Component({
  selector: 'zt-vertical-bar',
  imports: [CurrencyWithSymbolPipe],
  templateUrl: './vertical-bar.component.html',
  styleUrl: './vertical-bar.component.scss',
})
export class VerticalBarComponent extends BaseVerticalBar implements OnInit {
  private readonly destroyRef = inject(DestroyRef);

  readonly selected = input(false, { transform: booleanAttribute });
  readonly datasets = input.required<VerticalBarDataset[]>();
  readonly label = input('');

  readonly barClick = output<void>();

  /**
   * Public because the chart measures, centres and focuses this element.
   */
  readonly column = viewChild.required<ElementRef<HTMLElement>>('column');
  private readonly bars = viewChild.required<ElementRef<HTMLElement>>('bars');

  protected readonly currency = DefaultCurrency;
  protected readonly isGraphIntoView = signal(false);
  protected readonly datasetsWithPercentages = computed(() =>
    this.datasets().map((dataset) => ({
      ...dataset,
      sign: dataset.label === MoneyFlowLabel.In ? AmountSign.positive : AmountSign.negative,
      color: dataset.value === 0 ? 'color-grey' : dataset.backgroundColor,
      percentage: this.isGraphIntoView() ? this.heightOf(dataset.value) : 0,
    })),
  );

  ngOnInit(): void {
    // One call can carry several crossings, oldest first; the last one tells how things stand now.
    const observer = new IntersectionObserver(
      (entries) => this.isGraphIntoView.set(!!entries.at(-1)?.isIntersecting),
      { threshold: 0.1 },
    );
    observer.observe(this.bars().nativeElement);
    // The observer would otherwise go on watching an element whose component is gone.
    this.destroyRef.onDestroy(() => observer.disconnect());
  }

  /**
   * The scale starts at the height for 0, not at the bottom. With 5 percent for 0 and a maximum of
   * 2000, a value of 0 stands at 5 and 2000 at 5 + 95 = 100.
   */
  private heightOf(value: number): number {
    const zero = this.barZeroHeightPercentage();
    return zero + linearPercentage(value, this.maxValue(), 100 - zero);
  }
}
