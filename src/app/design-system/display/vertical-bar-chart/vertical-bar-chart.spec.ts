/*
 * Checks the rounding of the axis on pairs of numbers, then renders two periods and reads texts
 * and heights from the page. Bars have no height until they are reported as visible, so a stub
 * takes the place of `IntersectionObserver`.
 */
import { TestBed } from '@angular/core/testing';
import { AxisRoundUpNumberPipe } from './axis-round-up-number.pipe';
import { VerticalBarData } from './vertical-bar-data';
import { VerticalBarChartComponent } from './vertical-bar-chart.component';

// Powers of ten stay as they are; other sizes go up to the next step. 11 takes steps of 50, -1234
// loses its sign and takes steps of 500, and 100_001 takes steps of 5000: 21 of them make 105_000.
it.each([
  [null, 0],
  [7, 50],
  [10, 10],
  [11, 50],
  [999, 1000],
  [1000, 1000],
  [-1234, 1500],
  [99_999, 100_000],
  [100_001, 105_000],
  [1_000_001, 1_050_000],
])('rounds the axis for %s up to %s', (value, top) => {
  expect(new AxisRoundUpNumberPipe().transform(value)).toBe(top);
});

it('shows the amounts of each period and reports the one that is tapped', async () => {
  // Everything is in view.
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(private readonly report: (entries: object[]) => void) {}
      /**
       * Reports at once, within the call of `observe`.
       */
      observe = () => this.report([{ isIntersecting: true }]);
      disconnect = () => undefined;
    },
  );
  const money = (label: string, income: number, spending: number): VerticalBarData => ({
    label,
    datasets: [
      { label: 'Money in', value: income, backgroundColor: 'color-aqua' },
      { label: 'Money out', value: spending, backgroundColor: 'color-blue' },
    ],
  });
  const fixture = TestBed.createComponent(VerticalBarChartComponent);
  fixture.componentRef.setInput('data', [money('1 Feb', 1250.5, -300), money('1 Mar', 0, 2000)]);
  fixture.componentRef.setInput('maxValue', 2000);
  fixture.componentRef.setInput('dataLabelEnabled', true);
  const tapped = vi.fn();
  fixture.componentInstance.barClick.subscribe(tapped);
  await fixture.whenStable();

  const screen: HTMLElement = fixture.nativeElement;
  const bars = [...screen.querySelectorAll<HTMLElement>('.zt-vertical-bar__bar')];
  // A value of 0 fills 5 percent and the other 95 are shared out by size: 1250.5 of 2000 gives 5 +
  // 59.4, rounded to 64, and -300 gives 5 + 14.25, rounded to 19.
  expect(
    bars.map((bar) => [bar.textContent?.trim(), Math.round(parseFloat(bar.style.height))]),
  ).toEqual([
    ['+$1,250.5', 64],
    ['-$300', 19],
    ['$0', 5],
    ['-$2,000', 100],
  ]);

  screen.querySelectorAll('button')[1].click();
  expect(tapped).toHaveBeenCalledExactlyOnceWith(1);
  vi.unstubAllGlobals();
});
