import {
  afterNextRender,
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  Injector,
  input,
  signal,
  untracked,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { linearPercentage, phaseScalePercentage } from '../../../core/helpers/bar-scales';
import { AmountSign, DefaultCurrency } from '../../../core/model/money';
import { BarGraphColor, BarGraphHeight } from '../../../core/model/widgets';
import { money } from '../money';

/** One amount against a maximum. The amount is written into the bar, or beside it if it does not fit. */
@Component({
  selector: 'zt-bar-graph',
  encapsulation: ViewEncapsulation.None,
  templateUrl: './bar-graph.component.html',
  styleUrl: './bar-graph.component.scss',
})
export class BarGraphComponent {
  private readonly injector = inject(Injector);

  readonly value = input(0);
  /** The amount of a full bar. */
  readonly maxValue = input(1000);
  /** Keeps small amounts visible beside large ones. */
  readonly phaseScale = input(false, { transform: booleanAttribute });
  readonly color = input<BarGraphColor | (string & {})>(BarGraphColor.purpleLighter);
  readonly label = input<string>();
  readonly sign = input<AmountSign>(AmountSign.none);
  readonly currency = input<string>(DefaultCurrency);
  /** A digits pattern: whole digits, then decimals from and to, such as "1.2-2". */
  readonly decimals = input('1.0');
  /** A small bar has no texts. */
  readonly graphHeight = input<BarGraphHeight>(BarGraphHeight.Medium);
  readonly isRound = input(true);
  /** Shows the amount once the bar stands. */
  readonly showAmountLabel = input(true);
  readonly showValueText = input(true);
  readonly showMaxValueText = input(true);
  readonly maxValueText = input<string>();
  readonly showBarAnimation = input(true);
  /** An amount of 0 still has a short bar. */
  readonly showZeroBar = input(false, { transform: booleanAttribute });
  /** An amount of 0 without a label has no bar at all. */
  readonly allowEmptyBar = input(false, { transform: booleanAttribute });

  private readonly bar = viewChild.required<ElementRef<HTMLElement>>('bar');
  private readonly amountElement = viewChild<ElementRef<HTMLElement>>('amount');

  protected readonly percentage = signal(0);
  protected readonly showAmounts = signal(false);
  protected readonly inside = signal(true);
  protected readonly wide = signal(false);

  protected readonly isSmall = computed(() => this.graphHeight() === BarGraphHeight.Small);
  protected readonly isEmpty = computed(
    () => this.allowEmptyBar() && !this.value() && !this.label(),
  );
  protected readonly amountText = computed(() =>
    money(this.value(), this.currency(), this.sign(), this.decimals()),
  );

  constructor() {
    effect((onCleanup) => {
      const scale = this.phaseScale() ? phaseScalePercentage : linearPercentage;
      const percentage = scale(this.value(), this.maxValue());
      this.showAmounts.set(false);
      if (!untracked(this.showBarAnimation)) {
        this.setWidth(percentage);
        return;
      }
      // The bar is drawn at its old width first, so that it grows.
      const timer = setTimeout(() => this.setWidth(percentage));
      onCleanup(() => clearTimeout(timer));
    });
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      // On a page that is not shown yet nothing has a width.
      const observer = new ResizeObserver(() => this.showAmounts() && this.setAmountPosition());
      observer.observe(this.bar().nativeElement.parentElement!);
      destroyRef.onDestroy(() => observer.disconnect());
    });
  }

  /** Runs when the bar has its width. */
  protected setAmountPosition(): void {
    const bar = this.bar().nativeElement;
    const amountWidth = this.amountElement()?.nativeElement.offsetWidth ?? 0;
    const track = bar.parentElement!.offsetWidth;
    const width = this.wide() ? (track * this.percentage()) / 100 : bar.offsetWidth;
    const label = bar.firstElementChild as HTMLElement | null;
    const fitsInside = width - Math.max(15, (label?.offsetWidth ?? 0) + 10) > amountWidth;
    const fitsBeside = track - width - 10 >= amountWidth;
    this.inside.set(!amountWidth || (this.isRound() && !this.value()) || fitsInside || !fitsBeside);
    this.wide.set(!!amountWidth && !fitsInside && !fitsBeside);
    this.showAmounts.set(this.showAmountLabel());
  }

  private setWidth(percentage: number): void {
    this.percentage.set(percentage);
    afterNextRender(
      () => {
        // No transition, no end of one: the width was the same, or the customer wants no motion.
        if (!this.bar().nativeElement.getAnimations?.().length) {
          this.setAmountPosition();
        }
      },
      { injector: this.injector },
    );
  }
}
