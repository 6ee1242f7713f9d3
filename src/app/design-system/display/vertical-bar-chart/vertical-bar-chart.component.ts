/*
 * Lays out a column for each entry of `data` in a sideways scroller and hands its own inputs down
 * to them. A tap or an arrow key ends in `barClick` with an index; nothing here changes the
 * choice, which comes back through `selectedIndex`. An effect that runs after rendering follows
 * that input and brings the chosen column to the middle. The axis gets the same `maxValue` as the
 * columns and stands outside the scroller, so it stays put while they move.
 */
import {
  afterRenderEffect,
  Component,
  ElementRef,
  inject,
  input,
  output,
  viewChildren,
  ViewEncapsulation,
} from '@angular/core';
import { ScrollerComponent } from '../../foundation/scroller/scroller.component';
import { BaseVerticalBar } from './base-vertical-bar';
import { VerticalBarData } from './vertical-bar-data';
import { VerticalBarYAxisComponent } from './vertical-bar-y-axis.component';
import { VerticalBarComponent } from './vertical-bar.component';

/** Money per period, a column each. The page keeps the choice: it sets `selectedIndex` when a column is tapped. */
@Component({
  selector: 'zt-vertical-bar-chart',
  imports: [ScrollerComponent, VerticalBarComponent, VerticalBarYAxisComponent],
  encapsulation: ViewEncapsulation.None,
  host: {
    '(keydown.arrowLeft)': 'step($event, -1)',
    '(keydown.arrowRight)': 'step($event, 1)',
  },
  template: `
    @if (data().length) {
      <div
        class="zt-vertical-bar-chart"
        zt-automation-id="zt-vertical-bar-chart"
        [class.zt-vertical-bar-chart--with-y-axis]="yAxis()"
      >
        <div class="zt-vertical-bar-chart__scroll-wrapper">
          <zt-scroller class="zt-vertical-bar-chart__zt-scroll" hideHorizontalScrollBar>
            @for (period of data(); track $index) {
              <zt-vertical-bar
                [datasets]="period.datasets"
                [label]="period.label"
                [density]="density()"
                [maxValue]="maxValue()"
                [barZeroHeightPercentage]="barZeroHeightPercentage()"
                [yAxis]="yAxis()"
                [dataLabelEnabled]="dataLabelEnabled()"
                [selected]="$index === selectedIndex()"
                (barClick)="barClick.emit($index)"
              />
            }
          </zt-scroller>
        </div>
        @if (yAxis()) {
          <zt-vertical-bar-y-axis
            class="zt-vertical-bar-chart__y-axis"
            zt-automation-id="zt-vertical-bar-chart-y-axis"
            [abbreviateConfig]="abbreviateConfig"
            [max]="maxValue()"
          />
        }
      </div>
    }
  `,
  styles: `
    zt-vertical-bar-chart {
      display: block;
    }
    .zt-vertical-bar-chart--with-y-axis {
      display: flex;
      gap: var(--zt-space-2);
    }
    .zt-vertical-bar-chart__scroll-wrapper {
      flex: 1;
      min-width: 0;
    }
    .zt-vertical-bar-chart--with-y-axis .zt-vertical-bar-chart__zt-scroll {
      margin-inline-end: 0;

      .zt-scroller-container {
        padding-inline-end: 0;
      }
    }
    .zt-vertical-bar-chart__y-axis {
      margin-top: 20px;
    }
    .zt-vertical-bar-chart__zt-scroll .zt-scroller-container {
      position: relative;
      gap: 0;
      scroll-snap-type: none;

      @media (prefers-reduced-motion: no-preference) {
        scroll-behavior: smooth;
      }
    }
  `,
})
export class VerticalBarChartComponent extends BaseVerticalBar {
  readonly data = input.required<VerticalBarData[]>();
  /**
   * An index outside `data` selects no column and leaves the scroll position alone.
   */
  readonly selectedIndex = input(0);

  /** The index of the column that was tapped. */
  readonly barClick = output<number>();

  protected readonly abbreviateConfig = { decimalPlace: 2, withSign: false };
  /**
   * In the order of the template, so a position here is the same as an index in `data`.
   */
  private readonly columns = viewChildren(VerticalBarComponent);

  constructor() {
    super();
    const host: HTMLElement = inject(ElementRef).nativeElement;
    let isShown = false;
    // It needs finished layout, because it measures offsets and widths. The signals it reads make
    // it run again when the columns or the choice change.
    afterRenderEffect(() => {
      const column = this.columns()[this.selectedIndex()]?.column().nativeElement;
      // `position: relative` in the styles makes this the element that `offsetLeft` counts from,
      // unless something between it and a column is positioned too. A column 60 wide at 300 in a
      // scroller 320 wide gives 300 - (320 - 60) / 2 = 170; a negative result for the first
      // columns ends at 0.
      const scroller = host.querySelector('.zt-scroller-container');
      if (!column || !scroller) {
        return;
      }
      // Only sideways: the page stays where it is.
      scroller.scrollTo({
        left: column.offsetLeft - (scroller.clientWidth - column.offsetWidth) / 2,
        behavior: isShown ? 'auto' : 'instant', // it begins at the period that it is about
      });
      // Set after a scroll that took place, so a run without columns does not use up the instant
      // first one.
      isShown = true;
      // Focus moves along with the choice if it is already in the chart, as after an arrow key.
      // Without this check, a choice made elsewhere on the page would pull it here.
      if (host.contains(document.activeElement)) {
        column.focus({ preventScroll: true });
      }
    });
  }

  protected step(key: Event, by: number): void {
    const index = this.selectedIndex() + by;
    // At either end there is no entry (-1, or the length of `data`), so nothing is emitted and the
    // key keeps its normal effect.
    if (this.data()[index]) {
      key.preventDefault();
      this.barClick.emit(index);
    }
  }
}
