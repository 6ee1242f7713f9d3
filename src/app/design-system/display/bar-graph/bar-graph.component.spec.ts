/*
 * Renders the bar with several sets of inputs and checks its width together with the amount
 * written on it.
 */
import { render } from '@testing-library/angular';
import { BarGraphComponent } from './bar-graph.component';

// 1234.5 of 2469 is half. The width of -80 follows its size, 0 of 0 must not divide by zero, and
// on the phase scale 750 of 10,000 fills half the bar, where a linear one would give 7.5%.
it.each([
  [{ value: 1234.5, maxValue: 2469, sign: '+' as const }, '50%', '+$1,234.5'],
  [{ value: -80, maxValue: 80, sign: '-' as const }, '100%', '-$80'],
  [{ value: 0, maxValue: 0 }, '0%', '$0'],
  [{ value: 750, maxValue: 10_000, phaseScale: true, decimals: '1.2-2' }, '50%', '$750.00'],
])('draws %o as a bar of %s with "%s"', async (inputs, width, text) => {
  const { container, fixture } = await render(BarGraphComponent, { inputs });
  const bar = container.querySelector<HTMLElement>('.zt-bar-graph__bar')!;
  // The animated bar gets its width from a timer after the first drawing, so one look would come
  // too early.
  await vi.waitFor(async () => {
    await fixture.whenStable();
    expect(bar.style.width).toBe(width);
    // Without a transition the amount must not wait for the end of one.
    expect(bar.querySelector('.zt-bar-graph__amount--shown')).toHaveTextContent(text);
  });
});
