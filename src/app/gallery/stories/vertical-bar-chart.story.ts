/*
 * Draws three bar charts from one set of monthly figures. The first two share a selected index, so
 * a click in either moves the selection in both. Their data is built in steps, each from the field
 * before, so the order of the fields matters.
 */
import { Component, signal } from '@angular/core';
import { AxisRoundUpNumberPipe } from '../../design-system/display/vertical-bar-chart/axis-round-up-number.pipe';
import {
  MoneyFlowLabel,
  VerticalBarData,
  VerticalBarDensity,
} from '../../design-system/display/vertical-bar-chart/vertical-bar-data';
import { VerticalBarChartComponent } from '../../design-system/display/vertical-bar-chart/vertical-bar-chart.component';

/**
 * The three arrays belong together by index and must stay equally long.
 */
const months = ['1 Oct', '1 Nov', '1 Dec', '1 Jan', '1 Feb', '1 Mar'];
const moneyIn = [4200, 5240, 0, 3870.5, 5240, 1250.5];
/**
 * Money out is negative. The 5871 here is the largest size in both lists and is repeated in the
 * template as the maximum, so a larger figure has to be changed there too.
 */
const moneyOut = [-3100, -3248.15, -5871, -2900, -300, 0];

@Component({
  selector: 'story-vertical-bar-chart',
  imports: [AxisRoundUpNumberPipe, VerticalBarChartComponent],
  template: `
    <h2>Money in and out</h2>
    <zt-vertical-bar-chart
      yAxis
      [data]="both"
      [density]="VerticalBarDensity.Loose"
      [maxValue]="5871 | axisRoundUpNumber"
      [selectedIndex]="selected()"
      (barClick)="selected.set($event)"
    />
    <h2>Money out, with its amounts</h2>
    <zt-vertical-bar-chart
      dataLabelEnabled
      [data]="out"
      [density]="VerticalBarDensity.Tight"
      [maxValue]="5871 | axisRoundUpNumber"
      [selectedIndex]="selected()"
      (barClick)="selected.set($event)"
    />
    <h2>Nothing yet</h2>
    <zt-vertical-bar-chart yAxis [data]="nothing" [maxValue]="0 | axisRoundUpNumber" />
  `,
  styles: `
    h2 {
      margin-block: var(--zt-space-6);
    }
  `,
})
export class VerticalBarChartStory {
  protected readonly VerticalBarDensity = VerticalBarDensity;
  /**
   * Starts on the last month, index 5 of six.
   */
  protected readonly selected = signal(months.length - 1);

  protected readonly out: VerticalBarData[] = months.map((label, index) => ({
    label,
    datasets: [
      { label: MoneyFlowLabel.Out, value: moneyOut[index], backgroundColor: 'color-blue' },
    ],
  }));
  /**
   * Puts money in ahead of the existing money out: index 2 gives 1 Dec with 0 in and -5871 out.
   */
  protected readonly both = this.out.map(({ label, datasets }, index) => ({
    label,
    datasets: [
      { label: MoneyFlowLabel.In, value: moneyIn[index], backgroundColor: 'color-aqua' },
      ...datasets,
    ],
  }));
  /**
   * Keeps one month and copies both it and its dataset before setting the value to 0, so 1 Oct
   * still has -3100 in the other charts.
   */
  protected readonly nothing = this.out
    .slice(0, 1)
    .map((period) => ({ ...period, datasets: [{ ...period.datasets[0], value: 0 }] }));
}
