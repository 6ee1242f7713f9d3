/** The currency of amounts that come without one. */
export const DefaultCurrency = 'AUD';

/** The sign that an amount is shown with, whatever its own is. */
export const AmountSign = { positive: '+', negative: '-', none: 'none' } as const;
export type AmountSign = (typeof AmountSign)[keyof typeof AmountSign];
