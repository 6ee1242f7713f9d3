/** The share of the maximum that a value has, signs aside. It may exceed the scale. */
export function linearPercentage(value: number, maximum: number, scale = 100): number {
  return maximum === 0 ? 0 : (Math.abs(value) * scale) / Math.abs(maximum);
}

/** Each quarter of the bar covers a wider range of dollars, so that small amounts stay visible. */
const quarters = [0, 100, 750, 5000];

export function phaseScalePercentage(value: number, maximum: number): number {
  if (maximum === 0) {
    return 0;
  }
  const top = Math.abs(maximum);
  return (barPosition(Math.abs(value), top) * 100) / barPosition(top, top);
}

function barPosition(amount: number, top: number): number {
  const quarter = Math.max(
    0,
    quarters.findLastIndex((start) => amount > start),
  );
  const start = quarters[quarter];
  const end = quarters[quarter + 1] ?? top;
  return 25 * quarter + (25 * (amount - start)) / (end - start);
}
