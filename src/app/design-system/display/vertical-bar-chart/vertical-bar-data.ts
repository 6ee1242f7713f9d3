/** Names of the datasets; money in carries a plus sign. */
export const MoneyFlowLabel = { In: 'Money in', Out: 'Money out' } as const;
export type MoneyFlowLabel = (typeof MoneyFlowLabel)[keyof typeof MoneyFlowLabel];

/** Pixels on each side of a column's bars. */
export const VerticalBarDensity = { Loose: 16, Tight: 4, Normal: 8 } as const;
export type VerticalBarDensity = (typeof VerticalBarDensity)[keyof typeof VerticalBarDensity];

export interface VerticalBarDataset {
  label: MoneyFlowLabel;
  /** In dollars; its sign does not matter. */
  value: number;
  /** A palette colour: "color-aqua". */
  backgroundColor: string;
}

/** One period. */
export interface VerticalBarData {
  label: string;
  datasets: VerticalBarDataset[];
}
