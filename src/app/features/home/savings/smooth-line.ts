/** Height as a share of the chart's, 0 at the top, for each amount; the line leaves room for text above it. */
export function toHeights(amounts: readonly number[]): number[] {
  const [lowest, highest] = [Math.min(...amounts), Math.max(...amounts)];
  const isFlat = lowest === highest;
  const top = isFlat ? highest + 1 : highest * 1.66;
  const bottom = isFlat ? Math.max(0, lowest - 1) : lowest * 0.6;
  return amounts.map((amount) => (top - amount) / (top - bottom));
}

/**
 * An SVG path through the points, which stand one unit apart. Between two points it never rises above the
 * higher one nor falls below the lower one: a line must not show balances that there never were.
 */
export function smoothLine(heights: readonly number[]): string {
  const steps = heights.slice(1).map((height, i) => height - heights[i]);
  const slopes = heights.map((_, i) => {
    const [before, after] = [steps[i - 1] ?? steps[i] ?? 0, steps[i] ?? steps[i - 1] ?? 0];
    return before * after <= 0
      ? 0
      : 2 *
          Math.sign(before) *
          Math.min(Math.abs(before), Math.abs(after), Math.abs(before + after) / 4);
  });
  const curves = heights.slice(1).map((height, i) => {
    const [from, to] = [heights[i] + slopes[i] / 3, height - slopes[i + 1] / 3];
    return `C${i + 1 / 3} ${from} ${i + 2 / 3} ${to} ${i + 1} ${height}`;
  });
  return `M0 ${heights[0]}${curves.join('')}`;
}
