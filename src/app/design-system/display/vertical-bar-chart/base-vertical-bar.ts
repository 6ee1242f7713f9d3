import { booleanAttribute, Directive, input } from '@angular/core';
import { VerticalBarDensity } from './vertical-bar-data';

/** What the chart hands on to each of its columns. */
@Directive()
export abstract class BaseVerticalBar {
  /** The value of a bar that fills its column: see `axisRoundUpNumber`. */
  readonly maxValue = input(100);
  readonly density = input<VerticalBarDensity>(VerticalBarDensity.Normal);
  /** Percent of the column that a value of 0 fills. */
  readonly barZeroHeightPercentage = input(5);
  /** The amounts above the bars. */
  readonly dataLabelEnabled = input(false, { transform: booleanAttribute });
  readonly yAxis = input(false, { transform: booleanAttribute });
}
